/*
 * Holds the analytics entries of the reinvestment journey, from the choice of the issuing fund to
 * the validation, and completes two of them at run time. Most entries can be used as they stand;
 * the page that splits the amount needs the name of a plan, and the final page needs the answer to
 * the tax question. Both functions build new objects from the shared table.
 */
import type { TaxDeductibility } from '../../models/payment-values';
import type { AnalyticsData } from '../trace';
import { at, click, page, traceTable, view } from '../trace-table';

const PLACE = at('vos operations', 'mes versements', 'reinvestissement');
const LOAD = view('operation');
const DELETE = click('navigation', 'supprimer mon operation');
const FOLLOW = click('navigation', 'voir le suivi de mon operation');

/**
 * The pages are spread into one object, so a key used twice would silently keep only its last
 * entry.
 */
export const ReblockingTraces = traceTable({
  ...page(PLACE, '01_saisie du produit et du fonds emetteur', {
    ISSUING_PAGE_LOAD: LOAD,
    ISSUING_DEMAND_DELETE_CLICK_ACTION: DELETE,
    ISSUING_DEMAND_HISTORY_CLICK_ACTION: FOLLOW,
  }),
  ...page(PLACE, '01_saisie du produit emetteur', {
    ISSUING_MOBILE_PAGE_LOAD: LOAD,
    ISSUING_MOBILE_DEMAND_DELETE_CLICK_ACTION: DELETE,
    ISSUING_MOBILE_DEMAND_HISTORY_CLICK_ACTION: FOLLOW,
  }),
  ...page(PLACE, '01_saisie du fonds emetteur', { ISSUING_MOBILE_OPTIONS_PAGE_LOAD: LOAD }),
  ...page(PLACE, '02_repartition vers fonds recepteur', { RECEIVING_PAGE_LOAD: LOAD }),
  ...page(PLACE, '02.1_choix repartition sur', { RECEIVING_OPTIONS_PAGE_LOAD: LOAD }),
  ...page(PLACE, '02.2_ choix deductibilite', {
    DEDUCTIBILITY_PAGE_LOAD: LOAD,
    DEDUCTIBILITY_SIMULATOR_CLICK_ACTION: click('navigation', 'estimez votre economie d impots'),
  }),
  ...page(PLACE, '03_recapitulatif reinvestissement', { SYNTHESIS_PAGE_LOAD: LOAD }),
  ...page(PLACE, '03_ popin supprimer mon reinvestissement', {
    SYNTHESIS_DELETE_POPIN_LOAD: LOAD,
    SYNTHESIS_DELETE_CLICK_ACTION: click('navigation', 'supprimer mon reinvestissement'),
  }),
  ...page(PLACE, '04_validation reinvestissement', { END_PAGE_LOAD: LOAD }),
});

/**
 * Derived from the table, so a new entry extends the type without a separate list of codes.
 */
export type ReblockingTraceKey = keyof typeof ReblockingTraces;

/** The page name ends with the plan that is being filled in. */
export function receivingOptionsTrace(productLabel = ''): AnalyticsData {
  const entry = ReblockingTraces.RECEIVING_OPTIONS_PAGE_LOAD;
  // Both the entry and its page are copied. Writing to the shared entry instead would add one more
  // label to the name at each call. With 'X', the name ends in 'choix repartition sur X'.
  return { ...entry, page: { ...entry.page, pageName: `${entry.page?.pageName} ${productLabel}` } };
}

/** The reports count any answer to the tax question as deductible, NONE included. */
export const reblockingEndTrace = (answer: TaxDeductibility | null): AnalyticsData => ({
  ...ReblockingTraces.END_PAGE_LOAD,
  choix_versements_deductibles: answer ? 'event 205' : null,
  choix_versements_non_deductibles: answer ? null : 'event 206',
});
