import { inject, Injectable } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import type { Action, ActionCreator } from '@ngrx/store';
import { catchError, defer, EMPTY, filter, finalize, map, Observable, tap } from 'rxjs';
import type { FeatureCode } from '@core/models/feature-code';
import { injectStore } from '@core/store/inject-store';
import { outcomeOf } from '@core/store/outcome-of';
import { DistributionStore } from '@features/additional-products/public';
import { ContributionStore, type FeatureCodeGroup } from '@features/content/public';
import type { InvestmentChangeDemandVM } from '../../models/transfer-demand';
import type { IssuingOption, ReceivingProductVM, TransferableUnitVM } from '../../models/transfer-options';
import { TransferableProductsEffects } from './transferable-products-effects';
import { TransferableProductsSelectors as Select } from './transferable-products-selectors';
import {
  TransferableProductsActions as Do,
  transferableProductsFeature,
} from './transferable-products-slice';
import { TransfersEffects } from './transfers-effects';

const MESSAGE_GROUPS: readonly FeatureCodeGroup[] = [
  ['EC_EP_OP_DMDTRF_08'],
  ['EC_EP_OP_DMDTRF_02', 'EC_EP_OP_DMDTRF_08'],
  ['EC_EP_OP_DMDTRF_03'],
  ['EC_EP_OP_DMDTRF_01'],
];

/**
 * Transfers between funds. A command that returns a stream starts when it is subscribed to, emits once on success and
 * completes without a value after a failure.
 */
@Injectable({ providedIn: 'root' })
export class TransferableProductsFacade {
  private readonly store = injectStore(
    transferableProductsFeature,
    TransferableProductsEffects,
    TransfersEffects,
  );
  private readonly actions = inject<Actions>(Actions);
  private readonly contributions = inject(ContributionStore);
  private readonly distribution = inject(DistributionStore);

  /**
   * Empty after a failure. It loads the choice whenever that is missing, so pages subscribe to it at each visit: a
   * renewal below a later page would change what was typed there.
   */
  readonly transferableProducts$ = defer(() => {
    this.loadTransferableProductsChoice();
    return this.store.select(Select.choice);
  }).pipe(
    tap((choice) => {
      if (!choice) this.loadTransferableProductsChoice();
    }),
    filter(Boolean),
    map(({ products }) => products),
  );
  readonly choiceStatus$ = this.store.select(Select.choiceStatus);
  readonly disvestmentType$ = this.store.select(Select.disvestmentType);
  readonly hasNoRemainingTransfer$ = this.store.select(Select.hasNoRemainingTransfer);
  readonly hasTransferFetchError$ = this.store.select(Select.hasTransferFetchError);
  readonly hasRoboadvisor$ = this.distribution.state$.pipe(
    filter(({ additionalProducts }) => !!additionalProducts),
    map(({ hasRoboadvisor }) => hasRoboadvisor),
  );

  readonly selectedIssuingOptions$ = this.store.select(Select.selectedIssuingOptions);
  readonly floorValueEnabled$ = this.store.select(Select.floorValueEnabled);
  readonly hasTriggerFloorValue$ = this.store.select(Select.hasTriggerFloorValue);
  readonly authorizedAllocationUnits$ = this.store.select(Select.authorizedAllocationUnits);
  readonly selectedUnit$ = this.store.select(Select.selectedUnit);
  /** Silent while there is none. */
  readonly selectedReceivingProducts$ = this.store
    .select(Select.selectedReceivingProducts)
    .pipe(filter((products) => products.length > 0));
  readonly selectedProduct$ = this.store.select(Select.selectedProduct);
  readonly totalAmountToTransfer$ = this.store.select(Select.totalAmountToTransfer);
  readonly totalEntered$ = this.store.select(Select.totalEntered);
  readonly totalToPlace$ = this.store.select(Select.totalToPlace);
  readonly totalToPlaceConverted$ = this.store.select(Select.totalToPlaceConverted);
  readonly timeline$ = this.store.select(Select.timeline);

  /** Null until loaded. */
  readonly transfers$ = this.store.select(Select.transfers);
  readonly createdTransfer$ = this.store.select(Select.createdTransfer).pipe(filter(Boolean));
  readonly selectedTransfer$ = this.store.select(Select.selectedTransfer).pipe(filter(Boolean));
  readonly hasSelectedTransfer$ = this.store.select(Select.hasSelectedTransfer);
  readonly showDeletionAlert$ = this.store.select(Select.showDeletionAlert);
  readonly deletionDate$ = this.store.select(Select.deletionDate);
  readonly saveTransferSuccessAction$ = this.actions.pipe(ofType(Do.transferSaveSuccess));
  readonly deleteCurrentTransferSuccessAction$ = this.actions.pipe(ofType(Do.currentTransferDeleteSuccess));

  loadMessagesAlerts(): void {
    this.contributions.loadMessagesAlerts(MESSAGE_GROUPS);
  }

  getMessages(code: FeatureCode) {
    return this.contributions.state$.pipe(map(({ messages }) => messages.get(code)));
  }

  loadAdditionalProducts(): void {
    this.distribution
      .loadAdditionalProducts()
      .pipe(catchError(() => EMPTY))
      .subscribe();
  }

  /** Calls the API unless the choice is held; a failed load is tried again. */
  loadTransferableProductsChoice(): void {
    this.store.dispatch(Do.transferableProductsLoad());
  }

  /** Calls the API unless the list is held. A failure closes the page, unless `silently`. */
  loadTransfers({ silently = false } = {}): void {
    this.store.dispatch(Do.transfersLoad({ silently }));
  }

  /** Selects the demand at that link in place of the one opened before. Unsubscribing cancels the load. */
  loadTransfer(transferUrl: string): Observable<InvestmentChangeDemandVM> {
    return defer(() => {
      this.setSelectedTransfer();
      return this.run(
        Do.transferLoad({ transferUrl }),
        this.selectedTransfer$,
        Do.transferLoadFail,
        Do.transferUnselect,
      );
    }).pipe(finalize(() => this.store.dispatch(Do.transferLoadCancel())));
  }

  /** Without a demand: empties the selection for a new one. */
  setSelectedTransfer(transfer?: InvestmentChangeDemandVM | null): void {
    this.store.dispatch(transfer ? Do.transferSelect({ transfer }) : Do.transferUnselect());
  }

  setSelectedIssuingOptions(issuingOptions: readonly IssuingOption[]): void {
    this.store.dispatch(Do.issuingOptionsUpdate({ issuingOptions }));
  }

  addSelectedIssuingOptions(issuingOption: IssuingOption): void {
    this.store.dispatch(Do.issuingOptionsAdd({ issuingOption }));
  }

  removeSelectedIssuingOptions(issuingOption: IssuingOption): void {
    this.store.dispatch(Do.issuingOptionsRemove({ issuingOption }));
  }

  updateFloorValueEnabled(floorValueEnabled: boolean): void {
    this.store.dispatch(Do.floorValueEnabledUpdate({ floorValueEnabled }));
  }

  /** By option id; an option that is not named loses its floor value. */
  setOptionFloorValues(floorValues: ReadonlyMap<string, number>): void {
    this.store.dispatch(Do.optionFloorValuesUpdate({ floorValues }));
  }

  setSelectedProduct({ id }: Pick<ReceivingProductVM, 'id'>): void {
    this.store.dispatch(Do.selectedProductIdUpdate({ selectedProductId: id }));
  }

  setSelectedUnit(selectedUnit: TransferableUnitVM): void {
    this.store.dispatch(Do.selectedUnitUpdate({ selectedUnit }));
  }

  /** Empties the figures first, so that nobody reads 500 € as 500 %. */
  changeUnit(unit: TransferableUnitVM): void {
    this.setProductAmounts();
    this.setSelectedUnit(unit);
  }

  /** In the order of the product's options. */
  setSelectedProductAmounts(values: readonly number[]): void {
    this.store.dispatch(Do.selectedProductAmountsUpdate({ values }));
  }

  /** Without arguments: empties every product. */
  setProductAmounts(product?: ReceivingProductVM, values?: readonly number[]): void {
    this.store.dispatch(Do.productAmountsUpdate({ product, values }));
  }

  postTransferEventSimulation(): void {
    this.store.dispatch(Do.transferEventSimulationCreation());
  }

  postOneTransfer(): Observable<unknown> {
    return this.run(Do.transferSave(), this.saveTransferSuccessAction$, Do.transferSaveFail);
  }

  deleteSelectedTransfer(): Observable<unknown> {
    return this.run(
      Do.currentTransferDelete(),
      this.deleteCurrentTransferSuccessAction$,
      Do.currentTransferDeleteFail,
    );
  }

  setShowDeletionAlert(showDeletionAlert: boolean): void {
    this.store.dispatch(Do.showDeletionAlertUpdate({ showDeletionAlert }));
  }

  private run<T>(action: Action, success$: Observable<T>, ...ends: ActionCreator[]): Observable<T> {
    return outcomeOf(() => this.store.dispatch(action), success$, this.actions.pipe(ofType(...ends)));
  }
}
