import type {
  ProfitSharing,
  ProfitSharingReply,
  ProfitSharingReplyProduct,
} from '@core/models/profit-sharing';

/** One allocation. Lookups use `profitSharingId`, never `id`. */
export interface ProfitSharingVM extends ProfitSharing {
  /** A creditor opposes payouts to the employee. */
  isSeizure?: boolean;
}

/** The latest valid reply to an allocation. Amounts are euros. */
export interface ProfitSharingReplyVM extends Omit<ProfitSharingReply, 'payment' | 'products' | 'charities'> {
  payment?: ProfitSharingReplyPaymentVM;
  products: ProfitSharingReplyProductVM[];
  charities: ProfitSharingReplyCharityVM[];
}

export interface ProfitSharingReplyPaymentVM {
  amount?: number;
  rate?: number;
}

export interface ProfitSharingReplyProductVM extends Omit<ProfitSharingReplyProduct, 'investmentOptions'> {
  investmentOptions: ProfitSharingReplyInvestmentOptionVM[];
}

type InvestmentOptionRecord = NonNullable<ProfitSharingReplyProduct['investmentOptions']>[number];

export interface ProfitSharingReplyInvestmentOptionVM extends Omit<InvestmentOptionRecord, 'amount'> {
  amount?: number;
}

export interface ProfitSharingReplyCharityVM {
  id: number;
  label: string;
  amount?: number;
  rate?: number;
}
