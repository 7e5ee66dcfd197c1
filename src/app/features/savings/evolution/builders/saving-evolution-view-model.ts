/*
 * Builds the chart's data from dated savings records and account movements. Records outside the
 * window are dropped, each remaining one becomes a point with its total, its amounts per plan and
 * its labelled movements, and the points are then split into bands by age. The plan codes for the
 * filter are gathered from the same records. The band of a point depends on the current time, so
 * the result is only right for the moment it was built.
 */
import { Injectable } from '@angular/core';
import { partition, sortBy, uniq } from 'es-toolkit';
import { AmountHelper } from '@core/helpers/amount-helper';
import { DateHelper } from '@core/helpers/date-helper';
import { ObjectUtils } from '@core/helpers/object-utils';
import type { MovementsOfDay, SavingsEvolutionPoint } from '@core/models/saving';
import { ProductHelper } from '@widgets/savings/product-helper';
import type { List, Maybe } from '../../builders/plans';
import type { ProductVm, SavingsVm } from '../../models/savings';
import type {
  SavingEvolutionDetail,
  SavingEvolutionMovement,
  SavingEvolutionPoint,
} from '../models/saving-evolution';
import { DateRangeHelper } from './date-range-helper';
import { getMovementLabel } from './movement-label';

/**
 * Shared with `EvolutionView`, whose earliest date is derived from the same number, so that the
 * date picker and the points kept here cover the same months.
 */
export const MONTHS_SHOWN = 61;

const { PEE, PEI, PEG, PEAG, PER, RSP } = ProductHelper;
const COMPANY_PLANS: readonly string[] = [PEE, PEI, PEG, PEAG];

type Plan = Pick<ProductVm, 'code'>;
type ProductSavings = NonNullable<SavingsEvolutionPoint['savingsPerProduct']>[number];

/** Turns the keeper's history and account movements into the points of the chart. */
@Injectable({ providedIn: 'root' })
export class SavingEvolutionViewModel {
  buildSavingEvolution(
    saving: Maybe<SavingsVm>,
    items: List<SavingsEvolutionPoint>,
    products: List<Plan> = saving?.items,
    movementGroups?: List<MovementsOfDay>,
  ): SavingEvolutionDetail | undefined {
    // Without records, a saving with at least one product still gives a result, with five-year to
    // start-of-year bands that are all empty.
    if (!items && (!saving || !products?.length)) return undefined;
    const plans = withBlockedAccount(products ?? []);
    // Judged on the saving's own items, not on `products`, which a caller may pass separately.
    const isMonoProduct = ProductHelper.isMonoProduct(saving?.items);
    // Indexed once: five years of daily values would else search all groups for each of their points.
    const groupsByDay = ObjectUtils.groupBy(movementGroups ?? [], ({ date }) => +DateHelper.createDate(date));

    const records = (items ?? []).filter(isInWindow());
    const points = records.map(
      ({ valueDate, savingsAmount, savingsPerProduct = [] }): SavingEvolutionPoint => {
        // Group keys and point dates both come from `createDate` and are compared as timestamps,
        // so a group is found only if the two give the very same instant.
        const date = DateHelper.createDate(valueDate);
        const movements = this.buildAccountMovements({ date }, groupsByDay.get(+date), plans);
        // No `products` map here: the charts then use `total` whatever plan code is chosen.
        if (isMonoProduct) return { date, movements, total: savingsAmount };
        return {
          date,
          movements,
          total: savingsPerProduct.length
            ? AmountHelper.sum(savingsPerProduct.map((entry) => entry.savingsAmount))
            : savingsAmount,
          products: amountsByCode(savingsPerProduct),
        };
      },
    );
    // With a single product, only the first entry of each record supplies a code.
    const codes = records.flatMap(({ savingsPerProduct = [] }) =>
      savingsPerProduct.slice(0, isMonoProduct ? 1 : undefined).map(codeOf),
    );
    // `partition` returns the matching codes first, hence retirement before enterprise.
    const [retirementProducts, enterpriseProducts] = partition(uniq(codes), (code) => code.startsWith(PER));
    // Sorting before grouping leaves each band in date order. A band holds only the points that no
    // shorter period already holds.
    const bands = ObjectUtils.groupBy(byDate(points), ({ date }) => DateRangeHelper.getKeyInterval(date));
    return {
      series: Object.values(DateRangeHelper.instance).map((rangeKey) => ({
        rangeKey,
        points: bands.get(rangeKey) ?? [],
      })),
      enterpriseProducts,
      retirementProducts,
    };
  }

  /** Those of the point's day that have a label and belong to one of the plans, the lowest amount first. */
  buildAccountMovements(
    { date }: Pick<SavingEvolutionPoint, 'date'>,
    movementGroups: List<MovementsOfDay>,
    products: readonly Plan[],
  ): SavingEvolutionMovement[] | undefined {
    // `buildSavingEvolution` passes only the groups of this day, but the date is compared again so
    // that the method also works on an unfiltered list.
    const group = movementGroups?.find((candidate) => date.isSame(DateHelper.createDate(candidate.date)));
    if (!group) return undefined;
    const movements = (group.accountMovements ?? []).flatMap((movement): SavingEvolutionMovement[] => {
      const { product, amount, natureCode, originFamily, requestingDate, regularized } = movement;
      // `getMovementLabel` gives no label without a boolean, so a missing flag counts as an
      // ordinary movement.
      const label = getMovementLabel({ ...movement, regularized: regularized ?? false });
      if (!label || !product || !amount || !products.some(({ code }) => code === product.productCode))
        return [];
      // The requesting date is kept for this one combination; other movements leave it undefined,
      // and the chart then shows no second date.
      const wasRequested = natureCode === 'VER' && originFamily === 'VVO' && requestingDate;
      return [
        {
          label,
          date,
          value: amount.value ?? 0,
          productCode: product.productCode,
          displayableProductCode: product.displayableProductCode,
          requestingDate: wasRequested ? DateHelper.createDate(requestingDate) : undefined,
        },
      ];
    });
    return sortBy(movements, ['value']);
  }
}

/**
 * Copies first, because `sort` reorders the array it is called on.
 */
export const byDate = (points: readonly SavingEvolutionPoint[]): SavingEvolutionPoint[] =>
  [...points].sort((a, b) => +a.date - +b.date);

/**
 * `||` rather than `??`, so that an empty displayable code also falls back to the product code.
 */
const codeOf = (entry: ProductSavings): string => entry.displayableProductCode || entry.productCode;

/** Several products can be shown under one code. */
const amountsByCode = (entries: readonly ProductSavings[]): Map<string, number> =>
  new Map(
    Array.from(ObjectUtils.groupBy(entries, codeOf), ([code, products]) => [
      code,
      AmountHelper.sum(products.map(({ savingsAmount }) => savingsAmount)),
    ]),
  );

/** Beside a company plan, the movements of a blocked account count even when the savings list none. */
const withBlockedAccount = (plans: readonly Plan[]): readonly Plan[] =>
  plans.some(({ code }) => COMPANY_PLANS.includes(code)) ? [...plans, { code: RSP }] : plans;

/**
 * Reads the clock once for the whole filter. In mid-June 2024 the window runs from 1 May 2019 to
 * the end of June 2024: 61 months back, then to the start of that month.
 */
function isInWindow(): (record: SavingsEvolutionPoint) => boolean {
  const now = DateHelper.createDate();
  const first = +now.subtract(MONTHS_SHOWN, 'month').startOf('month');
  const last = +now.endOf('month');
  return ({ valueDate }) => {
    // A record without a date becomes `NaN`, which fails both comparisons and is dropped, instead
    // of being dated now.
    const time = valueDate ? +DateHelper.createDate(valueDate) : NaN;
    return time >= first && time <= last;
  };
}
