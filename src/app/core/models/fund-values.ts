/*
 * Fixes the words that describe funds, their alerts and their charts. Each name is exported twice,
 * as a constant and as a type derived from it, so a word added to the list widens the type by
 * itself.
 */
import { ValueOf, valueSet } from './value-set';

export const FundAlertStatus = valueSet('ACTIVE', 'EXPIRED', 'TERMINATED', 'CANCELED', 'INVALID');
export type FundAlertStatus = ValueOf<typeof FundAlertStatus>;

export const FundAlertChannel = valueSet('EMAIL', 'SMS');
export type FundAlertChannel = ValueOf<typeof FundAlertChannel>;

export const FundAlertUnit = valueSet('EURO', 'PERCENTAGE');
export type FundAlertUnit = ValueOf<typeof FundAlertUnit>;

export const AssetClass = valueSet(
  'ACTION',
  'MIXTE',
  'OBLIGATIONS',
  'MONETAIRE',
  'AUTRE',
  'TITRE_ENTREPRISE',
  'FONDS_EURO',
);
export type AssetClass = ValueOf<typeof AssetClass>;
/** Alias of `AssetClass`. */
export { AssetClass as AssetClassCode };

export const InvestmentPeriodUnit = valueSet('YEAR', 'MONTH', 'DAY');
export type InvestmentPeriodUnit = ValueOf<typeof InvestmentPeriodUnit>;

/**
 * Mixes several vocabularies: units, document kinds, asset kinds and prices.
 * `FundRecord.documents` is typed with the whole set, so a switch over a document's type needs a
 * default branch.
 */
export const FundCode = valueSet(
  'AMOUNT',
  'PERCENTAGE',
  'UNIT',
  'FICHE',
  'RAPPORT',
  'NOTICE',
  'PRODUIT',
  'PERF',
  'REGLEMENT',
  'VIDEO',
  'BOND',
  'ACTIONS',
  'MONEY_MARKET',
  'UNKNOWN',
  'CLOSING_PRICE',
  'AVERAGE_PRICE',
  'OPENING_PRICE',
  'NET_ASSET_VALUE',
  'FICHE_EXTRA_FINANCIER',
);
export type FundCode = ValueOf<typeof FundCode>;

export const GraphPeriod = valueSet('YEAR', 'QUARTER', 'MONTH', 'DAY', 'WEEK');
export type GraphPeriod = ValueOf<typeof GraphPeriod>;
