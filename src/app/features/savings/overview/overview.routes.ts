/*
 * Declares the error pages of the savings and the detail page, all leading back to the savings
 * root. Each error address ends with a message parameter, and the detail address with the `type`
 * that selects the tab to open.
 */
import type { Route, Routes } from '@angular/router';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { MenuId } from '@core/navigation/menu-id';
import { page } from '@core/navigation/page-route';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { ErrorRouteParam } from './models/error-route-param';

/**
 * The parameter is named by the same constant that the error page reads, so the two can't drift
 * apart. Without `menuId`, as for the availabilities, the route is built with an undefined menu
 * entry.
 */
const errorPage = (address: string, title: string, menuId?: MenuId): Route =>
  page(
    `${address}/:${ErrorRouteParam.NAVIGATE_MESSAGE}`,
    () => import('./pages/error-page').then((m) => m.ErrorPage),
    { title, back: SavingRoute.ROOT, menuId },
  );

export const overviewRoutes: Routes = [
  errorPage(
    `${SavingRoute.ROOT}/${SavingRoute.ORIGIN_ERROR}`,
    'component.saving-origin-donut.title',
    MenuId.SAVING,
  ),
  errorPage(SavingRoute.COMPOSITION_ERROR_LINK, 'component.common.your-saving', MenuId.SAVING),
  errorPage(SavingRoute.EVOLUTION_ERROR_LINK, 'component.common.your-evolution', MenuId.SAVING),
  errorPage(SavingRoute.AVAILABILITY_ERROR_LINK, 'component.availability.your-availabilities'),
  page(
    `${SavingRoute.DETAIL_CONTENT_LINK}/:type`,
    () => import('./pages/detail-content-page').then((m) => m.DetailContentPage),
    {
      title: 'component.saving-distribution.title',
      back: SavingRoute.ROOT,
      menuId: MenuId.SAVING,
      log: MobileLogFeatureCode.SAVING_DETAIL_CONTENT,
    },
  ),
];
