import { inject, Injectable } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { BiometricVault, SensorKind, VaultError, VaultQuestion } from '../bridge/ports';
import { AppEnvironment } from '../config/app-environment';

/** The refresh token, protected by biometrics. */
@Injectable({ providedIn: 'root' })
export class BiometricService {
  private readonly vault = inject(BiometricVault);
  private readonly translate = inject(TranslateService);
  private readonly name = AppEnvironment.config.auth.biometricSecret;

  /** Rejects when no sensor can be used. */
  isAvailable(): Promise<SensorKind> {
    return this.vault.isAvailable();
  }

  /** Shows no prompt. */
  hasSecret(): Promise<boolean> {
    return this.vault.hasSecret(this.name);
  }

  /** Rejects when the employee dismisses the prompt or the secret cannot be read. */
  loadSecret(): Promise<string> {
    return this.vault.loadSecret(this.name, this.question('component.login.biometricDialogTitle'));
  }

  /** Stores it after a biometric prompt. */
  async setSecret(secret: string): Promise<void> {
    if (!secret) throw new Error('The identity service has given no refresh token');
    await this.vault.prompt(this.question('component.login.associateAccount'));
    await this.vault.storeSecret(this.name, secret);
  }

  /** For the rotated token that replaces the one just read. */
  replaceSecret(secret: string): Promise<void> {
    return this.vault.storeSecret(this.name, secret);
  }

  clearSecret(): Promise<void> {
    return this.vault.clearSecret(this.name);
  }

  isDismissedError(failure: unknown): boolean {
    return failure instanceof VaultError && failure.code === 'dismissed';
  }

  private question(title: string): VaultQuestion {
    return {
      title: this.translate.instant(title) as string,
      cancelText: this.translate.instant('component.common.cancel') as string,
    };
  }
}
