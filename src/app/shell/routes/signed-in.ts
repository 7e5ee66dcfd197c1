import { inject } from '@angular/core';
import { CanActivateChildFn, Router } from '@angular/router';
import { UserProvider } from '@core/context/user-provider';
import { LoginRoute } from '@core/navigation/routes/login-route';

/** The web view's history outlives a logout: its entries lead to the sign-in, not into an empty savings space. */
export const SignedIn: CanActivateChildFn = () =>
  inject(UserProvider).getUserConnection() ? true : inject(Router).createUrlTree([LoginRoute.LOGIN]);
