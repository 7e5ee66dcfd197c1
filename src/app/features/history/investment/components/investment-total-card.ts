/*
 * Shows the sums over several funds as a total card, with the number of funds in its title. The
 * employer's sums follow in a nested block without a fund name, as they span several funds.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DetailCard } from '../../detail/detail-card';
import { DetailContribution } from '../../detail/detail-contribution';
import type { InvestmentTotal } from '../models/investment-detail';
import { InvestmentFigures } from './investment-figures';

@Component({
  selector: 'app-investment-total-card',
  imports: [DetailCard, DetailContribution, InvestmentFigures, TranslatePipe],
  host: { class: 'block' },
  template: `
    @let total = investmentTotal();
    <app-detail-card
      [title]="'component.history.investment.total-for-n-funds' | translate: { n: total.fundCount }"
      [isTotal]="true"
    >
      <app-investment-figures [figures]="total.investment" />
      @if (total.additionalInvestment; as added) {
        <app-detail-contribution> <app-investment-figures [figures]="added" /></app-detail-contribution>
      }
    </app-detail-card>
  `,
})
export class InvestmentTotalCard {
  /**
   * Required, while buildInvestmentTotal gives undefined below two lines, so the parent has to
   * check before creating this card.
   */
  readonly investmentTotal = input.required<InvestmentTotal>();
}
