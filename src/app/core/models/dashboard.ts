import type { Amount } from './common';
import { ValueOf, valueSet } from './value-set';

export const PaymentSolvingChannel = valueSet('SELF_SERVICE', 'CUSTOMER_SERVICE');
export type PaymentSolvingChannel = ValueOf<typeof PaymentSolvingChannel>;

export const PaymentStatusReason = valueSet('INVALID_ADDRESS', 'INVALID_BANK_DETAIL');
export type PaymentStatusReason = ValueOf<typeof PaymentStatusReason>;

export const AvailabilityReplyChoice = valueSet(
  'NO_RESPONDED',
  'INVEST_ALL',
  'RECEIVE_ALL',
  'MAINTAIN_ALL',
  'MIXED',
  'PARTIALLY_RESPONDED',
);
export type AvailabilityReplyChoice = ValueOf<typeof AvailabilityReplyChoice>;

/** Money that could not be paid out and awaits a correction. */
export interface PendingPayment {
  netAmount?: Amount;
  solvingChannel?: PaymentSolvingChannel;
  statusReason?: PaymentStatusReason;
}

/** The keeper asks what to do with savings that become available. */
export interface AvailabilityResponse {
  id: number | string;
  replyDeadlineTime?: string;
  lastReplyTime?: string;
  lastReplyChoice?: AvailabilityReplyChoice;
}

export interface SupervisoryBoardElection {
  endDate: string;
  supervisoryBoardElectionsURL: string;
}

export interface Teaser {
  /** HTML from the CMS. */
  content: string;
  editionDate?: string;
}
