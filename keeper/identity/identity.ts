/*
 * Keeps the sessions, authorization codes and tokens of the sign-in service in memory, so a
 * restart forgets them. A code is granted, exchanged once for tokens, and a refresh token is then
 * swapped for a new set at each use. Whatever descends from one code shares a family, which lets a
 * reused code or refresh token end the rest. The strings handed out are random and carry no
 * meaning; what they stand for is found in the maps.
 */
import { createHash, randomBytes } from 'node:crypto';
import type { Employee, Person } from '../world/employee';

/** What an authorization code stands for until it is exchanged. */
interface Grant {
  employee: Employee;
  clientId: string;
  redirectUri: string;
  /**
   * The hash of a verifier that the client keeps to itself until the exchange.
   */
  challenge: string;
  scope: string;
  expires: number;
  /** The token family of one sign-in; reusing a code or refresh token revokes all of it. */
  family: string;
  /**
   * Used entries stay in their map, because a deleted one could not be told from an unknown one
   * and its reuse would go unnoticed.
   */
  used: boolean;
}

interface RefreshToken {
  employee: Employee;
  clientId: string;
  scope: string;
  family: string;
  used: boolean;
}

interface AccessToken {
  employee: Employee;
  family: string;
  expires: number;
}

/** A browser that the identity service knows, by its cookie. */
export interface Session {
  person: Person;
  account: Employee;
}

/** The OAuth 2.0 access-token response. */
export interface TokenResponse {
  access_token: string;
  token_type: 'Bearer';
  expires_in: number;
  scope: string;
  refresh_token?: string;
}

export type TokenError =
  'invalid_request' | 'invalid_client' | 'invalid_grant' | 'unsupported_grant_type' | 'invalid_scope';

const CODE_LIFETIME = 60_000;
/**
 * 24 random bytes give 32 characters that need no escaping in a URL or cookie.
 */
const secret = (): string => randomBytes(24).toString('base64url');
export const challengeOf = (verifier: string): string =>
  createHash('sha256').update(verifier).digest('base64url');

/** Who is signed in where: sessions of the service's own pages, and the tokens of the app. */
export class Identity {
  private readonly sessions = new Map<string, Session>();
  private readonly grants = new Map<string, Grant>();
  private readonly accessTokens = new Map<string, AccessToken>();
  private readonly refreshTokens = new Map<string, RefreshToken>();

  /**
   * The lifetime is in seconds and is read at each issue, so a change affects only tokens issued
   * afterwards.
   */
  constructor(private readonly lifetime: () => number) {}

  openSession(session: Session): string {
    const id = secret();
    this.sessions.set(id, session);
    return id;
  }

  sessionOf(id: string | undefined): Session | undefined {
    return this.sessions.get(id ?? '');
  }

  closeSession(id: string | undefined): void {
    this.sessions.delete(id ?? '');
  }

  grantCode(grant: Pick<Grant, 'employee' | 'clientId' | 'redirectUri' | 'challenge' | 'scope'>): string {
    const code = secret();
    this.grants.set(code, { ...grant, family: secret(), used: false, expires: Date.now() + CODE_LIFETIME });
    return code;
  }

  exchangeCode(
    code: string,
    clientId: string,
    redirectUri: string,
    verifier: string,
  ): TokenResponse | TokenError {
    const grant = this.grants.get(code);
    if (!grant) return 'invalid_grant';
    if (grant.used) {
      this.end(grant.family);
      return 'invalid_grant';
    }
    // Marked before the comparison, so a failed exchange spends the code too: trying again with
    // the right verifier counts as reuse.
    grant.used = true;
    const matches =
      grant.clientId === clientId &&
      grant.redirectUri === redirectUri &&
      grant.challenge === challengeOf(verifier) &&
      grant.expires > Date.now();
    return matches ? this.issue(grant) : 'invalid_grant';
  }

  /** Refresh tokens rotate: reusing one revokes the whole family. */
  refresh(token: string, clientId: string, scope: string): TokenResponse | TokenError {
    const held = this.refreshTokens.get(token);
    // An unknown token has no client id and fails here as well. A token sent by another client is
    // refused without being spent.
    if (held?.clientId !== clientId) return 'invalid_grant';
    if (held.used) {
      this.end(held.family);
      return 'invalid_grant';
    }
    const granted = held.scope.split(' ');
    // A request may name fewer scopes than were granted, but no others; the empty name covers a
    // request without a scope. Testing before the token is marked leaves it usable after a
    // refusal.
    if (!scope.split(' ').every((name) => name === '' || granted.includes(name))) return 'invalid_scope';
    held.used = true;
    return this.issue(held);
  }

  employeeOf(authorization: string | undefined): Employee | undefined {
    const [, sent = ''] = /^Bearer (.+)$/.exec(authorization ?? '') ?? [];
    const token = this.accessTokens.get(sent);
    // Expired tokens are ignored here, not removed.
    return token && token.expires > Date.now() ? token.employee : undefined;
  }

  /** Revokes every refresh token issued so far. */
  revokeRefreshTokens(): void {
    // Cleared tokens are unknown afterwards, so presenting one no longer ends the access tokens of
    // its family.
    this.refreshTokens.clear();
  }

  /** Expires every access token issued so far. */
  expireAccessTokens(): void {
    this.accessTokens.clear();
  }

  /**
   * Serves a grant and a refresh token alike, and passes the family on. With a lifetime of 300 the
   * response says 300 seconds, while the stored expiry lies 300000 milliseconds ahead.
   */
  private issue({ employee, clientId, scope, family }: Omit<RefreshToken, 'used'>): TokenResponse {
    const lifetime = this.lifetime();
    const accessToken = secret();
    this.accessTokens.set(accessToken, { employee, family, expires: Date.now() + lifetime * 1000 });
    const response: TokenResponse = {
      access_token: accessToken,
      token_type: 'Bearer',
      expires_in: lifetime,
      scope,
    };
    if (!scope.split(' ').includes('offline_access')) return response;
    const refreshToken = secret();
    this.refreshTokens.set(refreshToken, { employee, clientId, scope, family, used: false });
    return { ...response, refresh_token: refreshToken };
  }

  private end(family: string): void {
    // A Map allows deleting entries while it is being iterated. The grant itself stays, marked as
    // used.
    for (const tokens of [this.accessTokens, this.refreshTokens]) {
      for (const [token, held] of tokens) if (held.family === family) tokens.delete(token);
    }
  }
}
