/*
 * Tells the employee that the demand has been sent, and leads back to the savings. The text
 * depends on whether an email address is known, and both the exit button and going back end in the
 * same place.
 */
import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { UserProvider } from '@core/context/user-provider';
import { PageStack } from '@core/navigation/page-stack';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { ExternalLinks } from '@design-system/directives/external-links';
import { EscapeHtmlPipe } from '@design-system/formatters/escape-html-pipe';
import { onEndingBack } from '@widgets/ending/on-ending-back';
import { PageEnding } from '@widgets/ending/page-ending';

@Component({
  selector: 'app-account-consolidation-ending-page',
  imports: [EscapeHtmlPipe, ExternalLinks, PageEnding, TranslatePipe],
  template: `
    <app-page-ending exitLabel="page.ending.see-savings" (exitAction)="exit()">
      <p
        [appExternalLinks]="
          'page.account-consolidation-document-upload.ending' + (email ? '' : '-without-email')
            | translate: ({ email } | escapeHtml)
        "
      ></p>
    </app-page-ending>
  `,
})
export class AccountConsolidationEndingPage {
  private readonly pages = inject(PageStack);

  /**
   * A missing address becomes an empty string, which picks the text key ending in
   * '-without-email'.
   */
  protected readonly email = inject(UserProvider).getUserMail() ?? '';

  constructor() {
    // Keeps a back action from returning to the upload pages of a demand already sent.
    onEndingBack(() => this.exit());
  }

  protected exit(): void {
    void this.pages.root(SavingRoute.ROOT);
  }
}
