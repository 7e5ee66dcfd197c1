/*
 * Turns the failure of a retraction into a translation key, with a generic one for what it doesn't
 * recognise.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { LostAnswer } from '@core/api/accept-unreadable-answer';
import { ApiErrorHelper } from '@core/helpers/api-error-helper';

const errorCodes = [
  'opposition-in-progress-code',
  'retraction-in-progress-code',
  'transaction-in-progress-code',
];

/** The text that tells why a retraction has failed. Only a 403 names its reason. */
export function refusalKeyOf(failure: unknown): string {
  if (failure instanceof LostAnswer) return LostAnswer.TEXT;
  const isRefusal = failure instanceof HttpErrorResponse && failure.status === 403;
  // 'OPPOSITION_IN_PROGRESS_CODE' becomes 'opposition-in-progress-code', so case and separator
  // don't matter. String() keeps a missing code from throwing on replaceAll.
  const code = isRefusal
    ? String(ApiErrorHelper.getFirstErrorCode(failure)).replaceAll('_', '-').toLowerCase()
    : '';
  return `error.history.cancellation.${errorCodes.includes(code) ? code : 'generic'}`;
}
