/*
 * Loads funds for a sheet, keeps them by id and tells which one is on screen. `show` either
 * activates a fund already held or starts a load that combines the fund with its history. The load
 * writes each result into the map, and `activate` runs only if that fund is still awaited. The
 * public signals derive from the map, the status and the last shown id, so a history that arrives
 * late reaches the screen without a second activation. Activation also publishes the alert button
 * event and the traces.
 */
import { computed, DestroyRef, inject, Injectable, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FundSheetTraceBuilder } from '@core/analytics/catalogue/fund-sheet-traces';
import { reportBugs } from '@core/api/report-bugs';
import { MediaProvider } from '@core/context/media-provider';
import { EventBus } from '@core/events/event-bus';
import type { FundRecord } from '@core/models/fund';
import { catchError, combineLatest, map, of, startWith, Subject } from 'rxjs';
import { FundAlertHelper } from '../../alerts/builders/fund-alert-helper';
import { FundFacade } from '../../data/fund-facade';
import { FundDetailAssetsViewModel } from '../builders/fund-detail-assets-view-model';
import { FundDetailDocumentViewModel } from '../builders/fund-detail-document-view-model';
import { FundDetailEvolutionViewModel } from '../builders/fund-detail-evolution-view-model';
import { FundDetailPresentationViewModel } from '../builders/fund-detail-presentation-view-model';
import { FundDetailValuePartsViewModel } from '../builders/fund-detail-value-parts-view-model';
import { tracedSheet } from '../builders/traced-sheet';
import type { FundDetailModel } from '../models/fund-detail';
import type { FundDialogData, FundSheetContext } from '../models/fund-dialog-data';
import { FundHistoryStore } from './fund-history-store';

/**
 * While `isHistoryLoading` is true, a missing evolution is still pending; once it is false, this
 * load will bring none.
 */
interface LoadedFund {
  model: FundDetailModel;
  isHistoryLoading: boolean;
}

/** The funds of one open sheet. The dialog provides it, so its requests end when the dialog closes. */
@Injectable()
export class FundSheetFacade {
  private readonly fundFacade = inject(FundFacade);
  private readonly historyStore = inject(FundHistoryStore);
  private readonly assets = inject(FundDetailAssetsViewModel);
  private readonly valueParts = inject(FundDetailValuePartsViewModel);
  private readonly documents = inject(FundDetailDocumentViewModel);
  private readonly presentation = inject(FundDetailPresentationViewModel);
  private readonly evolution = inject(FundDetailEvolutionViewModel);
  private readonly bus = inject(EventBus);
  private readonly media = inject(MediaProvider);
  private readonly destroyRef = inject(DestroyRef);

  /**
   * Read once, when the facade is created; models built later use this snapshot, so alert changes
   * made while the sheet is open do not appear in them.
   */
  private readonly fundAlertOptions = this.fundFacade.getFundAlertStateSnapshot().options;
  private readonly fundDetailLazyModel = signal<ReadonlyMap<number, LoadedFund>>(new Map());
  private readonly status = signal<'loading' | 'shown' | 'failed'>('loading');
  private readonly lastShownId = signal(0);
  private readonly lastShown = computed(() => this.fundDetailLazyModel().get(this.lastShownId()));
  private readonly shown = new Subject<FundDetailModel>();
  /**
   * The fund requested last. It runs ahead of `lastShownId` during a load and stays on the failed
   * fund after an error, which is what `retry` relies on.
   */
  private askedId = 0;

  /** Of the last fund shown, also while another one loads or has failed; 0 before the first. */
  readonly activeFundId = this.lastShownId.asReadonly();
  /**
   * Reads through the map, so it changes again when a load replaces the entry with one that holds
   * the history. It is undefined while another fund loads, although `activeFundId` keeps the
   * earlier id.
   */
  readonly activeFund = computed(() => (this.status() === 'shown' ? this.lastShown()?.model : undefined));
  /** True without an `activeFund`: the fund could not be loaded. */
  readonly fundLoaded = computed(() => this.status() !== 'loading');
  readonly isHistoryLoading = computed(() => this.lastShown()?.isHistoryLoading ?? false);
  /** Each fund as it becomes the one shown. */
  readonly shown$ = this.shown.asObservable();

  constructor() {
    // Published without a model, so the event does not go on carrying the last fund after the
    // sheet has closed.
    this.destroyRef.onDestroy(() => this.bus.publish(FundAlertHelper.ALERT_FAB_BUTTON));
  }

  show(fundId: number, sheet: FundDialogData): void {
    // The id and the status are set before the map is read, because a load may answer
    // synchronously and `isAwaited` compares against both.
    this.askedId = fundId;
    this.status.set('loading');
    this.bus.publish(FundAlertHelper.ALERT_FAB_BUTTON);
    const cached = this.fundDetailLazyModel().get(fundId);
    // A held fund may still lack its history. Its first load goes on running and updates the map,
    // so no second request is needed.
    if (cached) this.activate(fundId, cached.model, sheet);
    else this.load(fundId, sheet);
  }

  retry(sheet: FundDialogData): void {
    this.show(this.askedId, sheet);
  }

  private load(fundId: number, sheet: FundDialogData): void {
    const { fundOrigin, savingOrigin, productLabel } = sheet;
    const context = { fundOrigin, savingOrigin, productLabel };
    const model$ = this.fundFacade.getFund(fundId).pipe(map((fund) => this.buildModel(fund, context)));
    // The initial value lets `combineLatest` emit as soon as the fund is there, without waiting
    // for the history. A failed history becomes an undefined evolution, so it costs only the chart
    // and not the whole sheet.
    const history$ = this.historyStore.getFundHistory(fundId).pipe(
      map((history) => this.evolution.buildFundDetailEvolution(history)),
      reportBugs,
      catchError(() => of(undefined)),
      map((evolution) => ({ evolution: evolution && { ...evolution, ...context }, isLoading: false })),
      startWith({ evolution: undefined, isLoading: true }),
    );

    // History first: when both are cached, the fund is shown once, complete.
    combineLatest([history$, model$])
      .pipe(reportBugs, takeUntilDestroyed(this.destroyRef))
      .subscribe({
        next: ([{ evolution, isLoading }, built]) => {
          const model = { ...built, fundDetailEvolution: evolution };
          // Stored even when the employee has moved on, so coming back to this fund needs no new
          // load. The copied map gives the signal a new reference, without which its readers would
          // not update.
          this.fundDetailLazyModel.update((funds) =>
            new Map(funds).set(fundId, { model, isHistoryLoading: isLoading }),
          );
          if (this.isAwaited(fundId)) this.activate(fundId, model, sheet);
        },
        // Reached when the fund itself fails, since history errors are caught above. A failure of
        // a fund no longer awaited leaves the status alone.
        error: () => {
          if (this.isAwaited(fundId)) this.status.set('failed');
        },
      });
  }

  private isAwaited(fundId: number): boolean {
    // Keeps late and repeated answers from activating. If 7 is asked for and then 8, the answer
    // for 7 is only stored. Once 8 is shown, its second emission, with the history, updates the
    // map but sends no further traces.
    return fundId === this.askedId && this.status() !== 'shown';
  }

  private buildModel(fund: FundRecord, context: FundSheetContext): FundDetailModel {
    const presentation = this.presentation.buildFundDetailPresentation(fund);
    return {
      fund,
      fundDetailAssets: this.assets.buildFundDetailMobile(fund),
      fundDetailValueParts: this.valueParts.buildFundDetailValueParts(fund),
      fundDetailDocuments: { ...this.documents.buildFundDetailDocuments(fund), ...context },
      fundDetailPresentation: presentation && { ...presentation, ...context },
      fundAlertOption: this.fundAlertOptions.find(({ fundId }) => fundId === fund.id),
    };
  }

  private activate(fundId: number, model: FundDetailModel, sheet: FundDialogData): void {
    // The map must already hold the fund, because `activeFund` looks it up by this id. Id and
    // status come first and `shown` last, so its subscribers find the signals up to date. This
    // runs each time a fund is shown, also on a return to a held one, so the traces are sent
    // again.
    this.lastShownId.set(fundId);
    this.status.set('shown');
    this.bus.publish(FundAlertHelper.ALERT_FAB_BUTTON, model);
    const traced = {
      ...tracedSheet(this.media.isAppMobile(), sheet, sheet.isBoMandatory),
      isOneTime: sheet.punctualInvestment,
    };
    this.bus.publish('ACTION', FundSheetTraceBuilder.createFundSheetOpenTrace(traced));
    this.bus.publish('VIEW', FundSheetTraceBuilder.createFundSheetTrace(traced));
    this.shown.next(model);
  }
}
