/*
 * Declares the feature's one route, whose page module is imported only when the route's loader
 * function is called.
 */
import type { Routes } from '@angular/router';
import { page } from '@core/navigation/page-route';
import { ArchiveTaxesRoute } from '@core/navigation/routes/archive-taxes-route';

export default [
  page(
    ArchiveTaxesRoute.ARCHIVE_TAXES,
    () => import('./pages/setting-archive-taxes-page').then((m) => m.SettingArchiveTaxesPage),
    { title: 'component.archive-taxes-dialog.title' },
  ),
] satisfies Routes;
