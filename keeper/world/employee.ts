import type { CmsMessage } from '@core/models/cms';
import type { Authorization, ProfileWarning, UserConnection, UserData } from '@core/models/employee';
import type {
  BankDetails,
  BirthInformation,
  IdentityDocumentCheck,
  Preference,
  RoboAdvisorAlert,
  TaxAddress,
} from '@core/models/employee-details';
import type { Language } from '../identity/texts';
import type { Aggregation } from './aggregation';
import type { Say } from './cms';
import type { HelpDesk } from './help-desk';
import type { Adviser } from './savings/advice';
import type { FundAlerts } from './savings/alerts';
import type { Bonuses } from './savings/bonuses';
import type { Redemptions } from './savings/redemptions';
import type { DaysOff } from './savings/days';
import type { Payments } from './savings/payments';
import type { Portfolio } from './savings/portfolio';
import type { Retirement } from './savings/retirement';
import type { Transfers } from './savings/transfers';

/** Somebody who signs in: one name and password, one account for each company they have saved with. */
export interface Person {
  signInName: string;
  password: string;
  firstName: string;
  lastName: string;
  /** What this person is good for, said on the sign-in page. */
  about: Readonly<Record<Language, string>>;
  accounts: readonly [Employee, ...Employee[]];
}

/** One account: what the keeper knows of a saver of one company. */
export interface Employee {
  readonly id: string;
  readonly person: Person;
  readonly connection: UserConnection;
  readonly record: UserData;
  readonly portfolio: Portfolio;
  readonly adviser: Adviser;
  readonly alerts: FundAlerts;
  readonly payments: Payments;
  readonly bonuses: Bonuses;
  readonly daysOff: DaysOff;
  readonly redemptions: Redemptions;
  readonly retirement: Retirement;
  readonly transfers: Transfers;
  readonly aggregation: Aggregation;
  readonly help: HelpDesk;
  readonly authorizations: Authorization[];
  warnings: ProfileWarning[];
  readonly messages: readonly ((say: Say) => CmsMessage)[];
  readonly preferences: Preference[];
  roboAdvisorAlerts: RoboAdvisorAlert[];
  birth: BirthInformation;
  bankDetails?: BankDetails;
  taxAddress: TaxAddress;
  /** The analysis of the identity document sent last. */
  identityCheck?: IdentityDocumentCheck & { ends: number };
  /** Changes of this employee's data are confirmed by letter and made days later. */
  readonly changesByPost: boolean;
  /** The company offers its shares at the moment. */
  readonly hasShareholding: boolean;
  /** Somebody else has a claim on what is paid out. */
  readonly hasSeizure: boolean;
  /** The company pays out bonuses itself, with the salary. */
  readonly isPaidByCompany: boolean;
  /** A partner insurer asks the employee to join its plans. */
  readonly isInvitedByInsurer: boolean;
  /** Bank details may only be changed by letter. */
  readonly bankLocked: boolean;
  /** The record is there, but the keeper cannot read it. */
  readonly broken: boolean;
}
