/*
 * Runs `StartUp.begin()` against stubs of the phone, the network and the login, and checks which
 * page or notice it ends with. The first test takes the way to the sign-in on a fake clock, with
 * requests that never answer. The others take the way of an account change, where the test itself
 * feeds the load status. Session storage is real and outlives a test, so each start first sets or
 * clears the entries that choose its way.
 */
import { TestBed } from '@angular/core/testing';
import { ContributionService } from '@core/api/services/contribution-service';
import { LoginHelper } from '@core/auth/login-helper';
import { AppInfo, PhonePlatform, SplashScreen, StatusBar } from '@core/bridge/ports';
import { ContextProvider } from '@core/context/context-provider';
import { PermissionService } from '@core/device/permission-service';
import { RateStoreHelper } from '@core/device/rate-store-helper';
import { AppEvents } from '@core/events/app-events';
import { EventBus } from '@core/events/event-bus';
import type { LoadStatus } from '@core/models/load-status';
import { PageStack } from '@core/navigation/page-stack';
import { NetworkHelper } from '@core/startup/network-helper';
import { SorryPageService } from '@core/startup/sorry-page-service';
import { EmployeeFacade } from '@features/employee/data/employee-facade';
import { EMPTY, NEVER, Subject } from 'rxjs';
import { StartUp } from './start-up';

const installedApp = { getInfo: () => Promise.resolve({ version: '5.12.0' }) };

it('a start reaches the sign-in after ten seconds without answers, also when the status bar fails', async () => {
  // Must come before `begin()`, so that the timeouts of the start run on the fake clock.
  vi.useFakeTimers();
  // Also runs when an expectation fails; otherwise the tests that follow would inherit a clock
  // that stands still.
  onTestFinished(() => void vi.useRealTimers());
  // A change-account flag left behind would send the start past the checks that are tested here.
  sessionStorage.clear();
  const root = vi.fn();
  // Without `isNative` the start leaves `window.open` alone and can't end in a logout, so it goes
  // on to connect.
  const phone = { isAndroid: true, ready: () => Promise.resolve() };
  TestBed.configureTestingModule({
    providers: [
      ...[EmployeeFacade, LoginHelper, PermissionService].map((provide) => ({ provide, useValue: {} })),
      { provide: AppInfo, useValue: installedApp },
      { provide: ContributionService, useValue: { getAppConfig: () => NEVER } },
      { provide: PageStack, useValue: { root } },
      { provide: NetworkHelper, useValue: { isConnected: () => Promise.resolve(true) } },
      { provide: PhonePlatform, useValue: phone },
      { provide: RateStoreHelper, useValue: { init: () => Promise.resolve() } },
      { provide: SorryPageService, useValue: { getSorryPage: () => NEVER } },
      { provide: SplashScreen, useValue: { hide: () => Promise.resolve() } },
      { provide: StatusBar, useValue: { setBackgroundColor: () => Promise.reject(new Error('No')) } },
    ],
  });
  // Not awaited: the start can't finish before the clock is moved below, and the test would hang.
  void TestBed.inject(StartUp).begin();
  // Both silent requests wait side by side, so the sign-in opens after 10,000 ms in all, not after
  // 20,000. One millisecond earlier nothing may have opened.
  await vi.advanceTimersByTimeAsync(9999);
  expect(root).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1);
  expect(root).toHaveBeenCalledWith('/login');
});

describe('a start after a change of account', () => {
  // Replays nothing: a status sent before the start listens is lost, which is why `startWith`
  // waits for a subscriber.
  const status$ = new Subject<LoadStatus>();
  const login = { handleLoginResponse: vi.fn(), logout: vi.fn() };
  const permissions = { requestAppTrackingTransparency: vi.fn() };
  const pages = { root: vi.fn() };
  const seen: (keyof AppEvents)[] = [];

  beforeEach(() => {
    sessionStorage.setItem('ngx_change_account', 'true');
    sessionStorage.setItem('ngx_kyc', 'true');
    // Emptied in place, because the subscriptions below push into this same array.
    seen.length = 0;
    // The mocks are shared by the tests of this block, and `toHaveBeenCalledOnce` would count the
    // calls of earlier ones.
    vi.clearAllMocks();
    const unused = [ContributionService, NetworkHelper, SorryPageService, StatusBar];
    TestBed.configureTestingModule({
      providers: [
        ...unused.map((provide) => ({ provide, useValue: {} })),
        { provide: AppInfo, useValue: installedApp },
        { provide: LoginHelper, useValue: login },
        { provide: PermissionService, useValue: permissions },
        { provide: RateStoreHelper, useValue: { init: () => Promise.resolve() } },
        { provide: PageStack, useValue: pages },
        { provide: SplashScreen, useValue: { hide: () => Promise.resolve() } },
        { provide: PhonePlatform, useValue: { isNative: true, isIos: true, ready: () => Promise.resolve() } },
        {
          provide: EmployeeFacade,
          useValue: { mobileLogInStatus$: status$, loadInitialMobileEmployeeFullProfile: () => EMPTY },
        },
      ],
    });
    const bus = TestBed.inject(EventBus);
    for (const event of ['USER_AUTHENTIFIED', 'NOTIFICATION'] as const)
      bus.of(event).subscribe(() => seen.push(event));
  });

  // Plays one load to its end: `LOADING` has to be passed over, and the outcome after it settles
  // the start.
  const startWith = async (outcome: LoadStatus): Promise<void> => {
    const started = TestBed.inject(StartUp).begin();
    // `begin()` awaits the phone and the version before it subscribes, so there is no subscriber
    // yet when it returns its promise.
    await vi.waitFor(() => expect(status$.observed).toBe(true));
    status$.next('LOADING');
    status$.next(outcome);
    await started;
  };

  it('opens the home page once the whole record is there, with a session that ends', async () => {
    await startWith('SUCCESS');
    // The exact list also proves that no notice was published.
    expect(seen).toEqual(['USER_AUTHENTIFIED']);
    expect(login.handleLoginResponse).toHaveBeenCalledOnce();
    expect(permissions.requestAppTrackingTransparency).toHaveBeenCalledOnce();
    expect(pages.root).toHaveBeenCalledWith('/saving');
    expect(sessionStorage.getItem('ngx_change_account')).toBe('false');
  });

  it('knows the app’s version, and nothing that the last account has postponed', async () => {
    await startWith('SUCCESS');
    expect(TestBed.inject(ContextProvider).version).toBe('5.12.0');
    // The flags are cleared by a static method of the real `LoginHelper`; the stub replaces only
    // the injected instance.
    expect(sessionStorage.getItem('ngx_kyc')).toBeNull();
  });

  it('shows a notice and no page when the record does not load', async () => {
    await startWith('ERROR');
    expect(seen).toEqual(['NOTIFICATION']);
    expect(pages.root).not.toHaveBeenCalled();
  });
});
