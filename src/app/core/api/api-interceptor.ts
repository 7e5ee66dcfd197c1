import { HttpErrorResponse, HttpInterceptorFn, HttpRequest } from '@angular/common/http';
import { inject } from '@angular/core';
import { tap } from 'rxjs';
import { OAuth2Service } from '../auth/oauth2-service';
import { ApiAuthType } from '../config/api-auth-type';
import { AppEnvironment } from '../config/app-environment';
import { ContextProvider } from '../context/context-provider';
import { EventBus } from '../events/event-bus';
import { LoggerService } from '../logging/logger-service';
import { ApiAuthTypeToken } from './api-auth-type-token';
import { AuthUrlHelper } from './auth-url-helper';
import { isKeeperUrl } from './keeper-hosts';

/**
 * Adds credential and language to every request and publishes every failure, which the caller still gets. The OAuth
 * client uses HTTP itself, so it is injected lazily.
 */
export const apiInterceptor: HttpInterceptorFn = (request, next) => {
  const bus = inject(EventBus);
  const logger = inject(LoggerService);
  const setHeaders = { ...credential(request), [AppEnvironment.config.headers.lang]: language() };

  return next(request.clone({ setHeaders })).pipe(
    tap({
      error: (failure: unknown) => {
        if (!(failure instanceof HttpErrorResponse)) return;
        if (isPrivate(request) && failure.status === 401) {
          bus.publish('HTTP_UNAUTHORIZED');
          return;
        }
        bus.publish('HTTP_ERROR', failure);
        logger.error(failure.message, failure);
        // With a network, a missing response is the caller's to explain: to "try again" would be wrong advice for a
        // demand that was recorded, and after one whose page only renews what it shows.
        const isOffline = failure.status === 0 && !navigator.onLine;
        if (isOffline && isPrivate(request) && !request.url.endsWith('Logs')) bus.publish('HTTP_UNKNOWN');
      },
    }),
  );
};

const language = (): string =>
  inject(ContextProvider).currentLanguage || AppEnvironment.config.translate.defaultLang;

const credential = (request: HttpRequest<unknown>): Record<string, string> => {
  const { apiKey, headers } = AppEnvironment.config;
  const type = request.context.get(ApiAuthTypeToken);
  const needsNone = type === ApiAuthType.PUBLIC_API || AuthUrlHelper.isAuthorizationServerUrl(request.url);
  if (needsNone || !isKeeperUrl(request.url)) return {};
  if (type === ApiAuthType.PUBLIC_KVO_API_KEY) return apiKey ? { 'X-Api-Key': apiKey } : {};
  const oauth = inject(OAuth2Service);
  return oauth.hasValidAccessToken() ? { [headers.authorization]: oauth.getAuthorizationHeader() } : {};
};

/** A third party's refusal says nothing about the employee's session. */
const isPrivate = (request: HttpRequest<unknown>): boolean => {
  const type = request.context.get(ApiAuthTypeToken);
  return (!type || type === ApiAuthType.PRIVATE_KVO_API) && isKeeperUrl(request.url);
};
