/*
 * Declares the routes for the list of availabilities and for a single date, which is passed in the
 * path. Both belong to the savings menu; the date page brings its own header, so its route sets no
 * title or back link.
 */
import type { Routes } from '@angular/router';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { MenuId } from '@core/navigation/menu-id';
import { page } from '@core/navigation/page-route';
import { SavingRoute } from '@core/navigation/routes/saving-route';

export const availabilityRoutes: Routes = [
  page(
    SavingRoute.AVAILABILITY_LINK,
    () => import('./pages/availability-page').then((m) => m.AvailabilityPage),
    {
      title: 'component.availability.your-availabilities',
      back: SavingRoute.ROOT,
      menuId: MenuId.SAVING,
      log: MobileLogFeatureCode.SAVING_AVAILABILITY,
    },
  ),
  page(
    `${SavingRoute.AVAILABILITY_DATE_LINK}/:date`,
    () => import('./pages/availability-date-page').then((m) => m.AvailabilityDatePage),
    { ownHeader: true, menuId: MenuId.SAVING },
  ),
];
