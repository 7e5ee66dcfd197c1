import type { Amount, HateoasLink, ItemsList } from './common';
import type { AssetClass, InvestmentPeriodUnit } from './fund-values';
import type {
  DirectedSchemeManagementType,
  DirectedSchemeSubtype,
  EmployerContributionCeilingType,
  InvestmentCode,
  InvestmentDemandStatus,
  InvestmentDetailAction,
  PaymentMode,
  TaxDeductibility,
} from './payment-values';

export interface PaymentOrigin {
  codes: string[];
  /** Of the uploaded proof. */
  idDocFNet?: string | null;
}

export interface PaidOption {
  id: string;
  amount: Amount;
}

export interface PaidProduct {
  id: string;
  investmentOptions: PaidOption[];
  taxFreeOpportunity?: TaxDeductibility;
}

/** A payment by mandate, single or recurring. */
export interface VoluntaryInvestmentDemand {
  type: Extract<InvestmentCode, 'ONE_TIME' | 'RECURRING'>;
  products: PaidProduct[];
  mandateId: string;
  /** In months; 0 for a single payment. */
  periodicity: number;
  paymentOrigin?: PaymentOrigin;
}

export interface InvestmentDemandStatusChange {
  products: [];
  mandateId: string;
  status: InvestmentDemandStatus;
}

export interface BankCardInvestmentDemand {
  type?: InvestmentCode;
  products: PaidProduct[];
  /** Of a saved card. */
  alias?: string;
  paymentOrigin?: PaymentOrigin;
}

export interface BankCardPayment {
  /** Opens the card vendor's form. */
  formToken?: string;
}

export interface MandateRequest {
  bban: string;
  bic: string;
  ibanCountryCode: string;
  ibanKey: number;
}

export interface Mandate {
  id: string;
  bban: string;
  bic?: string;
  ibanKey: number;
  ibanCountryCode: string;
  validityStartDate?: string;
  digital?: boolean;
  unusableForInvestment?: boolean;
  pdfUrl?: string;
  _links?: Record<string, HateoasLink>;
}

export interface SavedBankCard {
  id: string;
  cardNumber: string;
  effectiveBrand?: string;
  expirationDate?: { month: number; year: number };
  label?: string;
}

/** The plans open to a payment. */
export interface InvestmentProductList extends ItemsList<VoluntaryInvestmentProduct> {
  additionalInformation?: InvestmentAdditionalInformation;
}

/** The ways to pay, and the bounds of every payment in euros. */
export interface InvestmentAdditionalInformation {
  methods?: InvestmentMethodSetting[];
  cardMaximumInvestment?: number;
  cardMinimumInvestment?: number;
  withdrawalMinimumInvestment?: number;
}

/** Single or recurring, by card or by mandate. */
export interface InvestmentMethodSetting {
  type: Extract<InvestmentCode, 'ONE_TIME' | 'RECURRING'>;
  mean: PaymentMode;
  /** Months between two payments. */
  withdrawalPeriods?: number[];
}

export interface BlockingPeriod {
  /** Locked until the employee retires. */
  retirement: boolean;
  years?: number;
}

export interface MinimumInvestmentRule {
  /** "NONE" is the rule of single payments. */
  periodicity: string;
  amount?: Amount;
}

/** Whether the employee is asked to deduct the payment from their taxes, and how they may. */
export interface TaxFreeOpportunity {
  status: boolean;
  types: TaxDeductibility[];
}

export interface VoluntaryInvestmentProduct {
  id: string;
  code: string;
  displayableCode?: string;
  displayableLabel?: string;
  accountManagerCompany?: { id: number };
  blockingPeriod?: BlockingPeriod;
  investmentOptions?: VoluntaryInvestmentOption[];
  methods?: InvestmentMethodSetting[];
  minimumInvestmentRules?: MinimumInvestmentRule[];
  taxFreeOpportunity?: Partial<TaxFreeOpportunity>;
  withdrawalRecurringDay?: number;
  partnerContractId?: string;
}

/** What money can go into: a fund, or a scheme that spreads it. */
export interface VoluntaryInvestmentOption extends OfferedFund {
  id: string;
  type: Extract<InvestmentCode, 'FUND' | 'DIRECTED_SCHEME' | 'BCA' | 'ART83'>;
  /** The employer adds to it. */
  employerContribution: boolean;
  specificities?: string[];
  valorization?: string;
  blockingPeriod?: BlockingPeriod;
  directedSchemeId?: string;
  retirementDate?: string;
  horizonType?: string;
  subtype?: DirectedSchemeSubtype;
  managementType?: DirectedSchemeManagementType;
  subscribed?: boolean;
}

/** A fund as forms show it. */
export interface OfferedFund {
  fundId?: number;
  label: string;
  assetClass?: AssetClass;
  riskLevel?: number;
  minimumInvestmentPeriod?: { value: number; periodUnit: InvestmentPeriodUnit };
  percentagePerformance1year?: number;
  percentagePerformance3years?: number;
  percentagePerformance5years?: number;
  savingAmount?: Amount;
  gainsOrLossesAmount?: Amount;
}

export interface WithdrawalInvestmentDemand {
  id: string;
  type: Extract<InvestmentCode, 'ONE_TIME' | 'RECURRING'>;
  status: InvestmentDemandStatus;
  /** In months. */
  periodicity?: number;
  amount?: Amount;
  nextLevyDate?: string;
  validityDate?: string;
  suspensionDate?: string;
  mandateId: string;
  products?: {
    id: string;
    code: string;
    displayableCode?: string;
    displayableLabel?: string;
    amount?: Amount;
    taxFreeOpportunity?: TaxDeductibility;
    withdrawalRecurringDay?: number;
    investmentOptionDto?: {
      id: string;
      directedSchemeId?: string;
      fundId?: number;
      label: string;
      type: InvestmentCode;
      amount?: Amount;
    }[];
  }[];
  actions?: { type: InvestmentDetailAction; enabled: boolean }[];
}

/** What the employer would add; each flow that asks fills its own products or amount. */
export interface EmployerContributionRequest {
  origin?: string;
  /** For days off an amount may be 0, or have no value. */
  products?: { id: string; investmentOptions?: PaidOption[] }[];
  investmentAmount?: Amount;
}

export interface EmployerContributionSimulation {
  status: string;
  mutualContributionAmount?: Amount;
  simulationProductFamilies?: { code: string; amount?: Amount }[];
}

export interface EmployerContributionComputation {
  ceilingType: EmployerContributionCeilingType;
  eligibleProducts?: { code: string; ceilingReachedBeforeSimulation?: boolean }[];
  ceilings?: { product?: string; amount?: Amount }[];
  optimizedInvestments?: { product?: string; amount?: Amount }[];
  /** Of the global payment simulation: what the optimized payment into each product earns. */
  maximizations?: { product?: string | number; investment?: Amount; employerContribution?: Amount }[];
  /** Of the simulation of a time-savings interrogation, as are the two amounts below. */
  indeterminableAmount?: boolean;
  /** The amount simulated. Absent when none was sent, which is not the same as 0. */
  investmentAmount?: Amount;
  globalEstimatedAmount?: Amount;
}

export interface RegulatoryControlsRequest {
  investmentAmount: Amount;
  periodicity?: 'MONTHLY' | 'BIMONTHLY' | 'QUARTERLY' | 'BIANNUAL' | 'ANNUAL';
}

/** What the employee has to show or declare before a payment. */
export interface RegulatoryControls {
  kyc: boolean;
  wealth: boolean;
  paymentOrigin: boolean;
  /** Origins of the money that need a proof. */
  paymentOriginWithProof?: string[];
  bracketControl: number;
}
