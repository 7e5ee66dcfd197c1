/*
 * Builds sample allocations, funds, plans and options for tests, with defaults that a caller
 * overrides field by field. The overrides are spread last, so they win, but the merge is shallow:
 * passing products replaces the whole default list.
 */
import type { Amount } from '@core/models/common';
import type {
  ProfitSharing,
  ProfitSharingInvestmentOption,
  ProfitSharingOption,
  ProfitSharingProduct,
} from '@core/models/profit-sharing';

export const euros = (value: number): Amount => ({ value, currencyCode: 'EUR' });

/**
 * The record's own id differs from its profitSharingId, which exposes code that confuses the two.
 * The default option has the same profitSharingId, so the pair matches.
 */
export const allocation = (fields: Partial<ProfitSharing> = {}): ProfitSharing => ({
  id: 'record',
  profitSharingId: 'a',
  type: 'MANDATORY_PROFIT_SHARING',
  replyType: 'NO_RESPONDED',
  splittingMethod: 'PAYMENT_AND_INVESTMENT',
  netAmountAllocated: euros(1000),
  ...fields,
});

export const fund = (fields: Partial<ProfitSharingInvestmentOption> = {}): ProfitSharingInvestmentOption => ({
  id: 'f',
  type: 'FUND',
  label: 'Fund',
  ...fields,
});

export const plan = (fields: Partial<ProfitSharingProduct> = {}): ProfitSharingProduct => ({
  id: 'p',
  productCode: 'PEE',
  investmentOptions: [fund()],
  ...fields,
});

export const option = (fields: Partial<ProfitSharingOption> = {}): ProfitSharingOption => ({
  id: 'option',
  profitSharingId: 'a',
  type: 'MANDATORY_PROFIT_SHARING',
  allocationUnit: 'PERCENTAGE_OR_AMOUNT',
  products: [plan()],
  ...fields,
});
