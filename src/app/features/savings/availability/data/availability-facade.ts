/*
 * Narrows the availability store to streams of the available and locked amounts and of the next
 * release. The amounts pushed through `updateAvailability` come back out on these streams, since
 * both sides share the one root store.
 */
import { inject, Injectable } from '@angular/core';
import { isNotNil } from 'es-toolkit';
import { filter, map } from 'rxjs';
import type { SavingsVm } from '../../models/savings';
import { AvailabilityStore } from './availability-store';

/** The available and the locked savings, for the home page. */
@Injectable({ providedIn: 'root' })
export class AvailabilityFacade {
  private readonly store = inject(AvailabilityStore);

  /**
   * Both are undefined in states patched before the first `updateAvailability`.
   */
  readonly availability$ = this.store.state$.pipe(map(({ availability }) => availability));
  readonly availabilityNext$ = this.store.state$.pipe(map(({ availabilityNext }) => availabilityNext));
  /** Silent until the first `updateAvailability`. */
  readonly hasAvailability$ = this.availability$.pipe(
    filter(isNotNil),
    map(
      ({ availableSavingAmount = 0, lockedInSavingAmount = 0 }) =>
        availableSavingAmount > 0 || lockedInSavingAmount > 0,
    ),
  );

  updateAvailability(saving: SavingsVm): void {
    this.store.updateAvailability(saving);
  }
}
