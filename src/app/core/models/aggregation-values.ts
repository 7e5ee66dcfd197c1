/*
 * Defines the codes for savings that come from several sources, each set as a constant and a type
 * of the same name, so that one import serves for both. Sets whose keys differ from their codes
 * are written as object literals, the others through `valueSet`. The converter at the end fits a
 * provider's asset class name to the app's own classes.
 */
import { StringHelper } from '../helpers/string-helper';
import { AssetClass } from './fund-values';
import { ValueOf, valueSet } from './value-set';

/**
 * `as const` keeps each value's literal type; without it the values would be plain `string` and
 * the derived type would lose its meaning.
 */
export const AdditionalProductId = {
  BRQAGGREGATION: 'brqaggregation',
  AGGREGATION: 'aggregation',
  ROBOADVISOR: 'roboadvisor',
  BRENVICK: 'brenvick',
  DONLUMO: 'donlumo',
} as const;
export type AdditionalProductId = ValueOf<typeof AdditionalProductId>;

export const AdviceStatus = {
  NOT_STARTED: 'notStarted',
  INITIATED: 'initiated',
  VALIDATED: 'validated',
  ON_HOLD: 'onHold',
  ASSET_TYPE: 'assetType',
  UNDERSTAND_ASSET: 'understandAsset',
  PERFORMANCE: 'performance',
} as const;
export type AdviceStatus = ValueOf<typeof AdviceStatus>;

export const AggregatorId = { BUDGET_INSIGHT: 'budgetInsight', MORVANE: 'morvane' } as const;
export type AggregatorId = ValueOf<typeof AggregatorId>;

/**
 * Only "KVO" also occurs among the data source codes below; "BI" and "BRQ" have longer
 * counterparts there, so the two sets can't be compared directly.
 */
export const AggregatedAccountSource = valueSet('KVO', 'BI', 'BRQ');
export type AggregatedAccountSource = ValueOf<typeof AggregatedAccountSource>;

/**
 * `text`, `password` and `list` are in lower case, so turning a code into upper case before
 * comparing it would miss them.
 */
export const AggregatedAccountCode = valueSet(
  'EMPLOYEE_SAVING',
  'COLLECTIVE_INSURANCE',
  'CUSTODIAN',
  'OTHER',
  'ONGOING_SYNCHRONISATION',
  'WRONG_PASSWORD',
  'ACTION_REQUIRED',
  'SERVICE_UNAVAILABLE',
  'ACCOUNT_WITHOUT_SAVINGS',
  'ACCOUNT_DELETED',
  'SYNCHRONIZATION_ERROR',
  'UNEXPECTED_ERROR',
  'text',
  'password',
  'list',
  'SCA_REQUIRED',
);
export type AggregatedAccountCode = ValueOf<typeof AggregatedAccountCode>;

/**
 * `EMPLOYEE_SAVINGS` is plural here but singular among the account codes, so the two never match.
 */
export const AggregatedProductType = valueSet(
  'EMPLOYEE_SAVINGS',
  'COMPULSORY_CONTRIBUTIONS',
  'VOLUNTARY_INVESTMENT',
  'BEING_TRANSFERRED',
  'PEE',
  'PER',
  'PERCO',
  'ARTICLE83',
  'RSP',
  'ACTIONNARIAT_DIRECT',
  'PERO',
  'UNKNOWN',
);
export type AggregatedProductType = ValueOf<typeof AggregatedProductType>;

/** The source of a holding; "KVO" is the keeper itself. */
export const AggregatedDataSourceCode = valueSet('BRQ_ART83', 'BI_WEALTH', 'KVO');
export type AggregatedDataSourceCode = ValueOf<typeof AggregatedDataSourceCode>;

export const LockedInAvailabilityType = valueSet(
  'ACQUISITION_IN_PROGRESS',
  'RETIREMENT',
  'AVAILABLE',
  'UNAVAILABLE',
  'UNKNOWN',
);
export type LockedInAvailabilityType = ValueOf<typeof LockedInAvailabilityType>;

export const AggregatedAssetClass = {
  /** Of an external holding, as its provider names it. */
  fromString(text?: string | null): AssetClass | null {
    // No name at all gives null, which callers can tell from "AUTRE", the result for a name that
    // is not recognised.
    if (!text) return null;
    const name = StringHelper.withoutAccents(text);
    // The comparison is exact once accents are gone: "MONÉTAIRE" becomes "MONETAIRE" and is found,
    // while "Monétaire" becomes "Monetaire" and ends as "AUTRE".
    return Object.values(AssetClass).find((assetClass) => assetClass === name) ?? 'AUTRE';
  },
};
