/*
 * Closes the retirement notice with a confirmation and tells the host when the user leaves. The
 * text mentions the user's email address if there is one, and another text is used if not.
 */
import { Component, inject, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { UserProvider } from '@core/context/user-provider';
import { ExternalLinks } from '@design-system/directives/external-links';
import { EscapeHtmlPipe } from '@design-system/formatters/escape-html-pipe';
import { PageEnding } from '@widgets/ending/page-ending';

const TEXTS = 'page.retirement.notice.end';

@Component({
  selector: 'app-retirement-notice-end-component',
  imports: [EscapeHtmlPipe, ExternalLinks, PageEnding, TranslatePipe],
  template: `
    <app-page-ending title="${TEXTS}.title" exitLabel="page.ending.see-savings" (exitAction)="goBack.emit()">
      <p
        class="wrap-anywhere"
        [appExternalLinks]="
          (email ? '${TEXTS}.message' : '${TEXTS}.message-without-email')
            | translate: ({ email } | escapeHtml)
        "
      ></p>
    </app-page-ending>
  `,
})
export class RetirementNoticeEndComponent {
  readonly goBack = output();

  /**
   * Read once, when the component is created. Missing user data, a missing list or an empty one
   * all give undefined, which selects the text without an address.
   */
  protected readonly email = inject(UserProvider).getUserData()?.emails?.[0]?.value;
}
