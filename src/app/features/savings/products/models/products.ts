import type { Amount } from '@core/models/common';
import type { ProductAmounts, ProductRecord } from '@core/models/saving';

/** The products route: every plan with its amounts alone. */
export interface ProductsVm {
  amounts: ProductsAmounts;
  items: ProductsItemVm[];
  /** One of the plans is held outside the keeper. */
  hasAggregatedSaving: boolean;
}

export type ProductsAmounts = Record<keyof ProductAmounts, Amount & { value: number }>;

export interface ProductsItemVm extends Omit<ProductRecord, 'displayableLabel' | 'family'> {
  isInsuranceProduct: boolean;
}
