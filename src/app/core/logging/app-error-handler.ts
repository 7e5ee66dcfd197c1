import { HttpErrorResponse, HttpHandlerFn, HttpInterceptorFn, HttpRequest } from '@angular/common/http';
import { ErrorHandler, inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { fromEvent, interval, tap } from 'rxjs';
import { ApplicationLog, ErrorEntry, LogFactory } from './log-factory';
import { LogService } from './log-service';

const SEND_EVERY = 5000;

/** Reports to the keeper what went wrong: script errors in batches, failed calls at once. */
@Injectable({ providedIn: 'root' })
export class AppErrorHandler implements ErrorHandler {
  private readonly logService = inject(LogService);
  private readonly logFactory = inject(LogFactory);
  private readonly batch: ErrorEntry[] = [];
  private isRaisingAgain = false;

  constructor() {
    interval(SEND_EVERY)
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.sendBatch());
    fromEvent<ErrorEvent>(window, 'error')
      .pipe(takeUntilDestroyed())
      .subscribe(({ error }) => {
        if (!this.isRaisingAgain) this.record(error);
      });
    fromEvent<PromiseRejectionEvent>(window, 'unhandledrejection')
      .pipe(takeUntilDestroyed())
      .subscribe(({ reason }) => this.record(reason));
  }

  handleError(error: unknown): void {
    if (this.isRaisingAgain) return;
    this.record(error);
    // The web view reports it as well, and that report must not come back as a new error.
    this.isRaisingAgain = true;
    window.reportError(error);
    this.isRaisingAgain = false;
  }

  intercept(request: HttpRequest<unknown>, next: HttpHandlerFn): ReturnType<HttpHandlerFn> {
    return next(request).pipe(
      tap({
        error: (error: unknown) => {
          if (error instanceof HttpErrorResponse && isWorthALog(request, error)) {
            this.post(this.logFactory.fromHttpError(request, error));
          }
        },
      }),
    );
  }

  private record(error: unknown): void {
    if (!(error instanceof Error) || !error.stack) return;
    const { message, stack } = error;
    const known = this.batch.find((entry) => entry.message === message);
    if (known) known.count++;
    else this.batch.push({ message, stack, count: 1 });
  }

  private sendBatch(): void {
    const errors = this.batch.splice(0);
    if (errors.length) this.post(this.logFactory.fromErrors(errors));
  }

  private post(log: ApplicationLog): void {
    this.logService.postApplicationLog(log).subscribe({ error: () => undefined });
  }
}

/** The gateway has already logged responses with a correlation id; a failed log request is not logged. */
const isWorthALog = ({ url }: HttpRequest<unknown>, { status, headers }: HttpErrorResponse): boolean =>
  (status === 0 || status >= 400) && !headers.get('X-Correlation-ID') && !url.includes('applicationLogs');

/** Belongs after the interceptor that adds the credentials. */
export const appErrorInterceptor: HttpInterceptorFn = (request, next) =>
  inject(AppErrorHandler).intercept(request, next);
