/*
 * Hosts the early release container inside the page layout and turns its two events into page
 * navigation. The container only signals where the user wants to go; the routes are chosen here.
 */
import { Component, inject } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { EarlyReleaseRoute } from '@core/navigation/routes/early-release-route';
import { RedemptionRoute } from '@core/navigation/routes/redemption-route';
import { PageLayout } from '@design-system/page/page-layout';
import { EarlyReleaseContainer } from '../components/early-release-container';

@Component({
  selector: 'app-early-release-page',
  imports: [EarlyReleaseContainer, PageLayout],
  template: `
    <app-page-layout>
      <app-early-release-container
        (goToEarlyReleaseReason)="goToEarlyReleaseReason()"
        (goToRedemptionPage)="goToRedemptionPage()"
      />
    </app-page-layout>
  `,
})
export class EarlyReleasePage {
  private readonly pages = inject(PageStack);

  /**
   * `void` drops what `forward` returns, so the handler does not wait for the navigation.
   */
  protected goToEarlyReleaseReason(): void {
    void this.pages.forward(EarlyReleaseRoute.REASON_LINK);
  }

  protected goToRedemptionPage(): void {
    void this.pages.forward(RedemptionRoute.REDEMPTION_IN_PROGRESS_DEMAND);
  }
}
