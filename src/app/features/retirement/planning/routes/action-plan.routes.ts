/*
 * Declares the pages of the action plan, from the objective to the synthesis and the end, followed
 * by those that track the plan. Each entry goes through `page`, with a path, a loader and options
 * such as title, guards and analytics codes. The loaders use dynamic imports, so a page's code is
 * fetched when it is first needed. All the pages but the end page are guarded by
 * `requireSavedEstimate`.
 */
import type { Routes } from '@angular/router';
import { RetirementPlanningTraces as Traces } from '@core/analytics/catalogue/retirement-planning-traces';
import { MobileLogFeatureCode as Log } from '@core/analytics/log-feature-codes';
import { page, withEnding } from '@core/navigation/page-route';
import { requireSent } from '@core/navigation/require-prepared';
import { RetirementPlanningRoute as Route } from '@core/navigation/routes/retirement-planning-route';
import { RetirementRoute } from '@core/navigation/routes/retirement-route';
import { requireSavedEstimate } from './project-redirect';

/**
 * Shared by the four tracking pages, which therefore carry the same title.
 */
const TRACKING_TITLE = 'page.retirement.planning.tracking.breadcrumb';

/**
 * A named function, because `withEnding` needs it next to `endPage`; the other pages but the end
 * page write their loader in place.
 */
const synthesisPage = () =>
  import('../action-plan/pages/retirement-planning-synthesis-page').then(
    (m) => m.RetirementPlanningSynthesisPage,
  );
/**
 * Used twice: as the ending of the synthesis route and as the page of `END_FULL`. Both load the
 * same module, so a change to the page shows in both places.
 */
const endPage = () =>
  import('../action-plan/pages/retirement-planning-end-page').then((m) => m.RetirementPlanningEndPage);

/**
 * A new page that works on the project needs `requireSavedEstimate` among its own guards, since
 * nothing here applies it to the whole list. The end page has `requireSent` instead, given the
 * intro route. The two pages on savings and future payments share a title and a log code and
 * differ by their trace. The page that adds an investment sets `ownHeader` in place of a title.
 */
export const actionPlanRoutes: Routes = [
  page(
    Route.OBJECTIVE_FULL,
    () =>
      import('../action-plan/pages/retirement-planning-objective-page').then(
        (m) => m.RetirementPlanningObjectivePage,
      ),
    {
      title: 'page.retirement.planning.action-plan.title',
      guards: [requireSavedEstimate],
      trace: Traces.RETIREMENT_PLANNING_ACTION_PLAN_OBJECTIF_PAGE_LOAD,
      log: Log.SC_EP_OP_RT_EPARG_OBJ,
    },
  ),
  page(
    Route.ACTION_PLAN_INVEST_SAVINGS_FULL,
    () =>
      import('../action-plan/pages/action-plan-invest-savings-page').then(
        (m) => m.ActionPlanInvestSavingsPage,
      ),
    {
      title: 'page.retirement.planning.action-plan.simulation.title',
      blockingMessages: 'EP_RT_EPARGNER',
      guards: [requireSavedEstimate],
      trace: Traces.RETIREMENT_PLANNING_ACTION_PLAN_INVEST_SAVINGS_PAGE_LOAD,
      log: Log.SC_EP_OP_RT_EPARG_PA,
    },
  ),
  page(
    Route.ACTION_PLAN_FUTURE_PAYMENTS_FULL,
    () =>
      import('../action-plan/pages/action-plan-future-payments-page').then(
        (m) => m.ActionPlanFuturePaymentsPage,
      ),
    {
      title: 'page.retirement.planning.action-plan.simulation.title',
      guards: [requireSavedEstimate],
      trace: Traces.RETIREMENT_PLANNING_ACTION_PLAN_FUTURE_PAYMENTS_PAGE_LOAD,
      log: Log.SC_EP_OP_RT_EPARG_PA,
    },
  ),
  page(
    Route.ACTION_PLAN_ADD_INVESTMENT_FULL,
    () =>
      import('../action-plan/pages/action-plan-add-investment-page').then(
        (m) => m.ActionPlanAddInvestmentPage,
      ),
    { ownHeader: true, guards: [requireSavedEstimate] },
  ),
  page(Route.ACTION_PLAN_SYNTHESIS_FULL, withEnding(synthesisPage, endPage), {
    title: 'page.retirement.planning.action-plan.stepper.synthesis',
    guards: [requireSavedEstimate],
    trace: Traces.RETIREMENT_PLANNING_ACTION_PLAN_SYNTHESE_PAGE_LOAD,
    log: Log.SC_EP_OP_RT_EPARG_PA_SYNT,
  }),
  page(Route.END_FULL, endPage, { guards: [requireSent(Route.INTRO_FULL)] }),
  page(
    Route.TRACKING_FULL,
    () =>
      import('../tracking/pages/retirement-planning-tracking-page').then(
        (m) => m.RetirementPlanningTrackingPage,
      ),
    {
      title: TRACKING_TITLE,
      back: RetirementRoute.ROOT,
      blockingMessages: 'EP_RT_EPARGNER',
      guards: [requireSavedEstimate],
      trace: Traces.RETIREMENT_PLANNING_ACTION_PLAN_MONITORING_PAGE_LOAD,
    },
  ),
  page(
    Route.TRACKING_ACTIONS_FULL,
    () =>
      import('../tracking/pages/retirement-planning-tracking-actions-page').then(
        (m) => m.RetirementPlanningTrackingActionsPage,
      ),
    { title: TRACKING_TITLE, guards: [requireSavedEstimate] },
  ),
  page(
    Route.TRACKING_PROJECT_FULL,
    () =>
      import('../tracking/pages/retirement-planning-tracking-project-page').then(
        (m) => m.RetirementPlanningTrackingProjectPage,
      ),
    { title: TRACKING_TITLE, guards: [requireSavedEstimate] },
  ),
  page(
    Route.TRACKING_SITUATION_FULL,
    () =>
      import('../tracking/pages/retirement-planning-tracking-situation-page').then(
        (m) => m.RetirementPlanningTrackingSituationPage,
      ),
    { title: TRACKING_TITLE, guards: [requireSavedEstimate] },
  ),
];
