/*
 * Shows the composition of all savings and turns its two events into moves to other pages. A
 * product card leads to the fixed page of companies, while a navigation click brings its own path,
 * and both go through open.
 */
import { Component, inject } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { AggregatorRoute } from '@core/navigation/routes/aggregator-route';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { PageLayout } from '@design-system/page/page-layout';
import { AggregatedCompositionContainerComponent } from '../components/aggregated-composition-container-component';
import { NavigationUrl } from '../models/navigation-url';

@Component({
  selector: 'app-aggregated-saving-page',
  imports: [AggregatedCompositionContainerComponent, PageLayout],
  template: `
    <app-page-layout
      ><app-aggregated-saving-container-component
        (productCardHasBeenClicked)="open(companies)"
        (navigationClick)="open($event)"
    /></app-page-layout>
  `,
})
export class AggregatedSavingPage {
  private readonly pages = inject(PageStack);
  /**
   * Kept as a field because a template reaches the members of its class, not the imports of the
   * module.
   */
  protected readonly companies = AggregatorRoute.PRODUCT_COMPANIES_FULL;

  /** The accounts are managed in the savings. */
  protected open(path: string): void {
    // One path is exchanged for a route of the savings; the others are followed as received.
    const isAccounts = path === NavigationUrl.AGGREGATOR_ACCOUNT_MANAGER;
    void this.pages.forward(isAccounts ? SavingRoute.AGGREGATED_ACCOUNTS_LINK : path);
  }
}
