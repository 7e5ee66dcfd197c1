import type { InvestmentCode } from '@core/models/payment-values';

/** The types of interrogation, which are known by their numbers, 1 to 6. */
const GATEWAYS: readonly (InvestmentCode | undefined)[] = [
  'TIME_SAVING_ACCOUNT_NO_DAY_NO_AMOUNT',
  'TIME_SAVING_ACCOUNT_WITH_DAYS_AND_AMOUNT',
  'TIME_SAVING_ACCOUNT_WITH_DAYS_NO_AMOUNT',
  'RESTING_DAYS_WITH_DAYS_AND_AMOUNT',
  'RESTING_DAYS_WITH_DAYS_NO_AMOUNT',
  'RESTING_DAYS_NO_DAY_NO_AMOUNT',
];

export const isGateway = (type: InvestmentCode | undefined, ...numbers: number[]): boolean =>
  numbers.includes(GATEWAYS.indexOf(type) + 1);
