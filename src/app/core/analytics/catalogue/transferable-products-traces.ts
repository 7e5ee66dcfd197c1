import { mapValues } from 'es-toolkit/object';
import { at, click, inApplication, page, traceTable, view } from '../trace-table';

const PLACE = at('vos operations', 'je gere', 'modifier mes placements');

export const TransferableProductsTraces = traceTable(
  mapValues(
    {
      ...page(PLACE, 'modifier-mes-placements_01_home', {
        TRANSFERABLE_PRODUCTS_HOME_LOAD: view('operation'),
        TRANSFERABLE_PRODUCTS_ROBO_ADVISOR_CLICK_ACTION: click(
          'navigation',
          'j_obtiens_un_conseil_personalise',
        ),
        TRANSFERABLE_PRODUCTS_ZOLWEN_QUESTION_CLICK_ACTION: click('exit', 'question_zolwen_-_${question}'),
      }),
      ...page(PLACE, 'modifier-mes-placements_02_selection_produit', {
        TRANSFERABLE_PRODUCTS_ISSUING_PRODUCT_LOAD: view('operation'),
        TRANSFERABLE_PRODUCTS_AVAILABILITY_FILTER_CLICK_ACTION: click('action', 'Date_de_disponibilite'),
      }),
      ...page(PLACE, 'modifier-mes-placements_03_repartition_produit', {
        TRANSFERABLE_PRODUCTS_PRODUCT_CHOICE_LOAD: view('operation'),
      }),
      ...page(PLACE, 'modifier-mes-placements_04_repartition_fonds', {
        TRANSFERABLE_PRODUCTS_FUND_CHOICE_LOAD: view('operation'),
      }),
      ...page(PLACE, 'modifier-mes-placements_05_recap', {
        TRANSFERABLE_PRODUCTS_SYNTHESIS_LOAD: view('operation'),
        TRANSFERABLE_PRODUCTS_DELETE_POPIN_CLICK_ACTION: click('navigation', 'confirmer suppression'),
      }),
      ...page(PLACE, 'modifier-mes-placements_06_felicitation', {
        TRANSFERABLE_PRODUCTS_ENDING_LOAD: view('confirmation'),
      }),
    },
    inApplication,
  ),
);

export type TransferableProductsTraceKey = keyof typeof TransferableProductsTraces;
