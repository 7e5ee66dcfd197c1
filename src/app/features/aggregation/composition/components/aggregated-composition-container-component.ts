/*
 * Shows the overall total with its alerts, then a card for each product, and reports clicks to its
 * parent. Two loaders ask the facade to fetch the composition and the account alerts, but the
 * figures on screen come from the facade's streams, read as signals. The loaders serve for the
 * load state and for reloading. A click on a product goes through the facade as well: the choice
 * is stored there before the parent hears of it. An alert's link either goes up to the parent or,
 * if it points to this page, reloads both sources.
 */
import { Component, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { defer } from 'rxjs';
import { EventBus } from '@core/events/event-bus';
import { loadOnVisit } from '@core/page/load-on-visit';
import { waitVisibly } from '@core/page/wait-visibly';
import { Alerts } from '@design-system/alerts/alerts';
import { Card } from '@design-system/cards/card';
import { LoadState } from '@design-system/feedback/load-state';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Tab } from '@design-system/tabs/tab';
import { Tabs } from '@design-system/tabs/tabs';
import { GainRow } from '@widgets/savings/gain-row';
import { AggregatorPageFacade } from '../data/aggregator-page-facade';
import type { AggregatedSavingProductComposition } from '../models/composition';
import { NavigationUrl } from '../models/navigation-url';
import { TotalAndGainsOrLossesCardComponent } from './total-and-gains-or-losses-card-component';

/** All savings, at the keeper and elsewhere: the total, what is wrong with linked accounts, and each product. */
@Component({
  selector: 'app-aggregated-saving-container-component',
  imports: [
    Alerts,
    Card,
    ContextUnitPipe,
    GainRow,
    LoadState,
    Tab,
    Tabs,
    TotalAndGainsOrLossesCardComponent,
    TranslatePipe,
  ],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    @if (total() | contextUnit; as total) {
      <app-card shadow="line"
        ><div class="card-text text-center">
          <p class="amount amount-lg text-secondary-600">{{ total }}</p>
          @if (gain(); as gain) {
            <dl class="flex flex-wrap justify-center gap-x-2 [&_dt]:text-grey-400">
              <div class="contents" [appGainRow]="gain"></div>
            </dl>
          }
          @for (alert of alerts(); track alert.title) {
            <app-alerts
              class="mt-3 text-left"
              [alerts]="alert"
              [isAccordion]="true"
              [showDividers]="false"
              (navigationClick)="follow($event)"
            />
          }</div
      ></app-card>
    }
    @if (products(); as products) {
      <app-tabs class="[&>[role=tablist]]:mb-3 [&>[role=tablist]]:rounded-t-lg" [fitted]="true">
        <app-tab [label]="'component.common.by-product' | translate">
          <div class="card-columns">
            @for (product of products.generalProducts; track product.code) {
              <app-total-and-gains-or-losses-card-component
                [title]="product.label"
                [total]="
                  (product.code === 'ACTIONNARIAT_DIRECT' ? product.amounts.available : product.amounts.total)
                    ?.value
                "
                [gainsOrLosses]="product.amounts.gainsOrLosses?.value"
                (hasBeenClicked)="choose(product)"
              />
            }
            @if (products.retirementProducts.length) {
              <h2 class="tq5-component-heading mx-1 mt-4 mb-0 text-(length:--app-h3) md:col-span-2">
                {{ 'component.aggregator.sub-title-per' | translate }}
              </h2>
            }
            @for (product of products.retirementProducts; track product.code) {
              <app-total-and-gains-or-losses-card-component
                [title]="product.label"
                [total]="product.amounts.total?.value"
                [gainsOrLosses]="product.amounts.gainsOrLosses?.value"
                (hasBeenClicked)="choose(product)"
              />
            }
          </div>
        </app-tab>
      </app-tabs>
    } @else {
      <app-load-state
        emptyTitle="component.aggregator.composition.empty-title"
        emptyText="component.aggregator.composition.empty-text"
        [load]="composition"
        [isEmpty]="true"
      />
    }
  `,
})
export class AggregatedCompositionContainerComponent {
  /**
   * Carries no value. A listener finds the chosen product in the facade, where it has been stored
   * by then.
   */
  readonly productCardHasBeenClicked = output();
  /** The path of an alert’s link, unless it leads here. */
  readonly navigationClick = output<string>();

  private readonly aggregator = inject(AggregatorPageFacade);
  private readonly bus = inject(EventBus);

  /**
   * Open to the template because the load state shown in place of the products reads it.
   */
  protected readonly composition = loadOnVisit(() => this.aggregator.loadAggregatedSavingComposition());
  /**
   * Kept private, as its status is not shown: refresh looks at the composition alone when it
   * decides whether to report a failure.
   */
  private readonly accounts = loadOnVisit(() => this.aggregator.loadAggregatedSavingAccountsAlerts());

  /**
   * Undefined until the stream emits, like the three signals below. The template tests the
   * formatted text and not the number, so a total of 0 still gets its card, which also holds the
   * gain and the alerts.
   */
  protected readonly total = toSignal(this.aggregator.totalAmount$);
  protected readonly gain = toSignal(this.aggregator.totalGainsOrLosses$);
  /**
   * Alerts are tracked by title, so titles have to differ within one list. They appear inside the
   * total's card and are not seen without a total.
   */
  protected readonly alerts = toSignal(this.aggregator.aggregatedAccountsAlerts$);
  /**
   * Decides between the tabs and the load state. General and retirement products are separate
   * lists, and the heading between them appears only if the second has entries. Direct shares show
   * their available amount in place of the total, so shares still being acquired are not counted
   * on the card.
   */
  protected readonly products = toSignal(this.aggregator.aggregatedAssetsCompositionByProductFamily$);

  protected choose(product: AggregatedSavingProductComposition): void {
    // Has to come before the event. Outputs call their listeners at once, so in the other order a
    // listener could still read the previous product.
    this.aggregator.updateSelectedAggregatedProduct(product);
    this.productCardHasBeenClicked.emit();
  }

  /**
   * A link to this very page would lead nowhere new, so it is taken as a wish to load again. Other
   * paths are passed on unchanged, and the parent does the navigating.
   */
  protected follow(path: string): void {
    if (path !== NavigationUrl.AGGREGATOR_SAVING_DETAIL) this.navigationClick.emit(path);
    else this.refresh();
  }

  /** What is shown stays meanwhile, so only the overlay tells that something happens. */
  private refresh(): void {
    // The deferral makes both reloads start on subscription, inside the visible wait; a bare
    // promise would start them before it. Promise.all yields one value once both are done, so the
    // status is checked a single time. A failure needs the popup because products already on
    // screen keep the load state, and any message in it, out of the template.
    defer(() => Promise.all([this.composition.reload(), this.accounts.reload()]))
      .pipe(waitVisibly(this.bus))
      .subscribe(() => this.composition.status() === 'failed' && this.bus.publish('ERROR_POPUP_EVENT'));
  }
}
