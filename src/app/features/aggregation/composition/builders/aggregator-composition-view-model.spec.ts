/*
 * Checks how aggregated savings are arranged by product, company and fund, and which menu each
 * company gets. Small factories build products and funds with defaults, so each case states only
 * the fields it depends on. The user is given the employee id 7, which is why the expected
 * addresses inside the application end in 7.
 */
import { TestBed } from '@angular/core/testing';
import type { AccountManagerRecord } from '@core/models/distribution';
import type { AggregatedInvestmentOption, AggregatedProduct } from '@core/models/saving';
import { provideTestApp } from '@core/testing/test-app';
import { AggregatorCompositionViewModel } from './aggregator-composition-view-model';

/**
 * Amounts are written as bare numbers in the cases and wrapped here.
 */
const euros = (value: number) => ({ value, currencyCode: 'EUR' });

/**
 * Fields passed in are spread last and so win over the defaults.
 */
const product = (fields: Partial<AggregatedProduct>): AggregatedProduct => ({
  code: 'PEE',
  displayableCode: 'PEE',
  displayableLabel: 'Plan',
  family: 'PEE',
  source: 'BI',
  ...fields,
});
const option = (fields: Partial<AggregatedInvestmentOption>): AggregatedInvestmentOption => ({
  id: 'f',
  label: 'Fund',
  ...fields,
});

let builder: AggregatorCompositionViewModel;
beforeEach(() => {
  TestBed.configureTestingModule({ providers: [provideTestApp({ employeeId: '7' })] });
  builder = TestBed.inject(AggregatorCompositionViewModel);
});

/**
 * Runs a single fund through the builder and returns its line, for the cases that look at one
 * field.
 */
const lineOf = (fields: Partial<AggregatedInvestmentOption>, source: AggregatedProduct['source'] = 'BI') =>
  builder.buildFundDetailByFcpList(product({ source, investmentOptions: [option(fields)] }))[0];

// The two PER items are merged although another product stands between them. ARTICLE83 remains a
// product of its own but is placed with retirement, because its family is PER.
it('groups the products by code, and tells retirement by the family', () => {
  const held = (code: 'PER' | 'PEE' | 'ARTICLE83', company: string, total: number, available?: number) =>
    product({
      code,
      family: code === 'PEE' ? 'PEE' : 'PER',
      company: { id: company, label: company },
      amounts: { total: euros(total), available: available === undefined ? undefined : euros(available) },
    });
  const items = [
    held('PER', 'A', 0.1),
    held('PEE', 'B', 5, 5),
    held('PER', 'C', 0.2, 0),
    held('ARTICLE83', 'D', 1),
  ];
  const composition = builder.buildAggregatedAssetsCompositionByProductFamily({ items });
  // Flattens the result to code, total, available amount and joined company names, so that one
  // comparison covers grouping, order and sums.
  const shown = ({ generalProducts, retirementProducts }: NonNullable<typeof composition>) =>
    [generalProducts, retirementProducts].map((products) =>
      products.map(({ code, amounts, compositionByCompany }) => [
        code,
        amounts.total?.value,
        amounts.available?.value,
        compositionByCompany.map(({ company }) => company?.label).join(''),
      ]),
    );
  // 0.1 and 0.2 must give exactly 0.3, which plain floating-point addition misses. An available
  // amount of 0 beside an absent one gives 0, while an amount that no item has stays undefined.
  expect(composition && shown(composition)).toEqual([
    [['PEE', 5, 5, 'B']],
    [
      ['PER', 0.3, 0, 'AC'],
      ['ARTICLE83', 1, undefined, 'D'],
    ],
  ]);
  // No items means no composition, rather than two empty lists.
  expect(builder.buildAggregatedAssetsCompositionByProductFamily({ items: [] })).toBeUndefined();
});

// The first plan names the product. Only the second differs from it, so only that one carries a
// label.
it('names a plan that is called otherwise than its product', () => {
  const composition = builder.buildAggregatedSavingProductComposition([
    product({}),
    product({ displayableLabel: 'Group plan' }),
    product({}),
  ]);
  expect(composition?.compositionByCompany.map(({ planLabel }) => planLabel)).toEqual([
    undefined,
    'Group plan',
    undefined,
  ]);
});

// A locked amount of 30 makes the first option blocked, and it keeps its date. With 0 locked the
// second is available, and its date is withheld even though one was given.
it('parts shares by what is still being acquired', () => {
  const investmentOptions = [
    option({ id: 'pending', amounts: { lockedIn: euros(30) }, availabilityDate: '2030-01-01' }),
    option({ id: 'owned', amounts: { lockedIn: euros(0) }, availabilityDate: '2020-01-01' }),
  ];
  const shares = product({ code: 'ACTIONNARIAT_DIRECT', investmentOptions });
  expect(builder.buildAggregatedCompanyAssetsComposition(shares)).toMatchObject({
    funds: [],
    availableShareHoldingFunds: [{ planStatus: 'owned', isBlocked: false, availabilityDate: undefined }],
    blockedShareHoldingFunds: [{ planStatus: 'pending', isBlocked: true, availabilityDate: '2030-01-01' }],
  });
});

// Case and accents are ignored when the class is matched. A text that matches no class becomes
// AUTRE and is kept as written.
it.each([
  ['Obligations', { assetsClass: 'OBLIGATIONS' }],
  ['Monétaire', { assetsClass: 'MONETAIRE' }],
  ['Immobilier', { assetsClass: 'AUTRE', otherAssetsClass: 'Immobilier' }],
])('reads the asset class %s', (assetClass, expected) => {
  expect(lineOf({ assetClass })).toMatchObject(expected);
});

// 0 and 8 lie just outside the accepted levels, and 7 is the highest one.
it.each([
  [0, undefined],
  [7, 7],
  [8, undefined],
])('reads the risk level %d as %s', (riskLevel, expected) => {
  expect(lineOf({ riskLevel })?.levelOfRisk).toBe(expected);
});

// A given value of 30 wins over the computed 250 / 10 = 25. Without an amount, with zero units or
// without a unit count, nothing can be worked out.
it.each([
  [{ units: 10, unitValue: 30, amounts: { total: euros(250) } }, 30],
  [{ units: 10, amounts: { total: euros(250) } }, 25],
  [{ units: 10 }, undefined],
  [{ units: 0, amounts: { total: euros(250) } }, undefined],
  [{ unitValue: 30 }, undefined],
])('of %o, a unit is worth %s', (fields, expected) => {
  expect(lineOf(fields)?.valuePart?.amount).toBe(expected);
});

// The same fund id gives 5 for the source KVO and 0 for BI.
it("has a fund sheet only for the keeper's own funds", () => {
  expect([lineOf({ fundId: 5 }, 'KVO')?.id, lineOf({ fundId: 5 })?.id]).toEqual([5, 0]);
});

describe('the menu of a company', () => {
  const manager = (url?: string): AccountManagerRecord => ({
    type: 'OTHER',
    company: { id: 'm', label: 'M' },
    url,
  });

  // The word "http" stands for an address from the configuration, which is checked only for being
  // a string. RSP has neither the fund link nor the payment link that PEE has.
  it.each([
    [
      'KVO',
      'PEE',
      ['saving-detail/7', 'fund-synthesis/7', 'operations/transferable-products/home/7', 'http'],
    ],
    ['KVO', 'RSP', ['saving-detail/7', 'operations/transferable-products/home/7']],
    ['BI', 'PEE', ['https://m.example']],
    ['BRQ', 'ARTICLE83', ['http', 'http', 'http']],
  ] as const)('of the source %s leads, for %s, to %o', (source, code, addresses) => {
    const { links } = builder.buildProductDropdownMenuOptions(
      product({ source, code }),
      manager('https://m.example'),
    );
    expect(links.map(({ url }) => url)).toEqual(
      addresses.map((address): unknown => (address === 'http' ? expect.any(String) : address)),
    );
    // Each link needs its own trace, besides the one of the menu itself.
    expect(links.every(({ trace }) => trace?.analyticsData)).toBe(true);
  });

  // The first product finds its manager by company id, the second finds none and has no menu, and
  // the third has a menu through its source alone.
  it('is absent for an unknown manager, except for the insurer', () => {
    const managers = [manager()];
    const { compositionByCompany } = builder.buildAggregatedSavingProductComposition(
      [
        product({ accountManagerCompany: { id: 'm', label: 'M' } }),
        product({ accountManagerCompany: { id: 'n', label: 'N' } }),
        product({ source: 'BRQ' }),
      ],
      managers,
    ) ?? { compositionByCompany: [] };
    // Gives the manager if the menu has one, and otherwise whether there is a menu at all.
    expect(
      compositionByCompany.map(({ menuOptions }) => menuOptions?.accountManager ?? !!menuOptions),
    ).toEqual([managers[0], false, true]);
  });
});
