import type { InvestmentCode } from '@core/models/payment-values';
import type { ForecastDayShape, InvestmentMean, InvestmentStep } from './investment-values';

export interface InvestmentMethod {
  type: Extract<InvestmentCode, 'ONE_TIME' | 'RECURRING'>;
  mean: InvestmentMean;
}

const CARD_AND_WITHDRAWAL: readonly InvestmentMean[] = [
  'BANK_CARD_AND_WITHDRAWAL',
  'BANK_TRANSFER_CARD_AND_WITHDRAWAL',
];
const CARD_MEANS: readonly InvestmentMean[] = ['BANK_CARD', 'BANK_TRANSFER_AND_CARD', ...CARD_AND_WITHDRAWAL];
const WITHDRAWAL_MEANS: readonly InvestmentMean[] = [
  'BANK_WITHDRAWAL',
  'BANK_TRANSFER_AND_WITHDRAWAL',
  ...CARD_AND_WITHDRAWAL,
];

/** A recurring payment is never paid by card. */
export const allowsCard = (method: InvestmentMethod | null): boolean =>
  method?.type === 'ONE_TIME' && CARD_MEANS.includes(method.mean);

export const allowsWithdrawal = (method: InvestmentMethod | null): boolean =>
  !!method && WITHDRAWAL_MEANS.includes(method.mean);

export interface InvestmentMethodTile {
  actionLabel: string;
  investmentMethod: InvestmentMethod;
  isDisplayed: true;
  useTile: true;
}

export interface InvestmentMethodList {
  /** Translation key. */
  title: string;
  items: InvestmentMethodTile[];
}

export interface InvestmentStepItem {
  id: InvestmentStep;
  /** Translation keys, for wide screens and for phones. */
  label: string;
  labelXs: string;
  icon: string;
  active: boolean;
}

export interface ForecastDay {
  form: ForecastDayShape;
  title: string;
  label: string;
  /** 1 for the first day, 2 for all others. */
  number: 1 | 2;
  /** The title is a sentence, not a day number. */
  longTitle: boolean;
}

/** The days from the entry of a payment to its units. A list that does not apply is absent. */
export interface ForecastCalendar {
  daysCardQuotidienne?: ForecastDay[];
  daysWithdrawalQuotidienne?: ForecastDay[];
  daysHebdomadaire?: ForecastDay[];
}
