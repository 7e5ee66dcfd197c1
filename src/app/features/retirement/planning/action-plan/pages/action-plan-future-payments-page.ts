/*
 * Lists the future payments of the plan, shows what they bring, and ends the plan in one of two
 * ways. Validating is a round trip: the button asks the facade to verify the objective, and the
 * answer comes back on one of two streams heard in the constructor, which either saves the plan or
 * passes on a request to adjust the objective. Saving for later skips that check. Both ways store
 * a status in the facade and then send the current project.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { Observable } from 'rxjs';
import { RetirementPlanningTraces } from '@core/analytics/catalogue/retirement-planning-traces';
import { TraceService } from '@core/analytics/trace-service';
import type { ActionPlanStatus } from '@core/models/retirement-values';
import { PageStack } from '@core/navigation/page-stack';
import { RetirementPlanningRoute } from '@core/navigation/routes/retirement-planning-route';
import { RetirementRoute } from '@core/navigation/routes/retirement-route';
import { createWrite } from '@core/page/create-write';
import { onEachVisit } from '@core/page/on-each-visit';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { Card } from '@design-system/cards/card';
import { PageLayout } from '@design-system/page/page-layout';
import { ActionPlanProgressMinimalist } from '../../components/action-plan-progress-minimalist';
import { RetirementPlanningActionPlanDisclaimer } from '../../components/retirement-planning-action-plan-disclaimer';
import { RetirementPlanningFacade } from '../../data/retirement-planning-facade';
import type { PlannedPaymentVM } from '../../models/retirement-plan';
import { RetirementPlanningSteps } from '../../models/retirement-planning-steps';
import { ActionPlanStep } from '../../models/retirement-values';
import { ActionPlanFuturePayments } from '../components/action-plan-future-payments';
import { ActionPlanProgressPerformance } from '../components/action-plan-progress-performance';
import { simulateWhileVisited } from '../simulate-while-visited';

/** Ends the action plan: it is validated once its objective is what it reaches, or saved for later. */
@Component({
  selector: 'app-action-plan-future-payments-page',
  imports: [
    ActionPlanFuturePayments,
    ActionPlanProgressMinimalist,
    ActionPlanProgressPerformance,
    AlertComponent,
    Card,
    PageLayout,
    RetirementPlanningActionPlanDisclaimer,
  ],
  template: `
    <app-page-layout
      messagesFeatureCode="EP_RT_EPARGNER_PA"
      [steps]="steps"
      [currentStep]="step"
      [stickyFooterContent]="footer"
      [primaryAction]="primaryAction"
      [secondaryAction]="isPlanFollowed() ? undefined : secondaryAction"
    >
      @if (!isValid()) {
        <app-alert
          class="mb-4"
          type="warning"
          text="page.retirement.planning.action-plan.simulation.future-investments.unallocable-too-high"
        />
      }
      <app-action-plan-future-payments (editPlannedPayment)="onEditPlannedPayment($event)" />
      <app-card class="mt-6"><app-action-plan-progress-performance class="card-text" /></app-card>
      <app-retirement-planning-action-plan-disclaimer />
    </app-page-layout>
    <ng-template #footer><app-action-plan-progress-minimalist /></ng-template>
  `,
})
export class ActionPlanFuturePaymentsPage {
  private readonly facade = inject(RetirementPlanningFacade);
  private readonly pages = inject(PageStack);
  private readonly traces = inject(TraceService);

  protected readonly steps = RetirementPlanningSteps.getActionPlanSteps();
  /**
   * The page for investing current savings shows this same step, so moving between the two leaves
   * the progress bar where it is.
   */
  protected readonly step = ActionPlanStep.SIMULATION;
  /**
   * Undefined until the facade emits, which counts as not valid for both the alert and the primary
   * button.
   */
  protected readonly isValid = toSignal(this.facade.isUnallocableSavingValid$);
  /** A plan saved for later would replace the followed one. */
  protected readonly isPlanFollowed = toSignal(this.facade.validatedProject$);
  protected readonly primaryAction = new ButtonConfig({
    label: 'component.common.i-valid',
    disabled: () => !this.isValid(),
    // Saves nothing by itself; the outcome arrives through the subscriptions in the constructor.
    onClick: () => this.facade.verifyActionPlanObjective(),
  });
  /**
   * Shown only while no project is validated, and unlike the primary button it is not disabled
   * when the unallocable saving is too high.
   */
  protected readonly secondaryAction = new ButtonConfig({
    label: 'page.retirement.planning.common.i-save-and-go-back-later',
    variant: 'outline',
    dataTestId: 'save-button',
    onClick: () => this.onSave(),
  });

  /**
   * Pairs the write with the page that follows it. It is run by the facade's validation and not
   * directly by a click.
   */
  private readonly commit = createWrite(
    () => this.saveAs('VALIDATED'),
    () => this.pages.forward(RetirementPlanningRoute.ACTION_PLAN_SYNTHESIS_FULL),
  );
  /**
   * Goes back to the retirement root, as the plan is left unfinished.
   */
  private readonly saveForLater = createWrite(
    () => this.saveAs('SAVED'),
    () => this.pages.backTo(RetirementRoute.ROOT),
  );

  constructor() {
    // Called from the constructor because it injects the facade and so needs an injection context.
    simulateWhileVisited();
    // Listening per visit keeps this page from committing a plan while another page is in front.
    onEachVisit(() => this.facade.actionPlanObjectiveValidated$).subscribe(() => this.commit.run());
    // The request is handed back to the facade as it came, and this branch does not run the save
    // itself.
    onEachVisit(() => this.facade.actionPlanObjectiveAdjustmentRequest$).subscribe((request) =>
      this.facade.confirmActionPlanObjectiveAdjustment(request),
    );
  }

  /**
   * Takes only the fields the facade needs from the row's payment. The amount is unwrapped to its
   * number, while the id is passed along so that the facade can tell which payment is meant.
   */
  protected onEditPlannedPayment({ id, type, amount, periodicity }: PlannedPaymentVM): void {
    // Stored unchanged, it becomes the latest edited payment, which the next page opens.
    this.facade.createOrUpdateActionPlanFuturePayment(id, type, amount.value, periodicity);
    void this.pages.forward(RetirementPlanningRoute.ACTION_PLAN_ADD_INVESTMENT_FULL);
  }

  private onSave(): void {
    // Traced on the click, before the write starts, so the trace does not depend on how the save
    // ends.
    this.traces.trace({
      type: 'ACTION',
      analyticsData: RetirementPlanningTraces.RETIREMENT_PLANNING_ACTION_PLAN_SIMULATION_SAVE_CLICK,
    });
    this.saveForLater.run();
  }

  private saveAs(status: ActionPlanStatus): Observable<void> {
    // The update takes no argument, so the status has to be stored first or the project would go
    // out with its former one. This happens when the function is called, ahead of any subscription
    // to the returned observable.
    this.facade.setActionPlanStatus(status);
    return this.facade.updateCurrentProject();
  }
}
