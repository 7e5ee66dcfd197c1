import type { Amount } from '@core/models/common';
import type { RedemptionAllocationCode } from '@core/models/redemption-values';

/** The totals and ceilings of the redeemable savings, in euros. */
export interface RedeemableSavingsAmounts {
  /** Gross. */
  amount: number;
  netAmount: number;
  /** The ceiling of a demand on blocked savings. */
  maximumAmount: number;
  availableAmount: number;
  /** The ceiling of a demand on available savings. */
  maximumAvailableAmount: number;
  lockedInAmount: number;
  kvoSavingsAccountManagerCompany?: SavingsAccountManagerCompany;
  insurerSavingsAccountManagerCompany?: SavingsAccountManagerCompany;
  /** Like a `referenceAmount`. */
  deductibleVoluntaryPaymentsAmount: number;
  withoutDeductibleVoluntaryPaymentsAmount: number;
  excludedMandatoryPaymentsCompartment?: boolean;
}

/** The part of the savings that the keeper holds, or the part at a partner insurer. */
export interface SavingsAccountManagerCompany {
  label?: string;
  amount: number;
  contractReference?: string;
  productDisplayableLabels: string[];
  isBrevalt: boolean;
  isBRQ: boolean;
}

/**
 * The savings as a tree of plans, origins and options, with what the employee asks written into the options.
 * A `referenceAmount` is what may be asked: all holdings on the blocked course, else the available ones.
 */
export interface RedeemableSavingData {
  redeemableSavings: RedeemableSaving[];
  hasFloorValueManagement: boolean;
  /** Deductible voluntary payments can be taken out of some plan. */
  hasVoluntaryInvestments: boolean;
  /** Translated. */
  estimationAt: string;
  /** Deductible voluntary payments are taxed as income when they are taken out. */
  hasIncomeTax: boolean;
  socialSecurityNumberRequired?: boolean;
  retirementLegalAge?: number;
  /** Translated; written by the recap. */
  importantNoteAboutTax?: string | null;
}

/** One plan. */
export interface RedeemableSaving {
  id: string;
  title: string;
  /** As shown: the label of a plan without a short name. */
  productCode: string;
  referenceAmount: number;
  availableAmount: number;
  lockedInAmount: number;
  compartments: RedeemableSavingCompartment[];
  hasCompartments: boolean;
  hasDeductibleVoluntaryPaymentsCompartment: boolean;
  requireOriginSelectionStep: boolean;
}

/** The money of one origin within a plan. */
export interface RedeemableSavingCompartment {
  /** Made up at each load. */
  id: string;
  redeemableSavingId: string;
  title: string;
  referenceAmount: number;
  availableAmount: number;
  lockedAmount: number;
  investmentOptions: RedeemableInvestmentOption[];
  type: RedemptionAllocationCode;
  taxation?: CompartmentTaxation;
  socialSecurityNumberRequired?: boolean;
}

export interface CompartmentTaxation {
  contributionsRate?: number;
  socialContributionsRate?: number;
  pfuRate?: number;
  incomeTax?: boolean;
}

export interface RedeemableInvestmentOption {
  id: string;
  title: string;
  /** Never round this or `referenceUnits`: a total redemption is recognised by exact equality. */
  referenceAmount: number;
  referenceUnits?: number;
  amount: number;
  availableAmount: number;
  /** The gain or loss. */
  moreoverAmount: number;
  units?: number;
  availableUnits?: number;
  /** Of one unit. */
  lastValue: number;
  lastValueDate?: string;
  /** May be asked in euros. */
  amountAllocation: boolean;
  /** May be asked in units. */
  unitAllocation: boolean;
  unitDecimalPlaces?: number;
  numberDecimalToDisplay?: number;
  shareHolding: boolean;
  askedAmount?: number | null;
  askedUnits?: number | null;
  askedFloorValue?: number | null;
  forbiddenFloorValue?: boolean;
  /** What an asked floor value is compared with, unless there is an underlying share. */
  floorValue?: number;
  /** A blocked current account, which earns interest and has no unit value. */
  isCCB: boolean;
  underlyingShare?: UnderlyingShare;
}

export interface UnderlyingShare {
  /** Translated: the kind of price. */
  label?: string;
  amount: Amount;
  /** As shown. */
  date: string;
}

/** The summary on the home page; texts and totals are ready to show. */
export interface RedemptionHomeDonut {
  title: string;
  availableSaving: ProductSavingItemModel[];
  blockedSaving: ProductSavingItemModel[];
  availableTotal?: string;
  availableTotalAmount?: number;
  blockedTotal?: string;
  blockedTotalAmount?: number;
}

export interface ProductSavingItemModel {
  productLabel: string;
  productAmount: string;
}
