/*
 * Lays out a fund's performances as a wrapping list of cards, each with a label and a percentage
 * that is coloured and marked by its sign. The list component asks `flexSize` for the width of an
 * entry and passes the entry on to the card component, which formats it. The layout depends on the
 * number of entries and on whether the screen is a mobile one.
 */
import { Component, inject, input } from '@angular/core';
import { MediaProvider } from '@core/context/media-provider';
import { ContextUnit } from '@core/models/context-unit';
import { GainOrLossClass } from '@design-system/directives/gain-or-loss-class';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Icon } from '@design-system/text/icon';
import { TranslatePipe } from '@ngx-translate/core';
import type { FundDetailPerformance } from '../models/fund-detail';

/**
 * The one count whose last card is not full width on desktop: 6 cards at 32 make two even rows of
 * three.
 */
const ALL_PERIODS = 6;

@Component({
  selector: 'app-fund-detail-assets-perf',
  imports: [ContextUnitPipe, GainOrLossClass, Icon],
  host: {
    class:
      'flex flex-wrap items-center justify-between gap-x-3 rounded-lg bg-white shadow-xs px-[16px] py-2.5',
  },
  template: `
    @let value = performance().percentagePerformance;
    <p class="soft min-w-0 flex-[1_1_9rem] text-sm">{{ performance().label }}</p>
    <p class="amount flex items-center gap-1 text-lg" [appGainOrLossClass]="value">
      @if (value > 0) {
        <app-icon name="call_made" size="sm" />
        +
      } @else {
        <app-icon class="-scale-x-100" name="call_received" size="sm" />
      }
      {{ value | contextUnit: percent }}
    </p>
  `,
})
export class FundDetailAssetsPerf {
  readonly performance = input.required<FundDetailPerformance>();

  protected readonly percent = ContextUnit.PERCENT;
}

@Component({
  selector: 'app-fund-detail-assets-perfs',
  imports: [FundDetailAssetsPerf, TranslatePipe],
  host: { class: 'block' },
  template: `
    <ul class="flex flex-wrap gap-[10px]">
      @for (performance of performances(); track $index) {
        <li class="min-w-[min(8rem,100%)] grow" [style.flex-basis.%]="flexSize($index)">
          <app-fund-detail-assets-perf class="h-full" [performance]="performance" />
        </li>
      }
    </ul>
    <p class="soft mt-3 text-xs">{{ 'component.fund.perf-notes' | translate }}</p>
  `,
})
export class FundDetailAssetsPerfs {
  readonly performances = input.required<readonly FundDetailPerformance[]>();

  private readonly media = inject(MediaProvider);

  /** In percent of a row, before an entry grows into what its row leaves free. */
  protected flexSize(index: number): number {
    const count = this.performances().length;
    const isLast = index === count - 1;
    // Pairs of cards take 48 rather than 50 to leave room for the gap. Six entries give rows of 1,
    // 2, 2 and 1, as the first and the last take 100; five give 2, 2 and 1.
    if (this.media.isMobile()) return isLast || (index === 0 && count === ALL_PERIODS) ? 100 : 48;
    // Three cards at 32 share a row. With four entries, the last takes 100 and sits alone below
    // the other three.
    return isLast && count !== ALL_PERIODS ? 100 : 32;
  }
}
