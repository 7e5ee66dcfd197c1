import type { ContextUnit } from '@core/models/context-unit';
import type {
  DirectedSchemeSubtype,
  EmployerContributionCeilingType,
  InvestmentCode,
  InvestmentDemandStatus,
  ProductFamily,
} from '@core/models/payment-values';
import type { FundByFcp } from '@features/funds/public';

/** After a failed load of a known interrogation, only `id` and `status` are there. */
export interface CetInterrogation {
  id: number;
  type?: InvestmentCode;
  /** Of the last reply. */
  status: InvestmentDemandStatus;
  investableDays?: number;
  investableAmount?: number;
  /** What the last reply transfers. */
  daysToInvest?: number;
  amountToInvest?: number;
  deadline?: string;
  displayedDeadlineDate?: string;
  /** The days have a known value. */
  isGatewayTwoOrFour?: boolean;
  /** The split is in percent only. */
  isGatewayOneOrSix?: boolean;
}

/** What can be transferred and where to, with the employee's entries and the estimates. */
export interface CetInterrogationOptions extends CetEstimates {
  interrogationId?: number;
  investableAmount?: number;
  isGatewayWithoutLimit?: boolean;
  /** Absent: unlimited. */
  allRemainingDaysToInvest?: number;
  isPossibleToInvest?: boolean;
  investableDaysTypes: readonly CetInvestableDaysType[];
  additionalInformation?: readonly CetFamilyDaysLimit[];
  productFamilies: readonly CetProductFamily[];
  totalEmployerContributionSimulationAmount?: number;
}

/** On the options when all plans share a ceiling, else on each family. */
export interface CetEstimates {
  globalEmployerContributionSimulation?: CetGlobalEmployerContributionSimulation;
  computedEmployerContributionSimulation?: CetComputedEmployerContributionSimulation;
}

export interface CetProductFamily extends CetEstimates {
  family: ProductFamily;
  products: readonly CetInterrogationProduct[];
}

export interface CetInterrogationProduct extends CetProductScheme {
  id: string;
  code: string;
  family: ProductFamily;
  displayableCode?: string;
  label: string;
  blockingPeriodLabel?: string;
  options: readonly CetInterrogationOption[];
  partnerContractId?: string;
}

/** Only a product with a directed scheme has these. */
export interface CetProductScheme {
  /** Kept by a partner insurer. */
  insurance?: boolean;
  /** The insurer keeps the date. */
  insuranceDisplay?: boolean;
  directedSchemeId?: string;
  /** Opens once directed management is chosen. */
  directedSchemeOnly?: boolean;
  retirementDate?: string;
  retirementDateLabel?: string;
  disabled?: boolean;
}

export interface CetInterrogationOption extends CetOptionScheme {
  id: string;
  type: InvestmentCode;
  subtype?: DirectedSchemeSubtype;
  employerContribution?: boolean;
  /** The share, in the placement unit. */
  value: number;
  fundDetail: FundByFcp;
}

/** Only a directed scheme has these. The texts are HTML. */
export interface CetOptionScheme {
  directedSchemeId?: string;
  directedSchemeDisabledMessage?: string;
  directedSchemeHide?: boolean;
  directedSchemeLabel?: string;
}

interface CetDays {
  label: string;
  /** Days available. */
  quantity?: number;
  quantityToTransfer: number;
  /** Of one day. */
  valorizationValue?: number;
  valorizationCurrencyCode?: string;
}

/** The day types of a recorded reply have neither `type` nor `card`. */
export interface CetInvestableDaysType extends CetDays {
  id: string;
  type?: 'NET' | 'GROSS';
  card?: CetDayQuantityCard;
}

/** The texts are HTML. */
export interface CetDayQuantityCard extends CetDays {
  step: number;
  displayableTotal: string;
  displayableValuation: string;
  displayableDays: string;
  displayableMobileTotal: string;
  displayableMobileValuation: string;
  isTotalDisplayed: boolean;
  isValuationDisplayed: boolean;
  /** Set by the home step. */
  isDesktop?: boolean;
  isPossibleToInvest?: boolean;
}

/** The yearly limit of a product family. */
export interface CetFamilyDaysLimit {
  family: ProductFamily;
  maxDaysToInvest: number;
  remainingDaysToInvest: number;
  remainingAmountToInvest?: number;
  displayedDescription?: string;
}

/** The recorded reply. */
export interface CetInterrogationReplies {
  interrogationId: number;
  /** Display text. */
  date?: string;
  totalDaysToInvest: number;
  contextUnit: ContextUnit;
  options: CetInterrogationOptions;
}

/** The total to transfer. */
export interface CetTransferableAmount {
  days?: number;
  /** Days, or the currency when the days have a value. */
  unit: ContextUnit;
  /** In `unit`. */
  amount?: number;
  valorization?: number;
  net?: boolean;
  onlyPercentAllowed?: boolean;
}

/** What the employer could add at most. */
export interface CetGlobalEmployerContributionSimulation {
  investableAmount?: number;
  estimatedAmount?: number;
  maxReached?: boolean;
  ceilingType?: EmployerContributionCeilingType;
  indeterminableAmount?: boolean;
}

/** What the employer would add to the split. */
export interface CetComputedEmployerContributionSimulation {
  maxReached: boolean;
  estimatedAmount?: number;
}
