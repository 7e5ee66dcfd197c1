/*
 * Prepares what later steps read, the platform and the version in the shared context, and then
 * takes one of three ways: finish a change of account, log out, or check the surroundings and open
 * the sign-in. The order matters, since the version check and the platform-specific steps rely on
 * the context being filled. Where the network, maintenance or a failed load ends the start,
 * `stop()` shows a notice instead of a page. Slow or failing answers about maintenance and updates
 * don't hold the user back.
 */
import { inject, Injectable } from '@angular/core';
import { ContributionService } from '@core/api/services/contribution-service';
import { LoginHelper } from '@core/auth/login-helper';
import { AppInfo, type BrowserHandle, PhonePlatform, SplashScreen, StatusBar } from '@core/bridge/ports';
import { ContextProvider } from '@core/context/context-provider';
import { StyleProvider } from '@core/context/style-provider';
import { UserProvider } from '@core/context/user-provider';
import { PermissionService } from '@core/device/permission-service';
import { RateStoreHelper } from '@core/device/rate-store-helper';
import { EventBus } from '@core/events/event-bus';
import { PageStack } from '@core/navigation/page-stack';
import { LoginRoute } from '@core/navigation/routes/login-route';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { NetworkHelper } from '@core/startup/network-helper';
import { SorryPageService } from '@core/startup/sorry-page-service';
import { START_TIMEOUT } from '@core/startup/start-timeout';
import { StorageHelper } from '@core/storage/storage-helper';
import { StorageKey } from '@core/storage/storage-key';
import { EmployeeFacade } from '@features/employee/data/employee-facade';
import { filter, firstValueFrom, timeout } from 'rxjs';
import { NewestVersion } from './newest-version';

/** Finds out why the app has started, and leads to the first page. */
@Injectable({ providedIn: 'root' })
export class StartUp {
  private readonly app = inject(AppInfo);
  private readonly bus = inject(EventBus);
  private readonly context = inject(ContextProvider);
  private readonly contributions = inject(ContributionService);
  private readonly employee = inject(EmployeeFacade);
  private readonly login = inject(LoginHelper);
  private readonly pages = inject(PageStack);
  private readonly network = inject(NetworkHelper);
  private readonly permissions = inject(PermissionService);
  private readonly newestVersion = inject(NewestVersion);
  private readonly phone = inject(PhonePlatform);
  private readonly rating = inject(RateStoreHelper);
  private readonly sorryPage = inject(SorryPageService);
  private readonly splash = inject(SplashScreen);
  private readonly statusBar = inject(StatusBar);
  private readonly styles = inject(StyleProvider);
  private readonly user = inject(UserProvider);

  async begin(): Promise<void> {
    await this.phone.ready();
    // Not awaited, so the first page doesn't wait for it.
    void this.rating.init();
    this.context.isIos = this.phone.isIos;
    this.context.isAndroid = this.phone.isAndroid;
    if (this.phone.isNative) this.keepWindowsInside();
    // Has to finish before `connect()`: without a version `isRecentEnough()` skips its request and
    // lets the app pass.
    await this.readVersion();
    // The flag is tested first, because a native app that still knows an employee would otherwise
    // be logged out in the middle of the change.
    if (StorageHelper.getBooleanSessionStorage(StorageKey.CHANGE_ACCOUNT)) await this.changeAccount();
    else if (this.phone.isNative && this.user.getEmployeeId() !== null) await this.login.logout();
    else await this.connect();
  }

  private async readVersion(): Promise<void> {
    try {
      this.context.version = (await this.app.getInfo()).version;
    } catch {
      // A web page has no installed version.
    }
  }

  /** Otherwise `window.open` would leave the app for the system browser, with no way back. */
  private keepWindowsInside(): void {
    // Holds only the window opened last; a second `window.open` replaces it, and `window.close`
    // does nothing before the first.
    let page: BrowserHandle | undefined;
    window.open = (url = '', target, options) => {
      page = this.login.openInAppBrowser(url, target === '_system' ? target : '_blank', options);
      // Callers get the browser handle under the type of a window, so they can rely only on what
      // the handle offers.
      return page as unknown as Window;
    };
    window.close = () => page?.close();
  }

  /** The home page has signed in to another account of the same employee, then started the app again. */
  private async changeAccount(): Promise<void> {
    // Reset before anything can fail, so that a later start in the same session doesn't repeat the
    // change.
    StorageHelper.setBooleanSessionStorage(StorageKey.CHANGE_ACCOUNT, false);
    LoginHelper.forgetEmployeeFlags();
    this.login.handleLoginResponse();
    const isLoaded = await this.loadEmployee();
    // Hidden after either outcome, so that the notice or the home page can be seen.
    await this.splash.hide();
    if (!isLoaded) {
      this.stop('component.login.notifications.error');
      return;
    }
    // Settled before the event goes out, so its subscribers run after the user has been asked.
    await this.askForTracking();
    this.bus.publish('USER_AUTHENTIFIED');
    await this.pages.root(`/${SavingRoute.ROOT}`);
  }

  private async loadEmployee(): Promise<boolean> {
    // `firstValueFrom` subscribes at once, so it already listens when the load below begins.
    // `LOADING` then `SUCCESS` gives true; `LOADING` then `ERROR` gives false.
    const outcome = firstValueFrom(
      this.employee.mobileLogInStatus$.pipe(filter((status) => status !== 'LOADING')),
    );
    // The outcome is read from the status above; the empty handler keeps RxJS from reporting the
    // same failure as unhandled.
    this.employee.loadInitialMobileEmployeeFullProfile().subscribe({ error: () => undefined });
    return (await outcome) === 'SUCCESS';
  }

  private async connect(): Promise<void> {
    if (!(await this.network.isConnected())) {
      this.stop('component.login.notifications.no-internet');
      return;
    }
    // Side by side, the checks take as long as the slowest, not their sum. `isOpen()` and
    // `isRecentEnough()` inform the user themselves, so a false needs nothing more here.
    const checks = await Promise.all([this.isOpen(), this.isRecentEnough(), this.newestVersion.isRunning()]);
    if (checks.includes(false)) return;
    await this.askForTracking();
    // A status bar failure must not block the sign-in.
    await this.dressStatusBar().catch(() => undefined);
    await this.splash.hide();
    await this.pages.root(`/${LoginRoute.LOGIN}`);
  }

  /** False during maintenance. Without an answer the app counts as open. */
  private async isOpen(): Promise<boolean> {
    const request = this.sorryPage.getSorryPage().pipe(timeout(START_TIMEOUT));
    // A timeout, a failed request and a stream that ends without a value all become `undefined`,
    // which counts as open.
    const answer = await firstValueFrom(request).catch(() => undefined);
    // The label is the text of the notice, so maintenance without one doesn't stop the start.
    if (!answer?.enabled || !answer.label) return true;
    this.stop(answer.label);
    return false;
  }

  /** A newer version may be offered or, before anybody can sign in, required. Without an answer, this one will do. */
  private async isRecentEnough(): Promise<boolean> {
    const { version } = this.context;
    if (!version) return true;
    try {
      // Whatever isn't iOS asks as Android.
      const os = this.context.isIos ? 'iOS' : 'Android';
      const update = await firstValueFrom(
        this.contributions.getAppConfig(os, version).pipe(timeout(START_TIMEOUT)),
      );
      if (!update.updateStatus) return true;
      // Set before the event, so that its subscribers already find it in the context.
      this.context.hasAppUpdate = true;
      this.bus.publish('APP_UPDATE', update);
      void this.splash.hide();
      // With any other status the offer is published and the sign-in still opens; only `MANDATORY`
      // ends the start.
      return update.updateStatus !== 'MANDATORY';
    } catch {
      return true;
    }
  }

  private async askForTracking(): Promise<void> {
    if (this.context.isIos) await this.permissions.requestAppTrackingTransparency();
  }

  /**
   * Does nothing when neither platform is set. A rejected colour also skips the style, and
   * `connect()` swallows the error.
   */
  private async dressStatusBar(): Promise<void> {
    if (this.context.isIos) {
      await this.statusBar.setStyle('LIGHT');
    } else if (this.context.isAndroid) {
      await this.statusBar.setBackgroundColor(this.styles.readPrimaryPaletteProperty(700) ?? '');
      await this.statusBar.setStyle('DEFAULT');
    }
  }

  /** The notice's button starts the app again. */
  private stop(content: string): void {
    this.bus.publish('NOTIFICATION', { content, action: 'CLOSE_APP' });
    // Not awaited, so callers can return right after the notice is published.
    void this.splash.hide();
  }
}
