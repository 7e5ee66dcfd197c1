import {
  DestroyRef,
  EnvironmentProviders,
  ErrorHandler,
  inject,
  makeEnvironmentProviders,
  provideAppInitializer,
} from '@angular/core';
import { config } from 'rxjs';
import { AppErrorHandler } from './app-error-handler';
import { CrashReportLogger } from './crash-report-logger';
import { LoggerService } from './logger-service';

/** Errors that no subscriber handles, such as those of a listener of the event bus, go where all others go. */
const reportStreamErrors = (): void => {
  const handler = inject(ErrorHandler);
  config.onUnhandledError = (error) => handler.handleError(error);
  inject(DestroyRef).onDestroy(() => (config.onUnhandledError = null));
};

/** Everything by which the app reports on itself; failed calls also need `appErrorInterceptor`. */
export const provideLogging = (): EnvironmentProviders =>
  makeEnvironmentProviders([
    { provide: LoggerService, useExisting: CrashReportLogger },
    { provide: ErrorHandler, useExisting: AppErrorHandler },
    provideAppInitializer(reportStreamErrors),
  ]);
