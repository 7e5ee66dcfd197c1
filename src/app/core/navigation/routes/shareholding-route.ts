/*
 * Paths of shareholding; `OPERATION_FULL` is `shareholding/operation`.
 */
import { fullPaths } from './full-paths';

export const ShareholdingRoute = {
  ROOT: 'shareholding',
  ...fullPaths('shareholding', '_FULL', {
    OPERATION: 'operation',
  }),
} as const;
