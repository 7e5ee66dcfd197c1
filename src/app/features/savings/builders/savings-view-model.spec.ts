/*
 * Checks how the view models are built from API records and then queried, mostly through plans
 * that `savingOf` has converted. The cases cover the order of plans and funds, missing data,
 * directed schemes in split compartments, exact sums, and the split between insurers and the
 * keeper.
 */
import { TestBed } from '@angular/core/testing';
import { compartment, fund, plan, savingOf, scheme, voluntary } from '../testing/records';
import { SavingInvestmentOptionsViewmodel } from './saving-investment-options-viewmodel';
import { SavingProductViewmodel } from './saving-product-viewmodel';
import { SavingsViewModel } from './savings-view-model';

/**
 * A function, so that the injector is asked while a test runs and not when the file loads.
 */
const products = () => TestBed.inject(SavingProductViewmodel);
const options = () => TestBed.inject(SavingInvestmentOptionsViewmodel);

// "9" comes before "10", so the numbers are not compared as text. "empty" has the lowest number,
// 1, yet its amount of 0 sends it behind even the plan without a number.
it('orders plans by convention number, those without one after them, empty plans last', () => {
  const numbered = (id: string, conventionNumber?: number | string, value = 1) =>
    plan(id, [fund(1, value)], { conventionNumber });
  const { items } = savingOf([
    numbered('none'),
    numbered('empty', 1, 0),
    numbered('ten', '10'),
    numbered('nine', '9'),
    numbered('again', 9),
  ]);
  expect(items.map(({ id }) => id)).toEqual(['nine', 'again', 'ten', 'none', 'empty']);
});

// The null option disappears, while the null availability stays as an entry with empty origins.
it('builds from missing data', () => {
  expect(TestBed.inject(SavingsViewModel).buildSavingsVm(null)).toEqual({
    additionalInformation: {},
    items: [],
  });
  const investmentOptions = [null as never, fund(1, 5, { availabilities: [null as never] })];
  const { items } = savingOf([
    plan('PEE', [], { compartments: [{ ...compartment('EMPLOYEE_SAVINGS'), investmentOptions }] }),
  ]);
  expect(items[0]?.compartments[0]?.investmentOptions).toEqual([
    {
      ...fund(1, 5),
      availabilities: [{ origins: [] }],
      adhesionFundList: [],
      specificities: [],
      lastValue: {},
      minimumInvestmentPeriod: {},
    },
  ]);
});

// In each row the first list gives the display numbers of funds 1 and 2, the second the expected
// order of their ids. With 2 and 1, fund 2 leads; a missing number leaves the order as given.
it.each([
  [
    [2, 1],
    [2, 1],
  ],
  [
    [undefined, 1],
    [1, 2],
  ],
  [
    [1, undefined],
    [1, 2],
  ],
])('orders a scheme’s funds of display numbers %j as %j', (numbers, ids) => {
  const funds = numbers.map((displayOrderNumber, index) => fund(index + 1, 1, { displayOrderNumber }));
  const [built] = options().getDirectedSchemesFromProduct(
    savingOf([plan('PEE', [scheme('1-2-3', funds)])]).items[0],
  );
  expect(options().getAdhesionFundIds(built?.adhesionFundList)).toEqual(ids);
});

// The scheme "1-2-4" sits on the compartment itself, next to its sub-compartment, and must not be
// found.
it('finds the schemes of a split compartment in its sub-compartments only', () => {
  const split = {
    ...voluntary(compartment('PEE_INVESTMENTS', scheme('1-2-3', []), fund(1, 1))),
    investmentOptions: [scheme('1-2-4', [])],
  };
  const { ds } = options().fillMapProductsAndDirectedSchemeList(
    savingOf([plan('PEE', [], { compartments: [split] })]).items,
  );
  expect(ds.map(({ id }) => id)).toEqual(['1-2-3']);
  expect(options().getProductIdFromDirectedSchemeId('1-2-3')).toBe('1-2');
});

// Plain addition of 0.1 and 0.2 gives 0.30000000000000004, which `toEqual` would reject.
it('sums compartments exactly, and gives nothing for a type that no plan has', () => {
  const { items } = savingOf([plan('PEE', [fund(1, 0.1)]), plan('PEI', [fund(1, 0.2)])]);
  expect(products().getAmountOfCompartmentTypes(items, 'EMPLOYEE_SAVINGS')).toEqual({
    value: 0.3,
    currencyCode: ' EUR',
  });
  expect(products().getAmountOfSubCompartmentTypes(items, 'EMPLOYEE_SAVINGS')).toBeUndefined();
});

// The last row has no company at all, and both answers must then be false.
it.each([
  ['1', false, true],
  ['3', true, false],
  [undefined, false, false],
])('company %s: insurer %s, keeper %s', (id, isInsurer, isKeeper) => {
  const saving = savingOf(
    [plan('PERCO', [], { accountManagerCompany: id ? { id, label: '' } : undefined })],
    { hasPER: true },
  );
  expect(products().hasInsuranceProduct(saving.items)).toBe(isInsurer);
  expect(products().hasKVOProductAndPER(saving)).toBe(isKeeper);
});
