/*
 * Closes the demand with a success page, a hint on where to follow it and, if the user has a mail
 * address, a note that names it. It sends nothing itself: its exit button only emits, and the
 * parent does the navigating.
 */
import { Component, inject, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { UserProvider } from '@core/context/user-provider';
import { ExternalLinks } from '@design-system/directives/external-links';
import { EscapeHtmlPipe } from '@design-system/formatters/escape-html-pipe';
import { PageEnding } from '@widgets/ending/page-ending';

const TEXTS = 'component.redemption.ending';

@Component({
  selector: 'app-redemption-ending-component',
  imports: [EscapeHtmlPipe, ExternalLinks, PageEnding, TranslatePipe],
  template: `
    <app-page-ending
      title="${TEXTS}.success"
      exitLabel="page.ending.see-operations"
      (exitAction)="goToOperations.emit()"
    >
      @if (mail) {
        <p
          class="mt-4 mb-6 rounded-lg bg-white/10 px-4 py-3 wrap-anywhere [&_strong]:block"
          [appExternalLinks]="'${TEXTS}.mail-info' | translate: ({ mail } | escapeHtml)"
        ></p>
      }
      <p [appExternalLinks]="'${TEXTS}.history' | translate"></p>
    </app-page-ending>
  `,
})
export class RedemptionEndingComponent {
  readonly goToOperations = output();

  /**
   * Read once at creation; when it is empty or missing, the whole mail paragraph is left out.
   */
  protected readonly mail = inject(UserProvider).getUserMail();
}
