/*
 * Groups products by `productCode`, one inner array for each distinct code.
 */
import { ObjectUtils } from '@core/helpers/object-utils';

export const groupByCode = <T extends { productCode: string }>(products: readonly T[]): T[][] => [
  ...ObjectUtils.groupBy(products, ({ productCode }) => productCode).values(),
];
