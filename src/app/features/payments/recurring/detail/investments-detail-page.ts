/*
 * Shows the selected recurring payment with its action menu, and turns the menu's outputs into
 * navigation or into requests for a confirmation overlay. The id is read from the facade's state
 * and handed to both the detail and the menu. To delete, suspend or resume, a handler first stores
 * the payment in the facade and then publishes an event; the overlay answers that event by reading
 * the payment back from the state.
 */
import { Component, inject } from '@angular/core';
import { EventBus } from '@core/events/event-bus';
import { PageStack } from '@core/navigation/page-stack';
import { VoluntaryPaymentRoute } from '@core/navigation/routes/voluntary-payment-route';
import { onEachVisit } from '@core/page/on-each-visit';
import { Alerts } from '@design-system/alerts/alerts';
import { PageLayout } from '@design-system/page/page-layout';
import { InvestmentUtils } from '../../builders/investment-utils';
import { InvestmentFacade } from '../../data/investment-facade';
import { StepTracer } from '../../flow/step-tracer';
import type { RecurringInvestmentVm } from '../../models/recurring-investment';
import { takeSuccessAlert } from '../take-success-alert';
import { InvestmentDetail } from './investment-detail';
import { InvestmentDetailMenu } from './investment-detail-menu';

/**
 * While the menu is open, the layout behind it is inert, so it takes neither focus nor clicks.
 * Pressing the menu's button also removes the success alert, by setting the page's own signal to
 * null.
 */
@Component({
  selector: 'app-investments-detail-page',
  imports: [Alerts, InvestmentDetail, InvestmentDetailMenu, PageLayout],
  template: `
    <app-page-layout [inert]="!menu.menuHidden()">
      @if (alertSuccess(); as alert) {
        <app-alerts class="mb-4" [alerts]="alert" />
      }
      <app-investment-detail class="pb-22" [investmentDemandId]="investmentDemandId" />
    </app-page-layout>
    <app-investment-detail-menu
      #menu
      [investmentDemandId]="investmentDemandId"
      (fabButtonPressed)="alertSuccess.set(null)"
      (goToMandate)="goToMandate()"
      (updateInvestmentDemand)="updateInvestmentDemand($event)"
      (deleteInvestmentDemand)="deleteInvestmentDemand($event)"
      (suspendResumeInvestmentDemand)="suspendResumeInvestmentDemand($event)"
    />
  `,
})
export class InvestmentsDetailPage {
  private readonly facade = inject(InvestmentFacade);
  private readonly pages = inject(PageStack);
  private readonly bus = inject(EventBus);
  private readonly tracer = inject(StepTracer);

  /** Choosing another payment in the list builds this page anew. */
  protected readonly investmentDemandId = this.facade.getStateSnapshot().selectedInvestmentDemand;
  protected readonly alertSuccess = takeSuccessAlert();

  constructor() {
    onEachVisit(() => this.facade.loadMissingMandates()).subscribe();
  }

  protected goToMandate(): void {
    void this.pages.forward(VoluntaryPaymentRoute.MANDATE_SELECTION_FULL);
    this.tracer.view('INVESTMENT_INVESTMENT_DETAIL_UPDATE_MANDATE');
  }

  protected updateInvestmentDemand(demand: RecurringInvestmentVm): void {
    // The payment is handed to the facade before the page changes, because the route itself
    // carries no payment.
    this.facade.loadInvestmentDemandForDemandModification(demand);
    this.tracer.view('INVESTMENT_INVESTMENT_DETAIL_UPDATE_INVESTMENT');
    void this.pages.forward(VoluntaryPaymentRoute.PERIODICITY_CHOICE_FULL);
  }

  protected deleteInvestmentDemand(demand: RecurringInvestmentVm): void {
    // This must come before the publish: the overlay takes demandToDelete from a snapshot when the
    // event arrives, and would otherwise find the earlier value.
    this.facade.updateDemandToDelete(demand);
    this.tracer.view('INVESTMENT_INVESTMENT_DETAIL_DELETE_INVESTMENT');
    this.bus.publish(InvestmentUtils.DELETE_DEMAND);
  }

  protected suspendResumeInvestmentDemand(demand: RecurringInvestmentVm): void {
    this.facade.updateDemandToSuspendResume(demand);
    // The status is the one before the change, so it tells the direction: IN_PROGRESS is traced as
    // a suspension, any other status as an activation.
    this.tracer.view(
      demand.status === 'IN_PROGRESS'
        ? 'INVESTMENT_INVESTMENT_DETAIL_SUSPEND_INVESTMENT'
        : 'INVESTMENT_INVESTMENT_DETAIL_ACTIVATE_INVESTMENT',
    );
    // The status travels with the event and gives the overlay its direction, while the payment
    // itself goes through the state.
    this.bus.publish(InvestmentUtils.SUSPEND_DEMAND, demand.status);
  }
}
