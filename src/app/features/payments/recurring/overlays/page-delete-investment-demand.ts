/*
 * Waits on the event bus for a request to delete a recurring payment, then asks for confirmation.
 * The payment is copied from the facade's state into a signal, and the overlay is open as long as
 * that signal holds one. Confirming runs the write, which closes the overlay once the answer has
 * come; cancelling empties the signal without sending anything.
 */
import { Component, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { InvestmentTraceCode } from '@core/analytics/catalogue/investment-traces';
import { EventBus } from '@core/events/event-bus';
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

/**
 * The amount and the periodicity are escaped before they are merged into the translated text, so
 * their characters cannot act as markup there.
 */
const TEXTS = 'component.investment.investment-demand-delete';

/** Asks before a recurring payment is deleted. */
@Component({
  selector: 'app-page-delete-investment-demand',
  imports: [Button, ConfirmationOverlay, ContextUnitPipe, EscapeHtmlPipe, ExternalLinks, TranslatePipe],
  template: `
    @if (demand(); as demand) {
      @let values = { periodicity: demand.periodicityForDelete, amount: demand.amount | contextUnit };
      <app-confirmation-overlay
        icon="delete"
        title="${TEXTS}.alert-title"
        [open]="true"
        [busy]="deletion.pending()"
        (dismissed)="cancel()"
      >
        <p [appExternalLinks]="'${TEXTS}.alert-info-mobile' | translate: (values | escapeHtml)"></p>
        <p class="tq5-theme-p2 mt-3">{{ '${TEXTS}.delay-info' | translate }}</p>
        <app-button label="${TEXTS}.confirm-button" (click)="deletion.run(demand)" />
        <app-button variant="outline" label="component.common.cancel" (click)="cancel()" />
      </app-confirmation-overlay>
    }
  `,
})
export class PageDeleteInvestmentDemand {
  private readonly facade = inject(InvestmentFacade);
  private readonly tracer = inject(StepTracer);

  /**
   * Both the payment shown and the open flag: null renders nothing. It must be declared before the
   * write below, which receives the signal itself.
   */
  protected readonly demand = signal<RecurringInvestmentVm | null>(null);
  /**
   * The trace is sent before the request, so a deletion that fails is traced as confirmed too.
   * While the answer is awaited, pending() keeps the overlay busy.
   */
  protected readonly deletion = createDemandWrite(this.demand, ({ id }) => {
    this.tracer.view('INVESTMENT_INVESTMENT_DETAIL_DELETE_INVESTMENT_CONFIRM');
    return this.facade.deleteInvestmentDemand(id);
  });

  constructor() {
    // Without an argument, takeUntilDestroyed needs an injection context, which the constructor
    // provides. It ends the subscription with the component, so a destroyed overlay no longer
    // reacts to the bus.
    inject(EventBus)
      .of(InvestmentUtils.DELETE_DEMAND)
      .pipe(takeUntilDestroyed())
      .subscribe(() => {
        // The event carries no payment, so the page must have stored it before publishing.
        this.demand.set(this.facade.getStateSnapshot().demandToDelete);
        this.tracer.view('INVESTMENT_INVESTMENT_DETAIL_DELETE_INVESTMENT');
      });
  }

  protected cancel(): void {
    this.tracer.view(InvestmentTraceCode.INVESTMENT_INVESTMENT_DETAIL_DELETE_INVESTMENT_CANCEL);
    this.demand.set(null);
  }
}
