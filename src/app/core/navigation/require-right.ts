import { inject } from '@angular/core';
import type { CanActivateFn } from '@angular/router';
import { UserProvider } from '../context/user-provider';
import { PageNotificationHelper } from '../device/page-notification-helper';
import type { AuthorizationCode } from '../models/feature-code';

/** Guard: without any of these rights the employee gets the "page unavailable" notice and stays where they are. */
export const requireRight =
  (...anyOf: readonly AuthorizationCode[]): CanActivateFn =>
  () => {
    if (inject(UserProvider).isAuthorizedForAnyOf(anyOf)) return true;
    // No going back: the page was never entered.
    inject(PageNotificationHelper).pageUnavailable(undefined, undefined, false);
    return false;
  };
