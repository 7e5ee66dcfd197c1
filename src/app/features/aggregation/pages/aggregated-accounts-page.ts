/*
 * Shows the accounts held elsewhere and ties their events to navigation. The constructor sets up
 * four subscriptions through onEachVisit: one fills an empty list, one answers requests to open
 * provider pages, one scrolls up after a deletion, and one leaves for the savings root once an
 * enrollment change has been reloaded.
 */
import { Component, inject, viewChild } from '@angular/core';
import { filter, merge, switchMap, take } from 'rxjs';
import { PageStack } from '@core/navigation/page-stack';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { onEachVisit } from '@core/page/on-each-visit';
import { PageLayout } from '@design-system/page/page-layout';
import { AggregatedAccountsContainerComponent } from '../components/aggregated-accounts-container-component';
import { AggregatorFacade } from '../data/aggregator-facade';
import { ProviderExchange } from '../data/provider-exchange';
import { mayEndEnrollment } from '../models/account-deletion';

@Component({
  selector: 'app-aggregated-accounts-page',
  imports: [AggregatedAccountsContainerComponent, PageLayout],
  template: `<app-page-layout><app-aggregated-accounts-container-component /></app-page-layout> `,
})
export class AggregatedAccountsPage {
  /**
   * A required query throws when read before the view exists, so it is read inside the deletion
   * callback and not in the constructor.
   */
  private readonly layout = viewChild.required(PageLayout);

  constructor() {
    const aggregator = inject(AggregatorFacade);
    const exchange = inject(ProviderExchange);
    const pages = inject(PageStack);
    const leave = (): void => void pages.backTo(SavingRoute.ROOT);

    // Only the first value of a visit is judged. Without take(1), a load that answers with an
    // empty list could pass the filter again and start another load.
    onEachVisit(() =>
      aggregator.aggregatedExternalAccounts$.pipe(
        take(1),
        filter((accounts) => !accounts?.length),
      ),
    ).subscribe(() => {
      aggregator.loadAggregatedAccounts();
      aggregator.loadAggregatedAccountsAlerts();
    });
    // A return from a provider's page runs leave, so it ends this page whether or not the address
    // carried a token.
    onEachVisit(() => exchange.answerRequests(leave)).subscribe();
    onEachVisit(() => aggregator.deleteAggregatedAccountSuccess$).subscribe(() =>
      this.layout().scrollToTop(),
    );
    // Only a reload caused here ends the page: the home page's own load may answer while this one shows.
    onEachVisit(() =>
      merge(
        aggregator.brqEnrollmentSuccess$,
        aggregator.deleteAggregatedAccountSuccess$.pipe(filter(mayEndEnrollment)),
      ).pipe(
        switchMap(() => aggregator.aggregatorLoadSuccess$),
        take(1),
        pages.afterMove(),
      ),
    ).subscribe(leave);
  }
}
