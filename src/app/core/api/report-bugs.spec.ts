/*
 * Pins which failures `reportBugs` hands to `window.reportError`, and that it passes each one on
 * to the `catchError` behind it.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { catchError, of, throwError, TimeoutError } from 'rxjs';
import { reportBugs } from './report-bugs';

it.each([
  ['a failed call', new HttpErrorResponse({ status: 500 }), false],
  ['a call without an answer in time', new TimeoutError(), false],
  ['a bug', new TypeError('a field of nothing'), true],
])('%s behind a catch is reported: %s', (_, failure, isReported) => {
  // Stubbed, so that the `TypeError` row raises no real global error during the run.
  const report = vi.spyOn(window, 'reportError').mockReturnValue();
  const caught = vi.fn(() => of(undefined));
  throwError(() => failure)
    .pipe(reportBugs, catchError(caught))
    .subscribe();
  expect(caught).toHaveBeenCalledOnce();
  // The very same error object must arrive, not a wrapped copy.
  expect(report.mock.calls).toEqual(isReported ? [[failure]] : []);
});
