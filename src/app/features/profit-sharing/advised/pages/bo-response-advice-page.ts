/*
 * Offers the choice between placing alone and taking advice, and routes by the answer. The choice
 * component emits the decision, with the investor profile when advice is wanted; the page empties
 * the plan and then navigates.
 */
import { Component, inject } from '@angular/core';
import type { InvestorProfileState } from '@core/models/choice-values';
import { PageStack } from '@core/navigation/page-stack';
import { AdviceRoute } from '@core/navigation/routes/advice-route';
import { ProfitSharingResponseRoute } from '@core/navigation/routes/profit-sharing-response-route';
import { PageLayout } from '@design-system/page/page-layout';
import { BoAdviceChoiceComponent } from '../components/bo-advice-choice-component';
import { injectAdvisedProduct } from '../data/advised-product';

/** Placing alone or with advice. Either choice starts the plan afresh. */
@Component({
  selector: 'app-bo-response-advice-page',
  imports: [BoAdviceChoiceComponent, PageLayout],
  template: `
    <app-page-layout>
      <app-bo-advice-choice-component (soloChoice)="placeAlone()" (adviceChoice)="takeAdvice($event)" />
    </app-page-layout>
  `,
})
export class BoResponseAdvicePage {
  private readonly pages = inject(PageStack);
  /**
   * Must run in an injection context such as this initialiser. It throws if no product is
   * selected.
   */
  private readonly plan = injectAdvisedProduct();

  protected placeAlone(): void {
    // Comes before the navigation, so the next page does not open on funds of an earlier advice.
    this.plan.resetAdvice();
    void this.pages.forward(this.plan.addressOf('PLACE_PRODUCT'));
  }

  protected takeAdvice(profile: InvestorProfileState): void {
    this.plan.resetAdvice();
    if (profile === 'HAS_SCORED_PROFILE') {
      void this.pages.forward(ProfitSharingResponseRoute.BO_RESPONSE_ADVICE_ONBOARDING_FULL);
    } else {
      // Every profile state but the scored one leads here. The navigation state marks the journey
      // for the page that opens.
      void this.pages.forward(AdviceRoute.DEFINE_PROFILE_FULL, { state: { isProfitSharingJourney: true } });
    }
  }
}
