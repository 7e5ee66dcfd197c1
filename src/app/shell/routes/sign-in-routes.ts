/*
 * Lists the pages that open without the SignedIn guard. Login and logout are imported directly and
 * come with this code, while the biometric prompt and the onboarding load on demand. The first
 * pair waits for SignInReadyCanActivate, the second for AppReadyCanActivate.
 */
import type { Routes } from '@angular/router';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { LoginMobileTraces, LoginTraceCode } from '@core/analytics/login-traces';
import { AppReadyCanActivate, SignInReadyCanActivate } from '@core/i18n/app-ready';
import type { RouteData } from '@core/navigation/route-data';
import { LoginRoute } from '@core/navigation/routes/login-route';
import { OnboardingRoute } from '@core/navigation/routes/onboarding-route';
import { LoginPage } from '../sign-in/login-page';
import { LogoutPage } from '../sign-in/logout-page';

/**
 * The router types a route's data loosely, so a misspelt key would go unnoticed; `satisfies
 * RouteData` makes the compiler check it.
 */
export const signInRoutes: Routes = [
  {
    path: LoginRoute.LOGIN,
    component: LoginPage,
    canActivate: [SignInReadyCanActivate],
    data: { trace: { analyticsData: LoginMobileTraces[LoginTraceCode.LOGIN_CHOICE] } } satisfies RouteData,
  },
  {
    path: LoginRoute.LOGIN_BIOMETRIC_PROMPT,
    // The component is fetched when the page is first opened, and this route carries no trace
    // data.
    loadComponent: () =>
      import('../sign-in/login-biometric-prompt-page').then((m) => m.LoginBiometricPromptPage),
    canActivate: [AppReadyCanActivate],
  },
  {
    path: LoginRoute.LOGOUT,
    component: LogoutPage,
    canActivate: [SignInReadyCanActivate],
    data: {
      logout: true,
      trace: { logData: { navigationLog: { featureCode: MobileLogFeatureCode.DECONNEXION } } },
    } satisfies RouteData,
  },
  {
    path: OnboardingRoute.ONBOARDING,
    loadComponent: () => import('../sign-in/onboarding-page').then((m) => m.OnboardingPage),
    canActivate: [AppReadyCanActivate],
    data: {
      trace: { logData: { navigationLog: { featureCode: MobileLogFeatureCode.CNX_ONBOARDING } } },
    } satisfies RouteData,
  },
];
