import { inject, Injectable } from '@angular/core';
import { LoginHelper } from '@core/auth/login-helper';
import { OAuth2Service } from '@core/auth/oauth2-service';
import { UserProvider } from '@core/context/user-provider';
import { PageStack } from '@core/navigation/page-stack';
import { LoginRoute } from '@core/navigation/routes/login-route';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { StorageHelper } from '@core/storage/storage-helper';
import { StorageKey } from '@core/storage/storage-key';

/** Signs in to another account of the same person. A service, because its first step destroys the home page. */
@Injectable({ providedIn: 'root' })
export class AccountChange {
  private readonly login = inject(LoginHelper);
  private readonly oauth = inject(OAuth2Service);
  private readonly pages = inject(PageStack);
  private readonly user = inject(UserProvider);
  private isUnderWay = false;

  /** Ends in a restart of the app; given up or failed, on the home page. */
  async start(): Promise<void> {
    if (this.isUnderWay) return;
    this.isUnderWay = true;
    await this.pages.root(LoginRoute.LOGOUT);
    try {
      await this.oauth.reinitMobileAuthFlow();
    } catch {
      this.isUnderWay = false;
      // A session that ends meanwhile closes the choice too, and leads to the sign-in.
      if (this.user.getEmployeeId() !== null) await this.pages.root(SavingRoute.ROOT);
      return;
    }
    this.login.handleLoginResponse();
    StorageHelper.setBooleanSessionStorage(StorageKey.CHANGE_ACCOUNT, true);
    this.login.restartApp();
  }
}
