import type { Amount, HateoasLink, ItemsList } from './common';
import type {
  EmployerContributionCeilingType,
  InvestmentCode,
  InvestmentDemandStatus,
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

/** A payment by mandate, once or again and again. */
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
  formToken: string;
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
  effectiveBrand: string;
  expirationDate: { month: number; year: number };
  label?: string;
}

/** The plans open to a payment; their own fields are the payment feature's. */
export interface VoluntaryInvestmentOptions extends ItemsList<{ id: string }> {
  additionalInformation: {
    methods: { type: InvestmentCode; withdrawalPeriods?: number[]; mean: string }[];
    cardMaximumInvestment?: Amount;
    cardMinimumInvestment?: Amount;
    withdrawalMinimumInvestment?: Amount;
  };
}

export interface WithdrawalInvestmentDemand {
  id: string;
  type: InvestmentCode;
  status: InvestmentDemandStatus;
  periodicity?: number;
  amount?: Amount;
  nextLevyDate?: string;
  validityDate?: string;
  suspensionDate?: string;
  mandateId?: string;
  products?: unknown[];
  actions?: { type: string; enabled: boolean }[];
}

/** What the employer would add; each flow that asks fills its own products or amount. */
export interface EmployerContributionRequest {
  origin?: string;
  products?: { id: string; investmentOptions?: PaidOption[] }[];
  investmentAmount?: Amount;
}

export interface EmployerContributionSimulation {
  status: string;
  mutualContributionAmount?: Amount;
  simulationProductFamilies?: { code: string; amount: Amount }[];
}

export interface GlobalEmployerContributionSimulation {
  ceilingType: EmployerContributionCeilingType;
  eligibleProducts?: { code: string; ceilingReachedBeforeSimulation?: boolean }[];
  ceilings?: { product?: string; amount: Amount }[];
  optimizedInvestments?: { product?: string; amount: Amount }[];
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
  paymentOriginWithProof: string[];
  bracketControl: number;
}
