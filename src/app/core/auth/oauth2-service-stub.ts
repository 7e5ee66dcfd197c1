import type { BaseApiService } from '../api/base-api-service';
import type { OAuth2Service } from './oauth2-service';
import { TokenResponse, TokenStore } from './token-store';

const ACCESS_TOKEN = 'accessTokenOfNobody00000000000000000000000000000000000';
const REFRESH_TOKEN = 'refreshTokenOfNobody0000000000000000000000000000000000';
const LIFETIME = 7200;

/** Signs in without any network, for work on the app with no identity service at hand. */
export class OAuth2ServiceStub implements Omit<OAuth2Service, keyof BaseApiService> {
  async initMobileAuthFlow(): Promise<void> {
    await this.refreshToken();
  }

  reinitMobileAuthFlow(): Promise<void> {
    return this.initMobileAuthFlow();
  }

  async refreshToken(): Promise<TokenResponse> {
    await new Promise((resolve) => setTimeout(resolve, 10));
    const response = {
      access_token: ACCESS_TOKEN,
      token_type: 'Bearer',
      expires_in: LIFETIME,
      refresh_token: REFRESH_TOKEN,
      id_token: ACCESS_TOKEN,
      scope: '',
    };
    TokenStore.keep(response);
    return response;
  }

  getRefreshToken = () => REFRESH_TOKEN;
  getToken = () => ACCESS_TOKEN;
  getAuthorizationHeader = () => `Bearer ${ACCESS_TOKEN}`;
  hasValidAccessToken = () => true;
  getExpiresIn = () => LIFETIME;

  setRefreshToken(): void {
    // Every token is as good as another here.
  }

  initWebCodeFlow = () => Promise.resolve();
  tryWebLoginCodeFlow = () => Promise.resolve();

  /** Ignored: the fixed token allows everything. */
  readonly setScopes: (scopes: readonly string[]) => void = () => undefined;

  logOut(): void {
    // Nobody was signed in.
  }
}
