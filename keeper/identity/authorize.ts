/*
 * Plays the sign-in server for two clients on one address. The app uses the authorization code
 * flow with PKCE: `readRequest` checks the request, a session is found or made, `sendCode`
 * redirects with a code, and the token route exchanges it. The shareholding client gets its token
 * straight in the redirect's fragment. Sessions, codes and tokens belong to the world passed in,
 * and the order of registration in `addAuthorization` decides which flow sees a request first.
 */
import type { Context, Hono } from 'hono';
import { deployment } from '@core/config/deployment';
import { misbehave } from '../http/faults';
import { pathOf } from '../http/route-table';
import type { World } from '../world/world';
import { keepLanguage, languageOf, leaveFor, note, originOf, refusePage } from './page';
import type { Session, TokenError, TokenResponse } from './identity';
import { accountsPage, closeSession, sessionOf, signIn, signInPage } from './sign-in';
import { texts } from './texts';

interface AuthorizationRequest {
  clientId: string;
  redirectUri: string;
  state: string;
  challenge: string;
  scope: string;
}

/** The app's redirect URIs. */
const REDIRECT_PATH = '/silent-refresh';
/**
 * `URLSearchParams` encodes the values, so a state containing "&" comes back intact.
 */
const withQuery = (address: string, values: Record<string, string>): string =>
  `${address}?${new URLSearchParams(values).toString()}`;

/**
 * Parses an authorization request. An unregistered client or redirect URI gets an error page; every other error is
 * redirected to the app (RFC 6749, 4.1.2.1).
 */
const readRequest = (context: Context, world: World): AuthorizationRequest | Response | Promise<Response> => {
  const query = context.req.query();
  const { client_id: clientId, redirect_uri: redirectUri = '', state = '', scope = '' } = query;
  // This must precede every `sendBack`, which redirects to `redirectUri`: until the address has
  // matched, nothing may be sent there.
  if (clientId !== deployment.clientId || redirectUri !== `${originOf(context)}${REDIRECT_PATH}`) {
    world.say(`400 sign-in: unknown client "${clientId ?? ''}" or redirect address "${redirectUri}"`);
    return refusePage(context);
  }
  const sendBack = (error: string, error_description: string) => {
    world.say(`sign-in refused: ${error_description}`);
    // An empty state spreads to nothing, so the parameter is left out rather than sent empty.
    return leaveFor(context, withQuery(redirectUri, { error, error_description, ...(state && { state }) }));
  };
  if (query.response_type !== 'code')
    return sendBack('unsupported_response_type', 'response_type must be code');
  if (!state) return sendBack('invalid_request', 'state is missing');
  const { code_challenge: challenge = '', code_challenge_method: method } = query;
  // An S256 challenge is a SHA-256 hash of 32 bytes in base64url without padding, which is exactly
  // 43 characters.
  if (method !== 'S256' || !/^[\w-]{43}$/.test(challenge)) {
    return sendBack('invalid_request', 'a code_challenge with the method S256 is missing');
  }
  return { clientId, redirectUri, state, challenge, scope };
};

/** What the app adds to its request: its language, or the wish to choose an account. */
const readWishes = (context: Context) => {
  // "language=en" gives the name "language" and the value "en". Without the parameter the name is
  // undefined, so the language comes from `languageOf` and no choice of account is asked for.
  const [name, value = ''] = context.req.query('additionalData')?.split('=') ?? [];
  return {
    language: name === 'language' ? keepLanguage(context, value) : languageOf(context),
    choosesAccount: name === 'selectAccount' && value === 'true',
  };
};

/**
 * The code is granted for the whole request, challenge and redirect address included, together
 * with the account now selected in the session.
 */
const sendCode = (context: Context, world: World, request: AuthorizationRequest, { account }: Session) => {
  const code = world.identity.grantCode({ ...request, employee: account });
  return leaveFor(context, withQuery(request.redirectUri, { code, state: request.state }));
};

const isForShareholding = ({ req }: Context): boolean =>
  req.query('client_id') === deployment.ostrinaClientId;

/** The shareholding service's client uses the implicit grant: its page finds the token in the fragment. */
const authorizeShareholding = async (context: Context, world: World): Promise<Response> => {
  const { redirect_uri: redirectUri = '', response_type: type } = context.req.query();
  const origin = originOf(context);
  // `URL.parse` gives null for an unreadable address instead of throwing. The comparison uses the
  // parsed `href`, in which "/ostrina/../x" has already become "/x" and fails the prefix test.
  const page = URL.parse(redirectUri);
  if (type !== 'token' || !page?.href.startsWith(`${world.strangersOf(origin)}/ostrina/`)) {
    world.say(`400 shareholding sign-in: response type "${type ?? ''}" or redirect address "${redirectUri}"`);
    return refusePage(context);
  }
  const language = languageOf(context);
  // A POST is the submitted sign-in form; a GET relies on a session that exists already.
  const session =
    context.req.method === 'POST' ? await signIn(context, world, language) : sessionOf(context, world);
  if (!session) return context.html(signInPage(world, language));
  // `signIn` may answer with a page of its own instead of a session, which is passed on as it is.
  if (session instanceof Response) return session;
  // An account without a share offer has no token to grant and ends on the error page.
  const token = session.account.shareOffer?.grantToken();
  if (!token) return refusePage(context);
  // The world goes into the query string because a page on another origin may call back without
  // the cookie that names it.
  const callback = `${origin}/share-payments/${token}?world=${world.name}`;
  page.hash = new URLSearchParams({ access_token: token, token_type: 'bearer', callback }).toString();
  // Status 303 makes the browser follow with GET even after the form's POST.
  return context.redirect(page.href, 303);
};

const FORM = 'application/x-www-form-urlencoded';

/**
 * Returns an error as its bare code and a success as an object; the token route tells them apart
 * by `typeof`.
 */
const answerTokenRequest = async (
  { req }: Context,
  { identity }: World,
): Promise<TokenResponse | TokenError> => {
  if (!req.header('Content-Type')?.startsWith(FORM)) return 'invalid_request';
  const form = await req.parseBody<Record<string, string>>();
  const { grant_type: type, client_id: clientId } = form;
  // The client is checked before the grant, so an unknown client gets `invalid_client` whatever
  // else is wrong with the form.
  if (clientId !== deployment.clientId) return 'invalid_client';
  if (type === 'authorization_code') {
    const { code, redirect_uri: redirectUri, code_verifier: verifier } = form;
    if (!code || !redirectUri || !verifier) return 'invalid_request';
    // The redirect address and verifier go along so that they can be held against what the code
    // was granted for.
    return identity.exchangeCode(code, clientId, redirectUri, verifier);
  }
  if (type === 'refresh_token') {
    return form.refresh_token
      ? identity.refresh(form.refresh_token, clientId, form.scope ?? '')
      : 'invalid_request';
  }
  // A missing grant type is a malformed request, an unknown one an unsupported grant.
  return type ? 'unsupported_grant_type' : 'invalid_request';
};

export const addAuthorization = (app: Hono, world: World): void => {
  const authorize = pathOf('auth.authorize');

  for (const route of ['auth.authorize', 'auth.token'] as const) {
    // Registered first, so a planned fault takes the place of either flow; without one, `next`
    // carries on.
    app.use(pathOf(route), async ({ req }, next) => (await misbehave(world, route, req.method)) ?? next());
  }

  // Must stand before the app's handlers on the same path: they would refuse the shareholding
  // client as unknown.
  app.on(['GET', 'POST'], authorize, async (context, next) =>
    isForShareholding(context) ? authorizeShareholding(context, world) : next(),
  );

  app.get(authorize, async (context) => {
    const request = await readRequest(context, world);
    // A `Response` here is a finished refusal, either the error page or the redirect with an
    // error.
    if (request instanceof Response) return request;
    const { language, choosesAccount } = readWishes(context);
    const session = sessionOf(context, world);
    if (!session) return context.html(signInPage(world, language));
    // Asked for before any code is sent, so that an existing session does not skip the choice of
    // account.
    if (choosesAccount) return context.html(accountsPage(session, language));
    return sendCode(context, world, request, session);
  });

  app.post(authorize, async (context) => {
    const request = await readRequest(context, world);
    if (request instanceof Response) return request;
    const { account } = await context.req.parseBody<{ account?: string }>();
    // Two forms post to this address. Without an `account` field it is the sign-in form, with one
    // it is the choice of account.
    if (account === undefined) {
      const { language, choosesAccount } = readWishes(context);
      const session = await signIn(context, world, language);
      if (session instanceof Response) return session;
      // With several accounts, the redirect repeats the same address as GET, which now finds the
      // session and shows the accounts. With a single account there is nothing to choose and the
      // code is sent at once.
      return choosesAccount && session.person.accounts.length > 1
        ? context.redirect(context.req.url, 303)
        : sendCode(context, world, request, session);
    }
    const session = sessionOf(context, world);
    // The id is looked up only among the signed-in person's own accounts, so a posted id of
    // somebody else finds nothing.
    const chosen = session?.person.accounts.find(({ id }) => id === account);
    if (session && chosen) {
      // Has to be set before `sendCode`, which reads the account from the session.
      session.account = chosen;
      return sendCode(context, world, request, session);
    }
    // Without a session or a matching account, the sign-in starts afresh at the same address, the
    // app's request still in its query.
    closeSession(context, world);
    return context.redirect(context.req.url, 303);
  });

  app.get(REDIRECT_PATH, (context) => note(context, texts[languageOf(context)].done.signingIn));

  app.post(pathOf('auth.token'), async (context) => {
    const answer = await answerTokenRequest(context, world);
    // Token answers must not be cached, the refusals included.
    const headers = { 'Cache-Control': 'no-store' };
    if (typeof answer !== 'string') return context.json(answer, 200, headers);
    world.say(`token refused: ${answer}`);
    // OAuth reserves 401 for a failed client check; the other errors are 400.
    return context.json({ error: answer }, answer === 'invalid_client' ? 401 : 400, headers);
  });

  app.get('/auth/logout', (context) => {
    closeSession(context, world);
    return note(context, texts[languageOf(context)].done.signedOut, texts[languageOf(context)].done.back);
  });
};
