/*
 * Starts the sign-in as soon as the page is created and holds what its template shows. The flow
 * and its two helpers are provided here, so each page gets fresh ones and they are destroyed with
 * it. The messages load on their own, beside the sign-in.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { EnvironmentHelper } from '@core/helpers/environment-helper';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { TranslatePipe } from '@ngx-translate/core';
import { EndOfSignIn } from './data/end-of-sign-in';
import { LoginMessagesFacade } from './data/login-messages-facade';
import { QuickSignIn } from './data/quick-sign-in';
import { SignInFlow } from './data/sign-in-flow';
import { LoginFormHeader } from './login-form-header';
import { LoginPageContainer } from './login-page-container';

/** Offers the sign-in with the password and, where it is set up, with the sensor. */
@Component({
  selector: 'app-login-page',
  imports: [AlertComponent, LoginFormHeader, LoginPageContainer, TranslatePipe],
  templateUrl: './login-page.html',
  styleUrl: './login-page.css',
  providers: [EndOfSignIn, QuickSignIn, SignInFlow],
})
export class LoginPage {
  private readonly facade = inject(LoginMessagesFacade);
  protected readonly flow = inject(SignInFlow);

  /**
   * Undefined until the store first emits.
   */
  protected readonly messages = toSignal(this.facade.authenticationMessages$);
  /**
   * The keys are the values of `offeredSensor`, so the sensor on offer selects its label and
   * picture directly.
   */
  protected readonly choices = {
    FINGER: {
      label: 'component.login.fingerprintSelection',
      picture: EnvironmentHelper.getImagesUrl('fingerprint.svg'),
    },
    FACE: { label: 'component.login.faceidSelection', picture: EnvironmentHelper.getImagesUrl('faceId.svg') },
  };

  constructor() {
    this.facade.initMessages();
    // Not awaited, as a constructor cannot wait; the page appears while the sensor is being
    // checked.
    void this.flow.begin();
  }
}
