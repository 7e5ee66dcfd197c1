import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { InvestmentOptionFundDetailLabel } from '../../public-ui/option/investment-option-fund-detail-label';

/** How often the fund is valued. */
@Component({
  selector: 'app-fund-assets-periodicity-component',
  imports: [InvestmentOptionFundDetailLabel, TranslatePipe],
  host: { class: 'block empty:hidden' },
  template: `
    @if (periodicity(); as periodicity) {
      <app-investment-option-fund-detail-label label="component.fund.periodicity" />
      <p class="tq5-theme-p2-bold">{{ periodicity | translate }}</p>
    }
  `,
})
export class FundAssetsPeriodicityComponent {
  /** A translation key. */
  readonly periodicity = input<string>();
}
