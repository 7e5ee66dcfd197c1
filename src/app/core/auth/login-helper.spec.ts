/*
 * Drives a real `LoginHelper` with a fake in-app browser, a fake clock and a stubbed page stack.
 * Bus events, log flushes, visited paths and restarts are written as strings into one `events`
 * array, so a test checks their order as well as their presence. Before each test, storage and the
 * static `TokenStore` are emptied and a new injector is configured. Tests then play the browser's
 * part by emitting on `loadStart$`, `loadStop$` or `loadError$`, or let time pass.
 */
import { TestBed } from '@angular/core/testing';
import { TranslateService } from '@ngx-translate/core';
import { Subject } from 'rxjs';
import { BiometricVault, InAppBrowser } from '../bridge/ports';
import { FakeInAppBrowser } from '../bridge/testing/fake-in-app-browser';
import { AppEnvironment } from '../config/app-environment';
import { deployment } from '../config/deployment';
import { UserProvider } from '../context/user-provider';
import { EventBus } from '../events/event-bus';
import { CrashReportLogger } from '../logging/crash-report-logger';
import { PageStack } from '../navigation/page-stack';
import { BootControl } from '../startup/boot-control';
import { StorageKey } from '../storage/storage-key';
import { LoginHelper } from './login-helper';
import { TokenStore } from './token-store';

const { closeUri, logoutUri } = AppEnvironment.config.auth;
const { authorize } = AppEnvironment.config.apis.auth.routes;
const PAGE = 'https://partner.example/page';
/**
 * Built from the configured route so that the helper takes it for a sign-in page, whose failures
 * it may leave to the login page.
 */
const SIGN_IN = `${authorize.rootUrl}/${authorize.url}?state=1`;
/**
 * Events of other types, such as `NOTIFICATION`, are not recorded, so the exact comparisons below
 * say nothing about them.
 */
const EVENTS = [
  'HTTP_UNAUTHORIZED',
  'HTTP_UNKNOWN',
  'IN_APP_BROWSER_CLOSED',
  'OPEN_EVENT',
  'CLOSE_EVENT',
  'ACTION',
] as const;

describe('LoginHelper', () => {
  let browser: FakeInAppBrowser;
  let bus: EventBus;
  let helper: LoginHelper;
  /** What happened, in order. */
  let events: string[];
  // The `PageStack` stub calls this through a closure, so a test can replace it after the helper
  // has been built.
  let navigate: (path: string) => Promise<boolean>;
  const opening$ = new Subject<void>();
  const vault = { clearSecret: vi.fn(() => Promise.resolve()) };

  // The fake clock comes first: the session timer compares `Date.now()` with a deadline on RxJS
  // ticks, and both must follow the same time.
  beforeEach(() => {
    vi.useFakeTimers();
    localStorage.clear();
    sessionStorage.clear();
    TokenStore.clear();
    vault.clearSecret.mockClear();
    events = [];
    navigate = () => Promise.resolve(true);
    browser = new FakeInAppBrowser();
    TestBed.configureTestingModule({
      providers: [
        { provide: InAppBrowser, useValue: browser },
        { provide: BiometricVault, useValue: vault },
        { provide: CrashReportLogger, useValue: { error: vi.fn(), flush: () => events.push('flush') } },
        { provide: PageStack, useValue: { root: (path: string) => navigate(path), opening$ } },
        { provide: TranslateService, useValue: {} },
      ],
    });
    bus = TestBed.inject(EventBus);
    helper = TestBed.inject(LoginHelper);
    for (const type of EVENTS) {
      bus.of(type).subscribe(() => events.push(type));
    }
  });
  afterEach(() => vi.useRealTimers());

  describe('in-app browser', () => {
    // The helper puts its own options last, with a comma only when the caller gave some.
    it.each([
      [undefined, 'hidden=yes,zoom=no'],
      ['location=no,toolbar=no', 'location=no,toolbar=no,hidden=yes,zoom=no'],
    ])('opens with the options %s unseen', (options, expected) => {
      helper.openInAppBrowser(new URL(PAGE), '_blank', options);
      expect(browser.page).toMatchObject({ url: PAGE, target: '_blank', options: expected, isShown: false });
    });

    // An ordinary page is shown, a logout page has done its work and closes, and a data page stays
    // open but hidden because it still has to post its form.
    it.each([
      [PAGE, { isShown: true, isClosed: false }],
      [logoutUri, { isShown: false, isClosed: true }],
      [`data:text/html;base64,${btoa('<p>')}`, { isShown: false, isClosed: false }],
    ])('treats %s, once loaded, as its kind demands', (url, expected) => {
      helper.openInAppBrowser(url, '_blank');
      browser.page.loadStop$.next({ url });
      expect(browser.page).toMatchObject(expected);
    });

    // The close URI counts anywhere in the address, even behind a prefix or within a query. The
    // redirect after a password change must stand at the start, but may have a query behind it.
    it.each([
      closeUri,
      `http://${closeUri}`,
      `https://else.where/?next=${closeUri}`,
      `https://${AppEnvironment.config.hostname}/password-change-close?done=1`,
    ])('ends at %s', (url) => {
      helper.openInAppBrowser(PAGE, '_blank');
      browser.page.loadStart$.next({ url });
      expect(browser.page.isClosed).toBe(true);
      expect(events).toEqual(['IN_APP_BROWSER_CLOSED']);
    });

    // The first page fails at once and yields only `HTTP_UNKNOWN`. The second is waited for
    // visibly, hence `OPEN_EVENT`; closing it ends the wait with `CLOSE_EVENT` before the notice
    // goes out.
    it('gives up a hidden page that fails or takes half a minute, and says so', () => {
      const failing = helper.openInAppBrowser(PAGE, '_blank');
      browser.page.loadError$.next({ url: PAGE });
      const endless = helper.openInAppBrowser(PAGE, '_blank');
      vi.advanceTimersByTime(30_000);
      expect([failing, endless]).toMatchObject([{ isClosed: true }, { isClosed: true }]);
      expect(events).toEqual(['HTTP_UNKNOWN', 'OPEN_EVENT', 'CLOSE_EVENT', 'HTTP_UNKNOWN']);
    });

    // The same sign-in URL is silent without an employee, since the login page reports the failure
    // itself, but gives a notice once an employee is known.
    it.each([
      ['a sign-in', SIGN_IN, null, []],
      ['a change of account', SIGN_IN, '1234-56', ['HTTP_UNKNOWN']],
      ['a logout', logoutUri, '1234-56', []],
    ])('reports a page for %s that fails as is right for it', (_, url, employeeId, published) => {
      // Must precede the opening: the helper decides only once, as it opens the page, whether a
      // failure deserves a notice.
      TestBed.inject(UserProvider).setEmployeeId(employeeId);
      helper.openInAppBrowser(url, '_blank');
      browser.page.loadError$.next({ url });
      expect(events).toEqual(published);
    });

    it('gives up a hidden page once the employee has gone on to another of the app', () => {
      helper.openInAppBrowser(PAGE, '_blank');
      opening$.next();
      expect([browser.page.isClosed, events]).toEqual([true, []]);
    });

    // Once `loadStop$` has shown the page, neither a navigation, a failed load nor the patience of
    // 30 seconds may close it; the 60 seconds here run well past that limit.
    it('leaves a page that is on screen to the employee', () => {
      helper.openInAppBrowser(PAGE, '_blank');
      browser.page.loadStop$.next({ url: PAGE });
      opening$.next();
      browser.page.loadError$.next({ url: `${PAGE}/broken-link` });
      vi.advanceTimersByTime(60_000);
      expect(browser.page.isClosed).toBe(false);
    });

    // The refusal comes out of `browser.open`, before a page is recorded. The last row is a data
    // URL without base64, unlike the SSO page that the helper builds.
    it.each(['javascript:alert(1)', 'file:///etc/hosts', 'intent://scan', 'data:text/html,<script>'])(
      'does not open %s',
      (url) => {
        expect(() => helper.openInAppBrowser(url, '_blank')).toThrow();
        expect(browser.pages).toEqual([]);
      },
    );
  });

  describe('session timer', () => {
    // Runs the tick at zero, then counts seconds until the first event. The cap of 100 ends the
    // loop if none comes.
    const ticksUntilTheEnd = (lifetime: number): number => {
      helper.initSessionTimer(lifetime);
      vi.advanceTimersByTime(0);
      let seconds = 0;
      for (; !events.length && seconds < 100; seconds++) vi.advanceTimersByTime(1000);
      return seconds;
    };

    // The helper tests `Date.now() > deadline`. With a lifetime of 5, the tick at 5 s only equals
    // the deadline, so the one at 6 s ends the session; with -1, the tick at 0 s is already past
    // it.
    it.each([
      ['at once when the token is dead already', -1, 0],
      ['one tick after a deadline that a tick meets exactly', 5, 6],
    ])('ends %s', (_, lifetime, seconds) => {
      expect(ticksUntilTheEnd(lifetime)).toBe(seconds);
      // Another minute shows that the expiry is published once and not on each later tick.
      vi.advanceTimersByTime(60_000);
      expect(events).toEqual(['HTTP_UNAUTHORIZED']);
    });

    // `switchMap` drops the timer of the first response, so its deadline at 5 s passes in silence.
    // The second ends at the 61 s tick, between the two checks at 59 s and 62 s.
    it('follows the last response alone', () => {
      helper.handleLoginResponse({ access_token: '', token_type: '', expires_in: 5 });
      helper.handleLoginResponse({ access_token: '', token_type: '', expires_in: 60 });
      vi.advanceTimersByTime(59_000);
      expect(events).toEqual([]);
      vi.advanceTimersByTime(3000);
      expect(events).toEqual(['HTTP_UNAUTHORIZED']);
    });

    // `Number(undefined)` is `NaN`, which sends the helper to `TokenStore` for the lifetime.
    it('reads the expiry from the token when the response has none', () => {
      TokenStore.keep({ access_token: 'A', token_type: 'Bearer', expires_in: 10 });
      helper.handleLoginResponse({ access_token: 'A', token_type: 'Bearer' });
      vi.advanceTimersByTime(12_000);
      expect(events).toEqual(['HTTP_UNAUTHORIZED']);
    });

    // Resetting the module destroys the injector, and `takeUntilDestroyed` stops the timer with
    // it.
    it('ends with its application', () => {
      helper.initSessionTimer(5);
      TestBed.resetTestingModule();
      vi.advanceTimersByTime(60_000);
      expect(events).toEqual([]);
    });
  });

  describe('logout', () => {
    const user = () => TestBed.inject(UserProvider);

    // Runs after the outer `beforeEach`, so this session is laid into emptied storage.
    beforeEach(() => {
      const restarts = BootControl.getbootControl()
        .watchReboot()
        .subscribe(() => events.push('restart'));
      // `BootControl` is reached through a static method, not the injector, so resetting the
      // module would not end this subscription.
      onTestFinished(() => restarts.unsubscribe());
      TokenStore.keep({ access_token: 'A', token_type: 'Bearer', refresh_token: 'R' });
      user().setEmployeeId('1234-56');
      // Spelled out rather than taken from `EMPLOYEE_FLAGS`, so that a key dropped from that list
      // makes the check for empty session storage fail.
      for (const flag of [
        'ngx_cardRedirect',
        'ngx_kyc',
        'ngx_lcbft',
        'ngx_cet',
        'donlumo_dialog',
        'request_created',
      ]) {
        sessionStorage.setItem(flag, 'true');
      }
    });

    it('restarts after the identity logout, with the employee’s data cleared', async () => {
      // Records the state at the moment of navigation: `endSession` has by then run up to its
      // first `await`, so the employee is forgotten and the logout page is open.
      navigate = (path) => {
        events.push(path, browser.page.url, `id ${user().getEmployeeId()}`);
        return Promise.resolve(true);
      };
      const done = helper.logout();
      await vi.advanceTimersByTimeAsync(1000);
      // No restart yet: `logout` still waits for the logout page to go, which the `loadStop$`
      // below brings about.
      expect(events).toEqual(['flush', 'ACTION', '/logout', logoutUri, 'id null']);

      browser.page.loadStop$.next({ url: logoutUri });
      await done;
      expect(events.at(-1)).toBe('restart');
      expect([TokenStore.accessToken, TokenStore.refreshToken]).toEqual(['', '']);
      // This one key has to outlive the restart, since it demands a fresh sign-in.
      expect(Object.keys(localStorage)).toEqual([StorageKey.FRESH_SIGN_IN_REQUIRED]);
      expect(Object.keys(sessionStorage)).toEqual([]);
    });

    // A rejected navigation does not stop the logout, because `Promise.allSettled` takes it as an
    // outcome. The silent logout page is waited for until 5000 ms, hence the checks at 4999 and
    // one later.
    it('restarts after five seconds all the same, and still closes a logout page that comes late', async () => {
      navigate = () => Promise.reject(new Error('a dialog is open'));
      void helper.logout();
      await vi.advanceTimersByTimeAsync(4999);
      expect(events).not.toContain('restart');
      await vi.advanceTimersByTimeAsync(1);
      expect(events.at(-1)).toBe('restart');

      // The page's subscriptions hang on the page and not on the injector, so they still work
      // after the reset.
      TestBed.resetTestingModule();
      browser.page.loadStop$.next({ url: logoutUri });
      expect(browser.page.isClosed).toBe(true);
    });

    // The flag is written before the logout page opens, so a failed load cannot prevent it.
    it('remembers a session that could not be ended', async () => {
      const done = helper.logout();
      browser.page.loadError$.next({ url: logoutUri });
      await done;
      expect(localStorage.getItem(StorageKey.FRESH_SIGN_IN_REQUIRED)).toBe('true');
    });
  });

  // Undefined means that nothing is stored. A refusal stores `false`, which counts as an answer,
  // so both getters return false at the end.
  it('empties the vault when the employee refuses biometrics', () => {
    expect(helper.isAllowBiometricsUndefined()).toBe(true);
    helper.setAllowBiometrics(true);
    expect(vault.clearSecret).not.toHaveBeenCalled();
    helper.setAllowBiometrics(false);
    expect(vault.clearSecret).toHaveBeenCalled();
    expect([helper.isAllowBiometrics(), helper.isAllowBiometricsUndefined()]).toEqual([false, false]);
  });

  describe('identity for another site', () => {
    // Quotes, an ampersand, a closing tag and a non-ASCII letter would each spoil a page that
    // inserted or encoded them carelessly.
    const answer = {
      serviceProviderUrl: 'https://sp.example/acs?a=1&b="2"',
      encodedValue: '"><script>x</script>é',
    };

    it('is posted in a form that escapes its values', () => {
      helper.submitSamlResponse(answer, closeUri);
      // `atob` yields one character per byte, while `é` takes two bytes in UTF-8, so the bytes
      // have to be collected and decoded as a whole.
      const bytes = Uint8Array.from(atob(browser.page.url.split(',')[1] ?? ''), (char) => char.charCodeAt(0));
      const page = new DOMParser().parseFromString(new TextDecoder().decode(bytes), 'text/html');
      expect(page.querySelector('form')?.action).toBe(new URL(answer.serviceProviderUrl).href);
      expect(page.querySelector('script')).toBeNull();
      const fields = Array.from(page.querySelectorAll('input'), ({ name, value }) => [name, value]);
      expect(fields).toEqual([
        ['SAMLResponse', answer.encodedValue],
        ['relayState', closeUri],
      ]);
    });

    // The tests run with `deployment.local` set to true, so the first call opens its page over
    // HTTP; the second, with the flag off, must throw and add none.
    it('is sent over HTTPS only, except to the local keeper', () => {
      const unsafe = { ...answer, serviceProviderUrl: 'http://sp.example/acs' };
      helper.submitSamlResponse(unsafe, closeUri);
      deployment.local = false;
      // The object is shared by the module's users, so it is restored even when an expectation
      // fails.
      onTestFinished(() => void (deployment.local = true));
      expect(() => helper.submitSamlResponse(unsafe, closeUri)).toThrow();
      expect(browser.pages).toHaveLength(1);
    });
  });
});
