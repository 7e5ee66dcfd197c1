/*
 * Finds a movement's label by table lookup: `regularized` picks the table, nature and origin
 * narrow its rows, and the type settles between those left. The result is a full translation key,
 * or `undefined` when no row matches or the matching one has a `null` label.
 */
import type { MovementsOfDay } from '@core/models/saving';

type Movement = Pick<
  NonNullable<MovementsOfDay['accountMovements']>[number],
  'regularized' | 'natureCode' | 'originFamily' | 'type'
>;
/** A `null` label leaves the movement off the chart. */
type Row = readonly [natureCode: string, originFamily: string, label: string | null, type?: string];

/**
 * Tried only when no row of the nature names the origin, so the place of these rows in a table
 * does not matter.
 */
const ANY_ORIGIN = '*';

/**
 * Part of both tables: a change here affects ordinary and regularized movements alike.
 */
const OTHER: readonly Row[] = [
  ['OTHER', 'ABD', 'abd'],
  ['OTHER', 'INT', 'int'],
  ['OTHER', 'RSB', 'rsb'],
  ['OTHER', 'POR', 'portability'],
  ['OTHER', 'REV', null],
  ['OTHER', 'VVO', 'investment'],
  ['OTHER', 'VOB', 'mandatory-fee'],
];

/**
 * 'RGT' from 'INT' has no row of its own and gets 'refund', while 'RGT' from 'REV' gets
 * 'dividend-payment' in 'FUND'.
 */
const ORDINARY: readonly Row[] = [
  ['VER', 'INT', 'profit-sharing-investment'],
  ['VER', 'RSB', 'participation-investment'],
  ['VER', 'VVO', 'investment'],
  ['VER', 'VOB', 'mandatory-fee'],
  ['VER', 'ABD', 'contribution-investment'],
  ['VER', 'POR', 'portability'],
  ['VER', 'REV', 'dividend-investment'],
  ['RGT', ANY_ORIGIN, 'refund'],
  ['RGT', 'REV', 'bca-interest-refund', 'BCA'],
  ['RGT', 'REV', 'dividend-payment', 'FUND'],
  ['TRF', ANY_ORIGIN, 'transfert'],
  ['FRS', ANY_ORIGIN, 'admin-charges'],
  ...OTHER,
];

const REGULARIZED: readonly Row[] = [
  ['FRS', ANY_ORIGIN, 'admin-charges-regularization'],
  ['RGT', ANY_ORIGIN, 'refund-regularization'],
  ['TRF', ANY_ORIGIN, 'transfert-regularization'],
  ['VER', 'ABD', 'contribution-regularization'],
  ['VER', 'INT', 'interest-regularization'],
  ['VER', 'POR', 'portability-regularization'],
  ['VER', 'REV', null],
  ['VER', 'RSB', 'participation-regularization'],
  ['VER', 'VVO', 'investment-regularization'],
  ['VER', 'VOB', 'mandatory-fee-regularization'],
  ...OTHER,
];

/** The translation key of an account movement on the evolution chart, if it has one. */
export function getMovementLabel({
  regularized,
  natureCode,
  originFamily,
  type,
}: Movement): string | undefined {
  // A missing flag cannot choose a table, so a caller that wants a default must set it first, as
  // `buildAccountMovements` does.
  if (typeof regularized !== 'boolean') return undefined;
  const ofNature = (regularized ? REGULARIZED : ORDINARY).filter(([nature]) => nature === natureCode);
  const ofOrigin = ofNature.filter(([, origin]) => origin === originFamily);
  // Rows that name the origin shut out the general one even if their type does not fit: 'RGT',
  // 'REV' and 'INDEX' leave two rows here, neither matches, and the movement has no label.
  const row = ofOrigin.length
    ? ofOrigin.find(([, , , only]) => !only || only === type)
    : ofNature.find(([, origin]) => origin === ANY_ORIGIN);
  const label = row?.[2];
  return label ? `component.saving-evolution.movement.${label}` : undefined;
}
