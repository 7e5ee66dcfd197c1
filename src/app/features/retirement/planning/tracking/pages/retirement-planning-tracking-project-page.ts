/*
 * Wraps the project tracking component in the page layout and gives that layout one primary
 * action. The page loads nothing itself; a click on the action moves the page stack forward to the
 * planning home.
 */
import { Component, inject } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { RetirementPlanningRoute } from '@core/navigation/routes/retirement-planning-route';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { PageLayout } from '@design-system/page/page-layout';
import { RetirementPlanningTrackingProjectComponent } from '../components/retirement-planning-tracking-project-component';

@Component({
  selector: 'app-retirement-planning-tracking-project-page',
  imports: [PageLayout, RetirementPlanningTrackingProjectComponent],
  template: `
    <app-page-layout [primaryAction]="primaryAction"
      ><app-retirement-planning-tracking-project-component
    /></app-page-layout>
  `,
})
export class RetirementPlanningTrackingProjectPage {
  private readonly pages = inject(PageStack);

  protected readonly primaryAction = new ButtonConfig({
    label: 'component.retirement.planning.tracking.project.update-link',
    // The stack is read from the field at click time, when `inject` could no longer be called;
    // `void` drops the result of the move.
    onClick: () => void this.pages.forward(RetirementPlanningRoute.HOME_FULL),
  });
}
