/*
 * Holds the reference lists that forms and tax tables draw on: countries with their bank account
 * rules, currencies, identity documents, past tax rates, websites and languages. Most of it is
 * constant data. The identity documents depend on a country id, and the periods of the social
 * contributions are worked out from their start dates when the module loads.
 */
import type {
  ArchiveTax,
  CountryRecord,
  Currency,
  IdentityDocument,
  LanguageRecord,
  Website,
} from '@core/models/reference-data';
import { addDays, type Day } from './day';

type AccountFormat = 'IBAN' | 'ACCOUNT_NUMBER_WITH_BIC' | 'ACCOUNT_NUMBER';

/**
 * The rest parameter is typed so that a country without any account format fails to compile. Its
 * values are copied into a new array, since the parameter is readonly.
 */
const country = (
  id: string,
  code: string,
  label: string,
  euroMandatory: boolean,
  ...accountFormats: readonly [AccountFormat, ...AccountFormat[]]
): CountryRecord => ({
  id,
  code,
  label,
  bankSetting: { euroMandatory, accountFormats: [...accountFormats] },
});

/**
 * This country and the three below have names of their own so that code can refer to them
 * directly. `COUNTRIES` holds the same objects and not copies, and `identityDocumentsOf` compares
 * with this id.
 */
export const FRANCE = country('001', 'FR', 'France', true, 'IBAN');
export const BELGIUM = country('131', 'BE', 'Belgique', true, 'IBAN');
export const CANADA = country('401', 'CA', 'Canada', false, 'ACCOUNT_NUMBER_WITH_BIC');
export const SENEGAL = country('341', 'SN', 'Sénégal', false, 'ACCOUNT_NUMBER');

/**
 * France comes first, then the others in alphabetical order of their French labels. A new country
 * has to be put in its place by hand, as nothing here sorts the list.
 */
export const COUNTRIES: readonly CountryRecord[] = [
  FRANCE,
  country('109', 'DE', 'Allemagne', true, 'IBAN'),
  country('110', 'AT', 'Autriche', true, 'IBAN'),
  BELGIUM,
  CANADA,
  country('216', 'CN', 'Chine', false, 'ACCOUNT_NUMBER_WITH_BIC', 'ACCOUNT_NUMBER'),
  country('134', 'ES', 'Espagne', true, 'IBAN'),
  country('404', 'US', 'États-Unis', false, 'ACCOUNT_NUMBER_WITH_BIC', 'ACCOUNT_NUMBER'),
  country('112', 'HU', 'Hongrie', false, 'IBAN', 'ACCOUNT_NUMBER_WITH_BIC'),
  country('127', 'IT', 'Italie', true, 'IBAN'),
  country('137', 'LU', 'Luxembourg', true, 'IBAN'),
  country('350', 'MA', 'Maroc', false, 'ACCOUNT_NUMBER_WITH_BIC'),
  country('135', 'NL', 'Pays-Bas', true, 'IBAN'),
  country('122', 'PL', 'Pologne', false, 'IBAN', 'ACCOUNT_NUMBER_WITH_BIC'),
  country('139', 'PT', 'Portugal', true, 'IBAN'),
  country('114', 'RO', 'Roumanie', false, 'IBAN', 'ACCOUNT_NUMBER_WITH_BIC'),
  country('132', 'GB', 'Royaume-Uni', false, 'IBAN', 'ACCOUNT_NUMBER_WITH_BIC'),
  SENEGAL,
  country('104', 'SE', 'Suède', false, 'IBAN', 'ACCOUNT_NUMBER_WITH_BIC'),
  country('140', 'CH', 'Suisse', false, 'IBAN', 'ACCOUNT_NUMBER_WITH_BIC'),
  country('116', 'CZ', 'Tchéquie', false, 'IBAN', 'ACCOUNT_NUMBER_WITH_BIC'),
  country('208', 'TR', 'Turquie', false, 'IBAN', 'ACCOUNT_NUMBER_WITH_BIC'),
];

/**
 * The euro leads, and the rest follow in order of their codes.
 */
export const CURRENCIES: readonly Currency[] = [
  { code: 'EUR', label: 'Euro' },
  { code: 'CAD', label: 'Dollar canadien' },
  { code: 'CHF', label: 'Franc suisse' },
  { code: 'CNY', label: 'Yuan' },
  { code: 'CZK', label: 'Couronne tchèque' },
  { code: 'GBP', label: 'Livre sterling' },
  { code: 'HUF', label: 'Forint' },
  { code: 'MAD', label: 'Dirham marocain' },
  { code: 'PLN', label: 'Zloty' },
  { code: 'RON', label: 'Leu roumain' },
  { code: 'SEK', label: 'Couronne suédoise' },
  { code: 'TRY', label: 'Livre turque' },
  { code: 'USD', label: 'Dollar américain' },
  { code: 'XOF', label: 'Franc CFA' },
];

/** People who live in France may also show a residence permit. */
export const identityDocumentsOf = (countryId: string): IdentityDocument[] => [
  { type: 'NATIONAL_IDENTITY_CARD', defaultNumberOfFiles: 2 },
  { type: 'PASSPORT', defaultNumberOfFiles: 1 },
  ...(countryId === FRANCE.id ? [{ type: 'RESIDENCE_PERMIT', defaultNumberOfFiles: 2 }] : []),
];

/**
 * Each row gives the first day of a rate, which lasts until the day before the next row starts.
 * The rows must therefore stay in ascending order; one out of place would give a period that ends
 * before it begins.
 */
const SOCIAL_RATES: readonly (readonly [start: Day, rate: number])[] = [
  ['1996-02-01', 0.5],
  ['1997-01-01', 3.9],
  ['1998-01-01', 10],
  ['2004-07-01', 10.3],
  ['2005-01-01', 11],
  ['2006-01-01', 11],
  ['2009-01-01', 12.1],
  ['2011-01-01', 12.3],
  ['2011-10-01', 13.5],
  ['2012-07-01', 15.5],
  ['2018-01-01', 17.2],
];

/**
 * A missing start date means that the period has no beginning, and a missing end date that it
 * still runs. Within each of the two types the periods follow one another without gap or overlap.
 */
export const ARCHIVE_TAXES: readonly ArchiveTax[] = [
  { endDate: '1996-01-31', type: 'SOCIAL_CONTRIBUTIONS', rate: 0 },
  ...SOCIAL_RATES.map(([startDate, rate], index): ArchiveTax => {
    // The row that starts on 2012-07-01 ends on 2017-12-31, one day before the next start of
    // 2018-01-01. The last row has no successor: `next` is undefined, and spreading it adds no
    // `endDate` at all.
    const next = SOCIAL_RATES[index + 1]?.[0];
    return { startDate, ...(next && { endDate: addDays(next, -1) }), type: 'SOCIAL_CONTRIBUTIONS', rate };
  }),
  { endDate: '2017-12-31', type: 'INCOME_TAXES', rate: 0 },
  { startDate: '2018-01-01', type: 'INCOME_TAXES', rate: 12.8 },
];

export const WEBSITES: readonly Website[] = ['YOUTUBE', 'LINKEDIN', 'TWITTER', 'PALDOR'].map((id) => ({
  id,
  url: `https://www.${id.toLowerCase()}.example/velmora`,
}));

export const LANGUAGES: readonly LanguageRecord[] = [
  { code: 'fr', label: 'Français' },
  { code: 'en', label: 'Anglais' },
];
