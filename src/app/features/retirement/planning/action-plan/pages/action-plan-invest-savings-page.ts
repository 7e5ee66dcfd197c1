/*
 * Lets the employee invest current savings and see at once how the plan performs, before going on
 * to future payments. The simulation is switched on while the page is in front, and the child
 * components do the editing and the display. The class itself only guards the way forward and
 * offers a way back to the objective.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { PageStack } from '@core/navigation/page-stack';
import { RetirementPlanningRoute } from '@core/navigation/routes/retirement-planning-route';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { Card } from '@design-system/cards/card';
import { Link } from '@design-system/links/link';
import { PageLayout } from '@design-system/page/page-layout';
import { ActionPlanProgressMinimalist } from '../../components/action-plan-progress-minimalist';
import { RetirementPlanningActionPlanDisclaimer } from '../../components/retirement-planning-action-plan-disclaimer';
import { RetirementPlanningFacade } from '../../data/retirement-planning-facade';
import { RetirementPlanningSteps } from '../../models/retirement-planning-steps';
import { ActionPlanStep } from '../../models/retirement-values';
import { ActionPlanInvestCurrentSavings } from '../components/action-plan-invest-current-savings';
import { ActionPlanProgressPerformance } from '../components/action-plan-progress-performance';
import { simulateWhileVisited } from '../simulate-while-visited';

@Component({
  selector: 'app-action-plan-invest-savings-page',
  imports: [
    ActionPlanInvestCurrentSavings,
    ActionPlanProgressMinimalist,
    ActionPlanProgressPerformance,
    Card,
    Link,
    PageLayout,
    RetirementPlanningActionPlanDisclaimer,
    TranslatePipe,
  ],
  template: `
    <app-page-layout
      messagesFeatureCode="EP_RT_EPARGNER_PA"
      [steps]="steps"
      [currentStep]="step"
      [stickyFooterContent]="footer"
      [primaryAction]="primaryAction"
    >
      <app-card><app-action-plan-invest-current-savings class="card-text" /></app-card>
      <app-card class="mt-3"><app-action-plan-progress-performance class="card-text" /></app-card>
      <app-link class="mx-1 mt-4 block" variant="p1" icon="tq5:link" (click)="changeObjective()">{{
        'page.retirement.planning.action-plan.simulation.change-objective' | translate
      }}</app-link>
      <app-retirement-planning-action-plan-disclaimer />
    </app-page-layout>
    <ng-template #footer><app-action-plan-progress-minimalist /></ng-template>
  `,
})
export class ActionPlanInvestSavingsPage {
  private readonly pages = inject(PageStack);
  /**
   * Read from the facade and not from the child component, so the button follows the plan as
   * stored.
   */
  private readonly isValid = toSignal(inject(RetirementPlanningFacade).isUnallocableSavingValid$);

  protected readonly steps = RetirementPlanningSteps.getActionPlanSteps();
  /**
   * Shared with the future payments page, which continues the same step.
   */
  protected readonly step = ActionPlanStep.SIMULATION;
  protected readonly primaryAction = new ButtonConfig({
    label: 'component.common.i-continue',
    // An undefined value, before the facade's first answer, also keeps the button disabled.
    disabled: () => !this.isValid(),
    // Only navigates: this class has no write of its own, and the project is sent from the next
    // page.
    onClick: () => void this.pages.forward(RetirementPlanningRoute.ACTION_PLAN_FUTURE_PAYMENTS_FULL),
  });

  constructor() {
    // Has to run in an injection context, hence the constructor. The simulation is switched on at
    // each visit and off again when the visit's stream is torn down, so no matching call is needed
    // here.
    simulateWhileVisited();
  }

  /** A plan saved for later opens on this page, without the objective's below. */
  protected changeObjective(): void {
    // Moves forward and not back, because the objective page may not be in the stack to return to.
    void this.pages.forward(RetirementPlanningRoute.OBJECTIVE_FULL);
  }
}
