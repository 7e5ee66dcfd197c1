/*
 * Paths of the investment pages; `HOME_FULL` is `operations/investments/home`.
 */
import { fullPaths } from './full-paths';

export const InvestmentsRoute = {
  ROOT: 'operations/investments',
  ...fullPaths('operations/investments', '_FULL', {
    DETAIL: 'detail',
    HOME: 'home',
    RECURRING: 'recurring',
  }),
} as const;
