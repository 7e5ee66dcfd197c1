import type { Amount, HateoasLink, ItemsList } from './common';
import type { AssetClass, InvestmentPeriodUnit } from './fund-values';
import type { EmployerContributionSimulation, EmployerContributionComputation } from './payment';
import type { DirectedSchemeManagementType, DirectedSchemeSubtype } from './payment-values';
import type {
  ProfitSharingAllocationChoice,
  ProfitSharingInputMode,
  ProfitSharingOptionKind,
  ProfitSharingReplyType,
  ProfitSharingType,
} from './profit-sharing-values';
import type { BcaInterestMode } from './saving-values';
import type { LockPeriod } from './transfer';

/** Profit sharing proper, or a bonus that depends on results. */
type Kind = Extract<ProfitSharingOptionKind, 'MANDATORY_PROFIT_SHARING' | 'COMPLEMENTARY_PROFIT_SHARING'>;

/** Money that the company grants, and that the employee may take or invest. */
export interface ProfitSharing {
  id: string;
  profitSharingId: string;
  type: Kind;
  processing?: ProfitSharingType;
  processingOperationName?: string;
  organizationName?: string;
  organizationNumber?: string;
  perimeterLabel?: string;
  perimeterNumber?: string;
  entityOrganization?: string;
  /** The financial year that it is paid for. */
  periodStart?: string;
  periodEnd?: string;
  openingDateOfReply?: string;
  replyDeadline?: string;
  previousReply?: string;
  replyType?: ProfitSharingReplyType;
  splittingMethod: ProfitSharingAllocationChoice;
  /** Too little to be asked about: it is paid out. */
  lowerShares?: boolean;
  donationAvailable?: boolean;
  maximumPayment?: Amount;
  maximumPaymentRate?: number;
  netAmountAllocated?: Amount;
  legalNetAmountAllocated?: Amount;
  derogationNetAmountAllocated?: Amount;
  employeeGrossAllocatedAmount?: Amount;
  companyGlobalAllocatedAmount?: Amount;
  averageAllocatedAmount?: Amount;
  employeeTaxAmount?: Amount;
  /** What the company adds to a gift, in percent. */
  companyContributionRate?: number;
  charities?: CharityTerms[];
}

export interface ProfitSharings extends ItemsList<ProfitSharing> {
  additionalInformation?: { isSeizure?: boolean };
}

export interface CharityTerms {
  id: number;
  /** The keeper passes the money on; else it leaves with the pay. */
  intermediaryPayment?: boolean;
  /** In percent. */
  taxBenefitRate?: number;
}

export interface ProfitSharingReply {
  id: string;
  profitSharingId: string;
  date: string;
  origin: string;
  processingOperationName?: string;
  profitSharingStatus?: string;
  status?: string;
  validityDate?: string;
  payment?: { amount?: Amount; rate?: number };
  products?: ProfitSharingReplyProduct[];
  charities?: { id: number; label: string; amount?: Amount; rate?: number }[];
  amountInvestedInShareholding?: Amount;
}

export interface ProfitSharingReplyProduct {
  id: string;
  productCode: string;
  displayableCode?: string;
  displayableLabel?: string;
  conventionNumber?: number;
  conventionDenomination?: string;
  investmentOptions?: {
    id: string;
    fundId?: number;
    gridId?: string;
    generationalFundId?: string;
    type: ProfitSharingOptionKind;
    subtype?: DirectedSchemeSubtype;
    label: string;
    amount?: Amount;
    rate?: number;
    interestDistribution?: BcaInterestMode;
    shareholding?: boolean;
    adviceId?: string;
  }[];
}

export interface ProfitSharingReplyRequest {
  payment?: { amount?: Amount; rate?: number };
  products?: { id: string; investmentOptions: ProfitSharingShare[] }[];
  charities?: { id: number; amount: Amount }[];
}

/** What goes into one fund, in the unit that the employee has chosen. */
export interface ProfitSharingShare {
  id: string;
  amount?: Amount;
  /** Units of a fund that is bought by the piece. */
  shares?: number;
  rate?: number;
  interestDistribution?: BcaInterestMode;
  shareholdingTermsRead?: boolean;
  adviceId?: string;
}

/** Where an allocation may go. */
export interface ProfitSharingOption {
  id: string;
  profitSharingId: string;
  type: Kind;
  processing?: ProfitSharingType;
  allocationUnit: ProfitSharingInputMode;
  maximumPayment?: { amount?: Amount; rate?: number };
  /** An answer may use only one of them. */
  mutuallyExclusiveProductCodes?: string[];
  validityDate?: string;
  products?: ProfitSharingProduct[];
  charities?: (CharityTerms & {
    label: string;
    summary?: string;
    logo?: HateoasLink;
    _links?: { self?: HateoasLink };
  })[];
  globalShareholdingCeilings?: ShareholdingCeilings;
}

export interface ShareholdingCeilings {
  globalCeilingAmount?: Amount;
  remainingCeilingAmount?: Amount;
}

export interface ProfitSharingProduct {
  id: string;
  productCode: string;
  displayableCode?: string;
  displayableLabel?: string;
  blockingPeriod?: LockPeriod;
  accountManagerCompany?: { id: number };
  partnerContractId?: string;
  /** Who gives advice on this plan. */
  advisorProvider?: { code: 'NONE' | 'OSKIVOR' };
  investmentOptions?: ProfitSharingInvestmentOption[];
}

export interface ProfitSharingInvestmentOption {
  id: string;
  type: Extract<ProfitSharingOptionKind, 'FUND' | 'DIRECTED_SCHEME' | 'BCA'>;
  /** Of the fund. */
  number?: string;
  label: string;
  assetClass?: AssetClass;
  riskLevel?: number;
  minimumInvestmentPeriod?: number;
  periodUnit?: InvestmentPeriodUnit;
  percentagePerformance1year?: number;
  percentagePerformance3years?: number;
  percentagePerformance5years?: number;
  savingAmount?: Amount;
  gainsOrLossesAmount?: Amount;
  blockingPeriod?: LockPeriod;
  shareholding?: boolean;
  shareValue?: number;
  shareType?: 'SHARE' | 'COMPANY_SHARE';
  shareholdingCeilings?: ShareholdingCeilings;
  employerContribution?: boolean;
  increasedEmployerContribution?: boolean;
  allocationRule?: ProfitSharingAllocationRule;
  allocationInShares?: boolean;
  interestDistribution?: BcaInterestMode[];
  retirementDate?: string;
  horizonType?: string;
  subtype?: DirectedSchemeSubtype;
  managementType?: DirectedSchemeManagementType;
  subscribed?: boolean;
  directedSchemeId?: string;
}

/** The share of the invested part that a fund may, or must, receive. */
export interface ProfitSharingAllocationRule {
  type: Extract<ProfitSharingOptionKind, 'MINIMUM' | 'MAXIMUM' | 'MANDATORY'>;
  /** In percent of the invested part. */
  rate?: number;
  /** In euros; read with MINIMUM only. */
  minimumAmount?: number;
}

/** Where the money goes when the employee does not answer. */
export interface DefaultInvestments {
  items?: {
    displayableProductLabel: string;
    investmentOptions?: {
      type: ProfitSharingInvestmentOption['type'];
      label: string;
      legal?: { amount?: Amount; rate?: number };
      derogatory?: { amount?: Amount; rate?: number };
    }[];
  }[];
  additionalInformation?: {
    profitSharingType: Kind;
    profitSharingProcessing?: ProfitSharingType;
    replyDeadline?: string;
    derogationAllocatedNetAmount?: Amount;
    legalAllocatedNetAmount?: Amount;
  };
}

/** What has happened to an allocation and what will. */
export interface ProfitSharingTimeline {
  id: string;
  type: Kind;
  processing?: ProfitSharingType;
  /** The employee can still answer. */
  status: boolean;
  lastReplyType: ProfitSharingReplyType;
  lowerShares?: boolean;
  openingDateOfReply: string;
  replyDeadline: string;
  /** An ISO 8601 duration, or milliseconds. */
  remainingDeadline?: string | number;
  investmentDemandExpectedDate?: string;
  paymentDemandExpectedDate?: string;
  previousReplies?: { date: string; origin: string }[];
  netAmountAllocated?: Amount;
  _links?: { paymentMethods?: HateoasLink; defaultInvestments?: HateoasLink };
}

/** What the employer would add to the whole of an allocation. */
export interface GlobalMatchingContribution {
  employerContribution?: EmployerContributionComputation;
  shareholdingContribution?: { remaining?: { contribution: Amount; payment: Amount } };
}

/** What the employer would add to an answer. */
export interface MatchingContribution {
  employerContribution?: EmployerContributionSimulation;
  shareholdingContribution?: { amount: Amount };
}

export interface MatchingContributionRequest {
  products: { id: string; investmentOptions: { id: string; amount: Amount }[] }[];
}
