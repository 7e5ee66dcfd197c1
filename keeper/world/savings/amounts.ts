import type { Amount } from '@core/models/common';

/*
 * Money is counted in whole cents and fund units in whole hundred-thousandths, so that every total is exactly the sum
 * of its parts. Only what is written into an answer is divided.
 */

export type Cents = number;
export type Units = number;

export const euros = (cents: Cents): Amount => ({ value: cents / 100, currencyCode: 'EUR' });
export const cents = (amount: Amount | number = 0): Cents =>
  Math.round((typeof amount === 'number' ? amount : (amount.value ?? 0)) * 100);
export const parts = (units: Units): number => units / 100_000;

export const sumOf = <T>(items: readonly T[], value: (item: T) => number): number =>
  items.reduce((sum, item) => sum + value(item), 0);

/** Groups the items, in order of first appearance. */
export const groupsOf = <T, K>(items: readonly T[], key: (item: T) => K): (readonly [K, [T, ...T[]]])[] => {
  const groups = new Map<K, [T, ...T[]]>();
  for (const item of items) {
    const group = groups.get(key(item));
    if (group) group.push(item);
    else groups.set(key(item), [item]);
  }
  return [...groups];
};
