/*
 * Checks the reducer as a pure function, without store, effects or HTTP, and then the
 * `TransferOptions` builders that shape its data. A test folds actions over a starting state and
 * compares the result, often with another state built the same way. The small factories below
 * supply options, products, demands and plans with defaults, so that a test spells out only what
 * it is about.
 */
import type { Action } from '@ngrx/store';
import { DateHelper } from '@core/helpers/date-helper';
import { ContextUnit } from '@core/models/context-unit';
import type { InvestmentChangeDemandVM } from '../../models/transfer-demand';
import {
  IssuingInvestmentOptionVM,
  ReceivingProductVM,
  TransferOptions,
} from '../../models/transfer-options';
import {
  TransferableProductsActions as Actions,
  transferableProductsFeature,
  TransferableProductsState,
} from './transferable-products-slice';

const { reducer } = transferableProductsFeature;
/**
 * Takes the initial state from the reducer itself, lays `changes` over it and applies the actions
 * from left to right. `after({})` is therefore the untouched initial state, which the tests use to
 * show that everything else was reset.
 */
const after = (changes: Partial<TransferableProductsState>, ...actions: Action[]) =>
  actions.reduce(reducer, { ...reducer(undefined, { type: '' }), ...changes });

const euros = { unit: ContextUnit.EUR, decimalPlaces: 2 };
const percent = { unit: ContextUnit.PERCENT, decimalPlaces: 0 };

/**
 * Euros come before percent in the allowed units, and the option is worth 100 and transferable.
 * Several expectations below rest on these defaults.
 */
const option = (id: string, changes: Partial<IssuingInvestmentOptionVM> = {}): IssuingInvestmentOptionVM => ({
  id,
  type: 'FUND',
  label: id,
  productId: 'PEE',
  productTitle: 'PEE',
  authorizedAllocationUnits: [euros, percent],
  selectionId: id,
  amount: 100,
  simulationTransferType: 'ARBITRATION_TRANSFER',
  isTransferable: true,
  ...changes,
});
/**
 * Option ids are built from the product id and the position, so two calls with the same arguments
 * compare as equal: `product('PEE', 7, 7)` has the options PEE0 and PEE1.
 */
const product = (id: string, ...values: number[]): ReceivingProductVM =>
  TransferOptions.receivingProduct({
    id,
    title: id,
    options: values.map((value, i) => ({ id: `${id}${i}`, type: 'FUND', label: '', value })),
  });
const demand = (id: string, changes: Partial<InvestmentChangeDemandVM> = {}): InvestmentChangeDemandVM => ({
  id,
  date: DateHelper.createDate('2024-03-05'),
  hasDateTime: false,
  isDeletable: true,
  hasAvailabilities: false,
  hasCompartment: false,
  issuingProducts: [],
  receivingProducts: [],
  timeline: null,
  ...changes,
});
/**
 * The plan id is fixed; an option's own `productId` can still differ from it, which the floor
 * value test uses.
 */
const planOf = (...options: IssuingInvestmentOptionVM[]) =>
  TransferOptions.transferableProduct({
    id: 'PEE',
    title: '',
    type: 'INTERNAL',
    productCode: 'PEE',
    options,
  });

// A failure is stored as a choice with an empty list, not as a missing one. The two flags exclude
// each other: the first ends the matter, the second allows another try.
it.each([true, false])('tells nothing to transfer (%s) from a failure', (transferNotAvailable) => {
  expect(after({}, Actions.transferableProductsLoadFail({ transferNotAvailable })).choice).toEqual({
    products: [],
    transferNotAvailable,
    transferFetchError: !transferNotAvailable,
  });
});

it('starts afresh after a demand, which heads the list', () => {
  const save = Actions.transferSaveSuccess({ transfer: demand('new') });
  const state = after(
    { transfers: [demand('old')], selectedReceivingProducts: [product('PER', 1)] },
    Actions.issuingOptionsUpdate({ issuingOptions: [option('a')] }),
    save,
  );
  // Comparing whole states shows that the selection and the receiving products are back to their
  // initial values, with only the created demand and the list differing.
  expect(state).toEqual(after({ createdTransfer: demand('new'), transfers: [demand('new'), demand('old')] }));
  // A list holding just the new demand would count as loaded and keep the older ones from being
  // fetched, so null stays null.
  expect(after({}, save).transfers, 'the others are not known').toBeNull();
});

it.each([Actions.transferSaveFail(), Actions.currentTransferDeleteFail()])(
  'reads the demands anew after $type: it may have been recorded',
  (failure) => {
    // Null marks the list as not held, so the next load calls the API instead of trusting a list
    // that may lack a recorded change.
    expect(after({ transfers: [demand('old')] }, failure).transfers).toBeNull();
  },
);

it('drops the demand that was given up', () => {
  const remove = Actions.currentTransferDeleteSuccess({ id: '1', date: DateHelper.createDate('2024-03-05') });
  const [first, second] = [demand('1'), demand('2')];
  // The deleted demand leaves both the list and the selection, and the alert opens with the date
  // from the answer.
  expect(after({ selectedTransfer: first, transfers: [first, second] }, remove)).toEqual(
    after({
      transfers: [second],
      showDeletionAlert: true,
      deletionDate: DateHelper.createDate('2024-03-05'),
    }),
  );
  // As after a save, an unknown list stays unknown.
  expect(after({ selectedTransfer: first }, remove).transfers).toBeNull();
  // Opened while the answer was on its way.
  expect(after({ selectedTransfer: second, transfers: [first, second] }, remove)).toMatchObject({
    selectedTransfer: second,
    transfers: [second],
  });
});

it('opens a demand with all that it moves, and closes it', () => {
  const transfer = demand('1', {
    issuingProducts: [
      { id: 'PEE', title: '', options: [option('a')] },
      { id: 'PER', title: '', options: [option('b'), option('c')] },
    ],
    receivingProducts: [product('PEE', 5)],
    unit: percent,
  });
  const open = after({}, Actions.transferSelect({ transfer }));
  // The options of all issuing products are flattened into one selection in their given order,
  // here one from the first plan and two from the second.
  expect(open.selectedIssuingOptions.map(({ id }) => id)).toEqual(['a', 'b', 'c']);
  expect(open.selectedUnit).toEqual(percent);
  // A timeline is added first so that closing has to clear that as well to match the initial
  // state.
  expect(after({ ...open, timeline: [] }, Actions.transferUnselect())).toEqual(after({}));
});

it('types in the first unit that the option allows', () => {
  // Starting from percent shows that the unit is replaced even though the option allows percent
  // too. An empty selection has no unit.
  const select = (...issuingOptions: IssuingInvestmentOptionVM[]) =>
    after({ selectedUnit: percent }, Actions.issuingOptionsUpdate({ issuingOptions })).selectedUnit;
  expect(select(option('a'))).toEqual(euros);
  expect(select()).toBeNull();
});

it('offers the plans of the option that was pressed last', () => {
  const select = (id: string, plan: string) =>
    Actions.issuingOptionsUpdate({
      issuingOptions: [option(id, { receivingProducts: [product(plan, 0)] })],
    });
  // The second selection replaces the receiving products of the first; they are not merged.
  const state = after({}, select('a', 'PEE'), select('b', 'PER'));
  expect(state.selectedReceivingProducts).toEqual([product('PER', 0)]);
});

it('keeps the floor value of an option that can still be chosen', () => {
  // The floor values are set before the new choice arrives, so the reload has to carry them over.
  // Of the three options only "b" is still selectable: "c" is offered but not transferable, and
  // "a" now belongs to another product, so its equal id is not enough.
  const state = after(
    { selectedIssuingOptions: [option('a'), option('b'), option('c')] },
    Actions.optionFloorValuesUpdate({
      floorValues: new Map([
        ['a', 10],
        ['b', 20],
      ]),
    }),
    Actions.transferableProductsLoadSuccess({
      choice: {
        products: [
          planOf(option('b'), option('c', { isTransferable: false })),
          planOf(option('a', { productId: 'PER' })),
        ],
        transferNotAvailable: false,
        transferFetchError: false,
      },
    }),
  );
  expect(state.selectedIssuingOptions.map(({ id, triggerFloorValue }) => [id, triggerFloorValue])).toEqual([
    ['b', 20],
  ]);
  // The map is the full set of floor values, so an option missing from it loses the one it had.
  const cleared = after(state, Actions.optionFloorValuesUpdate({ floorValues: new Map() }));
  expect(cleared.selectedIssuingOptions[0]?.triggerFloorValue).toBeUndefined();
});

// Two values for three options leave the third at 0, not at its former 7. An unknown product
// changes nothing, and without any product all figures become 0.
it.each<[string, Parameters<typeof Actions.productAmountsUpdate>[0], values: number[][]]>([
  ['one product', { product: product('PEE'), values: [0.1, 0.2] }, [[0.1, 0.2, 0], [9]]],
  ['an unknown product', { product: product('?'), values: [1] }, [[7, 7, 7], [9]]],
  ['nothing', {}, [[0, 0, 0], [0]]],
])('takes the amounts typed for %s', (_, amounts, values) => {
  const selectedReceivingProducts = [product('PEE', 7, 7, 7), product('PER', 9)];
  const state = after({ selectedReceivingProducts }, Actions.productAmountsUpdate(amounts));
  expect(state.selectedReceivingProducts).toEqual([
    product('PEE', ...(values[0] ?? [])),
    product('PER', ...(values[1] ?? [])),
  ]);
});

describe('an option in parts', () => {
  const date = DateHelper.createDate('2027-06-01T00:00:00Z');
  // The single parts differ from the option's default amount of 100, so the tests can tell which
  // of the two was used.
  const availability = {
    isAvailable: false,
    isBlockedUntilRetirement: false,
    date,
    amount: 10.5,
    transferableUnits: 2,
  };
  const compartment = {
    type: 'VOLUNTARY_INVESTMENT',
    componentType: 'VOLUNTARY_INVESTMENT_TAX_FREE',
    isFrenchTaxFreeOpportunity: true,
    savingAmount: 40,
    transferableUnits: 4,
  } as const;

  // The last segment of the selection id names the part: the component type, the date, or
  // AVAILABLE. The third part has the same date as the second, so being available takes precedence
  // over the date. The amounts 40 and 10.5 replace the option's 100.
  it('counts with what each part holds, and tells the parts apart', () => {
    const parts = [
      TransferOptions.ofCompartment(option('a'), compartment),
      TransferOptions.ofAvailability(option('a'), availability),
      TransferOptions.ofAvailability(option('a'), { ...availability, isAvailable: true }),
    ];
    expect(parts.map(({ selectionId, amount, shares }) => [selectionId, amount, shares])).toEqual([
      ['PEE%a%VOLUNTARY_INVESTMENT_TAX_FREE', 40, 4],
      ['PEE%a%2027-06-01T00:00:00.000Z', 10.5, 2],
      ['PEE%a%AVAILABLE', 10.5, 2],
    ]);
  });

  it('keeps the amount of a demand, which tells of the part no more than its name', () => {
    const parts = [
      TransferOptions.ofCompartment(option('a'), { componentType: 'VOLUNTARY_INVESTMENT' }),
      TransferOptions.ofAvailability(option('a'), { isAvailable: false, date }),
    ];
    // Neither part states an amount, so the option's own 100 must survive instead of becoming
    // undefined.
    expect(parts.map(({ amount }) => amount)).toEqual([100, 100]);
  });

  it('adds up what becomes available on one day', () => {
    const options = [availability, { ...availability, amount: 4.5 }].map((part) =>
      TransferOptions.ofAvailability(option('a'), part),
    );
    const groupOf = (day: typeof date | null) =>
      TransferOptions.byAvailabilityDate({ productId: 'PEE', isAvailable: false, date: day, options });
    // 10.5 + 4.5 gives 15, and 2 + 2 gives 4 shares. The id ends with the date in milliseconds
    // since 1970, which keeps groups of different days apart; without a date nothing follows the
    // dash.
    expect(groupOf(date)).toMatchObject({ id: 'PEE-1811808000000', amount: 15, shares: 4 });
    expect(groupOf(null)).toMatchObject({ id: 'PEE-', amount: 15 });
  });
});

// A missing company code counts as held internally, so only a code that names another keeper turns
// the flag off.
it.each([
  [undefined, true],
  ['KVO', true],
  ['BRV', false],
])('a plan of %s is held at the keeper: %s', (accountManagerCompanyCode, isManagedInternally) => {
  // The plan's savings are summed from its options, 100 + 0.1 = 100.1. The social contribution
  // flag is the same in all three rows, so it does not depend on these codes.
  expect(
    TransferOptions.transferableProduct({
      id: '1',
      title: '',
      type: 'INTERNAL',
      productCode: 'PEI',
      accountManagerCompanyCode,
      options: [option('a'), option('b', { amount: 0.1 })],
    }),
  ).toMatchObject({ isManagedInternally, hasSocialContribution: true, savingAmount: 100.1 });
});
