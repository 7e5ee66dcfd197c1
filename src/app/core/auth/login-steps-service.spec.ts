/*
 * Checks which pages `LoginStepsService` opens after a sign-in, and in what order. The page stack
 * is a stub that writes each requested path into `paths`; the biometric sensor and the savings
 * preload are stubs too, while `UserProvider` is real and supplies warnings and rights. `start`
 * builds a new injector, so calling it twice plays a restart of the app in which only stored data
 * survives. `walk` then begins the steps and asks for the next route until nothing more should
 * come.
 */
import { TestBed } from '@angular/core/testing';
import { EMPTY, NEVER, of, throwError } from 'rxjs';
import { UserProvider } from '../context/user-provider';
import { FeatureCode } from '../models/feature-code';
import { PageStack } from '../navigation/page-stack';
import { StorageKey } from '../storage/storage-key';
import { LoginHelper } from './login-helper';
import { LoginStepsService } from './login-steps-service';
import { LoginStore } from './login-store';
import { SAVINGS_PRELOAD } from './savings-preload';

describe('LoginStepsService', () => {
  let paths: string[];
  // The stub resolves to false for this path, as when a guard refuses the page, but still records
  // the attempt.
  let refused: string | undefined;
  const preload = vi.fn(() => of({}));
  const askForTotal = vi.fn();
  const helper = { isAllowBiometricsUndefined: () => true };
  const sensor = { isSupportingBiometric: () => false };

  const start = (): LoginStepsService => {
    TestBed.resetTestingModule();
    TestBed.configureTestingModule({
      providers: [
        { provide: LoginHelper, useValue: helper },
        { provide: LoginStore, useValue: sensor },
        { provide: SAVINGS_PRELOAD, useValue: { load: preload, askForTotal } },
        {
          provide: PageStack,
          useValue: { root: (path: string) => Promise.resolve(paths.push(path) && path !== refused) },
        },
      ],
    });
    // The same id stands in the `ONBOARDING_DONE` list below, so onboarding is skipped unless a
    // test clears the storage.
    TestBed.inject(UserProvider).setEmployeeId('1-2');
    return TestBed.inject(LoginStepsService);
  };
  // Six rounds are one more than the longest expected path, so a surplus step would show. The
  // `setTimeout` lets pending promises settle, without which the next call could fall into a step
  // still under way.
  const walk = async (steps: LoginStepsService): Promise<string[]> => {
    steps.initLoginSteps();
    for (let step = 0; step < 6; step++) {
      void steps.navigateToNextRoute();
      await new Promise((resolve) => setTimeout(resolve));
    }
    return paths;
  };

  beforeEach(() => {
    paths = [];
    refused = undefined;
    sensor.isSupportingBiometric = () => false;
    askForTotal.mockClear();
    // `mockClear` forgets the calls but not a return value set by an earlier test, so that is set
    // again.
    preload.mockClear().mockReturnValue(of({}));
    localStorage.setItem(StorageKey.ONBOARDING_DONE, '["1-2"]');
  });

  // The three calls are not awaited, so the later ones arrive while the first is still under way.
  it('takes one step at a time, however often the employee taps', async () => {
    localStorage.clear();
    sensor.isSupportingBiometric = () => true;
    const steps = start();
    steps.initLoginSteps();
    for (let tap = 0; tap < 3; tap++) void steps.navigateToNextRoute();
    await vi.waitFor(() => expect(paths).toEqual(['/loginBiometricPrompt']));
  });

  // The warnings are listed in another order than the expected pages: the service decides the
  // sequence, not the profile.
  it('leads a newcomer through everything that is missing', async () => {
    localStorage.clear();
    const steps = start();
    sensor.isSupportingBiometric = () => true;
    const user = TestBed.inject(UserProvider);
    user.authorizations = [{ featureCode: FeatureCode.EP_OP_DDNA, authorized: true }];
    user.profileWarnings = [
      { reason: 'REQUIRED_PERIODIC_CONTROL' },
      { reason: 'NO_RESCUE_EMAIL' },
      { reason: 'MISSING_BIRTH_INFORMATION' },
    ];
    expect(await walk(steps)).toEqual([
      '/loginBiometricPrompt',
      '/profile/update-birth-details-login',
      '/profile/update-rescue-mail-login',
      '/profile/periodic-control',
      '/onboarding',
    ]);
  });

  // The same warning as above, but without the `EP_OP_DDNA` authorization, so the walk goes
  // straight home.
  it('does not ask for birth details that the employee may not change', async () => {
    const steps = start();
    TestBed.inject(UserProvider).profileWarnings = [{ reason: 'MISSING_BIRTH_INFORMATION' }];
    expect(await walk(steps)).toEqual(['/saving']);
  });

  // An id has to match as a whole: `SC_EP_OP_HIS` leads to the history, but with `&more=1` behind
  // it, it leads home like an unknown one.
  it.each([
    ['SC_EP_OP_HIS', '/operations/history'],
    ['SC_EP_OP_HIS&more=1', '/saving'],
    ['SC_UNKNOWN', '/saving'],
    ['', '/saving'],
  ])('follows the link %s to %s, through a restart and only once', async (id, path) => {
    // The link is set on one instance and followed by the next, so it has to survive outside the
    // service. The third start finds it used up.
    start().deepLinkMenuId = id;
    expect(await walk(start())).toEqual([path]);
    // Savings are preloaded only for a link's page, not on the way to the home.
    expect(preload).toHaveBeenCalledTimes(path === '/saving' ? 0 : 1);
    paths = [];
    expect(await walk(start())).toEqual(['/saving']);
  });

  it.each([
    ['home is next', {}, 1],
    ['a link leads elsewhere', { link: 'SC_EP_OP_HIS' }, 0],
    ['a step comes first', { reason: 'NO_RESCUE_EMAIL' as const }, 0],
  ])(
    'when %s, asks ahead for its total as needed',
    (_, { link, reason }: { link?: string; reason?: 'NO_RESCUE_EMAIL' }, times) => {
      const steps = start();
      steps.deepLinkMenuId = link;
      if (reason) TestBed.inject(UserProvider).profileWarnings = [{ reason }];
      steps.prepareHome();
      expect(askForTotal).toHaveBeenCalledTimes(times);
      // The link would otherwise survive into the next test's instance and divert it.
      steps.deepLinkMenuId = undefined;
    },
  );

  it('opens the home when a guard refuses a link’s page', async () => {
    refused = '/operations';
    const steps = start();
    steps.deepLinkMenuId = 'SC_EP_OP_BO';
    expect(await walk(steps)).toEqual(['/operations', '/saving']);
  });

  // One outcome fails and the other completes without a value. `/operations` is missing from the
  // paths, so the savings are waited for before the page is tried.
  it.each([throwError(() => new Error('no savings')), EMPTY])(
    'opens the home when a link’s page has no savings to stand on',
    async (outcome) => {
      preload.mockReturnValue(outcome);
      const steps = start();
      steps.deepLinkMenuId = 'SC_EP_OP_BO';
      expect(await walk(steps)).toEqual(['/saving']);
    },
  );

  // `walk` would hang on its own `setTimeout` under a fake clock, so the step is driven by hand.
  // The wait for savings must end within 10 seconds.
  it('opens the home when the savings for a link’s page never come', async () => {
    vi.useFakeTimers();
    onTestFinished(() => void vi.useRealTimers());
    preload.mockReturnValue(NEVER);
    const steps = start();
    steps.deepLinkMenuId = 'SC_EP_OP_BO';
    steps.initLoginSteps();
    void steps.navigateToNextRoute();
    await vi.advanceTimersByTimeAsync(10_000);
    expect(paths).toEqual(['/saving']);
  });
});
