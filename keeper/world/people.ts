/*
 * Describes the sample people as constant data and turns them into live persons for a given day.
 * `createPeople` copies each description, adds the shared password, then opens the accounts one by
 * one, each with a portfolio made by its own savings function. Persons and accounts refer to each
 * other, so they are built in two steps. Other sample files pick their data by the account name
 * given here.
 */
import type { AccountName, Company } from './account';
import type { Day } from './day';
import { createEmployee, type Person } from './employee';
import type { Portfolio } from './savings/portfolio';
import {
  groupSaver,
  insuredSaver,
  longTimeSaver,
  newAccount,
  nothingYet,
  oldPlanSaver,
  plainSaver,
  saverInTransit,
} from './savings/portfolios';

export const PASSWORD = 'epargne1';

/**
 * `satisfies` checks every entry against `Company` yet keeps the three keys known, so a misspelt
 * company fails to compile.
 */
const COMPANIES = {
  corvane: { number: '1204', label: 'Ateliers Corvane' },
  belcour: { number: '2210', label: 'Maison Belcour' },
  ostrel: { number: '3307', label: 'Groupe Ostrel' },
} satisfies Record<string, Company>;

/**
 * An account before it is opened: plain data, plus the recipe for its portfolio.
 */
interface SampleAccount {
  /**
   * The key by which the samples find what belongs to this account. It belongs to the account and
   * not to the person: Camille's second one has a name of its own.
   */
  name: AccountName;
  company: Company;
  /** The employee's own numbers behind the company's. */
  numbers: string;
  /**
   * A function and not a portfolio, because the savings depend on the day passed to
   * `createPeople`. `plainSaver('1204-11')` is called when the module loads and returns such a
   * function.
   */
  savings: (today: Day) => Portfolio;
}

/**
 * Leaves out what `createPeople` fills in. The tuple type demands at least one account, so taking
 * the first one is sound without a check.
 */
interface SamplePerson extends Omit<Person, 'password' | 'accounts'> {
  accounts: readonly [SampleAccount, ...SampleAccount[]];
}

/** Who they are. What each shows of a feature stands in that feature's file in samples/. */
const PEOPLE: readonly SamplePerson[] = [
  {
    signInName: 'camille',
    firstName: 'Camille',
    lastName: 'Laurent',
    gender: 'FEMALE',
    born: '1979-04-12',
    about: {
      fr: 'Épargne depuis onze ans, dans tous les plans. Deux comptes.',
      en: 'Has saved for eleven years, in every plan. Two accounts.',
    },
    accounts: [
      { name: 'camille', company: COMPANIES.corvane, numbers: '5678-90', savings: longTimeSaver },
      { name: 'camilleSecond', company: COMPANIES.belcour, numbers: '0031-07', savings: newAccount },
    ],
  },
  {
    signInName: 'ines',
    firstName: 'Inès',
    lastName: 'Marchand',
    gender: 'FEMALE',
    born: '1984-11-03',
    about: {
      fr: 'Épargne aussi chez un assureur. Des opérations sont en cours, un message l’attend.',
      en: 'Also saves with an insurer. Operations are under way, a message waits.',
    },
    accounts: [{ name: 'ines', company: COMPANIES.ostrel, numbers: '4410-12', savings: insuredSaver }],
  },
  {
    signInName: 'noe',
    firstName: 'Noé',
    lastName: 'Petit',
    gender: 'MALE',
    born: '2001-02-27',
    about: {
      fr: 'Vient d’arriver\u00a0: aucune épargne, et toutes les étapes de première connexion.',
      en: 'Has just arrived: no savings yet, and every step of a first sign-in.',
    },
    accounts: [{ name: 'noe', company: COMPANIES.corvane, numbers: '9001-01', savings: nothingYet }],
  },
  {
    signInName: 'georges',
    firstName: 'Georges',
    lastName: 'Faure',
    gender: 'MALE',
    born: '1963-07-19',
    about: {
      fr: 'Part à la retraite avec un ancien plan. Il manque un document à sa demande.',
      en: 'Retires with a plan of the old kind. His demand lacks a document.',
    },
    accounts: [{ name: 'georges', company: COMPANIES.belcour, numbers: '0007-33', savings: oldPlanSaver }],
  },
  {
    signInName: 'hugo',
    firstName: 'Hugo',
    lastName: 'Delmas',
    gender: 'MALE',
    born: '1990-09-08',
    about: {
      fr: 'Épargne dans le plan de son groupe, qui a baissé. Une saisie bloque ses retraits.',
      en: 'Saves in the plan of his group, which has lost value. A seizure stops his withdrawals.',
    },
    accounts: [{ name: 'hugo', company: COMPANIES.ostrel, numbers: '2093-55', savings: groupSaver }],
  },
  {
    signInName: 'lucie',
    firstName: 'Lucie',
    lastName: 'Renard',
    gender: 'FEMALE',
    born: '1987-01-30',
    about: {
      fr: 'Transfère son épargne. Tout son profil est à compléter.',
      en: 'Is moving her savings. All of her profile needs attention.',
    },
    accounts: [{ name: 'lucie', company: COMPANIES.belcour, numbers: '0152-20', savings: saverInTransit }],
  },
  {
    signInName: 'bruno',
    firstName: 'Bruno',
    lastName: 'Vidal',
    gender: 'MALE',
    born: '1975-12-15',
    about: {
      fr: 'Un message bloque son espace à la connexion.',
      en: 'A message closes his space at sign-in.',
    },
    accounts: [
      { name: 'bruno', company: COMPANIES.corvane, numbers: '3120-44', savings: plainSaver('1204-11') },
    ],
  },
  {
    signInName: 'paul',
    firstName: 'Paul',
    lastName: 'Garnier',
    gender: 'MALE',
    born: '1969-05-02',
    about: {
      fr: 'Son dossier ne se charge pas.',
      en: 'His record fails to load.',
    },
    accounts: [
      { name: 'paul', company: COMPANIES.corvane, numbers: '7777-07', savings: plainSaver('1204-11') },
    ],
  },
];

/**
 * Runs the savings functions again on each call. The copy of a description is shallow, so its
 * `about` texts are shared between calls and must not be changed in place.
 */
export const createPeople = (today: Day): Person[] =>
  PEOPLE.map(({ accounts: [first, ...others], ...who }) => {
    // The cast covers a gap: `accounts` is still missing here, because opening an account needs
    // the person first. Code that runs inside `createEmployee` cannot read `person.accounts` yet.
    const person = { ...who, password: PASSWORD } as Person;
    // The id joins the company's number and the employee's: 1204 and 5678-90 give '1204-5678-90'.
    // The last argument tells whether the person has several accounts, so it is true for both of
    // Camille's and false for everyone else's.
    const open = ({ name, company, numbers, savings }: SampleAccount) =>
      createEmployee(
        { id: `${company.number}-${numbers}`, name, person, company, portfolio: savings(today) },
        others.length > 0,
      );
    // Closes the circle between person and accounts. Opening the first one apart keeps the type of
    // a list that cannot be empty, and the order stays that of the description.
    person.accounts = [open(first), ...others.map(open)];
    return person;
  });
