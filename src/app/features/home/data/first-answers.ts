import { inject, type Signal } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { combineLatest, delay, filter, map, merge, take, timer } from 'rxjs';
import type { PageLoad } from '@core/page/load-on-visit';
import { DashboardFacade } from '@features/operations/public';

const LONGEST_WAIT = 1500;
/** The total is on screen before the blocks below it are drawn, which takes longer. */
const ONE_FRAME = 20;

/**
 * Turns true, for good, once `loads` and the sources of the operation cards have answered or failed. Blocks drawn
 * answer by answer would push each other down under the employee's finger. A slow answer is not waited for.
 */
export function injectFirstAnswers(loads: readonly Pick<PageLoad<unknown>, 'status'>[]): Signal<boolean> {
  const answered$ = combineLatest([
    inject(DashboardFacade).operationCardsAnswered$,
    ...loads.map(({ status }) => toObservable(status).pipe(map((value) => value !== 'loading'))),
  ]).pipe(
    filter((answers) => answers.every(Boolean)),
    delay(ONE_FRAME),
  );

  return toSignal(
    merge(answered$, timer(LONGEST_WAIT)).pipe(
      take(1),
      map(() => true),
    ),
    { initialValue: false },
  );
}
