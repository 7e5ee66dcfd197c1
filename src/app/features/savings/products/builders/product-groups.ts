import { sortBy } from 'es-toolkit';
import { ObjectUtils } from '@core/helpers/object-utils';
import type { ProductAmounts, ProductRecord } from '@core/models/saving';
import { sumOf } from '../../builders/plans';

const orderedProducts = [
  'PEE',
  'RSP',
  'PAGA / TN',
  "Plans d'actions gratuites et titres au nominatif",
  'PERCO',
  'PER',
  'PERCOL',
  'PER Collectif',
  'ART83',
  'Article 83',
  'PERO',
  'PER Obligatoire',
];

export type Group<T> = [T, ...T[]];

/** In the order in which their keys first appear. */
export const groupsOf = <T>(items: readonly T[], keyOf: (item: T) => unknown): Group<T>[] => [
  ...ObjectUtils.groupBy(items, keyOf).values(),
];

/** One group per displayable code, in the order of the screens; unknown codes come first. */
export const groupsByProduct = <T>(items: readonly T[], codeOf: (item: T) => string): Group<T>[] =>
  sortBy(groupsOf(items, codeOf), [([first]) => orderedProducts.indexOf(codeOf(first))]);

export const sumOfAmounts = (
  items: readonly { amounts?: ProductAmounts }[],
  key: keyof ProductAmounts = 'total',
): number => sumOf(items, ({ amounts }) => amounts?.[key]);

/** A plan that doesn't say where it is held is neither internal nor outside. */
export const isInternal = ({ internalAccount }: ProductRecord): boolean => internalAccount === true;
export const isOutside = ({ internalAccount }: ProductRecord): boolean => internalAccount === false;
