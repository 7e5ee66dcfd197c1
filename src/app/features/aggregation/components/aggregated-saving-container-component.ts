/*
 * Assembles the page on savings held elsewhere and keeps its data fresh. Each visit reloads
 * investments and linked accounts, and the alerts follow once the accounts have arrived. A local
 * state tells loading, failure and emptiness apart, but it matters only while there are no
 * products to show. The retry button goes through the same load method as a visit.
 */
import { Component, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { merge, take } from 'rxjs';
import { onEachVisit } from '@core/page/on-each-visit';
import { EmptyState } from '@design-system/feedback/empty-state';
import { Icon } from '@design-system/text/icon';
import { AggregatedSavingFacade } from '../data/aggregated-saving-facade';
import { AggregatorFacade } from '../data/aggregator-facade';
import { AggregatedAccountsAlertsComponent } from './aggregated-accounts-alerts-component';
import { AggregatedAccountsOverviewComponent } from './aggregated-accounts-overview-component';
import { AggregatedSavingSummaryComponent } from './aggregated-saving-summary-component';
import { OutsideLoadFailure } from './outside-load-failure';
import { PartnershipLink } from './partnership-link';
import { ProductSummaryCardComponent } from './product-summary-card-component';

/** The savings held elsewhere: alerts, total, products, and the way to the linked accounts. */
@Component({
  selector: 'app-aggregated-saving-container-component',
  imports: [
    AggregatedAccountsAlertsComponent,
    AggregatedAccountsOverviewComponent,
    AggregatedSavingSummaryComponent,
    EmptyState,
    Icon,
    OutsideLoadFailure,
    PartnershipLink,
    ProductSummaryCardComponent,
    TranslatePipe,
  ],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    <app-aggregated-accounts-alerts-component />
    @if (total()) {
      <app-aggregated-saving-summary-component />
    }
    @if (products().length) {
      <div class="card-columns">
        @for (product of products(); track product.id + product.label) {
          <app-product-summary-card-component
            [productInvestments]="product"
            (click)="savings.displayProductInvestments(product)"
          />
        }
      </div>
    } @else if (investments() === 'failed') {
      <app-outside-load-failure (retry)="load()" />
    } @else if (investments() === 'loading') {
      <div class="shimmer h-32 rounded-lg"></div>
    } @else {
      <app-empty-state
        class="px-6 py-4"
        title="component.aggregator.empty.title"
        text="component.aggregator.empty.text"
      />
    }
    <app-aggregated-accounts-overview-component />
    @if (partnerUrl()) {
      <ul class="soft mt-4 grid grid-cols-1 gap-3 px-1 text-sm">
        @for (notice of notices; track notice.icon) {
          <li class="flex gap-3">
            <app-icon class="flex-none" size="sm" [name]="notice.icon" />
            <div class="min-w-0">
              <p>{{ notice.text | translate }}</p>
              @if ($last) {
                <app-partnership-link variant="p2" label="component.aggregator.legal-notice.notice-3.link" />
              }
            </div>
          </li>
        }
      </ul>
    }
  `,
})
export class AggregatedSavingContainerComponent {
  private readonly aggregator = inject(AggregatorFacade);
  protected readonly savings = inject(AggregatedSavingFacade);

  /**
   * A total of 0 or no total yet hides the summary.
   */
  protected readonly total = toSignal(this.savings.aggregatedSavingTotalAmount$);
  /**
   * Must emit on subscription, since the template reads its length straight away.
   */
  protected readonly products = toSignal(this.savings.aggregatedProductsInvestments$, { requireSync: true });
  protected readonly partnerUrl = toSignal(this.aggregator.aggregationPartnerUrl$);
  /**
   * Consulted only when the product list is empty, so products already loaded stay visible even if
   * a later load fails.
   */
  protected readonly investments = signal<'loading' | 'ready' | 'failed'>('loading');
  /**
   * The order matters: the template attaches the partnership link to the last notice. The icons
   * double as tracking keys and so must differ.
   */
  protected readonly notices = [
    { icon: 'tq5:eurohand', text: 'component.aggregator.legal-notice.notice-1.label' },
    { icon: 'tq5:telephone', text: 'component.aggregator.legal-notice.notice-2.label' },
    { icon: 'tq5:verrou-valide', text: 'component.aggregator.legal-notice.notice-3.label' },
  ];

  constructor() {
    // Both outcomes feed one subscription, and the emitted value tells them apart: a truthy one
    // means failure. It is set up before the first load below, so no outcome can slip by.
    merge(this.savings.loadInvestmentsSuccess$, this.savings.loadInvestmentsFailed$)
      .pipe(takeUntilDestroyed())
      .subscribe((hasFailed) => this.investments.set(hasFailed ? 'failed' : 'ready'));
    // Home reloads the total at each visit, and the products below must add up to it.
    onEachVisit(() => {
      // Also runs on the first visit, which is why nothing else in the constructor starts a load.
      this.load();
      // The alerts are requested only after a successful account load. take(1) ends the wait
      // there, so a later reload, such as a retry, does not request them again for the same visit.
      return this.aggregator.aggregatedAccountsLoadSuccess$.pipe(take(1));
    }).subscribe(() => this.aggregator.loadAggregatedAccountsAlerts());
  }

  protected load(): void {
    // Only a failure goes back to the placeholder. From "ready" the state stays put, so a repeat
    // visit does not flash the shimmer over an empty page.
    if (this.investments() === 'failed') this.investments.set('loading');
    this.savings.loadInvestments();
    this.aggregator.loadAggregatedAccounts();
  }
}
