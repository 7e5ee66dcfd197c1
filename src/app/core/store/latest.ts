import { defer, filter, MonoTypeOperatorFunction, Subject, takeUntil } from 'rxjs';

/**
 * Of the requests of one kind, only the latest counts: a newer one drops the former, which then completes without a
 * value. So does whoever names the kind in `drops`.
 */
export const latest =
  <T, Kind>(kind: Kind, drops: Subject<Kind>): MonoTypeOperatorFunction<T> =>
  (request) =>
    defer(() => {
      drops.next(kind);
      return request.pipe(takeUntil(drops.pipe(filter((dropped) => dropped === kind))));
    });
