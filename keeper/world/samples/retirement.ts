import type { Account } from '../account';
import { Retirement } from '../savings/retirement';
import { SAMPLE_PROJECTS } from './retirement-projects';

export interface RetirementData {
  readonly retirement: Retirement;
  /** A partner insurer asks the employee to join its plans. */
  readonly isInvitedByInsurer: boolean;
}

export const createRetirementData = ({ name, person, portfolio }: Account): RetirementData => ({
  retirement: new Retirement(portfolio, person.born, SAMPLE_PROJECTS[name]),
  isInvitedByInsurer: name === 'ines',
});
