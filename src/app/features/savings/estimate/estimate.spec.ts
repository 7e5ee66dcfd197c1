/*
 * Checks the estimate from two ends. The list tests put savings into the store, render the card
 * list and compare the items that it leaves in the estimate store, so they cover the builder
 * together with the component. The table tests call the pure functions of the tax table directly,
 * without rendering.
 */
import { TestBed } from '@angular/core/testing';
import type { SavingsInformation, SavingsProduct } from '@core/models/saving';
import { provideTestApp, render } from '@core/testing/test-app';
import { SavingStore } from '../data/saving-store';
import { blockedAccount, compartment, euros, fund, plan, savingOf, voluntary } from '../testing/records';
import { buildTaxTable, narrowColumnWidth, splitSpans } from './builders/tax-table';
import { SavingEstimateMobile } from './components/saving-estimate-mobile';
import { SavingEstimateStore } from './data/saving-estimate-store';
import { createSavingEstimateItem, type SavingEstimateItemType } from './models/saving-estimate';

beforeEach(() => TestBed.configureTestingModule({ providers: [provideTestApp()] }));

describe('the estimate list', () => {
  // The savings must be in the store before the render, because the component builds its items
  // once, on init. The items are then read from the estimate store and not from the page.
  async function listOf(plans: SavingsProduct[], information: SavingsInformation = {}) {
    TestBed.inject(SavingStore).patchState({ saving: savingOf(plans, information) });
    const { element } = await render(SavingEstimateMobile);
    return { items: TestBed.inject(SavingEstimateStore).state.items, element };
  }
  const net = (value: number) => ({ amountAfterTaxesContribution: euros(value) });
  // Each compartment holds a different amount, so a sum shows which ones went into it. The version
  // decides whether the 40 counts.
  const per = (version: number) =>
    plan('PERCO', [], {
      version,
      compartments: [
        compartment('EMPLOYEE_SAVINGS', fund(1, 100.1)),
        compartment('COMPULSORY_CONTRIBUTIONS', fund(1, 1000)),
        voluntary(
          compartment('ALLOWABLE_PAYMENTS', fund(1, 200.2)),
          compartment('PERCO_INVESTMENTS', fund(1, 40)),
        ),
      ],
    });

  // In floating point 0.1 + 0.2 is 0.30000000000000004, so the expected 0.3 holds only if the sum
  // is rounded. In the second case one plan lacks a net amount, and the total is then undefined
  // and not a partial 0.1.
  it.each([
    [net(0.2), { value: 0.3, currencyCode: ' EUR' }],
    [{}, undefined],
  ])('sums company plans, the second with %j', async (second, netAmount) => {
    const { items } = await listOf([
      plan('PEE', [fund(1, 1)], net(0.1)),
      plan('RSP', [blockedAccount(2)], second),
    ]);
    expect(items).toMatchObject([
      { plan: 'pee-ccb', showAmounts: true, grossAmount: { value: 3 }, netAmount },
    ]);
  });

  // Version 2 counts the former PERCO money: 100.1 + 200.2 + 40 = 340.3; version 1 leaves out the
  // 40 and gives 300.3. The compulsory 1000 is added for an accident but not for a residence,
  // hence 1340.3 and 1300.3.
  it.each([
    [2, 340.3, 1340.3, true],
    [1, 300.3, 1300.3, false],
  ])('has three items for a PER of version %i', async (version, residence, accident, hasPercoInvestments) => {
    const { items } = await listOf([plan('PEE'), per(version)], { hasPER: true, incomeTaxesRate: 12.8 });
    expect(items).toMatchObject([
      { type: 'pee', plan: 'pee', showAmounts: false },
      { type: 'percol-residence', grossAmount: { value: residence }, singleContributionRate: 12.8 },
      { type: 'percol-life-accident', grossAmount: { value: accident }, hasPercoInvestments },
      { type: 'percol-rent', compulsoryContributionsAmount: { value: 1000 } },
    ]);
  });

  // The same plan gives the old item with hasOldVersion and nothing without a flag. The note
  // appears through the 17.2 rate, not through the items.
  it.each<[SavingsInformation, string[], boolean]>([
    [{ hasOldVersion: true, socialContributionsRate: 17.2 }, ['perco'], true],
    [{}, [], false],
  ])('lists for an old plan with %j the items %j', async (information, types, linksToRates) => {
    const { items, element } = await listOf([per(1)], information);
    expect(items?.map(({ type }) => type)).toEqual(types);
    expect(!!element.querySelector('app-archive-taxes-note')).toBe(linksToRates);
  });
});

// The widths in each case add up to 100, so a phone's row is always filled: the active column
// takes 80 and its neighbours share the other 20.
describe('the tax table', () => {
  it.each([
    [3, 1, [80, 20, 0]],
    [3, 2, [10, 80, 10]],
    [3, 3, [0, 20, 80]],
    [4, 3, [0, 10, 80, 10]],
    [4, 4, [0, 0, 20, 80]],
  ])('shares a phone among %i columns with column %i active', (count, active, widths) => {
    expect(widths.map((_, index) => narrowColumnWidth(index + 1, active, count))).toEqual(widths);
  });

  // Each string names the levies of one column from top to bottom. With 0 euro the fourth column
  // is gone, and the annuity block that spans columns 3 and 4 is cut down to column 3.
  it.each<[SavingEstimateItemType, number, string[]]>([
    [
      'percol-residence',
      1,
      ['gains-social', 'tax gains-social gains-forfait', 'gains-social gains-forfait', 'excluded'],
    ],
    ['percol-life-accident', 0, ['gains-social', 'gains-social', 'gains-social']],
    ['percol-rent', 1, ['rent-paid', 'rent-paid', 'rent-free', 'rent-free']],
    ['percol-rent', 0, ['rent-paid', 'rent-paid', 'rent-free']],
  ])(
    'names for %s with %i euro of compulsory payments the levies of each column',
    (type, compulsory, levies) => {
      const item = createSavingEstimateItem({
        type,
        plan: 'percol',
        compulsoryContributionsAmount: euros(compulsory),
      });
      const { rows, numColumns } = buildTaxTable(item);
      // Leaves lines, arrows and the closing net block out, as none of them is a levy. Split spans
      // let a block count for each column that it covers.
      const cells = rows
        .flatMap(splitSpans)
        .filter(({ kind, tone }) => kind === 'excluded' || (tone && tone !== 'net'));
      const leviesOf = (index: number) =>
        cells
          .filter(({ column }) => column === index + 1)
          .map(({ text, kind }) => text?.split('.').at(-1) ?? kind)
          .join(' ');
      expect(Array.from({ length: numColumns }, (_, index) => leviesOf(index))).toEqual(levies);
      // A set with one size means that each row fills the table exactly; a gap or an overlap in
      // one row would add a second length.
      expect(new Set(rows.map((row) => splitSpans(row).length))).toEqual(new Set([numColumns]));
    },
  );
});
