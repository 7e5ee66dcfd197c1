/*
 * Runs sample savings through the donut builder and compares the slices, colours, tooltip and
 * total it returns. The helpers make euro amounts, products and savings with as few fields as the
 * builder reads, and a new builder is injected before each test. Most cases go through both donuts
 * at once, so one set of items shows the grouping by product next to the grouping by manager.
 */
import { TestBed } from '@angular/core/testing';
import type { AggregatedProduct, AggregatedSavings } from '@core/models/saving';
import { provideTestApp } from '@core/testing/test-app';
import { AggregatorDonutViewModel } from './aggregator-donut-view-model';

const euros = (value: number) => ({ value, currencyCode: 'EUR' });

/**
 * Without the last argument the locked amount stays undefined, which the builder counts as 0.
 */
const held = (code: string, total: number, manager = 'M', lockedIn?: number): AggregatedProduct => ({
  code: code as AggregatedProduct['code'],
  displayableCode: code,
  displayableLabel: code,
  family: 'PEE',
  source: 'BI',
  accountManagerCompany: { id: manager, label: manager },
  amounts: { total: euros(total), lockedIn: lockedIn === undefined ? undefined : euros(lockedIn) },
});
const savings = (...items: AggregatedProduct[]): AggregatedSavings => ({ items });

let builder: AggregatorDonutViewModel;
beforeEach(() => {
  TestBed.configureTestingModule({ providers: [provideTestApp()] });
  builder = TestBed.inject(AggregatorDonutViewModel);
});

/**
 * Gives one list of name and amount pairs per donut, products first and managers second, or
 * undefined where the donut is null.
 */
const slicesOf = (items: AggregatedProduct[]) =>
  builder
    .buildAggregatorDonuts(savings(...items))
    .map(({ donut }) => donut?.datas.map(({ libelle, amount }) => [libelle, amount]));

// Expecting exactly 0.3 from 0.1 and 0.2 rules out plain floating-point addition. Products keep
// the order of the input, while managers go by falling amount and, at 5 each, by name.
it.each([
  ['one code', [held('PEE', 0.1), held('PEE', 0.2)], [['PEE', 0.3]], [['M', 0.3]]],
  [
    'two managers with one amount',
    [held('PER', 5, 'B'), held('PEE', 5, 'A'), held('RSP', 9, 'C')],
    [
      ['PER', 5],
      ['PEE', 5],
      ['RSP', 9],
    ],
    [
      ['C', 9],
      ['A', 5],
      ['B', 5],
    ],
  ],
  [
    'shares still being acquired',
    [held('ACTIONNARIAT_DIRECT', 100, 'M', 30), held('PEE', 100, 'M', 30)],
    [
      ['ACTIONNARIAT_DIRECT', 70],
      ['PEE', 100],
    ],
    [['M', 170]],
  ],
  ['only such shares', [held('ACTIONNARIAT_DIRECT', 30, 'M', 30)], undefined, undefined],
  ['nothing', [], undefined, undefined],
])('draws %s', (_, items, byProduct, byAccountManager) => {
  expect(slicesOf(items)).toEqual([byProduct, byAccountManager]);
});

// The eleventh code has index 10, and 10 modulo 10 colours is 0, the colour of the first.
it('starts the palette again after ten colours', () => {
  const codes = 'ABCDEFGHIJK'.split('').map((code) => held(code, 1));
  const colours = builder.buildAssetsGroupByProductDonut(savings(...codes))?.datas.map(({ color }) => color);
  expect(new Set(colours).size).toBe(10);
  expect(colours?.[10]).toBe(colours?.[0]);
});

// The name has to be put in capitals before it is escaped, or the entities would become capitals
// as well.
it('escapes names in the tooltip', () => {
  const donut = builder.buildAssetsGroupByAccountManagerDonut(savings(held('PEE', 1, 'r&d <b>')));
  expect(donut?.datas[0]?.tooltip).toContain('R&amp;D &lt;B&gt;');
});

// 200.3 less 30.1 gives 170.2. The 50 locked in the other product stays in, as only direct shares
// are reduced.
it('leaves shares still being acquired out of the total', () => {
  const items = [held('ACTIONNARIAT_DIRECT', 100, 'M', 30.1), held('PEE', 100, 'M', 50)];
  const amounts = { total: euros(200.3), gainsOrLosses: euros(0) };
  expect(builder.buildAggregatedSavingDetail({ items, additionalInformation: { amounts } })).toMatchObject({
    aggregated: true,
    amount: 170.2,
    gainsOrLossesAmount: 0,
  });
});
