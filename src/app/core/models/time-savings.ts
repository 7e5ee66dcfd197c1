/*
 * These shapes carry a campaign from question to answer. A DaysInterrogation announces it,
 * DaysInterrogationOptions lists the kinds of days and the products on offer, DaysReplyRequest
 * sends back ids with quantities and shares, and DaysReply returns the result with labels added.
 * The options and the reply both hold an `interrogationId` that ties them to their campaign,
 * whereas the request body has none, so the caller must keep that id alongside it.
 */
import type { Amount, ItemsList } from './common';
import type { InvestmentCode, InvestmentDemandStatus, ProductFamily } from './payment-values';
import type { ReceivingOption } from './transfer';
import { type ValueOf, valueSet } from './value-set';

export const InterrogationChannel = valueSet('MAIL', 'WEB');
export type InterrogationChannel = ValueOf<typeof InterrogationChannel>;

/** The employer asks who wants to turn days off into savings. */
export interface DaysInterrogation {
  id: number;
  /** Whose value says which account the days come from, and what is known of them. */
  type: InvestmentCode;
  webInterrogationOpened: boolean;
  channels?: { label: InterrogationChannel; closingDate: string }[];
  investableDays?: number;
  investableAmount?: Amount;
  lastReply?: { status: InvestmentDemandStatus; daysToInvest?: number; amountToInvest?: Amount };
}

export interface DaysInterrogationOptions {
  interrogationId: number;
  type: InvestmentCode;
  investableAmount?: Amount;
  investableDaysTypes?: {
    id: string;
    type: 'NET' | 'GROSS';
    label: string;
    quantity?: number;
    /** Of one day. */
    valorization?: Amount;
  }[];
  additionalInformation?: {
    daysFamilyProducts?: {
      family: ProductFamily;
      maxDaysToInvest: number;
      remainingDaysToInvest?: number;
      remainingAmountToInvest?: number;
    }[];
  };
  products?: DaysProduct[];
}

export interface DaysProduct {
  id: string;
  code: string;
  displayableCode?: string;
  displayableLabel?: string;
  family: ProductFamily;
  /** Years, or until retirement. */
  blockingPeriod?: { retirement: boolean; value?: number };
  accountManagerCompany?: { id: number };
  partnerContractId?: string;
  investmentOptions?: DaysOption[];
}

/**
 * `type` is dropped before being declared again, so that it can hold an InvestmentCode without
 * having to fit InvestmentOptionType.
 */
export interface DaysOption extends Omit<ReceivingOption, 'type'> {
  type: InvestmentCode;
  employerContribution: boolean;
  /**
   * The years are in `value` here but in `years` in LockPeriod. The compiler lets a variable of
   * one type pass for the other, and the number then goes missing, so convert explicitly.
   */
  blockingPeriod?: { retirement: boolean; value?: number };
}

/** The share of one option, in the unit that the employee has chosen. */
export interface CetReplyOption {
  id: string;
  /**
   * All three units are optional, so the compiler accepts none or several; the code that fills
   * this in must keep to one.
   */
  rate?: number;
  daysToInvest?: number;
  amount?: Amount;
}

export interface DaysReplyRequest {
  totalDaysToInvest: number;
  daysTypes: { id: string; quantity: number }[];
  products: { id: string; investmentOptions: CetReplyOption[] }[];
}

export interface DaysReply {
  interrogationId: number;
  date: string;
  totalDaysToInvest: number;
  transferableDaysTypeBreakdown?: { id: string; label: string; quantity?: number; amount?: Amount }[];
  products?: (Pick<DaysProduct, 'id' | 'code' | 'displayableCode' | 'displayableLabel' | 'family'> & {
    investmentOptions?: (CetReplyOption &
      Pick<DaysOption, 'type' | 'subtype' | 'directedSchemeId' | 'fundId' | 'label'>)[];
  })[];
}

export type DaysReplies = ItemsList<DaysReply>;

export interface CetGlobalSimulationRequest {
  investmentAmount?: Amount;
}
