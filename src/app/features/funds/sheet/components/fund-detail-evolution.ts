/*
 * Drives a chart of unit values from either a fixed period or a range of days. New fund data
 * resets the chart to the shortest period that has values; from then on, the toggles and the date
 * picker choose the points. The handlers write the selection, the points and the chip's label to
 * signals that the template reads, and announce the period through `dateRangeEvent`. Points come
 * from a map built once per fund data, which expects the series to run from the longest period to
 * the shortest. A completed range replaces the toggles with a chip, and removing the chip brings
 * them back.
 */
import {
  afterNextRender,
  Component,
  computed,
  effect,
  ElementRef,
  inject,
  Injector,
  input,
  output,
  signal,
  untracked,
} from '@angular/core';
import { FundSheetTraceBuilder } from '@core/analytics/catalogue/fund-sheet-traces';
import { TraceTranslate } from '@core/analytics/trace-translate';
import { MediaProvider } from '@core/context/media-provider';
import { EventBus } from '@core/events/event-bus';
import { DateHelper } from '@core/helpers/date-helper';
import { RemovableChip } from '@design-system/buttons/removable-chip';
import { ToggleButton } from '@design-system/buttons/toggle-button';
import { ToggleButtonGroup } from '@design-system/buttons/toggle-button-group';
import { Heading } from '@design-system/text/heading';
import { TranslatePipe } from '@ngx-translate/core';
import type { DateRange } from '@widgets/dates/date-range';
import { DateRangeAllowDaysPicker } from '@widgets/dates/date-range-allow-days-picker';
import { once } from 'es-toolkit';
import { FundTexts } from '../../builders/fund-texts';
import { FundDateRangeHelper, type FundRangeKey } from '../builders/fund-date-range-helper';
import { tracedSheet } from '../builders/traced-sheet';
import type { FundDetailEvolution, FundEvolutionPoint } from '../models/fund-detail';
import type { FundDialogData } from '../models/fund-dialog-data';
import { FundDetailEvolutionGraph } from './fund-detail-evolution-graph';

/** Shortest first; "range" is a period of the employee's own. */
const dateUnitList = (['start', 'one', 'three', 'five', 'range'] as const).map((value) => ({
  value,
  label: `component.common.date-range.${value}`,
}));
type DateUnit = (typeof dateUnitList)[number]['value'];

/** The chart of a fund's unit value, over a period that the employee chooses. */
@Component({
  selector: 'app-fund-detail-evolution',
  imports: [
    DateRangeAllowDaysPicker,
    FundDetailEvolutionGraph,
    Heading,
    RemovableChip,
    ToggleButton,
    ToggleButtonGroup,
    TranslatePipe,
  ],
  host: { class: 'block' },
  template: `
    <app-heading variant="h3">{{ 'component.fund.evolution-title' | translate }}</app-heading>
    <div class="rounded-lg bg-white px-[12px] pt-3 pb-1 shadow-xs md:px-4 md:pt-4">
      @if (dateRangeChipInfo(); as info) {
        <app-removable-chip [label]="info" (removed)="removeRange()" />
      } @else if (dateUnitToggleList().length > 1) {
        <app-toggle-button-group
          class="flex text-sm *:grow *:px-1"
          [attr.aria-label]="'component.fund.sheet.period' | translate"
          [value]="selectedValue()"
          (valueChange)="$event && onUnitChange($event, true)"
        >
          @for (unit of dateUnitToggleList(); track unit.value) {
            <app-toggle-button [value]="unit.value">{{ unit.label | translate }}</app-toggle-button>
          }
        </app-toggle-button-group>
      }
      @if (selectedValue() === 'range') {
        <!-- The calendar weighs as much as the rest of the sheet. -->
        @defer (on immediate) {
          <app-date-range-allow-days-picker
            class="mt-4"
            data-no-swipe
            [maxDate]="maxDate"
            [value]="dateRange()"
            (valueChange)="onDateChanged($event)"
          />
        } @placeholder {
          <div class="shimmer mt-4 h-20"></div>
        } @error {
          <p class="soft mt-4" role="alert">{{ 'error.try-later' | translate }}</p>
        }
      }
      <app-fund-detail-evolution-graph data-no-swipe [graphModel]="graphModel()" />
    </div>
  `,
})
export class FundDetailEvolutionComponent {
  private readonly bus = inject(EventBus);
  private readonly media = inject(MediaProvider);
  private readonly texts = inject(FundTexts);
  private readonly traceTranslate = inject(TraceTranslate);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  /**
   * Needed by `afterNextRender` in `removeRange`, which runs from a click and so outside an
   * injection context.
   */
  private readonly injector = inject(Injector);

  readonly fundDetailEvolution = input<FundDetailEvolution>();
  readonly dialogDatas = input<FundDialogData>();
  /** `null` when no fixed period has any value. */
  readonly dateRangeEvent = output<DateRange | null>();

  protected readonly maxDate = DateHelper.createDate();
  /**
   * Holds until the effect picks a period; it also stays when there is no series, but then no
   * toggles are shown.
   */
  protected readonly selectedValue = signal<DateUnit>('one');
  protected readonly graphModel = signal<readonly FundEvolutionPoint[]>([]);
  /** What the picker holds, complete or not. */
  protected readonly dateRange = signal<DateRange | null | undefined>(undefined);
  /** Empty until a complete range is applied. */
  protected readonly dateRangeChipInfo = signal('');

  /** A fixed period is offered only when it adds values to the shorter ones. */
  protected readonly dateUnitToggleList = computed(() => {
    const series = this.fundDetailEvolution()?.series;
    // Looks at the period's own points, not at those it inherits. With values from 2022 and from
    // last summer alone, "three" has none of its own and is left out, as it would draw the same
    // chart as "one".
    const hasPoints = (unit: DateUnit) =>
      series?.some(({ rangeKey, points }) => rangeKey === unit && points.length);
    // "range" is kept whenever there is a series. If it is the sole entry, the template shows the
    // picker without toggles.
    return series ? dateUnitList.filter(({ value }) => value === 'range' || hasPoints(value)) : [];
  });
  /** By period, its own points followed by those of the shorter ones. */
  private readonly graphLazyModel = computed(() => {
    const series = this.fundDetailEvolution()?.series ?? [];
    // With the series ordered before_six, five, three, one, start, the key "three" yields the
    // points of three, one and start, oldest period first. `once` delays the joining until a
    // period is first shown and then returns the same array, so callers must not change it.
    return new Map<string, () => FundEvolutionPoint[]>(
      series.map(({ rangeKey }, index) => [
        rangeKey,
        once(() => series.slice(index).flatMap(({ points }) => points)),
      ]),
    );
  });

  constructor() {
    // Runs again with each new list of periods, so another fund's data discards the selection made
    // before.
    effect(() => {
      const [smallest] = this.dateUnitToggleList();
      // The selection reads `dateRange` and the points. If those reads were tracked, picking a day
      // in the calendar would run the effect again and throw the employee back to the shortest
      // period.
      untracked(() => this.selectSmallestPeriod(smallest?.value));
    });
  }

  /**
   * Applies a period, chosen by the employee or by the effect; the trace is sent for the
   * employee's choice alone. A fixed period replaces the points and announces its dates. "range"
   * leaves the current points in the chart until both days are known, and announces a range that
   * the picker already holds complete.
   */
  protected onUnitChange(unit: DateUnit, isTraced = false): void {
    this.selectedValue.set(unit);
    const range = this.dateRange();
    if (unit !== 'range') {
      this.graphModel.set(this.pointsOf(unit));
      this.dateRangeEvent.emit(FundDateRangeHelper.getDateRange(unit));
    } else if (range?.startDate && range.endDate) this.dateRangeEvent.emit(range);
    if (isTraced) this.traceUnit(unit);
  }

  /**
   * Stores what the picker holds, then applies it if both days are there. A half-filled range
   * changes neither the chart nor the chip, and is not announced.
   */
  protected onDateChanged(range: DateRange | null | undefined): void {
    this.dateRange.set(range);
    if (!range?.startDate || !range.endDate) return;
    // Widening to whole days makes both ends inclusive: a start of 1 June at 18:00 still takes in
    // a value dated 1 June at midnight.
    const [first, last] = [range.startDate.startOf('day').valueOf(), range.endDate.endOf('day').valueOf()];
    const isInRange = ({ date }: FundEvolutionPoint) => first <= date.valueOf() && date.valueOf() <= last;
    // "before_six" has to be the first series, because its entry then holds the points of all the
    // others too. Filtering the selected period instead would lose the older days.
    this.graphModel.set(this.pointsOf('before_six').filter(isInRange));
    const [start, end] = [range.startDate, range.endDate].map((day) => DateHelper.format(day, 'DD MMM YYYY'));
    // A label that is not empty swaps the toggles for the chip.
    this.dateRangeChipInfo.set(this.texts.get('component.common.day-range', { start, end }));
    this.dateRangeEvent.emit(range);
  }

  /** "Period" stays selected, with its fields empty, over the values of one year. */
  protected removeRange(): void {
    this.dateRange.set(undefined);
    this.dateRangeChipInfo.set('');
    this.graphModel.set(this.pointsOf('one'));
    // The chip's button had the focus.
    afterNextRender(() => this.host.querySelector<HTMLElement>('input:checked')?.focus(), {
      injector: this.injector,
    });
  }

  /**
   * Clears the previous fund's points and chip before the new period is applied, so that nothing
   * of them remains when there is no period at all.
   */
  private selectSmallestPeriod(unit: DateUnit | undefined): void {
    this.graphModel.set([]);
    this.dateRangeChipInfo.set('');
    // A list that starts with "range" has no fixed period with values, so there are no dates to
    // announce. The `null` tells the parent so.
    if (unit === 'range') this.dateRangeEvent.emit(null);
    if (unit) this.onUnitChange(unit);
  }

  /**
   * Gives an empty list for a key that the series does not contain.
   */
  private pointsOf(key: FundRangeKey): readonly FundEvolutionPoint[] {
    return this.graphLazyModel().get(key)?.() ?? [];
  }

  /**
   * The label comes from the translations kept for traces, not from the pipe that words the
   * toggles.
   */
  private traceUnit(unit: DateUnit): void {
    const sheet = tracedSheet(
      this.media.isAppMobile(),
      this.fundDetailEvolution(),
      this.dialogDatas()?.isBoMandatory,
    );
    const label = this.traceTranslate.instant(`component.common.date-range.${unit}`);
    this.bus.publish('ACTION', FundSheetTraceBuilder.createFundSheetDurationTrace(sheet, label));
  }
}
