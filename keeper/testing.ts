/*
 * Drives the keeper app in process: requests go straight to the app object, and each visitor
 * builds a world and an app of its own. Every request passes through `open`, which carries cookies
 * from one response to the next request. `signIn` walks the authorization code flow and keeps the
 * token and employee id that `call`, `get` and `answer` then use, so it comes before calls that
 * need an identity.
 */
import { randomBytes } from 'node:crypto';
import type { UserConnection } from '@core/models/employee';
import { deployment } from '@core/config/deployment';
import { createKeeper } from './app';
import { pathOf, type Place } from './http/route-table';
import { challengeOf } from './identity/identity';
import { World } from './world/world';

const ORIGIN = 'http://localhost';
const FORM = { 'Content-Type': 'application/x-www-form-urlencoded' };
const REDIRECT_URI = `${ORIGIN}/silent-refresh`;

type Parameters = Record<string, string>;

/** An in-process test client with a keeper world of its own. */
export class Visitor {
  /**
   * Filled by the `say` given to the world, and never emptied between requests.
   */
  readonly complaints: string[] = [];
  readonly world: World;
  private readonly keeper;
  private cookies = new Map<string, string>();
  /**
   * One verifier serves the visitor's whole life, so the challenge in `authorizeAddress` matches
   * the verifier that `exchange` sends.
   */
  readonly verifier = randomBytes(32).toString('base64url');
  token = '';
  employeeId = '';

  constructor(options: ConstructorParameters<typeof World>[0] = {}) {
    // The options are spread last: a test that passes its own `say` replaces this one, and
    // `complaints` then stays empty.
    this.world = new World({ say: (line) => this.complaints.push(line), ...options });
    this.keeper = createKeeper(this.world);
  }

  async open(address: string, init: RequestInit = {}): Promise<Response> {
    const headers = new Headers(init.headers);
    headers.set('Cookie', [...this.cookies].map(([name, value]) => `${name}=${value}`).join('; '));
    const response = await this.keeper.request(new URL(address, ORIGIN), { ...init, headers });
    for (const cookie of response.headers.getSetCookie()) {
      // Reads just the name and value: `sid=abc; Path=/` gives `sid` and `abc`. An empty value
      // drops the cookie; attributes such as expiry are not consulted.
      const [, name = '', value = ''] = /^([^=]+)=([^;]*)/.exec(cookie) ?? [];
      if (value) this.cookies.set(name, value);
      else this.cookies.delete(name);
    }
    return response;
  }

  submit(address: string, fields: Parameters): Promise<Response> {
    return this.open(address, { method: 'POST', headers: FORM, body: new URLSearchParams(fields) });
  }

  authorizeAddress(changes: Parameters = {}): string {
    const query = {
      response_type: 'code',
      client_id: deployment.clientId,
      redirect_uri: REDIRECT_URI,
      scope: 'readSaving offline_access',
      state: 'a-state',
      code_challenge: challengeOf(this.verifier),
      code_challenge_method: 'S256',
      additionalData: 'language=fr',
      ...changes,
    };
    return `/api/oauth/authorize?${new URLSearchParams(query).toString()}`;
  }

  /** The redirect's target and its parameters. */
  static landing(response: Response): URL {
    // Without a Location header the result has no parameters, so callers read null instead of
    // failing here.
    return new URL(response.headers.get('Location') ?? 'about:blank');
  }

  exchange(code: string, changes: Parameters = {}): Promise<Response> {
    return this.submit('/api/oauth/token', {
      grant_type: 'authorization_code',
      code,
      redirect_uri: REDIRECT_URI,
      client_id: deployment.clientId,
      code_verifier: this.verifier,
      ...changes,
    });
  }

  async signIn(username: string, password = this.world.password): Promise<this> {
    const answer = await this.submit(this.authorizeAddress(), { username, password });
    const code = Visitor.landing(answer).searchParams.get('code') ?? '';
    const tokens = (await (await this.exchange(code)).json()) as { access_token: string };
    // Stored before `auth.me` is asked for, because `get` sends it as the bearer token.
    this.token = tokens.access_token;
    this.employeeId = (await this.get<UserConnection>('auth.me')).id;
    return this;
  }

  /** Calls the web API as the app does. */
  call(method: string, place: Place, { values = {}, query = {}, body, headers = {} }: Options = {}) {
    // `values` comes second, so a test can name another employee than the one signed in.
    const path = pathOf(place, { employeeId: this.employeeId, ...values });
    const search = new URLSearchParams(query).toString();
    return this.open(search ? `${path}?${search}` : path, {
      method,
      headers: {
        'Accept-Language': 'fr',
        Authorization: `Bearer ${this.token}`,
        ...(body !== undefined && { 'Content-Type': 'application/json' }),
        ...headers,
      },
      body: body === undefined ? undefined : JSON.stringify(body),
    });
  }

  /** The JSON body of a call that must succeed. */
  async get<T>(place: Place, options?: Options): Promise<T> {
    return this.answer('GET', place, options);
  }

  async answer<T>(method: string, place: Place, options?: Options): Promise<T> {
    const response = await this.call(method, place, options);
    if (!response.ok) {
      // Quotes the latest complaint, which may date from an earlier request; the response body is
      // read only when there is none.
      throw new Error(
        `${response.status} ${method} ${place}: ${this.complaints.at(-1) ?? (await response.text())}`,
      );
    }
    // A 204 has no body, and parsing it as JSON would throw. The cast to `T` checks nothing.
    return (response.status === 204 ? undefined : await response.json()) as T;
  }
}

interface Options {
  values?: Parameters;
  query?: Parameters;
  body?: unknown;
  headers?: Parameters;
}
