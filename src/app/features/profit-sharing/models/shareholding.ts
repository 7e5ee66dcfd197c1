import type { Dayjs } from 'dayjs';
import { DateHelper } from '@core/helpers/date-helper';
import type { ContextUnit } from '@core/models/context-unit';
import type { ShareholdingEventType } from '@core/models/shareholding-values';
import type { OperationTransactionType } from '@core/models/transaction-values';
import { ValueOf, valueSet } from '@core/models/value-set';

/** A period in which the employee may buy shares of the company. */
export interface ShareholdingOperation {
  id: string;
  name: string;
  logoUrl: string | null;
  /** The page of the shareholding service for this operation. */
  manageUrl?: string;
  /** Null when employees are not told. */
  endDate: Dayjs | null;
  /** The ways to take part, and what they are called. */
  transactionTypes: ReadonlyMap<OperationTransactionType, string>;
  subscription: ShareholdingSubscription;
  documents: ShareholdingDocument[];
  calendarPeriod: ShareholdingCalendarPeriod | null;
  /** Whoever holds one is a member of the company. */
  hasSocialShares: boolean;
}

export interface ShareholdingCalendarPeriod {
  /** "DD/MM/YYYY" */
  startDate: string;
  endDate: string;
  type: ShareholdingEventType;
  employeeDateVisibilityEnabled: boolean;
}

export interface ShareholdingSubscription {
  answered: boolean;
  priceAmount?: number | null;
  priceUnit?: ContextUnit;
  /** What the employee has subscribed, once answered. */
  replyAmount?: number;
}

export const ShareholdingDocumentType = valueSet('BROCHURE', 'CGS', 'CONTRIBUTION', 'LINK', 'VIDEO');
export type ShareholdingDocumentType = ValueOf<typeof ShareholdingDocumentType>;

export interface ShareholdingDocument {
  type: ShareholdingDocumentType;
  label: string;
  /** An address, or the name of a file at the shareholding service. */
  url: string;
}

/** A bonus that can go into the operation. */
export interface ShareholdingProfitSharing {
  id: string;
  title: string;
  amount?: number | null;
  mandatory: boolean;
  responded: boolean;
  replyDeadline: Dayjs | null;
  /** The part that the employee's answer puts into shares. */
  replyAmount: number;
}

/** What the employer adds. */
export interface ShareholdingContribution {
  maximum: number;
  received: number;
  remaining: number;
  /** To receive all that remains. */
  paymentNeeded: number;
}

/** Days left to answer, the last one counting as a whole. Hours too late are 0, not -0. */
export const remainingDays = ({ replyDeadline }: Pick<ShareholdingProfitSharing, 'replyDeadline'>): number =>
  replyDeadline ? Math.ceil(replyDeadline.diff(DateHelper.createDate(), 'day', true)) || 0 : 0;
