import type { Account } from '../account';
import { DaysOff } from '../savings/days';
import type { Payments } from '../savings/payments';

export interface TimeSavingsData {
  readonly daysOff: DaysOff;
}

export const createTimeSavingsData = ({ name, portfolio }: Account, payments: Payments): TimeSavingsData => ({
  daysOff: new DaysOff(portfolio, payments, name === 'camille'),
});
