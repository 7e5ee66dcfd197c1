/*
 * Lets the employee change the rescue e-mail from the profile. The footer button passes the typed
 * address to save, and the page then goes forward to connection and security, where the stored
 * success is shown. Messages go to the form, and a blocking one removes the footer and its button.
 * A delete click writes nothing here; it sets a flag in the facade.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FeatureCode } from '@core/models/feature-code';
import { PageStack } from '@core/navigation/page-stack';
import { ProfileRoute } from '@core/navigation/routes/profile-route';
import { createWrite } from '@core/page/create-write';
import { ValidateButtonComponent } from '@design-system/buttons/validate-button-component';
import { PageLayout } from '@design-system/page/page-layout';
import { ProfileFacade } from '../../data/profile-facade';
import { ProfileMessageFacade } from '../../data/profile-message-facade';
import { UpdateRescueEmailComponent } from '../components/update-rescue-email-component';
import { RescueEmailChanges } from '../data/rescue-email-changes';

/**
 * The footer is handed to the layout as a template, yet it can read #body because a template keeps
 * the scope in which it is declared.
 */
@Component({
  selector: 'app-update-rescue-mail-page',
  imports: [PageLayout, UpdateRescueEmailComponent, ValidateButtonComponent],
  template: `
    <app-page-layout [stickyFooterContent]="messages()?.isBlocking ? undefined : footer">
      <app-update-rescue-email-component
        #body
        [inert]="save.pending()"
        [messages]="messages()"
        (goToDeleteRescueMailClick)="facade.setShowMobileDeleteRescueMailModal(true)"
      />
    </app-page-layout>
    <ng-template #footer>
      <app-validate-button-component
        label="page.profile.update.validate"
        [disabled]="!body.isValidForm()"
        (validate)="save.run(body.getInputRescueEmail())"
      />
    </ng-template>
  `,
})
export class UpdateRescueMailPage {
  private readonly changes = inject(RescueEmailChanges);
  private readonly pages = inject(PageStack);

  protected readonly facade = inject(ProfileFacade);
  /**
   * Undefined until the first messages arrive, so the footer is shown in the meantime.
   */
  protected readonly messages = toSignal(
    inject(ProfileMessageFacade).getMessages(FeatureCode.EP_OP_ADRMAILRECUP),
  );
  /**
   * The address comes as an argument of run, since only the template holds the form.
   */
  protected readonly save = createWrite(
    (email: string) => this.changes.updateAndNotify(email),
    () => this.pages.forward(ProfileRoute.CONNECTION_AND_SECURITY_LINK),
  );
}
