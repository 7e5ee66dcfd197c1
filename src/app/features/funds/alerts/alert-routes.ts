/*
 * Declares the pages to create and to update a fund alert, and their help page. The two form pages
 * are one component under two addresses and titles, with guards that ask for a stored fund and
 * mount the overlays for the form. The help page has no such guards.
 */
import { inject } from '@angular/core';
import type { Route, Routes } from '@angular/router';
import { mountOverlay } from '@core/navigation/feature-overlays';
import { page } from '@core/navigation/page-route';
import { requirePrepared } from '@core/navigation/require-prepared';
import { FundAlertRoute } from '@core/navigation/routes/fund-alert-route';
import { FundsRoute } from '@core/navigation/routes/funds-route';
import { FUND_ALERT_HELP } from './components/fund-alert-form-help';
import { FundAlertFacade } from './data/fund-alert-facade';

/** For the pages that raise `ALERT_FAB_BUTTON`, themselves or through a fund sheet. */
export const mountFundAlertFabMenu = mountOverlay(() =>
  import('./components/page-fund-alert-fab-menu').then((m) => m.PageFundAlertFabMenu),
);

/**
 * The fund is given as a function, not as a value, since `inject` needs an injection context and
 * there is none while this module loads.
 */
const requireStoredFund = requirePrepared(
  FundsRoute.FUNDS,
  () => inject(FundAlertFacade).getFundAlertStateSnapshot().fundDetailByFcp,
);

/**
 * The fund check is listed ahead of the two overlays, which serve a form that needs a fund.
 */
const formPage = (address: string, title: string): Route =>
  page(address, () => import('./pages/fund-alert-form-page').then((m) => m.FundAlertFormPage), {
    title,
    help: FUND_ALERT_HELP,
    guards: [
      requireStoredFund,
      mountFundAlertFabMenu,
      mountOverlay(() => import('./components/page-delete-fund-alert').then((m) => m.PageDeleteFundAlert)),
    ],
  });

export const alertRoutes: Routes = [
  formPage(FundAlertRoute.CREATE_ALERT, 'component.fund-alert-management.title.create'),
  formPage(FundAlertRoute.UPDATE_ALERT, 'component.fund-alert-management.title.update'),
  page(
    FundAlertRoute.HELP_ALERT,
    () => import('./pages/fund-alert-form-help-page').then((m) => m.FundAlertFormHelpPage),
    { title: FUND_ALERT_HELP.title },
  ),
];
