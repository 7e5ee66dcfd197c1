import { HttpErrorResponse } from '@angular/common/http';
import { ApiErrorHelper } from '@core/helpers/api-error-helper';

/** The keeper lets the employee transfer nothing at present: an answer, not a failure. */
export const isTransferClosed = (failure: unknown): boolean =>
  failure instanceof HttpErrorResponse &&
  failure.status === 403 &&
  ApiErrorHelper.getFirstErrorCode(failure) === 'TRANSFER_NOT_AVAILABLE';
