import type { Route } from '@angular/router';
import type { MenuId } from '@core/navigation/menu-id';
import { page } from '@core/navigation/page-route';

/** Placeholder for an address and all below it. A real page stands before it; the last one removes it. */
export const comingPages = (path: string, title: string, menuId?: MenuId): Route => ({
  path,
  children: [
    page('**', () => import('./coming-page').then((m) => m.ComingPage), {
      title,
      menuId,
      back: menuId ? false : undefined,
    }),
  ],
});
