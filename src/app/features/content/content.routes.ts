import type { Routes } from '@angular/router';
import { AboutRoute } from '@core/navigation/routes/about-route';
import { NewsRoute } from '@core/navigation/routes/news-route';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { comingPages } from '@widgets/coming/coming-routes';

export default [
  comingPages(SavingRoute.BLOCKING_MESSAGES_LINK, 'error.page.not-available-title'),
  comingPages(NewsRoute.NEWS, 'component.common.informations'),
  comingPages(AboutRoute.ROOT, 'component.common.about'),
] satisfies Routes;
