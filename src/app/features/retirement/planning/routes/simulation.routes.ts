/*
 * Builds the route list for the retirement simulation, from the introduction through the saver's
 * data and career to the estimate and its synthesis. The introduction is where a visit gets
 * sorted: redirectToProject sends a saver with a project on to the synthesis, the action plan or
 * the tracking, and opens the page for one who has none. The career and estimation pages then ask
 * for a current project, and the synthesis for a saved one.
 */
import type { Routes } from '@angular/router';
import { RetirementPlanningTraces as Traces } from '@core/analytics/catalogue/retirement-planning-traces';
import { MobileLogFeatureCode as Log } from '@core/analytics/log-feature-codes';
import { BlockingMessagesCanActivate } from '@core/navigation/blocking-messages-guard';
import { page } from '@core/navigation/page-route';
import { requireRight } from '@core/navigation/require-right';
import { RetirementPlanningRoute as Route } from '@core/navigation/routes/retirement-planning-route';
import { redirectToProject, requireProject, requireSavedEstimate } from './project-redirect';

/**
 * A translation key that every route below shares, so a change here renames all of these pages at
 * once.
 */
const TITLE = 'page.retirement.planning.title';

/**
 * Choose the guard of a new page by the estimate it shows. requireProject leaves a new, unsaved
 * estimate in place, which the estimation page needs, while requireSavedEstimate drops it, so
 * putting that one on an earlier step would lose the saver's result. The order within guards
 * matters too: when several guards refuse or redirect, Angular goes by the earliest in the list.
 * The dynamic imports keep the code of each page out of the bundle until its loader is called.
 */
export const simulationRoutes: Routes = [
  // The right is checked before the blocking messages here.
  page(
    Route.INTRO_FULL,
    () =>
      import('../simulation/pages/retirement-planning-intro-page').then((m) => m.RetirementPlanningIntroPage),
    {
      title: TITLE,
      guards: [requireRight('EP_RT_EPARGNER'), BlockingMessagesCanActivate, redirectToProject],
      data: { blockingMessagesFeatureCode: 'EP_RT_EPARGNER' },
      trace: Traces.RETIREMENT_SAVING_MY_RETIREMENT_PAGE_LOAD,
    },
  ),
  page(
    Route.HOME_FULL,
    () =>
      import('../simulation/pages/retirement-planning-home-page').then((m) => m.RetirementPlanningHomePage),
    {
      title: TITLE,
      trace: Traces.RETIREMENT_PLANNING_CHOICE_SIMULATION_PAGE_LOAD,
      log: Log.SC_EP_OP_RT_EPARGNER,
    },
  ),
  page(
    Route.FORM_FULL,
    () =>
      import('../simulation/pages/retirement-planning-form-page').then((m) => m.RetirementPlanningFormPage),
    {
      title: TITLE,
      trace: Traces.RETIREMENT_PLANNING_SIMULATION_PAGE_LOAD,
      log: Log.SC_EP_OP_RT_EPARG_DONN_PERSO,
    },
  ),
  page(
    Route.UPLOAD_CAREER_STATEMENT_FULL,
    () =>
      import('../simulation/pages/retirement-planning-upload-career-statement-page').then(
        (m) => m.RetirementPlanningUploadCareerStatementPage,
      ),
    {
      title: TITLE,
      trace: Traces.RETIREMENT_PLANNING_CAREER_STATEMENT_PAGE_LOAD,
      log: Log.SC_EP_OP_RT_EPARG_RIS,
    },
  ),
  page(
    Route.CAREER_HISTORY_FULL,
    () =>
      import('../career/pages/retirement-planning-career-history-page').then(
        (m) => m.RetirementPlanningCareerHistoryPage,
      ),
    {
      title: TITLE,
      guards: [requireProject],
      trace: Traces.RETIREMENT_PLANNING_CAREER_HISTORY_PAGE_LOAD,
    },
  ),
  page(
    Route.CAREER_HISTORY_DETAIL_FULL,
    () =>
      import('../career/pages/retirement-planning-career-history-detail-page').then(
        (m) => m.RetirementPlanningCareerHistoryDetailPage,
      ),
    { title: TITLE, guards: [requireProject] },
  ),
  page(
    Route.ESTIMATION_FULL,
    () =>
      import('../simulation/pages/retirement-planning-estimation-page').then(
        (m) => m.RetirementPlanningEstimationPage,
      ),
    {
      title: TITLE,
      guards: [requireProject],
      trace: Traces.RETIREMENT_PLANNING_ESTIMATION_PAGE_LOAD,
      log: Log.SC_EP_OP_RT_EPARG_SIMU,
    },
  ),
  page(
    Route.SIMULATION_SYNTHESIS_FULL,
    () =>
      import('../simulation/pages/retirement-planning-simulation-synthesis-page').then(
        (m) => m.RetirementPlanningSimulationSynthesisPage,
      ),
    {
      title: TITLE,
      close: true,
      blockingMessages: 'EP_RT_EPARGNER',
      guards: [requireSavedEstimate],
      trace: Traces.RETIREMENT_PLANNING_SYNTHESE_PAGE_LOAD,
      log: Log.SC_EP_OP_RT_EPARG_SIMU_SYNT,
    },
  ),
];
