import type {
  EmployerContributionComputation,
  EmployerContributionSimulation,
  InvestmentProductList,
  Mandate,
  SavedBankCard,
  WithdrawalInvestmentDemand,
} from '@core/models/payment';
import type { InvestmentDemandStatus } from '@core/models/payment-values';
import type { Alert } from '@design-system/alerts/alert';
import type { CreateVoluntaryInvestmentDemand } from '../models/investment-demand';
import type { InvestmentMethod } from '../models/investment-method';
import type { InvestmentProductVm } from '../models/investment-product';
import type { BankCardOption, MandateFormData, PaymentModeSelection } from '../models/payment-mode';
import type { RecurringInvestmentVm } from '../models/recurring-investment';

/** Most lists have no load state: an empty one may not have arrived, or have failed. */
export interface InvestmentState {
  /** The catalogue. */
  voluntaryInvestmentProducts: InvestmentProductList;
  withdrawalInvestmentDemands: readonly WithdrawalInvestmentDemand[];
  withdrawalInvestmentDemandsLoaded: boolean;
  savedBankCards: readonly SavedBankCard[];
  employerContributionComputation: EmployerContributionComputation | null;
  calculatedSimulation: EmployerContributionSimulation | null;
  /** Usable or not. */
  mandates: readonly Mandate[];
  mandatesLoaded: boolean;
  hasUsableMandate: boolean;
  paymentMode: PaymentModeSelection | null;
  /** The plan whose amounts are being filled. */
  selectedInvestmentProduct: InvestmentProductVm | null;
  createVoluntaryInvestmentDemand: CreateVoluntaryInvestmentDemand;
  /** The tax question was answered for this payment. */
  hasTaxFreeOpportunityBeenSelected: boolean;
  investmentAmount: number;
  investmentMethod: InvestmentMethod | null;
  bankCardPaymentFormToken: string | null;
  /** The mandate being created or changed. */
  mandateWip: MandateFormData | null;
  /** For the next page of the recurring payments to show. */
  successPutAlert: Alert | null;
  /** The id of the recurring payment on the detail page. */
  selectedInvestmentDemand: string | null;
  /** The catalogue failed or is unusable. */
  initPageUnavailable: boolean;
  /** The catalogue has arrived, or was refused for a control. */
  initPageDone: boolean;
  initCbFormTokenUnavailable: boolean;
  demandToDelete: RecurringInvestmentVm | null;
  demandToSuspendResume: RecurringInvestmentVm | null;
  bankCardInvestmentOptionToDelete: readonly BankCardOption[];
  bankCardDeleteAlert: Alert | null;
  blockedForWealth: boolean;
  blockedForKYC: boolean;
  /** Of the demand sent last. */
  status: InvestmentDemandStatus | null;
}

/** All that the steps of a payment fill in. One that was given up leaves it behind, so the next one starts with this. */
export const NEW_DRAFT = {
  calculatedSimulation: null,
  paymentMode: null,
  selectedInvestmentProduct: null,
  createVoluntaryInvestmentDemand: { products: [] },
  hasTaxFreeOpportunityBeenSelected: false,
  bankCardPaymentFormToken: null,
  initCbFormTokenUnavailable: false,
  mandateWip: null,
  status: null,
} satisfies Partial<InvestmentState>;

export const INITIAL_STATE: InvestmentState = {
  ...NEW_DRAFT,
  voluntaryInvestmentProducts: { items: [] },
  withdrawalInvestmentDemands: [],
  withdrawalInvestmentDemandsLoaded: false,
  savedBankCards: [],
  employerContributionComputation: null,
  mandates: [],
  mandatesLoaded: false,
  hasUsableMandate: false,
  investmentAmount: 0,
  investmentMethod: null,
  successPutAlert: null,
  selectedInvestmentDemand: null,
  initPageUnavailable: false,
  initPageDone: false,
  demandToDelete: null,
  demandToSuspendResume: null,
  bankCardInvestmentOptionToDelete: [],
  bankCardDeleteAlert: null,
  blockedForWealth: false,
  blockedForKYC: false,
};
