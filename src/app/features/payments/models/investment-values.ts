/*
 * Holds the fixed value lists of the payment flow, most of them paired with a type of the same
 * name, so one import serves both as value and as type. Withdrawal periods are kept as month
 * counts, and `periodicityNameOf` leads from such a count back to its key for use in text keys.
 * Minimum rules have their own list, which takes both counts as strings and names.
 */
import { type ValueOf, valueSet } from '@core/models/value-set';

export const InvestmentMean = valueSet(
  'BANK_CARD',
  'BANK_WITHDRAWAL',
  'SALARY_DEDUCTION',
  'BANK_TRANSFER',
  'BANK_TRANSFER_AND_CARD',
  'BANK_TRANSFER_AND_WITHDRAWAL',
  'BANK_TRANSFER_CARD_AND_WITHDRAWAL',
  'BANK_CARD_AND_WITHDRAWAL',
  'REBLOCKING',
);
export type InvestmentMean = ValueOf<typeof InvestmentMean>;

export const PaymentModeType = valueSet('BANK_CARD', 'MANDATE');
export type PaymentModeType = ValueOf<typeof PaymentModeType>;

/** Months between two withdrawals. */
export const WithdrawalPeriodicity = {
  MONTHLY: 1,
  BIMONTHLY: 2,
  QUARTERLY: 3,
  BI_ANNUAL: 6,
  ANNUAL: 12,
} as const;
/**
 * The month counts 1, 2, 3, 6 and 12, not the names.
 */
export type WithdrawalPeriodicity = ValueOf<typeof WithdrawalPeriodicity>;
/**
 * The keys. `periodicityNameOf(6)` gives BI_ANNUAL; a count without an entry, such as 4, or null
 * gives undefined.
 */
export type WithdrawalPeriodicityName = keyof typeof WithdrawalPeriodicity;

/** The name under which a month count stands in text keys. */
export const periodicityNameOf = (months?: number | null): WithdrawalPeriodicityName | undefined =>
  (Object.keys(WithdrawalPeriodicity) as WithdrawalPeriodicityName[]).find(
    (name) => WithdrawalPeriodicity[name] === months,
  );

/**
 * Numbered from 0 in ascending order, so steps can be compared as numbers.
 */
export const InvestmentStep = { PERIODICITY: 0, INPUT: 1, PAYMENT_MODE: 2, RECAP: 3 } as const;
export type InvestmentStep = ValueOf<typeof InvestmentStep>;

/** Of a minimum rule. The API spells the half-year BIANNUAL here. */
export const RulePeriodicity = {
  PERIODICITY_1: '1',
  PERIODICITY_2: '2',
  PERIODICITY_3: '3',
  PERIODICITY_6: '6',
  PERIODICITY_12: '12',
  ...valueSet('MONTHLY', 'BIMONTHLY', 'QUARTERLY', 'BIANNUAL', 'ANNUAL', 'NONE'),
} as const;
export type RulePeriodicity = ValueOf<typeof RulePeriodicity>;

/** How often a fund is valued, in the API's own spellings. */
export const ValorizationFrequency = valueSet(
  'HEBDOMADAIRE',
  'QUOTIDIENNE',
  'DECADAIRE',
  'MENSUELLE',
  'TRIMESTIELLE',
  'SEMESTRIELLE',
  'WEEKLY',
  'DAILY',
  'DECADAL',
  'MONTHLY',
  'QUARTERLY',
  'TWICEYEARLY',
);
export type ValorizationFrequency = ValueOf<typeof ValorizationFrequency>;

export const ForecastDayShape = { PENTAGON: 'pentagon', HEXAGON: 'hexagon' } as const;
export type ForecastDayShape = ValueOf<typeof ForecastDayShape>;
