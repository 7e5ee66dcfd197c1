import type { HttpErrorResponse } from '@angular/common/http';
import type { ActivatedRouteSnapshot } from '@angular/router';
import type { Trace } from '../analytics/trace';
import type { ApplicationConfiguration } from '../models/cms';
import type { ApiErrorBody, DataUnavailableData, ErrorPopupData, FundDetailData } from './api-events';
import type { ConfirmationPopupOptions, NotificationData, PageUnavailableData } from './shell-events';
import type {
  ApiDownload,
  BlobDownload,
  LoaderCloseData,
  PictureTaken,
  WaitingTreatmentOptions,
} from './ui-events';

type Nothing = undefined;

/**
 * Every event of the bus with the data it carries. A feature that has events of its own adds them:
 * `declare module '@core/events/app-events' { interface AppEvents { MY_EVENT: MyData } }`.
 */
export interface AppEvents {
  HTTP_ERROR: HttpErrorResponse;
  HTTP_UNAUTHORIZED: Nothing;
  HTTP_PARAMETER_ERROR: ApiErrorBody;
  HTTP_FUNCTIONAL_ERROR: ApiErrorBody;
  HTTP_NOT_FOUND_ERROR: ApiErrorBody;
  HTTP_TECHNICAL_ERROR: ApiErrorBody;
  HTTP_UNKNOWN: Nothing;
  HTTP_OFFLINE: Nothing;
  HTTP_SERVER_OFFLINE: Nothing;
  /** The address of a write to the web API that has been answered or has failed. */
  WRITE_ENDED: string;
  ERROR_POPUP_EVENT: ErrorPopupData | Nothing;
  ERROR_DATA_UNAVAILABLE_EVENT: DataUnavailableData | Nothing;
  OPEN_FUND_DETAIL: FundDetailData;

  USER_AUTHENTIFIED: Nothing;
  IN_APP_BROWSER_CLOSED: Nothing;
  REFRESH_SESSION: Nothing;
  PRE_STRONG_AUTHENTICATION_REQUIRED: Nothing;
  /** The request id that the identity service asks for. */
  STRONG_AUTHENTICATION_REQUIRED: string;
  STRONG_AUTHENTICATION_CANCELLED: Nothing;

  NOTIFICATION: NotificationData;
  APP_UPDATE: ApplicationConfiguration;
  MOCK_RATE_STORE: unknown;
  MOCK_RATE_STORE_RETURN: unknown;
  PAGE_UNAVAILABLE: PageUnavailableData | Nothing;
  MOBILE_CONFIRMATION_POPUP: ConfirmationPopupOptions;
  /** Opens or closes the side menu. */
  OPEN: Nothing;
  ROUTE_NAVIGATE: ActivatedRouteSnapshot;
  ROUTE_RESOLVE_END: ActivatedRouteSnapshot;
  SKIP_WEALTH_PAGE: Nothing;
  SKIP_KYC_PAGE: Nothing;
  BACK_EVENT: Nothing;
  PRE_UPDATE_POSTAL_DETAILS_EVENT: Nothing;
  UPDATE_POSTAL_DETAILS_EVENT: Nothing;
  POST_UPDATE_POSTAL_DETAILS_EVENT: Nothing;
  PRE_UPDATE_BANK_DETAILS_EVENT: Nothing;
  UPDATE_BANK_DETAILS_EVENT: Nothing;
  POST_UPDATE_BANK_DETAILS_EVENT: Nothing;
  MEDIA_CHANGE: readonly { mqAlias: string; mediaQuery: string }[] | null;
  ORIENTATION_CHANGE: { breakpoints: Record<string, boolean> };
  STYLES_INITIALIZED: Nothing;

  OPEN_EVENT: WaitingTreatmentOptions | Nothing;
  CLOSE_EVENT: LoaderCloseData | Nothing;
  /** A dialog is about to open. The same object tells of its end. */
  DIALOG_OPEN: object;
  DIALOG_CLOSE: object;
  DOWNLOAD_FROM_API: ApiDownload;
  DOWNLOAD_BLOB: BlobDownload;
  DOWNLOAD_FROM_APP_MOBILE: string;
  /** A menu id of the web front. */
  EXTERNAL_LINKS_NAVIGATE: string;
  OPEN_CHATBOT: { event?: string } | Nothing;
  /** The id of the upload zone that asks. */
  TAKE_PICTURE_REQUIRED: string;
  PICTURE_TAKEN: PictureTaken;

  VIEW: Trace;
  POPIN_LOAD: Trace;
  ACTION: Trace;
  CUSTOM: Trace;
  API_RESPONSE: Trace;
}

export type AppEventType = keyof AppEvents;
