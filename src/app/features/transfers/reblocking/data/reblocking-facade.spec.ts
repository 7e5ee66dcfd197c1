/*
 * Drives the facade against a fake HTTP backend and checks what it exposes and which requests it
 * sends. The helpers take the usual path: choose an option, answer the plans, place amounts.
 * Requests are found by the end of their URL and answered by hand, so a test decides when each
 * answer arrives and can act while a call is still open.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { type Observable, take } from 'rxjs';
import { EventBus } from '@core/events/event-bus';
import { ContextUnit } from '@core/models/context-unit';
import { provideTestApp } from '@core/testing/test-app';
import { demand, euros, issuing, receiving } from '../testing/records';
import { ReblockingFacade } from './reblocking-facade';

const ISSUING = 'relockableIssuingInvestmentOptions';
const RECEIVING = 'relockableReceivingInvestmentOptions';
const DEMANDS = 'relockingInvestments';
const GLOBAL = 'InvestmentEmployerContributionSimulations';
const COMPUTED = '/employerContributionSimulations';
const TIMELINE = 'transferEventSimulations';

let facade: ReblockingFacade;
/**
 * match takes the requests it returns off the controller's open list, so each one is seen once. A
 * test that needs a request later has to keep it. Cancelled requests are left out.
 */
const pending = (end: string) =>
  TestBed.inject(HttpTestingController)
    .match(({ url }) => url.endsWith(end))
    .filter(({ cancelled }) => !cancelled);
/**
 * Throwing when there are several makes each use of this helper a check against duplicate calls as
 * well.
 */
function request(end: string) {
  const [first, ...others] = pending(end);
  if (!first || others.length) throw new Error(`Not exactly one request for ${end}`);
  return first;
}
const fail = (end: string, status = 500, code?: string) =>
  request(end).flush(code ? { errors: [{ code }] } : null, { status, statusText: 'Failed' });
/**
 * Reads what a stream gives synchronously; undefined means that it gave nothing yet, or undefined
 * itself.
 */
function now<T>(stream: Observable<T>): T | undefined {
  let value: T | undefined;
  stream.pipe(take(1)).subscribe((first) => (value = first));
  return value;
}

/**
 * The loop answers the issuing load if one was sent, and does nothing when the savings are already
 * loaded. The request for the plans is left open.
 */
function choose(fullId = '1/A'): void {
  facade.initRelockableIssuingInvestmentOptions();
  for (const load of pending(ISSUING)) load.flush({ items: [issuing('1', 'A'), issuing('1', 'B')] });
  facade.updateSelectedIssuingItemById(fullId);
  facade.initRelockableReceivingInvestmentOptions();
}
/**
 * Two records share the id PEE1 and become one plan with the options X and Y, so there are two
 * plans in all.
 */
const answerPlans = () =>
  request(RECEIVING).flush({
    items: [receiving('PEE1', 'X'), receiving('PEE1', 'Y'), receiving('PER1', 'Z')],
  });
/**
 * Values follow the order of the plan's options: a single 10 on PEE1 fills X. An unknown plan
 * changes nothing.
 */
function place(plan: string, ...values: number[]): void {
  const product = now(facade.receivingProducts$)?.find(({ id }) => id === plan);
  if (product) facade.updateProductAmounts(product, values);
}
function draft(): void {
  choose();
  answerPlans();
  place('PEE1', 10);
}
function list(...ids: string[]): void {
  facade.initRelockingInvestments();
  request(DEMANDS).flush({ items: ids.map((id) => demand(id)) });
}
/**
 * Publishes the event that tells of a finished write on the resource, without making a write.
 */
const outdate = (resource: string) => TestBed.inject(EventBus).publish('WRITE_ENDED', `/${resource}/1`);
const listed = () => now(facade.investments$)?.map(({ id }) => id);

beforeEach(() => {
  TestBed.configureTestingModule({ providers: provideTestApp({ employeeId: '1-2' }) });
  facade = TestBed.inject(ReblockingFacade);
});

// Only a 403 with the code TRANSFER_NOT_AVAILABLE is final; the same status with another code is
// asked again, like a 500.
it.each([
  [500, undefined, 1],
  [403, 'OTHER', 1],
  [403, 'TRANSFER_NOT_AVAILABLE', 0],
])('after a %i %s of the issuing load, the next visit asks %i times', (status, code, times) => {
  facade.initRelockableIssuingInvestmentOptions();
  fail(ISSUING, status, code);
  expect([now(facade.issuingProducts$), now(facade.totalIssuingProductsAmount$)]).toEqual([null, 0]);
  facade.initRelockableIssuingInvestmentOptions();
  expect(pending(ISSUING)).toHaveLength(times);
});

it('takes no answer about a fund that is no longer the chosen one', () => {
  choose('1/A');
  // Both requests are taken before the option changes, because pending would no longer return them
  // once they are cancelled.
  const plansOfA = request(RECEIVING);
  facade.initGlobalEmployerContributionSimulation().subscribe();
  const ceilingOfA = request(GLOBAL);
  facade.updateSelectedTaxDeductibility('STANDARD');
  facade.updateSelectedIssuingItemById('1/B');
  expect([plansOfA.cancelled, ceilingOfA.cancelled]).toEqual([true, true]);
  expect(now(facade.selectedTaxDeductibility$)).toBeUndefined();
  facade.initRelockableReceivingInvestmentOptions();
  // The option id contains a slash, which is encoded in the URL.
  expect(decodeURIComponent(request(RECEIVING).request.url)).toContain('1/B');
});

it('sums what is placed, and apart what asks the tax question', () => {
  draft();
  // The 10 placed on PEE1 does not raise the tax question; only PER1 does below.
  expect(now(facade.placeProductsWithAmountAndDeductibility$)).toEqual([]);
  place('PEE1', 0.1);
  place('PER1', 0.2);
  // Plain addition of 0.1 and 0.2 gives 0.30000000000000004, so the exact 0.3 shows that the sum
  // is rounded.
  expect([now(facade.totalEntered$), now(facade.totalEnteredWithDeductibility$)]).toEqual([0.3, 0.2]);
  facade.resetProductAmounts();
  expect(now(facade.totalEntered$)).toBe(0);
});

// The first two maxima come from the issuing record; a percentage has the fixed maximum 100.
it.each([
  [ContextUnit.EUR, 900],
  [ContextUnit.PART, 45.6789],
  [ContextUnit.PERCENT, 100],
])('in %s there is %d to place', (unit, maximum) => {
  choose();
  facade.setSelectedUnit({ unit });
  expect(now(facade.placeMaxValue$)).toBe(maximum);
});

describe('the employer contribution', () => {
  const reached = (code: string) => [{ code, ceilingReachedBeforeSimulation: true }];
  function simulate(answer: object): void {
    facade.initGlobalEmployerContributionSimulation().subscribe();
    request(GLOBAL).flush(answer);
  }

  it('flags each plan, and does so again after a reload', () => {
    const answer = { ceilingType: 'PRODUCT_CONTRIBUTION', eligibleProducts: reached('PEE') };
    draft();
    simulate(answer);
    // Marks the plans as outdated, which also forgets the global simulation, so it can be asked a
    // second time below.
    outdate('directedSchemes');
    facade.initRelockableReceivingInvestmentOptions();
    answerPlans();
    expect(now(facade.totalEntered$), 'what was typed').toBe(10);
    simulate(answer);
    // The ceiling belongs to each product here: PEE has reached it and PER has not, and the shared
    // ceiling stays null.
    const flags = now(facade.receivingProducts$)?.map((plan) => plan.globalEmployerContribution?.maxReached);
    expect([flags, now(facade.globalEmployerContribution$)]).toEqual([[true, false], null]);
  });

  it('asks with one euro a filled line whether the choice draws any', () => {
    draft();
    simulate({ ceilingType: 'MUTUAL_CONTRIBUTION', eligibleProducts: reached('MUTUAL') });
    expect(now(facade.globalEmployerContribution$)).toEqual({ maxReached: true });
    facade.initComputedEmployerContributionSimulation().subscribe();
    const computed = request(COMPUTED);
    // PEE1 holds 10 on X and nothing on Y, yet the body carries one euro for X and leaves Y and
    // PER1 out.
    expect(computed.request.body).toEqual({
      origin: 'TRANSFER_ASSETS_WITH_REBLOCKING',
      products: [{ id: 'PEE1', investmentOptions: [{ id: 'X', amount: euros(1) }] }],
    });
    computed.flush({ status: 'MUTUAL_CONTRIBUTION', mutualContributionAmount: euros(0.5) });
    expect(now(facade.hasComputedEmployerContribution$)).toBe(true);
  });

  it('asks nothing for an employee who has none', () => {
    draft();
    facade.initGlobalEmployerContributionSimulation(true).subscribe();
    // The forced call has settled the contribution as none, so neither this call nor the computed
    // simulation sends a request.
    facade.initGlobalEmployerContributionSimulation().subscribe();
    facade.initComputedEmployerContributionSimulation().subscribe();
    expect([...pending(GLOBAL), ...pending(COMPUTED)]).toEqual([]);
    expect(now(facade.globalEmployerContribution$)).toBeNull();
  });
});

it('shows no timeline of an earlier choice while a simulation runs or after it failed', () => {
  draft();
  facade.postTransferEventSimulation();
  request(TIMELINE).flush({
    transferDate: '2025-03-04',
    divestment: { status: 'ESTIMATED', issuingInvestmentOption: { label: 'Fund A' } },
    investments: [],
  });
  // Checks that a timeline was there, so that the null at the end shows it was removed.
  expect(now(facade.timeline$)?.length).toBeGreaterThan(0);
  facade.postTransferEventSimulation();
  fail(TIMELINE);
  expect(now(facade.timeline$)).toBeNull();
});

// The columns after the name are the amount still offered, the expected maximum and the expected
// sum of figures. With 9 left, the 10 placed before no longer fits and is cleared; with nothing
// left, the option is gone and has no maximum.
it.each([
  ['as much as before', 900, 900, 10],
  ['less than was placed', 9, 9, 0],
  ['nothing', 0, undefined, 0],
])('after a refused demand, offers again what is left: %s', (_, left, maximum, entered) => {
  draft();
  // The empty error handler keeps the expected refusal from surfacing as an unhandled error.
  facade.postRelockingInvestment().subscribe({ error: () => undefined });
  fail(DEMANDS, 400);
  facade.keepReceivingSide().subscribe();
  // The receiving side counts as loading until the savings have been read again.
  expect(now(facade.receivingStatus$)).toBe('loading');
  request(ISSUING).flush({
    items: left ? [issuing('1', 'A', { transferableSavingAmount: euros(left) })] : [],
  });
  expect([now(facade.placeMaxValue$), now(facade.totalEntered$), now(facade.isSelectionLost$)]).toEqual([
    maximum,
    entered,
    !left,
  ]);
});

it('lists a sent demand first, and takes an empty answer as a success that tells nothing', () => {
  list('old');
  draft();
  facade.postRelockingInvestment().subscribe();
  request(DEMANDS).flush(demand('new'));
  expect([listed(), now(facade.relockingInvestmentResponse$)?.id]).toEqual([['new', 'old'], 'new']);

  // The null body still reaches the subscriber once. The list and the last response are then both
  // undefined, because the demand could not be read and the list has to be loaded again.
  const sent = vi.fn();
  facade.postRelockingInvestment().subscribe(sent);
  request(DEMANDS).flush(null);
  expect(sent).toHaveBeenCalledOnce();
  expect([listed(), now(facade.relockingInvestmentResponse$)]).toEqual([undefined, undefined]);
});

it('asks for the list again after one demand was opened by its link', () => {
  list('a', 'b');
  facade.loadRelockingInvestment('/demands/b').subscribe();
  request('/demands/b').flush(demand('b'));
  // The 100 comes from the figures of the saved demand, as nothing was typed in this test.
  expect([now(facade.modifyInvestment$)?.id, now(facade.totalEntered$)]).toEqual(['b', 100]);
  // Its request helper throws if no list call goes out, so this line proves that opening b left
  // the full list to be loaded.
  list('a', 'b');
  expect(listed()).toEqual(['a', 'b']);
});

it('keeps a demand whose deletion failed, and reloads the savings after one that succeeded', () => {
  choose();
  list('a', 'b');
  facade.updateModifyInvestmentById('a');
  facade.deleteCurrentReblockingInvestment().subscribe({ error: () => undefined });
  fail(`${DEMANDS}/a`, 409);
  // The failed deletion withdraws the list, but the demand stays open for another try.
  expect([listed(), now(facade.modifyMode$)], 'it may be deleted all the same').toEqual([undefined, true]);
  list('a', 'b');

  // Loading the list again did not close the demand, so the same id is deleted here.
  facade.deleteCurrentReblockingInvestment().subscribe();
  request(`${DEMANDS}/a`).flush(null);
  expect([listed(), now(facade.modifyMode$), now(facade.showDeletionAlert$)]).toEqual([['b'], false, true]);
  // The savings were loaded by choose, so a request here shows that the deletion has made them
  // outdated.
  facade.initRelockableIssuingInvestmentOptions();
  expect(pending(ISSUING)).toHaveLength(1);
});
