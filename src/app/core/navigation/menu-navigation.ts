import { inject, Injectable } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { MenuIdRoutes } from './menu-id-routes';

/** Opens the page that a text of the CMS, the chatbot or an outside link names by a menu id of the web front. */
@Injectable({ providedIn: 'root' })
export class MenuNavigation {
  private readonly navigation = inject(NavController);

  /** As the first page of a new stack. Nothing opens for an id that the app has no page for. */
  async navigateTo(menuId: string): Promise<void> {
    const path = Object.hasOwn(MenuIdRoutes, menuId) && MenuIdRoutes[menuId];
    if (path) await this.navigation.navigateRoot(path);
  }
}
