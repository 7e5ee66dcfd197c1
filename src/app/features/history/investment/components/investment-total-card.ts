import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { InvestmentTotal } from '../models/investment-detail';
import { InvestmentFigures } from './investment-figures';

@Component({
  selector: 'app-investment-total-card',
  imports: [InvestmentFigures, TranslatePipe],
  host: { class: 'block rounded-lg border border-solid border-primary-50 bg-primary-A200 p-4' },
  template: `
    @let total = investmentTotal();
    <h4 class="caps m-0 mb-1 text-sm font-bold text-primary-600">
      {{ 'component.history.investment.total-for-n-funds' | translate: { n: total.fundCount } }}
    </h4>
    <app-investment-figures [figures]="total.investment" />
    @if (total.additionalInvestment; as added) {
      <h5 class="m-0 mt-4 mb-1 text-base font-bold">
        {{ 'component.history.investment.additional-investment' | translate }}
      </h5>
      <app-investment-figures [figures]="added" />
    }
  `,
})
export class InvestmentTotalCard {
  readonly investmentTotal = input.required<InvestmentTotal>();
}
