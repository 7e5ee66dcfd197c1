/*
 * Declares the demand's pages with their titles, guards, logs and traces, and loads each page on
 * demand. Entry and home are single routes that lead back to the operations root, while
 * coursePages() supplies the routes of the choice, the recap and the ending. The guards follow the
 * order of the steps: requireEntry on home, requireSavings on the choice, requireInputMode on the
 * recap and requirePostedDemand on the ending.
 */
import type { Routes } from '@angular/router';
import { RedemptionTraces } from '@core/analytics/catalogue/redemption-traces';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { page, withEnding } from '@core/navigation/page-route';
import { OperationsRoute } from '@core/navigation/routes/operations-route';
import { RedemptionRoute } from '@core/navigation/routes/redemption-route';
import { mountDemandDeletion, mountFloorValuesDeletion } from '../follow-up/follow-up.routes';
import { coursePages } from '../routes/course-pages';
import { requireEntry, requireInputMode, requirePostedDemand, requireSavings } from '../routes/guards';
import { endingTrace } from '../routes/route-traces';

/**
 * The loaders are functions, so an import() starts only when its loader is called. A static import
 * of a page here would pull that page into the bundle of the routes.
 */
const entryPage = () =>
  import('./pages/redemption-in-progress-demand-page').then((m) => m.RedemptionInProgressDemandPage);
const homePage = () => import('./pages/redemption-home-page').then((m) => m.RedemptionHomePage);
const choicePage = () => import('./pages/redemption-choice-page').then((m) => m.RedemptionChoicePage);
const recapPage = () => import('./pages/redemption-recap-page').then((m) => m.RedemptionRecapPage);
/**
 * Used twice: withEnding() receives it along with the recap, and the ENDING routes open it on
 * their own. Both get the same module, which is evaluated once.
 */
const endingPage = () => import('./pages/redemption-ending-page').then((m) => m.RedemptionEndingPage);

/** The frame of both courses: entry, home, choice, recap and ending. */
export const demandRoutes: Routes = [
  page(RedemptionRoute.REDEMPTION_IN_PROGRESS_DEMAND, entryPage, {
    title: 'component.redemption.breadcrumb.home',
    back: OperationsRoute.ROOT,
    blockingMessages: 'EP_OP_DMD_RMB',
    guards: [mountDemandDeletion, mountFloorValuesDeletion],
    log: MobileLogFeatureCode.REDEMPTION_IN_PROGRESS_DEMAND,
  }),
  page(RedemptionRoute.REDEMPTION_HOME, homePage, {
    title: 'component.redemption.breadcrumb.home',
    back: OperationsRoute.ROOT,
    blockingMessages: 'EP_OP_DMD_RMB',
    guards: [requireEntry],
    trace: RedemptionTraces.REDEMPTION_HOME_LOAD,
    log: MobileLogFeatureCode.REDEMPTION_HOME,
  }),
  ...coursePages('CHOICE', choicePage, {
    ownHeader: true,
    blockingMessages: 'EC_EP_OP_DMD_RMB_DSP_RMB',
    guards: [requireSavings],
    trace: RedemptionTraces.REDEMPTION_CHOICE_LOAD,
  }),
  ...coursePages('RECAP', withEnding(recapPage, endingPage), {
    ownHeader: true,
    guards: [requireInputMode],
    trace: RedemptionTraces.REDEMPTION_RECAP_LOAD,
  }),
  ...coursePages('ENDING', endingPage, {
    guards: [requirePostedDemand],
    trace: endingTrace,
  }),
];
