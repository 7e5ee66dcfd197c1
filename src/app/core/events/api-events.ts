/*
 * Names the events for failed calls, page errors and the fund sheet, and describes the data they
 * carry. The names are constants made with `valueSet`; the interfaces are the payloads that
 * `AppEvents` ties to them. The imports from analytics and navigation are types only and leave
 * nothing at run time.
 */
import type { FundSheetOrigin } from '../analytics/catalogue/fund-traces';
import { ValueOf, valueSet } from '../models/value-set';
import type { MoveOptions } from '../navigation/page-stack';

export const HttpErrorEvent = valueSet(
  'HTTP_ERROR',
  'HTTP_UNAUTHORIZED',
  'HTTP_PARAMETER_ERROR',
  'HTTP_FUNCTIONAL_ERROR',
  'HTTP_NOT_FOUND_ERROR',
  'HTTP_TECHNICAL_ERROR',
  'HTTP_UNKNOWN',
  'HTTP_OFFLINE',
  'HTTP_SERVER_OFFLINE',
);
/**
 * Shares its name with the constant, so one import serves both as value and as type.
 */
export type HttpErrorEvent = ValueOf<typeof HttpErrorEvent>;

/** What the web API sends with a failure. */
export interface ApiErrorBody {
  errors: ApiErrorItem[];
}

export interface ApiErrorItem {
  code: string;
  additionalInformation?: {
    requestId?: string;
    earlyReleaseId?: number | string;
    /** In euros. */
    askedAmount?: number | string;
    /**
     * May arrive as text, like the asked amount: convert before comparing, since "90" > "100"
     * holds between strings.
     */
    maximumAmount?: number | string;
  };
}

export const PageErrorEvent = valueSet('ERROR_POPUP_EVENT', 'ERROR_DATA_UNAVAILABLE_EVENT');

export interface ErrorPopupData {
  /** Translation key or text; "error.try-later" when absent. */
  errorMessage?: string;
  /** Opened once the notice is closed. */
  redirectUrl?: string;
  redirectOptions?: MoveOptions;
}

export interface DataUnavailableData {
  errorMessage?: string;
  errorTitle?: string;
  navigateBack?: boolean;
  logError?: boolean;
}

export const FundDetailEvent = valueSet('OPEN_FUND_DETAIL');

export interface FundDetailData {
  id: number;
  label: string;
  productLabel?: string;
  origin: FundSheetOrigin;
  siblingIds?: number[];
}
