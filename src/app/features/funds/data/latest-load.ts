import { defer, filter, MonoTypeOperatorFunction, catchError, EMPTY, throwError } from 'rxjs';

/**
 * Creates an operator for the loads of one piece of state: a load that a later one has overtaken
 * completes without its value or its error.
 */
export function latestLoad(): <T>() => MonoTypeOperatorFunction<T> {
  let latest = 0;
  return () => (request) =>
    defer(() => {
      const own = ++latest;
      return request.pipe(
        filter(() => own === latest),
        catchError((failure: unknown) => (own === latest ? throwError(() => failure) : EMPTY)),
      );
    });
}
