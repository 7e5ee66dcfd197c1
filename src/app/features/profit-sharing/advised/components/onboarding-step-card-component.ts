/*
 * Draws one onboarding step with its number, title, delay, description and picture. From the
 * medium width up the parts are stacked and centred; on narrower screens they form a row and the
 * picture is hidden. The step's title and description are translation keys, whereas its delay is
 * put into a text that the steps share.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { EnvironmentHelper } from '@core/helpers/environment-helper';
import type { OnboardingStep } from '../models/onboarding-steps';

@Component({
  selector: 'app-onboarding-step-card-component',
  imports: [TranslatePipe],
  host: { class: 'tq5-theme-layer-xs flex gap-3 p-4 md:flex-col md:items-center md:text-center' },
  template: `
    @let step = onboardingStep();
    <span class="ring-icon text-lg font-bold">{{ step.stepNumber }}</span>
    <div class="min-w-0 flex-1">
      <p class="font-bold">{{ step.title | translate }}</p>
      <p class="brand tq5-theme-p2 font-semibold">
        {{ 'component.advice.information.common.delay' | translate: { delay: step.delay } }}
      </p>
      <p class="soft mt-1">{{ step.description | translate }}</p>
    </div>
    <img
      class="max-md:hidden"
      width="96"
      height="96"
      [src]="image()"
      [alt]="'component.advice.profile.profile-banner.alt-image' | translate"
    />
  `,
})
export class OnboardingStepCardComponent {
  readonly onboardingStep = input.required<OnboardingStep>();

  /**
   * The step's image is turned into a URL here, and computed makes the picture follow when the
   * host passes another step.
   */
  protected readonly image = computed(() => EnvironmentHelper.getImagesUrl(this.onboardingStep().image));
}
