/*
 * Merges compositions that belong together into one, adding their figures and joining their plans,
 * fund lines and donuts. `mergeBy` does the grouping for the lines and for callers elsewhere, and
 * reduces each group from left to right. The merge functions return new objects, so the
 * compositions passed in stay unchanged. A group of one is returned as the very same object, not
 * as a copy.
 */
import { partition, uniq } from 'es-toolkit';
import { AmountHelper } from '@core/helpers/amount-helper';
import { ObjectUtils } from '@core/helpers/object-utils';
import type { FundByAssetsClass, FundByFcp } from '@features/funds/public';
import type { List } from '../../builders/plans';
import type { ProductVm } from '../../models/savings';
import { createSavingComposition, SavingCompositionVm } from '../models/saving-composition';

/**
 * The amounts that `mergeProduct` sums. A field missing from this list keeps the value of the
 * first plan.
 */
const PLAN_AMOUNTS = [
  'amount',
  'amountAfterTaxesContribution',
  'availableAmount',
  'cashAmount',
  'gainsOrLossesAmount',
  'lockedInAmount',
  'taxesAmount',
] as const;

const add = (...values: (number | null | undefined)[]): number => AmountHelper.sum(values);

/** One item per key, in the order of first appearance. */
export const mergeBy = <T>(items: readonly T[], keyOf: (item: T) => unknown, merge: (a: T, b: T) => T): T[] =>
  Array.from(ObjectUtils.groupBy(items, keyOf).values(), (group) => group.reduce(merge));

/** Every field not named here stays that of `a`: `shares`, `byAssetsClass` and `investmentOptions` too. */
export const mergeComposition = (a: SavingCompositionVm, b: SavingCompositionVm): SavingCompositionVm =>
  createSavingComposition({
    ...a,
    nbrOfProduct: add(a.nbrOfProduct, b.nbrOfProduct),
    amount: add(a.amount, b.amount),
    gainOrLoss: add(a.gainOrLoss, b.gainOrLoss),
    products: mergeProducts(a.products, b.products),
    byFcp: groupByFcp([...a.byFcp, ...b.byFcp]),
    byFcpDistributionDonut: mergeFcpDonut(a.byFcpDistributionDonut, b.byFcpDistributionDonut),
    byFcpDistributionDonutWithoutDirectedSchemes: mergeFcpDonut(
      a.byFcpDistributionDonutWithoutDirectedSchemes,
      b.byFcpDistributionDonutWithoutDirectedSchemes,
    ),
    byAssetsClassDistributionDonut: mergeAssetClassDonut(
      a.byAssetsClassDistributionDonut,
      b.byAssetsClassDistributionDonut,
    ),
    byAssetsClassDistributionDonutWithoutDirectedSchemes: mergeAssetClassDonut(
      a.byAssetsClassDistributionDonutWithoutDirectedSchemes,
      b.byAssetsClassDistributionDonutWithoutDirectedSchemes,
    ),
  });

/** The plans that are in one list only, then those in both, summed. */
function mergeProducts(first: ProductVm[], second: ProductVm[]): ProductVm[] {
  // Grouping by id and then splitting by group size moves shared plans to the end: A, B merged
  // with B, C gives A, C, B.
  const [single, repeated] = partition(
    [...ObjectUtils.groupBy([...first, ...second], ({ id }) => id).values()],
    (group) => group.length === 1,
  );
  return [...single.flat(), ...repeated.map((group) => group.reduce(mergeProduct))];
}

function mergeProduct(a: ProductVm, b: ProductVm): ProductVm {
  // The spread makes a new plan, so the assignments below do not reach `a`. Compartments are
  // joined and not merged, so one type may then come twice.
  const plan = { ...a, compartments: [...a.compartments, ...b.compartments] };
  for (const key of PLAN_AMOUNTS) plan[key] = AmountHelper.sum2Amounts(a[key], b[key]);
  return plan;
}

/**
 * Gains are left out, because the donut merge keeps those of its first line while `groupByFcp`
 * adds them.
 */
const sums = (a: FundByFcp, b: FundByFcp) => ({
  amount: add(a.amount, b.amount),
  shares: add(a.shares, b.shares),
});

/** A fund that comes twice is described by its later line. */
const groupByFcp = (lines: FundByFcp[]): FundByFcp[] =>
  mergeBy(
    lines,
    ({ id }) => id,
    (a, b) => ({ ...b, ...sums(a, b), gainOrLoss: add(a.gainOrLoss, b.gainOrLoss) }),
  );

/**
 * The title is part of the key, so lines of one fund under two titles stay separate slices.
 */
const mergeFcpDonut = (first: List<FundByFcp>, second: List<FundByFcp>): FundByFcp[] =>
  mergeBy(
    [...(first ?? []), ...(second ?? [])],
    ({ id, title }) => `${id} ${title}`,
    (a, b) => ({ ...a, ...sums(a, b) }),
  );

/**
 * A fund found on both sides is named once: `[1]` and `[1]` give `[1]`, while the amounts are
 * still added.
 */
const mergeAssetClassDonut = (
  first: List<FundByAssetsClass>,
  second: List<FundByAssetsClass>,
): FundByAssetsClass[] =>
  mergeBy(
    [...(first ?? []), ...(second ?? [])],
    ({ assetsClass }) => assetsClass,
    (a, b) => ({ ...a, amount: add(a.amount, b.amount), fundIds: uniq([...a.fundIds, ...b.fundIds]) }),
  );
