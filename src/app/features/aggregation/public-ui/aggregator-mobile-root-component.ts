/*
 * Chooses what the tab shows from the load status, the exchange with the provider and the need to
 * enroll. A running exchange shows the spinner even when the aggregators are ready, so neither
 * view can be used halfway through. While the tab is visited, it also answers requests to open
 * provider pages, moves to the accounts page on demand and loads the account managers once the
 * aggregators are ready.
 */
import { Component, inject } from '@angular/core';
import { outputFromObservable, toSignal } from '@angular/core/rxjs-interop';
import { filter, map, skip } from 'rxjs';
import { PageStack } from '@core/navigation/page-stack';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { onEachVisit } from '@core/page/on-each-visit';
import { Spinner } from '@design-system/feedback/spinner';
import { AggregatedSavingContainerComponent } from '../components/aggregated-saving-container-component';
import { AggregationOnboardingContainerComponent } from '../components/aggregation-onboarding-container-component';
import { OutsideLoadFailure } from '../components/outside-load-failure';
import { AggregatorFacade } from '../data/aggregator-facade';
import { ProviderExchange } from '../data/provider-exchange';

/** The home page’s second tab: the onboarding, or the savings held elsewhere. Its host loads the aggregators. */
@Component({
  selector: 'app-aggregator-mobile-root-component',
  imports: [
    AggregatedSavingContainerComponent,
    AggregationOnboardingContainerComponent,
    OutsideLoadFailure,
    Spinner,
  ],
  host: { class: 'block' },
  template: `
    @if (status() === 'loading' || exchange.isBusy()) {
      <div class="grid place-items-center py-16"><app-spinner size="md" /></div>
    } @else if (status() === 'failed') {
      <app-outside-load-failure (retry)="aggregator.loadAggregators()" />
    } @else if (needsEnrollment()) {
      <app-aggregation-onboarding-container-component />
    } @else {
      <app-aggregated-saving-container-component />
    }
  `,
})
export class AggregatorMobileRootComponent {
  /**
   * Both fields are set before the ones below, whose initializers already read from the
   * aggregator.
   */
  protected readonly aggregator = inject(AggregatorFacade);
  protected readonly exchange = inject(ProviderExchange);

  /** Only with another view: the host scrolls up, and loads the aggregators at every visit. */
  readonly aggregatorLoadSuccess = outputFromObservable(
    this.aggregator.needsAggregatorEnrollment$.pipe(
      skip(1),
      map(() => undefined),
    ),
  );

  protected readonly status = toSignal(this.aggregator.aggregatorsStatus$);
  /**
   * Read only when the status is neither loading nor failed. A value that is not truthy, undefined
   * included, leads to the savings view, so the status has to be judged first.
   */
  protected readonly needsEnrollment = toSignal(this.aggregator.needsAggregatorEnrollment$);

  constructor() {
    const pages = inject(PageStack);
    // No callback is given, so a return from the provider leaves the employee on this tab, while
    // the accounts page passes one that leaves.
    onEachVisit(() => this.exchange.answerRequests()).subscribe();
    onEachVisit(() => this.aggregator.manageAccounts$).subscribe(
      () => void pages.forward(SavingRoute.AGGREGATED_ACCOUNTS_LINK),
    );
    // The managers wait for the ready status. A retry that succeeds after a failure passes the
    // filter too, and loads them then.
    onEachVisit(() =>
      this.aggregator.aggregatorsStatus$.pipe(filter((status) => status === 'ready')),
    ).subscribe(() => this.aggregator.loadAccountManagers());
  }
}
