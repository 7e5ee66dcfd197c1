/*
 * Exercises sign-in and later changes of the employee's record against a simulated HTTP backend. A
 * sign-in first asks who the user is, then loads record, authorizations and warnings side by side;
 * the tests answer these by hand, in chosen orders and with chosen failures. Two lists collect
 * what the status streams emit, so both the values and their order are checked. The later groups
 * start from a finished sign-in and show that reloading after a change never disturbs the sign-in
 * status.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideTestApp } from '@core/testing/test-app';
import { UserProvider } from '@core/context/user-provider';
import { EventBus } from '@core/events/event-bus';
import type { UserData } from '@core/models/employee';
import type { ProfileWarningReason } from '@core/models/profile-values';
import { PageStack } from '@core/navigation/page-stack';
import { BlockingMessagesFacade } from '@features/content/public';
import { Subject } from 'rxjs';
import { EmployeeFacade } from './employee-facade';
import { EmployeeStore } from './employee-store';

const RECORD: UserData = {
  emails: [
    { type: 'RESCUE', value: 'old@example.org' },
    { type: 'PERSONAL', value: 'me@example.org' },
  ],
  address: { lines: ['1 rue A'], city: 'Lyon' },
};

describe('the employee who signs in', () => {
  let http: HttpTestingController;
  let facade: EmployeeFacade;
  let user: UserProvider;
  let statuses: string[];
  let errors: boolean[];
  // Emits when a test wants a page to open, which is the moment a failed reload is tried again.
  const opening$ = new Subject<void>();
  const blockingMessages = { loadBlockingMessages: vi.fn() };

  beforeEach(() => {
    sessionStorage.clear();
    TestBed.configureTestingModule({
      providers: [
        provideTestApp(),
        { provide: BlockingMessagesFacade, useValue: blockingMessages },
        { provide: PageStack, useValue: { opening$ } },
      ],
    });
    http = TestBed.inject(HttpTestingController);
    facade = TestBed.inject(EmployeeFacade);
    user = TestBed.inject(UserProvider);
    statuses = [];
    errors = [];
    // Subscribed before any sign-in starts, so the lists hold every status from the first one on.
    facade.mobileLogInStatus$.subscribe((status) => statuses.push(status));
    facade.errorDuringEmployeeFullProfileLoad$.subscribe((hasFailed) => errors.push(hasFailed));
  });

  // Fails unless exactly one open request ends this way, so it also proves that each part is asked
  // for once.
  const call = (end: string) => http.expectOne(({ url }) => url.endsWith(end));
  const fail = (end: string, status: number) => call(end).flush(null, { status, statusText: 'Refused' });
  // The returned spy is called once the user is known. Errors are swallowed here because the tests
  // read failures from the status lists.
  const signIn = () => {
    const known = vi.fn();
    facade.loadInitialMobileEmployeeFullProfile().subscribe({ next: known, error: () => undefined });
    return known;
  };
  // The first answer has to come first: the other three requests are sent only after it has
  // arrived.
  const answerAll = (reasons: readonly ProfileWarningReason[] = []) => {
    call('/users/me').flush({ id: '12-3' });
    call('/employees/12-3').flush(RECORD);
    call('/authorizations').flush({ items: [{ featureCode: 'EP_CO', authorized: true }] });
    call('/profileWarnings').flush({ items: reasons.map((reason) => ({ reason })) });
  };

  it('is known first, and may go on once the whole profile is there', () => {
    const known = signIn();
    http.expectNone(({ url }) => url.includes('/employees/'));
    answerAll(['KYC']);

    expect(known).toHaveBeenCalledOnce();
    // Several loads finish one after another, yet LOADING appears once, since equal statuses in a
    // row are merged.
    expect(statuses).toEqual(['LOADING', 'SUCCESS']);
    expect(errors).toEqual([false]);
    expect(user.getEmployeeId()).toBe('12-3');
    expect(user.getUserData()).toEqual(RECORD);
    expect(user.isAuthorized('EP_CO')).toBe(true);
    expect(user.profileWarnings).toEqual([{ reason: 'KYC' }]);
    expect(blockingMessages.loadBlockingMessages).toHaveBeenCalled();
  });

  it.each([
    [401, 'TOKEN_EXPIRED'],
    [500, 'ERROR'],
  ])('is told at once when the identity service answers %i', (status, expected) => {
    signIn();
    fail('/users/me', status);
    expect(statuses).toEqual([expected]);
    // And again when the next attempt fails the same way.
    signIn();
    fail('/users/me', status);
    // The same outcome shows twice because the new attempt first goes back to NOT_LOADED. Repeats
    // are dropped before that status is filtered out, so the second failure counts as a change.
    expect(statuses).toEqual([expected, expected]);
    expect(facade.getLoadErrorMessage()).toContain(String(status));
  });

  it.each([
    [401, 'TOKEN_EXPIRED', false],
    [500, 'ERROR', true],
  ])('cannot go on when a part of the profile answers %i', (status, expected, isError) => {
    signIn();
    call('/users/me').flush({ id: '12-3' });
    call('/employees/12-3').flush(RECORD);
    fail('/authorizations', status);
    // Needed for the error stream, which stays silent until all three parts have ended, even if
    // one has already failed.
    call('/profileWarnings').flush({ items: [] });
    expect(statuses).toEqual(['LOADING', expected]);
    // An expired token ends the sign-in but does not count as an error here: 401 gives false, 500
    // gives true.
    expect(errors).toEqual([isError]);
  });

  it.each([
    ['who signed in', '/users/me', {}],
    ['who they are', '/employees/12-3', {}],
    ['what they may do', '/authorizations', {}],
  ])('cannot go on when the answer does not say %s', (_, end, rubbish) => {
    signIn();
    // The later two answers can be given only once the user is known; in the first case this very
    // answer is the rubbish one.
    if (end !== '/users/me') call('/users/me').flush({ id: '12-3' });
    call(end).flush(rubbish);
    // Only the last status is compared, because the cases that get past the first answer also pass
    // through LOADING.
    expect(statuses.at(-1)).toBe('ERROR');
  });

  it('is not held up by late answers to an earlier attempt', () => {
    signIn();
    call('/users/me').flush({ id: '12-3' });
    // Left open on purpose: the second sign-in has to cancel it, or its answer could end up in the
    // new attempt.
    const late = call('/authorizations');
    signIn();
    expect(late.cancelled).toBe(true);
  });

  describe('has changed the record on a page of the identity service', () => {
    // Announces a finished write without sending one, as for a change made outside the app's own
    // requests.
    const change = () => TestBed.inject(EventBus).publish('WRITE_ENDED', 'employees');

    beforeEach(() => {
      signIn();
      answerAll(['NO_MOBILE_NUMBER']);
      // Empties the list, so that any status seen later must come from the reload.
      statuses.length = 0;
    });

    it('and sees it as after the second of two changes, whichever answer comes last', () => {
      change();
      const late = [call('/employees/12-3'), call('/profileWarnings')];
      change();
      // Both reloads of the first change must be dropped, otherwise an old answer arriving late
      // could overwrite the newer one.
      expect(late.map(({ cancelled }) => cancelled)).toEqual([true, true]);
      call('/employees/12-3').flush({ ...RECORD, civility: 'MME' });
      call('/profileWarnings').flush({ items: [] });
      expect([user.getUserData()?.civility, user.profileWarnings]).toEqual(['MME', []]);
    });

    it('and learns which features the keeper has closed since', () => {
      // The sign-in has already called this mock, so its count is cleared before the change.
      blockingMessages.loadBlockingMessages.mockClear();
      change();
      expect(blockingMessages.loadBlockingMessages).toHaveBeenCalledOnce();
    });

    it('and stays signed in when that cannot be read, which the next page tries again', () => {
      change();
      fail('/employees/12-3', 500);
      call('/profileWarnings').flush({ items: [] });
      // The two parts are independent: the record keeps its old value after the failure, while the
      // warnings take their new one.
      expect([user.getUserData(), user.profileWarnings, statuses]).toEqual([RECORD, [], []]);
      opening$.next();
      fail('/employees/12-3', 500);
      // The first retry failed as well, so a further page must lead to another attempt.
      opening$.next();
      call('/employees/12-3').flush({ ...RECORD, civility: 'MME' });
      expect([user.getUserData()?.civility, statuses]).toEqual(['MME', []]);
    });

    it('and has nothing read after the logout', () => {
      change();
      fail('/employees/12-3', 500);
      fail('/profileWarnings', 500);
      // Both reloads have failed and would be due on the next page, but without an employee id
      // nothing may be sent.
      user.setEmployeeId(null);
      opening$.next();
      http.verify();
    });
  });

  describe('changes the record', () => {
    beforeEach(() => {
      signIn();
      answerAll(['NO_RESCUE_EMAIL', 'INVALID_RESCUE_MAIL', 'KYC']);
      statuses.length = 0;
    });

    it('with a new rescue address, once the keeper has accepted it', () => {
      const change = (status: number) => {
        facade.updateRescueEmail('new@example.org').subscribe({ error: () => undefined });
        const patch = http.expectOne({ method: 'PATCH' });
        expect(patch.request.body).toEqual({ rescueEmail: 'new@example.org' });
        patch.flush(null, { status, statusText: '' });
      };
      // A refused change must leave the record as it was; only the accepted one below replaces the
      // rescue address.
      change(500);
      expect(user.getUserData()).toEqual(RECORD);
      change(200);
      expect(user.getUserData()?.emails?.map(({ value }) => value)).toEqual([
        'me@example.org',
        'new@example.org',
      ]);
      // Both warnings about the rescue address go with the change, while the unrelated one stays.
      expect(user.profileWarnings).toEqual([{ reason: 'KYC' }]);
    });

    it('without an address that is deleted, also when the answer is no JSON', () => {
      facade.deleteEmail('RESCUE').subscribe();
      // Status 200 with a parse error is a success whose body cannot be read, so the address must
      // still be removed.
      http.expectOne({ method: 'DELETE' }).error(new ProgressEvent('parse'), { status: 200 });
      expect(user.getRescueEmail()).toBeNull();
      expect(user.getPersonalEmail()).toBe('me@example.org');
    });

    it('with a main address that waits to be confirmed', () => {
      facade.initiateMainMailUpdate();
      expect(user.hasUnconfirmedPersonalEmail()).toBe(true);
      facade.finishMainMailUpdate();
      expect(user.hasUnconfirmedPersonalEmail()).toBe(false);
    });

    it('with a new postal address, at once and on its way', () => {
      // Calls the store directly, without a request, to check only what the record looks like
      // afterwards.
      TestBed.inject(EmployeeStore).updateAddress({ lines: ['2 rue B'], city: 'Nice', zipCode: '06000' });
      expect(user.getUserData()?.address).toMatchObject({
        lines: ['2 rue B'],
        status: 'VALID',
        changeRequest: { status: 'PENDING', actions: [] },
      });
    });

    it('which no longer warns of an address that is confirmed', () => {
      // Set directly to have one warning that the confirmation settles and one that it must leave
      // alone.
      user.profileWarnings = [{ reason: 'INVALID_ADDRESS' }, { reason: 'KYC' }];
      facade.validAddress().subscribe();
      http.expectOne({ method: 'PATCH' }).flush(null);
      expect(user.getUserData()?.address?.status).toBe('VALID');
      expect(user.profileWarnings).toEqual([{ reason: 'KYC' }]);
    });

    it.each([
      ['was accepted', 200],
      ['may have been, without an answer', 0],
    ])('and loads it again once a change %s, which no sign-in waits for', (_, status) => {
      facade.cancelAddressChangeRequest().subscribe({ error: () => undefined });
      const change = http.expectOne({ method: 'PATCH' });
      // Status 0 stands for a lost connection. The change may have been recorded all the same, so
      // the record has to be read again in this case too.
      if (status) change.flush(null);
      else change.error(new ProgressEvent('error'));
      call('/employees/12-3').flush({ ...RECORD, civility: 'MME' });
      call('/profileWarnings').flush({ items: [] });
      expect([user.getUserData()?.civility, user.profileWarnings]).toEqual(['MME', []]);
      // The list was emptied after the sign-in, so no entry means that the reload did not report
      // itself as a new sign-in.
      expect(statuses).toEqual([]);
    });
  });
});
