import { DestroyRef, inject, Injectable } from '@angular/core';
import { isActive, Router } from '@angular/router';
import { AppInfo, PhonePlatform } from '../bridge/ports';
import { HeaderActions } from '../navigation/header-actions';
import { LoginRoute } from '../navigation/routes/login-route';
import { SavingRoute } from '../navigation/routes/saving-route';

const CLOSABLE_ROUTES = [LoginRoute.LOGIN, LoginRoute.LOGOUT, SavingRoute.ROOT];
/** Below dialogs and menus, above Ionic's own handler at 0, which would pop a page behind the back of `PageStack`. */
const BACK_BUTTON_PRIORITY = 1;

/** The back button when nothing is open: it leaves the page or, from a first page on Android, the app. */
@Injectable({ providedIn: 'root' })
export class PlatformService {
  private readonly phone = inject(PhonePlatform);
  private readonly router = inject(Router);
  readonly isAndroid = this.phone.isAndroid;
  readonly isIos = this.phone.isIos;

  constructor() {
    const app = inject(AppInfo);
    const header = inject(HeaderActions);
    const endWatch = this.phone.onBackButton(BACK_BUTTON_PRIORITY, () => {
      if (!this.isClosableRoute()) header.systemBack();
      else if (this.isAndroid) void app.exit();
    });
    inject(DestroyRef).onDestroy(endWatch);
  }

  isClosableRoute(): boolean {
    return CLOSABLE_ROUTES.some((route) =>
      isActive(`/${route}`, this.router, { paths: 'exact', queryParams: 'exact' })(),
    );
  }
}
