/*
 * Last step of the action plan, which shows the synthesis and sends the notification choice before
 * moving to the end page. The click runs a write whose work is delegated to the synthesis
 * component.
 */
import { Component, inject, viewChild } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { RetirementPlanningRoute } from '@core/navigation/routes/retirement-planning-route';
import { createWrite } from '@core/page/create-write';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { PageLayout } from '@design-system/page/page-layout';
import { RetirementPlanningActionPlanDisclaimer } from '../../components/retirement-planning-action-plan-disclaimer';
import { RetirementPlanningSteps } from '../../models/retirement-planning-steps';
import { ActionPlanStep } from '../../models/retirement-values';
import { RetirementPlanningSynthesisComponent } from '../components/retirement-planning-synthesis-component';

/** The plan is already saved when this page opens: it only sends the e-mail choice. */
@Component({
  selector: 'app-retirement-planning-synthesis-page',
  imports: [PageLayout, RetirementPlanningActionPlanDisclaimer, RetirementPlanningSynthesisComponent],
  template: `
    <app-page-layout [steps]="steps" [currentStep]="step" [primaryAction]="primaryAction">
      <app-retirement-planning-synthesis-component />
      <app-retirement-planning-action-plan-disclaimer />
    </app-page-layout>
  `,
})
export class RetirementPlanningSynthesisPage {
  private readonly pages = inject(PageStack);
  /**
   * Required, as the component is in the template without a condition; it is read inside the
   * write, long after the view exists.
   */
  private readonly content = viewChild.required(RetirementPlanningSynthesisComponent);
  /**
   * The first function is called when the write runs, so the choice is read at that moment. The
   * second leads to the end page through root, where the earlier steps use forward.
   */
  private readonly confirm = createWrite(
    () => this.content().updateNotification(),
    () => this.pages.root(RetirementPlanningRoute.END_FULL),
  );

  protected readonly steps = RetirementPlanningSteps.getActionPlanSteps();
  protected readonly step = ActionPlanStep.SYNTHESIS;
  /**
   * Has no disabled rule, because an untouched choice can be sent as well.
   */
  protected readonly primaryAction = new ButtonConfig({
    label: 'component.common.i-valid',
    onClick: () => this.confirm.run(),
  });
}
