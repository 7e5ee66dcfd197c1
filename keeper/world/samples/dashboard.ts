/*
 * Fills the dashboard: ines gets one entry in each list and the teaser, while any other account
 * gets empty lists and none. Her deadlines count from the portfolio's today, so they stay ahead of
 * it whichever day that is.
 */
import type { AvailabilityResponse, PendingPayment, SupervisoryBoardElection } from '@core/models/dashboard';
import type { Account } from '../account';
import { addDays, at } from '../day';
import { euros } from '../savings/amounts';

export interface DashboardData {
  readonly elections: readonly SupervisoryBoardElection[];
  readonly availabilityResponses: readonly AvailabilityResponse[];
  readonly pendingPayments: readonly PendingPayment[];
  readonly hasTeaser: boolean;
}

export const createDashboardData = ({ name, portfolio }: Account): DashboardData => {
  if (name !== 'ines')
    return { elections: [], availabilityResponses: [], pendingPayments: [], hasTeaser: false };
  // Deadlines fall late in the evening, so the last day still counts.
  const endOfDayIn = (days: number) => at(addDays(portfolio.today, days), '23:59:00');
  return {
    elections: [{ endDate: endOfDayIn(9), supervisoryBoardElectionsURL: 'https://vote.example/conseil' }],
    availabilityResponses: [{ id: 1, replyDeadlineTime: endOfDayIn(30), lastReplyChoice: 'NO_RESPONDED' }],
    pendingPayments: [
      { netAmount: euros(4_820), solvingChannel: 'SELF_SERVICE', statusReason: 'INVALID_BANK_DETAIL' },
    ],
    hasTeaser: true,
  };
};
