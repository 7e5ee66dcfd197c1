import type { SavingsInvestmentOptionVm, TransferAvailabilityVm } from '../../models/savings';

/** Where the savings come from. Amounts are in euros. */
export interface SavingOriginDetail {
  validityDate?: string;
  savingOriginCompartments: SavingOriginCompartment[];
}

export interface SavingOriginSubCompartment {
  /** The type of the compartments merged here. */
  origin: string;
  savingAmount: number;
  /** The held saving's own records. */
  investmentOptions: SavingsInvestmentOptionVm[];
}

/** One origin within the plans of one family, code and label. */
export interface SavingOriginCompartment extends SavingOriginSubCompartment {
  family: string;
  productCode: string;
  displayableProductLabel?: string;
  isInsuranceProduct: boolean;
  subCompartments: SavingOriginSubCompartment[];
}

/** The money of one origin family in one fund. */
export interface SavingOriginLine {
  /** The origin. */
  type: string;
  /** The sub-origin. */
  subType?: string;
  /** "ABD", "INT", "RSB", "VVO", "VOB", "REV" or any other code. */
  originFamily?: string;
  productLabel?: string;
  productCode: string;
  /** The label of the fund or directed scheme. */
  investLabel?: string;
  amount: number;
  units: number;
  /** All with a date; earliest first once merged. */
  transferAvailabilities: TransferAvailabilityVm[];
}
