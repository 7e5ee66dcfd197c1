import type { ProfitSharing } from '@core/models/profit-sharing';
import type {
  ProfitSharingAllocationChoice,
  ProfitSharingInputMode,
  ProfitSharingReplyType,
  ProfitSharingType,
} from '@core/models/profit-sharing-values';
import { ValueOf, valueSet } from '@core/models/value-set';
import type { DonutModel } from '@widgets/charts/donut-model';

export const BoState = valueSet('ANSWERED_NOT_MODIFIABLE', 'NOT_ANSWERED', 'ANSWERED_MODIFIABLE');
export type BoState = ValueOf<typeof BoState>;

/** The allocation being answered, as the reply pages read it. */
export interface BoModel extends Partial<BoAllocatedAmounts> {
  profitSharingId: string;
  /** Profit sharing proper; false for an incentive. */
  mandatory: boolean;
  profitSharingType?: ProfitSharing['type'];
  processing?: ProfitSharingType;
  splittingMethod?: ProfitSharingAllocationChoice;
  /** Paid out without a reply. */
  lowershare?: boolean;
  donationAvailable?: boolean;
  profitSharingOrganizationNumber?: string;
  periodStart?: string;
  /** Absent while the company has not told it; `netAmountAllocated` is then 0. */
  netAmount?: number;
  legalNetAmount?: number;
  derogationAllocatedAmount?: number;
  /** Translation key. */
  title?: string;
  subtitle?: string;
  /** The three are in Paris time, and absent without a readable deadline. */
  deadlineDate?: string;
  deadlineTime?: string;
  displayedDeadlineDate?: string;
  state?: BoState;
  /** A reply is in force, or none is possible. */
  answered?: boolean;
  choices: readonly BoChoice[];
  boInfoCalculated?: BoInfoCalculated;
  /** The option's, filled in by the path store. */
  allocationUnit?: ProfitSharingInputMode;
}

/** In euros, 0 for an amount that the allocation does not give. */
export interface BoAllocatedAmounts {
  companyGlobalAllocatedAmount: number;
  employeeGrossAllocatedAmount: number;
  averageAllocatedAmount: number;
  employeeTaxAmount: number;
  legalNetAmountAllocated: number;
  derogationNetAmountAllocated: number;
  netAmountAllocated: number;
}

/** One way to reply. Texts are translated, and explanations are HTML. */
export interface BoChoice {
  replyType: ProfitSharingReplyType;
  title: string;
  actionLabel: string;
  donationAvailable: boolean;
  /** Translation key: investing follows the employee's retirement project. */
  information?: string;
  /** INVEST_ALL and RECEIVE_ALL. */
  explanation?: string;
  /** INVEST_ALL. */
  employerContributionAmountDonut?: BoEmployerContributionDonut;
  totalWithAmount?: string;
  hasEmployerContributionTooltip?: boolean;
  /** MIXED. */
  explanationInvest?: string;
  explanationReceive?: string;
  /** RECEIVE_ALL. */
  taxAmountDonut?: BoTaxAmountDonut;
  /** Translation key: receiving gives up the employer's contribution. */
  warning?: string;
}

export interface BoTaxAmountDonut {
  donut: DonutModel;
  taxLabel?: string;
}

export interface BoEmployerContributionDonut {
  donut: DonutModel;
}

/** How the amount came about: translated labels, each with its formatted amount. */
export interface BoInfoCalculated {
  populated: boolean;
  dispatchAmountLabel?: string;
  dispatchAmountValue?: string;
  allocatedGrossAmountLabel?: string;
  allocatedGrossAmountValue?: string;
  averageAllocatedAmountLabel?: string;
  averageAllocatedAmountValue?: string;
  taxAmountLabel?: string;
  taxAmountValue?: string;
  legalNetAmountAllocatedLabel?: string;
  legalNetAmountAllocatedAmount?: string;
  derogationNetAmountAllocatedLabel?: string;
  derogationNetAmountAllocatedAmount?: string;
  netAmountAllocatedLabel?: string;
  netAmountAllocatedAmount?: string;
}
