/*
 * Paths of the operation under `operations/transferable-day-interrogation`. Its complete paths end
 * in `_LINK`, not `_FULL`: `CET_RECAP_LINK` is `operations/transferable-day-interrogation/recap`.
 */
import { fullPaths } from './full-paths';

export const CetRoute = {
  ROOT: 'operations/transferable-day-interrogation',
  ...fullPaths('operations/transferable-day-interrogation', '_LINK', {
    CET_HOME_DESCRIPTION: 'description',
    CET_PRODUCTS: 'products',
    CET_OPTIONS: 'options',
    CET_DIRECTED_SCHEME: 'directed-scheme',
    CET_RECAP: 'recap',
    CET_END: 'end',
  }),
} as const;
