/*
 * Builds complete records with fixed defaults for tests, in which a test overrides just the fields
 * it cares about. Overrides are spread last and shallowly: passing `product` replaces the whole
 * product, not single keys of it. `insuredRecord` layers its own defaults over those of
 * `schemeRecord` and puts the caller's fields on top, so a `product` given there also discards the
 * `contract` argument.
 */
import type { Amount } from '@core/models/common';
import type { FundAlert } from '@core/models/fund';
import type { UnitValue } from '@core/models/saving';
import type { DirectedSchemeRecord } from '../directed-schemes/models/directed-scheme';

export const euros = (value: number): Amount => ({ value, currencyCode: 'EUR' });

export const unitValue = (date: string, value: number): UnitValue => ({ date, amount: euros(value) });

/**
 * Derives the fund from the alert's id: id 3 gives fund 103 with the label "Fund 3", which keeps
 * the two ids distinct.
 */
export const alertRecord = (id: number, fields: Partial<FundAlert> = {}): FundAlert => ({
  id,
  fundId: 100 + id,
  label: `Fund ${id}`,
  channel: 'EMAIL',
  condition: { higherValue: 12.5, unit: 'EURO' },
  status: 'ACTIVE',
  ...fields,
});

/** A selectable grid of the product "PER", kept by the keeper. */
export const schemeRecord = (
  id: string,
  fields: Partial<DirectedSchemeRecord> = {},
): DirectedSchemeRecord => ({
  id,
  label: `Scheme ${id}`,
  amount: euros(0),
  product: { displayableCode: 'PER', displayableLabel: 'Retirement', family: 'PER' },
  subtype: 'GRID',
  managementType: 'SEMI_OPEN',
  accountManagerCompany: { code: 'KVO' },
  retirement: { date: '2045-01-01' },
  subscribed: false,
  defaultSubscription: false,
  freeManagementAllowed: false,
  ...fields,
});

/** An exclusive grid of the product "PERO", kept by an insurer. */
export const insuredRecord = (
  id: string,
  fields: Partial<DirectedSchemeRecord> = {},
  contract = 'C1',
): DirectedSchemeRecord =>
  schemeRecord(id, {
    product: {
      displayableCode: 'PERO',
      displayableLabel: 'Compulsory',
      family: 'PER',
      partnerContractId: contract,
    },
    managementType: 'EXCLUSIVE',
    accountManagerCompany: { code: 'BRV' },
    ...fields,
  });
