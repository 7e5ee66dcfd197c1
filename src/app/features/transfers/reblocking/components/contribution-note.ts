import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Card } from '@design-system/cards/card';
import { ContributionOffer } from '@widgets/placement/contribution-offer';

/** Whether the employer adds to the demand. No figure: the simulation gives none that could be trusted. */
@Component({
  selector: 'app-reblocking-contribution-note',
  imports: [Card, ContributionOffer, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-card backgroundColor="blue" shadow="none">
      <app-contribution-offer class="card-text">{{
        (maxReached()
          ? 'component.products-place-container.employer-contribution.max-reached'
          : 'component.investment.reblocking.receiving.employer-contrib.with'
        ) | translate
      }}</app-contribution-offer>
    </app-card>
  `,
})
export class ContributionNote {
  readonly maxReached = input(false);
}
