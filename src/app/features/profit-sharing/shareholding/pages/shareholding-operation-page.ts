/*
 * Loads the share offer and shows it, a placeholder while the request runs, or an empty state with
 * a retry. The content component asks for navigation through its outputs, and this page carries it
 * out: to the reply for an allocation, or to the shareholding service. Visits, the retry button
 * and the return from that service share one load method, and its result comes back through
 * currentOperation$, which feeds both the view and the title.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { header } from '@core/navigation/page-route';
import { onEachVisit } from '@core/page/on-each-visit';
import { Button } from '@design-system/buttons/button';
import { EmptyState } from '@design-system/feedback/empty-state';
import { ShimmerLoading } from '@design-system/feedback/shimmer-loading';
import { PageLayout } from '@design-system/page/page-layout';
import { BoNavigationHelper } from '../../data/bo-navigation-helper';
import { injectReplyOpener } from '../../data/bo-reply-opener';
import { ShareholdingFacade } from '../../data/shareholding-facade';
import { ShareholdingOperationComponent } from '../components/shareholding-operation-component';
import { OstrinaNavigationService } from '../data/ostrina-navigation-service';
import { injectPending } from '../data/shareholding-pending';

const TEXTS = 'component.ostrina.operation';

/** The company's share offer, and the ways to take part in it. */
@Component({
  selector: 'app-shareholding-operation-page',
  imports: [Button, EmptyState, PageLayout, ShareholdingOperationComponent, ShimmerLoading],
  template: `
    <app-page-layout messagesFeatureCode="SC_EP_ACTIONNARIAT">
      @if (operation()) {
        <app-shareholding-operation-component
          (goToProfitSharing)="navigateToProfitSharing($event)"
          (goToOstrina)="navigateToOstrina()"
        />
      } @else if (isPending()) {
        <app-shimmer-loading class="h-48" />
      } @else {
        <div class="flex flex-col items-center gap-6 py-8">
          <app-empty-state title="${TEXTS}.none.title" text="${TEXTS}.none.text" />
          <app-button variant="outline" label="component.load-state.retry" (click)="load()" />
        </div>
      }
    </app-page-layout>
  `,
})
export class ShareholdingOperationPage {
  private readonly facade = inject(ShareholdingFacade);
  private readonly ostrinaNavigationService = inject(OstrinaNavigationService);
  private readonly replies = inject(BoNavigationHelper);

  /**
   * The template tests this before isPending, so a reload keeps the content on screen as long as
   * the stream holds its operation.
   */
  protected readonly operation = toSignal(this.facade.currentOperation$);
  protected readonly isPending = injectPending();
  /**
   * Built in a field initializer so that injection is possible; what it returns is the handler the
   * template calls with the allocation's id.
   */
  protected readonly navigateToProfitSharing = injectReplyOpener((id) =>
    this.replies.prepareProfitSharingNavigation(id),
  );

  /**
   * The visit callback starts the load and then hands over the stream, so each operation that
   * arrives updates the title. With no operation the header gets the general title key, which
   * keeps it from being blank.
   */
  constructor() {
    const breadcrumbs = inject(BreadcrumbStore);
    onEachVisit(() => {
      this.load();
      return this.facade.currentOperation$;
    }).subscribe((operation) =>
      breadcrumbs.setBreadcrumb(header({ title: operation?.name ?? `${TEXTS}.title` })),
    );
  }

  /**
   * Returns nothing to wait for: callers see the outcome through the operation and isPending
   * signals.
   */
  protected load(): void {
    this.facade.loadCurrentOperation(true);
  }

  /**
   * The address is read at the click, not earlier. Without one the service returns at once, so
   * nothing opens and the exit callback is not registered. Otherwise the callback reloads the
   * operation, as the user may have changed the subscription there.
   */
  protected navigateToOstrina(): void {
    this.ostrinaNavigationService.navigateToOstrina(this.operation()?.manageUrl, () => this.load());
  }
}
