/*
 * Asks for confirmation before a recurring payment is suspended or resumed, with one overlay for
 * both directions. The event brings the payment's current status, and the facade's state holds the
 * payment itself. The icon, the texts and the trace codes all follow from that status. Confirming
 * sends the payment through the shared write, which closes the overlay when the answer comes.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { EventBus } from '@core/events/event-bus';
import { DateHelper } from '@core/helpers/date-helper';
import type { InvestmentDemandStatus } from '@core/models/payment-values';
import { Button } from '@design-system/buttons/button';
import { ExternalLinks } from '@design-system/directives/external-links';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { EscapeHtmlPipe } from '@design-system/formatters/escape-html-pipe';
import { ConfirmationOverlay } from '@widgets/confirmation-overlay/confirmation-overlay';
import { InvestmentUtils } from '../../builders/investment-utils';
import { InvestmentFacade } from '../../data/investment-facade';
import { StepTracer } from '../../flow/step-tracer';
import type { RecurringInvestmentVm } from '../../models/recurring-investment';
import { createDemandWrite } from './create-demand-write';

/** The keys are crossed: the "resume" texts ask whether to suspend, and the reverse. */
const TEXTS: Partial<Record<InvestmentDemandStatus, string>> = {
  IN_PROGRESS: 'component.investment.investment-demand-resume',
  SUSPENDED: 'component.investment.investment-demand-suspend',
};

/** Asks before a recurring payment is suspended or resumed. */
@Component({
  selector: 'app-page-suspend-resume-investment-demand',
  imports: [Button, ConfirmationOverlay, ContextUnitPipe, EscapeHtmlPipe, ExternalLinks, TranslatePipe],
  template: `
    @if (demand(); as demand) {
      @let values = { date: suspensionDate(), amount: demand.amount | contextUnit };
      <app-confirmation-overlay
        [icon]="isSuspension() ? 'pause' : 'play_arrow'"
        [title]="text('alert-title')"
        [open]="true"
        [busy]="change.pending()"
        (dismissed)="cancel()"
      >
        <p [appExternalLinks]="text('alert-info') | translate: (values | escapeHtml)"></p>
        @if (isSuspension()) {
          <p class="tq5-theme-p2 mt-3">{{ text('delay-info') | translate }}</p>
        }
        <app-button [label]="text('confirm-button')" (click)="change.run(demand)" />
        <app-button variant="outline" label="component.common.cancel" (click)="cancel()" />
      </app-confirmation-overlay>
    }
  `,
})
export class PageSuspendResumeInvestmentDemand {
  private readonly facade = inject(InvestmentFacade);
  private readonly tracer = inject(StepTracer);
  /**
   * Kept apart from the payment, so that the direction is still known once the overlay has closed.
   * The first event replaces the starting value before anything is shown.
   */
  private readonly status = signal<InvestmentDemandStatus>('IN_PROGRESS');

  protected readonly demand = signal<RecurringInvestmentVm | null>(null);
  /**
   * The status is the one before the change: a payment in progress is about to be suspended, and
   * any other status counts as a resumption.
   */
  protected readonly isSuspension = computed(() => this.status() === 'IN_PROGRESS');
  /**
   * Computed lazily: the template reads it only while a payment is set, so no date is built for a
   * closed overlay.
   */
  protected readonly suspensionDate = computed(() =>
    DateHelper.createDate(this.demand()?.suspensionDate).format('L'),
  );
  /**
   * The facade receives the whole payment and no separate direction, unlike the deletion, which
   * sends only an id.
   */
  protected readonly change = createDemandWrite(this.demand, (demand) => {
    this.trace('POPUP_CONFIRM');
    return this.facade.patchWithdrawalInvestmentDemands(demand);
  });

  constructor() {
    inject(EventBus)
      .of(InvestmentUtils.SUSPEND_DEMAND)
      .pipe(takeUntilDestroyed())
      .subscribe((status) => {
        // The status must be set before the trace, which derives its action from it. For SUSPENDED
        // the code becomes INVESTMENT_INVESTMENT_DETAIL_ACTIVATE_INVESTMENT_POPUP.
        this.status.set(status);
        this.demand.set(this.facade.getStateSnapshot().demandToSuspendResume);
        this.trace('POPUP');
      });
  }

  /**
   * For IN_PROGRESS, 'alert-title' gives
   * 'component.investment.investment-demand-resume.alert-title'. A status without an entry in
   * TEXTS gives an empty string instead of a broken key.
   */
  protected text(name: string): string {
    const prefix = TEXTS[this.status()];
    return prefix ? `${prefix}.${name}` : '';
  }

  protected cancel(): void {
    // Closing first does not disturb the trace, which looks at the status and not at the payment.
    this.demand.set(null);
    this.trace('POPUP_CANCEL');
  }

  /**
   * The narrow type of the moment limits the result to six codes, two actions times three moments.
   */
  private trace(moment: 'POPUP' | 'POPUP_CONFIRM' | 'POPUP_CANCEL'): void {
    const action = this.isSuspension() ? 'SUSPEND' : 'ACTIVATE';
    this.tracer.view(`INVESTMENT_INVESTMENT_DETAIL_${action}_INVESTMENT_${moment}`);
  }
}
