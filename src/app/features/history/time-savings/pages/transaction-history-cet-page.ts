/*
 * Shows a reply that was given earlier, with a footer of actions unless the route says that it is
 * closed. Status and id are read once from the route snapshot. Each visit clears the interrogation
 * held by CetFacade, turns on modify mode and opens the one from the route. When the visit ends
 * the interrogation is cleared again, unless the user has gone on to modify it.
 */
import { Component, computed, inject, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { finalize, map, NEVER } from 'rxjs';
import { FeatureCode } from '@core/models/feature-code';
import { InvestmentDemandStatus } from '@core/models/payment-values';
import { onEachVisit } from '@core/page/on-each-visit';
import { CmsMessages } from '@design-system/alerts/cms-messages';
import { PageLayout } from '@design-system/page/page-layout';
import { ContributionFacade } from '@features/content/public';
import { CetFacade } from '@features/time-savings/public';
import { CetRecapComponent } from '@features/time-savings/public-ui/cet-recap-component';
import { CetReplyActions } from '@features/time-savings/public-ui/cet-reply-actions';

/** A reply to a time-savings interrogation, which can be changed or deleted until it is closed. */
@Component({
  selector: 'app-transaction-history-cet-page',
  imports: [CetRecapComponent, CetReplyActions, CmsMessages, PageLayout],
  template: `
    <app-page-layout [stickyFooterContent]="!isStatusClosed && loadingFinished() ? footer : undefined">
      <app-cms-messages [contributionAlerts]="contributionAlerts()" [spacing]="true">
        @if (!contributionAlerts()?.isBlocking) {
          <app-cet-recap-component
            [class]="isStatusClosed ? 'tq5-page-transaction-history-cet-hide-alert [&_app-alert]:hidden' : ''"
          />
        }
      </app-cms-messages>
    </app-page-layout>
    <ng-template #footer><app-cet-reply-actions (goToModify)="goToModify = true" /></ng-template>
  `,
})
export class TransactionHistoryCetPage {
  private readonly params = inject(ActivatedRoute).snapshot.paramMap;
  /**
   * Undefined until the recap is rendered, and also while a blocking alert takes its place.
   * loadingFinished is then falsy and the footer stays away.
   */
  private readonly recap = viewChild(CetRecapComponent);

  protected readonly isStatusClosed = this.params.get('status') === InvestmentDemandStatus.CLOSED;
  protected readonly loadingFinished = computed(() => this.recap()?.isSettled());
  protected readonly contributionAlerts = toSignal(
    inject(ContributionFacade).contributionMessages$.pipe(
      map((messages) => messages.get(FeatureCode.EP_OP_HIS)),
    ),
  );
  /**
   * Set by the footer and read when the visit ends, so it must be true before the page is left.
   */
  protected goToModify = false;

  constructor() {
    const facade = inject(CetFacade);
    onEachVisit(() => {
      // Comes first, so that nothing from an earlier interrogation is left when the new one opens.
      facade.resetCetInterrogation();
      facade.updateModifyMode(true);
      // What is no number stays an id that matches nothing: without one, the open interrogation would show.
      facade.initInterrogation(Number(this.params.get('cetId')));
      // NEVER neither emits nor completes, so the finalize callback waits for the visit's
      // subscription to be ended; with a stream that completes, the reset would run right after
      // the setup.
      return NEVER.pipe(
        finalize(() => {
          // The flow never starts from a reply that was only looked at.
          if (!this.goToModify) facade.resetCetInterrogation();
        }),
      );
    }).subscribe();
  }
}
