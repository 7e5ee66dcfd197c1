import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Card } from '@design-system/cards/card';
import { Icon } from '@design-system/text/icon';

/** Whether the employer adds to the demand. No figure: the simulation gives none that could be trusted. */
@Component({
  selector: 'app-reblocking-contribution-note',
  imports: [Card, Icon, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-card backgroundColor="blue" shadow="none">
      <p class="card-text flex items-center gap-3">
        <app-icon name="tq5:abondement" />
        <span class="min-w-0">{{
          (maxReached()
            ? 'component.products-place-container.employer-contribution.max-reached'
            : 'component.investment.reblocking.receiving.employer-contrib.with'
          ) | translate
        }}</span>
      </p>
    </app-card>
  `,
})
export class ContributionNote {
  readonly maxReached = input(false);
}
