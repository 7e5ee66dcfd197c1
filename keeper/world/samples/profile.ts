import type { PostalAddress, ProfileWarning, UserData } from '@core/models/employee';
import type { BankDetails, BirthInformation, Preference, TaxAddress } from '@core/models/employee-details';
import type { ProfileWarningReason } from '@core/models/profile-values';
import type { Account, ByAccount } from '../account';
import { addDays } from '../day';
import type { Person } from '../employee';
import { FRANCE } from '../reference';

export interface ProfileData {
  readonly record: UserData;
  warnings: ProfileWarning[];
  readonly preferences: Preference[];
  birth: BirthInformation;
  bankDetails?: BankDetails;
  taxAddress: TaxAddress;
  /** Changes of this employee's data are confirmed by letter and made days later. */
  readonly changesByPost: boolean;
  /** Bank details may only be changed by letter. */
  readonly bankLocked: boolean;
  /** Reading the record fails with 500. */
  readonly broken: boolean;
}

interface Case {
  record?: Partial<UserData>;
  warnings?: readonly ProfileWarningReason[];
  withoutBank?: boolean;
  changesByPost?: boolean;
  bankLocked?: boolean;
  broken?: boolean;
}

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

const CASES: ByAccount<Case> = {
  noe: {
    record: { emails: [{ type: 'PERSONAL', value: 'noe.petit@exemple.fr' }], birthPlace: undefined },
    warnings: ['MISSING_BIRTH_INFORMATION', 'NO_RESCUE_EMAIL', 'REQUIRED_PERIODIC_CONTROL'],
    withoutBank: true,
  },
  lucie: {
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
  bruno: { bankLocked: true },
  paul: { broken: true },
};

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

/** Sex, year and month of birth, department, town and rank, then the two digits that check them. */
const socialSecurityNumber = ({ gender, born }: Person): string => {
  const number = `${gender === 'FEMALE' ? 2 : 1}${born.slice(2, 4)}${born.slice(5, 7)}75111042`;
  return number + String(97 - (Number(number) % 97)).padStart(2, '0');
};

export const createProfileData = ({ name, person, company, portfolio: { today } }: Account): ProfileData => {
  // The routes change records in place, and no world may see what another one did.
  const special = structuredClone(CASES[name] ?? {});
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
  return {
    record: {
      civility: person.gender === 'FEMALE' ? 'MME' : 'M',
      firstName: person.firstName,
      lastName: person.lastName,
      maidenName: person.lastName,
      birthDate: person.born,
      birthPlace: PARIS_11,
      emails: [
        { type: 'PERSONAL', value: `${plain(person.firstName)}.${plain(person.lastName)}@exemple.fr` },
        { type: 'RESCUE', value: `${plain(person.firstName)}@secours.exemple.fr` },
      ],
      phones: [{ type: 'PERSONAL', value: '0612345678' }],
      address,
      intermediary: { id: 1, label: 'Velmora Quillane' },
      callCenterPhone: '0969391204',
      serverCode: 'KVO1',
      companyLabel: company.label,
      organizationLabel: company.label,
      accountManagerCompanylabel: 'Velmora Quillane',
      polls: true,
      ...special.record,
    },
    warnings: (special.warnings ?? []).map((reason): ProfileWarning =>
      reason === 'OTP_MOBILE_POSTED' ? { reason, data: { date: addDays(today, -6) } } : { reason },
    ),
    preferences: ['NEWSLETTER', 'PARTNER_OFFERS', 'TESTS', 'AUTOMATICALLY_IDENTIFIED_FROM_MOBILE']
      .map((id) => ({ id, category: id, enabled: id === 'NEWSLETTER' }))
      .concat({ id: 'DOCUMENT_E_DOCUMENT', category: 'E_DOCUMENT', enabled: true }),
    birth: {
      date: person.born,
      gender: person.gender,
      givenName: person.lastName,
      place: PARIS_11,
      socialSecurityNumber: { value: socialSecurityNumber(person), status: 'VALIDATED' },
    },
    bankDetails: special.withoutBank ? undefined : bankDetails,
    taxAddress: { lines: [], taxAddressSameAsAddress: true },
    changesByPost: special.changesByPost ?? false,
    bankLocked: special.bankLocked ?? false,
    broken: special.broken ?? false,
  };
};
