/*
 * Runs the mobile, redirect and refresh sign-ins of the service against fakes at its edges: the
 * in-app browser, the HTTP backend and the biometric vault. A typical test starts a sign-in
 * without awaiting it, reads the state and the PKCE challenge from the address that the service
 * opened, plays the redirect back, flushes the token request and only then awaits the result.
 * Awaiting earlier would hang, because the service waits for events that the test itself must
 * supply. Local storage and the token store are shared by all the tests, so they are emptied
 * before each one.
 */
import { HttpErrorResponse, provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting, TestRequest } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { TranslateService } from '@ngx-translate/core';
import { calculatePKCECodeChallenge } from 'oauth4webapi';
import { BiometricVault, InAppBrowser } from '../bridge/ports';
import { FakeInAppBrowser } from '../bridge/testing/fake-in-app-browser';
import { AppEnvironment } from '../config/app-environment';
import { CrashReportLogger } from '../logging/crash-report-logger';
import { PageStack } from '../navigation/page-stack';
import { StorageKey } from '../storage/storage-key';
import { cutRedirectUri, OAuth2Service } from './oauth2-service';
import { TokenStore } from './token-store';

const { redirectUri, logoutUri } = AppEnvironment.config.auth;
const TOKEN_URL = `${window.location.origin}/api/oauth/token`;

describe('OAuth2Service', () => {
  let browser: FakeInAppBrowser;
  let http: HttpTestingController;
  let oauth: OAuth2Service;
  // Created once for the suite, so its recorded calls must be cleared before each test.
  const storeSecret = vi.fn(() => Promise.resolve());

  beforeAll(async () => {
    // jsdom has its own ArrayBuffer, which differs from the one Node's Web Crypto returns.
    const digest = await crypto.subtle.digest('SHA-256', new Uint8Array());
    vi.stubGlobal('ArrayBuffer', digest.constructor);
    // jsdom does not set the source of a message either.
    vi.stubGlobal('postMessage', (data: unknown, origin: string) =>
      window.dispatchEvent(new MessageEvent('message', { data, origin, source: window })),
    );
  });
  afterAll(() => vi.unstubAllGlobals());

  beforeEach(() => {
    // A fresh-sign-in flag left by another test would add `prompt=login` and send the mobile flow
    // through the logout repeat.
    localStorage.clear();
    TokenStore.clear();
    storeSecret.mockClear();
    browser = new FakeInAppBrowser();
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        { provide: InAppBrowser, useValue: browser },
        { provide: BiometricVault, useValue: { storeSecret } },
        { provide: CrashReportLogger, useValue: { error: vi.fn() } },
        { provide: PageStack, useValue: {} },
        { provide: TranslateService, useValue: {} },
      ],
    });
    http = TestBed.inject(HttpTestingController);
    oauth = TestBed.inject(OAuth2Service);
  });

  // The challenge is hashed asynchronously, so the page opens some time after the call. `count` is
  // the exact number of pages opened so far, logout pages included.
  const askedQuery = async (count = 1): Promise<URLSearchParams> => {
    await vi.waitFor(() => expect(browser.pages).toHaveLength(count));
    return new URL(browser.page.url).searchParams;
  };
  /** A browser keeps the fragment of the page that a redirect leaves. */
  const answerWith = (answer: Record<string, string>): void =>
    browser.page.loadStart$.next({ url: `${redirectUri}?${new URLSearchParams(answer).toString()}#main` });
  // `expectOne` throws while the request has not been sent yet, so `waitFor` retries it. A match
  // also takes the request off the open list, so call this once for each request.
  const tokenRequest = () => vi.waitFor(() => http.expectOne(TOKEN_URL));
  // Checks the content type for every caller. The body is a string because the service serializes
  // the form itself before posting it.
  const formOf = ({ request }: TestRequest): URLSearchParams => {
    expect(request.headers.get('Content-Type')).toBe('application/x-www-form-urlencoded');
    return new URLSearchParams(request.body as string);
  };

  it('exchanges the code of the sign-in page for tokens', async () => {
    const signedIn = oauth.initMobileAuthFlow(true);
    const asked = await askedQuery();
    expect(asked.get('additionalData')).toBe('language=fr');
    // `remember` is true here, so `offline_access` is appended after the configured scopes.
    expect(asked.get('scope')).toMatch(/^readOstrina .* readConfidential offline_access$/);

    answerWith({ code: 'the-code', state: asked.get('state') ?? '' });
    const request = await tokenRequest();
    const form = formOf(request);
    expect(form.get('grant_type')).toBe('authorization_code');
    expect(form.get('code')).toBe('the-code');
    expect(form.get('redirect_uri')).toBe(redirectUri);
    const verifier = form.get('code_verifier') ?? '';
    // Hashing the verifier that was sent must give the challenge that was asked with, which proves
    // that both belong to the same sign-in.
    expect(asked.get('code_challenge')).toBe(await calculatePKCECodeChallenge(verifier));
    // An ID token that cannot be validated must be ignored.
    request.flush({
      access_token: 'A',
      token_type: 'Bearer',
      expires_in: 90,
      refresh_token: 'R',
      id_token: 'x.y',
    });
    await signedIn;

    expect(browser.page.isClosed).toBe(true);
    expect(oauth.hasValidAccessToken()).toBe(true);
    expect(oauth.getAuthorizationHeader()).toBe('Bearer A');
    expect(oauth.getRefreshToken()).toBe('R');
  });

  // The new answer carries no refresh token, so the empty string expected at the end shows that
  // the old one is dropped and not merely left in place.
  it('leaves nothing of the last employee behind when another account is chosen', async () => {
    TokenStore.keep({ access_token: 'old', token_type: 'Bearer', refresh_token: 'old' });
    const signedIn = oauth.reinitMobileAuthFlow();
    const asked = await askedQuery();
    expect(asked.get('additionalData')).toBe('selectAccount=true');
    expect(asked.get('scope')).not.toContain('offline_access');
    answerWith({ code: 'c', state: asked.get('state') ?? '' });
    (await tokenRequest()).flush({ access_token: 'new', token_type: 'Bearer', expires_in: 90 });
    await signedIn;
    expect([oauth.getToken(), oauth.getRefreshToken()]).toEqual(['new', '']);
  });

  // The state `own` is a marker that the test replaces with the real one, so that the refusal
  // fails because of its error and not because of a wrong state.
  it.each<[string, Record<string, string>]>([
    ['an answer to another question', { code: 'c', state: 'forged' }],
    ['an answer without a state', { code: 'c' }],
    ['a refusal', { error: 'access_denied', state: 'own' }],
  ])('asks for no token after %s', async (_, answer) => {
    const signedIn = oauth.initMobileAuthFlow(false);
    // This handler keeps an early rejection from being reported as unhandled. `signedIn` itself
    // still rejects for the expectation below.
    signedIn.catch(() => undefined);
    const asked = await askedQuery();
    answerWith({ ...answer, ...(answer['state'] === 'own' && { state: asked.get('state') ?? '' }) });
    await expect(signedIn).rejects.toThrow();
    http.expectNone(TOKEN_URL);
    expect(browser.page.isClosed).toBe(true);
    expect(oauth.hasValidAccessToken()).toBe(false);
  });

  it('ignores messages from other windows', async () => {
    const signedIn = oauth.initMobileAuthFlow(false);
    signedIn.catch(() => undefined);
    // The state is the right one, so only the source and the origin can give these messages away.
    // Each of the two events gets just one of them wrong, which tests both conditions separately.
    const data = `#code=stolen&state=${(await askedQuery()).get('state') ?? ''}`;
    const { origin } = window.location;
    window.dispatchEvent(new MessageEvent('message', { data, origin, source: null }));
    window.dispatchEvent(new MessageEvent('message', { data, origin: 'https://else.where', source: window }));
    // Closing the page ends the wait. Had either message been accepted, the sign-in would not fail
    // with this error.
    browser.page.close();
    await expect(signedIn).rejects.toThrow('without an answer');
    http.expectNone(TOKEN_URL);
  });

  describe('after a logout', () => {
    const isFreshSignInRequired = () => localStorage.getItem(StorageKey.FRESH_SIGN_IN_REQUIRED) === 'true';
    /** The identity service still has its cookie and redirects at once. */
    const answerWithoutPage = async (count: number): Promise<void> => {
      // No `loadStop$` event comes before the answer, so `showedPage` is still false when the
      // service reads it.
      answerWith({ code: 'old', state: (await askedQuery(count)).get('state') ?? '' });
    };
    // The second attempt starts only after `endSession` has finished. `showedPage` belongs to a
    // single `authorize` call, so loading the logout page cannot pass for a sign-in page.
    const loadLogoutPage = async (): Promise<void> => {
      await vi.waitFor(() => expect(browser.page.url).toBe(logoutUri));
      browser.page.loadStop$.next({ url: logoutUri });
    };
    // Runs after the outer hook, which would otherwise clear the flag again.
    beforeEach(() => localStorage.setItem(StorageKey.FRESH_SIGN_IN_REQUIRED, 'true'));

    it('refuses a code that comes without a sign-in page, even though the logout page has loaded', async () => {
      const refused = oauth.initMobileAuthFlow(false);
      refused.catch(() => undefined);
      await answerWithoutPage(1);
      await loadLogoutPage();
      // The three pages are the first sign-in, the logout and the second sign-in.
      await askedQuery(3);
      // A loaded page counts as a sign-in page only if its address does not start with the
      // redirect URI, so this event must change nothing.
      browser.page.loadStop$.next({ url: `${redirectUri}?code=old` });
      await answerWithoutPage(3);
      await expect(refused).rejects.toThrow('could not be ended');
      http.expectNone(TOKEN_URL);
      // The flag goes only after a successful exchange, so the next attempt asks for the form
      // again.
      expect(isFreshSignInRequired()).toBe(true);
    });

    it('repeats the logout, and accepts the code of the sign-in page that shows then', async () => {
      const signedIn = oauth.initMobileAuthFlow(false);
      await answerWithoutPage(1);
      await loadLogoutPage();
      const asked = await askedQuery(3);
      expect(asked.get('prompt')).toBe('login');
      // This must come before the answer: the service reads `showedPage` as soon as the answer
      // arrives.
      browser.page.loadStop$.next({ url: browser.page.url });
      answerWith({ code: 'new', state: asked.get('state') ?? '' });
      const request = await tokenRequest();
      expect(formOf(request).get('code')).toBe('new');
      request.flush({ access_token: 'A', token_type: 'Bearer' });
      await signedIn;
      expect(isFreshSignInRequired()).toBe(false);
    });
  });

  describe('by redirect', () => {
    // Holds just what the service uses of the location. Nothing here clears `assign` between
    // tests, which is why `leave` reads its last call.
    const location = { pathname: '/front', search: '', assign: vi.fn<(url: string) => void>() };
    const leave = async (): Promise<URLSearchParams> => {
      await oauth.initWebCodeFlow();
      return new URL(location.assign.mock.lastCall?.[0] ?? '').searchParams;
    };
    beforeEach(() => {
      // jsdom cannot leave its page.
      Object.assign(oauth, { document: { location } });
      location.search = '';
      // Finishing a sign-in replaces the address in the real history with `/front`, which would
      // otherwise remain for later tests.
      onTestFinished(() => history.replaceState(null, '', '/'));
    });

    it('finishes once, from the answer in the page’s address', async () => {
      // With neither a code nor an error in the address this must return quietly, although no
      // sign-in was started.
      await oauth.tryWebLoginCodeFlow();
      const asked = await leave();
      location.search = `?code=c&state=${asked.get('state') ?? ''}`;
      const signedIn = oauth.tryWebLoginCodeFlow();
      const request = await tokenRequest();
      const verifier = formOf(request).get('code_verifier') ?? '';
      expect(asked.get('code_challenge')).toBe(await calculatePKCECodeChallenge(verifier));
      request.flush({ access_token: 'A', token_type: 'Bearer' });
      await signedIn;
      expect(oauth.getToken()).toBe('A');
      // The fake address still holds the code, but the stored proof was removed at its first use,
      // so the same answer cannot be exchanged again.
      await expect(oauth.tryWebLoginCodeFlow()).rejects.toThrow('not started');
    });

    // A proof is stored here, so the refusal comes from comparing the states and not from a
    // missing sign-in.
    it('refuses the answer to another request', async () => {
      await leave();
      location.search = '?code=c&state=forged';
      await expect(oauth.tryWebLoginCodeFlow()).rejects.toThrow();
      http.expectNone(TOKEN_URL);
    });
  });

  it('refreshes with the vault’s token and stores the rotated one', async () => {
    oauth.setRefreshToken('from the vault');
    const refreshed = oauth.refreshToken();
    const request = await tokenRequest();
    const form = formOf(request);
    expect([form.get('grant_type'), form.get('refresh_token')]).toEqual(['refresh_token', 'from the vault']);
    expect(form.has('scope')).toBe(false);
    request.flush({ access_token: 'A', token_type: 'Bearer', expires_in: 90, refresh_token: 'next' });
    await expect(refreshed).resolves.toMatchObject({ expires_in: 90 });
    // The refresh awaits the vault before it resolves, so the call has been made by now.
    expect(storeSecret).toHaveBeenCalledWith(expect.anything(), 'next');
  });

  // The HTTP failure is thrown while the request is being sent, before the OAuth library has a
  // response to process, so callers can still read the status.
  it('passes on the failure of a refused refresh token', async () => {
    oauth.setRefreshToken('revoked');
    const refreshed = oauth.refreshToken();
    refreshed.catch(() => undefined);
    (await tokenRequest()).flush({ error: 'invalid_grant' }, { status: 400, statusText: 'Bad Request' });
    await expect(refreshed).rejects.toBeInstanceOf(HttpErrorResponse);
    await expect(refreshed).rejects.toMatchObject({ status: 400 });
    expect(oauth.hasValidAccessToken()).toBe(false);
  });

  it('counts the life of a token in whole seconds', () => {
    vi.useFakeTimers();
    // Kept only after the clock is faked, so that the token's life is measured on that clock.
    TokenStore.keep({ access_token: 'A', token_type: 'Bearer', expires_in: 91 });
    vi.advanceTimersByTime(400);
    // After 0.4 of 91 seconds 90.6 are left, which counts as 90. The next step brings the total to
    // 94 seconds, so the result is 91 - 94 = -3: it goes below zero instead of stopping there.
    expect(oauth.getExpiresIn()).toBe(90);
    vi.advanceTimersByTime(93_600);
    expect([oauth.getExpiresIn(), oauth.hasValidAccessToken()]).toEqual([-3, false]);
    vi.useRealTimers();
  });

  // Everything from `code=` on is cut, then one trailing `?` or `&`. In the last row
  // `/front?page=x&` remains after the cut and becomes `/front?page=x`, so parameters before the
  // code survive.
  it.each([
    ['https://a.b/front', 'https://a.b/front'],
    ['https://a.b/front?code=1&state=2', 'https://a.b/front'],
    ['https://a.b/front?page=x&code=1&state=2', 'https://a.b/front?page=x'],
  ])('knows %s as %s', (configured, known) => {
    expect(cutRedirectUri(configured)).toBe(known);
  });
});
