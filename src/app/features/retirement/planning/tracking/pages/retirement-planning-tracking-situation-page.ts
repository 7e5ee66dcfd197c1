/*
 * Wraps the situation tracking component in the page layout and gives that layout one primary
 * action. The page keeps no data of its own; a click on the action moves the page stack forward to
 * the home of the transferable products.
 */
import { Component, inject } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { TransferableProductsRoute } from '@core/navigation/routes/transferable-products-route';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { PageLayout } from '@design-system/page/page-layout';
import { RetirementPlanningTrackingSituationComponent } from '../components/retirement-planning-tracking-situation-component';

@Component({
  selector: 'app-retirement-planning-tracking-situation-page',
  imports: [PageLayout, RetirementPlanningTrackingSituationComponent],
  template: `
    <app-page-layout [primaryAction]="primaryAction"
      ><app-retirement-planning-tracking-situation-component
    /></app-page-layout>
  `,
})
export class RetirementPlanningTrackingSituationPage {
  private readonly pages = inject(PageStack);

  protected readonly primaryAction = new ButtonConfig({
    label: 'component.retirement.planning.tracking.situation.transfers-edit-link',
    // An arrow function keeps `this` on the page when the button calls it later, and `void` drops
    // the result of the move.
    onClick: () => void this.pages.forward(TransferableProductsRoute.HOME_FULL),
  });
}
