/*
 * Tells the user that the retraction has succeeded, adds a note about the mail when there is an
 * address, and emits when the user moves on to the operations.
 */
import { Component, inject, output } from '@angular/core';
import { UserProvider } from '@core/context/user-provider';
import { ExternalLinks } from '@design-system/directives/external-links';
import { EscapeHtmlPipe } from '@design-system/formatters/escape-html-pipe';
import { TranslatePipe } from '@ngx-translate/core';
import { PageEnding } from '@widgets/ending/page-ending';

/**
 * Marks a missing address; hasMail excludes it, so it isn't displayed.
 */
const NO_MAIL = 'no - Email';

@Component({
  selector: 'app-transaction-history-cancellation-ending-component',
  imports: [EscapeHtmlPipe, ExternalLinks, PageEnding, TranslatePipe],
  host: { class: 'contents' },
  template: `
    <app-page-ending
      title="component.history.cancellation.ending.success"
      exitLabel="page.ending.see-operations"
      (exitAction)="goToOperations.emit()"
    >
      @if (hasMail) {
        <p
          class="m-0 mb-3"
          [appExternalLinks]="
            'component.history.cancellation.ending.mail-info' | translate: ({ mail } | escapeHtml)
          "
        ></p>
      }
      <p class="m-0" [appExternalLinks]="'component.history.cancellation.ending.history' | translate"></p>
    </app-page-ending>
  `,
})
export class TransactionHistoryCancellationEndingComponent {
  readonly goToOperations = output();

  /**
   * Takes the first address only, once, at creation. The ?? replaces null and undefined but lets
   * an empty string through, which is why hasMail tests for both.
   */
  protected readonly mail = inject(UserProvider).getUserData()?.emails?.[0]?.value ?? NO_MAIL;
  protected readonly hasMail = ![NO_MAIL, ''].includes(this.mail);
}
