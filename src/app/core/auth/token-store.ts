/** The OAuth 2.0 access-token response. */
export interface TokenResponse {
  access_token: string;
  token_type: string;
  /** In seconds. */
  expires_in?: number;
  refresh_token?: string;
  id_token?: string;
  scope?: string;
}

/** The fallback when the response has no `expires_in`. */
const LIFETIME = 3600;

/** The employee's tokens. They live in the page's memory: a restart of the app keeps them, nothing else does. */
export class TokenStore {
  private static token = '';
  private static expiry = 0;
  static refreshToken = '';

  static get accessToken(): string {
    return this.token;
  }

  /** Replaces everything: what one employee leaves behind must not serve the next. */
  static keep({ access_token, expires_in = LIFETIME, refresh_token = '' }: TokenResponse): void {
    this.token = access_token;
    this.expiry = Date.now() + expires_in * 1000;
    this.refreshToken = refresh_token;
  }

  static clear(): void {
    this.token = '';
    this.expiry = 0;
    this.refreshToken = '';
  }

  static hasValidAccessToken(): boolean {
    return this.token !== '' && Date.now() < this.expiry;
  }

  /** Whole seconds until the access token ends; negative once it has. */
  static getExpiresIn(): number {
    return Math.trunc((this.expiry - Date.now()) / 1000);
  }
}
