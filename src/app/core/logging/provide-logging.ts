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

/** Routes unhandled RxJS errors, such as those of event bus listeners, to the `ErrorHandler`. */
const reportStreamErrors = (): void => {
  const handler = inject(ErrorHandler);
  config.onUnhandledError = (error) => handler.handleError(error);
  inject(DestroyRef).onDestroy(() => (config.onUnhandledError = null));
};

/** Provides all logging; failed requests also need `appErrorInterceptor`. */
export const provideLogging = (): EnvironmentProviders =>
  makeEnvironmentProviders([
    { provide: LoggerService, useExisting: CrashReportLogger },
    { provide: ErrorHandler, useExisting: AppErrorHandler },
    provideAppInitializer(reportStreamErrors),
  ]);
