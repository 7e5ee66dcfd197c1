/** Amounts are euros; what was withheld is negative; null leaves a row out. */
export interface DividendDetailVm {
  title: string | null;
  requestDate: string;
  statusLabel: string;
  companyName: string | null;
  dividendCard: DividendCardVm;
  regulationCard: RegulationCardVm | null;
  paid: boolean;
}

export interface DividendCardVm {
  issuingFundLabel: string;
  fundsAreTheSame: boolean;
  receivingFundLabel: string | null;
  initialUnits: number | null;
  dividendPerUnit: number | null;
  grossDividend: number | null;
  socialContribution: number | null;
  mandatoryContribution: number | null;
  netDividend: number | null;
  dividendUnits: number | null;
  reinvested: boolean;
}

/** How the dividend was paid out. */
export interface RegulationCardVm {
  costOnPurchase: number | null;
  mandatoryContribution: number | null;
  socialContribution: number | null;
  processingFee: number | null;
  netAmount: number;
  /** Only when the keeper pays. */
  paymentDate: string | null;
  paymentMethod: string | null;
}
