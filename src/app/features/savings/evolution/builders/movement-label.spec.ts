/*
 * Runs a table of movements through `getMovementLabel` and compares the full translation key.
 */
import { getMovementLabel } from './movement-label';

// The 'INDEX' row pins down the missing fallback: 'REV' has rows of its own under 'RGT', so the
// general 'refund' must not apply.
it.each([
  [false, 'RGT', 'REV', 'BCA', 'bca-interest-refund'],
  [false, 'RGT', 'REV', 'FUND', 'dividend-payment'],
  [false, 'RGT', 'REV', 'INDEX', undefined],
  [false, 'RGT', 'INT', 'FUND', 'refund'],
  [true, 'RGT', 'REV', 'BCA', 'refund-regularization'],
  [false, 'VER', 'RSB', 'FUND', 'participation-investment'],
  [false, 'VER', 'XYZ', 'FUND', undefined],
  [true, 'VER', 'REV', 'FUND', undefined],
  [true, 'OTHER', 'ABD', 'FUND', 'abd'],
  [false, 'XYZ', 'INT', 'FUND', undefined],
  [undefined, 'TRF', 'INT', 'FUND', undefined],
])('regularized %s, %s from %s in %s: %s', (regularized, natureCode, originFamily, type, label) => {
  // `label &&` leaves an expected `undefined` as it is instead of building a key from it.
  expect(getMovementLabel({ regularized, natureCode, originFamily, type })).toBe(
    label && `component.saving-evolution.movement.${label}`,
  );
});
