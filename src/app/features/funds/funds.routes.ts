/*
 * Builds the route table of the funds feature. The synthesis page is imported only when its route
 * is opened, while the alert routes and the guard from the same module load with this table.
 */
import type { Routes } from '@angular/router';
import { FundMobileTraces } from '@core/analytics/catalogue/fund-traces';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { FeatureCode } from '@core/models/feature-code';
import { MenuId } from '@core/navigation/menu-id';
import { page } from '@core/navigation/page-route';
import { FundsRoute } from '@core/navigation/routes/funds-route';
import { alertRoutes, mountFundAlertFabMenu } from './alerts/alert-routes';

/**
 * `satisfies` checks the array against `Routes` yet keeps its own inferred type. The alert routes
 * are spread in, so they are siblings of the funds page and not its children.
 */
export default [
  page(FundsRoute.FUNDS, () => import('./pages/fund-page').then((m) => m.FundPage), {
    title: 'component.fund.synthesis-title',
    back: false,
    menuId: MenuId.FUNDS,
    blockingMessages: FeatureCode.LISTE_FONDS_PROPOSES,
    guards: [mountFundAlertFabMenu],
    trace: FundMobileTraces.FUND,
    log: MobileLogFeatureCode.FONDS_SYNTH,
  }),
  ...alertRoutes,
] satisfies Routes;
