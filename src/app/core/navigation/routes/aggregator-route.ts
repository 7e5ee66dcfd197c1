/*
 * Paths of the aggregator pages; `SAVING_DETAIL_FULL` joins root and child into
 * `aggregator/aggregated-saving`.
 */
import { fullPaths } from './full-paths';

export const AggregatorRoute = {
  ROOT: 'aggregator',
  ...fullPaths('aggregator', '_FULL', {
    SAVING_DETAIL: 'aggregated-saving',
    PRODUCT_COMPANIES: 'aggregated-product-companies',
    COMPANY_PRODUCT_COMPOSITION: 'aggregated-company-product-composition',
  }),
} as const;
