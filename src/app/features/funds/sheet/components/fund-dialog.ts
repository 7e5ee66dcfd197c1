/*
 * Shows one fund at a time and steps through the neighbours listed in `fundIds`. On init it asks
 * the sheet facade for the fund named in `datas`; after that, the position, the end-of-list flags,
 * the alert button and the chart all follow from the facade's signals. A step to a neighbour first
 * starts a slide, and the next fund is requested only when the slide's timer fires. Asking for an
 * alert emits the shown model through `performClose`.
 */
import { BreakpointObserver } from '@angular/cdk/layout';
import {
  Component,
  computed,
  DestroyRef,
  ElementRef,
  inject,
  input,
  linkedSignal,
  OnInit,
  output,
  signal,
} from '@angular/core';
import { outputFromObservable, takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FundSheetOrigin } from '@core/analytics/catalogue/fund-traces';
import { MediaProvider } from '@core/context/media-provider';
import { DateHelper } from '@core/helpers/date-helper';
import { Button } from '@design-system/buttons/button';
import type { DialogContent } from '@design-system/dialogs/dialog-data';
import { Heading } from '@design-system/text/heading';
import { Icon } from '@design-system/text/icon';
import { TranslatePipe } from '@ngx-translate/core';
import type { DateRange } from '@widgets/dates/date-range';
import { map, timer } from 'rxjs';
import { FundFacade } from '../../data/fund-facade';
import { countDatedValues } from '../builders/fund-detail-value-parts-view-model';
import { FundSheetFacade } from '../data/fund-sheet-facade';
import type { FundDetailModel } from '../models/fund-detail';
import type { FundDialogData } from '../models/fund-dialog-data';
import { FundDetailAssetsComponent } from './fund-detail-assets';
import { FundDetailDocumentation } from './fund-detail-documentation';
import { FundDetailDownloadVl } from './fund-detail-download-vl';
import { FundDetailEvolutionComponent } from './fund-detail-evolution';
import { FundDetailPresentationComponent } from './fund-detail-presentation';
import { FundDetailValuePartsComponent } from './fund-detail-value-parts';
import { SidewaysSwipe } from './sideways-swipe';

/**
 * Given to the template as `slideMs` and also used as the delay before the next fund is requested,
 * so both work from one duration.
 */
const SLIDE_MS = 300;
/** Elsewhere the sheet covers an operation form, which an alert would make the employee leave. */
const ORIGINS_WITH_ALERTS: readonly FundSheetOrigin[] = [FundSheetOrigin.FUND, FundSheetOrigin.SAVING];

/** The sheet of one fund at a time, with arrows and swipes to its siblings. `FundSheetOpener` opens it. */
@Component({
  selector: 'app-fund-dialog',
  imports: [
    Button,
    FundDetailAssetsComponent,
    FundDetailDocumentation,
    FundDetailDownloadVl,
    FundDetailEvolutionComponent,
    FundDetailPresentationComponent,
    FundDetailValuePartsComponent,
    Heading,
    Icon,
    SidewaysSwipe,
    TranslatePipe,
  ],
  providers: [FundSheetFacade],
  templateUrl: './fund-dialog.html',
  styleUrl: './fund-dialog.css',
})
export class FundDialog implements DialogContent, OnInit {
  protected readonly sheet = inject(FundSheetFacade);
  protected readonly media = inject(MediaProvider);
  private readonly fundFacade = inject(FundFacade);
  private readonly screen = inject(BreakpointObserver);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly destroyRef = inject(DestroyRef);

  readonly datas = input.required<FundDialogData>();
  /**
   * The subject behind `shown$` replays nothing, so a host receives the labels only of funds shown
   * after it has subscribed. The initializer reads `sheet`, which therefore has to be declared
   * above it.
   */
  readonly updateTitle = outputFromObservable(this.sheet.shown$.pipe(map(({ fund }) => fund.label)));
  /** Closes the sheet with the fund on which the employee wants an alert. */
  readonly performClose = output<FundDetailModel>();

  protected readonly slideMs = SLIDE_MS;
  protected readonly swipeFundState = signal<'init' | 'swipeLeft' | 'swipeRight'>('init');
  /**
   * False while a slide runs, which makes `animateSwipe` drop further steps until the state is
   * back to 'init'.
   */
  private readonly allowNavigation = computed(() => this.swipeFundState() === 'init');
  protected readonly fundIds = computed(() => this.datas().fundIds ?? []);
  /** Of the fund on screen; before the first has come, of that one. */
  protected readonly position = computed(() =>
    this.fundIds().indexOf(this.sheet.activeFundId() || this.datas().fundId),
  );
  /**
   * Without `fundIds` the position is -1 and the length 0, so this flag and `isLastFund` are both
   * true and neither step moves.
   */
  protected readonly isFirstFund = computed(() => this.position() < 1);
  protected readonly isLastFund = computed(() => this.position() >= this.fundIds().length - 1);

  /**
   * Falls back to undefined whenever another fund becomes active, so a period chosen for one fund
   * is not carried over to the next. Showing the same fund again leaves the id unchanged and keeps
   * the period.
   */
  protected readonly dateRange = linkedSignal({
    source: this.sheet.activeFundId,
    computation: (): DateRange | undefined => undefined,
  });
  protected readonly showAlertButton = computed(() => {
    const { fundOrigin, createOrUpdateFundAlert } = this.datas();
    // The host's callback is enough by itself, whatever the origin. Even when offered, the button
    // needs a non-desktop screen and a shown fund with an alert option.
    const isOffered = !!createOrUpdateFundAlert || ORIGINS_WITH_ALERTS.includes(fundOrigin);
    return isOffered && !this.media.isDesktop() && !!this.sheet.activeFund()?.fundAlertOption;
  });
  /** A fund with a single dated value gets no chart, however long its history. */
  protected readonly mayShowEvolution = computed(() => {
    const model = this.sheet.activeFund();
    return !!model && countDatedValues(model.fund) >= 2;
  });

  ngOnInit(): void {
    this.sheet.show(this.datas().fundId, this.datas());
  }

  previousFund(): void {
    // Going back slides to the right and going forward to the left. From position 2, this asks for
    // position 1.
    if (!this.isFirstFund()) this.animateSwipe('swipeRight', this.position() - 1);
  }

  nextFund(): void {
    if (!this.isLastFund()) this.animateSwipe('swipeLeft', this.position() + 1);
  }

  dateRangeChange(range: DateRange | null): void {
    // A null range stands for the whole period since launch. If the fund has no launch value
    // either, the range becomes undefined, as after a change of fund.
    const launch = this.sheet.activeFund()?.fund.valueAtLaunch;
    const sinceLaunch = launch && {
      startDate: DateHelper.createDate(launch.date),
      endDate: DateHelper.createDate(),
    };
    this.dateRange.set(range ?? sinceLaunch);
  }

  getButtonLabel(): string {
    const model = this.sheet.activeFund();
    // Returns a translation key, not a text. While a fund is loading or has failed there is no
    // model, hence no key. An option that already holds an alert gives UPDATE, otherwise CREATE.
    if (!model) return '';
    return `component.fund-alert-management.CTA.${model.fundAlertOption?.alert ? 'UPDATE' : 'CREATE'}`;
  }

  createOrUpdateAlert(): void {
    const model = this.sheet.activeFund();
    if (model) this.performClose.emit(model);
  }

  /** For the header button of a side panel. */
  onHeaderAction(): void {
    const model = this.sheet.activeFund();
    // The fund facade receives the model before `performClose` is emitted, so this call has been
    // made by the time the host reacts to the closing.
    if (model) this.fundFacade.createOrUpdateFromFundDialogHeader(model);
    this.createOrUpdateAlert();
  }

  private animateSwipe(direction: 'swipeLeft' | 'swipeRight', position: number): void {
    const fundId = this.fundIds()[position];
    // A position outside the list yields undefined and is ignored, as is a step taken during a
    // slide.
    if (fundId === undefined || !this.allowNavigation()) return;
    const isImmediate = this.media.isDesktop() || this.screen.isMatched('(prefers-reduced-motion: reduce)');
    this.swipeFundState.set(direction);
    // Even a zero delay runs the callback in a later task, after the direction was set. Closing
    // the sheet during a slide cancels the timer, so no fund is requested for a destroyed dialog.
    timer(isImmediate ? 0 : SLIDE_MS)
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe(() => {
        // Steps are allowed again before the next fund has arrived. Until it does, `position`
        // still counts from the last fund shown: with funds 7, 8, 9 and 7 on screen, a second step
        // forward during loading asks for 8 again, not 9.
        this.swipeFundState.set('init');
        this.sheet.show(fundId, this.datas());
        this.host.scrollIntoView({ block: 'start' });
      });
  }
}
