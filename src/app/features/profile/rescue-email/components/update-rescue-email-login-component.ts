/*
 * Offers the rescue e-mail fields together with a checkbox to decline, and gives the parent what
 * it needs to go on: the typed address, the state of the box and whether the form may be
 * submitted. Ticking the box disables the fields and makes the form valid whatever they hold.
 * Unticking it brings the fields back, and their own validity counts again.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { UserProvider } from '@core/context/user-provider';
import { ExternalLinks } from '@design-system/directives/external-links';
import { EscapeHtmlPipe } from '@design-system/formatters/escape-html-pipe';
import { Checkbox } from '@design-system/inputs/checkbox';
import { fromControl } from '@design-system/inputs/from-control';
import { TranslatePipe } from '@ngx-translate/core';
import { createRescueEmails } from '../builders/rescue-email-form';
import { RESCUE_MAIL_TEXTS } from '../models/rescue-email-texts';
import { RescueEmailComponent } from './rescue-email-component';

/** Asks for a rescue e-mail where there is none or an invalid one; the employee may decline. */
@Component({
  selector: 'app-update-rescue-email-login-component',
  imports: [Checkbox, EscapeHtmlPipe, ExternalLinks, RescueEmailComponent, TranslatePipe],
  host: { class: 'block space-y-4' },
  template: `
    @if (rescueMail; as email) {
      <p
        class="wrap-anywhere"
        [appExternalLinks]="texts + '.insert.introduction-invalid' | translate: ({ email } | escapeHtml)"
      ></p>
    } @else {
      <p>{{ texts + '.insert.introduction' | translate }}</p>
    }
    <app-rescue-email-component
      class="tq5-theme-layer-xs p-4"
      [emails]="emails"
      [hasClearInputButton]="true"
    />
    <app-checkbox
      [control]="stopAskMeBox"
      [label]="texts + (rescueMail ? '.insert.stop-using-email' : '.insert.stop-ask-me')"
    />
  `,
})
export class UpdateRescueEmailLoginComponent {
  private readonly user = inject(UserProvider);

  protected readonly texts = RESCUE_MAIL_TEXTS;
  protected readonly emails = createRescueEmails(this.user.getPersonalEmail());
  protected readonly stopAskMeBox = new FormControl(false);
  /**
   * A disabled group is not `valid` in Angular, so this is false while the box is ticked.
   */
  private readonly areEmailsValid = fromControl(signal(this.emails), ({ valid }) => valid);

  /**
   * Read once at creation. It also picks the label of the checkbox: to stop using this address, or
   * not to be asked again.
   */
  readonly rescueMail = this.user.getRescueEmail();
  /**
   * `valueChanges` doesn't emit the initial value, so this is undefined, not false, until the box
   * is first used.
   */
  readonly stopAskMe = toSignal(this.stopAskMeBox.valueChanges);
  /**
   * Declining is checked first, as the disabled fields would otherwise block the form. An
   * untouched box and an unticked one both leave the decision to the fields.
   */
  readonly isValidForm = computed(() => this.stopAskMe() === true || this.areEmailsValid());

  constructor() {
    // Disabling keeps the values, so an address typed before ticking is there again after
    // unticking.
    this.stopAskMeBox.valueChanges
      .pipe(takeUntilDestroyed())
      .subscribe((isTicked) => (isTicked ? this.emails.disable() : this.emails.enable()));
  }

  /**
   * Still returns the typed address while the fields are disabled, so a caller must look at
   * `stopAskMe` before using it.
   */
  getInputRescueEmail(): string {
    return this.emails.controls.rescueEmail.value ?? '';
  }
}
