/*
 * Holds the blocks of early releases and the item chosen among them. A load passes the CMS's
 * answer through the view model and patches the blocks alone, leaving the chosen item in place.
 */
import { inject, Injectable } from '@angular/core';
import { map, Observable } from 'rxjs';
import { ContributionService } from '@core/api/services/contribution-service';
import { ObservableStore } from '@core/store/observable-store';
import { EarlyReleaseViewModel } from '../builders/early-release-view-model';
import type { EarlyReleaseData, EarlyReleaseInfoItem } from '../models/early-release-info';

export interface EarlyReleaseState {
  earlyReleaseDatas: readonly EarlyReleaseData[];
  /**
   * Absent until a first choice is made; nothing here clears it.
   */
  chosenEarlyRelease?: EarlyReleaseInfoItem;
}

/** The information about early releases, which the blocked course also opens. */
@Injectable({ providedIn: 'root' })
export class EarlyReleaseStore extends ObservableStore<EarlyReleaseState> {
  private readonly cms = inject(ContributionService);
  private readonly viewModel = inject(EarlyReleaseViewModel);

  constructor() {
    // Starts with an empty list, so readers get an array before the first load.
    super({ earlyReleaseDatas: [] });
  }

  setChosenEarlyRelease(chosenEarlyRelease: EarlyReleaseInfoItem): void {
    this.patchState({ chosenEarlyRelease });
  }

  /**
   * The stream emits once the state is patched. On an error the mapping is skipped, so the blocks
   * of an earlier load remain and the error reaches the subscriber.
   */
  loadEarlyReleases(employeeId: string): Observable<void> {
    return this.cms
      .getEarlyReleases(employeeId)
      .pipe(
        map(({ items }) =>
          this.patchState({ earlyReleaseDatas: this.viewModel.buildEarlyReleaseItems(items) }),
        ),
      );
  }
}
