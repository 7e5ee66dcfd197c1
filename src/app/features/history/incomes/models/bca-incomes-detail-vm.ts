/** The interest of a blocked current account. Amounts are euros; deductions are negative; null leaves a row out. */
export interface BcaIncomesDetailVm {
  title: string;
  requestDate: string;
  /** The number of tax years, in words. */
  issuingCount: string;
  companyName: string | null;
  statusLabel: string;
  isMultiStatus: boolean;
  dataDetails: BcaIncomesDataDetailVm[];
  regulationBlock?: BcaRegulationBlockVm;
}

export interface BcaIncomesDataDetailVm {
  /** Only when the tax years differ in status. */
  title?: string;
  exercicesByYear: BcaIncomeYearExerciceVm[];
}

/** One tax year, or their total. */
export interface BcaIncomeYearExerciceVm {
  title: string;
  initialAmount: number;
  alreadyCapitalizedInterests: number | null;
  newCalculatedGrossInterests: number | null;
  socialContributions: number | null;
  withholdingTax: number | null;
  newNetInterests: number;
  totalAmountAfterInterestCalculation: number | null;
}

/** How the interest was paid out. */
export interface BcaRegulationBlockVm {
  titleMobile: string;
  grossAmount: number;
  costOnPurchaseFees: number | null;
  mandatoryContributionFees: number | null;
  socialContributionFees: number | null;
  processingFees: number | null;
  netAmount: number;
  paymentMethod: string;
  /** Formatted, or the text that the company pays. */
  paymentDate: string | null;
}
