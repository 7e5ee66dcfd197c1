/*
 * Checks the evolution of the savings from raw records up to what the chart shows. The first group
 * feeds records and movements to the builder, the second passes the built detail to
 * `EvolutionView` and reads its signals, and the last test runs the facade and its store against
 * fake HTTP answers. They share a clock that stands at 15 March 2026, on which the expected bands
 * and start dates depend.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom, of } from 'rxjs';
import { DateHelper } from '@core/helpers/date-helper';
import type { MovementsOfDay, SavingsEvolutionPoint } from '@core/models/saving';
import { provideTestApp } from '@core/testing/test-app';
import { SavingStore } from '../data/saving-store';
import { euros, plan, savingOf } from '../testing/records';
import { SavingEvolutionViewModel } from './builders/saving-evolution-view-model';
import { EvolutionView } from './data/evolution-view';
import { SavingEvolutionFacade } from './data/saving-evolution-facade';

type Movement = NonNullable<MovementsOfDay['accountMovements']>[number];

/**
 * The total of 99 differs on purpose from the sum of the amounts, so a test can tell which of the
 * two was used.
 */
const record = (valueDate: string, amounts: Record<string, number> = { PEE: 1 }): SavingsEvolutionPoint => ({
  valueDate,
  savingsAmount: 99,
  savingsPerProduct: Object.entries(amounts).map(([productCode, savingsAmount]) => ({
    productCode,
    displayableProductCode: '',
    savingsAmount,
  })),
});
/**
 * By default a voluntary payment with a requesting date; `fields` overrides what a case needs,
 * such as the nature or the origin.
 */
const movement = (productCode: string, value: number, fields: Partial<Movement> = {}): Movement => ({
  product: { productCode, displayableProductCode: productCode },
  natureCode: 'VER',
  originFamily: 'VVO',
  type: 'FUND',
  amount: euros(value),
  requestingDate: '2026-01-02',
  ...fields,
});
const build = (codes: string[], records: SavingsEvolutionPoint[], groups?: MovementsOfDay[]) =>
  TestBed.inject(SavingEvolutionViewModel).buildSavingEvolution(
    savingOf(codes.map((code) => plan(code))),
    records,
    undefined,
    groups,
  );
/**
 * The first point found across the bands, oldest band first; undefined when no record was kept.
 */
const pointOf = (...args: Parameters<typeof build>) =>
  build(...args)?.series.flatMap(({ points }) => points)[0];

const texts = [{ component: { common: { 'month-range': '{{start}} to {{end}}' } } }];

beforeEach(() => {
  // The month index starts at 0, so 2 is March. Only `Date` is faked; timers and promises run as
  // usual.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 2, 15, 10) });
  TestBed.configureTestingModule({ providers: [provideTestApp({ employeeId: '1', texts }), EvolutionView] });
});
afterEach(() => vi.useRealTimers());

describe('SavingEvolutionViewModel', () => {
  // The edges are whole months at both ends: 2021-01-31 is too old and 2021-02-01 is the first day
  // kept, while 2026-03-31 still counts and 2026-04-01 does not. A day later in the current month
  // lands in the oldest band. 30 February is no real day and is dropped.
  it.each([
    ['2021-01-31', undefined],
    ['2021-02-01', 'five'],
    ['2024-03-15', 'three'],
    ['2025-04-15', 'one'],
    ['2026-01-01', 'start'],
    ['2026-03-31', 'five'],
    ['2026-04-01', undefined],
    ['2026-02-30', undefined],
  ])('puts %s into the band %s', (day, band) => {
    expect(build(['PEE'], [record(day)])?.series.find(({ points }) => points.length)?.rangeKey).toBe(band);
  });

  it('takes the total from the record for one kind of plan, else from the sum', () => {
    const records = [record('2026-01-05', { PERCO: 0.1, PEE: 0.2 })];
    expect(pointOf(['PEE', 'PEE'], records)).toEqual({
      date: DateHelper.createDate('2026-01-05'),
      total: 99,
    });
    // In floating point 0.1 + 0.2 gives 0.30000000000000004, so `toBe(0.3)` also proves that the
    // sum is rounded.
    expect(pointOf(['PEE', 'PERCO'], records)?.total).toBe(0.3);
    // The records are given twice, yet each code is listed once.
    expect(build(['PEE', 'PERCO'], [...records, ...records])).toMatchObject({
      enterpriseProducts: ['PEE'],
      retirementProducts: ['PERCO'],
    });
  });

  it('adds up the products that are shown under one code', () => {
    const shared = record('2026-01-05', { PEI: 0.4, PER: 0.1, PERCO: 0.2 });
    // Skips PEI, so PER and PERCO are both shown as PER and give 0.1 + 0.2 = 0.3.
    for (const entry of (shared.savingsPerProduct ?? []).slice(1)) entry.displayableProductCode = 'PER';
    expect(pointOf(['PEI', 'PER'], [shared])?.products).toEqual(
      new Map([
        ['PEI', 0.4],
        ['PER', 0.3],
      ]),
    );
  });

  // An empty list means that the day has movements but none for this plan; undefined means that no
  // group has the date of the point. The flag in each pair tells whether a requesting date was
  // kept, which holds for the voluntary payment of 7 alone.
  it.each<[string, string, [number, boolean][] | undefined]>([
    [
      'PEE',
      '2026-01-05',
      [
        [-3, false],
        [2, false],
        [7, true],
      ],
    ],
    ['PERCO', '2026-01-05', []],
    ['PEE', '2026-01-06', undefined],
  ])('keeps for a %s the labelled movements of %s', (code, date, expected) => {
    // The fourth movement, worth 4, has a nature without a label and must disappear. The others
    // are expected as -3, 2, 7, not in the order given here.
    const accountMovements = [
      movement('PEE', 7),
      movement('RSP', 2, { originFamily: 'INT' }),
      movement('PEE', -3, { natureCode: 'RGT' }),
      movement('PEE', 4, { natureCode: 'OTHER', originFamily: 'REV' }),
    ];
    const { movements } = pointOf([code], [record('2026-01-05')], [{ date, accountMovements }]) ?? {};
    expect(movements?.map(({ value, requestingDate }) => [value, !!requestingDate])).toEqual(expected);
  });
});

describe('EvolutionView', () => {
  function viewOf(...days: string[]) {
    const view = TestBed.inject(EvolutionView);
    view.initialise(
      build(
        ['PEE'],
        days.map((day) => record(day)),
      ),
    );
    // `shown` is a function, so each call reads the chart as it is after the latest action.
    return { view, shown: () => view.graphModel().map(({ date }) => DateHelper.formatYYYYMMDD(date)) };
  }

  // One year is selected even where only `start` is offered, as a point of February 2026 also lies
  // within the last year. With a single point from 2022 the choice moves to five years, and
  // without points only the range is left.
  it.each([
    [['2026-02-02'], ['start', 'range'], false, 'one'],
    [['2024-09-02', '2025-09-02'], ['one', 'three', 'range'], true, 'one'],
    [['2022-02-02'], ['five', 'range'], false, 'five'],
    [[], ['range'], false, 'range'],
  ])('offers for %j the periods %j', (days, periods, hasControls, selected) => {
    const { view } = viewOf(...days);
    expect([view.dateUnitToggleList(), view.dateUnitDisplay(), view.selectedValue()]).toEqual([
      periods,
      hasControls,
      selected,
    ]);
  });

  // Going by the 2026-03-31 case above, a later day of this month sits in the oldest band. Joining
  // the bands in order would draw 2026-03-16 before 2026-02-02, so the points have to be sorted by
  // date.
  it('draws a point dated after now last', () => {
    const days = ['2022-02-02', '2026-02-02', '2026-03-16'];
    const { view, shown } = viewOf(...days);
    view.onUnitToggleChange('five');
    expect(shown()).toEqual(days);
  });

  it('is emptied by a range without points, and shows one year again without it', () => {
    const { view, shown } = viewOf('2024-02-02', '2026-02-02');
    view.onUnitToggleChange('range');
    view.onDateChanged({
      startDate: DateHelper.createDate('2025-01-01'),
      endDate: DateHelper.createDate('2025-03-31'),
    });
    expect(shown()).toEqual([]);
    expect(view.dateRangeChipInfo()).toBe('Jan 2025 to Mar 2025');
    view.removeRange();
    // The toggle stays on `range` although the chart is back to one year, which leaves out the
    // point of 2024.
    expect([shown(), view.selectedValue()]).toEqual([['2026-02-02'], 'range']);
  });
});

it('loads five years until a list has come, also when the movements fail, and then gives them to the home page', async () => {
  const http = TestBed.inject(HttpTestingController);
  const facade = TestBed.inject(SavingEvolutionFacade);
  const saving = savingOf([plan('PEE')]);
  // The savings come from this spy, so only the history and the movements reach the HTTP mock.
  vi.spyOn(TestBed.inject(SavingStore), 'getSaving').mockReturnValue(of(saving));
  const movements = () => http.expectOne(({ url }) => /movements/i.test(url));
  const history = (from: string) =>
    http.expectOne(({ urlWithParams }) => urlWithParams.includes(`fromDate=${from}`));

  // The failing movements make the whole one-year load fail, but its history is already held by
  // then. The empty handler keeps RxJS from reporting an unhandled error.
  facade.loadLastYear(saving).subscribe({ error: () => undefined });
  history('2025-03-15').flush({ items: [record('2026-02-02')] });
  movements().flush(null, { status: 500, statusText: 'Down' });

  // The new request from 2021-03-15 proves that the held year was cleared. Both answers come
  // without a list, so this load must not count as done.
  facade.loadFiveYears().subscribe();
  movements().flush({});
  history('2021-03-15').flush({});
  // `firstValueFrom` subscribes at once, so the requests are open before the next lines answer
  // them.
  const loaded = firstValueFrom(facade.loadFiveYears());
  movements().flush(null, { status: 500, statusText: 'Down' });
  history('2021-03-15').flush({ items: [record('2022-02-02')] });
  expect((await loaded)?.series[0]?.points).toHaveLength(1);
  // `toBe` asks for the very same object: the detail was held, not built again.
  expect(await firstValueFrom(facade.loadFiveYears())).toBe(await loaded);

  // Only the movements are requested, as their last load failed. The history is the held one of
  // five years, so the oldest band still has its point of 2022; `verify` would fail on any further
  // open request.
  const atHome = firstValueFrom(facade.loadLastYear(saving));
  movements().flush({ items: [] });
  expect((await atHome)?.series[0]?.points).toHaveLength(1);
  http.verify();
});
