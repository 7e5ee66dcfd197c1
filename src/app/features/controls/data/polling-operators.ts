import { exhaustMap, identity, last, MonoTypeOperatorFunction, retry, takeWhile, tap, timer } from 'rxjs';

/** Times are in milliseconds. */
export interface PollingConfig<T> {
  pollInterval: number;
  emitOnlyLast: boolean;
  /** The polling fails at the tick after this many. */
  maxAttempts: number;
  startDelay: number;
  /** How often the whole polling starts again after a failure. */
  maxRetry: number;
  isPollingActive: (answer: T) => boolean;
}

type PollingSettings<T> = { [K in keyof PollingConfig<T>]?: PollingConfig<T>[K] | null };

const DEFAULTS: PollingConfig<unknown> = {
  pollInterval: 1000,
  emitOnlyLast: false,
  maxAttempts: Infinity,
  startDelay: 0,
  maxRetry: 0,
  isPollingActive: () => true,
};

const attemptsGuardFactory =
  (maxAttempts: number) =>
  (attempt: number): void => {
    if (attempt > maxAttempts) throw new Error('Exceeded maxAttempts');
  };

/**
 * Repeats a request up to the first answer for which `isPollingActive` is false. A tick that finds the last request
 * unanswered sends nothing but counts as an attempt. With no settings, or one without a value, there is no polling.
 */
function pollWhile<T>(settings: PollingSettings<T>): MonoTypeOperatorFunction<T> {
  const given = Object.values(settings);
  if (given.length === 0 || given.some((value) => value == null)) return identity;

  const config = { ...DEFAULTS, ...settings } as PollingConfig<T>;
  const guard = attemptsGuardFactory(config.maxAttempts);
  return (request) =>
    timer(config.startDelay, config.pollInterval).pipe(
      tap((tick) => guard(tick + 1)),
      exhaustMap(() => request),
      takeWhile((answer) => config.isPollingActive(answer), true),
      retry(config.maxRetry),
      config.emitOnlyLast ? last() : identity,
    );
}

export const PollingOperators = { pollWhile, attemptsGuardFactory };
