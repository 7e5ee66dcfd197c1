import { inject, Injectable } from '@angular/core';
import { filter, map, Observable } from 'rxjs';
import type { ContextUnit } from '@core/models/context-unit';
import { CetRoute } from '@core/navigation/routes/cet-route';
import { CetHelper } from '../builders/cet-helper';
import { hasReply } from '../builders/has-reply';
import {
  mapProducts,
  withDays,
  withoutComputedEstimates,
  withoutGlobalEstimates,
  withShares,
} from '../builders/product-families';
import type { CetInterrogationOptions, CetInterrogationProduct } from '../models/cet';
import { type CetState, NO_REPLY, totalOf } from './cet-state';
import { CetStore } from './cet-store';

const totalEnteredOf = ({ cetInterrogationOptions: options }: CetState): number | undefined =>
  options && CetHelper.getTotalEntered(options);

/** The time-savings interrogation and the reply to it. Every stream repeats its value at each change of the state. */
@Injectable({ providedIn: 'root' })
export class CetFacade {
  private readonly store = inject(CetStore);

  readonly cetInterrogation$ = this.field('cetInterrogation');
  readonly cetInterrogationOptions$ = this.field('cetInterrogationOptions');
  readonly cetInterrogationReplies$ = this.field('cetInterrogationReplies');
  readonly placeContextUnit$ = this.field('placeContextUnit');
  readonly modifyMode$ = this.field('modifyMode');
  readonly deletionDate$ = this.field('deletionDate');
  readonly isStatusUnsure$ = this.field('isStatusUnsure');
  readonly totalToTransfer$ = this.store.state$.pipe(map(totalOf));
  readonly totalEntered$ = this.store.state$.pipe(map(totalEnteredOf));
  /** Some days are chosen and wholly placed. Never for the recorded reply alone, which is not there to be sent again. */
  readonly isAllPlaced$ = this.store.state$.pipe(
    map(
      (state) =>
        state.initInterrogationOptionsDone &&
        CetHelper.isAllPlaced(totalOf(state), totalEnteredOf(state), state.placeContextUnit),
    ),
  );

  // These are silent until their field is set.
  readonly initInterrogationDone$ = this.field('initInterrogationDone').pipe(filter(Boolean));
  readonly hasFailedInterrogation$ = this.field('initInterrogationFailed');
  readonly initInterrogationFailed$ = this.hasFailedInterrogation$.pipe(filter(Boolean));
  readonly initInterrogationOptionsDone$ = this.field('initInterrogationOptionsDone').pipe(filter(Boolean));
  readonly initInterrogationRepliesDone$ = this.field('initInterrogationRepliesDone').pipe(filter(Boolean));
  readonly placeProduct$ = this.field('placeProduct').pipe(filter(Boolean));
  readonly employerContributionSimulationAvailable$ = this.field(
    'globalEmployerContributionSimulationType',
  ).pipe(
    filter(Boolean),
    map((type) => type !== 'NO_CONTRIBUTION'),
  );

  /** Does nothing while one is held. Without an id: the open one. */
  initInterrogation(id?: number): void {
    this.store.initCetInterrogation(id);
  }

  /** For the pages that lead to the flow: the history may have left another one, or one that it could not load. */
  initOpenInterrogation(): void {
    if (this.store.state.askedId !== undefined) this.resetCetInterrogation();
    this.initInterrogation();
  }

  initInterrogationOptions(): void {
    this.store.initCetInterrogationOptions();
  }

  initInterrogationReplies(): void {
    this.store.initCetInterrogationReplies();
  }

  initInterrogationGlobalEmployerContributionSimulation(): void {
    this.store.initCetInterrogationGlobalEmployerContributionSimulation();
  }

  initInterrogationComputedEmployerContributionSimulation(): void {
    this.store.initCetInterrogationComputedEmployerContributionSimulation();
  }

  postCetInterrogation(): Observable<string | undefined> {
    return this.store.postCetInterrogation();
  }

  deleteCetInterrogation(): Observable<unknown> {
    return this.store.deleteCetInterrogation();
  }

  updateDaysToTransfer(daysTypeId: string, days: number): void {
    this.changeOptions((options) => withDays(options, ({ id }) => (id === daysTypeId ? days : undefined)));
  }

  /** Before the split: shares and estimates that were made for other days, or days of another value, are dropped. */
  confirmDaysToTransfer(): void {
    const total = totalOf(this.store.state);
    const { splitTotal } = this.store.state;
    if (total.days === splitTotal?.days && total.valorization === splitTotal?.valorization) return;
    this.resetCetInterrogationOptionsPlacements();
    this.resetGlobalEmployerContributionSimulation();
    this.resetComputedEmployerContributionSimulation();
    this.store.patchState({ splitTotal: total });
  }

  /** `shares` are in the order of the product's options. */
  updateShares(product: CetInterrogationProduct, shares: readonly number[]): void {
    const byOption = new Map(product.options.map(({ id }, index) => [id, shares[index]]));
    this.store.dropLoads(['computed']);
    this.changeOptions((options) =>
      withShares(options, (option, { id }) => (id === product.id ? byOption.get(option.id) : undefined)),
    );
  }

  updateRetirementDate(retirementDate: string, directedSchemeId?: string | null): void {
    this.changeOptions((options) => ({
      ...options,
      productFamilies: mapProducts(options.productFamilies, (product) =>
        directedSchemeId && product.directedSchemeId === directedSchemeId
          ? { ...product, retirementDate }
          : product,
      ),
    }));
  }

  resetCetInterrogationOptionsPlacements(): void {
    this.store.dropLoads(['computed']);
    this.changeOptions((options) => withShares(options, () => 0));
  }

  resetGlobalEmployerContributionSimulation(): void {
    this.store.dropLoads(['global']);
    this.changeOptions(withoutGlobalEstimates, { globalEmployerContributionSimulationType: undefined });
  }

  resetComputedEmployerContributionSimulation(): void {
    this.store.dropLoads(['computed']);
    this.changeOptions(withoutComputedEstimates);
  }

  resetDeletionDate(): void {
    this.store.patchState({ deletionDate: undefined });
  }

  updatePlaceContextUnit(placeContextUnit: ContextUnit): void {
    this.store.patchState({ placeContextUnit });
  }

  updatePlaceProduct(placeProduct?: CetInterrogationProduct): void {
    this.store.patchState({ placeProduct });
  }

  updateModifyMode(modifyMode: boolean): void {
    this.store.patchState({ modifyMode });
  }

  /** Whoever opens the form again finds the recorded reply, and not a change of it that was never sent. */
  discardChange(): void {
    const { cetInterrogation, initInterrogationOptionsDone: isBegun, isStatusUnsure } = this.store.state;
    if (isBegun && (isStatusUnsure || hasReply(cetInterrogation))) this.store.dropOptions();
  }

  /** Gives the page to open: that of the recorded reply, which is then changed, or else the first. */
  startReply(): string {
    const isReplied = hasReply(this.store.state.cetInterrogation);
    this.updateModifyMode(isReplied);
    return isReplied ? CetRoute.CET_RECAP_LINK : CetRoute.ROOT;
  }

  /** Makes room for another interrogation. */
  resetCetInterrogation(): void {
    this.store.dropLoads();
    this.store.patchState({ ...NO_REPLY, cetInterrogation: undefined, initInterrogationDone: false });
  }

  private field<K extends keyof CetState>(name: K): Observable<CetState[K]> {
    return this.store.state$.pipe(map((state) => state[name]));
  }

  private changeOptions(
    change: (options: CetInterrogationOptions) => CetInterrogationOptions,
    others?: Partial<CetState>,
  ): void {
    const options = this.store.state.cetInterrogationOptions;
    this.store.patchState({ ...others, cetInterrogationOptions: options && change(options) });
  }
}
