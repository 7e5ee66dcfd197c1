/*
 * Shows the reply in progress, sends it and moves on to the ending. Signals made from the facade's
 * streams feed BoSynthesis, whose formValidationChange comes back through isFormValid and,
 * together with the contribution alerts, decides whether the button is enabled. The button runs
 * post, which sends, traces and navigates in that order. The payment methods are loaded separately
 * on a visit, when enter also sets the header and traces the view.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { of, switchMap, tap } from 'rxjs';
import { ProfitSharingReplyType } from '@core/models/profit-sharing-values';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { header } from '@core/navigation/page-route';
import { PageStack } from '@core/navigation/page-stack';
import { createWrite } from '@core/page/create-write';
import { loadOnVisit } from '@core/page/load-on-visit';
import { onEachVisit } from '@core/page/on-each-visit';
import { Alerts } from '@design-system/alerts/alerts';
import { CmsMessages } from '@design-system/alerts/cms-messages';
import { ValidateButtonComponent } from '@design-system/buttons/validate-button-component';
import { RetryAlert } from '@design-system/feedback/retry-alert';
import { PageLayout } from '@design-system/page/page-layout';
import { injectProfileNotice } from '@features/profile/public';
import { boAddress } from '../../builders/bo-address';
import { BoFacade } from '../../data/bo-facade';
import { EXIT_BO } from '../../models/bo-events';
import { injectReplyMessages } from '../../placement/data/bo-reply-messages';
import { BoSynthesis } from '../components/bo-synthesis';
import { BoRecapTracer } from '../data/bo-recap-tracer';

/** The last look at a reply, and the button that sends it. */
@Component({
  selector: 'app-bo-response-synthesis-page',
  imports: [Alerts, BoSynthesis, CmsMessages, PageLayout, RetryAlert, ValidateButtonComponent],
  template: `
    <app-page-layout [stickyFooterContent]="footer">
      @if (alert(); as alert) {
        <app-alerts class="mb-4" [alerts]="alert" />
      }
      @if (boAmount(); as amounts) {
        <app-cms-messages [contributionAlerts]="contributionAlerts()" [spacing]="true">
          <app-bo-synthesis
            [boAmount]="amounts"
            [selectedUnit]="selectedUnit()"
            [boPlace]="boPlace()"
            [boPlaceReply]="boPlaceReply()"
            [replyType]="replyType"
            [computedContribution]="computedContribution()"
            [paymentSender]="paymentSender()"
            (formValidationChange)="isFormValid.set($event)"
          />
          @if (payout.status() === 'failed') {
            <app-retry-alert
              text="component.transaction.bo.synthesis.payout-unavailable"
              (retry)="payout.reload()"
            />
          }
        </app-cms-messages>
      }
    </app-page-layout>
    <ng-template #footer>
      <app-validate-button-component
        label="component.transaction.bo.synthesis.validation"
        [disabled]="validationButtonDisabled()"
        (validate)="post.run()"
      />
    </ng-template>
  `,
})
export class BoResponseSynthesisPage {
  private readonly breadcrumbs = inject(BreadcrumbStore);
  private readonly facade = inject(BoFacade);
  private readonly pages = inject(PageStack);
  private readonly tracer = inject(BoRecapTracer);
  /**
   * Read once when the page is created. It picks the mandatory or the other variant of the
   * address, both for going back and for the ending.
   */
  private readonly mandatory = !!this.facade.getBo()?.mandatory;

  /**
   * A plain value taken at creation, unlike the signals below. It is used for the display and for
   * choosing where back leads.
   */
  protected readonly replyType = this.facade.getReplyType();
  protected readonly boAmount = toSignal(this.facade.boAmount$);
  protected readonly boPlace = toSignal(this.facade.getBoPlace$);
  protected readonly boPlaceReply = toSignal(this.facade.getBoPlaceReply$);
  protected readonly computedContribution = toSignal(this.facade.computedContribution$);
  protected readonly paymentSender = toSignal(this.facade.getPaymentSender$);
  protected readonly selectedUnit = toSignal(this.facade.selectedUnit$);
  protected readonly contributionAlerts = injectReplyMessages('RECAP');
  protected readonly alert = injectProfileNotice();
  /**
   * Starts at false, so the button stays disabled until BoSynthesis reports. That component is
   * rendered once boAmount has a value, so a reply cannot be sent before its amounts are there.
   */
  protected readonly isFormValid = signal(false);
  /**
   * Either reason is enough: a valid form with a blocking alert gives true, and so does a missing
   * consent without alerts. Alerts that are still undefined do not block.
   */
  protected readonly validationButtonDisabled = computed(
    () => !this.isFormValid() || !!this.contributionAlerts()?.isBlocking,
  );

  /**
   * A failed load brings up a retry alert below the synthesis. Its status plays no part in
   * validationButtonDisabled.
   */
  protected readonly payout = loadOnVisit(() => this.facade.loadPaymentMethods());
  /**
   * The trace and the navigation wait for the post to emit, so a failed post neither counts as
   * sent nor leaves the page. The trace comes first and is published before the move to the ending
   * is requested.
   */
  protected readonly post = createWrite(() =>
    this.facade.postProfitSharingReply().pipe(
      tap(() => this.tracer.traceReplySent()),
      switchMap(() => this.pages.root(boAddress('ENDING', this.mandatory), { animated: false })),
    ),
  );

  constructor() {
    // There is nothing to load here: of(null) supplies a stream that emits at once, so that enter
    // runs on a visit. This renews the header and the view trace when the user comes back to the
    // page.
    onEachVisit(() => of(null)).subscribe(() => this.enter());
  }

  /**
   * With RECEIVE_ALL nothing is placed, so back leads to CHOICE; other replies return to PLACE.
   * For INVEST_ALL on a mandatory allocation that is boAddress('PLACE', true). The exit event is
   * the one PageExitBo listens for, which then asks before the reply is abandoned.
   */
  private enter(): void {
    const isAllReceived = this.replyType === ProfitSharingReplyType.RECEIVE_ALL;
    const back = boAddress(isAllReceived ? 'CHOICE' : 'PLACE', this.mandatory);
    this.breadcrumbs.setBreadcrumb(
      header({ title: 'component.transaction.bo.title-synthesis', back, exitEvent: EXIT_BO }),
    );
    this.tracer.traceRecapView();
  }
}
