/*
 * Loads the saving on a visit, turns it into an origin detail and draws that detail without title,
 * captions or toggles. Everything hangs on `load`: the detail is computed from its value and
 * emptiness from the detail, so a new value refreshes both without another call.
 */
import { Component, computed, inject } from '@angular/core';
import { Requests } from '@core/api/requests';
import { loadOnVisit } from '@core/page/load-on-visit';
import { LoadState } from '@design-system/feedback/load-state';
import { PageLayout } from '@design-system/page/page-layout';
import { SavingFacade } from '../../data/saving-facade';
import { SavingOriginDetailViewModel } from '../builders/saving-origin-detail-view-model';
import { SavingOriginDetailContainer } from '../components/saving-origin-detail-container';

/** Where the savings come from, origin by origin. */
@Component({
  selector: 'app-origin-page',
  imports: [LoadState, PageLayout, SavingOriginDetailContainer],
  template: `
    <app-page-layout>
      <app-load-state
        emptyTitle="component.saving-origin-detail.empty-title"
        emptyText="component.saving-origin-detail.empty-text"
        [load]="load"
        [isEmpty]="isEmpty()"
      >
        @if (savingOriginDetail(); as detail) {
          <app-saving-origin-detail-container
            donutMaxWidth="450px"
            [savingOriginDetail]="detail"
            [hasPer]="load.value()?.additionalInformation?.hasPER"
            [showTitle]="false"
            [showCaptions]="false"
            [showMiddleLibelle]="true"
            [showToggleGroups]="false"
          />
        }
      </app-load-state>
    </app-page-layout>
  `,
})
export class OriginPage {
  private readonly requests = inject(Requests);
  private readonly savingOriginViewModel = inject(SavingOriginDetailViewModel);
  private readonly savings = inject(SavingFacade);

  protected readonly load = loadOnVisit(() =>
    this.savings.getSaving(true).pipe(this.requests.reportFailure('unavailable')),
  );
  /**
   * The template reads the loaded value with `?.`, as it can still be missing, so the builder must
   * cope with an absent saving too.
   */
  protected readonly savingOriginDetail = computed(() =>
    this.savingOriginViewModel.buildSavingOriginDetail(this.load.value()),
  );
  /**
   * Judged on the merged lines, not on the detail: a detail that exists but merges into no line
   * still shows the empty texts.
   */
  protected readonly isEmpty = computed(
    () => !this.savingOriginViewModel.buildMergedOriginLines(this.savingOriginDetail()).length,
  );
}
