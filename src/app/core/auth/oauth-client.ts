import {
  allowInsecureRequests,
  authorizationCodeGrantRequest,
  calculatePKCECodeChallenge,
  customFetch,
  generateRandomCodeVerifier,
  generateRandomState,
  None,
  processAuthorizationCodeResponse,
  processRefreshTokenResponse,
  refreshTokenGrantRequest,
  validateAuthResponse,
} from 'oauth4webapi';
import { deployment } from '../config/deployment';
import type { TokenResponse } from './token-store';

export interface OAuthSettings {
  authorizeUrl: string;
  tokenUrl: string;
  clientId: string;
  redirectUri: string;
  /** Posts to the token endpoint. The app's own HTTP client does it, so that a failure shows like any other. */
  send: (url: string, form: URLSearchParams) => Promise<object>;
}

export interface SignInRequest {
  scope?: string;
  additionalData?: string;
  /** Asks for the sign-in form even when the service still has a session. */
  prompt?: 'login';
}

/** Ties the authorization response to its request. */
export interface SignInProof {
  state: string;
  verifier: string;
}

/** The authorization-code flow with PKCE; the response is intercepted on its way to the redirect URI. */
export class OAuthClient {
  private readonly server;
  private readonly client;
  private readonly options;

  constructor(private readonly settings: OAuthSettings) {
    const { tokenUrl, clientId, send } = settings;
    this.server = { issuer: new URL(tokenUrl).origin, token_endpoint: tokenUrl };
    this.client = { client_id: clientId };
    this.options = {
      [allowInsecureRequests]: deployment.local,
      [customFetch]: async (url: string, { body }: { body: URLSearchParams }) => {
        const response: Partial<TokenResponse> = { ...(await send(url, body)) };
        // Only the access token is used: there is no known issuer to validate an ID token against.
        delete response.id_token;
        return new Response(JSON.stringify(response), { headers: { 'Content-Type': 'application/json' } });
      },
    };
  }

  async prepareSignIn({
    scope,
    additionalData,
    prompt,
  }: SignInRequest): Promise<SignInProof & { url: string }> {
    const state = generateRandomState();
    const verifier = generateRandomCodeVerifier();
    const url = new URL(this.settings.authorizeUrl);
    url.search = new URLSearchParams({
      response_type: 'code',
      client_id: this.settings.clientId,
      redirect_uri: this.settings.redirectUri,
      ...(scope && { scope }),
      state,
      code_challenge: await calculatePKCECodeChallenge(verifier),
      code_challenge_method: 'S256',
      ...(additionalData && { additionalData }),
      ...(prompt && { prompt }),
    }).toString();
    return { url: url.href, state, verifier };
  }

  async finishSignIn(answer: URLSearchParams, { state, verifier }: SignInProof): Promise<TokenResponse> {
    // The issuer is not configured, so it cannot be validated.
    answer.delete('iss');
    const response = await authorizationCodeGrantRequest(
      this.server,
      this.client,
      None(),
      validateAuthResponse(this.server, this.client, answer, state),
      this.settings.redirectUri,
      verifier,
      this.options,
    );
    return processAuthorizationCodeResponse(this.server, this.client, response);
  }

  /** Without a scope, which means the one first granted (RFC 6749, section 6). */
  async refresh(refreshToken: string): Promise<TokenResponse> {
    const response = await refreshTokenGrantRequest(
      this.server,
      this.client,
      None(),
      refreshToken,
      this.options,
    );
    return processRefreshTokenResponse(this.server, this.client, response);
  }
}
