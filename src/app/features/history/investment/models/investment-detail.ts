import type { InvestmentRetraction } from '@core/models/operation-records';

/** In euros; what is taken off is negative. An absent figure is not shown. */
export interface InvestmentTotalFigures {
  /** Of the employer's contribution only. */
  gross?: number;
  net?: number;
  fees?: number;
  socialContributions?: number;
  netInvested?: number;
}

export interface InvestmentCardFigures extends InvestmentTotalFigures {
  title: string;
  productTitle: string;
  /** Formatted; empty when unknown. */
  availabilityDate: string;
  /** Formatted; empty when unknown. */
  investmentDate: string;
  shareCount?: number;
  shareValue?: number;
  statusLabel: string;
}

export interface InvestmentCard {
  investment: InvestmentCardFigures;
  /** The employer's contribution, never merged into the employee's own amounts. */
  additionalInvestment?: InvestmentCardFigures;
  hasStatusLabel: boolean;
}

export interface InvestmentTotal {
  fundCount: number;
  investment: InvestmentTotalFigures;
  additionalInvestment?: InvestmentTotalFigures;
}

export interface InvestmentDetail {
  id: string;
  title: string;
  requestDate: string;
  statusLabel?: string;
  companyName?: string | null;
  retraction?: InvestmentRetraction;
  /** HTML. */
  info?: string;
  investmentCards: InvestmentCard[];
  issuingCount: string;
  investmentTotal?: InvestmentTotal;
  deductibilityLabel: string;
}
