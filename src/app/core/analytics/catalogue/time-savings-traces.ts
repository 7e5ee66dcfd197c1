import { ValueOf, valueSet } from '../../models/value-set';
import type { Trace, TraceParams } from '../trace';
import { at, click, createTableTrace, page, traceTable, view } from '../trace-table';

export const CetTraceCode = valueSet(
  'CET_HOME_LOAD',
  'CET_HOME_DETAILS_ACTION',
  'CET_HOME_DESCRIPTION_LOAD',
  'CET_PRODUCTS_LOAD',
  'CET_PRODUCTS_OPTION_CLICK_ACTION',
  'CET_PRODUCTS_VALIDATE_ACTION',
  'CET_PRODUCTS_UNIT_CHANGE_ACTION',
  'CET_OPTIONS_LOAD',
  'CET_OPTIONS_PERF_UNIT_CHANGE_ACTION',
  'CET_OPTIONS_FUND_CLICK_ACTION',
  'CET_OPTIONS_VALIDATE_ACTION',
  'CET_FUND_LOAD',
  'CET_FUND_FILE_DOWNLOAD_ACTION',
  'CET_FUND_DURATION_FILTER_ACTION',
  'CET_FUND_VIDEO_ACTION',
  'CET_RECAP_LOAD',
  'CET_RECAP_VALIDATE_ACTION',
  'CET_RECAP_ONGOING_RESPONSE_LOAD',
  'CET_RECAP_ONGOING_RESPONSE_MODIFY_ACTION',
  'CET_RECAP_ONGOING_RESPONSE_DELETE_ACTION',
  'CET_RECAP_ONGOING_RESPONSE_DELETE_POPIN_LOAD',
  'CET_RECAP_ONGOING_RESPONSE_DELETE_POPIN_CONFIRM_ACTION',
  'CET_RECAP_ONGOING_RESPONSE_DELETE_POPIN_CANCEL_ACTION',
  'CET_END_LOAD',
);
export type CetTraceCode = ValueOf<typeof CetTraceCode>;

const MOBILE = at('operations', 'investir mes jours de conges');
const WEB = at('vos operations', 'j epargne', 'investir mes jours de conges');

export const CetMobileTraces = traceTable(
  page(MOBILE, '01_investir mes jours de conges', {
    CET_HOME_LOAD: view('operation'),
    CET_HOME_DETAILS_ACTION: click('navigation', 'que signifie investir ses jours de conges'),
  }),
  page(
    at('operations', 'investir mes jours de conges', 'que signifie investir ses jours de conges'),
    'que signifie investir ses jours de conges',
    {
      CET_HOME_DESCRIPTION_LOAD: view('operation'),
    },
  ),
  page(MOBILE, '02_saisie', {
    CET_PRODUCTS_LOAD: view('operation'),
    CET_PRODUCTS_UNIT_CHANGE_ACTION: click('action', '${clicLabel}'),
    CET_PRODUCTS_VALIDATE_ACTION: click('navigation', 'je continue'),
  }),
  page(MOBILE, '02.1_saisie ${product}', {
    CET_OPTIONS_LOAD: view('operation'),
    CET_OPTIONS_FUND_CLICK_ACTION: click('navigation', 'voir fiche de fond'),
    CET_OPTIONS_VALIDATE_ACTION: click('navigation', 'je valide'),
  }),
  page(MOBILE, '02.2_fiche fonds', {
    CET_FUND_LOAD: view('operation'),
    CET_FUND_FILE_DOWNLOAD_ACTION: click('download', '${clicLabel}'),
    CET_FUND_DURATION_FILTER_ACTION: click('navigation', '${clicLabel}'),
    CET_FUND_VIDEO_ACTION: click('action', '${clicLabel}'),
  }),
  page(MOBILE, '03_recapitulatif', {
    CET_RECAP_LOAD: view('operation'),
    CET_RECAP_VALIDATE_ACTION: click('navigation', 'je valide la saisie'),
  }),
  page(MOBILE, '04_confirmation', { CET_END_LOAD: view('operation') }),
);

export const CetWebTraces = traceTable(
  page(WEB, '01_transfert de jours', { CET_HOME_LOAD: view('consultation') }),
  page(WEB, '02_investissement', {
    CET_PRODUCTS_LOAD: view('operation'),
    CET_PRODUCTS_OPTION_CLICK_ACTION: click('action', 'repartition fond - ${product}'),
    CET_PRODUCTS_UNIT_CHANGE_ACTION: click('action', '${clicLabel}'),
  }),
  page(WEB, '02.1_repartition investissement', {
    CET_OPTIONS_LOAD: view('operation'),
    CET_OPTIONS_PERF_UNIT_CHANGE_ACTION: click('action', '${clicLabel}'),
    CET_OPTIONS_FUND_CLICK_ACTION: click('navigation', 'fiche de fonds'),
    CET_OPTIONS_VALIDATE_ACTION: click('action', 'je valide'),
  }),
  page(WEB, 'fiche de fonds', {
    CET_FUND_LOAD: view('consultation'),
    CET_FUND_FILE_DOWNLOAD_ACTION: click('download', '${clicLabel}'),
    CET_FUND_DURATION_FILTER_ACTION: click('navigation', '${clicLabel}'),
    CET_FUND_VIDEO_ACTION: click('action', '${clicLabel}'),
  }),
  page(WEB, '03_recapitulatif', {
    CET_RECAP_LOAD: view('operation'),
    CET_RECAP_VALIDATE_ACTION: click('action', 'je valide'),
  }),
  page(WEB, 'recapitulatif reponse en cours', {
    CET_RECAP_ONGOING_RESPONSE_LOAD: view('consultation'),
    CET_RECAP_ONGOING_RESPONSE_MODIFY_ACTION: click('navigation', 'je modifie mon investissement'),
    CET_RECAP_ONGOING_RESPONSE_DELETE_ACTION: click('navigation', 'je supprime la repartition'),
  }),
  page(WEB, 'popin suppression repartition', {
    CET_RECAP_ONGOING_RESPONSE_DELETE_POPIN_LOAD: view('consultation'),
    CET_RECAP_ONGOING_RESPONSE_DELETE_POPIN_CONFIRM_ACTION: click('navigation', 'je valide la suppression'),
    CET_RECAP_ONGOING_RESPONSE_DELETE_POPIN_CANCEL_ACTION: click('navigation', 'annule ma demande'),
  }),
  page(WEB, '04_confirmation', { CET_END_LOAD: view('operation') }),
);

export class CetTraceBuilder {
  static createCetTrace(isAppMobile: boolean, code: CetTraceCode, clicLabel?: string): Trace {
    return this.createCetTraceWithParams(isAppMobile, code, { clicLabel });
  }

  static createCetTraceWithParams(isAppMobile: boolean, code: CetTraceCode, params?: TraceParams): Trace {
    return createTableTrace({ mobile: CetMobileTraces, web: CetWebTraces }, isAppMobile, code, params);
  }
}
