/*
 * Gives an account its fund alerts, built anew over its portfolio on each call.
 */
import type { Account } from '../account';
import { FundAlerts } from '../savings/alerts';

export interface FundsData {
  readonly alerts: FundAlerts;
}

export const createFundsData = ({ portfolio }: Account): FundsData => ({
  alerts: new FundAlerts(portfolio),
});
