import type { EmployerContributionCeilingType } from '@core/models/payment-values';

export interface ContributionLine {
  productCode?: string;
  contributionSimulationLabel?: string;
}

/** What the employer may still add this year. */
export interface GlobalEmployerContributionVm {
  ceilingType: EmployerContributionCeilingType;
  mutualContribution?: ContributionLine;
  productContribution?: { productContributionList: ContributionLine[] };
}

/** What the employer would add to the plans of one code. */
export interface SimulatedContribution {
  productCode: string;
  /** The code that the plan's card shows. */
  shownCode: string;
  amountValue: number;
}

/** What the employer would add to the payment being built. */
export interface EmployerContributionSimulationVm {
  status: string;
  tooltipData?: { title: string; content: string };
  mutualContributionSimulation?: { amountValue: number };
  productContributionSimulation?: { productContributionList: SimulatedContribution[] };
  totalAmount: number;
}
