/*
 * Gives an account its adviser, with the investor profile chosen by account name, and an empty
 * list of alerts.
 */
import type { RoboAdvisorAlert } from '@core/models/employee-details';
import type { Account } from '../account';
import { Adviser } from '../savings/advice';
import { createInvestorProfile } from './investor-profiles';

export interface AdviceData {
  readonly adviser: Adviser;
  roboAdvisorAlerts: RoboAdvisorAlert[];
}

export const createAdviceData = ({ name, portfolio }: Account): AdviceData => {
  const adviser = new Adviser(portfolio);
  adviser.profile = createInvestorProfile(name, portfolio.today);
  // Camille's first account alone starts with a plan; her second has another name.
  if (name === 'camille') adviser.plan({ productId: '1204-11', aim: 'SAVING', horizon: 8 });
  return { adviser, roboAdvisorAlerts: [] };
};
