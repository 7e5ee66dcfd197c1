/*
 * Shows the synthesis as one step of the simulation, with two ways out. The primary button moves
 * forward to the objective, while the event of the inner component leads to the planning home.
 * Both go through the page stack, and the way home depends on what the stack holds.
 */
import { Component, inject } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { RetirementPlanningRoute } from '@core/navigation/routes/retirement-planning-route';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { PageLayout } from '@design-system/page/page-layout';
import { RetirementPlanningStep } from '../../models/retirement-values';
import { RetirementPlanningSimulationSynthesisComponent } from '../components/retirement-planning-simulation-synthesis-component';
import { injectSimulationSteps } from '../data/simulation-steps';

@Component({
  selector: 'app-retirement-planning-simulation-synthesis-page',
  imports: [PageLayout, RetirementPlanningSimulationSynthesisComponent],
  template: `
    <app-page-layout [steps]="steps()" [currentStep]="activeStep" [primaryAction]="primaryAction">
      <app-retirement-planning-simulation-synthesis-component
        (navigateToRetirementPlanningHome)="onNavigateHome()"
      />
    </app-page-layout>
  `,
})
export class RetirementPlanningSimulationSynthesisPage {
  private readonly pages = inject(PageStack);

  /**
   * The template calls this as a signal, so the stepper follows a change in the list of steps.
   */
  protected readonly steps = injectSimulationSteps();
  protected readonly activeStep = RetirementPlanningStep.SIMULATION_SYNTHESIS;
  protected readonly primaryAction = new ButtonConfig({
    label: 'page.retirement.planning.simulation-synthesis.confirm-button',
    onClick: () => void this.pages.forward(RetirementPlanningRoute.OBJECTIVE_FULL),
  });

  /** A saved project opens here at once: going back to a page that is not below would drop those that are. */
  protected onNavigateHome(): void {
    const home = RetirementPlanningRoute.HOME_FULL;
    // With home in the stack the move is backTo; without it, home is put in by replace.
    void (this.pages.has(home) ? this.pages.backTo(home) : this.pages.replace(home));
  }
}
