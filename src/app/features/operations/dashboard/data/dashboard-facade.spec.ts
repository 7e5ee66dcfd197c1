/*
 * Runs the facade against a mocked HTTP backend and checks what its streams emit. Each test begins
 * with the initial loads already requested, then answers or fails them one at a time, found by the
 * end of their address. The order of the answers matters where a test shows that cards are held
 * back until the last source, or that a failure keeps what was loaded before.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { UserProvider } from '@core/context/user-provider';
import { EventBus } from '@core/events/event-bus';
import { provideTestApp } from '@core/testing/test-app';
import { EmployerContributionFacade } from '@features/employer-contribution/public';
import { CardType } from '@widgets/dashboard-card/dashboard-card';
import type { Observable } from 'rxjs';
import { DashboardFacade } from './dashboard-facade';

let facade: DashboardFacade;
/**
 * Fails unless exactly one open request matches, so each use also proves that the load was made,
 * and not twice.
 */
const request = (end: string) =>
  TestBed.inject(HttpTestingController).expectOne(({ url }) => url.endsWith(end));
/**
 * Without items this is an empty list, which is an answer and not a failure.
 */
const answer = (end: string, ...items: object[]) => request(end).flush({ items });
const fail = (end: string) => request(end).flush(null, { status: 500, statusText: 'Failed' });
/**
 * The array is returned at once but stays live: what the stream emits after later answers is still
 * added to it.
 */
function valuesOf<T>(stream$: Observable<T>): T[] {
  const values: T[] = [];
  stream$.subscribe((value) => values.push(value));
  return values;
}

beforeEach(() => {
  TestBed.configureTestingModule({ providers: provideTestApp({ employeeId: '1-2' }) });
  facade = TestBed.inject(DashboardFacade);
  facade.loadInitialDatas('TEASERS', 'NEWS');
});

it('assembles the cards once every source has answered or failed', () => {
  const cards = valuesOf(facade.cards$);
  answer('/transactions', { finished: false }, { finished: true });
  answer('/availabilities', { id: 1 }, { id: 2 });
  answer('/supervisoryBoardElections', { endDate: '2099-01-01T12:00:00' });
  // A failed source counts as done as well; it only brings no cards.
  fail('/partnerContracts/CURRENT');
  answer('Interrogations', { id: 42, webInterrogationOpened: true, channels: [{ label: 'WEB' }] });
  // An answer is handled as soon as it is flushed, so the authorizations have to be set before the
  // origins arrive.
  TestBed.inject(UserProvider).authorizations = ['EP_OP_VLIB_NEW', 'EMPLOYEE_CONTRIBUTION_CARD'].map(
    (featureCode) => ({ featureCode, authorized: true }),
  );
  const amount = { value: 100 };
  answer('/employerContributionOrigins', {
    origin: 'VOLUNTARY_INVESTMENT',
    received: amount,
    remaining: { amount },
    ceiling: amount,
  });
  // The profit sharings are still open, so not even an empty list has been emitted.
  expect(cards).toEqual([]);
  answer('/profitSharings', { id: 1, profitSharingId: 'a', type: 'MANDATORY_PROFIT_SHARING' });
  // The order does not follow the answers: the elections answered before the origins, yet PAYMENT
  // stands before VOTE. The two availabilities leave a single card.
  expect(cards.at(-1)?.map(({ type }) => type)).toEqual([
    CardType.BO,
    CardType.PAYMENT,
    CardType.VOTE,
    CardType.CET,
    CardType.BR,
    CardType.OPERATION_HISTORY,
  ]);
});

it('tells a failed load of the origins from none, and keeps those that another page has loaded', () => {
  const failures = valuesOf(facade.hasFailedOrigins$);
  const origins = valuesOf(facade.employerContributionOrigins$);
  TestBed.inject(UserProvider).authorizations = [{ featureCode: 'EP_AV_ABD', authorized: true }];
  // This fails the request that the initial load has made; the next line asks again.
  fail('/employerContributionOrigins');
  facade.loadEmployerContributionOrigins();
  answer('/employerContributionOrigins');
  // It starts as false, turns true with the server error, and returns to false when an answer
  // merely holds no origins.
  expect(failures).toEqual([false, true, false]);

  facade.loadEmployerContributionOrigins();
  fail('/employerContributionOrigins');
  const amounts = { received: { value: 0 }, remaining: { amount: { value: 100 } }, ceiling: { value: 100 } };
  // Loads the origins through the other feature, as its own page would, after the dashboard's last
  // attempt has failed.
  TestBed.inject(EmployerContributionFacade).loadEmployerContribution().subscribe();
  answer('/employerContributionOrigins', { origin: 'GLOBAL', ...amounts, productFamilies: [{ ...amounts }] });
  facade.followEmployerContributionOrigins().subscribe();
  // The write makes the origins outdated and causes one new request. Its failure must neither
  // remove the loaded origin nor raise the flag.
  TestBed.inject(EventBus).publish('WRITE_ENDED', '/bankCardInvestmentDemand');
  fail('/employerContributionOrigins');
  expect([failures.at(-1), origins.at(-1)?.length]).toEqual([false, 1]);
});

it('puts pending payouts before the warnings, and tells an invalid address once', () => {
  const cards = valuesOf(facade.profileCards$);
  answer(
    '/profileWarnings',
    { reason: 'INVALID_ADDRESS_ASSUMED', priority: 1 },
    { reason: 'INVALID_ADDRESS', priority: 3, data: { featureAvailable: false } },
    { reason: 'OTP_MOBILE_POSTED', priority: 2 },
    { reason: 'KYC' },
  );
  // The warnings have answered, but nothing is emitted before the payments have too.
  expect(cards).toEqual([]);
  answer('/payments', { netAmount: { value: 10 } });
  // The payout comes first, then the warnings by priority, 2 before 3. The payout has no action
  // for want of a remedy, and the address has none because its feature is unavailable. 'KYC' gives
  // no card.
  expect(cards.at(-1)?.map(({ title, actions }) => [title, actions.length])).toEqual([
    ['component.transaction.card-instance.title', 0],
    ['page.profile.mobile.title', 1],
    ['page.profile.address.title', 0],
  ]);
});

it('shows only the teasers that are published', () => {
  const cards = valuesOf(facade.teasingCards$);
  answer(
    '/teasings',
    { content: 'past', editionDate: '2020-01-01' },
    { content: 'later', editionDate: '2099-01-01' },
    { content: 'draft' },
  );
  // Compares the whole list of emissions, so it also proves that there was exactly one.
  expect(cards).toEqual([[{ content: 'past' }]]);
});
