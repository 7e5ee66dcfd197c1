/*
 * Builds transfer records for tests from a few arguments, with defaults for the rest. The plan
 * builders nest the options they are given, and the changes of a caller are spread last, so they
 * win over the defaults. Ids double as labels or product codes, which lets a test find a record by
 * one short word.
 */
import type {
  IssuingOption,
  ReceivingOption,
  ReceivingProduct,
  TransferableProduct,
  TransferIssuingOption,
  TransferReceivingOption,
  TransferRecord,
} from '@core/models/transfer';

/**
 * The label equals the id unless `changes` sets another one.
 */
export const fundOffer = (id: string, changes: Partial<ReceivingOption> = {}): ReceivingOption => ({
  id,
  type: 'FUND',
  label: id,
  ...changes,
});

/**
 * Without further arguments the plan has an empty list of funds, not a missing one.
 */
export const receivingPlan = (
  id: string,
  ...receivingInvestmentOptions: ReceivingOption[]
): ReceivingProduct => ({
  id,
  productCode: id,
  receivingInvestmentOptions,
});

/** 1,200 € in 12 units, which can go into two funds of the PEE. */
export const issuingOption = (id: string, changes: Partial<IssuingOption> = {}): IssuingOption => ({
  id,
  type: 'FUND',
  label: id,
  forbiddenFloorValue: false,
  authorizedAllocationUnits: [{ type: 'AMOUNT' }, { type: 'PERCENTAGE' }, { type: 'UNIT' }],
  isInvestmentOptionAvailable: true,
  transferableSavingAmount: { value: 1200 },
  transferableUnits: 12,
  receivingProducts: [receivingPlan('PEE', fundOffer('bonds'), fundOffer('shares'))],
  ...changes,
});

export const issuingPlan = (
  id: string,
  ...issuingInvestmentOptions: IssuingOption[]
): TransferableProduct => ({
  id,
  productCode: id,
  type: 'INTERNAL',
  issuingInvestmentOptions,
});

/** `when`: the day on which it becomes available. */
export const availability = (when: string, value: number) => ({
  isAvailable: when === 'now',
  isBlockedUntilRetirement: when === 'retirement',
  date: when === 'now' || when === 'retirement' ? undefined : when,
  amount: { value },
  transferableUnits: value / 100,
});

/**
 * Builds a saved demand with one issuing and one receiving plan that share the same product code.
 * Without changes it sells 300 of 'money' and puts a rate of 30 into 'bonds'.
 */
export function demandRecord(
  id: string,
  changes: Partial<TransferRecord> & {
    from?: Partial<TransferIssuingOption>[];
    into?: Partial<TransferReceivingOption>[];
    productCode?: string;
  } = {},
): TransferRecord {
  // The defaults apply when a key is absent or undefined; an empty array is kept and gives a plan
  // without options. The three shorthand keys are taken out here so that they do not end up in the
  // record.
  const { from = [{}], into = [{ rate: 30 }], productCode = 'PEE', ...record } = changes;
  const plan = { id: productCode, productCode };
  // Each entry of `from` is laid over this one: `[{}, { id: 'shares' }]` gives two options of 300,
  // and the second keeps the label 'money'.
  const sold = { id: 'money', label: 'money', type: 'FUND', amount: { value: 300 } } as const;
  return {
    id,
    type: 'ARBITRATION',
    status: 'SAVED',
    date: '2024-03-05',
    isDeletable: true,
    issuingProducts: [{ ...plan, issuingInvestmentOptions: from.map((option) => ({ ...sold, ...option })) }],
    receivingProducts: [
      { ...plan, receivingInvestmentOptions: into.map((line) => ({ id: 'bonds', label: 'bonds', ...line })) },
    ],
    ...record,
  };
}
