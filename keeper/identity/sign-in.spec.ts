/*
 * Exercises signing in and the token exchange through a Visitor, which plays both the browser and
 * the app. The first group follows an authorization request to its outcome: a code, the form
 * again, a refusal or a redirect with an error. The second group spends codes and refresh tokens,
 * rightly and wrongly, and checks the errors and what gets revoked. Each test creates its own
 * Visitor and obtains the codes it needs through the sign-in form.
 */
import { Visitor } from '../testing';

const landing = (response: Response): URL => Visitor.landing(response);
/**
 * Gives an empty string when the redirect carries no code, so a test can compare without handling
 * null.
 */
const codeOf = (response: Response): string => landing(response).searchParams.get('code') ?? '';
const camille = { username: 'camille', password: 'epargne1' };

describe('signing in', () => {
  it('lists the employees, and sends a code and the state back for the right password', async () => {
    const visitor = new Visitor();
    const page = await (await visitor.open(visitor.authorizeAddress())).text();
    for (const { signInName } of visitor.world.people) expect(page).toContain(`data-name="${signInName}"`);

    const end = landing(await visitor.submit(visitor.authorizeAddress(), camille));

    expect(end.pathname).toBe('/silent-refresh');
    expect(end.searchParams.get('state')).toBe('a-state');
    // No credentials are sent this time: the session opened by the submission has to be enough for
    // a new code.
    expect(codeOf(await visitor.open(visitor.authorizeAddress()))).not.toBe('');
  });

  it('shows the page again for a wrong password, with the name as it was typed', async () => {
    const visitor = new Visitor();
    const answer = await visitor.submit(visitor.authorizeAddress(), { username: 'camille', password: 'no' });
    expect(answer.status).toBe(422);
    const page = await answer.text();
    expect(page).toContain('Identifiant ou mot de passe incorrect');
    expect(page).toContain('value="camille"');
  });

  // When the client or the address itself is wrong, the answer has to be a page, since a redirect
  // would go to an address that was not accepted. In the last case "/silent-refresh/../x" resolves
  // to "/x", so comparing only the beginning of the text would let it pass.
  it.each([
    ['an unknown client', { client_id: 'somebody' }],
    ['an address nobody registered', { redirect_uri: 'https://elsewhere.example/' }],
    ['an address that only begins like ours', { redirect_uri: 'http://localhost/silent-refresh/../x' }],
  ])('does not redirect for %s', async (_, changes) => {
    const visitor = new Visitor();
    const answer = await visitor.open(visitor.authorizeAddress(changes));
    expect(answer.status).toBe(400);
    expect(answer.headers.has('Location')).toBe(false);
    expect(visitor.complaints).toHaveLength(1);
  });

  // Here the client and the address are right, so the app learns of the fault through the
  // redirect. A missing state or challenge is refused, and so is the method "plain".
  it.each([
    ['unsupported_response_type', { response_type: 'token' }],
    ['invalid_request', { state: '' }],
    ['invalid_request', { code_challenge: '' }],
    ['invalid_request', { code_challenge_method: 'plain' }],
  ])('redirects with the error %s for %o', async (error, changes) => {
    const visitor = new Visitor();
    const end = landing(await visitor.open(visitor.authorizeAddress(changes)));
    expect(end.searchParams.get('error')).toBe(error);
    expect(end.searchParams.has('code')).toBe(false);
  });

  it('opens another account of the same person', async () => {
    const visitor = await new Visitor().signIn('camille');
    // The session alone would lead straight to a code; this parameter asks for the choice of
    // accounts instead.
    const address = visitor.authorizeAddress({ additionalData: 'selectAccount=true' });
    const page = await (await visitor.open(address)).text();
    // Takes the first value on the page that begins with 2210 as the account to open.
    const other = /value="(2210[^"]+)"/.exec(page)?.[1] ?? '';

    const answer = await visitor.exchange(codeOf(await visitor.submit(address, { account: other })));

    // From here on the visitor's calls use the new token, so auth.me has to answer for the chosen
    // account.
    visitor.token = ((await answer.json()) as { access_token: string }).access_token;
    expect(await visitor.get('auth.me')).toMatchObject({ id: other, hasSeveralAccounts: true });
  });

  it('ends the session at logout, not the tokens', async () => {
    const visitor = await new Visitor().signIn('camille');
    await visitor.open('/auth/logout');
    // Status 200 means the sign-in page is shown; a session still open would have brought a
    // redirect. The token keeps working because closing a session removes nothing but the session.
    expect((await visitor.open(visitor.authorizeAddress())).status).toBe(200);
    expect(await visitor.get('auth.me')).toMatchObject({ id: visitor.employeeId });
  });
});

describe('tokens', () => {
  const newCode = async (visitor: Visitor) =>
    codeOf(await visitor.submit(visitor.authorizeAddress(), camille));
  // The changes are spread last, so a test can replace any parameter, such as the scope. The code
  // argument stays empty because this grant type does not use one.
  const refresh = (visitor: Visitor, token: string, changes = {}) =>
    visitor.exchange('', {
      grant_type: 'refresh_token',
      refresh_token: token,
      scope: 'readSaving',
      ...changes,
    });

  // Each row spoils one parameter of an otherwise valid exchange. The verifier has 43 characters,
  // the shortest length PKCE allows, so it is well formed and fails only because its hash differs.
  it.each([
    ['another verifier', { code_verifier: 'x'.repeat(43) }, 'invalid_grant'],
    ['another address', { redirect_uri: 'http://localhost/other' }, 'invalid_grant'],
    ['another client', { client_id: 'somebody' }, 'invalid_client'],
    ['another grant', { grant_type: 'password' }, 'unsupported_grant_type'],
  ])('refuses a code with %s', async (_, changes, error) => {
    const visitor = new Visitor();
    const answer = await visitor.exchange(await newCode(visitor), changes);
    // Only the unknown client gets 401; the other errors share 400.
    expect(answer.status).toBe(error === 'invalid_client' ? 401 : 400);
    expect(await answer.json()).toEqual({ error });
  });

  it('revokes the tokens of a code that is used twice', async () => {
    const visitor = await new Visitor().signIn('camille');
    const code = await newCode(visitor);
    visitor.token = ((await (await visitor.exchange(code)).json()) as { access_token: string }).access_token;
    // The second exchange does two things: it fails, and it ends the family. That is why the
    // access token from the first exchange gets 401 on the next line.
    expect((await visitor.exchange(code)).status).toBe(400);
    expect((await visitor.call('GET', 'auth.me')).status).toBe(401);
  });

  it('gives a refresh token for offline access only, and a new one for each that is used', async () => {
    const visitor = new Visitor();
    // This scope lacks offline_access, so no refresh token may come back. The default scope of the
    // visitor has to include it, as the next exchange expects one.
    const online = await visitor.submit(visitor.authorizeAddress({ scope: 'readSaving' }), camille);
    expect(await (await visitor.exchange(codeOf(online))).json()).not.toHaveProperty('refresh_token');

    const first = (await (await visitor.exchange(await newCode(visitor))).json()) as {
      refresh_token: string;
    };
    const second = (await (await refresh(visitor, first.refresh_token)).json()) as { refresh_token: string };
    expect(second.refresh_token).not.toBe(first.refresh_token);

    // The order matters. Reusing the first token revokes the family, so the second is refused
    // although it was never used; sent the other way round, the second would still be accepted.
    expect((await refresh(visitor, first.refresh_token)).status).toBe(400);
    expect((await refresh(visitor, second.refresh_token)).status).toBe(400);
  });

  it('refuses a scope that was never granted', async () => {
    const visitor = new Visitor();
    const tokens = (await (await visitor.exchange(await newCode(visitor))).json()) as {
      refresh_token: string;
    };
    // The refresh token itself is valid, so the error can only come from the scope.
    const answer = await refresh(visitor, tokens.refresh_token, { scope: 'manageEverything' });
    expect(await answer.json()).toEqual({ error: 'invalid_scope' });
  });
});
