import type { RoboAdvisorAlert } from '@core/models/employee-details';
import type { Account } from '../account';
import { Adviser } from '../savings/advice';

export interface AdviceData {
  readonly adviser: Adviser;
  roboAdvisorAlerts: RoboAdvisorAlert[];
}

export const createAdviceData = ({ portfolio }: Account): AdviceData => ({
  adviser: new Adviser(portfolio),
  roboAdvisorAlerts: [],
});
