/*
 * Fetches the two answers behind the detail, builds the company and retirement views from them and
 * hands both to the tab component. When only one view comes out, the header is renamed on the way.
 * Taps return as events, which this page turns into forward moves to the investments or the
 * estimate.
 */
import { Component, inject } from '@angular/core';
import { forkJoin, map, tap } from 'rxjs';
import { Requests } from '@core/api/requests';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { header } from '@core/navigation/page-route';
import { PageStack } from '@core/navigation/page-stack';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { loadOnVisit } from '@core/page/load-on-visit';
import { LoadState } from '@design-system/feedback/load-state';
import { PageLayout } from '@design-system/page/page-layout';
import { SavingDetailViewModel } from '../../builders/saving-detail-view-model';
import { SavingCompositionViewModel } from '../../composition/builders/saving-composition-view-model';
import type { SavingCompositionVm } from '../../composition/models/saving-composition';
import { SavingFacade } from '../../data/saving-facade';
import type { SavingDetailModel } from '../../models/saving-detail';
import { SavingDetailTabMobile } from '../components/saving-detail-tab-mobile';

/** The savings plan by plan. */
@Component({
  selector: 'app-detail-content-page',
  imports: [LoadState, PageLayout, SavingDetailTabMobile],
  template: `
    @let detail = load.value();
    @let hasPlans = !!(detail?.company ?? detail?.retired);
    <app-page-layout [fullWidth]="hasPlans">
      <app-load-state
        emptyTitle="component.saving-distribution.empty-title"
        emptyText="component.saving-distribution.empty-text"
        [load]="load"
        [isEmpty]="!hasPlans"
      >
        @if (detail) {
          <app-saving-detail-tab-mobile
            [allCompositions]="detail.compositions"
            [savingDetailCompany]="detail.company"
            [savingDetailRetired]="detail.retired"
            (showFunds)="showFunds($event)"
            (showEstimate)="showEstimate()"
          />
        }
      </app-load-state>
    </app-page-layout>
  `,
})
export class DetailContentPage {
  private readonly breadcrumbs = inject(BreadcrumbStore);
  private readonly compositions = inject(SavingCompositionViewModel);
  private readonly details = inject(SavingDetailViewModel);
  private readonly pages = inject(PageStack);
  private readonly requests = inject(Requests);
  private readonly savings = inject(SavingFacade);

  /**
   * `forkJoin` emits once, after both requests have completed, and fails as soon as one of them
   * fails, so there is never a half-filled page. The compositions are read inside `map`, once both
   * answers are there; keep that order. `reportFailure` comes last so that it also covers errors
   * thrown while building the views or naming the header.
   */
  protected readonly load = loadOnVisit(() =>
    forkJoin([this.savings.getSaving(true), this.savings.getBcaDetail()]).pipe(
      map(([saving, bcaDetail]) => ({
        company: this.details.buildSavingCompany(saving, bcaDetail),
        retired: this.details.buildSavingRetired(saving),
        compositions: this.savings.getComposition().compositions,
      })),
      tap(({ company, retired }) => this.nameOnlyView(company, retired)),
      this.requests.reportFailure('unavailable'),
    ),
  );

  protected showFunds(composition: SavingCompositionVm): void {
    // The first product speaks for the whole composition, even a grouped one. A composition
    // without products, or without an id, leads nowhere.
    const family = composition.products[0]?.family;
    const id = this.compositions.buildCompositionId(composition);
    if (!family || !id) return;
    // Encoding keeps the id within one segment of the address: `a/b` becomes `a%2Fb` instead of
    // adding a level that no route expects.
    void this.pages.forward(`${SavingRoute.INVESTMENTS_LINK}/${family}/${encodeURIComponent(id)}`);
  }

  protected showEstimate(): void {
    void this.pages.forward(SavingRoute.ESTIMATE_LINK);
  }

  /** Without tabs, the header says which plans these are. */
  private nameOnlyView(company: SavingDetailModel | null, retired: SavingDetailModel | null): void {
    // With two views the tabs carry the names, so the header stays as it is.
    if (company && retired) return;
    // Past the check above at most one view is set, so the two conditions can't overwrite each
    // other; with no view the title stays empty.
    let title = '';
    if (company) title = 'component.saving-detail-mobile.saving-company-detail';
    if (retired) title = 'component.saving-detail-mobile.saving-retired-detail';
    this.breadcrumbs.setBreadcrumb(header({ title, back: SavingRoute.ROOT }));
  }
}
