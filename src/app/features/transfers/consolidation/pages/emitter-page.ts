/*
 * Opens the journey with the component for choosing the plans to bring in, and goes on to the
 * receiver page when that component asks for it.
 */
import { Component, inject } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { AccountConsolidationRoute } from '@core/navigation/routes/account-consolidation-route';
import { PageLayout } from '@design-system/page/page-layout';
import { AccountConsolidationEmitterComponent } from '../components/account-consolidation-emitter-component';

@Component({
  selector: 'app-account-consolidation-emitter-page',
  imports: [AccountConsolidationEmitterComponent, PageLayout],
  template: `
    <app-page-layout>
      <app-account-consolidation-emitter-component (goToAccountConsolidationReceiverPage)="goToReceiver()" />
    </app-page-layout>
  `,
})
export class AccountConsolidationEmitterPage {
  private readonly pages = inject(PageStack);

  /**
   * The receiver route is guarded on the chosen families, so at least one must be in the store
   * before the component emits.
   */
  protected goToReceiver(): void {
    void this.pages.forward(AccountConsolidationRoute.RECEIVER_FULL);
  }
}
