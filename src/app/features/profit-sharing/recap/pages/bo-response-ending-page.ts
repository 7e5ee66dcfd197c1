/*
 * Ends the reply path with either a blocking message or the greeting and its summary, depending on
 * the reply messages. Both branches lead out through leave. A view trace goes out on creation, and
 * a visit loads an additional product that can lead to a donation dialog. The allocation, the
 * place and the reply come from the facade as signals.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { catchError, EMPTY, switchMap } from 'rxjs';
import { RateStoreHelper } from '@core/device/rate-store-helper';
import { AdditionalProductId } from '@core/models/aggregation-values';
import { PageStack } from '@core/navigation/page-stack';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { onEachVisit } from '@core/page/on-each-visit';
import { CmsMessages } from '@design-system/alerts/cms-messages';
import { Button } from '@design-system/buttons/button';
import { DistributionFacade, DonationDialogHelper } from '@features/additional-products/public';
import { PageEnding } from '@widgets/ending/page-ending';
import { BoFacade } from '../../data/bo-facade';
import { injectReplyMessages } from '../../placement/data/bo-reply-messages';
import { BoEnding } from '../components/bo-ending';
import { BoRecapTracer } from '../data/bo-recap-tracer';

/**
 * One key serves both branches, so the way out has the same label with or without a blocking
 * message.
 */
const LEAVE = 'page.ending.see-savings';

@Component({
  selector: 'app-bo-response-ending-page',
  imports: [BoEnding, Button, CmsMessages, PageEnding],
  template: `
    @if (messages()?.isBlocking) {
      <div class="page-column grid gap-4 overflow-y-auto pt-[max(1rem,env(safe-area-inset-top))] pb-4">
        <app-cms-messages [contributionAlerts]="messages()" />
        <!-- The page has no header to leave by. -->
        <app-button label="${LEAVE}" (click)="leave()" />
      </div>
    } @else {
      <app-page-ending title="page.ending.greetings" exitLabel="${LEAVE}" (exitAction)="leave()">
        <app-cms-messages
          class="mb-4 text-left empty:hidden"
          [contributionAlerts]="messages()"
          [spacing]="true"
        />
        <app-bo-ending [bo]="bo()" [boPlace]="boPlace()" [boPlaceReply]="boPlaceReply()" />
      </app-page-ending>
    }
  `,
})
export class BoResponseEndingPage {
  private readonly facade = inject(BoFacade);
  private readonly pages = inject(PageStack);
  private readonly rateStore = inject(RateStoreHelper);

  protected readonly bo = toSignal(this.facade.getBo$);
  protected readonly boPlace = toSignal(this.facade.getBoPlace$);
  protected readonly boPlaceReply = toSignal(this.facade.getBoPlaceReply$);
  /**
   * While this is undefined the optional chaining in the template selects the ending, so the page
   * does not wait for the messages.
   */
  protected readonly messages = injectReplyMessages('SYNTHESE');

  constructor() {
    // Both are resolved here because inject needs an injection context, which the callbacks below
    // cannot count on when they run later.
    const distribution = inject(DistributionFacade);
    const donation = inject(DonationDialogHelper);
    // Sent once for the component, whereas the load below belongs to a visit.
    inject(BoRecapTracer).traceEndingView();
    // catchError stands before switchMap, so a failed load becomes an empty stream and the dialog
    // is not reached. It covers the load alone.
    onEachVisit(() =>
      distribution.loadAdditionalProduct(AdditionalProductId.DONLUMO).pipe(
        // Most companies have no foundation, which the API answers with an error.
        catchError(() => EMPTY),
        switchMap(() => donation.showDonlumoDialog(false, false, () => donation.openFoundationSite())),
      ),
    ).subscribe();
  }

  /**
   * The rating prompt is requested before the navigation starts, and the navigation promise is not
   * awaited.
   */
  protected leave(): void {
    this.rateStore.showRateStorePopin();
    void this.pages.root(SavingRoute.ROOT);
  }
}
