/*
 * Stands between the components and `PartnerContractStore`: commands subscribe to the store's
 * loads, and results come back through streams selected from its state. Most data streams stay
 * silent until there is something to show, whereas the error flags emit from the start. The two
 * subscriptions kept here prevent a doubled contracts load and cancel an outdated product load.
 */
import { inject, Injectable } from '@angular/core';
import { reportBugs } from '@core/api/report-bugs';
import type { DataUnavailableData } from '@core/events/api-events';
import { EventBus } from '@core/events/event-bus';
import { startWhen } from '@core/store/start-when';
import { distinctUntilChanged, map, Observable, Subscription } from 'rxjs';
import type { InsuredProduct } from '../models/partner-contract';
import { type PartnerContractState, PartnerContractStore } from './partner-contract-store';

/** The failure is in the error flags. */
const start = (load: Observable<unknown>): Subscription =>
  load.pipe(reportBugs).subscribe({ error: () => undefined });

/** The employee's contracts with the partner insurers. The commands start their load; the streams tell how it ends. */
@Injectable({ providedIn: 'root' })
export class PartnerContractFacade {
  private readonly store = inject(PartnerContractStore);
  private readonly bus = inject(EventBus);
  /**
   * Undefined before the first load; `closed` is false while a request is on its way.
   */
  private contractsLoad?: Subscription;
  private productLoad?: Subscription;

  readonly partnerContracts$ = this.store.select('partnerContracts').pipe(startWhen(({ length }) => length));
  /** Unlike `partnerContracts$`, also gives the empty list: of an employee without contracts, or after a failure. */
  readonly employeePartnerContracts$ = this.onceState(
    (state) => state.partnerContractsLoadStatus !== 'NOT_LOADED',
    'partnerContracts',
  );
  /**
   * Waits for the flag rather than for a filled list, because no cards at all is a valid result.
   */
  readonly partnerBiaCards$ = this.onceState((state) => state.biaCardsLoaded, 'biaCards');
  readonly partnerContractCode$ = this.store.select('partnerContractCode').pipe(startWhen(Boolean));
  readonly partnerCompulsaryPayment$ = this.store.select('partnerCompulsaryPayment').pipe(startWhen(Boolean));
  readonly brevaltBeneficiariesClause$ = this.store
    .select('brevaltBeneficiariesClause')
    .pipe(startWhen(Boolean));
  readonly partnerContractDocuments$ = this.store
    .select('partnerContractDocuments')
    .pipe(startWhen(({ length }) => length));

  readonly partnerContractsLoadingError$ = this.store.select('partnerContractsLoadingError');
  readonly partnerContractsDocumentsLoadingError$ = this.store.select(
    'partnerContractsDocumentsLoadingError',
  );
  /**
   * `state$` emits on any change of the state, so `distinctUntilChanged` is needed to pass on just
   * the changes of the combined flag.
   */
  readonly partnerContractsOrDocumentsLoadingError$ = this.store.state$.pipe(
    map((state) => state.partnerContractsLoadingError || state.partnerContractsDocumentsLoadingError),
    distinctUntilChanged(),
  );

  /** Sends nothing while the contracts are held or on their way. */
  loadPartnerContracts(): void {
    // After a failure the status is 'ERROR' and the subscription is closed, so the next call sends
    // again. On the first call `closed` is undefined, which is not `false` either. A successful
    // product load sets 'SUCCESS' too and makes this load unnecessary.
    if (this.store.state.partnerContractsLoadStatus === 'SUCCESS' || this.contractsLoad?.closed === false)
      return;
    this.contractsLoad = start(this.store.loadPartnerContracts());
  }

  /** Cancels the load for an earlier product. */
  loadPartnerContractsWithDocuments(product: InsuredProduct | null | undefined): void {
    // Otherwise a late answer for the earlier product could overwrite the compulsory payment of
    // the current one.
    this.productLoad?.unsubscribe();
    this.productLoad = start(this.store.loadPartnerContractsWithDocuments(product));
  }

  /**
   * Sends a request on each call, unlike `loadAllPartnerContractsDocuments`, for which the store
   * gives back the notices it already holds.
   */
  loadPartnerContractsDocuments(): void {
    start(this.store.loadPartnerContractsDocuments());
  }

  loadAllPartnerContractsDocuments(): void {
    start(this.store.loadAllPartnerContractsDocuments());
  }

  /**
   * Not started here: the request goes out when the caller subscribes, and a failure reaches the
   * caller instead of an error flag.
   */
  getFileURL(url: string): Observable<string | null> {
    return this.store.downloadDocument(url);
  }

  notifyDataUnavailable(data?: DataUnavailableData): void {
    this.bus.publish('ERROR_DATA_UNAVAILABLE_EVENT', data);
  }

  /**
   * Tests the whole state but emits a single field, since readiness may depend on another field
   * than the one shown. `distinctUntilChanged` compares by reference, so patches that leave the
   * field alone emit nothing.
   */
  private onceState<K extends keyof PartnerContractState>(
    isReady: (state: PartnerContractState) => boolean,
    field: K,
  ): Observable<PartnerContractState[K]> {
    return this.store.state$.pipe(
      startWhen(isReady),
      map((state) => state[field]),
      distinctUntilChanged(),
    );
  }
}
