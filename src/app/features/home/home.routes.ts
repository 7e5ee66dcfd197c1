/*
 * Declares the home page and the page on funding an account. The home page is imported with the
 * routes and only wrapped in a resolved promise, so it needs no further download; the other is
 * fetched when its route is first opened.
 */
import type { Routes } from '@angular/router';
import { SavingMobileTraces, SavingTraceCode } from '@core/analytics/catalogue/saving-traces';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { MenuId } from '@core/navigation/menu-id';
import { page } from '@core/navigation/page-route';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { HOW_TO_FUND_FLAGS } from './how-to-fund/models/how-to-fund-my-account-options';
import { SavingDashboardPage } from './pages/saving-dashboard-page';

/**
 * The second path gets one parameter for each flag: with flags `a` and `b` the join gives the link
 * followed by `/:a/:b`. The order of `HOW_TO_FUND_FLAGS` is thus the order of the values in the
 * address.
 */
export default [
  page(SavingRoute.ROOT, () => Promise.resolve(SavingDashboardPage), {
    menuId: MenuId.SAVING,
    trace: SavingMobileTraces[SavingTraceCode.SAVING],
    log: MobileLogFeatureCode.DASHBOARD,
  }),
  page([SavingRoute.HOW_TO_FUND_MY_ACCOUNT_LINK, ...HOW_TO_FUND_FLAGS].join('/:'), () =>
    import('./how-to-fund/pages/saving-how-to-fund-my-account-page').then(
      (m) => m.SavingHowToFundMyAccountPage,
    ),
  ),
] satisfies Routes;
