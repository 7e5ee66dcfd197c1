import { uniq } from 'es-toolkit';
import type { DirectedSchemeManagementType, DirectedSchemeSubtype } from '@core/models/payment-values';

/** Payments, bonuses, days off and transfers each have their own record of the plans that take their money. */
interface Plan {
  accountManagerCompany?: { id: number };
}
interface Option {
  type: string;
  subtype?: DirectedSchemeSubtype;
  managementType?: DirectedSchemeManagementType;
  subscribed?: boolean;
}

const KEEPER_ID = 1;

/** Whether an insurer keeps the plan's accounts. */
export const isInsured = ({ accountManagerCompany }: Plan): boolean =>
  accountManagerCompany?.id !== KEEPER_ID;

/** A scheme that takes the whole plan is not offered until it is subscribed. */
export const isHiddenScheme = ({ subscribed, subtype, managementType }: Omit<Option, 'type'>): boolean =>
  !subscribed &&
  ((subtype === 'GRID' && managementType === 'EXCLUSIVE') ||
    (subtype === 'THIRD_PARTY' && managementType === 'PROFILED'));

/** Whether a plan with these options takes money only once its scheme is subscribed. */
export function isClosedByScheme(scheme: Option, options: readonly Option[]): boolean {
  if (scheme.subscribed) return false;
  if (scheme.subtype === 'GRID') return scheme.managementType !== 'EXCLUSIVE';
  return scheme.subtype === 'GENERATIONAL_FUND' && options.every(({ type }) => type === scheme.type);
}

/**
 * "Locked for 5 or 8 years", for a plan whose funds lock money for different times.
 *
 * @param text Gives the caller's wording of "years-block", "years-block-first" and "years-block-or".
 */
export function describeLocks(
  years: readonly number[],
  text: (key: string, params: Record<string, string | number>) => string,
): string | undefined {
  const labels = uniq(years)
    .sort((a, b) => a - b)
    .map((years, index) => text(index ? 'years-block-or' : 'years-block-first', { years }))
    .join(' ');
  return labels ? text('years-block', { labels }) : undefined;
}
