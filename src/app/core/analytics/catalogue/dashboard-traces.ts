/*
 * Describes the views and clicks of the home page and the pages next to it, and builds traces from
 * them. The builder looks a code up in the single web table and passes the caller's parameters
 * along for the placeholders in the labels.
 */
import { ValueOf, valueSet } from '../../models/value-set';
import type { Trace, TraceParams } from '../trace';
import { at, click, createTableTrace, page, traceTable, view } from '../trace-table';

export const DashboardTraceCode = valueSet(
  'DASHBOARD_TIMELINE',
  'DASHBOARD_GDPR_LOAD',
  'DASHBOARD_GDPR_CLICK',
  'DASHBOARD_PAGE_LOAD',
  'DASHBOARD_SAVING_DETAIL_CLICK',
  'DASHBOARD_AGGREGATOR_SAVING_DETAIL_CLICK',
  'DASHBOARD_AGGREGATOR_DONUT_FILTER_CLICK',
  'DASHBOARD_OPERATION_DETAIL_CLICK',
  'DASHBOARD_ALL_INFORMATIONS_CLICK',
  'DASHBOARD_ALL_INFORMATIONS_LOAD',
  'DASHBOARD_ALL_INFORMATIONS_INFORMATION_CLICK',
  'DASHBOARD_INFORMATION_CLICK',
  'DASHBOARD_HAVE_SECURITY_NUMBER_CLICK',
  'DASHBOARD_OPERATION_CARRY_OUT_CLICK',
  'DASHBOARD_VOTE_LOAD',
  'DASHBOARD_VOTE_CLICK',
  'DASHBOARD_RESPONSE_OPERATION',
  'DASHBOARD_ACTION_STICKER_CLICK',
  'DASHBOARD_NEWS_CLICK',
);
export type DashboardTraceCode = ValueOf<typeof DashboardTraceCode>;

/**
 * Sets one page field and one event field by name, where `at` takes the parts of a place in order.
 * Two pages below share it, for their clicks.
 */
const DASHBOARD = { page_site_section: 'accueil', event_categorie: 'tableau de bord' };

/**
 * The page name `accueil` occurs under two places: the page load and the timeline click use
 * `at('accueil')`, the other clicks `DASHBOARD`. Moving an entry from one to the other changes the
 * category it is reported under.
 */
export const DashboardWebTraces = traceTable(
  page(at('accueil'), 'accueil', {
    DASHBOARD_TIMELINE: click('navigation', 'suivi ${operationNature}'),
    DASHBOARD_PAGE_LOAD: view('home'),
  }),
  page(at('accueil', 'premiere connexion'), 'donnees personnelles', {
    DASHBOARD_GDPR_LOAD: view('consultation'),
    DASHBOARD_GDPR_CLICK: click('action', 'acceder a espace'),
  }),
  page(DASHBOARD, 'accueil', {
    DASHBOARD_SAVING_DETAIL_CLICK: click('navigation', 'votre epargne en detail'),
    DASHBOARD_AGGREGATOR_SAVING_DETAIL_CLICK: click('navigation', 'votre epargne consolidee en detail'),
    DASHBOARD_AGGREGATOR_DONUT_FILTER_CLICK: click('navigation', 'epargne consolidee - ${donutFilter}'),
    DASHBOARD_OPERATION_DETAIL_CLICK: click('navigation', 'detail des operations'),
    DASHBOARD_ALL_INFORMATIONS_CLICK: click('navigation', 'toutes les informations'),
    DASHBOARD_INFORMATION_CLICK: click('navigation', 'informations - ${newsTitle}'),
    DASHBOARD_HAVE_SECURITY_NUMBER_CLICK: click('navigation', 'j ai recu mon code securite'),
    DASHBOARD_RESPONSE_OPERATION: click('navigation', '${operationResponse}'),
    DASHBOARD_ACTION_STICKER_CLICK: click('exit', '${actionStickerName}'),
    DASHBOARD_NEWS_CLICK: click('navigation', 'actualite'),
    DASHBOARD_OPERATION_CARRY_OUT_CLICK: click('navigation', 'suivi operations - ${operationResponse}'),
  }),
  page(at('accueil'), 'toutes les informations', { DASHBOARD_ALL_INFORMATIONS_LOAD: view('consultation') }),
  page(DASHBOARD, 'toutes les informations', {
    DASHBOARD_ALL_INFORMATIONS_INFORMATION_CLICK: click('navigation', 'informations - ${newsTitle}'),
  }),
  page(at('accueil'), 'election conseil', { DASHBOARD_VOTE_LOAD: view('consultation') }),
  page({ page_site_section: 'accueil', event_categorie: 'election conseil' }, 'election conseil', {
    DASHBOARD_VOTE_CLICK: click('action', 'voter'),
  }),
);

/**
 * The property names must match the placeholders in the table, letter for letter, because the
 * labels refer to them only as text.
 */
export interface DashboardTraceParams extends TraceParams {
  operationNature?: string;
  /**
   * Used by the clicks on a single news item, both on the home page and in the full list.
   */
  newsTitle?: string;
  /**
   * Forms the whole label of `DASHBOARD_RESPONSE_OPERATION` but only the end of
   * `DASHBOARD_OPERATION_CARRY_OUT_CLICK`.
   */
  operationResponse?: string;
  actionStickerName?: string;
  /**
   * A filter named `actions` gives the label `epargne consolidee - actions`.
   */
  donutFilter?: string;
}

/** In the phone app, clicks use the web front's labels and views their own. */
export class DashboardTraceBuilder {
  /**
   * The platform argument is fixed to `false` and the mobile table is empty, so the web table
   * serves all callers. Codes whose labels have no placeholder need no `params`.
   */
  static createDashboardWebTrace(code: DashboardTraceCode, params?: DashboardTraceParams): Trace {
    return createTableTrace({ mobile: {}, web: DashboardWebTraces }, false, code, params);
  }
}
