import type { TaxFreeOpportunity } from '@core/models/payment';
import type {
  InvestmentCode,
  InvestmentDemandStatus,
  InvestmentDetailAction,
} from '@core/models/payment-values';
import type { AmountControl } from './investment-product';

/** What the API sends for "no withdrawal planned yet". */
export const NO_DATE = '0001-01-01';

export interface RecurringInvestmentOptionVm {
  investmentOptionId: string;
  directedSchemeId?: string;
  /** The fund's id. */
  number?: number;
  /** `amount`, formatted. */
  totalAmount: string;
  amount: number;
  fundDetailByFcp: { title: string };
  type: InvestmentCode;
  formControl: AmountControl;
  shareHolding: false;
}

export interface RecurringInvestmentProductVm {
  id: string;
  title?: string;
  investmentOptions: RecurringInvestmentOptionVm[];
  taxFreeOpportunityLabel?: string;
  taxFreeType: TaxFreeOpportunity;
  /** Formatted. */
  totalAmount: string;
  withdrawalRecurringDay?: number;
}

export interface RecurringInvestmentVm {
  id: string;
  nextLevyDate?: string;
  validityDate?: string;
  suspensionDate?: string;
  status: InvestmentDemandStatus;
  mandateId: string;
  title: string;
  amount: number | null;
  statusLabel: string;
  /** Both null when the mandate is unknown. */
  bban: string | null;
  pdfurl: string | null;
  menuCard: { label: string; suffix: string; isDisplayed: true };
  products: RecurringInvestmentProductVm[];
  /** Both worded; the month count is `originalPeriodicity`. */
  periodicity: string;
  periodicityForDelete: string;
  originalPeriodicity?: number;
  nbFunds: number;
  withdrawalDaysLabels: string[] | null;
  /** Whether each action that the API lists is enabled. */
  actions: Map<InvestmentDetailAction, boolean>;
}
