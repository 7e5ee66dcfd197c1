/*
 * Tests the timeline of a transfer demand and the request that simulates one. The clock stands at
 * 20 March 2024, so the dates of a case decide what lies before and after today. Timelines are
 * compared as short strings of date and label, which keeps the order of the steps easy to read.
 */
import { TestBed } from '@angular/core/testing';
import type { TransferStep } from '@core/models/transfer';
import { provideTestApp } from '@core/testing/test-app';
import { demandRecord } from '../transfer/testing/records';
import { TransferTimelineFactory } from './transfer-timeline-factory';

/**
 * Short texts, each different, so that a label shows which key was used; "?" marks an estimated
 * date.
 */
const timeline = {
  'saved-demand': 'saved',
  'today-rafter': { 'date-label': 'today' },
  divestment: 'sell {{label}}',
  'divestment-floor-value': 'wait for {{label}}',
  'reinvest-one': 'buy {{label}}',
  'reinvest-multiple': 'buy several',
  'estimated-date': '?',
  'no-date': 'some day',
};
/**
 * The day is not padded, so it needs two digits.
 */
const done = (day: number): TransferStep => ({ date: `2024-03-${day}`, status: 'EXECUTED' });
/**
 * Without a day the step is estimated but undated.
 */
const planned = (day?: number): TransferStep => ({
  date: day ? `2024-03-${day}` : undefined,
  status: 'ESTIMATED',
});

let factory: TransferTimelineFactory;
beforeEach(() => {
  // Months count from 0, so 2 is March. Only Date is faked; timers and promises run as usual.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2024, 2, 20, 15) });
  TestBed.configureTestingModule({ providers: provideTestApp({ texts: [{ component: { timeline } }] }) });
  factory = TestBed.inject(TransferTimelineFactory);
});
// Gives the real clock back, so the fixed date does not leak into other tests.
afterEach(() => vi.useRealTimers());

/**
 * The changes go into a standard demand, which supplies what a case leaves out, such as the saving
 * date of 5 March and the names money and bonds. The result is undefined where no timeline can be
 * built.
 */
const raftersOf = (changes: Parameters<typeof demandRecord>[1]) =>
  factory.buildTimelineRafters(factory.buildTimelineMultipleIssuingOptions(demandRecord('1', changes)));

// Each case holds a name, the changes and the expected steps. In the one invested in steps, the
// two executed purchases of a on the 20th become a single "buy a", while b and c, estimated for
// that same day, share "buy several". Done and estimated purchases thus stay apart even on one
// date.
it.each<[string, Parameters<typeof raftersOf>[0], string[] | undefined]>([
  [
    'saved and sold today',
    { date: '2024-03-20', from: [{ divestment: planned(20) }], into: [{ investment: planned(22) }] },
    ['today: saved', '20/03/2024 ?: sell money', '22/03/2024 ?: buy bonds'],
  ],
  [
    'sold yesterday',
    { from: [{ divestment: done(19) }], into: [{ investment: planned(21) }] },
    ['05/03/2024: saved', '19/03/2024: sell money', 'today', '21/03/2024 ?: buy bonds'],
  ],
  [
    'all done, in a fund with markup in its name',
    { from: [{ divestment: done(11) }], into: [{ label: 'A<b>', investment: done(12) }] },
    ['05/03/2024: saved', '11/03/2024: sell money', '12/03/2024: buy A&lt;b&gt;', 'today'],
  ],
  [
    'waiting for a floor value of 0',
    { from: [{ floorValue: 0, divestment: planned() }], into: [] },
    ['05/03/2024: saved', 'today', 'some day: wait for money'],
  ],
  [
    'invested in steps: by date, done before estimated, undated last',
    {
      from: [{ divestment: done(11) }],
      into: [
        { label: 'd', investment: planned() },
        { label: 'b', investment: planned(20) },
        { label: 'a', investment: done(20) },
        { label: 'c', investment: planned(20) },
        { label: 'a', investment: done(20) },
      ],
    },
    [
      '05/03/2024: saved',
      '11/03/2024: sell money',
      'today',
      '20/03/2024: buy a',
      '20/03/2024 ?: buy several',
      'some day: buy d',
    ],
  ],
  ['without a sale', {}, undefined],
  ['from two options', { from: [{ divestment: done(11) }, { divestment: done(11) }] }, undefined],
])('tells the steps of a demand %s', (_, demand, steps) => {
  // A step without a label is reduced to its date, as in "today", and a missing timeline stays
  // undefined for the comparison.
  expect(
    raftersOf(demand)?.map(({ rafterDate, label }) => [rafterDate, label].filter(Boolean).join(': ')),
  ).toEqual(steps);
});

it('ticks what is done, and lists the funds of a shared step', () => {
  const into = ['a', 'b'].map((label) => ({ label, investment: planned(21) }));
  // Leaves out the saved step, which comes first. The purchases of a and b fall on the same
  // estimated day, so they form the one last step, with both names in its list.
  expect(raftersOf({ from: [{ divestment: done(19) }], into })?.slice(1)).toMatchObject([
    { chipIcon: 'check', isActualOrPast: true, isLastRafter: false },
    { isTodayRafter: true },
    { chipIcon: 'none', isActualOrPast: false, isLastRafter: true, itemList: { itemList: ['a', 'b'] } },
  ]);
});

it('simulates one option with every filled fund, and without figures', () => {
  const option = {
    id: 'a',
    productId: 'PEE',
    simulationTransferType: 'RELOCKIN',
    triggerFloorValue: 30,
  } as const;
  const products = [
    { id: 'PEI', value: 0, options: [{ id: 'x', value: 0 }] },
    {
      id: 'PER',
      value: 5,
      options: [
        { id: 'y', value: 0 },
        { id: 'z', value: 5 },
      ],
    },
  ];
  // PEI disappears because its only fund has 0, and of PER only z remains, without its 5. The
  // floor value comes from triggerFloorValue, the date from the fixed clock.
  expect(factory.buildPostTransferEventSimulation([option], products)).toEqual({
    issuingProduct: { id: 'PEE', issuingInvestmentOption: { id: 'a', floorValue: 30 } },
    receivingProducts: [{ id: 'PER', receivingInvestmentOptions: [{ id: 'z' }] }],
    date: '2024-03-20',
    transferType: 'RELOCKIN',
  });
  // There is nothing to simulate with two issuing options or with no receiving product.
  expect(factory.buildPostTransferEventSimulation([option, option], products)).toBeNull();
  expect(factory.buildPostTransferEventSimulation([option], [])).toBeNull();
});
