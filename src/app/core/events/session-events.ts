/*
 * Constants for the events of sign-in, the in-app browser, session refresh and strong
 * authentication, spelled like the keys of `AppEvents`.
 */
import { valueSet } from '../models/value-set';

export const UserEvent = valueSet('USER_AUTHENTIFIED');
export const InAppBrowserEvent = valueSet('IN_APP_BROWSER_CLOSED');
export const SessionRefreshEvent = valueSet('REFRESH_SESSION');
export const StrongAuthenticationEvent = valueSet(
  'PRE_STRONG_AUTHENTICATION_REQUIRED',
  'STRONG_AUTHENTICATION_REQUIRED',
  'STRONG_AUTHENTICATION_CANCELLED',
);
