/*
 * Builds the Retirement of one account from its portfolio, birth date and sample project, if any,
 * and declares a retirement for one of them.
 */
import type { Account } from '../account';
import { addDays } from '../day';
import { Retirement } from '../savings/retirement';
import { SAMPLE_PROJECTS } from './retirement-projects';

export interface RetirementData {
  readonly retirement: Retirement;
  /** A partner insurer asks the employee to join its plans. */
  readonly isInvitedByInsurer: boolean;
}

export const createRetirementData = ({ name, person, portfolio }: Account): RetirementData => {
  const retirement = new Retirement(portfolio, person.born, SAMPLE_PROJECTS[name]);
  // Her retirement date is 25 days ago and the declaration 4 days ago, so it came 21 days after
  // the event.
  if (name === 'ines') {
    const notice = { retirementDate: addDays(portfolio.today, -25), fileId: 'notice-of-retirement' };
    retirement.declare(notice, addDays(portfolio.today, -4));
  }
  return { retirement, isInvitedByInsurer: name === 'ines' };
};
