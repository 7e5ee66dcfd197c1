import { Observable, ReplaySubject } from 'rxjs';
import { reportBugs } from './report-bugs';

/** The outcome of a load that is already under way: a page may follow it with `loadOnVisit`, or ignore it. */
export type Started<T> = Observable<T>;

export function start<T>(request: Observable<T>): Started<T> {
  const outcome = new ReplaySubject<T>(1);
  request.pipe(reportBugs).subscribe(outcome);
  return outcome.asObservable();
}
