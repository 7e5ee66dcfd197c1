import { isNil } from 'es-toolkit';
import { AmountHelper } from '@core/helpers/amount-helper';
import type { Amount } from '@core/models/common';
import { ProductLabelHelper } from '@widgets/savings/product-label-helper';
import type { CompartmentVm, ProductVm, SavingsInvestmentOptionVm } from '../models/savings';

export type Maybe<T> = T | null | undefined;
export type List<T> = Maybe<readonly T[]>;

/** The exact sum of one amount of each item; a missing amount counts as 0. */
export const sumOf = <T>(items: readonly T[], amountOf: (item: T) => Maybe<Amount>): number =>
  AmountHelper.sum(items.map((item) => amountOf(item)?.value));

export const totalOf = (items: readonly { amount?: Amount }[]): number =>
  sumOf(items, ({ amount }) => amount);

/** Ascending as numbers, also where the API sends texts; plans without a number come last. */
export function orderByConventionNumber<P extends Pick<ProductVm, 'conventionNumber'>>(plans: List<P>): P[] {
  const rankOf = ({ conventionNumber }: P): number => {
    const rank = isNil(conventionNumber) || conventionNumber === '' ? NaN : Number(conventionNumber);
    return Number.isNaN(rank) ? Number.MAX_VALUE : rank;
  };
  return [...(plans ?? [])].sort((a, b) => rankOf(a) - rankOf(b));
}

/** "PER - Plan d’épargne retraite", or the code alone. Retirement plans of one title are shown as one. */
export const planTitle = ({
  displayableProductCode,
  displayableProductLabel,
}: Pick<ProductVm, 'displayableProductCode' | 'displayableProductLabel'>): string =>
  ProductLabelHelper.formatProductTitle(undefined, displayableProductCode, displayableProductLabel);

/** A compartment that is split gives the options of its sub-compartments, not its own. */
export const heldOptionsOf = (plan: Maybe<ProductVm>): SavingsInvestmentOptionVm[] =>
  (plan?.compartments ?? []).flatMap(holdersOf).flatMap(({ investmentOptions }) => investmentOptions);

const holdersOf = (compartment: CompartmentVm): CompartmentVm[] =>
  compartment.subCompartments.length ? compartment.subCompartments : [compartment];

export const isDirectedScheme = ({ type }: { type: string }): boolean => type === 'DIRECTED_SCHEME';

export const hasAdhesionFunds = ({ adhesionFundList }: SavingsInvestmentOptionVm): boolean =>
  adhesionFundList.length > 0;

/** The funds of a directed scheme carry their fund id in `id`, as a text or a number. */
export const adhesionFundIdOf = ({ id }: { id: string | number }): number => parseInt(String(id), 10);
