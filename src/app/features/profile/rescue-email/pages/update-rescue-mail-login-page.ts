/*
 * Asks for a rescue e-mail during the login steps and writes the answer through
 * RescueEmailChanges. The button runs save, which reads the form at that moment and either
 * declines or updates; its second function leads on to the next login route.
 */
import { Component, inject, viewChild } from '@angular/core';
import { LoginStepsService } from '@core/auth/login-steps-service';
import { FeatureCode } from '@core/models/feature-code';
import { createWrite } from '@core/page/create-write';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { PageLayout } from '@design-system/page/page-layout';
import { Observable } from 'rxjs';
import { UpdateRescueEmailLoginComponent } from '../components/update-rescue-email-login-component';
import { RescueEmailChanges } from '../data/rescue-email-changes';

@Component({
  selector: 'app-update-rescue-mail-login-page',
  imports: [PageLayout, UpdateRescueEmailLoginComponent],
  template: `
    <app-page-layout [messagesFeatureCode]="featureCode" [primaryAction]="validate">
      <app-update-rescue-email-login-component [inert]="save.pending()" />
    </app-page-layout>
  `,
})
export class UpdateRescueMailLoginPage {
  private readonly changes = inject(RescueEmailChanges);
  private readonly steps = inject(LoginStepsService);
  /**
   * A required query throws when read before the view exists, so body is read inside callbacks and
   * not in a field initializer.
   */
  private readonly body = viewChild.required(UpdateRescueEmailLoginComponent);
  protected readonly save = createWrite(
    () => this.send(),
    () => this.steps.navigateToNextRoute(),
  );

  protected readonly featureCode = FeatureCode.EP_OP_ADRMAILRECUP;
  protected readonly validate = new ButtonConfig({
    label: 'page.profile.update.validate',
    disabled: () => !this.body().isValidForm(),
    onClick: () => this.save.run(),
  });

  private send(): Observable<unknown> {
    const body = this.body();
    // With stopAskMe set, a typed address is not sent. An empty or absent rescueMail becomes
    // false, and decline then deletes the warning instead of an address.
    return body.stopAskMe()
      ? this.changes.decline(!!body.rescueMail)
      : this.changes.update(body.getInputRescueEmail());
  }
}
