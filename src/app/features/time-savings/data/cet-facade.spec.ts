/*
 * Drives the facade through its public calls, answers its HTTP requests by hand and checks the
 * resulting store state. The helpers build on one another: open() loads an interrogation, split()
 * needs an opened one without a reply, and compute() needs the global estimate that split() loads.
 * Much of the suite is about when a request is made at all, so an empty list of pending requests
 * is as much a result as a state value.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { EventBus } from '@core/events/event-bus';
import { ContextUnit } from '@core/models/context-unit';
import { provideTestApp } from '@core/testing/test-app';
import { euros, fund, interrogation, options, product, reply, scheme } from '../testing/records';
import { CetFacade } from './cet-facade';
import { CetStore } from './cet-store';

const LIST = 'Interrogations';
const OPTIONS = 'Options/42';
const CURRENT = 'replies/CURRENT';
const GLOBAL = 'globalEmployerContributionSimulations';
/**
 * Lacks its first letter so that it fits either case of it. It is also an ending of GLOBAL, so a
 * global request must be answered before this one is looked up.
 */
const COMPUTED = 'mployerContributionSimulations';

let facade: CetFacade;
const state = () => TestBed.inject(CetStore).state;
/**
 * match() takes the requests it finds out of the controller's open list, so a second call does not
 * see them again. Cancelled ones do remain in that list until matched, hence the filter.
 */
const pending = (end: string) =>
  TestBed.inject(HttpTestingController)
    .match(({ url }) => url.endsWith(end))
    .filter(({ cancelled }) => !cancelled);
/**
 * Throws both when nothing was asked and when something was asked twice, so each use also checks
 * the number of requests.
 */
function request(end: string) {
  const [first, ...others] = pending(end);
  if (!first || others.length) throw new Error(`Not exactly one request for ${end}`);
  return first;
}
const fail = (end: string) => request(end).flush(null, { status: 500, statusText: 'Failed' });
const firstProduct = () => state().cetInterrogationOptions?.productFamilies[0]?.products[0];
const estimate = () => state().cetInterrogationOptions?.totalEmployerContributionSimulationAmount;

/**
 * Works again later in a test only if the facade has a reason to ask anew; otherwise request()
 * throws.
 */
function open(status: 'ABSENT' | 'CREATED' = 'ABSENT'): void {
  facade.initInterrogation();
  request(LIST).flush({ items: [interrogation({ lastReply: { status, amountToInvest: euros(1) } })] });
}
/**
 * One value per investment line of the first product, in the order of its options.
 */
function share(...shares: number[]): void {
  const first = firstProduct();
  if (first) facade.updateShares(first, shares);
}
/** Two days, all on one fund, with a global estimate. */
function split(offered = options()): void {
  // The order matters: the options must have arrived before days can be set, and the days are
  // confirmed before the shares, since confirming changed days empties the split. With a recorded
  // reply a further request would follow the options, which this helper does not answer.
  facade.initInterrogationOptions();
  request(OPTIONS).flush(offered);
  facade.updateDaysToTransfer('1', 2);
  facade.confirmDaysToTransfer();
  share(100, 0);
  facade.initInterrogationGlobalEmployerContributionSimulation();
  request(GLOBAL).flush({ ceilingType: 'MUTUAL_CONTRIBUTION', eligibleProducts: [{ code: 'MUTUAL' }] });
}
function compute(amount: number): void {
  facade.initInterrogationComputedEmployerContributionSimulation();
  request(COMPUTED).flush({ status: 'MUTUAL_CONTRIBUTION', mutualContributionAmount: euros(amount) });
}

beforeEach(() => {
  TestBed.configureTestingModule({ providers: provideTestApp({ employeeId: '1-2' }) });
  facade = TestBed.inject(CetFacade);
});

// The reset cancels the first request, so its answer can no longer arrive. Interrogation 37 is
// then picked from a list of two, and a later call for 42 neither asks nor replaces it.
it('drops the answer to a request made before a reset, and asks nothing while one is held', () => {
  facade.initInterrogation();
  const slow = request(LIST);
  facade.resetCetInterrogation();
  expect(slow.cancelled).toBe(true);
  facade.initInterrogation(37);
  request(LIST).flush({ items: [interrogation(), interrogation({ id: 37 })] });
  facade.initInterrogation(42);
  expect(pending(LIST)).toEqual([]);
  expect(state().cetInterrogation?.id).toBe(37);
});

// The failed list leaves 37 behind as a placeholder. The open interrogation is then asked for
// anew, and 42 is taken although it comes second, because 37 is closed.
it('leads to the open interrogation again after the history has left another one', () => {
  facade.initInterrogation(37);
  fail(LIST);
  facade.initOpenInterrogation();
  request(LIST).flush({ items: [interrogation({ id: 37, webInterrogationOpened: false }), interrogation()] });
  expect(state().cetInterrogation?.id).toBe(42);
  facade.initOpenInterrogation();
  expect(pending(LIST)).toEqual([]);
});

// The placeholder has the status CREATED, so the recorded reply is requested after the options and
// must be answered too.
it('goes on with a placeholder after a failed list, and learns its gateway from the options', () => {
  facade.initInterrogation(42);
  fail(LIST);
  expect(state()).toMatchObject({
    initInterrogationFailed: true,
    cetInterrogation: { id: 42, status: 'CREATED' },
  });
  facade.initInterrogationOptions();
  request(OPTIONS).flush(options({ type: 'RESTING_DAYS_NO_DAY_NO_AMOUNT' }));
  request(CURRENT).flush({ items: [reply()] });
  expect(state().cetInterrogation).toMatchObject({ isGatewayTwoOrFour: false, isGatewayOneOrSix: true });
  expect(state().cetInterrogationOptions?.additionalInformation?.[0]?.family).toBe('PEE');
});

// The done flag means that the attempt has ended, not that it succeeded: with no options held, the
// next call asks again.
it('takes unreadable options for a failure, and asks again', () => {
  open();
  facade.initInterrogationOptions();
  request(OPTIONS).flush({});
  expect(state()).toMatchObject({ initInterrogationOptionsDone: true, cetInterrogationOptions: undefined });
  facade.initInterrogationOptions();
  expect(pending(OPTIONS)).toHaveLength(1);
});

describe('the recorded reply', () => {
  const days = () => state().cetInterrogationOptions?.investableDaysTypes[0]?.quantityToTransfer;
  // Fits the CREATED status, where the options are followed by a request for the current reply.
  const load = () => {
    facade.initInterrogationOptions();
    request(OPTIONS).flush(options());
    request(CURRENT).flush({ items: [reply()] });
  };

  // The reply holds two days. A typed 5 survives another init, which asks nothing while options
  // are held; discardChange() drops them, so the next load brings back 2.
  it('is what the form begins with, whatever was typed and never sent', () => {
    open('CREATED');
    load();
    expect(days()).toBe(2);
    expect(firstProduct()?.options[0]?.value).toBe(2);
    expect(state().placeContextUnit).toBe(ContextUnit.DAY);
    facade.updateDaysToTransfer('1', 5);
    facade.initInterrogationOptions();
    expect([days(), pending(OPTIONS)]).toEqual([5, []]);
    facade.discardChange();
    load();
    expect(days()).toBe(2);
  });

  // The post fails here, yet the list then reports CREATED. The form has to begin with the 2
  // recorded days and not with the 5 typed afterwards.
  it('is also what it begins with when the answer to a first reply got lost', () => {
    open();
    split();
    facade.postCetInterrogation().subscribe({ error: () => undefined });
    fail('/replies');
    facade.updateDaysToTransfer('1', 5);
    facade.discardChange();
    open('CREATED');
    load();
    expect(days()).toBe(2);
  });

  // The reply without products first empties the families. Loading again replaces it with fresh
  // options, and confirming the unchanged days keeps the placed values, 2 and 0. The earlier
  // global answer does not count for these options, so a new request is due.
  it('takes the place of the options in modify mode, until fresh ones get estimates of their own', () => {
    open('CREATED');
    load();
    facade.initInterrogationGlobalEmployerContributionSimulation();
    request(GLOBAL).flush({ ceilingType: 'MUTUAL_CONTRIBUTION', eligibleProducts: [] });
    facade.updateModifyMode(true);
    facade.initInterrogationReplies();
    request(CURRENT).flush({ items: [reply({ products: [] })] });
    expect(firstProduct()).toBeUndefined();
    load();
    facade.confirmDaysToTransfer();
    expect(firstProduct()?.options.map(({ value }) => value)).toEqual([2, 0]);
    facade.initInterrogationGlobalEmployerContributionSimulation();
    expect(pending(GLOBAL)).toHaveLength(1);
  });

  // Either answer leaves the status unsure and discards the options, so that the form does not
  // open as if no reply existed. After the fresh list the options load without a request for the
  // reply, and the days start at 0.
  it.each([
    ['fails', () => fail(CURRENT)],
    ['is empty', () => request(CURRENT).flush({ items: [] })],
  ])('is no absent one when its answer %s: only the interrogation can say so', (_, answer) => {
    open('CREATED');
    facade.initInterrogationOptions();
    request(OPTIONS).flush(options());
    answer();
    expect(state()).toMatchObject({
      initInterrogationOptionsDone: true,
      cetInterrogationOptions: undefined,
      isStatusUnsure: true,
    });
    facade.initInterrogation();
    expect(state().initInterrogationDone).toBe(false);
    request(LIST).flush({ items: [interrogation()] });
    facade.initInterrogationOptions();
    request(OPTIONS).flush(options());
    expect([days(), pending(CURRENT)]).toEqual([0, []]);
  });
});

// The split starts with 2 days of type 1. The last case also adds up to 2 days but spreads them
// over two types, so comparing the sum alone would wrongly keep the shares.
it.each([
  { name: 'the same days', first: 2, second: 0, kept: 100 },
  { name: 'a day more', first: 3, second: 0, kept: 0 },
  { name: 'as many days of another value', first: 1, second: 1, kept: 0 },
])('keeps $kept percent of the split for $name', ({ first, second, kept }) => {
  open();
  split();
  facade.updateDaysToTransfer('1', first);
  facade.updateDaysToTransfer('2', second);
  facade.confirmDaysToTransfer();
  expect(firstProduct()?.options[0]?.value).toBe(kept);
});

// A failure leaves the 100 in place. The third request is still open when the shares change, and
// it is cancelled, so its answer cannot be stored for a split it was not computed from.
it('keeps the former estimate after a failure, and never takes one for an older split', () => {
  open();
  split();
  compute(100);
  facade.initInterrogationComputedEmployerContributionSimulation();
  fail(COMPUTED);
  expect(estimate()).toBe(100);
  facade.initInterrogationComputedEmployerContributionSimulation();
  share(50, 0);
  expect(pending(COMPUTED)).toEqual([]);
});

it('computes no estimate where the amount cannot be determined', () => {
  open();
  split();
  // split() has already loaded a global estimate; without this reset the next call would not bring
  // the new answer.
  facade.resetGlobalEmployerContributionSimulation();
  facade.initInterrogationGlobalEmployerContributionSimulation();
  request(GLOBAL).flush({
    ceilingType: 'MUTUAL_CONTRIBUTION',
    eligibleProducts: [{ code: 'MUTUAL' }],
    indeterminableAmount: true,
  });
  facade.initInterrogationComputedEmployerContributionSimulation();
  expect(pending(COMPUTED)).toEqual([]);
});

// The scheme is the second line of the first product, and whether it is subscribed decides if that
// line is open. The event stands for a write made outside the facade.
describe('a scheme changed elsewhere', () => {
  const offer = (subscribed: boolean) => {
    const grid = scheme({ subscribed, managementType: 'EXCLUSIVE' });
    return options({ products: [product('PEE', { investmentOptions: [fund('a'), grid] }), product('PER')] });
  };
  const changeScheme = () => TestBed.inject(EventBus).publish('WRITE_ENDED', '/directedSchemes/1');
  const shares = () => firstProduct()?.options.map(({ value }) => value);

  // Opening the line costs nothing: the shares stay 100 and 0, and the estimate stays 100. Closing
  // it takes its 40 away, while the other line keeps 60 and is not raised to fill the gap. The
  // estimate of 90 was for the old split and goes, but the 2 days remain.
  it('renews the options, and takes only the shares on lines that have closed', () => {
    open();
    split(offer(false));
    compute(100);
    changeScheme();
    request(OPTIONS).flush(offer(true));
    expect([shares(), estimate()]).toEqual([[100, 0], 100]);

    share(60, 40);
    compute(90);
    changeScheme();
    request(OPTIONS).flush(offer(false));
    expect([shares(), estimate()]).toEqual([[60, 0], undefined]);
    expect(state().cetInterrogationOptions?.investableDaysTypes[0]?.quantityToTransfer).toBe(2);
  });

  // While options are held, init asks nothing. After the event a failed renewal keeps the split
  // usable but is remembered, so the next init asks again and the scheme's line is no longer
  // hidden.
  it('is asked about again at the next visit when the first answer fails', () => {
    open();
    split(offer(false));
    facade.initInterrogationOptions();
    expect(pending(OPTIONS)).toEqual([]);
    changeScheme();
    fail(OPTIONS);
    expect(shares()).toEqual([100, 0]);
    facade.initInterrogationOptions();
    request(OPTIONS).flush(offer(true));
    expect(firstProduct()?.options[1]?.directedSchemeHide).toBe(false);
  });
});

// With no body to read, the values come from the form: 2 days worth 200, replacing the amount of 1
// that the list had given.
it('holds the days and the value just posted, also when the answer is empty', () => {
  open();
  split();
  facade.postCetInterrogation().subscribe();
  request('/replies').flush(null);
  expect(state().cetInterrogation).toMatchObject({ status: 'CREATED', daysToInvest: 2, amountToInvest: 200 });
});

// The list is asked for again although an interrogation is held, because the post's outcome is
// unknown. If that list fails too, the held interrogation stays and no placeholder replaces it.
// Once a list reports CREATED the doubt is settled and nothing more is asked.
it('asks whether a reply was recorded whose answer got lost', () => {
  open();
  split();
  facade.postCetInterrogation().subscribe({ error: () => undefined });
  request('/replies').flush(null, { status: 504, statusText: 'Lost' });
  facade.initInterrogation();
  fail(LIST);
  expect(state()).toMatchObject({ initInterrogationFailed: false, cetInterrogation: { status: 'ABSENT' } });
  facade.initInterrogation();
  request(LIST).flush({ items: [interrogation({ lastReply: { status: 'CREATED', daysToInvest: 2 } })] });
  expect(state().cetInterrogation).toMatchObject({ status: 'CREATED', daysToInvest: 2 });
  facade.initInterrogation();
  expect(pending(LIST)).toEqual([]);
});

// The first failed post is what allows a list to be requested while an interrogation is held. The
// second post then makes that list outdated whichever way it ends, so it is cancelled and a newer
// one is asked for.
it.each([
  ['recorded', 'CREATED', () => request('/replies').flush(null)],
  ['perhaps recorded', 'ABSENT', () => fail('/replies')],
])('takes no list that was asked for before a reply was %s', (_, status, answer) => {
  open();
  split();
  facade.postCetInterrogation().subscribe({ error: () => undefined });
  fail('/replies');
  facade.initInterrogation();
  const slow = request(LIST);
  facade.postCetInterrogation().subscribe({ error: () => undefined });
  answer();
  expect(slow.cancelled).toBe(true);
  expect(state()).toMatchObject({ initInterrogationDone: true, cetInterrogation: { status } });
  facade.initInterrogation();
  expect(pending(LIST), 'a newer list').toHaveLength(1);
});

// The uncertain post makes the facade ask for the list again. That list has no open interrogation,
// so the options go together with the interrogation they belonged to.
it('drops what was typed for an interrogation that has closed meanwhile', () => {
  open();
  split();
  facade.postCetInterrogation().subscribe({ error: () => undefined });
  fail('/replies');
  facade.initInterrogation();
  request(LIST).flush({ items: [interrogation({ webInterrogationOpened: false })] });
  expect(state()).toMatchObject({ cetInterrogation: undefined, cetInterrogationOptions: undefined });
});

// The unit is set to euros beforehand, to show that the deletion brings it back to percent. The
// amount from the list, the options and the global estimate are cleared as well.
it('starts afresh after a deletion', () => {
  open();
  split();
  facade.updatePlaceContextUnit(ContextUnit.EUR);
  facade.deleteCetInterrogation().subscribe();
  request(CURRENT).flush(null);
  expect(state()).toMatchObject({
    cetInterrogation: { status: 'DELETED', amountToInvest: undefined },
    cetInterrogationOptions: undefined,
    globalEmployerContributionSimulationType: undefined,
    placeContextUnit: ContextUnit.PERCENT,
  });
  expect(state().deletionDate).toBeDefined();
});
