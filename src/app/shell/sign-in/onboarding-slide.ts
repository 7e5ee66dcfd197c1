/*
 * Draws one slide of a walk-through from a single input: the step number picks the picture and
 * both translated texts, so the slides differ only in images and translations that follow the
 * naming pattern.
 */
import { Component, computed, input } from '@angular/core';
import { EnvironmentHelper } from '@core/helpers/environment-helper';
import { Heading } from '@design-system/text/heading';
import { Paragraph } from '@design-system/text/paragraph';
import { TranslatePipe } from '@ngx-translate/core';

@Component({
  selector: 'app-onboarding-slide-component',
  imports: [Heading, Paragraph, TranslatePipe],
  template: `
    <img alt="" [src]="picture()" />
    <app-heading variant="h1" align="center">{{ key() + '-title' | translate }}</app-heading>
    <app-paragraph align="center">{{ key() + '-content' | translate }}</app-paragraph>
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      align-items: center;
      justify-content: center;
      padding: 1.5rem;
    }
    img {
      width: min(100%, 22rem);
      aspect-ratio: 4 / 3;
      margin-bottom: 1rem;
    }
    app-heading,
    app-paragraph {
      max-width: 26rem;
      text-wrap: pretty;
    }
  `,
})
export class OnboardingSlide {
  readonly stepNumber = input.required<number>();
  /**
   * Step 2 gives `component.onboarding.step2`; the template adds `-title` and `-content`, so each
   * step needs both translations.
   */
  protected readonly key = computed(() => `component.onboarding.step${this.stepNumber()}`);
  /**
   * Follows the same number, so step 2 shows `Onboarding_Step2.svg`.
   */
  protected readonly picture = computed(() =>
    EnvironmentHelper.getImagesUrl(`Onboarding_Step${this.stepNumber()}.svg`),
  );
}
