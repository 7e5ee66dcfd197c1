/*
 * Assembles the providers that every start of the application is bootstrapped with: the router and
 * its strategy classes, the HTTP client with its interceptors, the store and effects, and the
 * feature set-ups. The provide calls run once, when this module loads, while the injector of each
 * start makes its own instances of the classes named here. The last provider runs as that injector
 * is set up and injects every class in LISTENERS, so their constructors subscribe before the root
 * component exists.
 */
import { LocationStrategy } from '@angular/common';
import { provideHttpClient, withInterceptors } from '@angular/common/http';
import { ApplicationConfig, inject, provideEnvironmentInitializer } from '@angular/core';
import {
  provideRouter,
  RouteReuseStrategy,
  TitleStrategy,
  withDisabledInitialNavigation,
  withInMemoryScrolling,
} from '@angular/router';
import { AnalyticsService } from '@core/analytics/analytics-service';
import { ApiErrorProvider } from '@core/api/api-error-provider';
import { apiInterceptor } from '@core/api/api-interceptor';
import { dropNulls } from '@core/api/drop-nulls';
import { ErrorHandlerService } from '@core/api/error-handler-service';
import { provideBridge } from '@core/bridge/provide-bridge';
import { FileDownloadService } from '@core/device/file-download-service';
import { provideTranslations } from '@core/i18n/translation-loader';
import { appErrorInterceptor } from '@core/logging/app-error-handler';
import { LogHandlerService } from '@core/logging/log-handler-service';
import { provideLogging } from '@core/logging/provide-logging';
import { announceWrites } from '@core/store/outdated-by-writes';
import { provideCms } from '@features/content/public-sign-in';
import { provideEffects } from '@ngrx/effects';
import { provideStore } from '@ngrx/store';
import { DoubleTaps } from './listeners/double-taps';
import { EventBasedNavigationService } from './listeners/event-based-navigation-service';
import { OpenRequests } from './listeners/open-requests';
import { SignInFailureWatch } from './listeners/sign-in-failure-watch';
import { provideKeptFiles } from './newest-version';
import { provideIonic } from './provide-ionic';
import { AddressOnlyLocation } from './routes/address-only-location';
import { withNoticeOfFailedPages } from './routes/failed-pages';
import { NoReuseRouteStrategy } from './routes/no-reuse-route-strategy';
import { PageTitleStrategy } from './routes/page-title-strategy';
import { rootRoutes } from './routes/root-routes';
import { provideSavingsPreload } from './state/savings-preload';

/** These services only react to events and nothing injects them: create them before the first event. */
const LISTENERS = [
  AnalyticsService,
  ApiErrorProvider,
  DoubleTaps,
  ErrorHandlerService,
  EventBasedNavigationService,
  FileDownloadService,
  LogHandlerService,
  OpenRequests,
  SignInFailureWatch,
];

/**
 * Interceptors see a request in the listed order and its response in reverse: a response passes
 * dropNulls first and apiInterceptor last, so moving one changes what the others receive. The
 * initializer may call inject() because it runs in an injection context and forEach is
 * synchronous; after an await, that context would be gone. A new service that only reacts to
 * events goes into LISTENERS, or its constructor never runs.
 */
export const appConfig: ApplicationConfig = {
  providers: [
    provideRouter(
      rootRoutes,
      // The start-up chooses the first page, whatever the address says.
      withDisabledInitialNavigation(),
      withInMemoryScrolling({ scrollPositionRestoration: 'enabled' }),
      withNoticeOfFailedPages(),
    ),
    { provide: LocationStrategy, useClass: AddressOnlyLocation },
    { provide: RouteReuseStrategy, useClass: NoReuseRouteStrategy },
    { provide: TitleStrategy, useClass: PageTitleStrategy },
    provideHttpClient(withInterceptors([apiInterceptor, appErrorInterceptor, announceWrites, dropNulls])),
    provideTranslations(),
    provideIonic(),
    provideBridge(),
    provideKeptFiles(),
    provideLogging(),
    provideStore(),
    provideEffects(),
    provideCms(),
    provideSavingsPreload(),
    provideEnvironmentInitializer(() => LISTENERS.forEach((listener) => inject<unknown>(listener))),
  ],
};
