/*
 * Loads the directed scheme's data on a visit, counts the plans and turns the count into one of
 * three words. For a single plan the shared update container takes over the page; for none or
 * several the word picks the title and text of an empty state, with a button that leads to the
 * savings. As long as there is no word, the load state stands in that place. The callback given to
 * `followSchemeUpdate` goes one page back.
 */
import { Component, inject } from '@angular/core';
import { combineLatest, filter, map, merge, switchMap, take } from 'rxjs';
import { PageStack } from '@core/navigation/page-stack';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { loadOnVisit } from '@core/page/load-on-visit';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { EmptyState } from '@design-system/feedback/empty-state';
import { LoadState } from '@design-system/feedback/load-state';
import { PageLayout } from '@design-system/page/page-layout';
import { DirectedSchemeFacade } from '@features/funds/public';
import { DirectedSchemeUpdateRoutingContainerComponent } from '@features/funds/public-ui/directed-scheme-update-routing-container-component';
import { followSchemeUpdate } from '@features/funds/public-ui/follow-scheme-update';

const TEXTS = 'component.transferable-products.directed-scheme';

/** Where a link to the directed scheme leads. It names no plan, so only an employee's single one can be opened. */
@Component({
  selector: 'app-directed-scheme-link-page',
  imports: [DirectedSchemeUpdateRoutingContainerComponent, EmptyState, LoadState, PageLayout],
  template: `
    @let plans = load.value();
    @if (plans === 'one') {
      <app-directed-scheme-update-routing-container-component />
    } @else {
      <app-page-layout [primaryAction]="plans && savingsButton">
        @if (plans) {
          <app-empty-state
            class="tq5-component-card line px-6 py-8"
            variant="h2"
            [title]="'${TEXTS}.' + plans + '.title'"
            [text]="'${TEXTS}.' + plans + '.text'"
          />
        } @else {
          <app-load-state [load]="load" />
        }
      </app-page-layout>
    }
  `,
})
export class DirectedSchemeLinkPage {
  private readonly pages = inject(PageStack);
  private readonly schemes = inject(DirectedSchemeFacade);

  /**
   * The number of plans is an index into the pair: 0 gives 'none', 1 gives 'one', and 2 or more
   * fall outside it, so `??` makes them 'several'. `take(1)` must stay before the check of
   * `isLoaded`: if the unavailable flag ended the wait and the data is not loaded, that first pair
   * is dropped and the stream ends without a word, instead of waiting for later data.
   */
  protected readonly load = loadOnVisit(() => {
    const { directedSchemeDataLoaded$, unavailableDirectedScheme$, schemeProducts$ } = this.schemes;
    this.schemes.loadInitialData();
    const ended$ = merge(directedSchemeDataLoaded$, unavailableDirectedScheme$).pipe(filter(Boolean));
    return ended$.pipe(
      // Subscribed to only now, both begin with the loaded state.
      switchMap(() => combineLatest([directedSchemeDataLoaded$, schemeProducts$])),
      take(1),
      filter(([isLoaded]) => isLoaded),
      map(([, { length }]) => (['none', 'one'] as const)[length] ?? 'several'),
    );
  });
  protected readonly savingsButton = new ButtonConfig({
    label: `${TEXTS}.to-savings`,
    onClick: () => void this.pages.root(SavingRoute.ROOT),
  });

  constructor() {
    // The outcome of an earlier visit must not count for this one.
    this.schemes.updateState({ updateSuccessAlerts: undefined });
    followSchemeUpdate(() => this.pages.back());
  }
}
