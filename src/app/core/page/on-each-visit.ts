import { afterNextRender, EnvironmentInjector, ErrorHandler, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { catchError, distinctUntilChanged, EMPTY, map, Observable, startWith, switchMap } from 'rxjs';
import { injectHostPage } from './host-page';

/**
 * Subscribes to `start()` each time the page is entered, also on coming back, and unsubscribes when it is left:
 * Ionic keeps covered pages alive, so `takeUntilDestroyed` alone would let them react.
 *
 * Call it in the constructor or a field of a page or of any component in it. A component created during a visit
 * joins that visit; one in no page listens until it is destroyed. A failure ends only the current visit.
 */
export function onEachVisit<T>(start: () => Observable<T>): Observable<T> {
  const { isInFront, stackChanges$ } = injectHostPage();
  // With the injector of the component, children would start before their page.
  const injector = inject(EnvironmentInjector);
  const errors = inject(ErrorHandler);

  // By then the inputs are set and the navigation has ended.
  const rendered$ = new Observable<void>((subscriber) => {
    const hook = afterNextRender(() => subscriber.next(), { injector });
    return () => hook.destroy();
  });
  const visit$ = rendered$.pipe(
    switchMap(() => start()),
    catchError((failure) => {
      errors.handleError(failure);
      return EMPTY;
    }),
  );

  return stackChanges$.pipe(
    startWith(null),
    map(isInFront),
    distinctUntilChanged(),
    switchMap((isVisited) => (isVisited ? visit$ : EMPTY)),
    takeUntilDestroyed(),
  );
}
