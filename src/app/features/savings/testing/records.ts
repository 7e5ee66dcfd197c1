/*
 * Builds savings records for specs from the inside out: options go into compartments, compartments
 * into a plan, and plans through the real view model builder. The containers derive their amounts
 * from their parts with `totalOf`, so a spec mostly states values on the funds alone. Where a
 * builder takes `fields`, they are spread last and override even a computed amount.
 */
import { TestBed } from '@angular/core/testing';
import type { Amount } from '@core/models/common';
import type {
  ProductRecord,
  Products,
  SavingsCompartment,
  SavingsInformation,
  SavingsInvestmentOption,
  SavingsProduct,
} from '@core/models/saving';
import type { CompositionGroup } from '@core/models/saving-values';
import { totalOf } from '../builders/plans';
import { SavingsViewModel } from '../builders/savings-view-model';
import type { SavingsVm } from '../models/savings';

// The API's records for specs. A compartment or plan is worth what it holds.

type Option = SavingsInvestmentOption;

export const euros = (value: number): Amount => ({ value, currencyCode: 'EUR' });

export const fund = (fundId: number, value: number, fields: Partial<Option> = {}): Option => ({
  id: String(fundId),
  fundId,
  label: `Fund ${fundId}`,
  type: 'FUND',
  amount: euros(value),
  ...fields,
});

/**
 * The fund id is fixed at 0, so two blocked accounts in one list share the id '0'.
 */
export const blockedAccount = (value: number): Option => fund(0, value, { type: 'BCA' });

export const scheme = (id: string, funds: Option[], fields: Partial<Option> = {}): Option => ({
  id,
  directedSchemeId: id,
  label: `Scheme ${id}`,
  type: 'DIRECTED_SCHEME',
  amount: euros(totalOf(funds)),
  adhesionFundList: funds,
  ...fields,
});

export const compartment = (type: CompositionGroup, ...investmentOptions: Option[]): SavingsCompartment => ({
  type,
  label: type,
  amount: euros(totalOf(investmentOptions)),
  investmentOptions,
});

export const voluntary = (...subCompartments: SavingsCompartment[]): SavingsCompartment => ({
  type: 'VOLUNTARY_INVESTMENT',
  label: 'Voluntary',
  amount: euros(totalOf(subCompartments)),
  subCompartments,
});

/** `options` stand in one compartment of employee savings, unless `fields` has compartments. */
export function plan(
  code: string,
  options: Option[] = [],
  fields: Partial<SavingsProduct> = {},
): SavingsProduct {
  // Options 60 and 40 give one compartment worth 100 and a plan worth 100. When `fields` brings
  // compartments, `options` is ignored and the plan's amount is totalled from those instead.
  const { compartments = [compartment('EMPLOYEE_SAVINGS', ...options)] } = fields;
  return {
    id: code,
    code,
    displayableProductCode: code,
    family: code.startsWith('PER') ? 'PER' : 'PEE',
    accountManagerCompany: { id: '1', label: 'Keeper' },
    amount: euros(totalOf(compartments)),
    compartments,
    ...fields,
  };
}

/**
 * TestBed.inject instantiates the test module, so its providers must be configured before this is
 * called.
 */
export const savingOf = (
  items: SavingsProduct[],
  additionalInformation: SavingsInformation = {},
): SavingsVm => TestBed.inject(SavingsViewModel).buildSavingsVm({ items, additionalInformation });

export const productRecord = (
  code: string,
  value: number,
  fields: Partial<ProductRecord> = {},
): ProductRecord => ({
  id: code,
  code,
  displayableCode: code,
  displayableLabel: code,
  family: { code: 'PEE' },
  amounts: { total: euros(value) },
  accountManagerCompany: { code: 'KVO', label: 'Keeper' },
  internalAccount: true,
  ...fields,
});

/**
 * A record keeps its total under `amounts`, while `totalOf` reads `amount`, hence the wrapping of
 * each one.
 */
export const productsOf = (...items: ProductRecord[]): Products => ({
  items,
  additionalInformation: {
    globalAmounts: { total: euros(totalOf(items.map(({ amounts }) => ({ amount: amounts?.total })))) },
  },
});
