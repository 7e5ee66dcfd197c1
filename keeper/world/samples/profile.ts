/*
 * Composes an employee's profile: the record, warnings, preferences, birth details, bank details
 * and tax address. CASES holds only what sets an account apart; createProfileData copies that
 * entry, derives ordinary values from the person, company and today, and lets the copy win. Some
 * fields are merged key by key and others replaced whole, which decides how much a new case has to
 * spell out.
 */
import type { PostalAddress, ProfileWarning, UserData } from '@core/models/employee';
import type { BankDetails, BirthInformation, Preference, TaxAddress } from '@core/models/employee-details';
import type { ProfileWarningReason } from '@core/models/profile-values';
import { texts } from '../../identity/texts';
import type { Account, ByAccount } from '../account';
import { addDays, type Day } from '../day';
import type { Person } from '../employee';
import { CANADA, FRANCE, SENEGAL } from '../reference';

/**
 * Here readonly only stops a field from being reassigned; the record and the preferences can still
 * be changed in place. The other fields may be replaced whole.
 */
export interface ProfileData {
  readonly record: UserData;
  warnings: ProfileWarning[];
  readonly preferences: Preference[];
  birth: BirthInformation;
  /** Of the last change of birth details that was refused for lack of a certification. */
  birthRequestId?: string;
  bankDetails?: BankDetails;
  taxAddress: TaxAddress;
  hasSentAddress?: boolean;
  readonly isCompanyFrench: boolean;
  /** Changes of this employee's data are confirmed by letter and made days later. */
  readonly changesByPost: boolean;
  /** Bank details may only be changed by letter. */
  readonly bankLocked: boolean;
  /** Reading the record fails with 500. */
  readonly broken: boolean;
}

/**
 * A field left out means the ordinary value, so a case lists only its differences.
 */
interface Case {
  record?: Partial<UserData>;
  warnings?: readonly ProfileWarningReason[];
  birth?: BirthInformation;
  taxAddress?: TaxAddress;
  /** Asked for five days ago, and waiting for its letter. */
  move?: PostalAddress;
  bankDetails?: BankDetails;
  /**
   * Needed because missing bankDetails stand for the ordinary account, not for none. It also wins
   * over bankDetails if both are set.
   */
  withoutBank?: boolean;
  foreignCompany?: boolean;
  changesByPost?: boolean;
  bankLocked?: boolean;
  broken?: boolean;
}

/**
 * Given to lucie in this order. NO_RESCUE_EMAIL, which noe has, is not among them.
 */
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

export const SAMPLE_PHONE = '0612345678';

/**
 * An explicit undefined matters in record and birth: structuredClone keeps the key and the spread
 * then clears the ordinary value, as with the callCenterPhone of camilleSecond. A copy through
 * JSON would drop such keys and bring the ordinary value back. Lists are replaced whole, so the
 * single address in the emails of noe leaves him without a RESCUE one.
 */
const CASES: ByAccount<Case> = {
  camilleSecond: {
    record: { callCenterPhone: undefined },
    bankDetails: {
      type: 'ACCOUNT_NUMBER_WITH_BIC',
      changeRequest: { status: 'ONGOING', actions: ['ABANDON', 'RESEND'] },
      bban: '004123457654321',
      bic: 'BRVLCAM2XXX',
      country: { id: CANADA.id, label: CANADA.label },
      currency: 'CAD',
    },
    foreignCompany: true,
  },
  hugo: {
    birth: {
      place: { country: { id: '350', label: 'Maroc', code: 'MA' }, city: { label: 'Casablanca' } },
      socialSecurityNumber: { value: '1900999350042', status: 'VALIDATED' },
    },
    taxAddress: {
      lines: ['8 COURS VOLTAIRE'],
      zipCode: '33000',
      city: 'BORDEAUX',
      country: FRANCE,
      taxAddressSameAsAddress: false,
    },
    move: { lines: ['27 AVENUE DES LILAS'], zipCode: '59000', city: 'LILLE', country: FRANCE },
    bankDetails: {
      type: 'ACCOUNT_NUMBER',
      changeRequest: { status: 'NO_REQUEST', actions: [] },
      bban: '012010361584720',
      bankName: 'Banque du Cap-Vert',
      bankAddress: { lines: ['12 AVENUE DES BAOBABS', 'BP 3120 DAKAR'] },
      country: { id: SENEGAL.id, label: SENEGAL.label },
      currency: 'XOF',
    },
    changesByPost: true,
    bankLocked: true,
  },
  noe: {
    record: { emails: [{ type: 'PERSONAL', value: 'noe.petit@exemple.fr' }] },
    birth: { place: undefined, socialSecurityNumber: undefined },
    warnings: ['MISSING_BIRTH_INFORMATION', 'NO_RESCUE_EMAIL', 'REQUIRED_PERIODIC_CONTROL'],
    withoutBank: true,
  },
  lucie: {
    record: {
      intermediary: { id: 25000, label: 'Brevalt' },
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
  bruno: { bankLocked: true },
  paul: { broken: true },
};

/**
 * The inseeCode also stands in the fixed end of the number built by socialSecurityNumber, so
 * change both together. A woman born in March 1985 gets 2, 85, 03 and 75111042, thirteen digits in
 * all.
 */
const PARIS_11 = {
  country: { id: '001', label: 'France', code: 'FR' },
  department: { code: '75', label: 'Paris' },
  city: { label: 'Paris 11e Arrondissement', inseeCode: '75111' },
};

/**
 * NFD splits an accented letter into the letter and its mark, and the filter then drops only the
 * mark: "Noé" becomes "noe". Without that step the whole letter would go, leaving "no". Spaces,
 * hyphens and digits disappear too.
 */
const plain = (text: string): string =>
  text
    .normalize('NFD')
    .replace(/[^a-zA-Z]/g, '')
    .toLowerCase();

/** Sex, year and month of birth, department, town and rank. */
const socialSecurityNumber = ({ gender, born }: Person): string =>
  `${gender === 'FEMALE' ? 2 : 1}${born.slice(2, 4)}${born.slice(5, 7)}75111042`;

/**
 * The new address waits inside the request, while the address that carries the request stays the
 * current one. If today is 2024-03-12, the request dates from 2024-03-07 at 08:00 UTC.
 */
const changeRequestOf = (move: PostalAddress | undefined, today: Day): PostalAddress['changeRequest'] =>
  move
    ? {
        status: 'ONGOING',
        actions: ['ABANDON', 'RESEND'],
        creationDate: `${addDays(today, -5)}T08:00:00.000Z`,
        address: move,
      }
    : { status: 'NO_REQUEST', actions: [] };

/**
 * The broken flag is only passed on: paul still gets complete data, and whoever serves the record
 * has to act on it.
 */
export const createProfileData = ({ name, person, company, portfolio: { today } }: Account): ProfileData => {
  // The routes change records in place, and no world may see what another one did.
  const special = structuredClone(CASES[name] ?? {});
  // A case that gives its own address in record replaces this one entirely, along with the request
  // made from its move.
  const address: PostalAddress = {
    lines: ['14 RUE DES TILLEULS'],
    zipCode: '69003',
    city: 'LYON',
    country: FRANCE,
    status: 'VALID',
    changeRequest: changeRequestOf(special.move, today),
  };
  // Merged key by key, so hugo changes his place and number but keeps the date and gender of the
  // person.
  const birth: BirthInformation = {
    date: person.born,
    gender: person.gender,
    givenName: person.lastName,
    place: PARIS_11,
    socialSecurityNumber: { value: socialSecurityNumber(person), status: 'VALIDATED' },
    ...special.birth,
  };
  // Replaced whole and never merged, since other types of account have other fields; a merge would
  // leave the IBAN fields on an account that has no IBAN.
  const bankDetails: BankDetails = {
    type: 'IBAN',
    changeRequest: { status: 'NO_REQUEST', actions: [] },
    bban: '30004008250001234567843',
    ibanCountryCode: 'FR',
    ibanKey: '73',
    bic: 'BRVLFRPPXXX',
    bankName: 'Banque Brevalt',
    country: { id: FRANCE.id, label: FRANCE.label },
    currency: 'EUR',
  };
  // In the record, special.record is spread last so that it overrides derived values, and
  // birthPlace is read from the merged birth so that the two agree at the start. The retirement of
  // georges falls on the first of the month that held the day 70 days ago: from 2024-06-20 that
  // day is 2024-04-11, which gives 2024-04-01. For others the condition is false, and spreading
  // false adds no key.
  return {
    record: {
      civility: person.gender === 'FEMALE' ? 'MME' : 'M',
      title: { code: person.gender === 'FEMALE' ? 'MME' : 'M' },
      firstName: person.firstName,
      lastName: person.lastName,
      maidenName: person.lastName,
      birthDate: person.born,
      birthPlace: birth.place,
      emails: [
        { type: 'PERSONAL', value: `${plain(person.firstName)}.${plain(person.lastName)}@exemple.fr` },
        { type: 'RESCUE', value: `${plain(person.firstName)}@secours.exemple.fr` },
      ],
      phones: [{ type: 'PERSONAL', value: SAMPLE_PHONE }],
      address,
      intermediary: { id: 1, label: 'Velmora Quillane' },
      callCenterPhone: '09 69 39 12 04',
      serverCode: 'KVO1',
      companyLabel: company.label,
      organizationLabel: company.label,
      accountManagerCompanylabel: 'Velmora Quillane',
      polls: true,
      secretQuestion: texts.fr.change.question.options[0],
      ...(name === 'georges' && { retirement: { date: `${addDays(today, -70).slice(0, 8)}01` } }),
      ...special.record,
    },
    warnings: (special.warnings ?? []).map((reason): ProfileWarning =>
      reason === 'OTP_MOBILE_POSTED' ? { reason, data: { date: addDays(today, -6) } } : { reason },
    ),
    preferences: ['NEWSLETTER', 'PARTNER_OFFERS', 'TESTS', 'AUTOMATICALLY_IDENTIFIED_FROM_MOBILE']
      .map((id) => ({ id, category: id, enabled: id === 'NEWSLETTER' }))
      .concat({ id: 'DOCUMENT_E_DOCUMENT', category: 'E_DOCUMENT', enabled: true }),
    birth,
    bankDetails: special.withoutBank ? undefined : (special.bankDetails ?? bankDetails),
    taxAddress: special.taxAddress ?? { lines: [], taxAddressSameAsAddress: true },
    isCompanyFrench: !special.foreignCompany,
    changesByPost: special.changesByPost ?? false,
    bankLocked: special.bankLocked ?? false,
    broken: special.broken ?? false,
  };
};
