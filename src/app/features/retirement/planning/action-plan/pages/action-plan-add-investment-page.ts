/*
 * Shows one planned payment in an editable row, with a button to accept it and one to delete it.
 * The payment comes from the facade as the latest edited one, so a page that leads here has to
 * store it first. Both buttons end on the list of future payments, and only deletion changes the
 * plan from this class.
 */
import { Component, inject, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { take } from 'rxjs';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { header } from '@core/navigation/page-route';
import { PageStack } from '@core/navigation/page-stack';
import { RetirementPlanningRoute } from '@core/navigation/routes/retirement-planning-route';
import { onEachVisit } from '@core/page/on-each-visit';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { Card } from '@design-system/cards/card';
import { PageLayout } from '@design-system/page/page-layout';
import { RetirementPlanningFacade } from '../../data/retirement-planning-facade';
import { isVoluntaryPayment } from '../../models/planned-payment';
import { FuturePaymentRow } from '../components/future-payment-row';

const TEXTS = 'page.retirement.planning.action-plan.simulation.future-investments';

/** Edits the latest edited payment. Leaving keeps what was stored. */
@Component({
  selector: 'app-action-plan-add-investment-page',
  imports: [Card, FuturePaymentRow, PageLayout],
  template: `
    <app-page-layout [primaryAction]="primaryAction" [secondaryAction]="secondaryAction">
      @if (payment(); as payment) {
        <app-card>
          <app-future-payment-row class="card-text" data-testid="planned-payment" [payment]="payment" />
        </app-card>
      }
    </app-page-layout>
  `,
})
export class ActionPlanAddInvestmentPage {
  private readonly facade = inject(RetirementPlanningFacade);
  private readonly pages = inject(PageStack);
  /**
   * Optional, since the row exists only while there is a payment to show; the primary button stays
   * disabled without it.
   */
  private readonly row = viewChild(FuturePaymentRow);

  protected readonly payment = toSignal(this.facade.latestEditedPlannedPayment$);
  protected readonly primaryAction = new ButtonConfig({
    label: 'component.common.i-valid',
    disabled: () => !this.row()?.isValid(),
    // Nothing is saved here: accepting only goes back to the list.
    onClick: () => this.leave(),
  });
  protected readonly secondaryAction = new ButtonConfig({
    label: 'component.common.i-delete',
    variant: 'outline',
    dataTestId: 'delete-button',
    onClick: () => this.onDeleteInvestment(),
  });

  constructor() {
    const breadcrumbs = inject(BreadcrumbStore);
    // One value per visit is enough for the title, which then stays put while the payment is being
    // edited.
    onEachVisit(() => this.facade.latestEditedPlannedPayment$.pipe(take(1))).subscribe((payment) => {
      // With no payment this is falsy, and the title falls back to the company saving one.
      const isVoluntary = payment && isVoluntaryPayment(payment);
      breadcrumbs.setBreadcrumb(
        header({ title: isVoluntary ? `${TEXTS}.voluntary-payment.add` : `${TEXTS}.company-saving.add` }),
      );
    });
  }

  private onDeleteInvestment(): void {
    const payment = this.payment();
    // The id is taken before leaving; if no payment is shown, the button just goes back.
    if (payment) this.facade.removeActionPlanFuturePayment(payment.id);
    this.leave();
  }

  private leave(): void {
    void this.pages.backTo(RetirementPlanningRoute.ACTION_PLAN_FUTURE_PAYMENTS_FULL);
  }
}
