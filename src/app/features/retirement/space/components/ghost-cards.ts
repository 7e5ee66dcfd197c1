import { Component, computed, input } from '@angular/core';
import { Icon } from '@design-system/text/icon';

/** Stands in for a list of navigation cards that is still loading. */
@Component({
  selector: 'app-ghost-cards',
  imports: [Icon],
  host: { class: 'grid gap-3' },
  template: `
    @for (card of cards(); track $index) {
      <div class="tq5-theme-layer-xs px-4 py-2 [&_mat-icon]:h-14! [&_mat-icon]:w-40!">
        <app-icon name="tq5:ghost-app-captions" />
      </div>
    }
  `,
})
export class GhostCards {
  readonly count = input.required<number>();

  protected readonly cards = computed(() => Array.from({ length: this.count() }));
}
