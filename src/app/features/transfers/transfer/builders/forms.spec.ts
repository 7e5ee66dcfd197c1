/*
 * Checks the allocation form, the floor value form and the transfer recap with tables of cases.
 * Each row gives a name, the input and the expected outcome, and the test body builds the form or
 * the recap from shared defaults. No Angular test bed is needed, because the builders are plain
 * functions.
 */
import { ContextUnit } from '@core/models/context-unit';
import { type IssuingOption, type ReceivingProductVM, TransferOptions } from '../../models/transfer-options';
import { createAllocationForm, readAllocation } from './allocation-form';
import { createFloorValuesForm, readFloorValues } from './floor-values-form';
import { buildTransferRecap, type TransferSelection } from './transfer-recap';

/**
 * Option ids are the indexes of the values, and changes can override any default, including the
 * options.
 */
const plan = (values: number[], changes: Partial<ReceivingProductVM> = {}): ReceivingProductVM =>
  TransferOptions.receivingProduct({
    id: 'PEE',
    title: 'PEE',
    options: values.map((value, i) => ({ id: `${i}`, type: 'FUND', label: '', value })),
    ...changes,
  });
/**
 * The blocking period of 5 is what the recap cases compare plans against.
 */
const option: IssuingOption = {
  id: 'a',
  selectionId: 'a',
  type: 'FUND',
  label: 'A',
  productId: 'PEE',
  productTitle: 'PEE',
  blockingPeriod: 5,
  amount: 1000,
  authorizedAllocationUnits: [],
  simulationTransferType: 'ARBITRATION_TRANSFER',
};
const euros = { unit: ContextUnit.EUR, decimalPlaces: 2 };
const percent = { unit: ContextUnit.PERCENT, decimalPlaces: 0 };
const units = { unit: ContextUnit.PART, decimalPlaces: 4 };

// The columns are unit, amount to place, stored figures, typed figures and expected validity. The
// first row needs decimal arithmetic: in binary floating point 0.1 + 0.2 comes out slightly above
// 0.3 and would be refused.
it.each([
  ['all there is, in decimals', euros, 0.3, [], [0.1, 0.2], true],
  ['one cent too much', euros, 0.3, [], [0.1, 0.21], false],
  ['a negative figure', euros, 100, [], [10, -1], false],
  ['seven funds and a zero', euros, 100, [], [1, 1, 1, 1, 1, 1, 1, 0], true],
  ['eight funds', euros, 100, [], [1, 1, 1, 1, 1, 1, 1, 1], false],
  ['the stored figures again', euros, 100, [60, 40], [60, 40], false],
  ['other figures in place of the stored ones', euros, 100, [60, 40], [40, 60], true],
  ['nothing in place of the stored figures', euros, 100, [60, 40], [], true],
  ['a fraction of a percent', percent, 100, [], [12.5], false],
  ['four decimals of a unit', units, 45.6789, [], [45.6789], true],
  ['five decimals of a unit', units, 100, [], [1.00001], false],
])('judges an allocation of %s', (_, unit, toPlace, stored: number[], typed: number[], valid) => {
  // Padded to eight options so that the row with eight funds has a field for each, one more than
  // the seven allowed.
  const product = plan(Array.from({ length: 8 }, (_, i) => stored[i] ?? 0));
  const form = createAllocationForm(product, unit);
  // Fields without a typed figure are set to null, which overwrites the stored figure. That is how
  // clearing 60 and 40 counts as a change and stays valid.
  form.setValue(product.options.map((_, i) => typed[i] ?? null));
  // The total entered equals this product's own value, so no other product takes up room.
  expect(readAllocation(form, product, { entered: product.value, toPlace }).valid).toBe(valid);
});

// An empty list means that the form was invalid and nothing was read: 30.001 has too many
// decimals, -1 is below the minimum, and undefined leaves the only field empty.
it.each([
  [0, [true]],
  [15, [true]],
  [15.01, [false]],
  [59.99, [false]],
  [60, [true]],
  [30.001, []],
  [-1, []],
  [undefined, []],
])('with a price of 30, the floor value %s warns: %j', (triggerFloorValue, warnings) => {
  const options = [{ ...option, triggerFloorValue, lowerWarningAmount: 15, upperWarningAmount: 60 }];
  expect(readFloorValues(options, createFloorValuesForm(options)).map(({ warning }) => warning)).toEqual(
    warnings,
  );
});

// The ratio of 10 fits 1000 to transfer over 100 to place. With 0 to place there is nothing to
// divide by, and null is expected.
it.each<[string, Partial<TransferSelection>, number | null, string | undefined]>([
  ['a plan with the same period', {}, 10, 'same'],
  [
    'a longer period, beside an unused plan',
    { products: [plan([0], { blockingPeriodYears: 5 }), plan([30], { blockingPeriodYears: 8 })] },
    10,
    undefined,
  ],
  ['a retirement plan', { products: [plan([30], { blockingPeriodRetirement: true })] }, 10, 'retirement'],
  ['an option without units', { totalToPlace: 0 }, null, 'same'],
  [
    'a saved demand',
    { isSaved: true, options: [{ ...option, blockingPeriod: undefined }], products: [plan([30])] },
    null,
    undefined,
  ],
])('converts and compares in the recap of %s', (_, changes, conversionRatio, availability) => {
  const recap = buildTransferRecap({
    isSaved: false,
    options: [option],
    products: [plan([30], { blockingPeriodYears: 5 })],
    unit: percent,
    totalEntered: 30,
    totalToPlace: 100,
    totalAmountToTransfer: 1000,
    hasTriggerFloorValue: false,
    ...changes,
  });
  // An array in toMatchObject must match in length, so the row with an unused plan also proves
  // that a plan with a value of 0 is left out.
  expect(recap).toMatchObject({ conversionRatio, products: [{ availability }] });
});
