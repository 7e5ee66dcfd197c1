import { valueSet } from '@core/models/value-set';

/** For `ApiProvider.isPending`. The creation of a project has the empty key. */
export const AdvicePendingKey = valueSet(
  'loadCurrentProject',
  'createProfitSharingAdvice',
  'updateProfitSharingAdvice',
  'createProfitSharingAdvisedOrders',
);
