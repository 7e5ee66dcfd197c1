/*
 * Lets the user give a career statement, then posts a simulation based on it and moves on to the
 * career history. The upload component is bound to no input or output here: the page learns of the
 * statement through the facade. That same stream decides whether the primary button can be used.
 */
import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { map } from 'rxjs';
import { PageStack } from '@core/navigation/page-stack';
import { RetirementPlanningRoute } from '@core/navigation/routes/retirement-planning-route';
import { createWrite } from '@core/page/create-write';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { Card } from '@design-system/cards/card';
import { CardPanel } from '@design-system/cards/card-panel';
import { ExpansionCard } from '@design-system/navigation-cards/expansion-card';
import { PageLayout } from '@design-system/page/page-layout';
import { RetirementPlanningFacade } from '../../data/retirement-planning-facade';
import { RetirementPlanningStep } from '../../models/retirement-values';
import { RetirementPlanningCareerStatementHelpComponent } from '../components/retirement-planning-career-statement-help-component';
import { RetirementPlanningCareerStatementUploadComponent } from '../components/retirement-planning-career-statement-upload-component';
import { injectSimulationSteps } from '../data/simulation-steps';

@Component({
  selector: 'app-retirement-planning-upload-career-statement-page',
  imports: [
    Card,
    CardPanel,
    ExpansionCard,
    PageLayout,
    RetirementPlanningCareerStatementHelpComponent,
    RetirementPlanningCareerStatementUploadComponent,
    TranslatePipe,
  ],
  template: `
    <app-page-layout [steps]="steps()" [currentStep]="activeStep" [primaryAction]="primaryAction">
      <app-card>
        <app-card-panel><app-retirement-planning-career-statement-upload-component /></app-card-panel>
      </app-card>
      <app-expansion-card class="mt-3">
        <p app-expansion-card-header class="brand font-bold">
          {{ 'component.retirement.planning.career-statement.upload.need-help' | translate }}
        </p>
        <app-retirement-planning-career-statement-help-component />
      </app-expansion-card>
    </app-page-layout>
  `,
})
export class RetirementPlanningUploadCareerStatementPage {
  private readonly facade = inject(RetirementPlanningFacade);
  private readonly pages = inject(PageStack);
  /**
   * The post and the move that follows it are handed over as two separate callbacks, so the button
   * has just run() to call. Both are arrows: the facade and the page stack are used when they run,
   * not while the page is being built.
   */
  private readonly simulation = createWrite(
    () => this.facade.postSimulationWithCareerStatement(),
    () => this.pages.forward(RetirementPlanningRoute.CAREER_HISTORY_FULL),
  );

  protected readonly steps = injectSimulationSteps();
  protected readonly activeStep = RetirementPlanningStep.UPLOAD;
  /**
   * The button is disabled while there is no statement or the statement has no fileModel: null
   * gives !undefined, so true, and a statement with a file gives false. The facade field must stay
   * above this one, since careerStatement$ is read as soon as the initializer runs.
   */
  protected readonly primaryAction = new ButtonConfig({
    label: 'page.retirement.planning.stepper.next',
    disabled: this.facade.careerStatement$.pipe(map((statement) => !statement?.fileModel)),
    onClick: () => this.simulation.run(),
  });
}
