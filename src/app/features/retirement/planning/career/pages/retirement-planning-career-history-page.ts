/*
 * Forms the career history step of the retirement simulation. A first card sums up the quarters,
 * and a second one holds the graph, provided that the career has periods. The page owns the
 * navigation: its main button leads on to the estimation, and the request emitted by the graph
 * component leads to the detail of the career.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { map } from 'rxjs';
import { PageStack } from '@core/navigation/page-stack';
import { RetirementPlanningRoute } from '@core/navigation/routes/retirement-planning-route';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { Card } from '@design-system/cards/card';
import { PageLayout } from '@design-system/page/page-layout';
import { Heading } from '@design-system/text/heading';
import { RetirementPlanningFacade } from '../../data/retirement-planning-facade';
import { RetirementPlanningStep } from '../../models/retirement-values';
import { injectSimulationSteps } from '../../simulation/data/simulation-steps';
import { RetirementPlanningCareerHistoryComponent } from '../components/retirement-planning-career-history-component';
import { RetirementPlanningCareerHistoryGraphComponent } from '../components/retirement-planning-career-history-graph-component';

const TEXTS = 'page.retirement.planning.career-history';

@Component({
  selector: 'app-retirement-planning-career-history-page',
  imports: [
    Card,
    Heading,
    PageLayout,
    RetirementPlanningCareerHistoryComponent,
    RetirementPlanningCareerHistoryGraphComponent,
    TranslatePipe,
  ],
  template: `
    <app-page-layout
      messagesFeatureCode="EP_RT_EPARGNER_RIS"
      [steps]="steps()"
      [currentStep]="activeStep"
      [primaryAction]="primaryAction"
    >
      <app-card><app-retirement-planning-career-history-component class="card-text" /></app-card>
      @if (showCareerGraph()) {
        <app-card class="mt-3">
          <div class="card-text">
            <app-heading variant="h2" class="[&>*]:mt-0 [&>*]:mb-4">{{
              '${TEXTS}.graph.title' | translate
            }}</app-heading>
            <app-retirement-planning-career-history-graph-component
              (navigateToDetail)="onNavigateToDetail()"
            />
          </div>
        </app-card>
      }
    </app-page-layout>
  `,
})
export class RetirementPlanningCareerHistoryPage {
  /**
   * Shared by the main button and the link to the detail.
   */
  private readonly pages = inject(PageStack);

  protected readonly steps = injectSimulationSteps();
  /**
   * Marks this page's place among the steps shown by the layout.
   */
  protected readonly activeStep = RetirementPlanningStep.HISTORY;
  /**
   * Three cases keep the card away: the facade has not emitted yet, it gives no career, or the
   * career has an empty list of periods. The double negation turns the length into a boolean, so 0
   * becomes false.
   */
  protected readonly showCareerGraph = toSignal(
    inject(RetirementPlanningFacade).careerHistory$.pipe(map((career) => !!career?.periods.length)),
  );
  /**
   * Built once as a field, so the layout receives the same object at every change detection.
   */
  protected readonly primaryAction = new ButtonConfig({
    label: `${TEXTS}.button-label`,
    // An arrow function keeps `this` bound to the page when the button calls it later, and `void`
    // states that the result of the navigation is not awaited.
    onClick: () => void this.pages.forward(RetirementPlanningRoute.ESTIMATION_FULL),
  });

  /**
   * Reached only from the phone app, as the link that emits the event is not rendered elsewhere.
   */
  protected onNavigateToDetail(): void {
    void this.pages.forward(RetirementPlanningRoute.CAREER_HISTORY_DETAIL_FULL);
  }
}
