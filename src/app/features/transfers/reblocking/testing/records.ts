/*
 * Builds transfer records for tests: issuing options, receiving options and saved demands with
 * workable defaults. A test names just the fields it cares about, and these are spread last so
 * that they win over the defaults. The spread is shallow: a nested object passed in replaces the
 * default one whole, and is not merged with it.
 */
import type {
  RelockableIssuingOption,
  RelockableReceivingOption,
  TransferReceivingOption,
  TransferRecord,
} from '@core/models/transfer';

export const euros = (value: number) => ({ value, currencyCode: 'EUR' });

/** The option `id` of a plan; its full id is "plan/id". */
export const issuing = (
  plan: string,
  id: string,
  fields: Partial<RelockableIssuingOption['issuingInvestmentOption']> = {},
): RelockableIssuingOption => ({
  id: `${plan}/${id}`,
  issuingProduct: { id: plan, productCode: 'PEE' },
  issuingInvestmentOption: {
    id,
    label: `Fund ${id}`,
    type: 'FUND',
    transferableSavingAmount: euros(900),
    transferableUnits: 45.6789,
    authorizedAllocationUnits: [{ type: 'AMOUNT' }, { type: 'PERCENTAGE' }, { type: 'UNIT' }],
    ...fields,
  },
});

/** A plan whose id begins with "PER" asks the tax question. The code is the id without its digits. */
export const receiving = (
  plan: string,
  id: string,
  fields: Partial<RelockableReceivingOption['receivingInvestmentOption']> = {},
): RelockableReceivingOption => ({
  receivingInvestmentProduct: {
    id: plan,
    productCode: plan.replace(/\d/g, ''),
    family: 'PEE',
    frenchTaxFreeOpportunity: { status: plan.startsWith('PER'), types: ['STANDARD'] },
  },
  receivingInvestmentOption: { id, type: 'FUND', label: `Fund ${id}`, employerContribution: true, ...fields },
});

/**
 * Each entry of lines becomes one receiving option whose id is its index, so two lines get "0" and
 * "1" unless they bring their own id. An empty array gives a demand with a receiving product but
 * no options. Passing receivingProducts in fields replaces the whole list, and lines then has no
 * effect.
 */
export const demand = (
  id: string,
  fields: Partial<TransferRecord> = {},
  lines: Partial<TransferReceivingOption>[] = [{ amount: euros(100) }],
): TransferRecord => ({
  id,
  type: 'RELOCKIN',
  status: 'SAVED',
  date: '2025-03-04',
  time: '10:15:00',
  isDeletable: true,
  issuingProducts: [
    {
      id: '1',
      productCode: 'PEE',
      issuingInvestmentOptions: [{ id: 'A', label: 'Fund A', type: 'FUND', amount: euros(300) }],
    },
  ],
  receivingProducts: [
    {
      id: 'PER1',
      productCode: 'PER',
      frenchTaxFreeOpportunity: 'STANDARD',
      receivingInvestmentOptions: lines.map((line, index) => ({ id: `${index}`, label: 'Fund', ...line })),
    },
  ],
  ...fields,
});
