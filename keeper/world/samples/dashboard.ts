import type { AvailabilityResponse, PendingPayment, SupervisoryBoardElection } from '@core/models/dashboard';
import type { Account } from '../account';
import { addDays, at, today } from '../day';

export interface DashboardData {
  readonly elections: readonly SupervisoryBoardElection[];
  readonly availabilityResponses: readonly AvailabilityResponse[];
  readonly pendingPayments: readonly PendingPayment[];
  readonly hasTeaser: boolean;
}

const endOfDayIn = (days: number): string => at(addDays(today(), days), '23:59:00');

export const createDashboardData = ({ name }: Account): DashboardData =>
  name === 'ines'
    ? {
        elections: [{ endDate: endOfDayIn(9), supervisoryBoardElectionsURL: 'https://vote.example/conseil' }],
        availabilityResponses: [
          { id: 1, replyDeadlineTime: endOfDayIn(30), lastReplyChoice: 'NO_RESPONDED' },
        ],
        pendingPayments: [
          {
            netAmount: { value: 48.2, currencyCode: 'EUR' },
            solvingChannel: 'SELF_SERVICE',
            statusReason: 'INVALID_BANK_DETAIL',
          },
        ],
        hasTeaser: true,
      }
    : { elections: [], availabilityResponses: [], pendingPayments: [], hasTeaser: false };
