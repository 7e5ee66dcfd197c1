/*
 * Shows one investment line as a card titled with its fund. The employee's figures come first and
 * the employer's, if any, follow in a nested block with its own fund name. Both use the same rows,
 * and the net row is decided for each part separately.
 */
import { Component, input } from '@angular/core';
import { DetailCard } from '../../detail/detail-card';
import { DetailContribution } from '../../detail/detail-contribution';
import type { InvestmentCard, InvestmentCardFigures } from '../models/investment-detail';
import { InvestmentFigures } from './investment-figures';

/** What went into one fund, with the employer's contribution below. */
@Component({
  selector: 'app-investment-card',
  imports: [DetailCard, DetailContribution, InvestmentFigures],
  host: { class: 'block' },
  template: `
    @let card = investmentCard();
    <app-detail-card [title]="card.investment.title">
      <app-investment-figures
        [figures]="card.investment"
        [showsNet]="isVersedAmountDisplayed(card.investment)"
        [showsStatus]="card.hasStatusLabel"
        [stressesUnits]="true"
      />
      @if (card.additionalInvestment; as added) {
        <app-detail-contribution [fund]="added.title">
          <app-investment-figures
            [figures]="added"
            [showsNet]="isVersedAmountDisplayed(added)"
            [showsStatus]="card.hasStatusLabel"
        /></app-detail-contribution>
      }
    </app-detail-card>
  `,
})
export class InvestmentCardComponent {
  readonly investmentCard = input.required<InvestmentCard>();

  /** Otherwise the row would only repeat the invested amount. */
  protected isVersedAmountDisplayed({
    net,
    netInvested,
    fees,
    socialContributions,
  }: InvestmentCardFigures): boolean {
    // With net and invested both 100 and no fees, the row is hidden; 100 against 98 shows it.
    // Equal amounts also show it when both deductions are present, since the net then has its
    // place between them.
    return net !== netInvested || (fees !== undefined && socialContributions !== undefined);
  }
}
