/*
 * Checks which text a failed retraction gets for each status and code, and that a lost answer has
 * its own.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { LostAnswer } from '@core/api/accept-unreadable-answer';
import { refusalKeyOf } from './refusal-key';

it.each([
  [403, 'OPPOSITION_IN_PROGRESS_CODE', 'opposition-in-progress-code'],
  [403, 'Retraction_In_Progress_Code', 'retraction-in-progress-code'],
  [403, 'transaction-in-progress-code', 'transaction-in-progress-code'],
  [403, 'RETRACTION_NOT_POSSIBLE', 'generic'],
  [403, undefined, 'generic'],
  [409, 'TRANSACTION_IN_PROGRESS_CODE', 'generic'],
  [500, undefined, 'generic'],
])('reads a %i with %s as %s', (status, code, suffix) => {
  // Without a code no error body is passed, so those rows also cover a refusal that gives no
  // reason.
  const failure = new HttpErrorResponse({ status, error: code && { errors: [{ code }] } });
  expect(refusalKeyOf(failure)).toBe(`error.history.cancellation.${suffix}`);
  expect(refusalKeyOf(new LostAnswer(failure))).toBe('error.lost-answer');
});
