/*
 * Is the second level of the FAQ: it shows the questions of the selected theme, uses that theme's
 * name as the breadcrumb title and opens the answer to a clicked question.
 */
import { Component, inject } from '@angular/core';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { header } from '@core/navigation/page-route';
import { PageStack } from '@core/navigation/page-stack';
import { HelpRoute } from '@core/navigation/routes/help-route';
import { onEachVisit } from '@core/page/on-each-visit';
import { PageLayout } from '@design-system/page/page-layout';
import { HelpFacade } from '../../data/help-facade';
import { HelpFaqQuestions } from '../components/help-faq-questions';

@Component({
  selector: 'app-help-faq-questions-page',
  imports: [HelpFaqQuestions, PageLayout],
  template: '<app-page-layout><app-help-faq-questions (questionClick)="openResponse()" /></app-page-layout>',
})
export class HelpFaqQuestionsPage {
  private readonly pages = inject(PageStack);

  constructor() {
    const breadcrumbs = inject(BreadcrumbStore);
    const { selectedFaq$ } = inject(HelpFacade);
    // The title depends on the selection, so it is set from the facade's stream on a visit.
    // Without a selected theme, the title passed is undefined.
    onEachVisit(() => selectedFaq$).subscribe((faq) =>
      breadcrumbs.setBreadcrumb(header({ title: faq?.theme })),
    );
  }

  protected openResponse(): void {
    void this.pages.forward(HelpRoute.HELP_FAQ_RESPONSE_LINK, { animated: false });
  }
}
