/*
 * Frames the objective form as a step of the action plan and decides when the employee may go on.
 * The form component writes valid objectives into the plan by itself, so this page reads nothing
 * from it but its validity.
 */
import { Component, inject, viewChild } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PageStack } from '@core/navigation/page-stack';
import { RetirementPlanningRoute } from '@core/navigation/routes/retirement-planning-route';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { Link } from '@design-system/links/link';
import { PageLayout } from '@design-system/page/page-layout';
import { RetirementPlanningSteps } from '../../models/retirement-planning-steps';
import { ActionPlanStep } from '../../models/retirement-values';
import { RetirementPlanningObjectiveComponent } from '../components/retirement-planning-objective-component';

@Component({
  selector: 'app-retirement-planning-objective-page',
  imports: [Link, PageLayout, RetirementPlanningObjectiveComponent, TranslatePipe],
  template: `
    <app-page-layout
      messagesFeatureCode="EP_RT_EPARGNER_CHX_OBJ"
      [steps]="steps"
      [currentStep]="step"
      [primaryAction]="primaryAction"
    >
      <app-retirement-planning-objective-component />
      <app-link class="mx-1 mt-4 block" variant="p1" icon="tq5:link" (click)="updateSimulation()">{{
        'page.retirement.planning.simulation-synthesis.update-simulation' | translate
      }}</app-link>
    </app-page-layout>
  `,
})
export class RetirementPlanningObjectivePage {
  private readonly pages = inject(PageStack);
  /**
   * Undefined until the view has been created, which the button below allows for.
   */
  private readonly content = viewChild(RetirementPlanningObjectiveComponent);

  protected readonly steps = RetirementPlanningSteps.getActionPlanSteps();
  protected readonly step = ActionPlanStep.OBJECTIVE;
  protected readonly primaryAction = new ButtonConfig({
    label: 'component.common.i-valid',
    // A missing form, a form with no status yet and an invalid form all disable the button.
    disabled: () => !this.content()?.isValid(),
    // No save is needed before moving: a valid form has already stored its objective.
    onClick: () => void this.pages.forward(RetirementPlanningRoute.ACTION_PLAN_INVEST_SAVINGS_FULL),
  });

  protected updateSimulation(): void {
    // Leads to the planning home, where this link sends the employee to update the simulation.
    void this.pages.forward(RetirementPlanningRoute.HOME_FULL);
  }
}
