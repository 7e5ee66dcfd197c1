/*
 * Condenses the products answer into totals, a split by location, a date and the families of the
 * internal plans. The overall figures come from the whole answer, the split from its items.
 */
import { maxBy } from 'es-toolkit';
import { DateHelper } from '@core/helpers/date-helper';
import { totalOfProducts } from '@core/helpers/total-of-products';
import type { ProductRecord, Products } from '@core/models/saving';
import { SavingFamily } from '@core/models/saving-values';
import type { SavingFamilyProducts, SavingProductsDetail } from '../models/outside-savings';
import { groupsOf, isInternal, isOutside, sumOfAmounts } from './product-groups';

export class SavingFactory {
  static buildDetail(answer: Products): SavingProductsDetail {
    const { items } = answer;
    const internal = items.filter(isInternal);
    const outside = items.filter(isOutside);
    // Plans without a date are skipped; the latest remaining one is used, and none leaves the date
    // undefined.
    const dates = items.flatMap(({ date }) => (date ? [DateHelper.createDate(date)] : []));
    return {
      total: totalOfProducts(answer),
      gainsOrLoss: totalOfProducts(answer, 'gainsOrLosses'),
      hasExternalProducts: internal.length < items.length,
      internalAmount: internal.length ? sumOfAmounts(internal) : undefined,
      externalAmount: outside.length ? sumOfAmounts(outside) : undefined,
      estimatedDate: maxBy(dates, (date) => date.valueOf()),
      families: internal.length ? buildFamilies(internal) : undefined,
    };
  }
}

/**
 * A family code outside `SavingFamily` leaves `family` undefined but keeps its plans. Codes are
 * listed once per plan, so two plans with the same code repeat it.
 */
const buildFamilies = (items: ProductRecord[]): SavingFamilyProducts[] =>
  groupsOf(items, ({ family }) => family?.code).map((group) => ({
    family: Object.values(SavingFamily).find((family) => family === group[0].family?.code),
    displayableProductCodes: group.map(({ displayableCode }) => displayableCode),
  }));
