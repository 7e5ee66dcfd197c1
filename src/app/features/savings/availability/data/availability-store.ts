/*
 * Holds the amounts, the next release and the two detailed views of the savings in one root-level
 * state. `updateAvailability` replaces the two summary entries, while `updateDetails` replaces the
 * two details and skips the work for savings it has already handled. The state starts empty, so
 * each getter gives undefined until the matching update has run.
 */
import { inject, Injectable } from '@angular/core';
import { ObservableStore } from '@core/store/observable-store';
import type { SavingsVm } from '../../models/savings';
import { AvailabilityDetailViewModel } from '../builders/availability-detail-view-model';
import { DonutsFactory } from '../builders/donuts-factory';
import type {
  AvailabilityAmounts,
  AvailabilityDetail,
  AvailabilityState,
  NextAvailability,
} from '../models/availability';

@Injectable({ providedIn: 'root' })
export class AvailabilityStore extends ObservableStore<AvailabilityState> {
  private readonly donuts = inject(DonutsFactory);
  private readonly details = inject(AvailabilityDetailViewModel);
  private detailedSaving?: SavingsVm;

  constructor() {
    super({});
  }

  updateAvailability(saving: SavingsVm): void {
    this.patchState({
      availability: this.donuts.getAvailability(saving),
      availabilityNext: this.donuts.getAvailabilityNext(saving),
    });
  }

  /** Builds the two details, unless the held ones come from these very savings. */
  updateDetails(saving: SavingsVm): void {
    // Compared by reference: an equal copy is built again, whereas the same object changed in
    // place is not.
    if (saving === this.detailedSaving) return;
    this.detailedSaving = saving;
    // The flag picks the side: true builds the available savings, false the locked ones.
    this.setAvailableAssetsDetail(this.details.buildAvailabilityDetail(saving, true));
    this.setBlockedAssetsDetail(this.details.buildAvailabilityDetail(saving, false));
  }

  getAvailability(): AvailabilityAmounts | undefined {
    return this.state.availability;
  }

  getAvailabilityNext(): NextAvailability | undefined {
    return this.state.availabilityNext;
  }

  getAvailableAssetsDetail(): AvailabilityDetail | undefined {
    return this.state.availableAssetsDetail;
  }

  getBlockedAssetsDetail(): AvailabilityDetail | undefined {
    return this.state.blockedAssetsDetail;
  }

  /**
   * Leaves `detailedSaving` as it is, so a later `updateDetails` with the same savings keeps what
   * was set here.
   */
  setAvailableAssetsDetail(availableAssetsDetail: AvailabilityDetail | undefined): void {
    this.patchState({ availableAssetsDetail });
  }

  setBlockedAssetsDetail(blockedAssetsDetail: AvailabilityDetail | undefined): void {
    this.patchState({ blockedAssetsDetail });
  }
}
