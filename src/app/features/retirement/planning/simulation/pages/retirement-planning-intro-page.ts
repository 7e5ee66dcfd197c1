/*
 * Shows the retirement planning introduction in a page layout whose primary button moves forward
 * to the planning home. The text is in the inner component, the navigation in this page.
 */
import { Component, inject } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { RetirementPlanningRoute } from '@core/navigation/routes/retirement-planning-route';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { PageLayout } from '@design-system/page/page-layout';
import { RetirementPlanningIntroComponent } from '../components/retirement-planning-intro-component';

@Component({
  selector: 'app-retirement-planning-intro-page',
  imports: [PageLayout, RetirementPlanningIntroComponent],
  template: `
    <app-page-layout messagesFeatureCode="EP_RT_EPARGNER_ACCUEIL" [primaryAction]="primaryAction">
      <app-retirement-planning-intro-component />
    </app-page-layout>
  `,
})
export class RetirementPlanningIntroPage {
  private readonly pages = inject(PageStack);

  protected readonly primaryAction = new ButtonConfig({
    label: 'page.retirement.planning.intro.i-save',
    // The arrow function puts the move off until the button calls it, and keeps `this` bound to
    // the page.
    onClick: () => void this.pages.forward(RetirementPlanningRoute.HOME_FULL),
  });
}
