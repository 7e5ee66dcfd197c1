/*
 * Signs an employee in without a password: the vault releases a refresh token, the OAuth service
 * exchanges it and the login helper takes the answer. `checkSensor` has to run first, since the
 * offer rests on the sensor in the login store and on `hasSecret`. `signIn` turns failures of
 * sensor, vault and refresh into an outcome, so the caller chooses by value instead of catching.
 * After a sign-in with the password, `keepRefreshToken` fills the vault for the next time.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { computed, inject, Injectable, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { LoginTraceBuilder, LoginTraceCode } from '@core/analytics/login-traces';
import { BiometricService } from '@core/auth/biometric-service';
import { LoginHelper } from '@core/auth/login-helper';
import { LoginStore } from '@core/auth/login-store';
import { OAuth2Service } from '@core/auth/oauth2-service';
import { PhonePlatform } from '@core/bridge/ports';
import { AppEnvironment } from '@core/config/app-environment';
import { EventBus } from '@core/events/event-bus';
import { LoggerService } from '@core/logging/logger-service';

/** `cancelled`: the prompt was dismissed, or the sensor has become unusable. */
export type QuickSignInOutcome = 'signed-in' | 'cancelled' | 'vault-unreadable' | 'token-refused' | 'failed';

/** The sign-in with the refresh token that the biometric vault keeps. */
@Injectable()
export class QuickSignIn {
  private readonly bus = inject(EventBus);
  private readonly logger = inject(LoggerService);
  private readonly login = inject(LoginHelper);
  private readonly oauth = inject(OAuth2Service);
  private readonly phone = inject(PhonePlatform);
  private readonly store = inject(LoginStore);
  private readonly vault = inject(BiometricService);
  /**
   * `requireSync` makes the signal hold a state from the start, without an `undefined` to handle;
   * it throws if the store does not emit on subscription.
   */
  private readonly sensors = toSignal(this.store.state$, { requireSync: true });
  /**
   * Set by `checkSensor` alone: a token stored later shows in `offeredSensor` after the next
   * check.
   */
  private readonly hasSecret = signal(false);

  /** The sensor to offer, if any. An emptied vault is filled again by the next sign-in with the password. */
  readonly offeredSensor = computed<'FINGER' | 'FACE' | undefined>(() => {
    const sensor = this.sensors().supportFingerprint ? 'FINGER' : 'FACE';
    return this.hasSecret() && this.isBiometricSupportedAndAllowed() ? sensor : undefined;
  });

  /**
   * Waits for the phone before asking the vault. A failure of either question clears the sensor
   * and is logged, so callers can go on to the password.
   */
  async checkSensor(): Promise<void> {
    await this.phone.ready();
    try {
      this.store.setSensor(await this.vault.isAvailable());
      this.hasSecret.set(await this.vault.hasSecret());
    } catch (error) {
      this.store.setSensor(undefined);
      this.logger.error('Exception when check biometric availability', error);
    }
  }

  /** Whether a sign-in with the password should ask for a refresh token. */
  mayRemember(): boolean {
    // An employee who has not answered yet counts as willing: undefined gives `isRefused` false,
    // and the support of the device decides. An explicit no gives true.
    const isRefused = !this.login.isAllowBiometricsUndefined() && !this.login.isAllowBiometrics();
    return this.store.isSupportingBiometric() && !isRefused;
  }

  /** Offers to put the new refresh token into the vault. Resolves once the employee has answered. */
  async keepRefreshToken(): Promise<void> {
    const token = this.oauth.getRefreshToken();
    // Stricter than `mayRemember`: here the employee must have agreed, not merely left the
    // question open.
    if (!token || !this.isBiometricSupportedAndAllowed()) return;
    try {
      // A failure is logged and not passed on, since the sign-in itself has already succeeded.
      await this.vault.setSecret(token);
    } catch (error) {
      this.logger.error('Failed to save refresh token', error);
    }
  }

  async signIn(): Promise<QuickSignInOutcome> {
    // Picks the trace codes for the whole attempt: FINGER leads to `LOGIN_CHOICE_ACTION_FINGER`,
    // `LOGIN_CHOICE_FINGER` and so on. `LoginTraceCode` must have a member for each of these
    // names.
    const sensor = this.store.getSupportFingerprint() ? 'FINGER' : 'FACE';
    this.trace('ACTION', LoginTraceCode[`LOGIN_CHOICE_ACTION_${sensor}`]);
    // Asked again because the sensor may have changed since `checkSensor`; this ends the attempt
    // before the vault is opened.
    if (!(await this.isSensorStillUsable())) return 'cancelled';
    this.trace('VIEW', LoginTraceCode[`LOGIN_CHOICE_${sensor}`]);
    try {
      // The token must be in the OAuth service before `refreshToken` runs at the end.
      this.oauth.setRefreshToken(await this.vault.loadSecret());
    } catch (error) {
      this.trace('ACTION', LoginTraceCode[`LOGIN_CHOICE_${sensor}_ACTION_CANCEL`]);
      // A dismissal can simply be tried again, whereas another error means that the stored token
      // cannot be read and the password is needed.
      const isDismissed = this.vault.isDismissedError(error);
      this.logger.error(isDismissed ? 'User dismissed biometric' : 'Biometric may have changed', error);
      return isDismissed ? 'cancelled' : 'vault-unreadable';
    }
    this.trace('ACTION', LoginTraceCode[`LOGIN_CHOICE_${sensor}_ACTION_OK`]);
    this.logger.debug('Biometrics OK');
    return this.refreshToken();
  }

  /** A refresh opens no session at the identity service, and its partner sites need one. */
  openIdentitySession(): void {
    // Runs beside the sign-in: an error is swallowed, and the employee is still signed in to the
    // app.
    this.store.initIdpSso().subscribe({
      next: (answer) => this.login.submitSamlResponse(answer, AppEnvironment.config.auth.closeUri),
      error: () => undefined,
    });
  }

  private isBiometricSupportedAndAllowed(): boolean {
    return this.store.isSupportingBiometric() && this.login.isAllowBiometrics();
  }

  private async isSensorStillUsable(): Promise<boolean> {
    try {
      this.logger.debug('Biometrics is available with value', await this.vault.isAvailable());
      return true;
    } catch (error) {
      // Clearing the sensor in the store also updates `sensors`, from which `offeredSensor` is
      // computed.
      this.store.setSensor(undefined);
      this.logger.error('Biometric unavailable', error);
      return false;
    }
  }

  private async refreshToken(): Promise<QuickSignInOutcome> {
    try {
      this.login.handleLoginResponse(await this.oauth.refreshToken());
      return 'signed-in';
    } catch (error) {
      // A 4xx answer refuses the token itself, so the password is needed: 401 gives
      // `token-refused`. A 503, or status 0 when no answer came, gives `failed`, and the same
      // token may work later.
      const isRefused = error instanceof HttpErrorResponse && error.status >= 400 && error.status < 500;
      if (!isRefused) return 'failed';
      this.logger.error('Refresh token not valid', error);
      return 'token-refused';
    }
  }

  private trace(type: 'ACTION' | 'VIEW', code: LoginTraceCode): void {
    this.bus.publish(type, LoginTraceBuilder.createLoginTraceMobile(code));
  }
}
