import { Injectable } from '@angular/core';
import { ObservableStore } from '@core/store/observable-store';
import type { EarlyReleaseInfoItem } from '../models/early-release-info';

export interface EarlyReleaseState {
  chosenEarlyRelease?: EarlyReleaseInfoItem;
}

/** The information about early releases, which the blocked course also opens. */
@Injectable({ providedIn: 'root' })
export class EarlyReleaseStore extends ObservableStore<EarlyReleaseState> {
  constructor() {
    super({});
  }

  setChosenEarlyRelease(chosenEarlyRelease: EarlyReleaseInfoItem): void {
    this.patchState({ chosenEarlyRelease });
  }
}
