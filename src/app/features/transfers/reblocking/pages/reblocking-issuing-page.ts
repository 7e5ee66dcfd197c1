/*
 * Shows the plans whose savings can be locked again, and leads on to the funds of one plan or to
 * the synthesis. The visit stream runs `keepIssuingSide`, which starts the loads and repeats one
 * when its flag falls, while the status from the store drives what the load state shows. A failed
 * status is also reported on the event bus. On entering, the page scrolls up if the deletion it
 * shows has changed since the last entry.
 */
import { Component, inject, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { filter, merge } from 'rxjs';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { EventBus } from '@core/events/event-bus';
import { PageStack } from '@core/navigation/page-stack';
import { ReblockingRoute } from '@core/navigation/routes/reblocking-route';
import type { PageLoad } from '@core/page/load-on-visit';
import { onEachVisit } from '@core/page/on-each-visit';
import { LoadState } from '@design-system/feedback/load-state';
import { PageLayout } from '@design-system/page/page-layout';
import { ReblockingIssuingComponent } from '../components/issuing/reblocking-issuing-component';
import { ReblockingFacade } from '../data/reblocking-facade';

@Component({
  selector: 'app-reblocking-issuing-page',
  imports: [LoadState, PageLayout, ReblockingIssuingComponent],
  template: `
    <app-page-layout>
      <app-load-state [load]="load">
        <app-reblocking-issuing-component
          (continue)="onProductClick($event)"
          (demandClick)="onGoSynthesisPage()"
        />
      </app-load-state>
    </app-page-layout>
  `,
})
export class ReblockingIssuingPage {
  private readonly facade = inject(ReblockingFacade);
  private readonly bus = inject(EventBus);
  private readonly pages = inject(PageStack);
  private readonly layout = viewChild.required(PageLayout);
  /**
   * The component is projected without a template around it, so Angular creates it even while the
   * load state shows something else, and this required query finds it.
   */
  private readonly content = viewChild.required(ReblockingIssuingComponent);
  private shownDeletion: unknown;

  /** Follows the store rather than the visit: after a deletion the plans held are out of date. */
  protected readonly load = {
    status: toSignal(this.facade.issuingStatus$, { requireSync: true }),
    value: toSignal(this.facade.issuingProducts$),
    // Resolves at once, without waiting for the two loads: the progress of the plans shows through
    // `status`, not through the promise.
    reload: () => {
      this.facade.initRelockableIssuingInvestmentOptions();
      this.facade.initRelockingInvestments();
      return Promise.resolve();
    },
  } satisfies PageLoad<unknown>;

  constructor() {
    // `keepIssuingSide` emits nothing, so the subscriber runs only for a failed status. The status
    // stream drops repeats: one failure gives one report until the status has changed and failed
    // again.
    onEachVisit(() =>
      merge(
        this.facade.keepIssuingSide(),
        this.facade.issuingStatus$.pipe(filter((status) => status === 'failed')),
      ),
    ).subscribe(() => this.reportUnavailable());
  }

  /** The page comes back scrolled to the demands, far below the notice of a deletion. */
  ionViewDidEnter(): void {
    const deletion = this.content().deletion();
    if (deletion !== this.shownDeletion) this.layout().scrollToTop();
    // Remembered after the comparison, so that coming back with the same deletion leaves the
    // scroll position alone.
    this.shownDeletion = deletion;
  }

  protected onProductClick(productId: string): void {
    // The id becomes one segment of the path, so it is encoded: 'A/1' turns into 'A%2F1' instead
    // of adding a segment.
    void this.pages.forward(`${ReblockingRoute.ISSUING_PRODUCT_FULL}/${encodeURIComponent(productId)}`);
  }

  protected onGoSynthesisPage(): void {
    void this.pages.forward(ReblockingRoute.SYNTHESIS_FULL);
  }

  private reportUnavailable(): void {
    this.bus.publish('ERROR_DATA_UNAVAILABLE_EVENT');
    this.bus.publish('VIEW', {
      logData: { navigationLog: { featureCode: MobileLogFeatureCode.TRB_UNAVAILABLE } },
    });
  }
}
