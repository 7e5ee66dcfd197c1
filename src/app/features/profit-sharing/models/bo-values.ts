/*
 * Each value list is exported as a constant and, under the same name, as the type derived from it,
 * so one import serves both code and signatures; a tax simulation's input stands beside them.
 */
import { ValueOf, valueSet } from '@core/models/value-set';

export { DonationType } from '@core/analytics/catalogue/profit-sharing-traces';

export const AdvisorProvider = valueSet('NONE', 'OSKIVOR');
export type AdvisorProvider = ValueOf<typeof AdvisorProvider>;

export const BoShareType = valueSet('SHARE', 'COMPANY_SHARE');
export type BoShareType = ValueOf<typeof BoShareType>;

export const FamilyStatus = valueSet('MARRIED_PACS', 'OTHER');
export type FamilyStatus = ValueOf<typeof FamilyStatus>;

export interface TaxSimulationValues {
  familyStatus: FamilyStatus;
  taxRevenue: number;
  numberOfTaxesShares: number;
}
