/*
 * Runs the facade against a simulated HTTP backend, with employee 12-3 already known. The tests
 * follow loads and writes through to the held state, including failed, empty and overtaken
 * answers.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { UserProvider } from '@core/context/user-provider';
import { EventBus } from '@core/events/event-bus';
import { provideTestApp } from '@core/testing/test-app';
import { EmployeeDetailsFacade } from './employee-details-facade';

const ACCOUNT = { type: 'IBAN', bban: 'old' };

let facade: EmployeeDetailsFacade;
beforeEach(() => {
  TestBed.configureTestingModule({ providers: [provideTestApp({ employeeId: '12-3' })] });
  facade = TestBed.inject(EmployeeDetailsFacade);
});

/**
 * Matches any request, but fails unless exactly one is open, so each use also proves that nothing
 * else was sent.
 */
const answer = (body: object | null, status = 200) =>
  TestBed.inject(HttpTestingController)
    .expectOne(() => true)
    .flush(body, { status, statusText: 'Answered' });

it.each([
  ['fails', 500],
  ['is empty', 200],
])('says that the page is unavailable when the answer %s', (_, status) => {
  const unavailable = vi.fn();
  const loaded = vi.fn();
  TestBed.inject(EventBus).of('ERROR_DATA_UNAVAILABLE_EVENT').subscribe(unavailable);
  facade.loadBankDetails().subscribe(loaded);
  answer(null, status);
  expect(unavailable).toHaveBeenCalledOnce();
  expect(loaded).not.toHaveBeenCalled();
});

it('takes an empty answer for the birth details only of an employee who has none', () => {
  const user = TestBed.inject(UserProvider);
  const loaded = vi.fn();
  vi.spyOn(window, 'reportError').mockReturnValue();
  // The length of the list doubles as the expected count: with no warning the empty answer must
  // not come through (0 calls), with the missing-birth warning it must (1 call).
  for (const profileWarnings of [[], [{ reason: 'MISSING_BIRTH_INFORMATION' as const }]]) {
    user.profileWarnings = profileWarnings;
    facade.loadBirthInformation().subscribe(loaded);
    answer({});
    expect(loaded).toHaveBeenCalledTimes(profileWarnings.length);
  }
});

// The held account may change only after the write is accepted, so a refusal with 403 leaves the
// old one in place.
it.each([
  [200, 'new'],
  [403, 'old'],
])('after a change answered with %i holds the %s account', (status, bban) => {
  facade.loadBankDetails().subscribe();
  answer(ACCOUNT);
  facade.putBankDetails({ ...ACCOUNT, bban: 'new' }).subscribe({ error: () => undefined });
  answer({}, status);
  expect(facade.getBankDetails()?.bban).toBe(bban);
});

it('asks again for an account that was changed while it loaded', () => {
  const http = TestBed.inject(HttpTestingController);
  const bankDetails = (sent: string) =>
    http.expectOne(({ method, url }) => method === sent && url.includes('bankDetails'));
  facade.loadBankDetails().subscribe();
  // This first request is still open when the write ends. Its answer could show the account as it
  // was before the change, so it must be cancelled and a second GET sent.
  const overtaken = bankDetails('GET');
  facade.putBankDetails({ ...ACCOUNT, bban: 'new' }).subscribe();
  bankDetails('PUT').flush({});
  expect(overtaken.cancelled).toBe(true);
  bankDetails('GET').flush({ ...ACCOUNT, bban: 'recorded' });
  // The value from the second GET stands, not the one that was sent.
  expect(facade.getBankDetails()?.bban).toBe('recorded');
});

it('writes a new address and loaded birth information into the held record', () => {
  const user = TestBed.inject(UserProvider);
  user.setUserData({ address: { lines: ['1 RUE A'], status: 'VALID' } });
  facade.loadBirthInformation().subscribe();
  answer({ givenName: 'Roux', date: '1979-04-02' });
  facade.putAddressData({ lines: ['2 RUE B'], city: 'LILLE' }).subscribe();
  answer({});
  // The birth details arrive as givenName and date but are held as maidenName and birthDate. The
  // new address is marked as pending although the answer to the write was empty.
  expect(user.getUserData()).toMatchObject({
    address: { lines: ['2 RUE B'], city: 'LILLE', changeRequest: { status: 'PENDING' } },
    maidenName: 'Roux',
    birthDate: '1979-04-02',
  });
});
