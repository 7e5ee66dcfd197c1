/*
 * Shows the onboarding cards before an advice and leads on to the advice summary; the page keeps
 * no state and loads nothing itself.
 */
import { Component, inject } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { ProfitSharingResponseRoute } from '@core/navigation/routes/profit-sharing-response-route';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { PageLayout } from '@design-system/page/page-layout';
import { AdviceOnboardingComponent } from '../components/advice-onboarding-component';
import { PROFIT_SHARING_ONBOARDING_STEPS } from '../models/onboarding-steps';

@Component({
  selector: 'app-bo-response-advice-onboarding-page',
  imports: [AdviceOnboardingComponent, PageLayout],
  template: `
    <app-page-layout [primaryAction]="next">
      <app-advice-onboarding-component [onboardingStepCards]="steps" />
    </app-page-layout>
  `,
})
export class BoResponseAdviceOnboardingPage {
  private readonly pages = inject(PageStack);

  /**
   * A template sees only members of its class, so the imported constant is exposed as a field.
   */
  protected readonly steps = PROFIT_SHARING_ONBOARDING_STEPS;
  protected readonly next = new ButtonConfig({
    label: 'component.common.i-continue',
    // The void operator drops the result of the navigation, so the handler returns nothing to wait
    // for.
    onClick: () => void this.pages.forward(ProfitSharingResponseRoute.BO_RESPONSE_ADVICE_SUMMARY_FULL),
  });
}
