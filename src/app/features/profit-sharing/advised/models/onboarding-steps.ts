/**
 * Lists the three onboarding cards in display order; the step helper derives both translation keys
 * from the number, so card 2 takes its title and description from the step-2 texts.
 */
export interface OnboardingStep {
  stepNumber: number;
  title: string;
  /** In minutes. */
  delay: number;
  description: string;
  /** A file of the images folder. */
  image: string;
}

const step = (stepNumber: number, delay: number, image: string): OnboardingStep => ({
  stepNumber,
  title: `page.advice.onboarding-advice.step-cards.step-${stepNumber}.title`,
  delay,
  description: `page.advice.onboarding-advice.step-cards.step-${stepNumber}.description`,
  image,
});

export const PROFIT_SHARING_ONBOARDING_STEPS: readonly OnboardingStep[] = [
  step(1, 1, 'advice_profiling.svg'),
  step(2, 2, 'advice_calendar.svg'),
  step(3, 1, 'advice_chart.svg'),
];
