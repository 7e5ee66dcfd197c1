/*
 * Gives the shapes of finished or running operations: payments in, payouts, dividends, interest of
 * blocked accounts and unit adjustments. Each record carries its own `id`, and the details hang
 * below it as nested lists. A payout goes from the record to its payments, then to products, then
 * to investment options. Dividends and blocked-account interest share `IncomePayment` for the
 * money paid out. Most amounts are optional, and an absent one is not the same as 0.
 */
import type { Amount } from './common';
import type { TaxDeductibility } from './payment-values';
import type { PaymentSender, PayoutMethod } from './redemption-values';
import type { TransactionKind, TransactionStatus } from './transaction-values';
import type { AppliedValue } from './transfer';

/** A payment of the employee into funds, read through its link. */
export interface InvestmentDemandRecord {
  id: string;
  originLabel: string;
  date: string;
  status: TransactionStatus;
  retraction?: InvestmentRetraction;
  investmentAmount?: Amount;
  additionalInvestmentAmount?: Amount;
  netTotalAmount?: Amount;
  investments?: InvestmentDemandLine[];
  taxFreeOpportunity?: TaxDeductibility;
}

/**
 * `eligibility` is the one field that is sure to be there; the date and the amounts have to be
 * tested whatever its value.
 */
export interface InvestmentRetraction {
  eligibility: 'APPLICABLE' | 'NOT_APPLICABLE' | 'REQUESTED';
  /** The last day on which it can be asked. */
  cutOff?: string;
  initialAmount?: Amount;
  initialAdditionalinvestmentAmount?: Amount;
  fees?: Amount;
  amount?: Amount;
  gainsOrLossesAmount?: Amount;
}

export interface InvestedLine {
  fundId: number;
  fundLabel: string;
  product?: { code: string; displayableCode?: string };
  /**
   * When `retirement` is true the money is locked until the employee retires, so do not count on
   * an `availabilityDate`.
   */
  blockingPeriod?: { retirement: boolean };
  availabilityDate?: string;
  investmentDate?: string;
  net?: Amount;
  fees?: Amount;
  socialContributions?: Amount;
  netInvested?: Amount;
  type: TransactionKind;
  units?: number;
  /**
   * A bare number, unlike the `AppliedValue` that payouts and unit adjustments use.
   */
  unitValue?: number;
  status: TransactionStatus;
}

/**
 * The employee's own part. The employer's part is nested with the same fields and its own fees,
 * units and status, so the two can differ in status. Nesting stops after one level, because the
 * inner line extends `InvestedLine`.
 */
export interface InvestmentDemandLine extends InvestedLine {
  /** What the employer has added. */
  additionalInvestment?: InvestedLine & { gross?: Amount };
}

/** Savings paid out or charged. */
export interface PaymentDemandRecord {
  id: string;
  date?: string;
  type?: TransactionKind;
  status?: TransactionStatus;
  payments?: PaymentDemandPayment[];
  taxExemptionDemand?: boolean;
  containsVolontaryPaymentsPaid?: boolean;
}

export interface PaymentDemandPayment {
  /**
   * This and the mandatory contributions carry a rate beside the amount; the fees below are
   * amounts alone.
   */
  socialContributions?: { amount: Amount; rate: number; isSingleStandardDebit?: boolean };
  mandatoryContributions?: { amount: Amount; rate: number };
  costOnPurchase?: Amount;
  payrollDeduction?: Amount;
  fee?: Amount;
  phoneOrderFee?: Amount;
  faxOrderFee?: Amount;
  heldVat?: Amount;
  simpleInterest?: Amount;
  net?: Amount;
  date?: string;
  method?: PayoutMethod;
  products?: PaymentDemandProduct[];
}

export interface PaymentDemandProduct {
  id: string;
  displayableCode?: string;
  investmentOptions?: PaymentDemandInvestmentOption[];
}

export interface PaymentDemandInvestmentOption {
  id: string;
  type: TransactionKind;
  label: string;
  gross?: Amount;
  units?: number;
  disvestmentValue?: AppliedValue;
}

export interface PaymentFee {
  type: TransactionKind;
  amount?: Amount;
}

/** What a fund has paid on the units held. */
export interface FundDividendRecord {
  id: string;
  status: TransactionStatus;
  couponDetachmentDate: string;
  issuingFund?: { id: string; label: string };
  /**
   * Kept apart from the issuing fund, since a dividend may go into another fund. Ids are strings
   * here, while `InvestedLine.fundId` is a number, so convert before comparing them.
   */
  receivingFund?: { id: string; label: string };
  initialUnits?: number;
  dividendPerUnit?: Amount;
  grossDividend?: Amount;
  socialContribution?: Amount;
  mandatoryContribution?: Amount;
  netDividend?: Amount;
  dividendUnits?: number;
  /**
   * Each payment is wrapped in an object, whereas `BcaIncomesRecord.payments` lists
   * `IncomePayment` directly.
   */
  paymentDemands?: { payment: IncomePayment }[];
}

export interface IncomePayment {
  gross?: Amount;
  fees?: PaymentFee[];
  net?: Amount;
  sender: PaymentSender;
  /**
   * Any string is accepted here, while `PaymentDemandPayment.method` is held to `PayoutMethod`.
   */
  method?: string;
  date?: string;
}

/**
 * Used for the account as a whole and again for each tax year, so the same names occur at two
 * levels of `BcaIncomesRecord`. Choose the level before reading an amount.
 */
export interface IncomeAmounts {
  initialSaving?: Amount;
  previousIncome?: Amount;
  grossIncome?: Amount;
  socialContribution?: Amount;
  mandatoryContribution?: Amount;
  netIncome?: Amount;
  saving?: Amount;
}

/**
 * The status belongs to the year; the record around it has none.
 */
export interface BcaTaxYear extends IncomeAmounts {
  start?: string;
  status: TransactionStatus;
}

/** The yearly interest of a blocked account. */
export interface BcaIncomesRecord extends IncomeAmounts {
  id: string;
  taxYears?: BcaTaxYear[];
  cutoffDate: string;
  payments?: IncomePayment[];
}

/** Units split or joined; what they are worth stays. */
export interface UnitsAdjustmentRecord {
  id: string;
  date: string;
  status: TransactionStatus;
  investmentOption?: { label: string };
  ratio?: number;
  /**
   * From here on the fields come in pairs, before and after. For example, 10 units at 50 split
   * into 20 units at 25 are worth 500 on both sides.
   */
  initialUnitValue?: AppliedValue;
  unitValueAfter?: AppliedValue;
  initialUnits?: number;
  unitsAfter?: number;
  initialDividendUnits?: number;
  dividendUnitsAfter?: number;
  initialPledgedUnits?: number;
  pledgedUnitsAfter?: number;
  initialAmount?: Amount;
  amountAfter?: Amount;
}
