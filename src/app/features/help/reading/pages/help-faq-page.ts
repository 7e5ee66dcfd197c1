/*
 * Is the first level of the FAQ: it shows the themes, opens the questions of the one clicked and
 * has the notification helper react when there are none.
 */
import { Component, inject } from '@angular/core';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { PageStack } from '@core/navigation/page-stack';
import { HelpRoute } from '@core/navigation/routes/help-route';
import { PageLayout } from '@design-system/page/page-layout';
import { HelpFaq } from '../components/help-faq';

@Component({
  selector: 'app-help-faq-page',
  imports: [HelpFaq, PageLayout],
  template: `
    <app-page-layout>
      <app-help-faq (pageUnavailable)="notices.pageUnavailable()" (faqThemeClick)="openQuestions()" />
    </app-page-layout>
  `,
})
export class HelpFaqPage {
  private readonly pages = inject(PageStack);
  protected readonly notices = inject(PageNotificationHelper);

  /**
   * The link names no theme, since the list has already stored it in the facade.
   */
  protected openQuestions(): void {
    void this.pages.forward(HelpRoute.HELP_FAQ_QUESTIONS_LINK, { animated: false });
  }
}
