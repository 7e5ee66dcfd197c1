import { inject, Injectable } from '@angular/core';
import { MenuIdRoutes } from './menu-id-routes';
import { PageStack } from './page-stack';

/** Opens the page that a text of the CMS, the chatbot or an outside link names by a menu id of the web front. */
@Injectable({ providedIn: 'root' })
export class MenuNavigation {
  private readonly pages = inject(PageStack);

  /** As the first page of a new stack. Nothing opens for an id that the app has no page for. */
  async navigateTo(menuId: string): Promise<void> {
    const path = Object.hasOwn(MenuIdRoutes, menuId) && MenuIdRoutes[menuId];
    if (path) await this.pages.root(path);
  }
}
