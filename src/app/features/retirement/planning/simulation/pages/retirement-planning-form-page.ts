/*
 * Hosts the saver form and decides what follows when it is confirmed. The button is enabled by the
 * form's isValid; a click stores the answers in the facade and then branches on the simulation
 * mode. One branch goes on to the upload of the career statement, the other requests the quick
 * simulation and leads to the estimation.
 */
import { Component, inject, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { PageStack } from '@core/navigation/page-stack';
import { RetirementPlanningRoute } from '@core/navigation/routes/retirement-planning-route';
import { createWrite } from '@core/page/create-write';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { Card } from '@design-system/cards/card';
import { CardPanel } from '@design-system/cards/card-panel';
import { PageLayout } from '@design-system/page/page-layout';
import { RetirementPlanningFacade } from '../../data/retirement-planning-facade';
import { RetirementPlanningStep, RetirementSimulationMode } from '../../models/retirement-values';
import { extractSaverInformation } from '../builders/saver-form';
import { RetirementPlanningFormComponent } from '../components/retirement-planning-form-component';
import { injectSimulationSteps } from '../data/simulation-steps';

@Component({
  selector: 'app-retirement-planning-form-page',
  imports: [Card, CardPanel, PageLayout, RetirementPlanningFormComponent],
  template: `
    <app-page-layout [steps]="steps()" [currentStep]="activeStep" [primaryAction]="primaryAction">
      <app-card>
        <app-card-panel><app-retirement-planning-form-component /></app-card-panel>
      </app-card>
    </app-page-layout>
  `,
})
export class RetirementPlanningFormPage {
  private readonly facade = inject(RetirementPlanningFacade);
  private readonly pages = inject(PageStack);
  /**
   * Reading a required viewChild before the view exists throws, so it is read only inside the
   * button's callbacks and not in a field initialiser.
   */
  private readonly form = viewChild.required(RetirementPlanningFormComponent);
  private readonly mode = toSignal(this.facade.simulationMode$);
  /**
   * The request takes no arguments, so the answers have to be in the facade before run is called.
   */
  private readonly quickSimulation = createWrite(
    () => this.facade.postQuickSimulation(),
    () => this.pages.forward(RetirementPlanningRoute.ESTIMATION_FULL),
  );

  protected readonly steps = injectSimulationSteps();
  protected readonly activeStep = RetirementPlanningStep.FORM;
  protected readonly primaryAction = new ButtonConfig({
    label: 'component.common.i-valid',
    // Reads the signal on each call, so the button follows the form while the user fills it in.
    disabled: () => !this.form().isValid(),
    onClick: () => this.onValidate(),
  });

  /**
   * Storing comes first because both branches rely on it: the quick simulation is requested right
   * away, and the upload page opens with the answers already in the facade.
   */
  private onValidate(): void {
    this.facade.setSaverInformation(extractSaverInformation(this.form().userInformationForm));
    // Any mode other than the one with a career statement takes the quick path, so a new mode
    // would end up there unless it gets its own branch.
    if (this.mode() === RetirementSimulationMode.WITH_CAREER_STATEMENT_SIMULATION)
      void this.pages.forward(RetirementPlanningRoute.UPLOAD_CAREER_STATEMENT_FULL);
    else this.quickSimulation.run();
  }
}
