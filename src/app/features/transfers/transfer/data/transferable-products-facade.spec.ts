/*
 * Drives the transfers facade through its store and effects with HTTP faked: a test calls
 * commands, answers the requests they cause and reads what the streams then hold. The facade, the
 * HTTP controller and the list of published failures are renewed before each test. Order matters
 * inside a test, because state that depends on an answer can be read only after that answer is
 * flushed. The cases follow a draft from loading the choice through renewal, simulation, saving
 * and deletion, and end with the reloads shared with reblocking.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import type { Observable } from 'rxjs';
import { EventBus } from '@core/events/event-bus';
import { ContextUnit } from '@core/models/context-unit';
import { provideTestApp } from '@core/testing/test-app';
import { ReblockingFacade } from '../../reblocking/data/reblocking-facade';
import { demand as reblockingRecord } from '../../reblocking/testing/records';
import { availability, demandRecord, issuingOption, issuingPlan } from '../testing/records';
import { TransferableProductsFacade } from './transferable-products-facade';

let facade: TransferableProductsFacade;
let http: HttpTestingController;
let failures: string[];

beforeEach(() => {
  TestBed.configureTestingModule({ providers: provideTestApp({ employeeId: '1204-1' }) });
  facade = TestBed.inject(TransferableProductsFacade);
  http = TestBed.inject(HttpTestingController);
  failures = [];
  const bus = TestBed.inject(EventBus);
  // The two events are told apart because a failed save is expected to raise the first and a
  // failed, non-silent load of the demands the second.
  bus.of('ERROR_POPUP_EVENT').subscribe(() => failures.push('notice'));
  bus.of('ERROR_DATA_UNAVAILABLE_EVENT').subscribe(() => failures.push('unavailable'));
});
// A request that a test neither answers nor matches fails it here, which is how "no further call"
// is checked in several tests. Cancelled requests are exempt.
afterEach(() => http.verify({ ignoreCancelled: true }));

/**
 * Throws unless exactly one open request matches, so each use also proves that nothing was sent
 * twice. The method matters because listing and saving both match "transfers".
 */
const call = (path: string, method = 'GET') =>
  http.expectOne((request) => request.method === method && request.url.includes(path));
const refuse = (path: string, method?: string, status = 500, code = 'OTHER') =>
  call(path, method).flush({ errors: [{ code }] }, { status, statusText: 'Refused' });

/**
 * Object.assign returns `seen` itself, so values and completion that arrive later show up in the
 * result. Read `isOver` from that object: destructuring it would freeze its value at that moment.
 */
function watch<T>(stream: Observable<T>) {
  const seen = { values: [] as T[], isOver: false };
  const subscription = stream.subscribe({
    next: (value) => seen.values.push(value),
    complete: () => (seen.isOver = true),
  });
  return Object.assign(seen, { stop: () => subscription.unsubscribe() });
}
/**
 * Gives what the stream emits synchronously on subscription. Undefined means that it stayed
 * silent, as a filtered stream does, while null is a value the state really holds.
 */
const now = <T>(stream: Observable<T>): T | undefined => {
  const { values, stop } = watch(stream);
  stop();
  return values[0];
};

/**
 * One plan with one option "a", split into the given parts. Without parts the plan is still there.
 */
const choice = (...parts: ReturnType<typeof availability>[]) => ({
  items: [issuingPlan('PEI', issuingOption('a', { availabilities: parts }))],
});

/** 100 € of the 300 € that are available now. */
function prepare(): void {
  // The steps build on each other: options come from the answered load, and the amounts name no
  // product, so one must be selected before them. The first group holds the 300 € part; the 900 €
  // of 2099 stay unselected.
  facade.loadTransferableProductsChoice();
  call('transferableProducts').flush(choice(availability('now', 300), availability('2099-06-01', 900)));
  facade.setSelectedIssuingOptions(
    now(facade.transferableProducts$)?.[0]?.optionsByDetails?.[0]?.options ?? [],
  );
  facade.setSelectedProduct({ id: 'PEE' });
  facade.setSelectedProductAmounts([100]);
}

// Only status and code together make the refusal final; either one alone counts as an ordinary
// failure.
it.each([
  [403, 'TRANSFER_NOT_AVAILABLE', true],
  [403, 'OTHER', false],
  [500, 'TRANSFER_NOT_AVAILABLE', false],
])(
  'after %i %s, nothing can be transferred: %s; any other failure is tried again',
  (status, code, isFinal) => {
    facade.loadTransferableProductsChoice();
    refuse('transferableProducts', 'GET', status, code);
    expect([now(facade.hasNoRemainingTransfer$), now(facade.hasTransferFetchError$)]).toEqual([
      isFinal,
      !isFinal,
    ]);
    // The retry clears the error before its answer arrives. After a final refusal the choice
    // counts as held, so no request goes out. Matching also takes the open request off the list
    // checked after the test.
    facade.loadTransferableProductsChoice();
    expect(now(facade.hasTransferFetchError$)).toBe(false);
    expect(http.match(() => true)).toHaveLength(isFinal ? 0 : 1);
    expect(failures).toEqual([]);
  },
);

it('loads the demands until they are held, silently if asked', () => {
  facade.loadTransfers({ silently: true });
  refuse('transfers');
  facade.loadTransfers();
  refuse('transfers');
  facade.loadTransfers();
  call('transfers').flush({ items: [demandRecord('1')] });
  // The list is held by now, so this call must send nothing; an extra request would fail the final
  // verification. Of the two refusals before, only the second, non-silent one is published.
  facade.loadTransfers();
  expect(now(facade.transfers$)).toHaveLength(1);
  expect(failures).toEqual(['unavailable']);
});

// The selected part is worth 300 € or 3 fund units. In euros 300 are to be placed and 3 is the
// converted figure, in fund units it is the reverse, and in percent 100 stand for 300 €.
it.each([
  [ContextUnit.EUR, 300, 3],
  [ContextUnit.PART, 3, 300],
  [ContextUnit.PERCENT, 100, 300],
])('empties the figures before it counts in %s', (unit, toPlace, converted) => {
  prepare();
  const enteredAtChange: unknown[] = [];
  // The first entry comes from subscribing, when 100 is still typed. The second is read at the
  // moment the unit changes and must be 0 already; setting the unit before emptying the figures
  // would give 100 there.
  facade.selectedUnit$.subscribe(() => enteredAtChange.push(now(facade.totalEntered$)));
  facade.changeUnit({ unit });
  expect(enteredAtChange).toEqual([100, 0]);
  expect([now(facade.totalToPlace$), now(facade.totalToPlaceConverted$)]).toEqual([toPlace, converted]);
});

describe('a draft whose choice is outdated', () => {
  // A zero leaves the available part out altogether instead of offering it with no money. Inside
  // this function the parameter `now` hides the stream helper of the same name.
  const plans = (now: number, ...others: ReturnType<typeof availability>[]) =>
    choice(...(now ? [availability('now', now)] : []), ...others);
  beforeEach(() => {
    prepare();
    // The floor value is typed by the user and is not in the answer, so it has to be carried over
    // to the renewed option.
    facade.setOptionFloorValues(new Map([['a', 30]]));
    TestBed.inject(EventBus).publish('WRITE_ENDED', '/transfers');
  });
  const draft = () => [
    now(facade.selectedIssuingOptions$)?.map(({ selectionId, amount, triggerFloorValue }) => [
      selectionId,
      amount,
      triggerFloorValue,
    ]),
    now(facade.totalEntered$),
  ];

  // The draft has 100 € entered. With 100 left it fits; with 99 the part stays selected at its new
  // amount but the figures return to 0. With 0 the part is missing, and the 2099 part of the same
  // option must not take its place.
  it.each([
    ['keeps the chosen part, with figures that still fit', 100, [[['PEI%a%AVAILABLE', 100, 30]], 100]],
    ['drops figures that no longer fit', 99, [[['PEI%a%AVAILABLE', 99, 30]], 0]],
    ['never takes the whole option for a part that is gone', 0, [[], 0]],
  ])('%s', (_, left, expected) => {
    watch(facade.transferableProducts$);
    call('transferableProducts').flush(plans(left, availability('2099-06-01', 900)));
    expect(draft()).toEqual(expected);
  });

  it('stays as it is when the choice cannot be loaded', () => {
    // A failed load yields an empty product list, which must not be read as "every chosen option
    // is gone".
    const before = draft();
    watch(facade.transferableProducts$);
    refuse('transferableProducts');
    expect([draft(), now(facade.choiceStatus$)]).toEqual([before, 'failed']);
  });
});

it('asks once for all who wait for the choice, and again when a write outdates it meanwhile', () => {
  const readers = [watch(facade.transferableProducts$), watch(facade.transferableProducts$)];
  const outdate = () => TestBed.inject(EventBus).publish('WRITE_ENDED', '/transfers/1');
  const early = call('transferableProducts');
  outdate();
  // The first answer would predate the write, so its request is dropped and a new one replaces it.
  expect(early.cancelled).toBe(true);
  call('transferableProducts').flush(choice());
  outdate();
  call('transferableProducts').flush(choice());
  // Two answers arrived, so each reader has two values. Neither the cancelled request nor the gap
  // after a write reaches them, as the stream filters out a missing choice.
  expect(readers.map(({ values }) => values.length)).toEqual([2, 2]);
});

it('shows no former timeline while a simulation runs or after it failed', () => {
  prepare();
  facade.postTransferEventSimulation();
  const divestment = { status: 'ESTIMATED', issuingInvestmentOption: { label: 'a' } };
  call('transferEventSimulations', 'POST').flush({ transferDate: '2024-03-05', divestment, investments: [] });
  // The three entries give the failing second run something to clear.
  expect(now(facade.timeline$)).toHaveLength(3);
  facade.postTransferEventSimulation();
  refuse('transferEventSimulations', 'POST');
  expect(now(facade.timeline$)).toBeNull();
});

describe('a save', () => {
  it('goes out once, and can be tried again after a failure', () => {
    prepare();
    const first = watch(facade.postOneTransfer());
    // The second subscription comes while the first save is unanswered and must not send another
    // POST; the refusal below accepts exactly one.
    watch(facade.postOneTransfer());
    refuse('transfers', 'POST');
    expect(first).toMatchObject({ values: [], isOver: true });
    expect(failures).toEqual(['notice']);

    // The list has to be held for the new demand to appear in it; an unknown list stays null after
    // a save.
    facade.loadTransfers();
    call('transfers').flush({ items: [] });
    watch(facade.postOneTransfer());
    // The answer to a save carries a single `issuingProduct` where a listed demand has an array,
    // so the record is reshaped. The title and the next valorization are then read from its
    // option.
    const { issuingProducts, ...record } = demandRecord('new');
    const issuingInvestmentOption = { id: 'a', label: 'A', nextValorization: '2024-03-06' };
    call('transfers', 'POST').flush({
      ...record,
      issuingProduct: { ...issuingProducts?.[0], issuingInvestmentOption },
    });
    expect(now(facade.transfers$)).toMatchObject([{ id: 'new', title: 'A' }]);
    expect(now(facade.createdTransfer$)?.nextValorization?.date()).toBe(6);
  });

  it.each([null, {}, { id: 'new' }])(
    'succeeds with the answer %j, and the list is to be loaded again',
    (answer) => {
      // Holding the list first makes the null at the end meaningful: the save dropped it, because
      // these answers cannot be turned into a demand to put at its head.
      facade.loadTransfers();
      call('transfers').flush({ items: [] });
      prepare();
      const save = watch(facade.postOneTransfer());
      call('transfers', 'POST').flush(answer);
      expect(save.values).toHaveLength(1);
      expect([now(facade.transfers$), now(facade.createdTransfer$), failures]).toEqual([null, undefined, []]);
    },
  );

  it('sends nothing without a figure', () => {
    prepare();
    facade.setProductAmounts();
    expect(watch(facade.postOneTransfer())).toMatchObject({ values: [], isOver: true });
  });
});

it('opens and deletes the demand asked for last, never one opened or abandoned before', () => {
  watch(facade.loadTransfer('/A'));
  call('/A').flush(demandRecord('A'));
  // Unsubscribing at once runs the finalizer of `loadTransfer`, which cancels the request.
  watch(facade.loadTransfer('/abandoned')).stop();
  expect(call('/abandoned').cancelled).toBe(true);
  const opening = watch(facade.loadTransfer('/B'));
  call('/B').flush(demandRecord('B'));
  expect(opening.values).toMatchObject([{ id: 'B' }]);

  watch(facade.deleteSelectedTransfer());
  call('/transfers/B', 'DELETE').flush(null);
  expect(now(facade.showDeletionAlert$)).toBe(true);
  // The deletion left no demand selected, so a second one completes without a value and sends
  // nothing.
  expect(watch(facade.deleteSelectedTransfer())).toMatchObject({ values: [], isOver: true });
});

it('loads what can be moved again after a change of scheme, and once per demand of either kind', () => {
  const reblocking = TestBed.inject(ReblockingFacade);
  // Asks for both choices and returns how many requests each caused, transfers first. All are
  // answered, so an immediate second round gives [0, 0].
  const loads = (): number[] => {
    facade.loadTransferableProductsChoice();
    reblocking.initRelockableIssuingInvestmentOptions();
    return ['transferableProducts', 'relockableIssuingInvestmentOptions'].map((path) => {
      const requests = http.match(({ url }) => url.includes(path));
      for (const request of requests) request.flush({ items: [] });
      return requests.length;
    });
  };
  expect([loads(), loads()]).toEqual([
    [1, 1],
    [0, 0],
  ]);

  // A scheme change outdates the transfer choice alone, whereas deleting a demand of either kind
  // below outdates both.
  TestBed.inject(EventBus).publish('WRITE_ENDED', '/directedSchemes/1');
  expect(loads()).toEqual([1, 0]);

  watch(reblocking.loadRelockingInvestment('/R'));
  call('/R').flush(reblockingRecord('R'));
  watch(reblocking.deleteCurrentReblockingInvestment());
  call('relockingInvestments/R', 'DELETE').flush(null);
  expect(loads()).toEqual([1, 1]);

  watch(facade.loadTransfer('/T'));
  call('/T').flush(demandRecord('T'));
  watch(facade.deleteSelectedTransfer());
  call('/transfers/T', 'DELETE').flush(null);
  expect(loads()).toEqual([1, 1]);
});
