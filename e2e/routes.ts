/** The pages that `npm run pictures` shows to a signed-in employee, by their address. */
export const routes: readonly string[] = [
  '/loginBiometricPrompt',
  '/onboarding',
  '/saving',
  '/funds',
  '/operations',
  '/retirement',
  '/news',
  '/profile',
  '/documents',
  '/early-release',
  '/help',
  '/about',
];
