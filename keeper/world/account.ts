import type { Person } from './employee';
import type { Portfolio } from './savings/portfolio';

/** The accounts of the sample employees; only Camille has two. */
export type AccountName =
  'camille' | 'camilleSecond' | 'ines' | 'noe' | 'georges' | 'hugo' | 'lucie' | 'bruno' | 'paul';

/** What a feature's file in samples/ gives to some accounts. */
export type ByAccount<T> = Readonly<Partial<Record<AccountName, T>>>;

export interface Company {
  number: string;
  label: string;
}

/** What every feature's data starts from. */
export interface Account {
  readonly id: string;
  readonly name: AccountName;
  readonly person: Person;
  readonly company: Company;
  readonly portfolio: Portfolio;
}
