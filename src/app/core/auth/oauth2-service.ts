import { HttpHeaders } from '@angular/common/http';
import { DOCUMENT, inject, Injectable, Injector } from '@angular/core';
import { filter, firstValueFrom, fromEvent, map, takeUntil, throwIfEmpty } from 'rxjs';
import { Apis, BaseApiService } from '../api/base-api-service';
import { AppEnvironment } from '../config/app-environment';
import { ContextProvider } from '../context/context-provider';
import { LoggerService } from '../logging/logger-service';
import { StorageHelper } from '../storage/storage-helper';
import { StorageKey } from '../storage/storage-key';
import { BiometricService } from './biometric-service';
import { LoginHelper } from './login-helper';
import { OAuth2ServiceStub } from './oauth2-service-stub';
import { OAuthClient, type SignInProof, type SignInRequest } from './oauth-client';
import { TokenResponse, TokenStore } from './token-store';

const FORM = new HttpHeaders({ 'Content-Type': 'application/x-www-form-urlencoded' });

/** The configured redirect URI, without any authorization response that the page was opened with. */
export const cutRedirectUri = (configured: string): string =>
  (configured.split('code=', 1)[0] ?? '').replace(/[?&]$/, '');

interface Authorization {
  answer: URLSearchParams;
  proof: SignInProof;
  /** False when the identity service answered from its cookie alone. */
  showedPage: boolean;
}

/** Signs in at the keeper's identity service and tells what the tokens allow. */
@Injectable({
  providedIn: 'root',
  // `ngDevMode` is false in production builds, which leaves the stub out of them.
  useFactory: () => (ngDevMode && !AppEnvironment.production ? new OAuth2ServiceStub() : new OAuth2Service()),
})
export class OAuth2Service extends BaseApiService<Apis['auth']> {
  private readonly context = inject(ContextProvider);
  private readonly document = inject(DOCUMENT);
  /** The interceptor injects this service, so it must not depend on anything that makes requests. */
  private readonly injector = inject(Injector);

  getConfigApi(): Apis['auth'] {
    return AppEnvironment.config.apis.auth;
  }

  /** `remember` asks for a refresh token; only the biometric vault may keep it. */
  async initMobileAuthFlow(remember: boolean): Promise<void> {
    const request = this.buildRequest(remember);
    await this.exchange(
      await (request.prompt ? this.authorizeAfterLogout(request) : this.authorize(request)),
    );
    StorageHelper.removeLocalStorage(StorageKey.FRESH_SIGN_IN_REQUIRED);
  }

  /** Lets the employee choose another of their accounts. */
  async reinitMobileAuthFlow(): Promise<void> {
    const request = { scope: getFormattedScope(false), additionalData: 'selectAccount=true' };
    await this.exchange(await this.authorize(request));
  }

  /** The variant for a web front: sends the page itself to the identity service. */
  async initWebCodeFlow(): Promise<void> {
    const { url, ...proof } = await this.createClient().prepareSignIn(this.buildRequest(false));
    StorageHelper.setJsonSessionStorage(StorageKey.SIGN_IN_PROOF, proof);
    this.document.location.assign(url);
  }

  /** Finishes `initWebCodeFlow` from the answer in the page's own address; does nothing when there is none. */
  async tryWebLoginCodeFlow(): Promise<void> {
    const { pathname, search } = this.document.location;
    const answer = new URLSearchParams(search);
    if (!answer.has('code') && !answer.has('error')) return;
    const { state, verifier } = StorageHelper.getJsonSessionStorage<Partial<SignInProof>>(
      StorageKey.SIGN_IN_PROOF,
    );
    // Both serve once, and the code has no place in the history.
    StorageHelper.removeSessionStorage(StorageKey.SIGN_IN_PROOF);
    history.replaceState(history.state, '', pathname);
    if (!state || !verifier) throw new Error('This page has not started a sign-in');
    await this.exchange({ answer, proof: { state, verifier } });
    StorageHelper.removeLocalStorage(StorageKey.FRESH_SIGN_IN_REQUIRED);
  }

  /** Rejects with the HTTP failure of the identity service. */
  async refreshToken(): Promise<TokenResponse> {
    const response = await this.createClient().refresh(TokenStore.refreshToken);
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

  private buildRequest(remember: boolean): SignInRequest {
    return {
      scope: getFormattedScope(remember),
      additionalData: `language=${this.context.currentLanguage}`,
      ...(StorageHelper.getBooleanLocalStorage(StorageKey.FRESH_SIGN_IN_REQUIRED) && { prompt: 'login' }),
    };
  }

  /**
   * The in-app browser cannot tell a logout from an error page or a request for confirmation. A code that comes without
   * a sign-in page shows that the old session is still alive: it is dropped, and the logout is tried once more.
   */
  private async authorizeAfterLogout(request: SignInRequest): Promise<Authorization> {
    const first = await this.authorize(request);
    if (first.showedPage) return first;
    await this.injector.get(LoginHelper).endSession();
    const second = await this.authorize(request);
    if (second.showedPage) return second;
    throw new Error('The last sign-in could not be ended');
  }

  /** Opens the identity service in the in-app browser, whose helper posts the answer to the app's own window. */
  private async authorize(request: SignInRequest): Promise<Authorization> {
    const { url, ...proof } = await this.createClient().prepareSignIn(request);
    const page = this.injector.get(LoginHelper).openInAppBrowser(url, '_blank');
    let showedPage = false;
    page.loadStop$.subscribe((loaded) => {
      showedPage ||= !loaded.url.startsWith(AppEnvironment.config.auth.redirectUri);
    });
    try {
      const answer = await firstValueFrom(
        fromEvent<MessageEvent<unknown>>(window, 'message').pipe(
          filter(({ source, origin }) => source === window && origin === window.location.origin),
          map(({ data }) => data),
          filter((data): data is `#${string}` => typeof data === 'string' && data.startsWith('#')),
          map((data) => new URLSearchParams(data.slice(1))),
          takeUntil(page.exit$),
          throwIfEmpty(() => new Error('The sign-in page has gone without an answer')),
        ),
      );
      return { answer, proof, showedPage };
    } finally {
      page.close();
    }
  }

  private async exchange({ answer, proof }: Pick<Authorization, 'answer' | 'proof'>): Promise<void> {
    TokenStore.keep(await this.createClient().finishSignIn(answer, proof));
  }

  /** Refresh tokens rotate: without the new one the next biometric sign-in would be refused. */
  private async replaceVaultToken(token: string): Promise<void> {
    try {
      await this.injector.get(BiometricService).replaceSecret(token);
    } catch (error) {
      this.injector.get(LoggerService).error('Failed to save refresh token', error);
    }
  }

  private createClient(): OAuthClient {
    const { clientId, redirectUri } = AppEnvironment.config.auth;
    return new OAuthClient({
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
