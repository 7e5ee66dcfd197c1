/*
 * Shows the advice project form inside the page layout. Going back from the form returns to the
 * previous page of the stack, while a success action from the advice facade moves forward to the
 * page that presents the advice.
 */
import { Component, inject } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { ProfitSharingResponseRoute } from '@core/navigation/routes/profit-sharing-response-route';
import { onEachVisit } from '@core/page/on-each-visit';
import { PageLayout } from '@design-system/page/page-layout';
import { AdviceFacade } from '@features/advice/public';
import { BoAdviceProjectComponent } from '../components/bo-advice-project-component';

@Component({
  selector: 'app-bo-response-advice-project-page',
  imports: [BoAdviceProjectComponent, PageLayout],
  template:
    '<app-page-layout><app-bo-advice-project-component (backFromForm)="pages.back()" /></app-page-layout>',
})
export class BoResponseAdviceProjectPage {
  protected readonly pages = inject(PageStack);

  constructor() {
    const adviceFacade = inject(AdviceFacade);
    // The subscription goes through onEachVisit rather than straight to the facade stream.
    onEachVisit(() => adviceFacade.projectCreationSuccessAction$).subscribe(
      () => void this.pages.forward(ProfitSharingResponseRoute.BO_RESPONSE_ADVICE_PRESENTING_ADVICE_FULL),
    );
  }
}
