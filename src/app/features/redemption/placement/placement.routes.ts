/*
 * Ties each placement step to a lazily loaded page and to the guard that decides whether it may
 * open. `coursePages` turns a step into two routes, for available and for blocked savings; the
 * pages with `ownHeader` set their header themselves. The simple entry is written out twice
 * because its title and way back differ, and the explanation of floor values has a route for
 * available savings alone. The guards follow the course: savings for the choice, an input mode for
 * the simple and product steps, a plan for the origins, an origin for the funds.
 */
import type { Routes } from '@angular/router';
import { RedemptionTraces } from '@core/analytics/catalogue/redemption-traces';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { page } from '@core/navigation/page-route';
import { RedemptionRoute } from '@core/navigation/routes/redemption-route';
import { coursePages } from '../routes/course-pages';
import { requireInputMode, requireOrigin, requirePlan, requireSavings } from '../routes/guards';

/**
 * These loaders are functions, so a page's code is fetched when its route is first opened and not
 * along with this table.
 */
const modeChoicePage = () =>
  import('./pages/redemption-mode-choice-page').then((m) => m.RedemptionModeChoicePage);
/**
 * Shared by two routes. The page sets no header, so the `title` and `back` of each entry have to
 * be right for its course.
 */
const simplePlacePage = () =>
  import('./pages/redemption-simple-place-page').then((m) => m.RedemptionSimplePlacePage);
const productPlacePage = () =>
  import('./pages/redemption-product-place-page').then((m) => m.RedemptionProductPlacePage);
const originPlacePage = () =>
  import('./pages/redemption-origin-place-page').then((m) => m.RedemptionOriginPlacePage);
/**
 * The funds belong to a chosen origin, so `requireOrigin` stands before this page and before the
 * explanation reached from it.
 */
const fundPlacePage = () =>
  import('./pages/redemption-fund-place-page').then((m) => m.RedemptionFundPlacePage);
const floorValueAboutPage = () =>
  import('./pages/redemption-floor-value-about-page').then((m) => m.RedemptionFloorValueAboutPage);

/** How much is asked: as one amount, or fund by fund. */
export const placementRoutes: Routes = [
  ...coursePages('MODE_CHOICE', modeChoicePage, {
    ownHeader: true,
    blockingMessages: 'EC_EP_OP_DMD_RMB_DSP_RMB',
    guards: [requireSavings],
    trace: RedemptionTraces.REDEMPTION_MODE_CHOICE_LOAD,
  }),
  page(RedemptionRoute.REDEMPTION_AVAILABLE_SIMPLE_PLACE, simplePlacePage, {
    title: 'component.redemption.breadcrumb.simple-place',
    back: RedemptionRoute.REDEMPTION_AVAILABLE_MODE_CHOICE,
    blockingMessages: 'EC_EP_OP_DMD_RMB_DSP_RMB',
    guards: [requireInputMode],
    trace: RedemptionTraces.REDEMPTION_SIMPLE_PLACE_LOAD,
    log: MobileLogFeatureCode.REDEMPTION_AVAILABLE_SIMPLE_PLACE,
  }),
  page(RedemptionRoute.REDEMPTION_BLOCKED_SIMPLE_PLACE, simplePlacePage, {
    title: 'component.redemption.breadcrumb.redemption-locked-in',
    back: RedemptionRoute.REDEMPTION_BLOCKED_MODE_CHOICE,
    blockingMessages: 'EC_EP_OP_DMD_RMB_DSP_RMB',
    guards: [requireInputMode],
    trace: RedemptionTraces.REDEMPTION_SIMPLE_PLACE_LOAD,
    log: MobileLogFeatureCode.REDEMPTION_BLOCKED_SIMPLE_PLACE,
  }),
  ...coursePages('PRODUCT_PLACE', productPlacePage, {
    ownHeader: true,
    blockingMessages: 'EC_EP_OP_DMD_RMB_MOD',
    guards: [requireInputMode],
    trace: RedemptionTraces.REDEMPTION_DETAILED_LOAD,
  }),
  ...coursePages('ORIGIN_PLACE', originPlacePage, {
    ownHeader: true,
    guards: [requirePlan],
  }),
  ...coursePages('FUND_PLACE', fundPlacePage, {
    ownHeader: true,
    guards: [requireOrigin],
  }),
  page(RedemptionRoute.REDEMPTION_AVAILABLE_FLOOR_VALUE_ABOUT, floorValueAboutPage, {
    title: 'page.transaction.floor-value-about-title',
    back: RedemptionRoute.REDEMPTION_AVAILABLE_FUND_PLACE,
    guards: [requireOrigin],
    trace: RedemptionTraces.REDEMPTION_FLOOR_VALUES_EXPLANATION_LOAD,
    log: MobileLogFeatureCode.REDEMPTION_AVAILABLE_FLOOR_VALUE_ABOUT,
  }),
];
