/*
 * Paths of the reblocking pages. `ROOT` is only the last segment of their common prefix:
 * `END_FULL` is `operations/investments/reblocking/end`, which `ROOT` plus `END` would not give.
 */
import { fullPaths } from './full-paths';

export const ReblockingRoute = {
  ROOT: 'reblocking',
  ...fullPaths('operations/investments/reblocking', '_FULL', {
    ISSUING: 'issuing',
    ISSUING_PRODUCT: 'issuing/product',
    RECEIVING: 'receiving',
    RECEIVING_OPTIONS: 'receiving/options',
    DIRECTED_SCHEME: 'directed-scheme',
    DEDUCTIBILITY: 'deductibility',
    SYNTHESIS: 'synthesis',
    END: 'end',
  }),
} as const;
