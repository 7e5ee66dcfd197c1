/*
 * Holds the employee's savings, interest detail, product figures and past days in one observable
 * state, and loads them through the savings API. Savings and interest detail go through `held`,
 * which answers with what is loaded until `outdated$` fires. Products are loaded at each request,
 * save for one answer that may be asked ahead; a total that differs from the held one makes
 * `outdated$` fire. Past days are stored by day, and `pendingDate` decides which answer may move
 * `currentDate`.
 */
import { inject, Injectable } from '@angular/core';
import type { Dayjs } from 'dayjs';
import { partition } from 'es-toolkit';
import {
  catchError,
  defer,
  EMPTY,
  finalize,
  map,
  merge,
  Observable,
  ReplaySubject,
  Subject,
  tap,
  throwError,
} from 'rxjs';
import { ApiProvider } from '@core/api/api-provider';
import { Requests } from '@core/api/requests';
import { SavingService } from '@core/api/services/saving-service';
import { UserProvider } from '@core/context/user-provider';
import type { ErrorPopupData } from '@core/events/api-events';
import { EventBus } from '@core/events/event-bus';
import { AmountHelper } from '@core/helpers/amount-helper';
import { DateHelper, DateInput } from '@core/helpers/date-helper';
import { ParisTime } from '@core/helpers/paris-time';
import type { ArchivedSavings, BcaDetailRecord, Products } from '@core/models/saving';
import { held } from '@core/store/held';
import { injectStore } from '@core/store/inject-store';
import { ObservableStore } from '@core/store/observable-store';
import { injectOutdated } from '@core/store/outdated-by-writes';
import { Maybe, orderByConventionNumber } from '../builders/plans';
import { SavingsViewModel } from '../builders/savings-view-model';
import { SavingInvestmentsCompositionViewmodel } from '../composition/builders/saving-investments-composition-viewmodel';
import type { SavingCompositionVm } from '../composition/models/saving-composition';
import { SavingDetailMobile, SavingTab } from '../models/saving-detail';
import type { SavingsVm } from '../models/savings';
import { ProductsFactory } from '../products/builders/products-factory';
import { productsLoaded, SavingPendingKey } from '../products/data/products-loaded';
import { SavingEffects } from '../products/data/saving-effects';
import { savingFeature } from '../products/data/saving-slice';
import type { ProductsVm } from '../products/models/products';

/** "PER" stands for every family but "PEE". */
type Archive = Record<'PEE' | 'PER', SavingCompositionVm[]>;

/** Milliseconds for which a page may take the products that were asked for ahead of it. */
const ASKED_AHEAD = 30_000;

export interface SavingState {
  /**
   * Being outdated does not clear this: the old saving stays readable until the next load replaces
   * it.
   */
  saving?: SavingsVm;
  savingWithoutGainOrLoss?: SavingsVm;
  bcaDetail?: BcaDetailRecord;
  /** By day, "YYYY-MM-DD". */
  archivesSaving: ReadonlyMap<string, Archive>;
  /** The day whose amounts are shown. */
  currentDate?: Dayjs;
  /** The day asked last, while its archive is loading. */
  pendingDate?: Dayjs;
  currentSavingTab: SavingTab;
  hasAggregatedSaving: boolean;
  savingDetailMobile?: SavingDetailMobile;
  /**
   * Turned on by the first successful `getSaving` load; nothing in this class turns it off.
   */
  initPageDone: boolean;
  initPageUnavailable: boolean;
  displayPopupErrorOptions?: ErrorPopupData;
}

/** Loads each data set on first demand and keeps it: past days for the run, today's until a write outdates it. */
@Injectable({ providedIn: 'root' })
export class SavingStore extends ObservableStore<SavingState> {
  private readonly api = inject(SavingService);
  private readonly user = inject(UserProvider);
  private readonly calls = inject(ApiProvider);
  private readonly requests = inject(Requests);
  private readonly bus = inject(EventBus);
  private readonly store = injectStore(savingFeature, SavingEffects);
  private readonly savings = inject(SavingsViewModel);
  private readonly archives = inject(SavingInvestmentsCompositionViewmodel);

  /**
   * Field initialisers run in order: `outdated$` reads this subject and the held loaders read
   * `outdated$`, so the order must stay.
   */
  private readonly booked$ = new Subject<void>();
  private askedProducts?: { answer$: Observable<Products>; until: number };

  /** After a write, or when the keeper has booked something. */
  readonly outdated$ = merge(injectOutdated('savings'), this.booked$);

  /** A held saving answers whatever the flag. */
  readonly getSaving = held(
    (gainsOrLosses?: boolean) =>
      this.api.getSaving(this.user.requireEmployeeId(), !!gainsOrLosses).pipe(
        map((answer) => this.savings.buildSavingsVm(answer)),
        tap((saving) => this.patchState({ saving, initPageDone: true })),
      ),
    this.outdated$,
  );

  readonly getSavingWithoutGainOrLoss = held(
    () =>
      this.api.getSavingWithoutGainOrLoss(this.user.requireEmployeeId()).pipe(
        map((answer) => this.savings.buildSavingsVm(answer)),
        tap((savingWithoutGainOrLoss) => this.patchState({ savingWithoutGainOrLoss })),
      ),
    this.outdated$,
  );

  /**
   * A missing answer becomes an empty object. The facade's `bcaDetail$` filters out null, and the
   * totals combined with it would otherwise stay silent.
   */
  readonly getBcaDetail = held(
    () =>
      this.api.getBcaDetail(this.user.requireEmployeeId()).pipe(
        map((answer: Maybe<BcaDetailRecord>) => answer ?? {}),
        tap((bcaDetail) => this.patchState({ bcaDetail })),
      ),
    this.outdated$,
  );

  /**
   * `currentDate` is left unset, so no day is given out until an archive is shown or today is
   * chosen.
   */
  constructor() {
    super({
      archivesSaving: new Map(),
      currentSavingTab: SavingTab.TOTALE,
      hasAggregatedSaving: false,
      initPageDone: false,
      initPageUnavailable: false,
    });
  }

  /** The answer is for a page that loads them within moments; after that it would be an old one. */
  askForProducts(): void {
    // Replays the answer, or the failure, to a page that subscribes after it has arrived.
    const answer$ = new ReplaySubject<Products>(1);
    this.loadProducts().subscribe(answer$);
    // The time runs from the asking, not from the answer.
    this.askedProducts = { answer$, until: Date.now() + ASKED_AHEAD };
  }

  /** The load is pending from this call on, so the stream must be subscribed to. */
  initializeProducts(): Observable<ProductsVm> {
    this.calls.pend(SavingPendingKey.PRODUCTS);
    // The choice between the two sources falls at subscription, not at the call. An asked answer
    // that is still loading is simply waited for, without a second request.
    return defer(() => {
      const asked = this.askedProducts;
      // Cleared before use, so that one answer serves one subscriber; an expired one is dropped
      // here too.
      this.askedProducts = undefined;
      return asked && Date.now() < asked.until ? asked.answer$ : this.loadProducts();
    }).pipe(
      map((answer) => {
        const products = ProductsFactory.buildProducts(answer, true);
        this.compareWithHeld(products);
        const { total, gainsOrLosses, afterTaxesContributions, taxes } = products.amounts;
        // The slice gets the raw answer, as its totals count external plans too. With 0.1 and 0.2
        // internal and 5 external it gives 5.3, and `savingDetailMobile` 0.3.
        this.store.dispatch(productsLoaded(answer));
        this.patchState({
          hasAggregatedSaving: products.hasAggregatedSaving,
          savingDetailMobile: {
            amount: total.value,
            estimatedGains: gainsOrLosses.value,
            netAmount: afterTaxesContributions.value,
            estimatedTaxes: taxes.value,
          },
        });
        return products;
      }),
      finalize(() => this.calls.complete(SavingPendingKey.PRODUCTS)),
    );
  }

  /** Every answer is stored, but only the day asked last moves `currentDate` or reports a failure. */
  loadArchivesSavings(date: DateInput): void {
    const asked = DateHelper.createDate(date);
    const day = DateHelper.formatYYYYMMDD(asked);
    const shown = { currentDate: asked, pendingDate: undefined };
    // A held day needs no request. Showing it also clears `pendingDate`, so an earlier day still
    // loading can no longer take over.
    if (this.state.archivesSaving.has(day)) {
      this.patchState(shown);
      return;
    }
    this.patchState({ pendingDate: asked });
    // Evaluated when the answer comes, and by reference rather than by calendar day. Choosing
    // today, abandoning, or asking for another day changes `pendingDate`, and this answer then
    // only fills the map.
    const isAskedLast = () => this.state.pendingDate === asked;
    this.api
      .getArchivesSavings(this.user.requireEmployeeId(), asked)
      .pipe(
        map((answer) => this.buildArchive(answer)),
        catchError((failure: unknown) => {
          // Completes without a value, so neither the notice nor the subscriber below sees this
          // failure.
          if (!isAskedLast()) return EMPTY;
          // Done before the failure is passed on, so no day is pending any more when it is
          // reported; `currentDate` stays as it was.
          this.abandonPendingDate();
          return throwError(() => failure);
        }),
        this.requests.reportFailure('notice'),
      )
      .subscribe((archive) => {
        // Copied from the state at answer time, so two days loading side by side are both kept,
        // and the former map stays unchanged for whoever holds it.
        const archivesSaving = new Map(this.state.archivesSaving).set(day, archive);
        // Spreading `false` adds no key, so a late answer leaves both dates alone. For the day
        // asked last, archive and date change in one patch, and the date never precedes its
        // amounts.
        this.patchState({ archivesSaving, ...(isAskedLast() && shown) });
      });
  }

  abandonPendingDate(): void {
    this.patchState({ pendingDate: undefined });
  }

  getArchiveCompositionsForDate(day: string, isPER: boolean): SavingCompositionVm[] {
    // An empty list can mean a day not loaded or a side without compositions; the caller cannot
    // tell which.
    return this.state.archivesSaving.get(day)?.[isPER ? 'PER' : 'PEE'] ?? [];
  }

  setSavingsDateToToday(): void {
    this.patchState({ currentDate: ParisTime.today(), pendingDate: undefined });
  }

  getArchivesSavingsFileUrl(date: DateInput): Observable<string | null> {
    return this.api.getArchivesSavingsFileUrl(this.user.requireEmployeeId(), date);
  }

  getCurrentAdvanceInformationDocumentUrl(): Observable<string | null> {
    return this.api.getCurrentAdvanceInformationDocumentUrl(this.user.requireEmployeeId());
  }

  setCurrentSavingTab(currentSavingTab: SavingTab): void {
    this.patchState({ currentSavingTab });
  }

  setDisplayPopupErrorOptions(displayPopupErrorOptions: ErrorPopupData | undefined): void {
    this.patchState({ displayPopupErrorOptions });
  }

  setPageInError(): void {
    // Sends the options stored last, or `undefined` if none were, so `setDisplayPopupErrorOptions`
    // has to come first. They stay stored afterwards.
    this.bus.publish('ERROR_POPUP_EVENT', this.state.displayPopupErrorOptions);
  }

  /**
   * Used for both the load ahead and the normal one, so the two answers are interchangeable.
   */
  private loadProducts(): Observable<Products> {
    return this.api.getProducts(this.user.requireEmployeeId(), true, true);
  }

  /** Home shows both totals. */
  private compareWithHeld({ amounts }: ProductsVm): void {
    const held = this.state.saving?.additionalInformation.amount?.value;
    // Rounded alike on both sides, so that 0.30000000000000004 against 0.3 does not pass for a
    // booking.
    const shown = [held, amounts.total.value].map((value) => AmountHelper.roundedAmount(value ?? 0));
    // Without a held amount there is nothing to compare, but a held 0 does count: 0 against 10
    // outdates. The signal itself loads nothing; the next reader does.
    if (held !== undefined && shown[0] !== shown[1]) this.booked$.next();
  }

  private buildArchive(answer: ArchivedSavings): Archive {
    // Sorted before the split, which keeps the order within each side. A plan without a family
    // falls among the others.
    const [company, others] = partition(
      orderByConventionNumber(answer.items),
      ({ family }) => family === 'PEE',
    );
    return {
      PEE: this.archives.buildCompositionsFromArchivesSaving({ ...answer, items: company }),
      PER: this.archives.buildCompositionsFromArchivesSaving({ ...answer, items: others }),
    };
  }
}
