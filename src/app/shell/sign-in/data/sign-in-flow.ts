/*
 * Runs one sign-in at a time and reacts to its result. `authenticate` and `showBiometric` obtain
 * the tokens and then start the loading of the employee; the result comes back through
 * `mobileLogInStatus$`, which the constructor follows. Success goes on to the messages and login
 * steps, an error ends the session, and an expired token gets one more try with the password.
 * `underWay` guards both ways in, so each path that hands the choice back has to clear it.
 */
import { inject, Injectable, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { LoginTraceBuilder, LoginTraceCode } from '@core/analytics/login-traces';
import { LoginHelper } from '@core/auth/login-helper';
import { OAuth2Service } from '@core/auth/oauth2-service';
import { ContextProvider } from '@core/context/context-provider';
import { UserProvider } from '@core/context/user-provider';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { EventBus } from '@core/events/event-bus';
import { LoggerService } from '@core/logging/logger-service';
import type { LoadStatus } from '@core/models/load-status';
import { StorageHelper } from '@core/storage/storage-helper';
import { StorageKey } from '@core/storage/storage-key';
import { EmployeeFacade } from '@features/employee/data/employee-facade';
import { EMPTY, Observable, switchMap } from 'rxjs';
import { EndOfSignIn } from './end-of-sign-in';
import { QuickSignIn } from './quick-sign-in';

const NOTICES = 'component.login.notifications';

/** A sign-in, by password or by sensor, from the choice to the loaded employee. Lives as long as the login page. */
@Injectable()
export class SignInFlow {
  private readonly bus = inject(EventBus);
  private readonly context = inject(ContextProvider);
  private readonly employee = inject(EmployeeFacade);
  private readonly end = inject(EndOfSignIn);
  private readonly logger = inject(LoggerService);
  private readonly login = inject(LoginHelper);
  private readonly notices = inject(PageNotificationHelper);
  private readonly oauth = inject(OAuth2Service);
  private readonly quick = inject(QuickSignIn);
  private readonly user = inject(UserProvider);
  /**
   * Stays true after a successful load, so that no second sign-in can start while the login steps
   * take over.
   */
  private readonly underWay = signal(false);
  /**
   * Remembers the way in until the employee has loaded: only a sign-in with the password offers to
   * store its refresh token.
   */
  private usedPassword = false;
  /**
   * Not reset, so a flow retries once in its whole life; this stops an endless loop of expired
   * tokens.
   */
  private hasRetried = false;

  readonly isUnderWay = this.underWay.asReadonly();
  readonly offeredSensor = this.quick.offeredSensor;

  constructor() {
    // Subscribed before `begin` can run, so the status of the first load is not missed. With
    // `switchMap`, a new status drops the work still running for the one before.
    this.employee.mobileLogInStatus$
      .pipe(
        switchMap((status) => this.follow(status)),
        takeUntilDestroyed(),
      )
      .subscribe();
  }

  /** Starts the sign-in that this device offers first; after a logout the sensor waits to be chosen. */
  async begin(): Promise<void> {
    // Must finish first: until then `offeredSensor` has no secret to go by and is undefined.
    await this.quick.checkSensor();
    if (!this.offeredSensor()) {
      await this.authenticate();
    } else if (!StorageHelper.getBooleanSessionStorage(StorageKey.LOGOUT) && !this.context.hasAppUpdate) {
      await this.showBiometric();
    }
  }

  /** With the password, on the identity service's page. */
  async authenticate(): Promise<void> {
    // Set before the first await, the flag makes a second press return here instead of opening
    // another sign-in.
    if (this.underWay()) return;
    this.underWay.set(true);
    this.usedPassword = true;
    const trace = LoginTraceBuilder.createLoginTraceMobile(LoginTraceCode.LOGIN_CHOICE_ACTION_PWD);
    this.bus.publish('ACTION', trace);
    try {
      // Whether to ask for a refresh token is settled here, before the employee has signed in.
      await this.oauth.initMobileAuthFlow(this.quick.mayRemember());
    } catch (error) {
      this.underWay.set(false);
      this.logger.error('Failed to init authentication flow', error);
      this.notices.notifyMessage(`${NOTICES}.error`);
      return;
    }
    // The login helper takes the new tokens before the employee's record is requested.
    this.login.handleLoginResponse();
    this.loadEmployee();
  }

  async showBiometric(): Promise<void> {
    if (this.underWay()) return;
    this.underWay.set(true);
    this.usedPassword = false;
    const outcome = await this.quick.signIn();
    if (outcome === 'signed-in') {
      // The identity session is opened when the profile load emits, not before, and for the sensor
      // only.
      this.loadEmployee(() => this.quick.openIdentitySession());
      return;
    }
    // Cleared before the notices, because their callback calls `authenticate`, which returns at
    // once while the flag is set. A `cancelled` outcome shows no notice: the choices just come
    // back.
    this.underWay.set(false);
    if (outcome === 'vault-unreadable') this.askForPassword(`${NOTICES}.biometric-change`);
    if (outcome === 'token-refused') this.askForPassword(`${NOTICES}.refresh-expired`);
    if (outcome === 'failed') this.notices.tryLater();
  }

  /** The outcome arrives as `mobileLogInStatus$`. */
  private loadEmployee(onceIdentified?: () => void): void {
    // The empty error handler keeps RxJS from reporting an unhandled error; `follow` deals with
    // the failure through the status.
    this.employee
      .loadInitialMobileEmployeeFullProfile()
      .subscribe({ next: onceIdentified, error: () => undefined });
  }

  private follow(status: LoadStatus): Observable<unknown> {
    if (status === 'SUCCESS') {
      // After the sensor there is nothing new to store, so the question resolves at once.
      return this.end.run(() => (this.usedPassword ? this.quick.keepRefreshToken() : Promise.resolve()));
    }
    if (status === 'ERROR') this.giveUp('error.try-later');
    // Once the employee is identified, the session-expired notice leads back to the sign-in instead.
    if (status === 'TOKEN_EXPIRED' && this.user.getEmployeeId() === null) this.retryOnce();
    // Statuses other than SUCCESS leave nothing to wait for; their work is already done above.
    return EMPTY;
  }

  private retryOnce(): void {
    this.logger.error('Login fail with refresh token', this.employee.getLoadErrorMessage());
    if (this.hasRetried) {
      this.giveUp(`${NOTICES}.error`);
      return;
    }
    this.hasRetried = true;
    // Without this, `authenticate` would take the failed attempt for one still running and return.
    this.underWay.set(false);
    void this.authenticate();
  }

  /** Ends the session too, or the password button would lead to the same account without showing the form. */
  private giveUp(notice: string): void {
    void this.login.endSession();
    this.underWay.set(false);
    this.notices.notifyMessage(notice);
  }

  /**
   * The password page opens when the employee answers the notice, so they learn the reason first.
   */
  private askForPassword(reason: string): void {
    this.notices.notifyMessageWithCallbackAction(reason, () => void this.authenticate());
  }
}
