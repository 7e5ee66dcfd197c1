import { DestroyRef, inject, Injectable } from '@angular/core';
import { isActive, Router } from '@angular/router';
import { AppInfo, PhonePlatform } from '../bridge/ports';
import { LoginRoute } from '../navigation/routes/login-route';
import { SavingRoute } from '../navigation/routes/saving-route';

const CLOSABLE_ROUTES = [LoginRoute.LOGIN, LoginRoute.LOGOUT, SavingRoute.ROOT];
/** The shell kit goes back through the pages first. */
const BELOW_NAVIGATION = -1;

/** Lets the back button of an Android phone leave the app where there is nothing to go back to. */
@Injectable({ providedIn: 'root' })
export class PlatformService {
  private readonly phone = inject(PhonePlatform);
  private readonly router = inject(Router);
  readonly isAndroid = this.phone.isAndroid;
  readonly isIos = this.phone.isIos;

  constructor() {
    const app = inject(AppInfo);
    const endWatch = this.phone.onBackButton(BELOW_NAVIGATION, (next) => {
      if (this.isAndroid && this.isClosableRoute()) void app.exit();
      next();
    });
    inject(DestroyRef).onDestroy(endWatch);
  }

  isClosableRoute(): boolean {
    return CLOSABLE_ROUTES.some((route) =>
      isActive(`/${route}`, this.router, { paths: 'exact', queryParams: 'exact' })(),
    );
  }
}
