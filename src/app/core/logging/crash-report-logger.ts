/*
 * Collects traced error lines in memory and hands them to the crash reporting plug-in as one
 * message, at a fixed interval and whenever the platform signals a pause. An error is formatted,
 * written to the console and then buffered; a flush joins the buffer and empties it. The sign-in
 * event also passes the employee's id to the plug-in.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { interval, merge } from 'rxjs';
import { CrashReporting, PhonePlatform } from '../bridge/ports';
import { AppEnvironment } from '../config/app-environment';
import { UserProvider } from '../context/user-provider';
import { EventBus } from '../events/event-bus';
import { LoggerService } from './logger-service';
import { maskAddresses } from './mask-values';

const FLUSH_EVERY = 10_000;

const errorLine = (message: string, detail: unknown): string => {
  // Yields false, null or the id, and the first two add no tag. In an environment "test", the
  // message "first" with the id "c1" becomes "[test] - [c1] - first".
  const correlationId = detail instanceof HttpErrorResponse && detail.headers.get('X-Correlation-ID');
  const context = [AppEnvironment.config.envName, ...(correlationId ? [correlationId] : [])];
  return [...context.map((text) => `[${text}]`), maskAddresses(message)].join(' - ');
};

/** Also keeps the error lines, so that a crash report tells what came before the crash. */
@Injectable({ providedIn: 'root' })
export class CrashReportLogger extends LoggerService {
  private readonly crashReporting = inject(CrashReporting);
  private lines: string[] = [];

  constructor() {
    super();
    const user = inject(UserProvider);
    merge(interval(FLUSH_EVERY), inject(PhonePlatform).pause$)
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.flush());
    inject(EventBus)
      .of('USER_AUTHENTIFIED')
      .pipe(takeUntilDestroyed())
      .subscribe(() => unnoticed(this.crashReporting.setUserId({ userId: user.getEmployeeId() ?? '' })));
  }

  override error(message: string, detail?: unknown): void {
    // The base class makes the same test, but without this one the line would still be buffered
    // while tracing is off.
    if (!AppEnvironment.config.trace.error) return;
    const line = errorLine(message, detail);
    super.error(line, detail);
    this.lines.push(line);
  }

  flush(): void {
    if (!this.lines.length) return;
    const message = this.lines.join('\n');
    try {
      this.debug('Sending the error lines to the crash reports', message);
      unnoticed(this.crashReporting.log({ message }));
      // Reached only if the plug-in call did not throw, so after a throw the lines wait for the
      // next flush. A promise that rejects later does not bring them back.
      this.lines = [];
    } catch (error) {
      // Goes to the base class, because this class's own `error` would add another line to the
      // buffer at every failed flush.
      super.error('The error lines could not be sent to the crash reports', error);
    }
  }
}

/** A report that fails must not become an error that is reported in turn. */
const unnoticed = (report: Promise<void>): void => void report.catch(() => undefined);
