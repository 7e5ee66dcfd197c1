/*
 * Holds the state of one evolution card: the history, the chosen period, custom range and plan,
 * and the points to draw. `initialise` must run for each new history; it clears the old state and
 * picks a first period. From then on the handlers change the signals, and the options, toggles and
 * chip text are computed from them. The plan choice never alters `graphModel`, as the charts pick
 * the amounts by plan themselves.
 */
import { computed, inject, Injectable, signal } from '@angular/core';
import type { Dayjs } from 'dayjs';
import { SavingTraceBuilder, SavingTraceCode } from '@core/analytics/catalogue/saving-traces';
import { TraceTranslate } from '@core/analytics/trace-translate';
import { MediaProvider } from '@core/context/media-provider';
import { EventBus } from '@core/events/event-bus';
import { DateHelper } from '@core/helpers/date-helper';
import { EnvironmentHelper } from '@core/helpers/environment-helper';
import { Texts } from '@design-system/formatters/texts';
import type { DateRange } from '@widgets/dates/date-range';
import { webChartTrace } from '../../builders/chart-traces';
import {
  buildFilterOptions,
  dateUnitList,
  offeredPeriods,
  periodLabel,
  pointsBetween,
  pointsOfPeriod,
} from '../builders/evolution-periods';
import { MONTHS_SHOWN } from '../builders/saving-evolution-view-model';
import type {
  DateUnit,
  SavingEvolutionDetail,
  SavingEvolutionFilterOption,
  SavingEvolutionPoint,
} from '../models/saving-evolution';

/** The period and the plan that one evolution card shows. Provided by the card. */
@Injectable()
export class EvolutionView {
  private readonly bus = inject(EventBus);
  private readonly french = inject(TraceTranslate);
  private readonly media = inject(MediaProvider);
  private readonly texts = inject(Texts);

  private readonly detail = signal<SavingEvolutionDetail | undefined>(undefined);
  /**
   * Points per period, computed on first use. They belong to the current history, so the map must
   * be cleared when `detail` changes.
   */
  private readonly graphLazyModel = new Map<DateUnit, SavingEvolutionPoint[]>();

  readonly maxDate = DateHelper.createDate().endOf('month');
  /**
   * The window that `SavingEvolutionViewModel` keeps, unless the environment helper returns
   * another date.
   */
  readonly minDate = EnvironmentHelper.getSavingEvolutionMinDate(
    this.maxDate.subtract(MONTHS_SHOWN, 'month').startOf('month'),
  );
  /**
   * Counts full years only: from 1 January 2022 to the end of June 2024 gives 2, which allows
   * 'three' but not 'five'.
   */
  private readonly years = this.maxDate.diff(this.minDate, 'year');
  private readonly dateUnitConditionList: Readonly<Record<DateUnit, boolean>> = {
    start: true,
    one: true,
    three: this.years >= 2,
    five: this.years >= 4,
    range: true,
  };

  readonly graphModel = signal<readonly SavingEvolutionPoint[]>([]);
  readonly selectedValue = signal<DateUnit>('one');
  readonly filterOptionSelected = signal('');
  readonly dateRange = signal<{ startDate: Dayjs; endDate: Dayjs } | null>(null);

  private readonly offered = computed(() => {
    const detail = this.detail();
    return detail ? offeredPeriods(detail) : [];
  });
  readonly filterOptions = computed(() => {
    const detail = this.detail();
    return detail ? buildFilterOptions(detail) : [];
  });
  /**
   * A period needs both points in its own band and enough years between the two limits.
   */
  readonly dateUnitToggleList = computed(() =>
    this.offered().filter((unit) => this.dateUnitConditionList[unit]),
  );
  /** A history of less than a year has nothing to choose from. */
  readonly dateUnitDisplay = computed(() => this.offered().includes('three'));
  readonly rangeSelected = computed(() => this.selectedValue() === 'range');
  readonly dateRangeCompleted = computed(() => this.dateRange() !== null);
  readonly dateRangeChipInfo = computed(() => {
    const range = this.dateRange();
    if (!range) return '';
    // The chip names only months, although the points are filtered by day.
    const [start, end] = [range.startDate, range.endDate].map((day) => DateHelper.format(day, 'MMM YYYY'));
    return this.texts.get('component.common.month-range', { start, end });
  });

  initialise(detail: SavingEvolutionDetail | undefined): void {
    this.detail.set(detail);
    this.graphLazyModel.clear();
    // Must be emptied before a period is picked: `selectSmallestPeriod` stops as soon as there are
    // points, and those of the old history would stop it at its first try.
    this.graphModel.set([]);
    this.filterOptionSelected.set('');
    this.dateRange.set(null);
    if (detail) this.selectSmallestPeriod();
  }

  onUnitToggleChange(unit: DateUnit): void {
    this.onUnitChange(unit);
    const trace = SavingTraceBuilder.createSavingCompleteTrace(
      this.media.isAppMobile(),
      SavingTraceCode.SAVING_EVOLUTION_ACTION_DURATION_FILTER,
      { clicLabel: this.french.instant(periodLabel(unit)) },
    );
    this.bus.publish('ACTION', trace);
  }

  onDateChanged(range: DateRange | null | undefined): void {
    const detail = this.detail();
    const { startDate, endDate } = range ?? {};
    // A half-filled range changes nothing, so the chart keeps its points until both dates are
    // there.
    if (!detail || !startDate || !endDate) return;
    // Set even when no point lies between the dates, unlike a period without points, which leaves
    // the chart alone.
    this.graphModel.set(pointsBetween(detail, startDate, endDate));
    this.dateRange.set({ startDate, endDate });
  }

  /** The custom range stays the chosen period, over the points of one year. */
  removeRange(): void {
    this.traceOnWeb('reinitialiser affichage');
    this.dateRange.set(null);
    // The entry for 'one' exists once `initialise` has run with a history, because that period is
    // tried first.
    this.graphModel.set(this.graphLazyModel.get('one') ?? []);
  }

  onUpdateFilterOption({ value, displayName, disabled }: SavingEvolutionFilterOption): void {
    if (disabled) return;
    this.traceOnWeb(displayName);
    this.filterOptionSelected.set(value);
  }

  private selectSmallestPeriod(): void {
    // One year is preferred, then the periods from the shortest up. The second 'one' costs no new
    // filtering, since its points are already in the map.
    for (const unit of ['one', ...dateUnitList] as const) {
      this.onUnitChange(unit);
      if (this.graphModel().length) return;
    }
  }

  /** A period without points leaves the chart as it is. */
  private onUnitChange(unit: DateUnit): void {
    this.traceOnWeb(this.texts.get(periodLabel(unit)));
    const detail = this.detail();
    if (!detail) return;
    const points = this.graphLazyModel.get(unit) ?? pointsOfPeriod(detail, unit);
    this.graphLazyModel.set(unit, points);
    // 'range' has no points of its own, so the previous ones stay on the chart while the dates are
    // being chosen.
    if (points.length) this.graphModel.set(points);
    this.selectedValue.set(unit);
  }

  /**
   * Does nothing in the phone app; there, a change of period is still traced by
   * `onUnitToggleChange`.
   */
  private traceOnWeb(label: string): void {
    if (!this.media.isAppMobile()) this.bus.publish('ACTION', webChartTrace(label));
  }
}
