import { Component, input } from '@angular/core';

/** A card of figures: those of one fund, one year or one payment, or their total. */
@Component({
  selector: 'app-detail-card',
  host: { class: 'block', '[attr.title]': 'null' },
  template: `
    <article class="tq5-theme-layer-xs p-4" [class.bg-primary-A200]="isTotal()">
      @if (title(); as title) {
        <h4
          class="m-0 mb-1 font-bold text-primary-600"
          [class]="inCapitals() ? 'caps text-sm' : 'text-base'"
          [attr.aria-level]="level()"
        >
          {{ title }}
        </h4>
      }
      <ng-content />
    </article>
  `,
})
export class DetailCard {
  /** Shown as it is. */
  readonly title = input<string>();
  /** For the names of funds, and for their total. */
  readonly inCapitals = input(true);
  /** 3 for a card that stands under no section heading. */
  readonly level = input<3 | 4>(4);
  readonly isTotal = input(false);
}
