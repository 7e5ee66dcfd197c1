import { AggregatedAssetClass } from './aggregation-values';

it.each([
  ['MONÉTAIRE', 'MONETAIRE'],
  ['Monétaire', 'AUTRE'],
  ['', null],
])('reads the asset class %j of somebody else as %s', (text, assetClass) => {
  expect(AggregatedAssetClass.fromString(text)).toBe(assetClass);
});
