/*
 * Matches a URL by prefix against the configured authorize and token routes; the interceptor sends
 * requests that match without adding a credential.
 */
import { AppEnvironment } from '../config/app-environment';

/** Recognises the calls of the identity service: they carry credentials of their own. */
export class AuthUrlHelper {
  static isAuthorizeUrl(url?: string | null): boolean {
    return isBelow(url, AppEnvironment.config.apis.auth.routes.authorize);
  }

  static isTokenUrl(url?: string | null): boolean {
    return isBelow(url, AppEnvironment.config.apis.auth.routes.token);
  }

  static isAuthorizationServerUrl(url?: string | null): boolean {
    return this.isAuthorizeUrl(url) || this.isTokenUrl(url);
  }
}

/**
 * Whatever follows the prefix is ignored, so a query string still matches; a null or undefined URL
 * gives false.
 */
const isBelow = (url: string | null | undefined, route: { rootUrl: string; url: string }): boolean =>
  url?.startsWith(`${route.rootUrl}/${route.url}`) ?? false;
