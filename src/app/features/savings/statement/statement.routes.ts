/*
 * Registers the statement page under its link, with the savings root as back target; the dynamic
 * import defers loading the page's code.
 */
import type { Routes } from '@angular/router';
import { page } from '@core/navigation/page-route';
import { SavingRoute } from '@core/navigation/routes/saving-route';

export const statementRoutes: Routes = [
  page(
    SavingRoute.DOWNLOAD_STATEMENT_LINK,
    () => import('./pages/saving-download-statement-page').then((m) => m.SavingDownloadStatementPage),
    { title: 'component.saving-download-statement.mobile.breadcrumb', back: SavingRoute.ROOT },
  ),
];
