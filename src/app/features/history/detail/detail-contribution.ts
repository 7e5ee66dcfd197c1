import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/** The lower part of a card, with the figures of the employer's contribution. */
@Component({
  selector: 'app-detail-contribution',
  imports: [TranslatePipe],
  host: { class: 'block' },
  template: `
    <hr class="divider my-4" />
    <h5 class="m-0 mb-1 text-base font-bold">
      {{ 'component.history.investment.additional-investment' | translate }}
    </h5>
    @if (fund(); as fund) {
      <p class="caps soft m-0 mb-1 text-sm font-bold">{{ fund }}</p>
    }
    <ng-content />
  `,
})
export class DetailContribution {
  readonly fund = input<string>();
}
