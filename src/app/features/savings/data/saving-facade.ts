import { inject, Injectable } from '@angular/core';
import { isNotNil } from 'es-toolkit';
import { combineLatest, filter, map, Observable } from 'rxjs';
import type { ErrorPopupData } from '@core/events/api-events';
import type { DateInput } from '@core/helpers/date-helper';
import type { BcaDetailRecord } from '@core/models/saving';
import type { CompositionGroup } from '@core/models/saving-values';
import { injectStore } from '@core/store/inject-store';
import { startWhen } from '@core/store/start-when';
import { SavingBcaDetailViewmodel } from '../builders/saving-bca-detail-viewmodel';
import { SavingDetailViewModel } from '../builders/saving-detail-view-model';
import { CompositionState, CompositionStore } from '../composition/data/composition-store';
import type { SavingCompositionVm } from '../composition/models/saving-composition';
import { SavingEstimateStore } from '../estimate/data/saving-estimate-store';
import type { SavingEstimateItem } from '../estimate/models/saving-estimate';
import type { BcaDetailVm } from '../models/bca-detail';
import { SavingTab } from '../models/saving-detail';
import type { ProductVm, SavingsAdditionalInformationVm, SavingsVm } from '../models/savings';
import { savingFeature } from '../products/data/saving-slice';
import type { ProductsVm } from '../products/models/products';
import { SavingState, SavingStore } from './saving-store';

/** The employee's savings, for every feature. A failed load fails its stream: the caller chooses the notice. */
@Injectable({ providedIn: 'root' })
export class SavingFacade {
  private readonly store = inject(SavingStore);
  private readonly compositions = inject(CompositionStore);
  private readonly estimates = inject(SavingEstimateStore);
  private readonly details = inject(SavingDetailViewModel);
  private readonly bcaDetails = inject(SavingBcaDetailViewmodel);

  readonly initPageDone$ = this.store.select('initPageDone');
  readonly initPageUnavailable$ = this.store.select('initPageUnavailable');
  /** Silent until the first load. */
  readonly saving$ = this.store.select('saving').pipe(startWhen(isNotNil));
  readonly bcaDetail$ = this.store.select('bcaDetail').pipe(filter(isNotNil));

  /** The held savings and interest detail are no longer those of the keeper. */
  readonly outdated$ = this.store.outdated$;

  readonly currentSavingsDate$ = this.store.select('currentDate').pipe(filter(isNotNil));
  /** The day whose archive is loading; `undefined` once it is shown, has failed, or was given up for another. */
  readonly pendingSavingsDate$ = this.store.select('pendingDate');

  readonly hasAggregatedSaving$ = this.store.select('hasAggregatedSaving');
  readonly savingDetailMobile$ = this.store.select('savingDetailMobile').pipe(filter(isNotNil));
  /** The totals of the products route, outside savings included; `null` until its first answer. */
  readonly savingDetail$ = injectStore(savingFeature).select(savingFeature.selectSavingDetail);

  readonly savingEstimateItems$ = this.estimates.state$.pipe(
    map(({ items }) => items),
    startWhen((items) => items?.length !== 0),
  );
  readonly peeCollection$ = this.plansWhere(({ family }) => family === 'PEE');
  readonly percoCollection$ = this.plansWhere(hasSubCompartment('PERCO_INVESTMENTS'));
  readonly percolCollection$ = this.plansWhere(hasSubCompartment('PER_INVESTMENTS', 'ALLOWABLE_PAYMENTS'));

  readonly savingTotal$ = combineLatest([this.saving$, this.bcaDetail$]).pipe(
    map(([saving, detail]) => this.details.buildSavingTotal(saving, detail)),
  );
  readonly savingCompany$ = combineLatest([this.saving$, this.bcaDetail$]).pipe(
    map(([saving, detail]) => this.details.buildSavingCompany(saving, detail)),
  );
  readonly savingRetired$ = this.saving$.pipe(map((saving) => this.details.buildSavingRetired(saving)));
  readonly selectedSavingTab$ = this.store.select('currentSavingTab');
  readonly selectedSavingDetail$ = combineLatest([
    this.selectedSavingTab$,
    this.savingTotal$,
    this.savingCompany$,
    this.savingRetired$,
  ]).pipe(
    map(([tab, total, company, retired]) => {
      if (tab === SavingTab.ENTREPRISE) return company;
      return tab === SavingTab.RETRAITE ? retired : total;
    }),
  );

  getStateSnapshot(): SavingState {
    return this.store.state;
  }

  /** The held saving whatever the flag, else a load. Ask with `true`: later readers get what the first one loaded. */
  getSaving(gainsOrLosses = false): Observable<SavingsVm> {
    return this.store.getSaving(gainsOrLosses);
  }

  getSavingWithoutGainOrLoss(): Observable<SavingsVm> {
    return this.store.getSavingWithoutGainOrLoss();
  }

  getBcaDetail(): Observable<BcaDetailRecord> {
    return this.store.getBcaDetail();
  }

  /** For home, which is about to open. */
  askForProducts(): void {
    this.store.askForProducts();
  }

  /** Loads at every call. The load is pending from the call on, so the stream must be subscribed to. */
  initializeProducts(): Observable<ProductsVm> {
    return this.store.initializeProducts();
  }

  /** Built anew from the held saving; it forgets the filtered products. */
  getComposition(): CompositionState {
    return this.compositions.getComposition(this.store.state.saving);
  }

  setFilteredProducts(products: ProductVm[]): void {
    this.compositions.setFilteredProducts(products);
  }

  getFilteredProducts(): ProductVm[] | undefined {
    return this.compositions.state.filteredProducts;
  }

  /** `currentSavingsDate$` gives the date once its archive is held. A failure raises the try-later notice. */
  loadArchivesSavings(date: DateInput): void {
    this.store.loadArchivesSavings(date);
  }

  /** The day shown stays; an archive that is still loading neither moves it nor reports a failure. */
  abandonPendingDate(): void {
    this.store.abandonPendingDate();
  }

  /** Back to today; an archive that is still loading no longer moves the date. */
  setCurrentSavings(): void {
    this.store.setSavingsDateToToday();
  }

  /** `day` is "YYYY-MM-DD". The records are the held ones: never write into them. */
  getArchiveCompositionsForDate(day: string, isPER: boolean): SavingCompositionVm[] {
    return this.store.getArchiveCompositionsForDate(day, isPER);
  }

  computeArchiveBcaDetail(date: DateInput): BcaDetailVm {
    return this.bcaDetails.buildSavingBcaDetailForArchiveSavings(this.store.state.bcaDetail, date);
  }

  getArchivesSavingsFileUrl(date: DateInput): Observable<string | null> {
    return this.store.getArchivesSavingsFileUrl(date);
  }

  getCurrentAdvanceInformationDocumentUrl(): Observable<string | null> {
    return this.store.getCurrentAdvanceInformationDocumentUrl();
  }

  setSavingEstimateItems(items: SavingEstimateItem[]): void {
    this.estimates.setSavingEstimateItems(items);
  }

  getHasPER(): boolean | undefined {
    return this.totals?.hasPER;
  }

  getHasOldVersion(): boolean | undefined {
    return this.totals?.hasOldVersion;
  }

  getSocialContributionRate(): number {
    return this.totals?.socialContributionsRate ?? 0;
  }

  getSocialContributionStartDate(): string {
    return this.totals?.socialContributionsStartDate ?? '';
  }

  getIncomeTaxesRate(): number {
    return this.totals?.incomeTaxesRate ?? 0;
  }

  getCurrentTab(): SavingTab {
    return this.store.state.currentSavingTab;
  }

  setCurrentTab(tab: SavingTab): void {
    this.store.setCurrentSavingTab(tab);
  }

  setDisplayPopupErrorOptions(options: ErrorPopupData | undefined): void {
    this.store.setDisplayPopupErrorOptions(options);
  }

  setPageInError(): void {
    this.store.setPageInError();
  }

  private get totals(): SavingsAdditionalInformationVm | undefined {
    return this.store.state.saving?.additionalInformation;
  }

  private plansWhere(matches: (plan: ProductVm) => boolean): Observable<ProductVm[]> {
    return this.store.select('saving').pipe(
      map((saving) => saving?.items ?? []),
      filter((plans) => plans.length > 0),
      map((plans) => plans.filter(matches)),
    );
  }
}

const hasSubCompartment =
  (...types: CompositionGroup[]) =>
  ({ compartments }: ProductVm): boolean =>
    compartments.some(({ subCompartments }) => subCompartments.some(({ type }) => types.includes(type)));
