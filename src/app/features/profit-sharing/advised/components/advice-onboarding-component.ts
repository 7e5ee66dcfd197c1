/*
 * Shows the steps to an advice as cards, in one column on narrow screens and three from the medium
 * width up, above an information card that starts collapsed. It has no state of its own: the steps
 * and their order come from the host.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { InformationExpansionCardComponent } from '@features/advice/public-ui/information-expansion-card-component';
import type { OnboardingStep } from '../models/onboarding-steps';
import { OnboardingStepCardComponent } from './onboarding-step-card-component';

@Component({
  selector: 'app-advice-onboarding-component',
  imports: [InformationExpansionCardComponent, OnboardingStepCardComponent, TranslatePipe],
  template: `
    <h2 class="tq5-component-heading my-2">
      {{ 'component.advice.information.get-advice.title' | translate }}
    </h2>
    <p class="soft">{{ 'component.advice.information.get-advice.subtitle' | translate }}</p>
    <div class="mt-5 mb-3 grid gap-3 md:grid-cols-3">
      @for (step of onboardingStepCards(); track step.stepNumber) {
        <app-onboarding-step-card-component [onboardingStep]="step" />
      }
    </div>
    <app-information-expansion-card-component informationType="get-advice" [expanded]="false" />
  `,
})
export class AdviceOnboardingComponent {
  /**
   * The loop tracks the cards by stepNumber, so the numbers must differ within a list. An empty
   * list leaves just the headings and the information card.
   */
  readonly onboardingStepCards = input.required<readonly OnboardingStep[]>();
}
