import { inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import {
  filter,
  first,
  firstValueFrom,
  map,
  merge,
  Subject,
  switchMap,
  take,
  takeUntil,
  takeWhile,
  timer,
} from 'rxjs';
import { MenuTraceBuilder, MenuTraceCode } from '../analytics/catalogue/menu-traces';
import { AuthUrlHelper } from '../api/auth-url-helper';
import { BrowserHandle, BrowserTarget, InAppBrowser } from '../bridge/ports';
import { AppEnvironment } from '../config/app-environment';
import { UserProvider } from '../context/user-provider';
import { EventBus } from '../events/event-bus';
import { NotificationAction } from '../events/shell-events';
import { CrashReportLogger } from '../logging/crash-report-logger';
import { PageStack } from '../navigation/page-stack';
import { LoginRoute } from '../navigation/routes/login-route';
import { waitVisibly } from '../page/wait-visibly';
import { BootControl } from '../startup/boot-control';
import { StorageHelper } from '../storage/storage-helper';
import { EMPLOYEE_FLAGS, StorageKey } from '../storage/storage-key';
import type { IdpSsoAnswer } from './auth-service';
import { BiometricService } from './biometric-service';
import { buildSsoPage } from './sso-page';
import { TokenResponse, TokenStore } from './token-store';

/** A page still hidden after this time is given up. */
const HIDDEN_PAGE_PATIENCE = 30_000;
const LOGOUT_PATIENCE = 5_000;

/** Manages the session: identity pages in the in-app browser, expiry and logout. */
@Injectable({ providedIn: 'root' })
export class LoginHelper {
  private readonly biometrics = inject(BiometricService);
  private readonly browser = inject(InAppBrowser);
  private readonly bus = inject(EventBus);
  private readonly logger = inject(CrashReportLogger);
  private readonly pages = inject(PageStack);
  private readonly user = inject(UserProvider);
  private readonly deadline$ = new Subject<number>();

  constructor() {
    this.deadline$
      .pipe(
        switchMap((deadline) => timer(0, 1000).pipe(first(() => Date.now() > deadline))),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.bus.publish('HTTP_UNAUTHORIZED'));
    this.bus
      .of('USER_AUTHENTIFIED')
      .pipe(takeUntilDestroyed())
      .subscribe(() => StorageHelper.setBooleanSessionStorage(StorageKey.LOGOUT, false));
  }

  static generateRedirectUri(path: string): string {
    return `https://${AppEnvironment.config.hostname}/${path}`;
  }

  static getChangePasswordRedirectUri(): string {
    return this.generateRedirectUri(AppEnvironment.config.auth.passwordChangeRedirectUri);
  }

  static getChangeSecretQuestionRedirectUri(): string {
    return this.generateRedirectUri(AppEnvironment.config.auth.secretQuestionChangeRedirectUri);
  }

  static getChangePersonalEmailRedirectUri(): string {
    return this.generateRedirectUri(AppEnvironment.config.auth.personalEmailChangeRedirectUri);
  }

  static getChangePersonalMobilePhoneRedirectUri(): string {
    return this.generateRedirectUri(AppEnvironment.config.auth.personalMobilePhoneChangeRedirectUri);
  }

  static isLogoutUrl(url?: string | null): boolean {
    return url?.startsWith(AppEnvironment.config.auth.logoutUri) ?? false;
  }

  /** The URL that ends a flow in the in-app browser; no page is served there. */
  static isCloseUrl(url?: string | null): boolean {
    if (!url) return false;
    const afterChanges = [
      this.getChangePasswordRedirectUri(),
      this.getChangeSecretQuestionRedirectUri(),
      this.getChangePersonalEmailRedirectUri(),
      this.getChangePersonalMobilePhoneRedirectUri(),
    ];
    // Phones add a prefix to a URL that they cannot load.
    return (
      url.includes(AppEnvironment.config.auth.closeUri) || afterChanges.some((uri) => url.startsWith(uri))
    );
  }

  static isDataUrl(url?: string | null): boolean {
    return url?.includes('data:text/html;base64') ?? false;
  }

  /** What one account has skipped or seen in this run must not count for the next. */
  static forgetEmployeeFlags(): void {
    for (const key of EMPLOYEE_FLAGS) StorageHelper.removeSessionStorage(key);
  }

  /**
   * Opens a page hidden and shows it once loaded; one that does not load is closed, with a notice. The subscriptions
   * live as long as the page: a restart of the app must not leave it open for good.
   */
  openInAppBrowser(
    address: string | URL,
    target: BrowserTarget,
    options = '',
    extra?: unknown,
  ): BrowserHandle {
    const url = String(address);
    const hidden = `${options}${options && ','}hidden=yes,zoom=no`;
    const page = this.browser.open(url, target, hidden, extra);
    const isAwaited = this.isAwaited(url);
    let isShown = false;

    if (isAwaited) {
      page.loadStop$.pipe(take(1), takeUntil(page.exit$), waitVisibly(this.bus)).subscribe();
      // Whoever goes on without it must not find it over the next page.
      const isHidden = (): boolean => !isShown;
      this.pages.opening$.pipe(takeWhile(isHidden), takeUntil(page.exit$)).subscribe(() => page.close());
    }
    page.loadStop$.pipe(take(1)).subscribe(() => {
      if (LoginHelper.isLogoutUrl(url)) {
        page.close();
      } else if (!LoginHelper.isDataUrl(url)) {
        isShown = true;
        page.show();
      }
    });
    merge(page.loadError$, timer(HIDDEN_PAGE_PATIENCE).pipe(takeUntil(page.exit$)))
      .pipe(filter(() => !isShown))
      .subscribe(() => {
        page.close();
        if (isAwaited) this.bus.publish('HTTP_UNKNOWN');
      });
    page.loadStart$.pipe(filter((started) => LoginHelper.isCloseUrl(started.url))).subscribe(() => {
      this.bus.publish('IN_APP_BROWSER_CLOSED');
      page.close();
    });
    if (AuthUrlHelper.isAuthorizeUrl(url)) this.handOverAnswer(page);
    return page;
  }

  askToLogout(): void {
    this.bus.publish('NOTIFICATION', {
      content: 'component.login.notifications.logout',
      action: NotificationAction.LOGOUT,
    });
  }

  /** Ends in a restart of the app, whatever fails on the way. */
  async logout(): Promise<void> {
    this.logger.flush();
    this.bus.publish('ACTION', MenuTraceBuilder.createMenuTraceMobile(MenuTraceCode.MENU_ACTION_LOGOUT));
    await Promise.allSettled([this.endSession(), this.pages.root(`/${LoginRoute.LOGOUT}`)]);
    this.restartApp();
  }

  /** Forgets the employee, here and at the identity service. Resolves once its logout page is gone, or overdue. */
  async endSession(): Promise<void> {
    TokenStore.clear();
    this.user.setEmployeeId(null);
    this.user.setUserConnection(undefined);
    LoginHelper.forgetEmployeeFlags();
    StorageHelper.setBooleanLocalStorage(StorageKey.FRESH_SIGN_IN_REQUIRED, true);
    const { exit$ } = this.openInAppBrowser(AppEnvironment.config.auth.logoutUri, '_blank');
    await firstValueFrom(merge(exit$, timer(LOGOUT_PATIENCE)));
  }

  /** Without a response the access token says how long the session lasts. */
  handleLoginResponse(response?: TokenResponse): void {
    const lifetime = Number(response?.expires_in);
    this.initSessionTimer(Number.isFinite(lifetime) ? lifetime : TokenStore.getExpiresIn());
  }

  initSessionTimer(lifetime: number): void {
    this.deadline$.next(Date.now() + lifetime * 1000);
  }

  isAllowBiometrics(): boolean {
    return StorageHelper.getBooleanLocalStorage(StorageKey.ALLOW_BIOMETRICS);
  }

  /** What a refusal leaves in the vault would open this employee's account to whoever allows biometrics next. */
  setAllowBiometrics(isAllowed: boolean): void {
    StorageHelper.setBooleanLocalStorage(StorageKey.ALLOW_BIOMETRICS, isAllowed);
    if (isAllowed) return;
    this.biometrics
      .clearSecret()
      .catch((error: unknown) => this.logger.error('The biometric vault could not be emptied', error));
  }

  isAllowBiometricsUndefined(): boolean {
    return StorageHelper.getLocalStorage(StorageKey.ALLOW_BIOMETRICS) === null;
  }

  /** Posts the SSO response from a hidden page; the service provider ends it by redirecting to the relay state. */
  submitSamlResponse(answer: IdpSsoAnswer, relayState: string): void {
    this.openInAppBrowser(buildSsoPage(answer, relayState), '_blank');
  }

  restartApp(): void {
    BootControl.getbootControl().restart();
  }

  failToLogIn(): void {
    this.bus.publish('NOTIFICATION', {
      content: 'component.login.notifications.error',
      action: NotificationAction.CLOSE_APP,
    });
  }

  /** Logout and SSO pages are never shown, and the login page itself reports how a sign-in goes. */
  private isAwaited(url: string): boolean {
    const isOnLoginPage = AuthUrlHelper.isAuthorizeUrl(url) && this.user.getEmployeeId() === null;
    return !isOnLoginPage && !LoginHelper.isLogoutUrl(url) && !LoginHelper.isDataUrl(url);
  }

  /** The OAuth client listens for it as a `message` event of the app's own window. */
  private handOverAnswer(page: BrowserHandle): void {
    const { redirectUri } = AppEnvironment.config.auth;
    page.loadStart$
      .pipe(
        map(({ url }) => url),
        filter((url) => url.startsWith(redirectUri)),
      )
      .subscribe((url) => {
        const { search } = new URL(url);
        window.postMessage(`#${search.slice(1)}`, window.location.origin);
      });
  }
}
