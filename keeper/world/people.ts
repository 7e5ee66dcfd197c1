import type { DenialReason, PostalAddress, ProfileWarning, UserData } from '@core/models/employee';
import type { BankDetails } from '@core/models/employee-details';
import { FeatureCode } from '@core/models/feature-code';
import type { ProfileWarningReason } from '@core/models/profile-values';
import { Aggregation } from './aggregation';
import { closedSpace, yearlyStatements } from './cms';
import { addDays, addMonths, at, type Day } from './day';
import type { Employee, Person } from './employee';
import { FRANCE } from './reference';
import { HelpDesk } from './help-desk';
import { Adviser } from './savings/advice';
import { FundAlerts } from './savings/alerts';
import { Bonuses, type Grant } from './savings/bonuses';
import { DaysOff } from './savings/days';
import { Payments } from './savings/payments';
import type { Portfolio } from './savings/portfolio';
import { Redemptions } from './savings/redemptions';
import { Retirement } from './savings/retirement';
import { Transfers } from './savings/transfers';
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

import { incompleteRelease, movingSavings, refusedRelease } from './under-way';

export const PASSWORD = 'epargne1';

interface Company {
  number: string;
  label: string;
}

export const COMPANIES = {
  corvane: { number: '1204', label: 'Ateliers Corvane' },
  belcour: { number: '2210', label: 'Maison Belcour' },
  ostrel: { number: '3307', label: 'Groupe Ostrel' },
} satisfies Record<string, Company>;

interface Account {
  company: Company;
  /** The employee's own numbers behind the company's. */
  numbers: string;
  savings: (today: Day) => Portfolio;
  grants?: readonly Grant[];
  hasSeizure?: boolean;
  isPaidByCompany?: boolean;
  isInvitedByInsurer?: boolean;
  record?: Partial<UserData>;
  warnings?: readonly ProfileWarningReason[];
  messages?: Employee['messages'];
  /** What the employee has already asked for. */
  underWay?: (employee: Employee) => void;
  refused?: Partial<Record<FeatureCode, DenialReason>>;
  lastConnection?: Day;
  withoutBank?: boolean;
  changesByPost?: boolean;
  bankLocked?: boolean;
  broken?: boolean;
}

interface Cast {
  signInName: string;
  firstName: string;
  lastName: string;
  gender: 'FEMALE' | 'MALE';
  born: Day;
  phone?: string;
  about: Person['about'];
  accounts: readonly [Account, ...Account[]];
}

const PARIS_11 = {
  country: { id: '001', label: 'France', code: 'FR' },
  department: { code: '75', label: 'Paris' },
  city: { label: 'Paris 11e Arrondissement', inseeCode: '75111' },
};

const plain = (text: string): string =>
  text
    .normalize('NFD')
    .replace(/[^a-zA-Z]/g, '')
    .toLowerCase();

const createAccount = (person: Person, cast: Cast, account: Account, today: Day): Employee => {
  const { company, numbers, refused = {} } = account;
  const portfolio = account.savings(today);
  const isLongTimeSaver = account.savings === longTimeSaver;
  const payments = new Payments(portfolio, isLongTimeSaver);
  const address: PostalAddress = {
    lines: ['14 RUE DES TILLEULS'],
    zipCode: '69003',
    city: 'LYON',
    country: FRANCE,
    status: 'VALID',
    changeRequest: { status: 'NO_REQUEST', actions: [] },
  };
  const bankDetails: BankDetails = {
    type: 'IBAN',
    changeRequest: { status: 'NO_REQUEST', actions: [] },
    bban: '30004008250001234567843',
    ibanCountryCode: 'FR',
    ibanKey: '76',
    bic: 'BRVLFRPPXXX',
    bankName: 'Banque Brevalt',
    country: { id: FRANCE.id, label: FRANCE.label },
    currency: 'EUR',
  };
  const employee: Employee = {
    id: `${company.number}-${numbers}`,
    person,
    connection: {
      id: `${company.number}-${numbers}`,
      lastConnectionDateTime: account.lastConnection && at(account.lastConnection, '18:24:05'),
      hasSeveralAccounts: cast.accounts.length > 1,
    },
    record: {
      civility: cast.gender === 'FEMALE' ? 'MME' : 'M',
      firstName: cast.firstName,
      lastName: cast.lastName,
      maidenName: cast.lastName,
      birthDate: cast.born,
      birthPlace: PARIS_11,
      emails: [
        { type: 'PERSONAL', value: `${plain(cast.firstName)}.${plain(cast.lastName)}@exemple.fr` },
        { type: 'RESCUE', value: `${plain(cast.firstName)}@secours.exemple.fr` },
      ],
      phones: [{ type: 'PERSONAL', value: cast.phone ?? '0612345678' }],
      address,
      intermediary: { id: 1, label: 'Velmora Quillane' },
      callCenterPhone: '0969391204',
      serverCode: 'KVO1',
      companyLabel: company.label,
      organizationLabel: company.label,
      accountManagerCompanylabel: 'Velmora Quillane',
      polls: true,
      ...account.record,
    },
    portfolio,
    adviser: new Adviser(portfolio),
    alerts: new FundAlerts(portfolio),
    payments,
    bonuses: new Bonuses(portfolio, payments, company, isLongTimeSaver, account.grants ?? []),
    daysOff: new DaysOff(portfolio, payments, isLongTimeSaver),
    redemptions: new Redemptions(portfolio),
    retirement: new Retirement(portfolio, cast.born, isLongTimeSaver),
    transfers: new Transfers(portfolio, payments),
    aggregation: new Aggregation(today, isLongTimeSaver),
    help: new HelpDesk(today, isLongTimeSaver),
    authorizations: Object.values(FeatureCode).map((featureCode) => {
      const denialReason = refused[featureCode];
      return denialReason
        ? { featureCode, authorized: false, denialReason }
        : { featureCode, authorized: true };
    }),
    warnings: (account.warnings ?? []).map((reason): ProfileWarning =>
      reason === 'OTP_MOBILE_POSTED' ? { reason, data: { date: addDays(today, -6) } } : { reason },
    ),
    messages: account.messages ?? [],
    preferences: ['NEWSLETTER', 'PARTNER_OFFERS', 'TESTS', 'AUTOMATICALLY_IDENTIFIED_FROM_MOBILE']
      .map((id) => ({ id, category: id, enabled: id === 'NEWSLETTER' }))
      .concat({ id: 'DOCUMENT_E_DOCUMENT', category: 'E_DOCUMENT', enabled: true }),
    roboAdvisorAlerts: [],
    birth: {
      date: cast.born,
      gender: cast.gender,
      givenName: cast.lastName,
      place: PARIS_11,
      socialSecurityNumber: { value: socialSecurityNumber(cast), status: 'VALIDATED' },
    },
    bankDetails: account.withoutBank ? undefined : bankDetails,
    taxAddress: { lines: [], taxAddressSameAsAddress: true },
    hasShareholding: isLongTimeSaver,
    changesByPost: account.changesByPost ?? false,
    hasSeizure: account.hasSeizure ?? false,
    isPaidByCompany: account.isPaidByCompany ?? false,
    isInvitedByInsurer: account.isInvitedByInsurer ?? false,
    bankLocked: account.bankLocked ?? false,
    broken: account.broken ?? false,
  };
  account.underWay?.(employee);
  return employee;
};

/** Sex, year and month of birth, department, town and rank, then the two digits that check them. */
const socialSecurityNumber = ({ gender, born }: Cast): string => {
  const number = `${gender === 'FEMALE' ? 2 : 1}${born.slice(2, 4)}${born.slice(5, 7)}75111042`;
  return number + String(97 - (Number(number) % 97)).padStart(2, '0');
};

const EVERY_WARNING: readonly ProfileWarningReason[] = [
  'MISSING_BIRTH_INFORMATION',
  'INVALID_RESCUE_MAIL',
  'REQUIRED_PERIODIC_CONTROL',
  'OTP_MOBILE_POSTED',
  'INVALID_ADDRESS',
  'NO_BANK_DETAIL',
  'PREFERENCE_OPTIONS',
  'TAX_INFORMATIONS',
  'OUTDATED_PASSWORD',
  'UNCONFIRMED_EMAIL',
  'KYC',
  'WEALTH',
  'NO_SSO_BRQ_CONSENT',
  'NO_SSO_BREVALT_CONSENT',
];

const castAt = (today: Day): readonly Cast[] => [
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
      {
        company: COMPANIES.corvane,
        numbers: '5678-90',
        savings: longTimeSaver,
        grants: [
          { type: 'COMPLEMENTARY_PROFIT_SHARING', cents: 184_035, choice: 'PAYMENT_AND_INVESTMENT' },
          {
            type: 'MANDATORY_PROFIT_SHARING',
            cents: 96_210,
            choice: 'PAYMENT_AND_INVESTMENT',
            isAnswered: true,
          },
        ],
        lastConnection: addDays(today, -9),
        underWay: refusedRelease,
      },
      {
        company: COMPANIES.belcour,
        numbers: '0031-07',
        savings: newAccount,
        lastConnection: addMonths(today, -8),
      },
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
    accounts: [
      {
        company: COMPANIES.ostrel,
        numbers: '4410-12',
        savings: insuredSaver,
        isInvitedByInsurer: true,
        grants: [
          {
            type: 'COMPLEMENTARY_PROFIT_SHARING',
            cents: 95_000,
            choice: 'PAYMENT_ONLY_OR_INVESTMENT_ONLY',
            processing: 'COMPLEMENTARY_PROFIT_SHARING_PRIMEEXCEP',
          },
        ],
        isPaidByCompany: true,
        underWay: movingSavings,
        lastConnection: addDays(today, -40),
        messages: [yearlyStatements],
      },
    ],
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
    accounts: [
      {
        company: COMPANIES.corvane,
        numbers: '9001-01',
        savings: nothingYet,
        record: { emails: [{ type: 'PERSONAL', value: 'noe.petit@exemple.fr' }], birthPlace: undefined },
        warnings: ['MISSING_BIRTH_INFORMATION', 'NO_RESCUE_EMAIL', 'REQUIRED_PERIODIC_CONTROL'],
        withoutBank: true,
        refused: {
          EP_OP_ARB: 'UNAVAILABLE_FEATURE',
          EP_OP_DMDTRF: 'UNAVAILABLE_FEATURE',
          ARBITRATION_AND_TRANSFER: 'UNAVAILABLE_FEATURE',
          EP_OP_GDS: 'UNAVAILABLE_FEATURE',
        },
      },
    ],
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
    accounts: [
      {
        company: COMPANIES.belcour,
        numbers: '0007-33',
        savings: oldPlanSaver,
        lastConnection: addMonths(today, -3),
        underWay: incompleteRelease,
      },
    ],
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
    accounts: [
      {
        company: COMPANIES.ostrel,
        numbers: '2093-55',
        savings: groupSaver,
        grants: [{ type: 'MANDATORY_PROFIT_SHARING', cents: 61_480, choice: 'INVESTMENT_ONLY', daysLeft: 2 }],
        hasSeizure: true,
        refused: { EP_OP_DMD_RMB: 'OPPOSITION', EP_OP_RMB_DSP: 'OPPOSITION', EP_OP_RMB_DEBLO: 'OPPOSITION' },
        lastConnection: addDays(today, -2),
      },
    ],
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
    accounts: [
      {
        company: COMPANIES.belcour,
        numbers: '0152-20',
        savings: saverInTransit,
        grants: [
          {
            type: 'MANDATORY_PROFIT_SHARING',
            cents: 6_240,
            choice: 'PAYMENT_ONLY',
            isSmall: true,
            processing: 'MANDATORY_PROFIT_SHARING_BALANCE',
          },
        ],
        lastConnection: addMonths(today, -14),
        record: {
          address: {
            lines: ['3 IMPASSE DU PUITS'],
            zipCode: '44000',
            city: 'NANTES',
            country: FRANCE,
            status: 'INVALID',
            changeRequest: { status: 'NO_REQUEST', actions: [] },
          },
        },
        warnings: EVERY_WARNING,
        withoutBank: true,
        changesByPost: true,
      },
    ],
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
      {
        company: COMPANIES.corvane,
        numbers: '3120-44',
        savings: plainSaver('1204-11'),
        bankLocked: true,
        refused: { EP_OP_RIB: 'UNAVAILABLE_FEATURE' },
        lastConnection: addMonths(today, -1),
        messages: [closedSpace],
      },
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
      { company: COMPANIES.corvane, numbers: '7777-07', savings: plainSaver('1204-11'), broken: true },
    ],
  },
];

export const createPeople = (today: Day): Person[] =>
  castAt(today).map((cast) => {
    const { signInName, firstName, lastName, about } = cast;
    const person = { signInName, password: PASSWORD, firstName, lastName, about } as Person;
    const [first, ...others] = cast.accounts;
    person.accounts = [
      createAccount(person, cast, first, today),
      ...others.map((account) => createAccount(person, cast, account, today)),
    ];
    return person;
  });
