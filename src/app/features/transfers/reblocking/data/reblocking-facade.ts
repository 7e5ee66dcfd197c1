import { Injectable } from '@angular/core';
import { defer, filter, ignoreElements, merge, Observable, tap } from 'rxjs';
import type { ReblockingReceivingProductVM } from '../models/reblocking';
import { ReblockingActions, ReblockingTimelineActions } from './reblocking-slice';
import { type Flag, ReblockingStreams } from './reblocking-streams';

/** What the reblocking pages talk to. Its streams stand in the base class; `LegacyStore` explains the commands. */
@Injectable({ providedIn: 'root' })
export class ReblockingFacade extends ReblockingStreams {
  readonly initRelockableIssuingInvestmentOptions = this.store.initRelockableIssuingInvestmentOptions.bind(
    this.store,
  );
  readonly updateSelectedIssuingItemById = this.store.updateSelectedIssuingItemById.bind(this.store);

  readonly initRelockableReceivingInvestmentOptions =
    this.store.initRelockableReceivingInvestmentOptions.bind(this.store);
  readonly setSelectedUnit = this.store.setSelectedUnit.bind(this.store);
  readonly updateSelectedTaxDeductibility = this.store.updateSelectedTaxDeductibility.bind(this.store);
  readonly initGlobalEmployerContributionSimulation =
    this.store.initGlobalEmployerContributionSimulation.bind(this.store);
  readonly initComputedEmployerContributionSimulation =
    this.store.initComputedEmployerContributionSimulation.bind(this.store);

  readonly initRelockingInvestments = this.store.initRelockingInvestments.bind(this.store);
  readonly loadRelockingInvestment = this.store.loadRelockingInvestment.bind(this.store);
  readonly postRelockingInvestment = this.store.postRelockingInvestment.bind(this.store);
  readonly updateModifyInvestmentById = this.store.updateModifyInvestmentById.bind(this.store);
  readonly deleteCurrentReblockingInvestment = this.store.deleteCurrentReblockingInvestment.bind(this.store);

  /** For the time of a visit: loads the savings and the demands, also when a write outdates them meanwhile. */
  keepIssuingSide(): Observable<never> {
    return this.keep({
      initIssuingInvestmentOptionsDone: this.initRelockableIssuingInvestmentOptions,
      initInvestmentsDone: this.initRelockingInvestments,
    });
  }

  /** The same for the plans and for the savings that they are to share. */
  keepReceivingSide(): Observable<never> {
    return this.keep({
      initIssuingInvestmentOptionsDone: this.initRelockableIssuingInvestmentOptions,
      initReceivingInvestmentOptionsDone: this.initRelockableReceivingInvestmentOptions,
    });
  }

  updatePlaceProduct(placeProduct: ReblockingReceivingProductVM | null): void {
    this.store.patchState({ placeProduct });
  }

  /** The values go to the product's options by position. */
  updateProductAmounts(product: ReblockingReceivingProductVM, values: readonly number[]): void {
    this.store.updateProductAmounts(product, values);
    const { receivingProducts } = this.store.state;
    this.slice.dispatch(ReblockingActions.updateReceivingProducts({ receivingProducts }));
  }

  resetProductAmounts(): void {
    this.store.updateProductAmounts();
  }

  updateShowDeletionAlert(showDeletionAlert: boolean): void {
    this.store.patchState({ showDeletionAlert });
  }

  postTransferEventSimulation(): void {
    this.slice.dispatch(ReblockingTimelineActions.transferEventSimulationCreation());
  }

  /** By the flag that tells whether the load is done. */
  private keep(loads: Partial<Record<Flag, () => void>>): Observable<never> {
    return defer(() => {
      // Also what has failed before.
      for (const load of Object.values(loads)) load();
      const flags = Object.keys(loads) as Flag[];
      return merge(
        ...flags.map((flag) =>
          this.store.select(flag).pipe(
            filter((isDone) => !isDone),
            tap(() => loads[flag]?.()),
          ),
        ),
      );
    }).pipe(ignoreElements());
  }
}
