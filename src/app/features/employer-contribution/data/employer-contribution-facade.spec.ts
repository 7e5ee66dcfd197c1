/*
 * Runs the facade against Angular's fake HTTP backend and checks the resulting store state. The
 * cases cover when the origins are requested, what an unusable or failed answer does, when a
 * simulation is asked for, how later answers join former figures, and which notices are kept.
 * Requests are answered by hand, so the order of calls and flushes within a test is part of what
 * it proves.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { ContextProvider } from '@core/context/context-provider';
import { UserProvider } from '@core/context/user-provider';
import { EventBus } from '@core/events/event-bus';
import { provideTestApp } from '@core/testing/test-app';
import { euros, familyOf, originOf } from '../testing/samples';
import { EmployerContributionFacade } from './employer-contribution-facade';
import { EmployerContributionStore } from './employer-contribution-store';
import { loadContributionPage } from './load-contribution-page';

const ORIGINS = '/employerContributionOrigins';
const SIMULATION = 'EmployerContributionSimulations';
const FAILED = { status: 500, statusText: 'Failed' };

let facade: EmployerContributionFacade;
/**
 * A function rather than a constant, because the store is created anew for each test.
 */
const state = () => TestBed.inject(EmployerContributionStore).state;
/**
 * Matching also takes the requests off the pending list. A second call therefore sees only those
 * sent since, and an empty result means that nothing new was asked.
 */
const requests = (end: string) => TestBed.inject(HttpTestingController).match(({ url }) => url.endsWith(end));
/**
 * Fails unless exactly one pending request fits, so it also guards against a double load.
 */
const request = (end: string) =>
  TestBed.inject(HttpTestingController).expectOne(({ url }) => url.endsWith(end));
/**
 * The usual line for all origins: one PEE family with 400 left and a date far ahead.
 */
const globalOf = (card = '2099-12-31', left = 400) =>
  originOf('GLOBAL', { card, families: [familyOf('PEE', left)] });

beforeEach(() => {
  TestBed.configureTestingModule({ providers: provideTestApp({ employeeId: '1-2' }) });
  facade = TestBed.inject(EmployerContributionFacade);
});

// Home opens only in the phone app and only with EP_AV_ABD. The other right decides the form
// alone: without it the overview is short, with it full, even in the rows where home stays closed.
it.each([
  [true, ['EP_AV_ABD', 'EMPLOYEE_CONTRIBUTION_BOARD'], true, false],
  [true, ['EP_AV_ABD'], true, true],
  [false, ['EP_AV_ABD'], false, true],
  [true, ['EMPLOYEE_CONTRIBUTION_BOARD'], false, false],
])(
  'in the phone app: %s, with %j, home shows it: %s, in short: %s',
  (isAppMobile, rights, isOpen, isShort) => {
    TestBed.inject(ContextProvider).isAppMobile = isAppMobile;
    // Subscribed before any rights are set, so no request may go out yet. Setting the
    // authorizations below releases the waiting one.
    facade.loadEmployerContributionFromDashboard().subscribe();
    expect(requests(ORIGINS)).toEqual([]);
    TestBed.inject(UserProvider).authorizations = rights.map((featureCode) => ({
      featureCode,
      authorized: true,
    }));
    request(ORIGINS).flush({ items: [globalOf()] });
    expect([state().openedForEmployee, state().dashboardOverview?.isSimpleDisplay]).toEqual([
      isOpen,
      isShort,
    ]);

    facade.loadEmployerContributionFromDashboard().subscribe();
    expect(requests(ORIGINS), 'read once').toEqual([]);
  },
);

// Three unusable answers: an empty list, a list without the GLOBAL line, and no body at all. Each
// has to publish one event, emit nothing to the page and leave no overview for home.
it.each([
  ['no line', { items: [] }],
  ['no line for all origins', { items: [originOf('VOLUNTARY_INVESTMENT')] }],
  ['no list', null],
])('an answer with %s makes the page unavailable, and is asked again', (_, answer) => {
  const notices = vi.fn();
  TestBed.inject(EventBus).of('ERROR_DATA_UNAVAILABLE_EVENT').subscribe(notices);
  const shown = vi.fn();
  loadContributionPage(facade).subscribe(shown);
  request(ORIGINS).flush(answer);
  expect([notices.mock.calls.length, shown.mock.calls.length, state().dashboardOverview]).toEqual([
    1,
    0,
    undefined,
  ]);

  // An unusable answer must not count as read, so the next load has to send a request again.
  facade.loadEmployerContribution().subscribe();
  expect(requests(ORIGINS)).toHaveLength(1);
});

// A simulation is worth asking only with something left and a date not yet passed: 400 until 2099
// gives one request, while 0 left, or a date in 2020, gives none.
it.each([
  ['2099-12-31', 400, 1],
  ['2099-12-31', 0, 0],
  ['2020-12-31', 400, 0],
])('until %s with %d left, the page asks for %d simulation, also without its rules', (card, left, count) => {
  const shown = vi.fn();
  loadContributionPage(facade).subscribe(shown);
  // The rules fail before the origins answer. The page must still emit once, with the rules marked
  // as unavailable.
  request('ProductFamilyRules').flush(null, FAILED);
  request(ORIGINS).flush({ items: [globalOf(card, left)] });
  expect(requests(SIMULATION)).toHaveLength(count);
  expect([shown.mock.calls.length, state().rulesAvailable]).toEqual([1, false]);
});

it('asks again after a payment, and keeps the former figures until an answer comes', () => {
  TestBed.inject(ContextProvider).isAppMobile = true;
  TestBed.inject(UserProvider).authorizations = [{ featureCode: 'EP_AV_ABD', authorized: true }];
  // Answers the newest pending simulation and takes older ones off the list unanswered. The
  // payment is set to twice the contribution, so 150 means paying 300 to earn 150. If no request
  // is pending, it does nothing.
  const simulate = (value: number) =>
    requests(SIMULATION)
      .at(-1)
      ?.flush({
        optimizedInvestments: [{ product: 'PEE', amount: euros(2 * value) }],
        maximizations: [{ product: 'PEE', employerContribution: euros(value) }],
      });
  // One stay on the page: open it, answer the origins, leave, then read the state that remains.
  // The result holds whether home is open, the amount remaining by the overview, and the amount
  // the simulation says can be earned.
  const visit = (answer: object | null, options?: typeof FAILED) => {
    const page = loadContributionPage(facade).subscribe();
    request(ORIGINS).flush(answer, options);
    page.unsubscribe();
    const [line] = state().detailed;
    return [state().openedForEmployee, line?.overview.remainingAmount, line?.contributionAmount];
  };
  visit({ items: [globalOf()] });
  simulate(400);

  // The finished payment makes the facade ask for a simulation again without a visit. It is
  // answered with 150 while the origins are still the old ones. The failed visit then keeps 400
  // remaining beside 150 to earn, and the next good answer brings both to 150.
  TestBed.inject(EventBus).publish('WRITE_ENDED', '/bankCardInvestmentDemand');
  simulate(150);
  expect(visit(null, FAILED)).toEqual([true, 400, 150]);
  expect(visit({ items: [globalOf(undefined, 150)] })).toEqual([true, 150, 150]);
});

// The reverse of the usual order: the simulation is answered before any line exists. It has to be
// kept until the origins arrive, when the PEE line shows the simulated payment of 800.
it('lays a simulation that came before the lines over them', () => {
  facade.loadEmployerContributionComputation();
  request(SIMULATION).flush({
    ceilingType: 'PRODUCT_CONTRIBUTION',
    optimizedInvestments: [{ product: 'PEE', amount: euros(800) }],
    maximizations: [{ product: 'PEE', employerContribution: euros(400) }],
  });
  loadContributionPage(facade).subscribe();
  request(ORIGINS).flush({ items: [globalOf()] });
  expect(state().detailed).toMatchObject([{ hasSimulation: true, optimalInvestmentAmount: 800 }]);
});

it('keeps a notice once it was read, and not a failure', () => {
  const titles: unknown[] = [];
  // Successes and failures go into one list, so its order shows the outcome of each read.
  const read = () =>
    facade.loadNotice({ type: '7', _links: { self: { href: '/notices/7' } } }).subscribe({
      next: (notice) => titles.push(notice?.title),
      error: () => titles.push('failed'),
    });
  // Three reads but two requests. The first fails and is not kept, so the second asks again, and
  // the third gets its title without another flush.
  read();
  request('/notices/7').flush(null, FAILED);
  read();
  request('/notices/7').flush({ id: 7, title: 'Brackets' });
  read();
  expect(titles).toEqual(['failed', 'Brackets', 'Brackets']);
});
