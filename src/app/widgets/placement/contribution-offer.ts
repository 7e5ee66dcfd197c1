import { Component } from '@angular/core';
import { Icon } from '@design-system/text/icon';

/** What the employer may add to a placement, on the band above its plans or on a card of its own. */
@Component({
  selector: 'app-contribution-offer',
  imports: [Icon],
  host: { class: 'tq5-theme-p2 flex gap-2' },
  template: `
    <app-icon name="tq5:abondement" size="sm" color="secondary" />
    <div class="min-w-0 flex-1"><ng-content /></div>
  `,
})
export class ContributionOffer {}
