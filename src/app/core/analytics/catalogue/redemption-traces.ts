/*
 * Describes the redemption journey for analytics, from its home page through the release reason,
 * the eligible savings and the entry of amounts to the confirmation, along with its popups and
 * error page. Some page names contain placeholders for the release chosen by the employee. Route
 * data for those pages goes through createRedemptionReleaseData, which fills them and gives up if
 * one remains, while the ending page gets an extra field about deductible payments. The other
 * entries need no value for their page name.
 */
import { ValueOf, valueSet } from '../../models/value-set';
import type { AnalyticsData } from '../trace';
import { TraceBuilder } from '../trace-builder';
import { at, click, page, traceTable, view } from '../trace-table';

/**
 * Every code listed here has an entry in RedemptionTraces, which createRedemptionReleaseData
 * relies on when it looks up any code of this type. A new code therefore needs its entry too.
 */
export const RedemptionTraceCode = valueSet(
  'REDEMPTION_HOME_LOAD',
  'REDEMPTION_EARLY_RELEASE_CHOICE_LOAD',
  'REDEMPTION_EARLY_RELEASE_REASON_CHOICE_LOAD',
  'REDEMPTION_EARLY_RELEASE_INFO_LOAD',
  'REDEMPTION_EARLY_RELEASE_INFO_VIDEO_CLICK',
  'REDEMPTION_EARLY_RELEASE_INFO_DOCUMENT_CLICK',
  'REDEMPTION_RELEASE_RECAP_LOAD',
  'REDEMPTION_INSURER_DOCUMENTS_LOAD',
  'REDEMPTION_ELIGIBLE_SAVINGS_LOAD',
  'REDEMPTION_ELIGIBLE_SAVINGS_RESULTS_LOAD',
  'REDEMPTION_CHOICE_LOAD',
  'REDEMPTION_MODE_CHOICE_LOAD',
  'REDEMPTION_SIMPLE_PLACE_LOAD',
  'REDEMPTION_DETAILED_LOAD',
  'REDEMPTION_DETAILED_PRODUCTS_CHOICE_LOAD',
  'REDEMPTION_FLOOR_VALUES_EXPLANATION_LOAD',
  'REDEMPTION_PJ_LOAD',
  'REDEMPTION_RECAP_LOAD',
  'REDEMPTION_ENDING_LOAD',
  'REDEMPTION_ABORD_DEMAND_POPUP_LOAD',
  'REDEMPTION_ABORD_DEMAND_POPUP_CONFIRM_CLICK',
  'REDEMPTION_ABORD_DEMAND_POPUP_CANCEL_CLICK',
  'REDEMPTION_DELETE_FLOOR_VALUE_POPUP_LOAD',
  'REDEMPTION_DELETE_FLOOR_VALUE_POPUP_CONFIRM_CLICK',
  'REDEMPTION_DELETE_FLOOR_VALUE_POPUP_CANCEL_CLICK',
  'REDEMPTION_IN_PROGRESS_DEMAND_LOAD',
  'REDEMPTION_IN_PROGRESS_DEMAND_DELETE_DEMAND_POPUP_LOAD',
  'REDEMPTION_IN_PROGRESS_DEMAND_DELETE_DEMAND_POPUP_CONFIRM_CLICK',
  'REDEMPTION_IN_PROGRESS_DEMAND_DELETE_DEMAND_POPUP_CANCEL_CLICK',
  'REDEMPTION_ERROR_LOAD',
);
export type RedemptionTraceCode = ValueOf<typeof RedemptionTraceCode>;

/**
 * Placement of all the pages of the journey except the error popup, which is reported under
 * 'erreur'.
 */
const REDEMPTION = at('vos operations', 'je percois', 'remboursement');

/**
 * Placeholders such as '${family}' are plain text in quotes, replaced only when a trace is
 * created, so their names must match the keys of the values given at that point. These differ
 * between neighbouring entries: on the release information sheet, the view and the document click
 * need a reason, whereas the video click needs a family. In the popup that deletes a demand in
 * progress, 'operation' is given to page and view() takes no argument, unlike the other views of
 * this table.
 */
export const RedemptionTraces = traceTable(
  page(REDEMPTION, 'remboursement', { REDEMPTION_HOME_LOAD: view('operation') }),
  page(REDEMPTION, '01.1_motif de deblocage - mon motif de deblocage', {
    REDEMPTION_EARLY_RELEASE_CHOICE_LOAD: view('operation'),
  }),
  page(REDEMPTION, '01.1_motif de deblocage - sous motif de deblocage - ${family}', {
    REDEMPTION_EARLY_RELEASE_REASON_CHOICE_LOAD: view('operation'),
  }),
  page(REDEMPTION, '01.1_motif de deblocage - fiche cas de deblocage - ${reason}', {
    REDEMPTION_EARLY_RELEASE_INFO_LOAD: view('operation'),
    REDEMPTION_EARLY_RELEASE_INFO_DOCUMENT_CLICK: click('download', 'telecharger - ${documentLabel}'),
  }),
  page(REDEMPTION, '01.1_motif de deblocage - fiche cas de deblocage - ${family}', {
    REDEMPTION_EARLY_RELEASE_INFO_VIDEO_CLICK: click('action', 'video [libelle cas deblocage]'),
  }),
  page(REDEMPTION, '01.2a_motif de deblocage - pieces justificatives kvo - ${family} : ${release}', {
    REDEMPTION_RELEASE_RECAP_LOAD: view('operation'),
  }),
  page(
    REDEMPTION,
    '01.2b_motif de deblocage - pieces justificatives autre gestionnaire - ${family} : ${release}',
    {
      REDEMPTION_INSURER_DOCUMENTS_LOAD: view('operation'),
    },
  ),
  page(REDEMPTION, '02.1_epargne eligible - estimation du montant eligible - ${family} : ${release}', {
    REDEMPTION_ELIGIBLE_SAVINGS_LOAD: view('operation'),
  }),
  page(REDEMPTION, '02.2_epargne eligible - montant eligible brut', {
    REDEMPTION_ELIGIBLE_SAVINGS_RESULTS_LOAD: view('operation'),
  }),
  page(REDEMPTION, '03.1_saisie - remboursement', { REDEMPTION_CHOICE_LOAD: view('operation') }),
  page(REDEMPTION, '03.2_saisie - choix mode de remboursement', {
    REDEMPTION_MODE_CHOICE_LOAD: view('operation'),
  }),
  page(REDEMPTION, '03.3a_saisie - mode simplifie', { REDEMPTION_SIMPLE_PLACE_LOAD: view('operation') }),
  page(REDEMPTION, '03.3b_saisie - mode detaille', { REDEMPTION_DETAILED_LOAD: view('operation') }),
  page(REDEMPTION, '03.3b_saisie - mode detaille produit', {
    REDEMPTION_DETAILED_PRODUCTS_CHOICE_LOAD: view('operation'),
  }),
  page(REDEMPTION, '03.3b_saisie - popin valeur de part plancher', {
    REDEMPTION_FLOOR_VALUES_EXPLANATION_LOAD: view('operation'),
  }),
  page(REDEMPTION, '03.4b_saisie - mes pieces justificatives autre gestionnaire', {
    REDEMPTION_PJ_LOAD: view('operation'),
  }),
  page(REDEMPTION, '04_recapitulatif - remboursement', { REDEMPTION_RECAP_LOAD: view('operation') }),
  page(REDEMPTION, '05_confirmation - remboursement', { REDEMPTION_ENDING_LOAD: view('operation') }),
  page(REDEMPTION, 'popin annuler ma demande', {
    REDEMPTION_ABORD_DEMAND_POPUP_LOAD: view('operation'),
    REDEMPTION_ABORD_DEMAND_POPUP_CONFIRM_CLICK: click('action', "j'annule ma demande de remboursement"),
    REDEMPTION_ABORD_DEMAND_POPUP_CANCEL_CLICK: click('action', 'je conserve ma demande de remboursement'),
  }),
  page(REDEMPTION, 'popin supprimer une valeur de part plancher', {
    REDEMPTION_DELETE_FLOOR_VALUE_POPUP_LOAD: view('operation'),
    REDEMPTION_DELETE_FLOOR_VALUE_POPUP_CONFIRM_CLICK: click(
      'action',
      'je supprime ma demande de part plancher',
    ),
    REDEMPTION_DELETE_FLOOR_VALUE_POPUP_CANCEL_CLICK: click(
      'action',
      'je conserve ma demande de part plancher',
    ),
  }),
  page(REDEMPTION, 'remboursement demande en cours', {
    REDEMPTION_IN_PROGRESS_DEMAND_LOAD: view('operation'),
  }),
  page(REDEMPTION, 'popin supprimer ma demande', 'operation', {
    REDEMPTION_IN_PROGRESS_DEMAND_DELETE_DEMAND_POPUP_LOAD: view(),
    REDEMPTION_IN_PROGRESS_DEMAND_DELETE_DEMAND_POPUP_CONFIRM_CLICK: click(
      'action',
      'supprimer demande de remboursement',
    ),
    REDEMPTION_IN_PROGRESS_DEMAND_DELETE_DEMAND_POPUP_CANCEL_CLICK: click(
      'action',
      'conserver demande de remboursement',
    ),
  }),
  page(at('erreur'), 'popup', { REDEMPTION_ERROR_LOAD: view('erreur') }),
);

/** For routes whose page is named after the early release that the employee has chosen; nothing before the choice. */
export const createRedemptionReleaseData = (
  code: RedemptionTraceCode,
  chosen: { family?: string; release?: string },
): AnalyticsData | undefined => {
  // Wraps the raw entry in the shape that createTrace expects, so that the usual replacement of
  // placeholders can be reused for route data.
  const definition = { analyticsData: RedemptionTraces[code] };
  // No channel is given, since only the analytics data is kept from the resulting trace.
  const { analyticsData } = TraceBuilder.createTrace(definition, undefined, chosen);
  // A '${' still in the page name means that a value was missing, so nothing is returned rather
  // than a page reported with a raw placeholder. For a name ending in '${family} : ${release}', a
  // family alone is not enough: '${release}' remains and the result is undefined. The same goes
  // for a name with '${reason}', as chosen has no such value. A name without placeholders passes
  // whatever was chosen. Only the page name is tested, not the labels of clicks.
  return analyticsData?.page?.pageName?.includes('${') ? undefined : analyticsData;
};

/** The end of the journey also tells whether payments deducted from the taxes were left out. */
export const createRedemptionEndingData = (excludesDeductiblePayments: boolean): AnalyticsData => ({
  ...RedemptionTraces.REDEMPTION_ENDING_LOAD,
  ...(excludesDeductiblePayments
    ? { exclure_versements_deductibles: 'event203' }
    : { inclure_versements_deductibles: 'event204' }),
});
