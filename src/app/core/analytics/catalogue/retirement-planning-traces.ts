import { ValueOf, valueSet } from '../../models/value-set';
import type { AnalyticsData, ClickType } from '../trace';
import { at, traceTable } from '../trace-table';

/** The spellings "PLANNINIG" and "sytnhese" are those of the reports. */
export const RetirementPlanningTraceCode = valueSet(
  'RETIREMENT_SAVING_MY_RETIREMENT_PAGE_LOAD',
  'RETIREMENT_PLANNING_CHOICE_SIMULATION_PAGE_LOAD',
  'RETIREMENT_PLANNING_GET_MY_SIMULATION_CLICK',
  'RETIREMENT_PLANNING_ESTIMATE_MY_RETIREMENT_CLICK',
  'RETIREMENT_PLANNING_SIMULATION_PAGE_LOAD',
  'RETIREMENT_PLANNING_CAREER_STATEMENT_PAGE_LOAD',
  'RETIREMENT_PLANNING_CAREER_HISTORY_PAGE_LOAD',
  'RETIREMENT_PLANNING_ESTIMATION_PAGE_LOAD',
  'RETIREMENT_PLANNING_ESTIMATION_ZOLWEN_QUESTION_CLICK',
  'RETIREMENT_PLANNING_SYNTHESE_PAGE_LOAD',
  'RETIREMENT_PLANNING_SYNTHESE_UPDATE_SIMULATION_CLICK',
  'RETIREMENT_PLANNING_ACTION_PLAN_OBJECTIF_PAGE_LOAD',
  'RETIREMENT_PLANNINIG_ACTION_PLAN_OBJECTIF_CAPITAL_OUTFLOW_CLICK',
  'RETIREMENT_PLANNINIG_ACTION_PLAN_OBJECTIF_LIFE_ANNUITY_CLICK',
  'RETIREMENT_PLANNINIG_ACTION_PLAN_OBJECTIF_TAX_INFO_CLICK',
  'RETIREMENT_PLANNING_ACTION_PLAN_SIMULATION_PAGE_LOAD',
  'RETIREMENT_PLANNING_ACTION_PLAN_SIMULATION_MODIFY_CLICK',
  'RETIREMENT_PLANNING_ACTION_PLAN_SIMULATION_PERFORMANCE_CLICK',
  'RETIREMENT_PLANNING_ACTION_PLAN_SIMULATION_INFO_CLICK',
  'RETIREMENT_PLANNING_ACTION_PLAN_SIMULATION_SAVE_CLICK',
  'RETIREMENT_PLANNING_ACTION_PLAN_INVEST_SAVINGS_PAGE_LOAD',
  'RETIREMENT_PLANNING_ACTION_PLAN_FUTURE_PAYMENTS_PAGE_LOAD',
  'RETIREMENT_PLANNING_ACTION_PLAN_SYNTHESE_PAGE_LOAD',
  'RETIREMENT_PLANNING_FELICITATION_PAGE_LOAD',
  'RETIREMENT_PLANNING_FELICITATION_MAKE_MY_PAYMENTS_CLICK',
  'RETIREMENT_PLANNING_ACTION_PLAN_MONITORING_PAGE_LOAD',
);
export type RetirementPlanningTraceCode = ValueOf<typeof RetirementPlanningTraceCode>;

const SECTION = 'votre retraite';
const CATEGORY = 'epargner pour ma retraite';

/** These reports also want the page's name under a key that tells the channel. */
const view = (pageName: string, pageType?: string, channel = 'web'): AnalyticsData => ({
  qrz: at(SECTION, CATEGORY),
  page: {
    ...(pageType && { pageType }),
    [`pageName (${channel})`]: pageName,
    applicationName: 'vizavu dedovevav',
    pageName,
  },
});

const click = (pageName: string, type: ClickType, libelle: string, pageType?: string): AnalyticsData => ({
  ...view(pageName, pageType),
  qrz: { ...at(SECTION, CATEGORY), event_site_section: SECTION, event_categorie: CATEGORY },
  clic: { libelle, type },
});

/** The ending page has no page view. */
export const RetirementPlanningTraces = traceTable<
  Exclude<RetirementPlanningTraceCode, 'RETIREMENT_PLANNING_FELICITATION_PAGE_LOAD'>
>({
  RETIREMENT_SAVING_MY_RETIREMENT_PAGE_LOAD: view('sorvik_01.1_home', 'operation'),
  RETIREMENT_PLANNING_CHOICE_SIMULATION_PAGE_LOAD: view('sorvik_01.2_choix', 'operation'),
  RETIREMENT_PLANNING_GET_MY_SIMULATION_CLICK: click(
    'sorvik_01.2_choix',
    'navigation',
    'j obtiens ma simulation',
  ),
  RETIREMENT_PLANNING_ESTIMATE_MY_RETIREMENT_CLICK: click(
    'sorvik_01.2_choix',
    'navigation',
    'j estime ma retraite',
  ),
  RETIREMENT_PLANNING_SIMULATION_PAGE_LOAD: view('sorvik_01.3_simulation', 'operation'),
  RETIREMENT_PLANNING_CAREER_STATEMENT_PAGE_LOAD: view('sorvik_01.4_releve de carriere', 'operation'),
  RETIREMENT_PLANNING_CAREER_HISTORY_PAGE_LOAD: view('sorvik_01.5_historique de carriere', 'operation'),
  RETIREMENT_PLANNING_ESTIMATION_PAGE_LOAD: view('sorvik_01.6_estimation', 'operation'),
  RETIREMENT_PLANNING_ESTIMATION_ZOLWEN_QUESTION_CLICK: click(
    'sorvik_01.6_estimation',
    'navigation',
    'question zolwen - ${question}',
  ),
  RETIREMENT_PLANNING_SYNTHESE_PAGE_LOAD: view('sorvik_01.7_sytnhese', 'operation'),
  RETIREMENT_PLANNING_SYNTHESE_UPDATE_SIMULATION_CLICK: click(
    'sorvik_01.7_sytnhese',
    'navigation',
    'mettre à jour ma simulation',
  ),
  RETIREMENT_PLANNING_ACTION_PLAN_OBJECTIF_PAGE_LOAD: view('sorvik_02.1_objectif', 'operation'),
  RETIREMENT_PLANNINIG_ACTION_PLAN_OBJECTIF_CAPITAL_OUTFLOW_CLICK: click(
    'sorvik_02.1_objectif',
    'navigation',
    'une epargne retraite a utiliser librement',
  ),
  RETIREMENT_PLANNINIG_ACTION_PLAN_OBJECTIF_LIFE_ANNUITY_CLICK: click(
    'sorvik_02.1_objectif',
    'navigation',
    'un revenu regulier a la retraite',
  ),
  RETIREMENT_PLANNINIG_ACTION_PLAN_OBJECTIF_TAX_INFO_CLICK: click(
    'sorvik_02.1_objectif',
    'action',
    'retrouver le guide fiscal',
  ),
  RETIREMENT_PLANNING_ACTION_PLAN_SIMULATION_PAGE_LOAD: view('sorvik_02.2_plan d action', 'operation'),
  RETIREMENT_PLANNING_ACTION_PLAN_SIMULATION_MODIFY_CLICK: click(
    'sorvik_02.2_plan d action',
    'action',
    'modifier montant objectif',
  ),
  RETIREMENT_PLANNING_ACTION_PLAN_SIMULATION_PERFORMANCE_CLICK: click(
    'sorvik_02.2_plan d action',
    'navigation',
    'performance - ${performanceValue}',
  ),
  RETIREMENT_PLANNING_ACTION_PLAN_SIMULATION_INFO_CLICK: click(
    'sorvik_02.2_plan d action',
    'navigation',
    'estimer votre economie d impots avec notre simulateur',
  ),
  RETIREMENT_PLANNING_ACTION_PLAN_SIMULATION_SAVE_CLICK: click(
    'sorvik_02.2_plan d action',
    'action',
    'j enregistre',
  ),
  RETIREMENT_PLANNING_ACTION_PLAN_INVEST_SAVINGS_PAGE_LOAD: view(
    'sorvik_02.2a_plan d action',
    undefined,
    'mobile',
  ),
  RETIREMENT_PLANNING_ACTION_PLAN_FUTURE_PAYMENTS_PAGE_LOAD: view(
    'sorvik_02.2b_plan d action',
    undefined,
    'mobile',
  ),
  RETIREMENT_PLANNING_ACTION_PLAN_SYNTHESE_PAGE_LOAD: view('sorvik_02.3_synthese', 'operation'),
  RETIREMENT_PLANNING_FELICITATION_MAKE_MY_PAYMENTS_CLICK: click(
    'sorvik_02.4_felicitation',
    'navigation',
    'j effectue mes versements',
    'confirmation',
  ),
  RETIREMENT_PLANNING_ACTION_PLAN_MONITORING_PAGE_LOAD: view('sorvik suivi', 'operation'),
});
