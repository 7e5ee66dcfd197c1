import { HttpErrorResponse } from '@angular/common/http';
import { Component, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { LoginTraceBuilder, LoginTraceCode } from '@core/analytics/login-traces';
import { BiometricService } from '@core/auth/biometric-service';
import { LoginHelper } from '@core/auth/login-helper';
import { LoginStore } from '@core/auth/login-store';
import { OAuth2Service } from '@core/auth/oauth2-service';
import { PhonePlatform } from '@core/bridge/ports';
import { AppEnvironment } from '@core/config/app-environment';
import { ContextProvider } from '@core/context/context-provider';
import { UserProvider } from '@core/context/user-provider';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { EventBus } from '@core/events/event-bus';
import { EnvironmentHelper } from '@core/helpers/environment-helper';
import { LoggerService } from '@core/logging/logger-service';
import { StorageHelper } from '@core/storage/storage-helper';
import { StorageKey } from '@core/storage/storage-key';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { EmployeeFacade } from '@features/employee/public';
import { TranslatePipe } from '@ngx-translate/core';
import { EndOfSignIn } from './end-of-sign-in';
import { LoginMessagesFacade } from './login-messages-facade';
import { LoginPageContainer } from './login-page-container';

/** Signs the employee in, with the password on the identity service's page or with what the vault keeps. */
@Component({
  selector: 'app-login-page',
  imports: [AlertComponent, LoginPageContainer, TranslatePipe],
  templateUrl: './login-page.html',
  styleUrl: './login-page.css',
  providers: [EndOfSignIn],
})
export class LoginPage {
  private readonly bus = inject(EventBus);
  private readonly context = inject(ContextProvider);
  private readonly employee = inject(EmployeeFacade);
  private readonly login = inject(LoginHelper);
  private readonly logger = inject(LoggerService);
  private readonly messagesFacade = inject(LoginMessagesFacade);
  private readonly notices = inject(PageNotificationHelper);
  private readonly oauth = inject(OAuth2Service);
  private readonly phone = inject(PhonePlatform);
  private readonly store = inject(LoginStore);
  private readonly user = inject(UserProvider);
  private readonly vault = inject(BiometricService);
  /** The token of a sign-in was refused at once, and the employee sent back to sign in again. */
  private hasStartedAgain = false;

  protected readonly messages = toSignal(this.messagesFacade.authenticationMessages$);
  protected readonly isWaiting = signal(false);
  private readonly hasSecret = signal(false);
  private readonly sensors = toSignal(this.store.state$, { requireSync: true });
  protected readonly hasFingerprint = computed(() => this.sensors().supportFingerprint === true);
  protected readonly hasBiometrics = computed(
    () => this.hasFingerprint() || this.sensors().supportFacialRecognition === true,
  );
  protected readonly picture = computed(() =>
    EnvironmentHelper.getImagesUrl(this.hasFingerprint() ? 'fingerprint.svg' : 'faceId.svg'),
  );

  constructor() {
    inject(EndOfSignIn).watch();
    this.employee.mobileLogInStatus$.pipe(takeUntilDestroyed()).subscribe((status) => {
      // Whoever is known already reads that the session is over.
      if (status === 'TOKEN_EXPIRED' && this.user.getEmployeeId() === null) this.startAgain();
      if (status === 'ERROR') {
        this.isWaiting.set(false);
        this.notices.tryLater();
      }
    });
    this.messagesFacade.initMessages();
    void this.open();
  }

  protected isBiometricSupportedAndAllowed(): boolean {
    return this.hasBiometrics() && this.login.isAllowBiometrics();
  }

  /** An emptied vault is filled again by the next sign-in with the password. */
  protected canUseBiometrics(): boolean {
    return this.isBiometricSupportedAndAllowed() && this.hasSecret();
  }

  protected async authenticate(): Promise<void> {
    this.isWaiting.set(true);
    const isAllowed = this.login.isAllowBiometricsUndefined() || this.login.isAllowBiometrics();
    const remember = this.store.isSupportingBiometric() && isAllowed;
    this.trace('ACTION', LoginTraceCode.LOGIN_CHOICE_ACTION_PWD);
    try {
      await this.oauth.initMobileAuthFlow(remember);
    } catch (error) {
      this.isWaiting.set(false);
      this.logger.error('Failed to init authentication flow', error);
      this.notices.notifyMessage('component.login.notifications.error');
      return;
    }
    this.login.handleLoginResponse();
    this.loadEmployee(() => void this.keepRefreshToken());
  }

  protected async showBiometric(): Promise<void> {
    // Nobody may begin another sign-in beside this one.
    this.isWaiting.set(true);
    if ((await this.readVault()) && (await this.refreshToken())) {
      this.loadEmployee(() => this.signInAtPartners());
    } else {
      this.isWaiting.set(false);
    }
  }

  private async open(): Promise<void> {
    await this.phone.ready();
    await this.checkSensor();
    if (!this.canUseBiometrics()) {
      await this.authenticate();
    } else if (!StorageHelper.getBooleanSessionStorage(StorageKey.LOGOUT) && !this.context.hasAppUpdate) {
      await this.showBiometric();
    }
  }

  private async checkSensor(): Promise<void> {
    try {
      this.store.setSensor(await this.vault.isAvailable());
      this.hasSecret.set(await this.vault.hasSecret());
    } catch (error) {
      this.store.setSensor(undefined);
      this.logger.error('Exception when check biometric availability', error);
    }
  }

  private async readVault(): Promise<boolean> {
    const sensor = this.hasFingerprint() ? 'FINGER' : 'FACE';
    this.trace('ACTION', LoginTraceCode[`LOGIN_CHOICE_ACTION_${sensor}`]);
    await this.phone.ready();
    try {
      this.logger.debug('Biometrics is available with value', await this.vault.isAvailable());
    } catch (error) {
      this.store.setSensor(undefined);
      this.logger.error('Biometric unavailable', error);
      return false;
    }
    this.trace('VIEW', LoginTraceCode[`LOGIN_CHOICE_${sensor}`]);
    try {
      this.oauth.setRefreshToken(await this.vault.loadSecret());
    } catch (error) {
      this.trace('ACTION', LoginTraceCode[`LOGIN_CHOICE_${sensor}_ACTION_CANCEL`]);
      this.explainUnreadVault(error);
      return false;
    }
    this.trace('ACTION', LoginTraceCode[`LOGIN_CHOICE_${sensor}_ACTION_OK`]);
    this.logger.debug('Biometrics OK');
    return true;
  }

  private explainUnreadVault(error: unknown): void {
    if (this.vault.isDismissedError(error)) {
      this.logger.error('User dismissed biometric', error);
      return;
    }
    this.logger.error('Biometric may have changed', error);
    this.askForPassword('component.login.notifications.biometric-change');
  }

  private async refreshToken(): Promise<boolean> {
    try {
      this.login.handleLoginResponse(await this.oauth.refreshToken());
      return true;
    } catch (error) {
      if (error instanceof HttpErrorResponse && error.status >= 400 && error.status < 500) {
        this.logger.error('Refresh token not valid', error);
        this.askForPassword('component.login.notifications.refresh-expired');
      } else {
        this.notices.tryLater();
      }
      return false;
    }
  }

  /** How the loading ends shows in the sign-in status. */
  private loadEmployee(onceKnown: () => void): void {
    this.employee
      .loadInitialMobileEmployeeFullProfile()
      .subscribe({ next: onceKnown, error: () => undefined });
  }

  private async keepRefreshToken(): Promise<void> {
    const token = this.oauth.getRefreshToken();
    if (!token || !this.isBiometricSupportedAndAllowed()) return;
    try {
      await this.vault.setSecret(token);
    } catch (error) {
      this.logger.error('Failed to save refresh token', error);
    }
  }

  /** Without the identity service's page no session was opened there, which its partners would need. */
  private signInAtPartners(): void {
    this.store.initIdpSso().subscribe({
      next: (answer) => this.login.submitSamlResponse(answer, AppEnvironment.config.auth.closeUri),
      error: () => undefined,
    });
  }

  private startAgain(): void {
    this.logger.error('Login fail with refresh token', this.employee.getLoadErrorMessage());
    if (this.hasStartedAgain) {
      this.isWaiting.set(false);
      this.notices.notifyMessage('component.login.notifications.error');
      return;
    }
    this.hasStartedAgain = true;
    void this.authenticate();
  }

  private askForPassword(reason: string): void {
    this.notices.notifyMessageWithCallbackAction(reason, () => void this.authenticate());
  }

  private trace(type: 'ACTION' | 'VIEW', code: LoginTraceCode): void {
    this.bus.publish(type, LoginTraceBuilder.createLoginTraceMobile(code));
  }
}
