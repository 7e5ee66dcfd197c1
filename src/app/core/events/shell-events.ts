import { ValueOf, valueSet } from '../models/value-set';

export const NotificationEvent = valueSet(
  'NOTIFICATION',
  'APP_UPDATE',
  'MOCK_RATE_STORE',
  'MOCK_RATE_STORE_RETURN',
);
export const PageUnavailableEvent = valueSet('PAGE_UNAVAILABLE');
export const ConfirmationPopupEvent = valueSet('MOBILE_CONFIRMATION_POPUP');
export const SideMenuEvent = valueSet('OPEN');
export const RouterEventKind = valueSet('ROUTE_NAVIGATE', 'ROUTE_RESOLVE_END');
export const KycSkipEvent = valueSet('SKIP_WEALTH_PAGE', 'SKIP_KYC_PAGE');
export const AppNavigationEvent = valueSet(
  'BACK_EVENT',
  'PRE_UPDATE_POSTAL_DETAILS_EVENT',
  'UPDATE_POSTAL_DETAILS_EVENT',
  'POST_UPDATE_POSTAL_DETAILS_EVENT',
  'PRE_UPDATE_BANK_DETAILS_EVENT',
  'UPDATE_BANK_DETAILS_EVENT',
  'POST_UPDATE_BANK_DETAILS_EVENT',
);
export const MediaEvent = valueSet('MEDIA_CHANGE', 'ORIENTATION_CHANGE');
export const StyleEvent = valueSet('STYLES_INITIALIZED');

/** What the button of a notice does. */
export const NotificationAction = valueSet(
  'DEFAULT',
  'CLOSE_APP',
  'REDIRECT_LOGIN',
  'LOGOUT',
  'CONFIRMATION',
);
export type NotificationAction = ValueOf<typeof NotificationAction>;

export interface NotificationData {
  /** Translation key; a text without translation shows as it is. */
  content: string;
  /** Without one the notice has no button. */
  action?: NotificationAction;
  actionLabel?: string;
  callbackAction?: () => void;
}

export interface PageUnavailableData {
  title?: string;
  message?: string;
}

export interface ConfirmationPopupOptions {
  titleKey?: string;
  /** Already translated; wins over `messageKey`. */
  message?: string;
  messageKey?: string;
  confirmButtonKey?: string;
  /** Without it there is no way out but to confirm. */
  cancelButtonKey?: string;
  onConfirm?: () => void;
  onCancel?: () => void;
}
