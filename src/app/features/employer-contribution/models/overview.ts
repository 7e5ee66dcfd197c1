import type { TransactionNature } from '@core/models/transaction-values';

export interface ContributionDeadline {
  /** The last day to pay, as "YYYY-MM-DD". It counts until it ends in Paris. */
  date: string;
  investmentMethodCaption: string;
}

/** The figures of one origin or one product line. Its texts are translated. */
export interface EmployerContributionOverview {
  origin: TransactionNature;
  remainingAmount?: number;
  receivedAmount?: number;
  /** The yearly ceiling. */
  totalAmount?: number;
  /** Also true while nobody says how much. */
  isRemaining: boolean;
  title: string;
  subTitle?: string;
  /** For bank cards if there is one, else for withdrawals. */
  deadline?: ContributionDeadline;
  /** Both deadlines by date, while voluntary payments still earn a contribution. */
  pageFirstDeadline?: ContributionDeadline;
  pageSecondDeadline?: ContributionDeadline;
  /** What remains cannot be promised, so it isn't shown. */
  isSimpleDisplay: boolean;
}

export interface ProductContribution {
  /** Absent on the block that stands for all products. */
  productCode?: string;
  displayableProductCode?: string;
  overview: EmployerContributionOverview;
  /** The payment that earns all of `contributionAmount`. */
  optimalInvestmentAmount?: number;
  contributionAmount?: number;
  /** All products share one ceiling. */
  hasMutualContribution: boolean;
  hasSimulation: boolean;
}
