/*
 * Lets the employee enter a rescue e-mail or change the one on file, with an introduction that
 * depends on whether there is one and whether it is unreachable. The component sends nothing
 * itself: the parent reads `isValidForm` and `getInputRescueEmail`, and learns through an output
 * that deletion was asked for. The address on file is read once at creation and fills both fields,
 * so the form starts as a matching pair.
 */
import { Component, inject, input, output, signal } from '@angular/core';
import { UserProvider } from '@core/context/user-provider';
import { CmsMessages } from '@design-system/alerts/cms-messages';
import type { ContributionAlerts } from '@design-system/alerts/contribution-alerts';
import { ExternalLinks } from '@design-system/directives/external-links';
import { EscapeHtmlPipe } from '@design-system/formatters/escape-html-pipe';
import { fromControl } from '@design-system/inputs/from-control';
import { Link } from '@design-system/links/link';
import { TranslatePipe } from '@ngx-translate/core';
import { createRescueEmails } from '../builders/rescue-email-form';
import { RESCUE_MAIL_TEXTS } from '../models/rescue-email-texts';
import { RescueEmailComponent } from './rescue-email-component';

/** Sets the rescue e-mail, or changes the one on file. */
@Component({
  selector: 'app-update-rescue-email-component',
  imports: [CmsMessages, EscapeHtmlPipe, ExternalLinks, Link, RescueEmailComponent, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-cms-messages [contributionAlerts]="messages()" [spacing]="true">
      @if (rescueMail && isUnreachable) {
        <p
          class="wrap-anywhere"
          [appExternalLinks]="
            texts + '.insert.introduction-invalid' | translate: ({ email: rescueMail } | escapeHtml)
          "
        ></p>
      } @else if (rescueMail) {
        <p>
          {{ texts + '.update.introduction1' | translate }}
          <strong class="wrap-anywhere">{{ rescueMail }}</strong>{{
            texts + '.update.introduction2' | translate
          }}
        </p>
      } @else {
        <p>{{ texts + '.insert.introduction' | translate }}</p>
      }
      <div class="tq5-theme-layer-xs p-4">
        @if (rescueMail) {
          <p class="font-bold">{{ texts + '.update.update1' | translate }}</p>
          <p class="soft mb-4 text-sm">{{ texts + '.update.update2' | translate }}</p>
        }
        <app-rescue-email-component [emails]="emails" [hasClearInputButton]="true" />
      </div>
      @if (rescueMail) {
        <div class="space-y-2 rounded-lg bg-primary-A200 p-4">
          <p class="text-sm">{{ texts + '.update.delete' | translate }}</p>
          <app-link icon="delete" (click)="goToDeleteRescueMailClick.emit()">{{
            texts + '.update.delete-link' | translate
          }}</app-link>
        </div>
      }
    </app-cms-messages>
  `,
})
export class UpdateRescueEmailComponent {
  /**
   * May be left out or null when there are no messages.
   */
  readonly messages = input<ContributionAlerts | null>();
  /**
   * Can fire only when there is an address on file, since the link is not drawn otherwise.
   */
  readonly goToDeleteRescueMailClick = output();

  private readonly user = inject(UserProvider);

  protected readonly texts = RESCUE_MAIL_TEXTS;
  /**
   * A plain value and not a signal: a change in the user data while the component is shown does
   * not reach the template or the fields.
   */
  protected readonly rescueMail = this.user.getRescueEmail();
  protected readonly isUnreachable = this.user.hasInvalidRescueEmail();
  /**
   * The personal e-mail is passed in as the one address that the rescue e-mail may not repeat.
   */
  protected readonly emails = createRescueEmails(this.user.getPersonalEmail());

  /**
   * `fromControl` follows a signal that holds a control, so the fixed group is wrapped in one. It
   * stands below `emails` because fields are initialized in order.
   */
  readonly isValidForm = fromControl(signal(this.emails), ({ valid }) => valid);

  constructor() {
    this.fillExistingRescueMail();
  }

  /**
   * A cleared field holds null, which becomes an empty string here. The result is not checked, so
   * `isValidForm` has to be read first.
   */
  getInputRescueEmail(): string {
    return this.emails.controls.rescueEmail.value ?? '';
  }

  private fillExistingRescueMail(): void {
    // With no address on file both fields stay empty and untouched. The form is then invalid
    // through `required`, but shows no error yet.
    if (!this.rescueMail) return;
    // `setValue` on a group needs a value for each control and throws if one is left out. The
    // prefilled address goes through the same validators as a typed one, so it can be invalid from
    // the start, for example when it equals the personal e-mail.
    this.emails.setValue({ rescueEmail: this.rescueMail, confirmEmail: this.rescueMail });
    // A new address then shows at once that the confirmation no longer matches.
    this.emails.controls.confirmEmail.markAsTouched();
  }
}
