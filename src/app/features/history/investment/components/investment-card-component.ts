import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { InvestmentCard, InvestmentCardFigures } from '../models/investment-detail';
import { InvestmentFigures } from './investment-figures';

/** What went into one fund, with the employer's contribution below. */
@Component({
  selector: 'app-investment-card',
  imports: [InvestmentFigures, TranslatePipe],
  host: { class: 'tq5-theme-layer-xs block p-4' },
  template: `
    @let card = investmentCard();
    <h4 class="caps m-0 mb-1 text-sm font-bold text-primary-600">{{ card.investment.title }}</h4>
    <app-investment-figures
      [figures]="card.investment"
      [showsNet]="isVersedAmountDisplayed(card.investment)"
      [showsStatus]="card.hasStatusLabel"
      [stressesUnits]="true"
    />
    @if (card.additionalInvestment; as added) {
      <hr class="divider my-4" />
      <h5 class="m-0 text-base font-bold">
        {{ 'component.history.investment.additional-investment' | translate }}
      </h5>
      <p class="caps my-1 text-sm font-bold text-grey-400">{{ added.title }}</p>
      <app-investment-figures
        [figures]="added"
        [showsNet]="isVersedAmountDisplayed(added)"
        [showsStatus]="card.hasStatusLabel"
      />
    }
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
    return net !== netInvested || (fees !== undefined && socialContributions !== undefined);
  }
}
