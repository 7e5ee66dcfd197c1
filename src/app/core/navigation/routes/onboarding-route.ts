/**
 * One path, a top-level segment with no children here.
 */
export const OnboardingRoute = { ONBOARDING: 'onboarding' } as const;
