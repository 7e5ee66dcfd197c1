/*
 * Converts the products answer into a view model: summed amounts, the items and a flag for plans
 * held outside. The currency is read once from the global total and attached to each sum, with no
 * conversion between plans.
 */
import { omit } from 'es-toolkit';
import type { ProductAmounts, ProductRecord, Products } from '@core/models/saving';
import type { ProductsAmounts, ProductsItemVm, ProductsVm } from '../models/products';
import { isInternal, isOutside, sumOfAmounts } from './product-groups';

export class ProductsFactory {
  /** `internalOnly` bears on the sums; the items are always all. */
  static buildProducts(answer: Products, internalOnly = false): ProductsVm {
    const currencyCode = answer.additionalInformation?.globalAmounts?.total?.currencyCode;
    return {
      amounts: ProductsFactory.computeAmounts(answer, internalOnly, currencyCode),
      items: answer.items.map(buildItem),
      hasAggregatedSaving: answer.items.some(isOutside),
    };
  }

  static computeAmounts(
    { items }: Pick<Products, 'items'>,
    internalOnly: boolean,
    currencyCode?: string,
  ): ProductsAmounts {
    // With plans of 100 internal, 40 outside and 10 of unstated location, the total is 150, or 100
    // when only internal ones count.
    const counted = internalOnly ? items.filter(isInternal) : items;
    const sum = (key: keyof ProductAmounts) => ({ value: sumOfAmounts(counted, key), currencyCode });
    return {
      total: sum('total'),
      lockedIn: sum('lockedIn'),
      beingTransferred: sum('beingTransferred'),
      available: sum('available'),
      gainsOrLosses: sum('gainsOrLosses'),
      taxes: sum('taxes'),
      afterTaxesContributions: sum('afterTaxesContributions'),
    };
  }

  static createEmptyAmounts(currencyCode?: string): ProductsAmounts {
    // Summing an empty list gives the same set of keys as a real answer.
    return ProductsFactory.computeAmounts({ items: [] }, false, currencyCode);
  }
}

function buildItem(item: ProductRecord): ProductsItemVm {
  const code = item.accountManagerCompany?.code;
  // A plan without a manager code doesn't count as insured; a code other than 'KVO' does.
  return { ...omit(item, ['displayableLabel', 'family']), isInsuranceProduct: !!code && code !== 'KVO' };
}
