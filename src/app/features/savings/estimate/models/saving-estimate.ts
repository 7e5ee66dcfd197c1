import type { Amount } from '@core/models/common';
import type { ValueOf } from '@core/models/value-set';

export const SavingEstimateItemType = {
  PEE: 'pee',
  PERCO: 'perco',
  PERCOL_RESIDENCE: 'percol-residence',
  PERCOL_LIFE_ACCIDENT: 'percol-life-accident',
  PERCOL_RENT: 'percol-rent',
} as const;
export type SavingEstimateItemType = ValueOf<typeof SavingEstimateItemType>;

/** The title key of a plan is "component.saving-estimate.plans." followed by its value. */
export const SavingEstimatePlan = {
  PEE: 'pee',
  PEE_CCB: 'pee-ccb',
  PERCO: 'perco',
  PERCOL: 'percol',
} as const;
export type SavingEstimatePlan = ValueOf<typeof SavingEstimatePlan>;

/** One line of the estimate after taxes. Its title, label and tooltip are translation keys. */
export interface SavingEstimateItem {
  type: SavingEstimateItemType;
  plan: SavingEstimatePlan;
  title?: string;
  showAmounts?: boolean;
  grossAmount?: Amount;
  netAmount?: Amount;
  netAmountLabel: string;
  netAmountTooltip?: string;
  compulsoryContributionsAmount?: Amount;
  hasPercoInvestments?: boolean;
  /** The income tax rate. */
  singleContributionRate?: number;
  socialContributionRate?: number;
  socialContributionYear?: number;
  socialContributionStartDate: string;
}

export const createSavingEstimateItem = (
  fields: Pick<SavingEstimateItem, 'type' | 'plan'> & Partial<SavingEstimateItem>,
): SavingEstimateItem => ({ netAmountLabel: '', socialContributionStartDate: '', ...fields });

export interface SavingEstimatePlanGroup {
  plan: SavingEstimatePlan;
  items: SavingEstimateItem[];
}
