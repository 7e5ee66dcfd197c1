import type { RedemptionDemand, RedemptionEvent } from '@core/models/redemption';
import { addDays, type Day } from '../../day';
import { euros } from '../amounts';
import type { Payout } from './lines';

interface Course extends Pick<RedemptionDemand, 'type' | 'status'> {
  askedOn: Day;
  options: NonNullable<RedemptionEvent['investmentOptions']>;
  hasFloorValue: boolean;
  /** Absent when it is not known yet. */
  payout?: Payout;
}

/** From a demand to its payment. */
export const PAYMENT_DAYS = 8;

/** What has happened to a demand and what is expected. No date is promised while a document or a price is awaited. */
export function eventsOf(course: Course, today: Day): RedemptionEvent[] {
  const { type, status, askedOn, hasFloorValue, payout } = course;
  const investmentOptions = course.options.map((option) => ({ type: option.type, label: option.label }));
  const lacksDocument = status === 'REQUEST_TO_BE_COMPLETED';
  const inDays = (days: number) => (lacksDocument || hasFloorValue ? undefined : addDays(today, days));
  const events: (RedemptionEvent | false)[] = [
    { code: 'SAVED', date: askedOn },
    type === 'LOCKED' && { code: 'UNDER_REVIEW', date: lacksDocument ? askedOn : addDays(askedOn, 1) },
    lacksDocument && { code: 'REQUEST_TO_BE_COMPLETED', date: today },
    type === 'LOCKED' && { code: 'VALIDATED', date: inDays(4) },
    { code: 'PENDING_VALUATION', date: inDays(5), investmentOptions },
    {
      code: 'PAYMENT_IN_PROGRESS',
      date: inDays(6),
      investmentOptions,
      ...(investmentOptions[0]?.type === 'FUND' && { valorization: 'NET_ASSET_VALUE' }),
    },
    // A payment is only announced with its amount; without one, the last step is its preparation.
    !payout
      ? { code: 'PAYMENT_IN_PROGRESS', date: inDays(7) }
      : {
          code: 'EXECUTED',
          date: inDays(PAYMENT_DAYS),
          investmentOptions,
          netAmount: euros(payout.gross - payout.levies),
          grossAmount: euros(payout.gross),
          totalCost: euros(payout.levies),
        },
  ];
  return events.filter((event) => event !== false);
}
