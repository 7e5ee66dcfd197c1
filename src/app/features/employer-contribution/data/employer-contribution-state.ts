/*
 * Describes what the store of this feature holds and the values it starts from. The first block
 * comes from the origins and is rewritten with each answer; the second comes from the rules and
 * the family chosen among them, while the notices pile up as they are read.
 */
import type { EmployerContributionOrigin, ProductFamilyRule } from '@core/models/employer-contribution';
import type { EmployerContributionOverview, ProductContribution } from '../models/overview';
import type { EmployerContributionModality, EmployerContributionNotice } from '../models/rules';

export interface EmployerContributionState {
  openedForEmployee: boolean;
  /** As the API sends them. */
  origins: readonly EmployerContributionOrigin[];
  /** Of all origins together. */
  overview?: EmployerContributionOverview;
  /**
   * Equal to `overview` but for `isSimpleDisplay`, which is set when the contribution board is not
   * open to the employee.
   */
  dashboardOverview?: EmployerContributionOverview;
  detailed: readonly ProductContribution[];
  byOrigins: readonly EmployerContributionOverview[];
  hasVoluntaryInvestmentEmployerContribution: boolean;
  hasRemainingVoluntaryInvestmentEmployerContribution: boolean;

  productFamilyRules: readonly ProductFamilyRule[];
  rulesAvailable: boolean;
  hasVoluntaryInvestmentEmployerContributionFamilyRules: boolean;
  selectedProductFamilyRule?: ProductFamilyRule;
  selectedProductFamilyModalities: readonly EmployerContributionModality[];
  /** Those already read. */
  notices: readonly EmployerContributionNotice[];
}

/**
 * The optional fields are left out: undefined means not loaded or not found.
 */
export const INITIAL_STATE: EmployerContributionState = {
  openedForEmployee: false,
  origins: [],
  detailed: [],
  byOrigins: [],
  hasVoluntaryInvestmentEmployerContribution: false,
  hasRemainingVoluntaryInvestmentEmployerContribution: false,
  productFamilyRules: [],
  rulesAvailable: false,
  hasVoluntaryInvestmentEmployerContributionFamilyRules: false,
  selectedProductFamilyModalities: [],
  notices: [],
};
