/*
 * Shows the advice summary for the advised product, with one main button whose label and target
 * both depend on whether a current project exists. The project comes from the advice facade as a
 * signal, so the button follows it when it changes. Both the button and the summary's own update
 * request can lead to the project form.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ApiProvider } from '@core/api/api-provider';
import { PageStack } from '@core/navigation/page-stack';
import { ProfitSharingResponseRoute } from '@core/navigation/routes/profit-sharing-response-route';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { PageLayout } from '@design-system/page/page-layout';
import { AdviceFacade, AdvicePendingKey } from '@features/advice/public';
import { AdviceSummaryContainerComponent } from '../components/advice-summary-container-component';
import { injectAdvisedProduct } from '../data/advised-product';

@Component({
  selector: 'app-bo-response-advice-summary-page',
  imports: [AdviceSummaryContainerComponent, PageLayout],
  template: `
    <app-page-layout [primaryAction]="next">
      <app-advice-summary-container-component
        [selectedProduct]="product"
        (goToUpdateProject)="goToProject()"
      />
    </app-page-layout>
  `,
})
export class BoResponseAdviceSummaryPage {
  private readonly pages = inject(PageStack);
  /**
   * Without an initial value, toSignal gives undefined until the stream emits, which the button
   * treats the same as having no project.
   */
  private readonly project = toSignal(inject(AdviceFacade).selectCurrentProject$);

  protected readonly product = injectAdvisedProduct().product;
  /**
   * The label and the click test the same signal, so the text shown matches the page opened. The
   * button is disabled while the project loads, since until then a missing project would send the
   * user to the form.
   */
  protected readonly next = new ButtonConfig({
    label: () =>
      this.project() ? 'page.transaction.bo.advice-summary.valid-button' : 'component.common.i-continue',
    disabled: inject(ApiProvider).isPending(AdvicePendingKey.loadCurrentProject),
    onClick: () => (this.project() ? this.goToAdvice() : this.goToProject()),
  });

  protected goToProject(): void {
    void this.pages.forward(ProfitSharingResponseRoute.BO_RESPONSE_ADVICE_PROJECT_FULL);
  }

  private goToAdvice(): void {
    void this.pages.forward(ProfitSharingResponseRoute.BO_RESPONSE_ADVICE_PRESENTING_ADVICE_FULL);
  }
}
