/*
 * Paths of the advice pages, relative under the plain key and complete under the `_FULL` one. A
 * key need not mirror its path: `ARBITRATION` is `arbitration-profile`, so `ARBITRATION_FULL` is
 * `advice/arbitration-profile`.
 */
import { fullPaths } from './full-paths';

export const AdviceRoute = {
  ROOT: 'advice',
  ...fullPaths('advice', '_FULL', {
    DEFINE_PROFILE: 'define-profile',
    CONSENT: 'consent',
    QUESTIONNAIRE: 'questionnaire',
    COMPLETED_PROFILE: 'completed-profile',
    DASHBOARD: 'dashboard',
    ARBITRATION: 'arbitration-profile',
    ARBITRATION_ENDING: 'arbitration-ending',
    ADVISABLE_PRODUCT_DASHBOARD: 'advisable-product-dashboard',
    ADVISABLE_PRODUCT_PROJECT: 'advisable-product-project',
    ADVISABLE_PRODUCT_COMPLETED_PROJECT: 'advisable-product-completed-project',
  }),
} as const;
