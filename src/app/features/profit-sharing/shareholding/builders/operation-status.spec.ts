/*
 * Checks buildOperationStatus case by case: each row overrides part of a valid period and names
 * the expected label and parameters. A row without a name expects null, as when a needed date is
 * empty or unreadable.
 */
import type { ShareholdingCalendarPeriod } from '../../models/shareholding';
import { ParisTime } from '@core/helpers/paris-time';
import { buildOperationStatus } from './operation-status';

/**
 * The two dates differ in form on purpose: the start is day first with slashes, the end a UTC
 * instant. 22:30 UTC on 20 April is 00:30 on the 21st in Paris, two hours ahead in summer.
 */
const PERIOD = {
  startDate: '03/04/2026',
  endDate: '2026-04-20T22:30:00Z',
  employeeDateVisibilityEnabled: true,
};
const THIRD_OF_APRIL = ParisTime.format('2026-04-03', 'L');
// In Paris the period ends after midnight.
const END = ParisTime.format('2026-04-21', 'L');

it.each<[Partial<ShareholdingCalendarPeriod>, string?, object?]>([
  [
    { type: 'RESERVATION' },
    'subscription',
    { endDateTime: `${END} ${ParisTime.format('2026-04-21T00:30', 'LT')}` },
  ],
  [{ type: 'SHARE_PRICE_FIXING' }, 'share-price-fixing', { endDate: END }],
  [{ type: 'REVOCATION' }, 'revocation', { startDate: THIRD_OF_APRIL, endDate: END }],
  [
    { type: 'SUBSCRIPTION_INVESTMENT', endDate: '' },
    'subscription-investment',
    { startDate: THIRD_OF_APRIL },
  ],
  [{ type: 'REVOCATION', startDate: '' }],
  [{ type: 'SUBSCRIPTION', endDate: 'soon' }],
])('the status of a period %j', (changes, name, params) => {
  const status = buildOperationStatus(
    { type: 'SUBSCRIPTION', ...PERIOD, ...changes },
    ({ date, time }) => `${date} ${time}`,
  );
  expect(status).toEqual(name ? { label: `component.ostrina.dashboard-card.periods.${name}`, params } : null);
});
