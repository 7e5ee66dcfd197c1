/*
 * Runs the whole chain against stubs and looks at what it opens, asks and posts. `setUp` starts
 * one run and returns the spies, with two subjects that let a test decide when the consent is
 * posted and when the unread requests arrive. The questions are collected from the real event bus,
 * and a test answers them by calling their callbacks. The flags that suppress a control page are
 * real entries in the session storage.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { identity, NEVER, of, Subject, throwError } from 'rxjs';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { EventBus } from '@core/events/event-bus';
import type { ProfileWarningReason } from '@core/models/profile-values';
import { PageStack } from '@core/navigation/page-stack';
import { DistributionFacade, DonationDialogHelper } from '@features/additional-products/public';
import { ControlsFacade } from '@features/controls/public';
import { EmployeeFacade } from '@features/employee/public';
import { HelpFacade } from '@features/help/public';
import { NotifChainHelper } from './notif-chain-helper';

const WEALTH_PAGE = 'controls/saving/wealth-information';
const IDENTITY_PAGE = 'controls/saving/identity-verification';

/**
 * An `Error` in place of the reasons makes the reading of the warnings fail. `isLeaving` makes
 * `afterMove` an operator that never emits, as if another page were on its way; otherwise it is
 * `identity` and lets everything through at once.
 */
function setUp(reasons: ProfileWarningReason[] | Error, isLeaving = false) {
  const posted = new Subject<void>();
  // A plain subject holds no value, so a run that reaches the unread requests stops there until a
  // test emits. That keeps the tests on control pages and consent free of further questions.
  const unreadRequests$ = new Subject<unknown[]>();
  const [forward, prime, tryLater, post] = [vi.fn(), vi.fn(), vi.fn(), vi.fn(() => posted)];
  const warnings$ = Array.isArray(reasons)
    ? of(reasons.map((reason) => ({ reason })))
    : throwError(() => reasons);
  TestBed.configureTestingModule({
    providers: [
      { provide: PageStack, useValue: { forward, afterMove: () => (isLeaving ? () => NEVER : identity) } },
      { provide: DistributionFacade, useValue: { hasDonlumo$: of(false) } },
      { provide: DonationDialogHelper, useValue: {} },
      { provide: PageNotificationHelper, useValue: { tryLater } },
      { provide: HelpFacade, useValue: { loadRequests: vi.fn(), initPageDone$: of(true), unreadRequests$ } },
      { provide: EmployeeFacade, useValue: { postSsoConsentEmployeePreference: post } },
      {
        provide: ControlsFacade,
        useValue: { getProfileWarningForControls: () => warnings$, setControlsFromProfileWarnings: prime },
      },
    ],
  });
  const questions: { messageKey?: string; onConfirm?: () => void; onCancel?: () => void }[] = [];
  // Subscribed before the run starts, since the consent question is published synchronously during
  // `subscribe` and would be missed afterwards.
  TestBed.inject(EventBus)
    .of('MOBILE_CONFIRMATION_POPUP')
    .subscribe((question) => questions.push(question));
  const run = TestBed.inject(NotifChainHelper).startNotificationChain().subscribe();
  return { run, questions, forward, prime, tryLater, post, posted, unreadRequests$ };
}

describe('NotifChainHelper', () => {
  // The flags would otherwise carry over to the next case and keep its control page closed.
  afterEach(() => sessionStorage.clear());

  // The flags decide the page: with none set wealth comes first, with the first flag set the
  // identity check follows, and with both the chain opens neither. The last column is what the
  // control pages are told: true only if the identity warning found is `KYC`. It is therefore
  // false without warnings, and false when `KYC_MANDATORY` is found first.
  it.each<[ProfileWarningReason[], string[], string[], boolean]>([
    [[], [], [], false],
    [['KYC', 'WEALTH'], [], [WEALTH_PAGE], true],
    [['KYC', 'WEALTH'], ['ngx_lcbft'], [IDENTITY_PAGE], true],
    [['KYC', 'WEALTH'], ['ngx_lcbft', 'ngx_kyc'], [], true],
    [['KYC_MANDATORY', 'KYC'], [], [IDENTITY_PAGE], false],
  ])('with the warnings %j and the flags %j opens %j', (reasons, flags, opened, canBeSkipped) => {
    for (const flag of flags) sessionStorage.setItem(flag, 'true');
    const { forward, prime, questions } = setUp(reasons);
    expect(forward.mock.calls.flat()).toEqual(opened);
    // The first two arguments are the warnings themselves; what is left after `slice(2)` is the
    // route to return to and whether the check can be skipped.
    expect(prime.mock.calls.map((call) => call.slice(2) as unknown)).toEqual([['saving', canBeSkipped]]);
    expect(questions).toEqual([]);
  });

  it.each([
    [0, []],
    [1, ['page.dashboard.help-unread-requests.content']],
    [2, ['page.dashboard.help-unread-requests.content-multiple']],
  ])('with %i unread requests asks %j, once', (count, asked) => {
    const { questions, forward, unreadRequests$ } = setUp([]);
    unreadRequests$.next(Array.from({ length: count }));
    // This second list has one unread request, yet no further question may come of it: the step
    // takes a single list and is done.
    unreadRequests$.next([{}]);
    expect(questions.map(({ messageKey }) => messageKey)).toEqual(asked);
    // With no unread request there is no question to confirm, hence the optional calls; the
    // expected list of pages is then empty too.
    questions[0]?.onConfirm?.();
    expect(forward.mock.calls.flat()).toEqual(asked.map(() => 'help/messages'));
  });

  it('waits for the consent to be posted, and goes on after a failure', () => {
    const { questions, post, posted, forward, tryLater } = setUp(['WEALTH', 'NO_SSO_BREVALT_CONSENT']);
    expect(questions[0]?.messageKey).toBe('page.dashboard.no-sso-consent.content.BREVALT');
    questions[0]?.onCancel?.();
    expect(post).toHaveBeenCalledExactlyOnceWith('BREVALT', false);
    // The post is still open, so the wealth page has to wait although its warning is known.
    expect(forward).not.toHaveBeenCalled();
    posted.error(new Error('refused'));
    expect(tryLater).toHaveBeenCalledOnce();
    expect(forward).toHaveBeenCalledExactlyOnceWith(WEALTH_PAGE);
  });

  it('still posts an answer and tells its failure once the run has ended, but opens nothing', () => {
    const { run, questions, post, posted, forward, tryLater } = setUp(['WEALTH', 'NO_SSO_BRQ_CONSENT']);
    // Unsubscribing ends the chain but leaves the published question on screen, with callbacks
    // that still work.
    run.unsubscribe();
    questions[0]?.onConfirm?.();
    posted.error(new Error('refused'));
    expect(post).toHaveBeenCalledExactlyOnceWith('BRQ', true);
    expect(tryLater).toHaveBeenCalledOnce();
    expect(forward).not.toHaveBeenCalled();
  });

  // In the first case the failed reading ends the run without a value. In the second the chain is
  // held before its first step, so not even the control pages are prepared.
  it.each<[string, Parameters<typeof setUp>]>([
    ['the warnings cannot be read', [new HttpErrorResponse({ status: 500 })]],
    ['another page is on its way', [['WEALTH', 'NO_SSO_BRQ_CONSENT'], true]],
  ])('does nothing when %s', (_, situation) => {
    const { questions, forward, prime, tryLater } = setUp(...situation);
    expect([questions, forward.mock.calls, prime.mock.calls, tryLater.mock.calls].flat()).toEqual([]);
  });
});
