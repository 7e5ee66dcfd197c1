import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ExternalLinks } from '@design-system/directives/external-links';
import { ProductAmount } from '@widgets/placement/product-amount';
import type { BoComputedContribution } from '../../models/bo-contribution';
import { BoContributionTooltip } from '../../placement/components/bo-contribution-tooltip';

const TEXTS = 'component.employer-contribution';

@Component({
  selector: 'app-bo-synthesis-computed-contribution',
  imports: [BoContributionTooltip, ExternalLinks, ProductAmount, TranslatePipe],
  host: { class: 'flex flex-wrap items-center gap-x-1' },
  template: `
    @let total = contribution().totalContributionAmount;
    @if (total > 0) {
      <span [appExternalLinks]="'${TEXTS}.plus-computed-employer-contribution-estimated' | translate"></span>
      <app-bo-contribution-tooltip (opened)="infoClick.emit()" />
      <app-product-amount class="ml-auto" weight="bold" [amount]="total" />
    } @else {
      <span class="text-grey-400">{{ '${TEXTS}.no-employer-contribution-amount-label' | translate }}</span>
    }
  `,
})
export class BoSynthesisComputedContribution {
  readonly contribution = input.required<BoComputedContribution>();
  readonly infoClick = output();
}
