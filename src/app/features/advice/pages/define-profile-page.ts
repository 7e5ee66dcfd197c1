/*
 * Lets the employee view the investor profile and go on to the questionnaire, either on its own or
 * within a profit-sharing reply. The journey object tells the two cases apart, which decides on
 * the back link and on the state handed to the questionnaire. Once a profile is computed, the
 * journey also picks the next page.
 */
import { Component, inject } from '@angular/core';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { header } from '@core/navigation/page-route';
import { PageStack } from '@core/navigation/page-stack';
import { AdviceRoute } from '@core/navigation/routes/advice-route';
import { ProfitSharingResponseRoute } from '@core/navigation/routes/profit-sharing-response-route';
import { onEachVisit } from '@core/page/on-each-visit';
import { PageLayout } from '@design-system/page/page-layout';
import { ProfileComponent } from '../components/profile-component';
import { AdviceFacade } from '../data/advice-facade';
import { injectProfileJourney } from '../data/profile-journey';

@Component({
  selector: 'app-profile-page',
  imports: [PageLayout, ProfileComponent],
  template: `
    <app-page-layout>
      <app-profile-component (goToQuestionnaire)="navigateToQuestionnaire()" />
    </app-page-layout>
  `,
})
export class DefineProfilePage {
  private readonly pages = inject(PageStack);
  private readonly journey = injectProfileJourney();

  constructor() {
    const facade = inject(AdviceFacade);
    const breadcrumbs = inject(BreadcrumbStore);
    // The callback sets the header and yields the stream of successful computations.
    // `goToNextStep` is passed as a bare reference, so it has to work without `this`.
    onEachVisit(() => {
      if (this.journey.isProfitSharingJourney) {
        const back = ProfitSharingResponseRoute.BO_RESPONSE_ADVICE_FULL;
        breadcrumbs.setBreadcrumb(header({ title: 'page.advice.profile.title', back }));
      }
      return facade.profileComputationSuccessAction$;
    }).subscribe(this.journey.goToNextStep);
  }

  protected navigateToQuestionnaire(): void {
    const { isProfitSharingJourney } = this.journey;
    // The questionnaire page builds its own journey, so without this flag it would no longer know
    // that it belongs to the reply.
    const state = isProfitSharingJourney ? { isProfitSharingJourney } : undefined;
    void this.pages.forward(AdviceRoute.QUESTIONNAIRE_FULL, { state });
  }
}
