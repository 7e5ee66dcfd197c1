/*
 * Hosts the documents step of a demand to complete and lends the layout's footer to its container.
 * Hint, button visibility, validity and sending all belong to the container, which the page reads
 * through a view query. Once the container reports that it is done, the demand in progress takes
 * this page's place.
 */
import { Component, inject, viewChild } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { RedemptionRoute } from '@core/navigation/routes/redemption-route';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { PageLayout } from '@design-system/page/page-layout';
import { RedemptionInProgressDemandCompleteDemandPjContainerComponent } from '../components/redemption-in-progress-demand-complete-demand-pj-container-component';

@Component({
  selector: 'app-redemption-in-progress-demand-complete-demand-pj-page',
  imports: [PageLayout, RedemptionInProgressDemandCompleteDemandPjContainerComponent],
  template: `
    <app-page-layout
      [stickyFooterContent]="container()?.hint()"
      [primaryAction]="container()?.hasDocumentsToSend() ? send : undefined"
    >
      <app-redemption-in-progress-demand-complete-demand-pj-container-component
        (goToInProgressDemand)="goToInProgressDemand()"
      />
    </app-page-layout>
  `,
})
export class RedemptionInProgressDemandCompleteDemandPjPage {
  private readonly pages = inject(PageStack);

  /**
   * Undefined until the view has been created, hence the `?.` at each use: at first there is no
   * hint and no button.
   */
  protected readonly container = viewChild(RedemptionInProgressDemandCompleteDemandPjContainerComponent);
  protected readonly send = new ButtonConfig({
    label: 'component.redemption.redemption-complete-demand-pj.confirm-button',
    // Without a container this gives `!undefined`, that is true: the button stays disabled rather
    // than enabled by default.
    disabled: () => !this.container()?.isFormValid(),
    // Both callbacks look up the container when they are called, so the button can be built before
    // the child exists.
    onClick: () => this.container()?.submit(),
  });

  protected goToInProgressDemand(): void {
    // `replace` instead of `forward`, so that going back does not return to the finished step.
    void this.pages.replace(RedemptionRoute.REDEMPTION_IN_PROGRESS_DEMAND);
  }
}
