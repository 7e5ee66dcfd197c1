/*
 * Tells when a sample account last connected, counted back from its portfolio's today, and passes
 * on whether the user has several accounts.
 */
import type { UserConnection } from '@core/models/employee';
import type { Account, ByAccount } from '../account';
import { addDays, addMonths, at, type Day } from '../day';

export interface SignInData {
  readonly connection: UserConnection;
}

const lastConnections = (today: Day): ByAccount<Day> => ({
  camille: addDays(today, -9),
  camilleSecond: addMonths(today, -8),
  ines: addDays(today, -40),
  georges: addMonths(today, -3),
  hugo: addDays(today, -2),
  lucie: addMonths(today, -14),
  bruno: addMonths(today, -1),
});

export const createSignInData = (
  { id, name, portfolio }: Account,
  hasSeveralAccounts: boolean,
): SignInData => {
  const last = lastConnections(portfolio.today)[name];
  // An account without a row, such as noe, has no last connection: the guard skips the call to at
  // and the field is undefined.
  return { connection: { id, lastConnectionDateTime: last && at(last, '18:24:05'), hasSeveralAccounts } };
};
