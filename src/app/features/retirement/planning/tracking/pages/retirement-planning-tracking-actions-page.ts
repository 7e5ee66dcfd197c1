/*
 * Hosts the list of tracked actions and gives its three outputs a destination: the operation
 * history, the investments home, or the first savings page of the action plan. The component says
 * what was asked for and this page alone knows the routes, so a change of destination is made
 * here.
 */
import { Component, inject } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { InvestmentsRoute } from '@core/navigation/routes/investments-route';
import { OperationHistoryRoute } from '@core/navigation/routes/operation-history-route';
import { RetirementPlanningRoute } from '@core/navigation/routes/retirement-planning-route';
import { PageLayout } from '@design-system/page/page-layout';
import { RetirementPlanningTrackingActionsComponent } from '../components/retirement-planning-tracking-actions-component';

@Component({
  selector: 'app-retirement-planning-tracking-actions-page',
  imports: [PageLayout, RetirementPlanningTrackingActionsComponent],
  template: `
    <app-page-layout>
      <app-retirement-planning-tracking-actions-component
        (goToHistory)="goToHistory()"
        (goToModify)="onUpdateActionPlan()"
        (goToPayments)="goToPayments()"
      />
    </app-page-layout>
  `,
})
export class RetirementPlanningTrackingActionsPage {
  private readonly pages = inject(PageStack);

  protected goToHistory(): void {
    void this.pages.forward(OperationHistoryRoute.OPERATION_HISTORY);
  }

  protected goToPayments(): void {
    // Payments are handled in the investments area, so this leaves the retirement planning routes.
    void this.pages.forward(InvestmentsRoute.HOME_FULL);
  }

  protected onUpdateActionPlan(): void {
    // Goes straight to the savings page of the plan, not through the objective.
    void this.pages.forward(RetirementPlanningRoute.ACTION_PLAN_INVEST_SAVINGS_FULL);
  }
}
