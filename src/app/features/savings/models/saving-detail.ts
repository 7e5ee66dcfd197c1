import type { Dayjs } from 'dayjs';
import type { SavingTraceOrigin } from '@core/analytics/catalogue/saving-traces';
import { ValueOf, valueSet } from '@core/models/value-set';
import type { ProductVm } from './savings';

/** The `:type` of the detail route. */
export const SavingDetailType = { COMPANY: 'company', RETIRED: 'retired' } as const;
export type SavingDetailType = ValueOf<typeof SavingDetailType>;

export const SavingTab = valueSet('TOTALE', 'ENTREPRISE', 'RETRAITE');
export type SavingTab = ValueOf<typeof SavingTab>;

/** One view of the savings: all of them, the company plans or the retirement plans. Amounts are in euros. */
export interface SavingDetailModel {
  total: boolean;
  showBcaDetails: boolean;
  /** Translation keys; a screen shows the first, on the phone with "-mobile" appended. */
  titles: string[];
  products: ProductVm[];
  compositionProducts: ProductVm[];
  aggregated: boolean;
  isUnique: boolean;
  amount?: number;
  totalOfSimpleInterest?: number;
  gainsOrLossesAmount?: number;
  /** Of the whole saving, in a plan view too. */
  taxesAmount?: number;
  savingAmountAfterTaxesContribution?: number;
  validityDate?: string;
  socialContributionsRate?: number;
  incomeTaxesRate?: number;
  cutoffDateOfSimpleInterests?: Dayjs | null;
  family?: 'PEE' | 'PER';
  /** The displayable codes of the plans: "PEE, PEI". */
  subTitle?: string;
  traceOrigin?: SavingTraceOrigin;
}

export const createSavingDetail = (fields: Partial<SavingDetailModel> = {}): SavingDetailModel => ({
  total: false,
  showBcaDetails: true,
  titles: [],
  products: [],
  compositionProducts: [],
  aggregated: false,
  isUnique: false,
  ...fields,
});

/** The translation key of a view's short title, for a tab or a link. */
export const mobileTitleOf = ({ titles: [title] }: SavingDetailModel): string =>
  title ? `${title}-mobile` : '';

/** The figures of the home page's saving card: the internal plans of the products route, in euros. */
export interface SavingDetailMobile {
  amount?: number;
  estimatedGains?: number;
  netAmount?: number;
  estimatedTaxes?: number;
  /** This and the next are added by the home page, from the interest detail. */
  totalOfSimpleInterest?: number;
  cutoffDateOfSimpleInterests?: Dayjs;
}
