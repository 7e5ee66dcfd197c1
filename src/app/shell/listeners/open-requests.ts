/*
 * Connects requests from outside the usual page flow to the services that carry them out. A URL
 * that opens the app leads to no navigation here: its menu id is only left in LoginStepsService,
 * while the three bus events act at once.
 */
import { inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { LoginStepsService } from '@core/auth/login-steps-service';
import { AppInfo, InAppBrowser } from '@core/bridge/ports';
import { EventBus } from '@core/events/event-bus';
import { MenuNavigation } from '@core/navigation/menu-navigation';
import { PageStack } from '@core/navigation/page-stack';
import { HelpRoute } from '@core/navigation/routes/help-route';

const MENU_ID = 'dfMenuId=';

/** Opens the links that CMS texts, partners and other apps request. */
@Injectable({ providedIn: 'root' })
export class OpenRequests {
  constructor() {
    const bus = inject(EventBus);
    const browser = inject(InAppBrowser);
    const menu = inject(MenuNavigation);
    const pages = inject(PageStack);
    const steps = inject(LoginStepsService);

    // Keeps what follows the marker: a URL ending in 'dfMenuId=FUNDS' stores 'FUNDS'. A later URL
    // overwrites the earlier value.
    inject(AppInfo)
      .appUrlOpen$.pipe(takeUntilDestroyed())
      .subscribe(({ url }) => (steps.deepLinkMenuId = url.split(MENU_ID).at(-1)));
    bus
      .of('DOWNLOAD_FROM_APP_MOBILE')
      .pipe(takeUntilDestroyed())
      .subscribe((url) => browser.open(url, '_system', 'location=yes').show());
    bus
      .of('EXTERNAL_LINKS_NAVIGATE')
      .pipe(takeUntilDestroyed())
      .subscribe((menuId) => void menu.navigateTo(menuId));
    // Both defaults matter: an event without a payload, or with one that names no event, opens the
    // 'start' route.
    bus
      .of('OPEN_CHATBOT')
      .pipe(takeUntilDestroyed())
      .subscribe(({ event = 'start' } = {}) => {
        void pages.forward(`/${HelpRoute.HELP_CHATBOT_BASE_LINK}/${event}`, { animated: false });
      });
  }
}
