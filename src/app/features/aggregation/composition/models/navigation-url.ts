import type { ValueOf } from '@core/models/value-set';

/** Where links of the composition lead; the page that shows a link opens it. */
export const NavigationUrl = {
  AGGREGATOR_AVAILABILITY: 'availability/aggregator',
  SAVING_DETAIL: 'saving-detail',
  FUND_SYNTHESIS: 'fund-synthesis',
  TRANSFERABLE_PRODUCTS: 'operations/transferable-products/home',
  AGGREGATOR_SAVING_DETAIL: 'aggregator/aggregated-saving',
  AGGREGATOR_EMPTY_STATE: 'aggregator/empty-state',
  AGGREGATOR_ACCOUNT_MANAGER: 'aggregator/account-manager',
} as const;
export type NavigationUrl = ValueOf<typeof NavigationUrl>;
