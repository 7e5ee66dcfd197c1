import { uniq } from 'es-toolkit';

/** One group per product code, in order of first appearance. */
export const groupByCode = <T extends { productCode: string }>(products: readonly T[]): T[][] =>
  uniq(products.map(({ productCode }) => productCode)).map((code) =>
    products.filter(({ productCode }) => productCode === code),
  );
