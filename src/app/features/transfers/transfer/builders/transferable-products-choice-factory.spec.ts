/*
 * Runs raw records through the injected factories and checks the view models that come out, first
 * for the plans that savings leave, then for the plans that receive them. The tables change one
 * record per case and name only the fields that matter, because toMatchObject ignores other keys.
 * An array in an expectation must still match in length, so a listed option also proves that the
 * others were left out.
 */
import { TestBed } from '@angular/core/testing';
import { ContextUnit } from '@core/models/context-unit';
import type { IssuingOption, ReceivingOption } from '@core/models/transfer';
import { availability, fundOffer, issuingOption, issuingPlan, receivingPlan } from '../testing/records';
import { TransferableProductsChoiceFactory } from './transferable-products-choice-factory';

const factory = () => TestBed.inject(TransferableProductsChoiceFactory);
/**
 * Gives the first plan only, or undefined when that plan was filtered out, hence the optional
 * chaining in the tests.
 */
const planOf = (...options: IssuingOption[]) =>
  factory().buildProductsChoice([issuingPlan('PEE', ...options)]).products[0];

it('tells an employee without plans apart, and keeps an empty plan only at an insurer', () => {
  // toEqual fails on an extra key that has a value, so this also checks that 'FIFO' is not handed
  // on when there are no plans.
  expect(factory().buildProductsChoice([], 'FIFO')).toEqual({
    products: [],
    transferNotAvailable: true,
    transferFetchError: false,
  });
  // Has no options, just like the PEE beside it; its type alone keeps it in the result, with empty
  // lists in place of missing ones.
  const insured = { id: 'PERO', productCode: 'PERCOI', type: 'EXTERNAL' } as const;
  expect(factory().buildProductsChoice([issuingPlan('PEE'), insured], 'LIFO')).toMatchObject({
    disvestmentType: 'LIFO',
    products: [{ id: 'PERO', options: [], optionsByDetails: [] }],
  });
});

/**
 * The units and decimals expected when the record gives none; a record may override them, as the
 * case with 0 decimals for units does.
 */
const euros = { unit: ContextUnit.EUR, decimalPlaces: 2 };
const percent = { unit: ContextUnit.PERCENT, decimalPlaces: 0 };
const units = { unit: ContextUnit.PART, decimalPlaces: 4 };
const scheme = { type: 'DIRECTED_SCHEME' } as const;
const price = (value: number) => ({ amount: { value }, date: '2024-03-05' });

// Amounts are cut, not rounded: 1234.567 gives 1234.56. The warning bounds are half and double the
// price, so 30 gives 15 and 60, and an underlying share at 10 takes over with 5 and 20. A
// subscribed scheme does not accept units, so a record that allows only UNIT leaves nothing to
// type in.
it.each<[string, Partial<IssuingOption>, object]>([
  ['a subscribed scheme', { ...scheme, subscribed: true }, { authorizedAllocationUnits: [euros, percent] }],
  [
    'a former scheme',
    { ...scheme, subscribed: false },
    { authorizedAllocationUnits: [euros, percent, units] },
  ],
  [
    'decimals of its own',
    { authorizedAllocationUnits: [{ type: 'UNIT', decimalPlaces: 0 }] },
    { authorizedAllocationUnits: [{ ...units, decimalPlaces: 0 }] },
  ],
  [
    'no unit left to type in',
    { ...scheme, subscribed: true, authorizedAllocationUnits: [{ type: 'UNIT' }] },
    { isTransferable: false },
  ],
  ['a blocked account', { type: 'BCA' }, { forbiddenFloorValue: true }],
  ['fractions of a cent', { transferableSavingAmount: { value: 1234.567 } }, { amount: 1234.56 }],
  ['a known sustainability code', { esgAllocationCode: 8 }, { esgAllocation: 'ARTICLE_8' }],
  ['a new sustainability code', { esgAllocationCode: 7 }, { esgAllocation: null }],
  ['a unit value', { lastValue: price(30) }, { lowerWarningAmount: 15, upperWarningAmount: 60 }],
  [
    'an underlying share',
    { lastValue: price(30), underlyingShare: { lastValue: { ...price(10), type: 'CLOSING_PRICE' } } },
    { lowerWarningAmount: 5, upperWarningAmount: 20 },
  ],
])('reads an option with %s', (_, record, option) => {
  expect(planOf(issuingOption('a', record))?.options?.[0]).toMatchObject(option);
});

it('splits by date: available first, retirement last, although neither has a date', () => {
  // Option a is not available as a whole, yet its part that is available now must come out
  // transferable.
  const plan = planOf(
    issuingOption('a', {
      isInvestmentOptionAvailable: false,
      availabilities: [
        availability('retirement', 900),
        availability('2099-06-01', 100),
        availability('now', 300),
      ],
    }),
    issuingOption('b', {
      availabilities: [availability('2099-06-01T00:00:00Z', 50.5), availability('2098-06-01', 20)],
    }),
  );
  // The third group adds 100 from a and 50.5 from b, since both spellings of 1 June 2099 are read
  // as one day. The 20 of 2098 sorts before it although it is listed last.
  expect(plan?.optionsByDetails).toMatchObject([
    { isAvailable: true, amount: 300, options: [{ selectionId: 'PEE%a%AVAILABLE', isTransferable: true }] },
    { amount: 20 },
    { amount: 150.5, shares: 1.505, options: [{ id: 'a' }, { id: 'b' }] },
    { isAvailable: false, date: null, amount: 900 },
  ]);
});

it('splits by compartment when the first option has some, in the order of the compartments', () => {
  const part = (type: string, isFrenchTaxFreeOpportunity = false) => ({
    type,
    isFrenchTaxFreeOpportunity,
    savingAmount: { value: 10.019 },
    transferableUnits: 1,
  });
  // Listed in the reverse of the expected order, so the test fails if the groups are not sorted.
  const compartments = [
    part('VOLUNTARY_INVESTMENT', true),
    part('VOLUNTARY_INVESTMENT'),
    part('EMPLOYEE_SAVINGS'),
  ];
  // Option b has no compartments, so its 300 must not show up in any group.
  const plan = issuingPlan(
    'PER',
    issuingOption('a', { frenchInvestmentCompartments: compartments }),
    issuingOption('b', { availabilities: [availability('now', 300)] }),
  );
  // The flag is set on the plan and changes the id of the employee savings, but not those of the
  // voluntary investments.
  const [built] = factory().buildProductsChoice([{ ...plan, hasInvestmentOnOldVersion: true }]).products;
  expect(built?.optionsByDetails?.map(({ id, amount }) => [id, amount])).toEqual([
    ['PER-EMPLOYEE_SAVINGS_OLD_VERSION', 10.01],
    ['PER-VOLUNTARY_INVESTMENT', 10.01],
    ['PER-VOLUNTARY_INVESTMENT_TAX_FREE', 10.01],
  ]);
});

/**
 * The changes are spread last, so a case can replace the subtype as well as add a management type.
 */
const grid = (changes: Partial<ReceivingOption>) =>
  fundOffer('grid', {
    ...scheme,
    subtype: 'GRID',
    directedSchemeId: 'g',
    retirementDate: '2040-01-01',
    ...changes,
  });
const fund = fundOffer('fund');

// An exclusive or profiled grid that is not subscribed is missing from the options, while an open
// one makes the plan directedSchemeOnly even beside a fund. Generational funds do so only when
// they stand alone. Two cases share the horizon type RETIREMENT, yet the subscribed grid reads as
// 'retirement' and the HORIZON scheme as 'project'.
it.each<[string, ReceivingOption[], object]>([
  [
    'an exclusive grid',
    [grid({ managementType: 'EXCLUSIVE' })],
    { options: [], directedSchemeId: 'g', directedSchemeOnly: false, disabled: true },
  ],
  [
    'an insurer’s profile',
    [grid({ subtype: 'THIRD_PARTY', managementType: 'PROFILED' }), fund],
    { options: [{ id: 'fund' }], disabled: false },
  ],
  [
    'an open grid',
    [grid({ managementType: 'OPEN' }), fund],
    { directedSchemeOnly: true, disabled: true, retirementDate: undefined },
  ],
  [
    'a subscribed grid',
    [grid({ managementType: 'EXCLUSIVE', subscribed: true, horizonType: 'RETIREMENT' })],
    {
      disabled: false,
      retirementDate: '2040-01-01',
      retirementDateLabel: 'component.directed-scheme.my-retirement-date',
      options: [{ directedSchemeDateType: 'retirement' }],
    },
  ],
  [
    'a dated scheme',
    [grid({ subtype: 'HORIZON', horizonType: 'RETIREMENT' })],
    { options: [{ directedSchemeDateType: 'project' }] },
  ],
  ['generational funds only', [grid({ subtype: 'GENERATIONAL_FUND' })], { directedSchemeOnly: true }],
  [
    'generational funds beside others',
    [grid({ subtype: 'GENERATIONAL_FUND' }), fund],
    { directedSchemeOnly: false },
  ],
  [
    'a blocked account',
    [fundOffer('account', { type: 'BCA' }), fund],
    { options: [{ id: 'fund', value: 0 }] },
  ],
])('reads a receiving plan with %s', (_, options, product) => {
  expect(factory().buildReceivingProduct(receivingPlan('PER', ...options))).toMatchObject(product);
});
