import type { DateInput } from '@core/helpers/date-helper';
import { ParisTime } from '@core/helpers/paris-time';
import type { ShareholdingCalendarPeriod } from '../../models/shareholding';

export interface OperationStatus {
  label: string;
  params: Readonly<Record<string, string>>;
}

/** Joins a day and its time in the current language. */
export type JoinDateTime = (parts: { date: string; time: string }) => string;

const day = (value?: DateInput): string => (value ? ParisTime.format(value, 'L') : '');

/** Empty for what is no date. */
export const parisDateTime = (value: DateInput, join: JoinDateTime): string =>
  day(value) && join({ date: day(value), time: ParisTime.format(value, 'LT') });

const status = (name: string, params: OperationStatus['params']): OperationStatus | null =>
  Object.values(params).every(Boolean)
    ? { label: `component.ostrina.dashboard-card.periods.${name}`, params }
    : null;

/** The sentence on the current period; none when a date that it needs is missing. */
export function buildOperationStatus(
  period: ShareholdingCalendarPeriod | null | undefined,
  join: JoinDateTime,
): OperationStatus | null {
  if (!period) return null;
  // A free reader would take 03/04 for the 4th of March.
  const startDate = day(period.startDate.split('/').reverse().join('-'));
  const endDate = day(period.endDate);
  switch (period.type) {
    case 'SUBSCRIPTION':
    case 'RESERVATION':
      return status('subscription', { endDateTime: parisDateTime(period.endDate, join) });
    case 'SHARE_PRICE_FIXING':
      return status('share-price-fixing', { endDate });
    case 'REVOCATION':
      return status('revocation', { startDate, endDate });
    case 'SUBSCRIPTION_INVESTMENT':
      return status('subscription-investment', { startDate });
    default:
      return null;
  }
}
