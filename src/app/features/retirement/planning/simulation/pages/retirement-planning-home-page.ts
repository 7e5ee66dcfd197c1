/*
 * Shows the home component of retirement planning in a card inside the page layout, and turns its
 * continue event into a forward move on the page stack, towards the form. The page keeps no state
 * of its own.
 */
import { Component, inject } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { RetirementPlanningRoute } from '@core/navigation/routes/retirement-planning-route';
import { Card } from '@design-system/cards/card';
import { CardPanel } from '@design-system/cards/card-panel';
import { PageLayout } from '@design-system/page/page-layout';
import { RetirementPlanningHomeComponent } from '../components/retirement-planning-home-component';

@Component({
  selector: 'app-retirement-planning-home-page',
  imports: [Card, CardPanel, PageLayout, RetirementPlanningHomeComponent],
  template: `
    <app-page-layout messagesFeatureCode="EP_RT_EPARGNER_CHX_MODE_SIMU">
      <app-card>
        <app-card-panel>
          <app-retirement-planning-home-component (continue)="onNavigateNextStep()" />
        </app-card-panel>
      </app-card>
    </app-page-layout>
  `,
})
export class RetirementPlanningHomePage {
  private readonly pages = inject(PageStack);

  protected onNavigateNextStep(): void {
    // Nothing here waits for the move to end: void marks the result of forward as left unused on
    // purpose.
    void this.pages.forward(RetirementPlanningRoute.FORM_FULL);
  }
}
