import type { Routes } from '@angular/router';
import { page } from '@core/navigation/page-route';
import { AboutRoute } from '@core/navigation/routes/about-route';
import { NewsRoute } from '@core/navigation/routes/news-route';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { comingPages } from '@widgets/coming/coming-routes';

export default [
  page(
    SavingRoute.BLOCKING_MESSAGES_LINK,
    () => import('./pages/blocking-messages-page').then((m) => m.BlockingMessagesPage),
    { title: 'error.page.not-available-title' },
  ),
  comingPages(NewsRoute.NEWS, 'component.common.informations'),
  comingPages(AboutRoute.ROOT, 'component.common.about'),
] satisfies Routes;
