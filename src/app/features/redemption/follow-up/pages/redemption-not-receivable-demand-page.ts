/*
 * Loads a declined demand and shows it within a load state, with a way on to early release. The
 * link of the transaction selected in the history tells which demand to load. The load state
 * follows this page's own load, whereas the container reads the demand from the store, so the two
 * must refer to the same object.
 */
import { Component, inject } from '@angular/core';
import { of } from 'rxjs';
import { PageStack } from '@core/navigation/page-stack';
import { EarlyReleaseRoute } from '@core/navigation/routes/early-release-route';
import { loadOnVisit, type PageLoad } from '@core/page/load-on-visit';
import { LoadState } from '@design-system/feedback/load-state';
import { PageLayout } from '@design-system/page/page-layout';
import { TransactionHistoryFacade } from '@features/history/public';
import { RedemptionFacade } from '../../data/redemption-facade';
import type { NotReceivableDemandVm } from '../../models/demand-views';
import { RedemptionNotReceivableDemandContainerComponent } from '../components/redemption-not-receivable-demand-container-component';

@Component({
  selector: 'app-redemption-not-receivable-demand-page',
  imports: [LoadState, PageLayout, RedemptionNotReceivableDemandContainerComponent],
  template: `
    <app-page-layout>
      <app-load-state [load]="demand">
        <app-redemption-not-receivable-demand-container-component (goToEarlyRelease)="goToEarlyRelease()" />
      </app-load-state>
    </app-page-layout>
  `,
})
export class RedemptionNotReceivableDemandPage {
  private readonly facade = inject(RedemptionFacade);
  private readonly pages = inject(PageStack);
  /**
   * Read once, at creation: a later selection in the history does not affect this page. A missing
   * transaction or a null link becomes undefined.
   */
  private readonly link = inject(TransactionHistoryFacade).selectedTransaction?.link ?? undefined;

  /** On coming back the demand is still held, unless the entry page has emptied the store meanwhile. */
  protected readonly demand: PageLoad<NotReceivableDemandVm> = loadOnVisit(() => {
    // The callback refers to the very field being initialised, so it may run only after
    // `loadOnVisit` has returned.
    const held = this.facade.getStateSnapshot().notReceivableDemand;
    // Compared by identity. If the store holds A and this page loaded A, A is reused without a
    // request; if the store is empty or holds B, the demand is loaded again. Checking `held` alone
    // could show a demand left by another visit.
    return held && held === this.demand.value()
      ? of(held)
      : this.facade.loadRedemptionNotCompletableDemand(this.link);
  });

  protected goToEarlyRelease(): void {
    // Stacks early release on top of this page, which makes the return handled above possible.
    void this.pages.forward(EarlyReleaseRoute.EARLY_RELEASE);
  }
}
