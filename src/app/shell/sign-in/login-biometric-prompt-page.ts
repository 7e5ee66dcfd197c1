/*
 * Asks whether the refresh token of the present sign-in may go into the biometric vault. Accepting
 * stores the token first and records the consent only if that worked; a dismissed prompt leaves
 * the question open, and other failures count as a no. Both answers end in `finish`, which records
 * the choice and opens the next login step.
 */
import { Component, inject, signal } from '@angular/core';
import { BiometricService } from '@core/auth/biometric-service';
import { LoginHelper } from '@core/auth/login-helper';
import { LoginStepsService } from '@core/auth/login-steps-service';
import { OAuth2Service } from '@core/auth/oauth2-service';
import { EnvironmentHelper } from '@core/helpers/environment-helper';
import { LoggerService } from '@core/logging/logger-service';
import { Button } from '@design-system/buttons/button';
import { Heading } from '@design-system/text/heading';
import { Paragraph } from '@design-system/text/paragraph';
import { TranslatePipe } from '@ngx-translate/core';

/** Offers to keep the sign-in on this device, behind the employee's finger or face. */
@Component({
  selector: 'app-login-biometric-prompt-page',
  imports: [Button, Heading, Paragraph, TranslatePipe],
  styleUrl: './step-page.css',
  template: `
    <main>
      <img class="w-3/4" alt="" [src]="picture" />
      <app-heading variant="h1" align="center">{{
        'component.login.associateAccount' | translate
      }}</app-heading>
      <app-paragraph align="center">{{ 'page.biometric-prompt.intro' | translate }}</app-paragraph>
    </main>
    <footer>
      <app-button label="page.biometric-prompt.toggle" [disabled]="isBusy()" (click)="toggleBiometric()" />
      <app-button variant="outline" label="page.common.later" [disabled]="isBusy()" (click)="toggleLater()" />
    </footer>
  `,
})
export class LoginBiometricPromptPage {
  private readonly login = inject(LoginHelper);
  private readonly logger = inject(LoggerService);
  private readonly oauth = inject(OAuth2Service);
  private readonly steps = inject(LoginStepsService);
  private readonly vault = inject(BiometricService);

  protected readonly picture = EnvironmentHelper.getImagesUrl('Icon_activation-biometrie.svg');
  /**
   * Locks both buttons while the vault is at work and after an answer; a dismissed prompt is what
   * unlocks them.
   */
  protected readonly isBusy = signal(false);

  protected async toggleBiometric(): Promise<void> {
    // The handler checks for itself, since a second click can arrive before the buttons are drawn
    // as disabled.
    if (this.isBusy()) return;
    this.isBusy.set(true);
    try {
      const token = this.oauth.getRefreshToken();
      // Thrown to reach the catch below, so a missing token is logged and treated like a vault
      // that failed.
      if (!token) throw new Error('The identity service gave no refresh token');
      await this.vault.setSecret(token);
      // Reached once the vault has accepted the token: consent is never recorded after a failed
      // write.
      this.finish(true);
    } catch (error) {
      this.logger.error('Failed to save refresh token', error);
      // A finger that was misread is no refusal.
      if (this.vault.isDismissedError(error)) this.isBusy.set(false);
      else this.finish(false);
    }
  }

  protected toggleLater(): void {
    // Ignored while the vault is still at work, so that a late no cannot cross a yes.
    if (!this.isBusy()) this.finish(false);
  }

  /** Both buttons stay locked until the next step has opened: a second answer would skip it. */
  private finish(isAllowed: boolean): void {
    this.isBusy.set(true);
    // Recorded before navigation starts. For a no this happens too, which sets a refusal apart
    // from a question not yet answered.
    this.login.setAllowBiometrics(isAllowed);
    void this.steps.navigateToNextRoute();
  }
}
