import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/** A column of cards, under a heading with a count of what they show. */
@Component({
  selector: 'app-detail-section',
  imports: [TranslatePipe],
  host: { class: 'mt-6 flex flex-col gap-3' },
  template: `
    @if (heading(); as heading) {
      <div class="flex flex-wrap items-baseline justify-between gap-x-4">
        <h3 class="tq5-component-heading m-0 text-lg font-semibold">{{ heading | translate }}</h3>
        <span class="soft text-sm">{{ count() }}</span>
      </div>
    }
    <ng-content />
  `,
})
export class DetailSection {
  /** Translation key. */
  readonly heading = input<string>();
  readonly count = input<string>();
}
