/**
 * Three top-level paths, each complete as it stands.
 */
export const LoginRoute = {
  LOGIN: 'login',
  LOGIN_BIOMETRIC_PROMPT: 'loginBiometricPrompt',
  LOGOUT: 'logout',
} as const;
