import type { Account } from '../account';

export interface PayoutsData {
  /** Somebody else has a claim on what is paid out. */
  readonly hasSeizure: boolean;
  /** The company pays out bonuses itself, with the salary. */
  readonly isPaidByCompany: boolean;
}

export const createPayoutsData = ({ name }: Account): PayoutsData => ({
  hasSeizure: name === 'hugo',
  isPaidByCompany: name === 'ines',
});
