/*
 * Draws segments side by side, each as wide as its ratio in percent, and checks their sum before
 * anything shows. When the sum exceeds the whole, the bar is left out and an error is logged
 * instead. The growing animation stays paused until `FirstSeen` marks the host as seen.
 */
import { Component, computed, effect, inject, input } from '@angular/core';
import { LoggerService } from '@core/logging/logger-service';
import { FirstSeen } from './first-seen';
import type { RepartitionBarItem } from './repartition-bar';

/** Floating-point shares can add up to a little more than the whole. */
const TOLERANCE = 1e-6;

/** How a whole splits, as a bar; what no segment covers stays white. Names and figures stand beside it. */
@Component({
  selector: 'app-horizontal-repartition-bar-component',
  hostDirectives: [FirstSeen],
  host: { class: 'block', 'aria-hidden': 'true' },
  template: `
    @if (fits()) {
      <div
        class="overflow-hidden rounded-md bg-white"
        [class]="withBorder() ? 'border border-solid border-grey-50' : ''"
      >
        <div class="bar animate-growing-bar-x flex origin-left" [class]="size() === 'sm' ? 'h-10' : 'h-14'">
          @for (item of repartitionBars(); track $index) {
            <div class="segment" [style.width.%]="item.ratio" [style.background-color]="item.bgColor"></div>
          }
        </div>
      </div>
    }
  `,
  styles: `
    :host(:not(.seen)) .bar {
      animation-play-state: paused;
    }
    .segment {
      flex: none;
      border-right: 2px solid var(--color-white);
    }
    .segment:last-child {
      border: 0;
    }
  `,
})
export class HorizontalRepartitionBarComponent {
  readonly repartitionBars = input<readonly RepartitionBarItem[]>([]);
  readonly size = input<'sm' | 'md'>('md');
  readonly withBorder = input(true);

  /**
   * Ratios of 60 and 40 fit, 60 and 41 don't. An empty list sums to 0 and fits, so it shows a bar
   * without segments.
   */
  protected readonly fits = computed(
    () => this.repartitionBars().reduce((sum, { ratio }) => sum + ratio, 0) <= 100 + TOLERANCE,
  );

  constructor() {
    const logger = inject(LoggerService);
    // Runs again only when `fits` changes its value, so a bar that stays too full through several
    // updates is logged once.
    effect(() => {
      if (!this.fits()) logger.error('RepartitionBarModel bad arguments sum ratio > 100');
    });
  }
}
