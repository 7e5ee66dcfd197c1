import type { AssetClass } from './fund-values';

/** Under which name the theme keeps the colours of an asset class. */
export const ASSETS_CLASS_COLOR_KEYS: Readonly<Record<AssetClass, string>> = {
  ACTION: 'equity',
  AUTRE: 'other',
  MIXTE: 'mixed',
  MONETAIRE: 'money-market',
  OBLIGATIONS: 'bond',
  TITRE_ENTREPRISE: 'enterprise-title',
  FONDS_EURO: 'fonds-euro',
};
