import type { ProductAmounts, Products } from '../models/saving';
import { AmountHelper } from './amount-helper';

/** The keeper's own sum or, where it is left out, that of the plans. Undefined when nobody says an amount. */
export const totalOfProducts = (
  { additionalInformation, items }: Pick<Products, 'additionalInformation' | 'items'>,
  key: keyof ProductAmounts = 'total',
): number | undefined =>
  additionalInformation?.globalAmounts?.[key]?.value ??
  AmountHelper.sumAmount(...items.map(({ amounts }) => amounts?.[key]))?.value ??
  undefined;
