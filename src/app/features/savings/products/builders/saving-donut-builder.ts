/*
 * Cuts the plans into donut entries by product or by account manager. Both ways choose their plans
 * through `itemsOf` and sum them through `slice`; products keep the order of the screens, managers
 * are sorted by label.
 */
import type { ProductRecord, Products } from '@core/models/saving';
import type { SavingDonutEntry } from '../models/outside-savings';
import { Group, groupsByProduct, groupsOf, isOutside, sumOfAmounts } from './product-groups';

/** Without a plan there is no donut, not an empty one. */
export class SavingDonutBuilder {
  static buildSavingByProductDonut(answer: Products, outsideOnly = false): SavingDonutEntry[] | undefined {
    const items = itemsOf(answer, outsideOnly);
    if (!items.length) return undefined;
    return groupsByProduct(items, (item) => item.displayableCode).map((group) =>
      slice(group[0].displayableCode, group),
    );
  }

  static buildSavingByAccountManagerDonut(
    answer: Products,
    outsideOnly = false,
  ): SavingDonutEntry[] | undefined {
    const items = itemsOf(answer, outsideOnly);
    if (!items.length) return undefined;
    // Plans without a manager code share one group. The sort works in place, but on the new array
    // from `map`, so the answer is untouched.
    return groupsOf(items, (item) => item.accountManagerCompany?.code)
      .map(managerSlice)
      .sort((a, b) => a.label.localeCompare(b.label));
  }
}

const itemsOf = ({ items }: Products, outsideOnly: boolean) =>
  outsideOnly ? items.filter(isOutside) : items;

const slice = (label: string, items: ProductRecord[]): SavingDonutEntry => ({
  type: 'simple',
  label,
  value: sumOfAmounts(items),
});

function managerSlice(items: Group<ProductRecord>): SavingDonutEntry {
  const whole = slice(items[0].accountManagerCompany?.label ?? '', items);
  const details = groupsOf(items, (item) => item.companyLabel).map((group) =>
    slice(group[0].companyLabel ?? '', group),
  );
  // Details are added only when they divide the slice: companies with 300 and 200 give a detailed
  // 500, a single company a simple one.
  return details.length > 1 ? { ...whole, type: 'detailed', details } : whole;
}
