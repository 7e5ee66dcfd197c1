import { HttpHeaders } from '@angular/common/http';
import { inject, Injectable, Injector } from '@angular/core';
import { filter, firstValueFrom, fromEvent, map, takeUntil, throwIfEmpty } from 'rxjs';
import { Apis, BaseApiService } from '../api/base-api-service';
import { AppEnvironment } from '../config/app-environment';
import { ContextProvider } from '../context/context-provider';
import { LoggerService } from '../logging/logger-service';
import { BiometricService } from './biometric-service';
import { LoginHelper } from './login-helper';
import { OAuth2ServiceStub } from './oauth2-service-stub';
import type { OAuthClient } from './oauth-client';
import { TokenResponse, TokenStore } from './token-store';

const FORM = new HttpHeaders({ 'Content-Type': 'application/x-www-form-urlencoded' });

/** The configured address as the identity service knows it: without an answer that the page was opened with. */
export const cutRedirectUri = (configured: string): string =>
  (configured.split('code=', 1)[0] ?? '').replace(/[?&]$/, '');

/** Signs in at the keeper's identity service and tells what the tokens allow. */
@Injectable({
  providedIn: 'root',
  // `ngDevMode` is false in production builds, which leaves the stub out of them.
  useFactory: () => (ngDevMode && !AppEnvironment.production ? new OAuth2ServiceStub() : new OAuth2Service()),
})
export class OAuth2Service extends BaseApiService<Apis['auth']> {
  private readonly context = inject(ContextProvider);
  /** Every request asks this service for its credential, so it must not need anything that makes requests. */
  private readonly injector = inject(Injector);

  getConfigApi(): Apis['auth'] {
    return AppEnvironment.config.apis.auth;
  }

  /** `remember` asks for a refresh token; only the biometric vault may keep it. */
  async initMobileAuthFlow(remember: boolean): Promise<void> {
    // Or the employee who has logged out would be let in again without a password.
    await this.injector.get(LoginHelper).endPendingIdentitySession();
    await this.signIn(getFormattedScope(remember), `language=${this.context.currentLanguage}`);
  }

  /** Lets the employee choose another of their accounts. */
  reinitMobileAuthFlow(): Promise<void> {
    return this.signIn(getFormattedScope(false), 'selectAccount=true');
  }

  /** Rejects with the HTTP failure of the identity service. */
  async refreshToken(): Promise<TokenResponse> {
    const client = await this.getClient();
    // With offline access, or the service would end the remembered sign-in by giving no new refresh token.
    const response = await client.refresh(TokenStore.refreshToken, getFormattedScope(true));
    TokenStore.keep(response);
    if (response.refresh_token) await this.replaceVaultToken(response.refresh_token);
    return response;
  }

  getRefreshToken(): string {
    return TokenStore.refreshToken;
  }

  setRefreshToken(token: string): void {
    TokenStore.refreshToken = token;
  }

  getToken(): string {
    return TokenStore.accessToken;
  }

  getAuthorizationHeader(): string {
    return `Bearer ${TokenStore.accessToken}`;
  }

  hasValidAccessToken(): boolean {
    return TokenStore.hasValidAccessToken();
  }

  getExpiresIn(): number {
    return TokenStore.getExpiresIn();
  }

  logOut(): void {
    TokenStore.clear();
  }

  private async signIn(scope: string | undefined, additionalData: string): Promise<void> {
    const client = await this.getClient();
    const { url, ...proof } = await client.prepareSignIn(scope, additionalData);
    const answer = await this.askIdentityService(url);
    TokenStore.keep(await client.finishSignIn(answer, proof));
  }

  /** Its page is shown in the in-app browser, whose helper hands over the answer as a message to the own window. */
  private async askIdentityService(url: string): Promise<URLSearchParams> {
    const page = this.injector.get(LoginHelper).openInAppBrowser(url, '_blank');
    try {
      return await firstValueFrom(
        fromEvent<MessageEvent<unknown>>(window, 'message').pipe(
          filter(({ source, origin }) => source === window && origin === window.location.origin),
          map(({ data }) => data),
          filter((data): data is `#${string}` => typeof data === 'string' && data.startsWith('#')),
          map((data) => new URLSearchParams(data.slice(1))),
          takeUntil(page.exit$),
          throwIfEmpty(() => new Error('The sign-in page has gone without an answer')),
        ),
      );
    } finally {
      page.close();
    }
  }

  /** A refresh token serves once: without its successor the next biometric sign-in would be refused. */
  private async replaceVaultToken(token: string): Promise<void> {
    try {
      await this.injector.get(BiometricService).replaceSecret(token);
    } catch (error) {
      this.injector.get(LoggerService).error('Failed to save refresh token', error);
    }
  }

  /** Comes with its library, which no page needs before somebody signs in. */
  private async getClient(): Promise<OAuthClient> {
    const { OAuthClient: Client } = await import('./oauth-client');
    const { clientId, redirectUri } = AppEnvironment.config.auth;
    return new Client({
      authorizeUrl: this.getRouteUrl('authorize'),
      tokenUrl: this.getRouteUrl('token'),
      clientId,
      redirectUri: cutRedirectUri(redirectUri),
      send: (url, form) => firstValueFrom(this.post<object>(url, form.toString(), { headers: FORM })),
    });
  }
}

const getFormattedScope = (withOfflineAccess: boolean): string | undefined => {
  const { scopes } = AppEnvironment.config.auth;
  return scopes && [...scopes, ...(withOfflineAccess ? ['offline_access'] : [])].join(' ');
};
