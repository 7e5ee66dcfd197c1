/*
 * Puts the estimate into the page layout, with the stepper and the main button. hasAges decides
 * the content and the button together: with ages the user confirms a choice and moves to the
 * synthesis, without them an empty state leads back to the form. The age is picked in the child
 * component and reaches this page through the facade, not through a binding.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { PageStack } from '@core/navigation/page-stack';
import { RetirementPlanningRoute } from '@core/navigation/routes/retirement-planning-route';
import { createWrite } from '@core/page/create-write';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { EmptyState } from '@design-system/feedback/empty-state';
import { PageLayout } from '@design-system/page/page-layout';
import { RetirementPlanningFacade } from '../../data/retirement-planning-facade';
import { RetirementPlanningStep } from '../../models/retirement-values';
import { RetirementPlanningEstimationComponent } from '../components/retirement-planning-estimation-component';
import { injectSimulationSteps } from '../data/simulation-steps';

const EMPTY = 'page.retirement.planning.estimation.empty';

@Component({
  selector: 'app-retirement-planning-estimation-page',
  imports: [EmptyState, PageLayout, RetirementPlanningEstimationComponent],
  template: `
    <app-page-layout
      messagesFeatureCode="EP_RT_EPARGNER_RESULT_SIMU"
      [steps]="steps()"
      [currentStep]="activeStep"
      [primaryAction]="hasAges() ? primaryAction : backToForm"
    >
      @if (hasAges()) {
        <app-retirement-planning-estimation-component />
      } @else {
        <app-empty-state class="py-10" variant="h2" title="${EMPTY}.title" text="${EMPTY}.text" />
      }
    </app-page-layout>
  `,
})
export class RetirementPlanningEstimationPage {
  private readonly facade = inject(RetirementPlanningFacade);
  private readonly pages = inject(PageStack);
  private readonly simulation = toSignal(this.facade.retirementSimulation$);
  private readonly selected = toSignal(this.facade.selectedPensionSimulation$);
  /**
   * Pairs the saving of the project at this step with the move to the synthesis. activeStep is
   * declared further down, so it may only be read inside the function, which runs after all fields
   * are set.
   */
  private readonly save = createWrite(
    () => this.facade.updateCurrentProject(this.activeStep),
    () => this.pages.forward(RetirementPlanningRoute.SIMULATION_SYNTHESIS_FULL),
  );

  /**
   * simulationMode$ has to emit at once on subscription; because of requireSync, creating the page
   * throws otherwise.
   */
  protected readonly steps = injectSimulationSteps();
  protected readonly activeStep = RetirementPlanningStep.ESTIMATE;
  /**
   * False for no estimate, no list and an empty list alike, so the empty state covers all three.
   */
  protected readonly hasAges = computed(() => !!this.simulation()?.pensionSimulations?.length);
  protected readonly primaryAction = new ButtonConfig({
    label: 'component.common.i-valid',
    // A function rather than a fixed value, so the button follows the choice: enabled once an age
    // is picked, disabled again when the choice is set to null.
    disabled: () => !this.selected(),
    onClick: () => this.save.run(),
  });
  protected readonly backToForm = new ButtonConfig({
    label: `${EMPTY}.button`,
    // `void` marks the result of the navigation as deliberately unused.
    onClick: () => void this.pages.backTo(RetirementPlanningRoute.FORM_FULL),
  });
}
