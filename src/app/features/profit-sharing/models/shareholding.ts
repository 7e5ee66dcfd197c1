import type { Dayjs } from 'dayjs';
import { DateHelper } from '@core/helpers/date-helper';
import type { ContextUnit } from '@core/models/context-unit';
import type { ShareholdingEventType } from '@core/models/shareholding-values';
import type { OperationTransactionType } from '@core/models/transaction-values';
import { ValueOf, valueSet } from '@core/models/value-set';

const DAY = 86_400_000;

type Computed =
  | 'isSubscriptionPeriod'
  | 'hasProfitSharings'
  | 'hasOtherPayments'
  | 'remainingDays'
  | 'remainingTime'
  | 'withSubscribed';

/** A period in which the employee may buy shares of the company. */
export class ShareholdingOperation {
  /** In the order in which screens list them. */
  static readonly OTHER_PAYMENT_TYPES: readonly OperationTransactionType[] = [
    'INVESTMENT_DEMANDS',
    'TRANSFERS',
    'GATEWAYTIME',
  ];
  static readonly SUBSCRIPTION_RESERVATION_TYPES: readonly ShareholdingEventType[] = [
    'SUBSCRIPTION',
    'RESERVATION',
  ];

  readonly id!: string;
  readonly name!: string;
  readonly logoUrl!: string | null;
  /** The page of the shareholding service for this operation. */
  readonly manageUrl?: string;
  /** Null when employees are not told. */
  readonly endDate!: Dayjs | null;
  /** The ways to take part, and what they are called. */
  readonly transactionTypes!: ReadonlyMap<OperationTransactionType, string>;
  readonly subscription!: ShareholdingSubscription;
  readonly documents!: ShareholdingDocument[];
  readonly calendarPeriod!: ShareholdingCalendarPeriod | null;
  /** Whoever holds one is a member of the company. */
  readonly hasSocialShares!: boolean;

  constructor(fields: Omit<ShareholdingOperation, Computed>) {
    Object.assign(this, fields);
  }

  get isSubscriptionPeriod(): boolean {
    return ShareholdingOperation.SUBSCRIPTION_RESERVATION_TYPES.some(
      (type) => type === this.calendarPeriod?.type,
    );
  }

  get hasProfitSharings(): boolean {
    return this.transactionTypes.has('PROFIT_SHARINGS');
  }

  get hasOtherPayments(): boolean {
    return ShareholdingOperation.OTHER_PAYMENT_TYPES.some((type) => this.transactionTypes.has(type));
  }

  /** Rounded down: negative once the end has passed. */
  get remainingDays(): number {
    return this.endDate?.isValid() ? Math.floor(this.endDate.diff(DateHelper.createDate()) / DAY) : 0;
  }

  get remainingTime(): { days: number; hours: number; minutes: number } | null {
    const now = DateHelper.createDate();
    if (!this.endDate?.isAfter(now)) return null;
    const minutes = this.endDate.diff(now, 'minute');
    return { days: Math.floor(minutes / 1440), hours: Math.floor(minutes / 60) % 24, minutes: minutes % 60 };
  }

  /** A spread copy would lose the getters. */
  withSubscribed(replyAmount: number): ShareholdingOperation {
    const subscription = { ...this.subscription, answered: true, replyAmount };
    return Object.assign(new ShareholdingOperation(this), { subscription });
  }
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
  /** The allocation's `profitSharingId`. */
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
