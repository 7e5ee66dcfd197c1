import { Component, input } from '@angular/core';

/** The figures of one fund, or their total. */
@Component({
  selector: 'app-detail-card',
  host: { class: 'block', '[attr.title]': 'null' },
  template: `
    <article class="tq5-theme-layer-xs p-4" [class]="isTotal() ? 'bg-primary-A200' : ''">
      @if (title(); as title) {
        <h4 class="m-0 mb-1 text-sm font-bold tracking-wide text-primary-600 uppercase">{{ title }}</h4>
      }
      <ng-content />
    </article>
  `,
})
export class DetailCard {
  /** Shown as it is. */
  readonly title = input<string>();
  readonly isTotal = input(false);
}
