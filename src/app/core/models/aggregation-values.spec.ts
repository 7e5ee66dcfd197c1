/*
 * Checks that accents are ignored, case still counts and empty text gives null.
 */
import { AggregatedAssetClass } from './aggregation-values';

it.each([
  ['MONÉTAIRE', 'MONETAIRE'],
  ['Monétaire', 'AUTRE'],
  ['', null],
])('maps the external asset class %j to %s', (text, assetClass) => {
  expect(AggregatedAssetClass.fromString(text)).toBe(assetClass);
});
