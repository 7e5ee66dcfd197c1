import { NgTemplateOutlet } from '@angular/common';
import {
  afterRenderEffect,
  Component,
  computed,
  type ElementRef,
  inject,
  input,
  linkedSignal,
  output,
  signal,
  type TemplateRef,
  viewChild,
} from '@angular/core';
import { ContextUnit } from '@core/models/context-unit';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { TranslatePipe } from '@ngx-translate/core';
import { scaleLinear } from 'd3-scale';
import { clamp, minBy } from 'es-toolkit';
import { layersOf, nearestIndex, pathsOf, valueRange } from './area-geometry';
import { type ChartAxis, fitTicks, numberAxis, timeAxis } from './chart-axis';
import type { ChartMark, ChartSeries, Interval } from './chart-data';
import { ChartLegend } from './chart-legend';
import { type ChartReading, ChartTable } from './chart-table';
import { PlotGestures, type PlotPoint } from './plot-gestures';

/** In pixels: a mark is selected by a tap this close to it, or by a tap on a point of the curve that it covers. */
const TAP_REACH = 22;
const MARK_RADIUS = 7.5;
/** Of an axis label, in rem. */
const CHARACTER_WIDTH = 0.42;

let charts = 0;

/**
 * One curve, or several stacked, over a common horizontal axis. Without further inputs it draws euros over dates.
 *
 * To keyboards and screen readers the plot is a slider over the positions: arrows move by one, Page Up and Page Down
 * by a tenth or to the next mark, Enter selects a mark, "+" and "-" zoom.
 */
@Component({
  selector: 'app-area-chart',
  imports: [ChartLegend, ChartTable, NgTemplateOutlet, PlotGestures, TranslatePipe],
  templateUrl: './area-chart.html',
  styleUrl: './area-chart.css',
})
export class AreaChart<T = unknown> {
  private readonly unit = inject(ContextUnitPipe);

  /** What the chart shows, for screen readers; a translation key. */
  readonly label = input.required<string>();
  /** Along the horizontal axis, ascending. */
  readonly positions = input.required<readonly number[]>();
  /** Several get a legend; projected content stands above it. */
  readonly series = input.required<readonly ChartSeries[]>();
  readonly stacked = input(false);
  readonly xAxis = input<ChartAxis>(timeAxis());
  readonly yAxis = input<ChartAxis>(
    numberAxis({
      format: (value) => this.unit.transform(value),
      // Whole numbers would label every tick between 10.2 and 10.4 alike.
      formatTick: (value, all) =>
        this.unit.transform(value, all.every(Number.isInteger) ? ContextUnit.INTEGER : null),
    }),
  );
  /** The ends of the vertical axis; those of the values when not given. */
  readonly yRange = input<Interval>();
  readonly marks = input<readonly ChartMark<T>[]>([]);
  /** The tooltip of a marked point, given its mark. */
  readonly markTooltip = input<TemplateRef<{ $implicit: ChartMark<T> }>>();
  /** Off, the plot is a picture: no tooltip, no focus, no selection, no zoom. */
  readonly interactive = input(true);
  readonly showTooltip = input(true);
  readonly zoomable = input(false);
  /** Offers the figures as a table. Off only where the chart leads to a page that has them. */
  readonly showTable = input(true);
  /** Of the plot, in pixels at the usual text size. */
  readonly height = input(180);
  readonly markSelected = output<ChartMark<T>>();

  protected readonly id = `app-area-chart-${charts++}`;
  protected readonly isTableOpen = signal(false);
  protected readonly hiddenSeries = linkedSignal({
    source: this.series,
    computation: (): readonly ChartSeries[] => [],
  });
  private readonly layers = computed(() => {
    const shown = this.series().filter((one) => !this.hiddenSeries().includes(one));
    return layersOf(shown, this.stacked());
  });

  private readonly allIndexes = computed((): Interval => [0, this.positions().length - 1]);
  /** The indexes in view. New positions end a zoom. */
  protected readonly view = linkedSignal(() => this.allIndexes());
  protected readonly isZoomed = computed(() => this.view()[1] - this.view()[0] < this.allIndexes()[1]);
  /** The index under the pointer or the keyboard's cursor. */
  protected readonly active = linkedSignal({
    source: this.positions,
    computation: (): number | null => null,
  });

  private readonly xDomain = computed(() => this.view().map((index) => this.positions()[index] ?? 0));
  private readonly yDomain = computed(() => this.yRange() ?? valueRange(this.layers()));
  private readonly x = computed(() =>
    scaleLinear(this.xDomain(), this.xAxis().reversed ? [100, 0] : [0, 100]),
  );
  private readonly y = computed(() => scaleLinear(this.yDomain(), [100, 0]));
  private xAtZoomStart = scaleLinear();

  private readonly plot = viewChild<ElementRef<HTMLElement>>('plot');
  /** How many characters of a label fit along the plot. */
  private readonly room = signal(50);
  protected readonly xTicks = computed(() => {
    const [min = 0, max = 0] = this.xDomain();
    const ticks = this.xAxis().ticks(min, max, clamp(Math.floor(this.room() / 10), 3, 8));
    return fitTicks(ticks, this.room()).map(({ value, label }) => ({ label, at: this.x()(value) }));
  });
  protected readonly yTicks = computed(() =>
    this.yAxis()
      .ticks(...this.yDomain(), 4)
      .map(({ value, label }) => ({ label, at: this.y()(value) })),
  );
  protected readonly shapes = computed(() =>
    this.layers().map((layer) => ({
      color: layer.series.color,
      ...pathsOf(layer, this.view(), (index) => this.xOf(index), this.y()),
    })),
  );
  protected readonly marksInView = computed(() => {
    const [first, last] = this.view();
    return this.marks().filter(({ index }) => index >= first && index <= last);
  });
  protected readonly markPoints = computed(() =>
    this.marksInView().flatMap((mark) => {
      const point = this.pointAt(mark.index);
      return point ? [{ ...point, mark }] : [];
    }),
  );
  /** A single curve that is no stack has a dot: on the active point, or else on its last. */
  protected readonly dot = computed(() =>
    this.series().length === 1 && !this.stacked() ? this.pointAt(this.active() ?? this.view()[1]) : undefined,
  );

  protected readonly read = (index: number): ChartReading<T> => ({
    position: this.xAxis().format(this.positions()[index] ?? 0),
    values: this.layers().map(({ series: { name, values } }) => {
      const value = values[index];
      return { name, text: typeof value === 'number' ? this.yAxis().format(value) : '–' };
    }),
    mark: this.marks().find((mark) => mark.index === index),
  });
  protected readonly tooltip = computed(() => {
    const index = this.active();
    return index === null ? undefined : { ...this.read(index), x: this.xOf(index) };
  });

  constructor() {
    afterRenderEffect((onCleanup) => {
      const plot = this.plot()?.nativeElement;
      // Test DOMs have no layout to observe.
      if (!plot || typeof ResizeObserver === 'undefined') return;
      const observer = new ResizeObserver(() => {
        const rem = parseFloat(getComputedStyle(document.documentElement).fontSize);
        if (plot.clientWidth) this.room.set(plot.clientWidth / (rem * CHARACTER_WIDTH));
      });
      observer.observe(plot);
      onCleanup(() => observer.disconnect());
    });
  }

  protected describe(index: number): string {
    const { position, values, mark } = this.read(index);
    const texts = values.map(({ name, text }) => (values.length > 1 ? `${name} ${text}` : text));
    return [position, ...texts, mark?.label].filter(Boolean).join(', ');
  }

  protected point(point: PlotPoint | null): void {
    this.active.set(point && (this.markNear(point, TAP_REACH)?.index ?? this.indexAt(point)));
  }

  protected tap(point: PlotPoint): void {
    const onCurve = this.pointAt(this.indexAt(point));
    const mark = this.markNear(point, TAP_REACH) ?? (onCurve && this.markNear(onCurve, MARK_RADIUS));
    if (mark) this.markSelected.emit(mark);
  }

  protected startZoom(): void {
    this.xAtZoomStart = this.x();
  }

  protected zoom(part: Interval): void {
    const ends = part.map((percent) => nearestIndex(this.positions(), this.xAtZoomStart.invert(percent)));
    this.active.set(null);
    this.show(Math.min(...ends), Math.max(...ends));
  }

  protected resetZoom(): void {
    this.view.set(this.allIndexes());
    // The pressed button goes away, and would take the focus with it.
    this.plot()?.nativeElement.querySelector<HTMLElement>('[role=slider]')?.focus();
  }

  protected press(event: KeyboardEvent): void {
    if (event.ctrlKey || event.metaKey || event.altKey) return;
    const [first, last] = this.view();
    const index = this.active() ?? last;
    const right = this.xAxis().reversed ? -1 : 1;
    const page = Math.ceil((last - first) / 10);
    const marked = this.marksInView().map((mark) => mark.index);
    const moveTo = (target: number) => () => this.active.set(clamp(target, first, last));
    const zoomBy = (ratio: number) => () => {
      if (this.zoomable()) this.show(index - (index - first) * ratio, index + (last - index) * ratio);
    };
    const select = (): void => {
      const { mark } = this.read(index);
      if (mark) this.markSelected.emit(mark);
    };
    const actions: Record<string, () => void> = {
      ArrowRight: moveTo(index + right),
      ArrowLeft: moveTo(index - right),
      ArrowUp: moveTo(index + 1),
      ArrowDown: moveTo(index - 1),
      PageUp: moveTo(Math.min(index + page, ...marked.filter((other) => other > index))),
      PageDown: moveTo(Math.max(index - page, ...marked.filter((other) => other < index))),
      Home: moveTo(first),
      End: moveTo(last),
      '+': zoomBy(0.5),
      '-': zoomBy(2),
      Enter: select,
      ' ': select,
    };
    const action = actions[event.key];
    if (!action) return;
    event.preventDefault();
    action();
  }

  /** Keeps at least two points in view. */
  private show(from: number, to: number): void {
    const first = Math.max(Math.floor(from), 0);
    const last = Math.min(Math.ceil(to), this.allIndexes()[1]);
    if (last > first) this.view.set([first, last]);
  }

  private xOf(index: number): number {
    return this.x()(this.positions()[index] ?? 0);
  }

  private indexAt({ x }: PlotPoint): number {
    return clamp(nearestIndex(this.positions(), this.x().invert(x)), ...this.view());
  }

  private pointAt(index: number): PlotPoint | undefined {
    const value = this.layers()[0]?.top[index];
    return typeof value === 'number' ? { x: this.xOf(index), y: this.y()(value) } : undefined;
  }

  private markNear(point: PlotPoint, pixels: number): ChartMark<T> | undefined {
    const { clientWidth = 0, clientHeight = 0 } = this.plot()?.nativeElement ?? {};
    const distance = ({ x, y }: PlotPoint): number =>
      Math.hypot((x - point.x) * clientWidth, (y - point.y) * clientHeight) / 100;
    const nearest = minBy(this.markPoints(), distance);
    return nearest && distance(nearest) < pixels ? nearest.mark : undefined;
  }
}
