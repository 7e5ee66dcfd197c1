/*
 * Holds a fixed list of savings kept by other managers, with the rules for reading them. Entries
 * are written without an account; when the module loads, each one passes through withAccount,
 * which derives it, and the results become OUTSIDE. Nothing in the list depends on the current
 * day, because a lock is a number of years and not a date. Callers bring the day themselves when
 * they ask for the time of the figures.
 */
import type { AggregatedAccountSource } from '@core/models/aggregation-values';
import type { AssetClass } from '@core/models/fund-values';
import { at, type Day } from '../day';
import type { Cents, Units } from './amounts';

/** Savings that somebody else keeps, as they tell about them. */
export interface Outside {
  /** The id of the linked account, by which the app finds its alert. */
  account: string;
  source: Exclude<AggregatedAccountSource, 'KVO'>;
  product: { code: 'PEE' | 'PER' | 'ARTICLE83' | 'ACTIONNARIAT_DIRECT'; shownCode: string; label: string };
  family: 'PEE' | 'PER';
  company: string;
  manager: { id: string; code: string; label: string };
  option: { id: string; label: string; assetClass: AssetClass; risk: number; isShare?: boolean };
  cents: Cents;
  /**
   * Left out, not zero, where no gain is told, as in both share entries and the insurer's.
   */
  gain?: Cents;
  units: Units;
  /** In years from now; absent: available. Shares with a date are still vesting. */
  lockedFor?: number;
  /** Its manager does not say of when the figures are. */
  isUndated?: boolean;
}

/**
 * The code becomes the first part of the account, so changing it changes the account of each entry
 * of this manager.
 */
export const elsewhere = { id: '71', code: 'NATESTA', label: 'Natesta Épargne' };
const insurer = { id: '2', code: 'BRQ', label: 'Brenvick Assurances' };
export const registrar = { id: '84', code: 'SORVALIN', label: 'Sorvalin Titres' };

/**
 * The suffix hangs on the source alone: BRQ gives BRQ_ART83, any other BI_WEALTH. Product and
 * option play no part, so two entries with the same manager, company and source share one account.
 */
export const withAccount = (held: Omit<Outside, 'account'>): Outside => ({
  ...held,
  account: [held.manager.code, held.company, held.source === 'BRQ' ? 'BRQ_ART83' : 'BI_WEALTH'].join('-'),
});

/**
 * Both share entries keep one price: 208_800 / 2_400_000 and 104_400 / 1_200_000 are each 0.087
 * cents per unit. Change cents and units together.
 */
const HELD: readonly Omit<Outside, 'account'>[] = [
  {
    source: 'BI',
    product: { code: 'PEE', shownCode: 'PEE', label: 'Plan d’épargne entreprise' },
    family: 'PEE',
    company: 'Imprimerie Delorme',
    manager: elsewhere,
    option: { id: 'NAT-DIV', label: 'Natesta Diversifié', assetClass: 'MIXTE', risk: 4 },
    cents: 642_318,
    gain: 71_204,
    units: 3_214_400,
  },
  {
    source: 'BI',
    product: { code: 'PEE', shownCode: 'PEE', label: 'Plan d’épargne entreprise' },
    family: 'PEE',
    company: 'Imprimerie Delorme',
    manager: elsewhere,
    option: { id: 'NAT-MON', label: 'Natesta Trésorerie', assetClass: 'MONETAIRE', risk: 1 },
    cents: 118_050,
    gain: 1_935,
    units: 1_092_100,
  },
  {
    source: 'BI',
    product: {
      code: 'ACTIONNARIAT_DIRECT',
      shownCode: 'PAGA / TN',
      label: 'Plans d’actions gratuites et titres au nominatif',
    },
    family: 'PEE',
    company: 'Ateliers Corvane',
    manager: registrar,
    option: { id: 'CORVANE', label: 'Corvane', assetClass: 'TITRE_ENTREPRISE', risk: 7, isShare: true },
    cents: 208_800,
    units: 2_400_000,
  },
  {
    source: 'BI',
    product: {
      code: 'ACTIONNARIAT_DIRECT',
      shownCode: 'PAGA / TN',
      label: 'Plans d’actions gratuites et titres au nominatif',
    },
    family: 'PEE',
    company: 'Ateliers Corvane',
    manager: registrar,
    option: { id: 'CORVANE', label: 'Corvane', assetClass: 'TITRE_ENTREPRISE', risk: 7, isShare: true },
    cents: 104_400,
    units: 1_200_000,
    lockedFor: 2,
  },
  {
    source: 'BRQ',
    product: { code: 'ARTICLE83', shownCode: 'ART83', label: 'Article 83' },
    family: 'PER',
    company: 'Ateliers Corvane',
    manager: insurer,
    option: { id: 'BRQ-EURO', label: 'Brenvick Euro', assetClass: 'FONDS_EURO', risk: 1 },
    cents: 1_284_077,
    units: 0,
  },
];

/**
 * Five entries yield three accounts, so an account does not identify an entry.
 */
export const OUTSIDE: readonly Outside[] = HELD.map(withAccount);

/** Unvested shares don't belong to the employee yet. */
export const isOwned = ({ option, lockedFor }: Outside): boolean => !(option.isShare && lockedFor);

/** When their managers last told of the figures. */
export const updatedAt = (today: Day): string => at(today, '06:12:44');
