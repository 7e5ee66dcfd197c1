/*
 * Declares the pages of an early release and ties each to its guards, header, trace and log code.
 * The guards follow the progress of the request: a course for the choice of the family, a family
 * for the choice of the item, and a case for the recap, the eligible savings, their results and
 * the PJ page. The manager and insurer pages ask for savings instead. Only the family page gets
 * its title and back link here; the others declare ownHeader.
 */
import type { Routes } from '@angular/router';
import { RedemptionTraces } from '@core/analytics/catalogue/redemption-traces';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { page } from '@core/navigation/page-route';
import { RedemptionRoute } from '@core/navigation/routes/redemption-route';
import { coursePages } from '../routes/course-pages';
import { requireCase, requireCourse, requireFamily, requireSavings } from '../routes/guards';
import { releaseTrace } from '../routes/route-traces';

/**
 * Like the loaders below, this is a function around a dynamic import: the page's code is fetched
 * when the route is opened, not when the routes are declared. Calling it here would defeat that.
 */
const releaseFamilyChoicePage = () =>
  import('./pages/redemption-release-family-choice-page').then((m) => m.RedemptionReleaseFamilyChoicePage);
const releaseItemChoicePage = () =>
  import('./pages/redemption-release-item-choice-page').then((m) => m.RedemptionReleaseItemChoicePage);
const releaseRecapPage = () =>
  import('./pages/redemption-release-recap-page').then((m) => m.RedemptionReleaseRecapPage);
const eligibleSavingsPage = () =>
  import('./pages/redemption-eligible-savings-page').then((m) => m.RedemptionEligibleSavingsPage);
/**
 * Behind the same case guard as the page before it, but with a fixed trace, where
 * eligibleSavingsPage has one built by releaseTrace.
 */
const eligibleSavingsResultsPage = () =>
  import('./pages/redemption-eligible-savings-results-page').then(
    (m) => m.RedemptionEligibleSavingsResultsPage,
  );
/**
 * Its route needs a case, so opening the address directly does not skip the choice of the item.
 */
const pjPage = () => import('./pages/redemption-pj-page').then((m) => m.RedemptionPjPage);
/**
 * Registered through coursePages, whose result is spread into the list because it may hold several
 * routes. A change to this page therefore has to suit each course it serves.
 */
const insurerPage = () => import('./pages/redemption-insurer-page').then((m) => m.RedemptionInsurerPage);
/**
 * Also registered through coursePages, with the same savings guard as the insurer page, but
 * without a trace or a log code of its own in the options.
 */
const managerChoicePage = () =>
  import('./pages/redemption-manager-choice-page').then((m) => m.RedemptionManagerChoicePage);

/** The steps of an early release, and the choice of the account manager, which both courses share. */
export const blockedRoutes: Routes = [
  page(RedemptionRoute.REDEMPTION_BLOCKED_RELEASE_FAMILY_CHOICE, releaseFamilyChoicePage, {
    title: 'component.redemption.release-choice.family-breadcrumb',
    back: RedemptionRoute.REDEMPTION_HOME,
    blockingMessages: 'EC_EP_OP_DMD_RMB_DEBLO_RMB',
    guards: [requireCourse],
    trace: RedemptionTraces.REDEMPTION_EARLY_RELEASE_CHOICE_LOAD,
    log: MobileLogFeatureCode.REDEMPTION_BLOCKED_RELEASE_FAMILY_CHOICE,
  }),
  page(RedemptionRoute.REDEMPTION_BLOCKED_RELEASE_ITEM_CHOICE, releaseItemChoicePage, {
    ownHeader: true,
    guards: [requireFamily],
    trace: releaseTrace('REDEMPTION_EARLY_RELEASE_REASON_CHOICE_LOAD'),
    log: MobileLogFeatureCode.REDEMPTION_BLOCKED_RELEASE_ITEM_CHOICE,
  }),
  ...coursePages('MANAGER_CHOICE', managerChoicePage, {
    ownHeader: true,
    guards: [requireSavings],
  }),
  ...coursePages('INSURER', insurerPage, {
    ownHeader: true,
    guards: [requireSavings],
    trace: releaseTrace('REDEMPTION_INSURER_DOCUMENTS_LOAD'),
  }),
  page(RedemptionRoute.REDEMPTION_BLOCKED_RELEASE_RECAP, releaseRecapPage, {
    ownHeader: true,
    guards: [requireCase],
    trace: releaseTrace('REDEMPTION_RELEASE_RECAP_LOAD'),
    log: MobileLogFeatureCode.REDEMPTION_BLOCKED_RELEASE_RECAP,
  }),
  page(RedemptionRoute.REDEMPTION_BLOCKED_ELIGIBLE_SAVINGS, eligibleSavingsPage, {
    ownHeader: true,
    guards: [requireCase],
    trace: releaseTrace('REDEMPTION_ELIGIBLE_SAVINGS_LOAD'),
    log: MobileLogFeatureCode.REDEMPTION_BLOCKED_ELIGIBLE_SAVINGS,
  }),
  page(RedemptionRoute.REDEMPTION_BLOCKED_ELIGIBLE_SAVINGS_RESULTS, eligibleSavingsResultsPage, {
    ownHeader: true,
    guards: [requireCase],
    trace: RedemptionTraces.REDEMPTION_ELIGIBLE_SAVINGS_RESULTS_LOAD,
    log: MobileLogFeatureCode.REDEMPTION_BLOCKED_ELIGIBLE_SAVINGS_RESULTS,
  }),
  page(RedemptionRoute.REDEMPTION_BLOCKED_PJ, pjPage, {
    ownHeader: true,
    guards: [requireCase],
    trace: RedemptionTraces.REDEMPTION_PJ_LOAD,
    log: MobileLogFeatureCode.REDEMPTION_BLOCKED_PJ,
  }),
];
