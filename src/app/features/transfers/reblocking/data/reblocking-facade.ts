import { Injectable } from '@angular/core';
import type { ReblockingReceivingProductVM } from '../models/reblocking';
import { ReblockingActions, ReblockingTimelineActions } from './reblocking-slice';
import { ReblockingStreams } from './reblocking-streams';

/** What the reblocking pages talk to. Its streams stand in the base class; `LegacyStore` explains the commands. */
@Injectable({ providedIn: 'root' })
export class ReblockingFacade extends ReblockingStreams {
  readonly initRelockableIssuingInvestmentOptions = this.store.initRelockableIssuingInvestmentOptions.bind(
    this.store,
  );
  readonly resetIssuingInvestmentOptions = this.store.resetIssuingInvestmentOptions.bind(this.store);
  readonly updateSelectedIssuingItemById = this.store.updateSelectedIssuingItemById.bind(this.store);

  readonly initRelockableReceivingInvestmentOptions =
    this.store.initRelockableReceivingInvestmentOptions.bind(this.store);
  readonly resetReceivingInvestmentOptions = this.store.resetReceivingInvestmentOptions.bind(this.store);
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
  readonly removeInvestmentById = this.store.removeInvestmentById.bind(this.store);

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
}
