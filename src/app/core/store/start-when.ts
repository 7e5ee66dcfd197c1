import { MonoTypeOperatorFunction, skipWhile } from 'rxjs';

/** Nothing until the condition first holds, then every value: unlike `filter`, a later reset gets through. */
export const startWhen = <T>(condition: (value: NoInfer<T>) => unknown): MonoTypeOperatorFunction<T> =>
  skipWhile((value) => !condition(value));
