/*
 * Defines the traces of the two account transfer pages and builds the data for loading the second,
 * whose name depends on the chosen families.
 */
import type { AnalyticsData } from '../trace';
import { at, click, page, traceTable, view } from '../trace-table';

const PLACE = at('vos operations', 'je gere', 'transfert de compte');

export const AccountConsolidationTraces = traceTable({
  ...page(PLACE, 'transfert de compte entrant', {
    ACCOUNT_CONSOLIDATION_EMITTER_PAGE_LOAD: view('consultation'),
  }),
  ...page(PLACE, '01_transfert ${products}', {
    ACCOUNT_CONSOLIDATION_RECEIVER_PAGE_LOAD: view('gestion'),
    ACCOUNT_CONSOLIDATION_RECEIVER_DOWNLOAD_DOCUMENT: click('download', 'telecharger - ${documentLabel}'),
  }),
});

export type AccountConsolidationTraceKey = keyof typeof AccountConsolidationTraces;

/** The second page is named after the chosen product families. */
export function createConsolidationReceiverData(families: readonly string[]): AnalyticsData {
  const data = AccountConsolidationTraces.ACCOUNT_CONSOLIDATION_RECEIVER_PAGE_LOAD;
  // Copies both levels, so that the shared table entry keeps its placeholder. `['PEE', 'PERCO']`
  // gives `01_transfert PEE, PERCO`; an empty list leaves only the prefix.
  return { ...data, page: { ...data.page, pageName: `01_transfert ${families.join(', ')}` } };
}
