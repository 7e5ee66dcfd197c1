/*
 * Draws a career as two rows of SVG bars above a line of years. A computed graph turns the periods
 * into bars and ticks placed in percent, so they follow the width of the chart without being
 * measured. The highlighted index is compared with the series of each bar, and null leaves them
 * all opaque. Outside the phone app, pointing at a bar or focusing it stores a position and the
 * periods to explain in one signal, from which the vertical line and the tooltip are drawn;
 * leaving or blurring the bar empties it.
 */
import { Component, computed, ElementRef, inject, input, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { MediaProvider } from '@core/context/media-provider';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import type { CareerPeriodVM } from '../../models/retirement-plan';
import { buildCareerGraph, type CareerBar, GRAPH_TEXTS, periodsAround } from '../builders/career-graph';
import { CareerPeriodSummary } from './career-period-summary';

/** In pixels. */
const TOOLTIP = { width: 240, gapRight: 50, gapLeft: 40 };

/** The periods of a career along the years, one row per sector. Outside the phone app a bar explains itself. */
@Component({
  selector: 'app-career-chart',
  imports: [CareerPeriodSummary, LocalDateFormatPipe, TranslatePipe],
  host: { class: 'tq5-component-career-history-graph relative block' },
  template: `
    @if (graph(); as graph) {
      @for (row of graph.rows; track $index) {
        @let sector = '${GRAPH_TEXTS}.sector.' + ($first ? 'private' : 'public') | translate;
        <p class="mb-1 text-sm font-semibold" [class.mt-4]="!$first">{{ sector }}</p>
        <svg class="block h-[22px] w-full overflow-visible bg-grey-A200" [attr.aria-hidden]="!isTracked">
          @for (bar of row; track $index) {
            @let period = isTracked ? bar.period : undefined;
            <rect
              height="100%"
              [attr.x]="bar.x + '%'"
              [attr.width]="bar.width + '%'"
              [attr.fill]="bar.color"
              [attr.opacity]="(highlighted() ?? bar.series) === bar.series ? 1 : 0.2"
              [attr.role]="period && 'img'"
              [attr.tabindex]="period && 0"
              [attr.aria-label]="
                period &&
                sector +
                  ', ' +
                  (period.startDate | localDateFormat) +
                  ' – ' +
                  (period.endDate | localDateFormat)
              "
              [class.pointer-events-none]="!period"
              (pointermove)="point(bar, $event)"
              (focus)="point(bar)"
              (pointerleave)="pointed.set(null)"
              (blur)="pointed.set(null)"
            />
          }
        </svg>
      }
      <div class="soft relative mt-2 h-5 text-sm">
        @for (tick of graph.ticks; track $index) {
          <span
            class="absolute"
            [style.left.%]="tick.x"
            [style.translate]="$first ? null : $last ? '-100%' : '-50%'"
            >{{ tick.year }}</span
          >
        }
      </div>
      @if (pointed(); as pointed) {
        <div
          class="pointer-events-none absolute inset-y-0 w-0.5 bg-secondary-600"
          [style.left.px]="pointed.x"
        ></div>
        <div
          class="pointer-events-none absolute inset-y-0 z-10 flex items-center-safe"
          [style.left.px]="pointed.left"
        >
          <div
            role="status"
            class="tq5-component-career-history-graph-tooltip-content tq5-theme-layer-sm p-3 text-sm"
            [style.width.px]="tooltipWidth"
          >
            @for (period of pointed.periods; track period) {
              <app-career-period-summary [period]="period" [padsCents]="true" />
              @if (!$last) {
                <hr class="tq5-component-career-graph-tooltip-divider divider" />
              }
            }
          </div>
        </div>
      }
    }
  `,
  styles: `
    rect:focus-visible {
      outline: 2px solid var(--color-primary-700);
      border-radius: 3px;
    }
  `,
})
export class CareerChart {
  /** With their fillers. */
  readonly periods = input.required<readonly CareerPeriodVM[]>();
  /** The entry of the legend whose bars stand out. */
  readonly highlighted = input<number | null>(null);

  private readonly media = inject(MediaProvider);
  /**
   * The host is positioned `relative`, so pixels counted from its left edge are also the
   * coordinates of the line and the tooltip inside it.
   */
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  protected readonly tooltipWidth = TOOLTIP.width;
  /**
   * Read once, at creation. When false, the bars get no role, label or tab stop and ignore the
   * pointer, and the rows are hidden from assistive technology.
   */
  protected readonly isTracked = !this.media.isAppMobile();
  /**
   * A mobile screen gets two ticks, the start and the end; a wider one gets six.
   */
  protected readonly graph = computed(() => buildCareerGraph(this.periods(), !this.media.isMobile()));
  protected readonly pointed = signal<{ x: number; left: number; periods: CareerPeriodVM[] } | null>(null);

  /** Without a pointer, at the middle of the bar. */
  protected point(bar: CareerBar, pointer?: PointerEvent): void {
    // A filler has no period to explain.
    if (!bar.period) return;
    const { left, width } = this.host.getBoundingClientRect();
    // A pointer gives pixels of the window, a bar gives percent: one at 50 with a width of 25 in a
    // chart of 800 pixels is pointed at 62.5%, which is 500.
    const x = pointer ? pointer.clientX - left : ((bar.x + bar.width / 2) * width) / 100;
    this.pointed.set({
      x,
      left: this.tooltipLeft(x, width),
      periods: periodsAround(this.periods(), bar.period),
    });
  }

  /**
   * Puts the tooltip to the right of the pointed place if there is room, otherwise to its left.
   */
  private tooltipLeft(x: number, chartWidth: number): number {
    // Centred whatever the place: 60 pixels from the left in a chart of 360. The vertical line
    // still marks the place itself.
    if (this.media.isMobile()) return (chartWidth - TOOLTIP.width) / 2;
    const room = TOOLTIP.width + TOOLTIP.gapLeft;
    // In a chart of 800 pixels, 500 + 280 is below 800 and the tooltip starts at 550. At 520 the
    // sum is no longer below, so it starts at 240 and ends at 480, 40 before the line.
    return x + room < chartWidth ? x + TOOLTIP.gapRight : x - room;
  }
}
