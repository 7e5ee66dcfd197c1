/*
 * Describes the one state that AggregatorStore keeps and AggregatorPageFacade offers as streams.
 * Required fields get a starting value in the store's constructor, so a new one must be added
 * there too. Optional fields are absent until a load or a choice sets them, and that absence is
 * what makes the facade's streams wait.
 */
import type { AggregatorEntry } from '@core/models/distribution';
import type { Alert } from '@design-system/alerts/alert';
import type { SavingDetailModel } from '@features/savings/public';
import type { AccountInlineAlert } from './account-inline-alert';
import type { AccountManagersDialog } from './account-managers-dialog';
import type { AggregatorDonuts } from './aggregator-donuts';
import type {
  AggregatedAssetsCompositionByProductFamily,
  AggregatedCompanyAssetsComposition,
  AggregatedSavingProductComposition,
} from './composition';

/** The provider among the employee's sources, with addresses that lead back to the app. */
export type BudgetInsightAggregator = AggregatorEntry;

export interface AggregatorPageState {
  aggregatedAccountsAlerts: Alert[];
  aggregatedAccountsInlineAlerts: AccountInlineAlert[];
  budgetInsightAggregator?: BudgetInsightAggregator;
  /** No source is enrolled. */
  needsEnrollment: boolean;
  brqEnrollmentAllowed: boolean;
  aggregatedSavingDetail?: SavingDetailModel;
  aggregatorDonuts: AggregatorDonuts;
  /**
   * Its presence also decides whether an error event goes out when data is unavailable.
   */
  aggregatedAssetsCompositionByProductFamily?: AggregatedAssetsCompositionByProductFamily;
  totalAmount?: number;
  totalGainsOrLosses?: number;
  accountManagersDialog?: AccountManagersDialog;
  /** What the deeper pages show. */
  selectedAggregatedProduct?: AggregatedSavingProductComposition;
  /**
   * One entry of compositionByCompany, chosen on the page of companies.
   */
  selectedCompanyProduct?: AggregatedCompanyAssetsComposition;
}
