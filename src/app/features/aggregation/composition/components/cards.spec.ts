/*
 * Renders the cards with a small set of texts and reads back the rows a user would see. Most tests
 * compare whole lists of rows, so an extra row fails as surely as an absent one. The cases centre
 * on when a row is left out: by product family, by product code, by unit, or because a value is
 * unknown and not merely 0.
 */
import { TestBed } from '@angular/core/testing';
import { provideTestApp, render } from '@core/testing/test-app';
import { createFundByFcp, type FundByFcp } from '@features/funds/public';
import type { AggregatedCompanyAssetsComposition } from '../models/composition';
import { AggregatedShareholdingAssetsComposition } from './aggregated-shareholding-assets-composition';
import { CompanyProductInformationCardComponent } from './company-product-information-card-component';
import { InvestmentCardComponent } from './investment-card-component';
import { TotalAndGainsOrLossesCardComponent } from './total-and-gains-or-losses-card-component';

/**
 * Units begin with a space because they follow the number directly, as in 10.00 €. Gain and loss
 * have different texts, so the expected rows also prove which of the two was chosen.
 */
const TEXTS = {
  component: {
    common: { devise: ' €', part: ' units', 'estimated-gain': 'gain', 'estimated-loss': 'loss' },
    aggregator: {
      'total-amount': 'total',
      'assets-composition': {
        card: {
          'savings-label': 'savings',
          'shareholding-label': 'shares',
          'available-label': 'available',
          'acquired-titles': 'acquired',
          'retirement-label': 'at retirement',
        },
      },
    },
  },
};

beforeEach(() => {
  TestBed.configureTestingModule({ providers: [provideTestApp({ texts: [TEXTS] })] });
});

/**
 * Joins the cells of each row with a colon, giving for example "savings: 10.00 €". Only direct
 * children of the list count as rows.
 */
const rowsOf = (element: HTMLElement): string[] =>
  [...element.querySelectorAll('dl > div')].map((row) =>
    [...row.children].map((cell) => cell.textContent.trim()).join(': '),
  );

/**
 * A plan with all three amounts and no lines, which the cases below vary. Its gain is negative,
 * hence the loss row in the first case.
 */
const PLAN: AggregatedCompanyAssetsComposition = {
  amounts: { total: { value: 10 }, available: { value: 4 }, gainsOrLosses: { value: -1 } },
  productFamily: 'PEE',
  productSource: 'BI',
  productCode: 'PEE',
  funds: [],
  availableShareHoldingFunds: [],
  blockedShareHoldingFunds: [],
};

// A retirement plan trades its available row for the retirement note, and needs an available
// amount for that note: without amounts it has neither. The insurer's contract drops the gain row
// although the plan has a gain. For shares, an available amount of 0 still makes a row.
it.each<[string, Partial<AggregatedCompanyAssetsComposition>, string[], isForRetirement?: boolean]>([
  ['a plan', {}, ['savings: 10.00 €', 'loss: -1.00 €', 'available: 4.00 €']],
  ['a retirement plan', { productFamily: 'PER' }, ['savings: 10.00 €', 'loss: -1.00 €'], true],
  ['an insurer’s contract', { productCode: 'ARTICLE83' }, ['savings: 10.00 €', 'available: 4.00 €']],
  [
    'shares',
    { productCode: 'ACTIONNARIAT_DIRECT', amounts: { total: { value: 10 }, available: { value: 0 } } },
    ['shares: 10.00 €', 'acquired: 0.00 €'],
  ],
  ['a retirement plan without amounts', { productFamily: 'PER', amounts: {} }, []],
])('the company card of %s has its own rows', async (_, fields, rows, isForRetirement = false) => {
  // The spread is shallow, so a case that gives amounts replaces them all. That is why the shares
  // case has no gain row.
  const companyProduct = { ...PLAN, ...fields };
  const { element } = await render(CompanyProductInformationCardComponent, { companyProduct });
  expect(rowsOf(element)).toEqual(rows);
  expect(element.textContent.includes('at retirement')).toBe(isForRetirement);
});

// A single blocked line is enough for the button. Its content does not matter, since the card
// looks only at the lengths of the three lists.
it('the company card leads nowhere without funds or shares', async () => {
  const buttons = async (blockedShareHoldingFunds: FundByFcp[]) => {
    const companyProduct = { ...PLAN, blockedShareHoldingFunds };
    const { element } = await render(CompanyProductInformationCardComponent, { companyProduct });
    return element.querySelectorAll('app-button').length;
  };
  expect(await buttons([])).toBe(0);
  expect(await buttons([createFundByFcp({ id: 0, title: '' })])).toBe(1);
});

// Null stands for unknown and removes the row, whereas 0 is a known result and is worded as a
// gain.
it('a gain of 0 has a row, an unknown one has none', async () => {
  const rows = async (gainsOrLosses: number | null) =>
    rowsOf(
      (await render(TotalAndGainsOrLossesCardComponent, { title: '', total: 10, gainsOrLosses })).element,
    );
  expect(await rows(0)).toEqual(['total: 10.00 €', 'gain: 0.00 €']);
  expect(await rows(null)).toEqual(['total: 10.00 €']);
});

// The fund does have a gain of 2, but with units chosen just the share count remains, written with
// five decimals. The pattern is tied to the end of the row and leaves the label open.
it('a fund in units has no gain', async () => {
  const fund = { title: '', total: 10, gainsOrLosses: 2, shares: 5, unit: 'component.common.part' };
  const { element } = await render(InvestmentCardComponent, fund);
  expect(rowsOf(element)).toEqual([expect.stringMatching(/: 5\.00000 units$/)]);
});

// The last two cases differ only in the blocked flag, which shows that the flag and not the date
// alone brings the fourth value. The first has neither a count nor a unit value and falls back to
// 1 and 0.00 €.
it.each<[Partial<FundByFcp>, string[]]>([
  [{ amount: 10, shares: undefined }, ['1', '0.00 €', '10.00 €']],
  [
    { amount: 10, shares: 5, valuePart: { amount: 2 }, availabilityDate: '2030-06-30' },
    ['5', '2.00 €', '10.00 €'],
  ],
  [
    { amount: 10, shares: 5, valuePart: { amount: 2 }, availabilityDate: '2030-06-30', isBlocked: true },
    ['5', '2.00 €', '10.00 €', '30/06/2030'],
  ],
])('the shares %j read %j', async (fields, values) => {
  const investment = createFundByFcp({ id: 0, title: '', ...fields });
  const { element } = await render(AggregatedShareholdingAssetsComposition, { investment });
  expect([...element.querySelectorAll('dd')].map((value) => value.textContent.trim())).toEqual(values);
});
