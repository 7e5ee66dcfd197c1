/*
 * Shows two amounts as a round tank whose liquid height is a percentage computed in `fill`. The
 * first entry of `datas` colours the background and the second the liquid, while the level depends
 * only on which amount is smaller. `FirstSeen` adds the class that starts the paused rise, so
 * until then the liquid stays scaled to nothing. The same percentage is printed in the middle
 * unless the model turns it off.
 */
import { Component, computed, input } from '@angular/core';
import { ContextUnit } from '@core/models/context-unit';
import { ExternalLinks } from '@design-system/directives/external-links';
import { ContextNumberPipe } from '@design-system/formatters/context-number-pipe';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import type { DonutModel } from './donut-model';
import { FirstSeen } from './first-seen';

/** A circle that the smaller of two amounts fills as far as it reaches into the larger one. */
@Component({
  selector: 'app-donut-tank',
  imports: [ContextNumberPipe, ContextUnitPipe, ExternalLinks],
  hostDirectives: [FirstSeen],
  host: {
    '[style.width.rem]': 'diameter() / 16',
    '[style.background-color]': 'donut().datas[0]?.color',
  },
  template: `
    <div class="liquid" [style.height.%]="fill()" [style.background-color]="donut().datas[1]?.color"></div>
    <div class="tq5-donuts-labels">
      @if (donut().middleAmount !== undefined) {
        <h3 class="tq5-component-heading m-0">{{ donut().middleAmount | contextNumber: '1.2-2' }}</h3>
      }
      @if (donut().showMiddleLibelle && donut().middleLibelle) {
        <p class="tq5-theme-p3" [appExternalLinks]="donut().middleLibelle"></p>
      }
      @if (donut().showMiddlePercent ?? true) {
        <p class="amount-lg" [style.color]="donut().middlePercentColor ?? 'white'">
          {{ fill() | contextUnit: percent }}
        </p>
      }
    </div>
  `,
  styles: `
    :host {
      position: relative;
      display: block;
      flex: none;
      aspect-ratio: 1;
      max-width: 100%;
      overflow: hidden;
      border-radius: 50%;
    }
    .liquid {
      position: absolute;
      inset: auto 0 0;
      transform-origin: bottom;
      animation: rise var(--app-time-grow) var(--app-ease) backwards paused;
    }
    :host(.seen) .liquid {
      animation-play-state: running;
    }
    @keyframes rise {
      from {
        scale: 1 0;
      }
    }
    .tq5-donuts-labels {
      position: relative;
      display: grid;
      height: 100%;
      align-content: center;
      justify-items: center;
    }
  `,
})
export class DonutTank {
  readonly donut = input.required<DonutModel>();
  /** In pixels at the usual text size. */
  readonly diameter = input.required<number>();

  /**
   * Held as a field because the template can reach members of the class but not imported
   * constants.
   */
  protected readonly percent = ContextUnit.PERCENT;
  protected readonly fill = computed(() => {
    // Only the first two entries count. A missing entry and a missing or null amount are both
    // taken as 0.
    const [a = 0, b = 0] = this.donut().datas.map(({ amount }) => amount ?? 0);
    const larger = Math.max(a, b);
    // Amounts of 30 and 120 fill 25 percent, in either order. A negative smaller amount counts as
    // 0, and when neither amount is above 0 the tank is empty, which also avoids dividing by zero.
    return larger > 0 ? (Math.max(Math.min(a, b), 0) / larger) * 100 : 0;
  });
}
