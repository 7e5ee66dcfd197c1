/*
 * Shows the evolution chart once the facade has given a detail, with a hint below it that points
 * can be opened. The facade does the loading and caching; `load` carries its result into the
 * template, where `LoadState` receives it together with the empty texts. Without a detail the page
 * is marked as empty and neither the chart nor the hint is created.
 */
import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Requests } from '@core/api/requests';
import { loadOnVisit } from '@core/page/load-on-visit';
import { LoadState } from '@design-system/feedback/load-state';
import { ShimmerLoading } from '@design-system/feedback/shimmer-loading';
import { PageLayout } from '@design-system/page/page-layout';
import { Icon } from '@design-system/text/icon';
import { SavingEvolutionComponent } from '../../public-ui/saving-evolution-component';
import { SavingEvolutionFacade } from '../data/saving-evolution-facade';

/** Five years of the savings, with the operations that moved them. */
@Component({
  selector: 'app-evolution-page',
  imports: [Icon, LoadState, PageLayout, SavingEvolutionComponent, ShimmerLoading, TranslatePipe],
  template: `
    <app-page-layout>
      <app-load-state
        emptyTitle="component.saving-evolution.empty-title"
        emptyText="component.saving-evolution.empty-text"
        [load]="load"
        [isEmpty]="!load.value()"
      >
        <div skeleton class="h-96" aria-hidden="true"><app-shimmer-loading /></div>
        @if (load.value(); as detail) {
          <app-saving-evolution-component [savingEvolutionDetail]="detail" />
          <div class="mt-3 grid justify-items-center gap-1 px-4">
            <app-icon color="primary" name="swap_vert" />
            <p class="soft text-center text-sm text-balance">
              <app-icon size="xs" color="primary" name="tq5:evolution_marker_front" />
              {{ 'component.saving.evolution.click-for-details' | translate }}
            </p>
          </div>
        }
      </app-load-state>
    </app-page-layout>
  `,
})
export class EvolutionPage {
  private readonly evolution = inject(SavingEvolutionFacade);
  private readonly requests = inject(Requests);

  /**
   * Given as a function, so that `loadOnVisit` starts the load itself; a repeated run gets the
   * held detail once five years have come. Failed movements do not reach `reportFailure`, as the
   * facade replaces them with undefined; a failure of the savings or the history does.
   */
  protected readonly load = loadOnVisit(() =>
    this.evolution.loadFiveYears().pipe(this.requests.reportFailure('unavailable')),
  );
}
