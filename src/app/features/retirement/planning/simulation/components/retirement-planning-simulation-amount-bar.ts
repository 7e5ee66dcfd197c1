/*
 * Draws one pension as a horizontal bar with a coloured segment per plan. The parent hands in the
 * pension, while the maximum that sets the scale comes from the facade, so bars for different ages
 * can be compared. pensionBarOf turns both into the percentages that the template uses as widths.
 */
import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { AmountContextUnitPipe } from '@design-system/formatters/amount-context-unit-pipe';
import { RetirementPlanningFacade } from '../../data/retirement-planning-facade';
import type { PensionSimulationVM } from '../../models/retirement-plan';
import { pensionBarOf } from '../builders/pension-figures';

/** A pension against the largest one of the estimate, split by plan. */
@Component({
  selector: 'app-retirement-planning-simulation-amount-bar',
  imports: [AmountContextUnitPipe, TranslatePipe],
  host: { class: 'block' },
  template: `
    @if (bar().globalRatio > 0) {
      <div class="flex min-w-fit gap-0.5 overflow-hidden rounded-sm" [style.width.%]="bar().globalRatio">
        @for (segment of bar().segments; track segment.plan) {
          <!-- White would not be readable on the lighter blue. -->
          <p
            class="amount relative min-w-fit px-[8px] py-2 text-center text-[min(0.875rem,5vw)] font-semibold"
            [class]="segment.plan === 'basicPlan' ? 'text-white' : 'text-grey-900'"
            [style.width.%]="segment.ratio"
            [style.background-color]="segment.color"
          >
            <span class="sr-only">{{
              'page.retirement.planning.estimation.simulation.' + segment.legend | translate
            }}</span>
            {{ segment.amount | amountContextUnit }}
          </p>
        }
      </div>
    }
  `,
})
export class RetirementPlanningSimulationAmountBar {
  readonly simulation = input.required<PensionSimulationVM>();

  /**
   * Has no value until the facade emits an estimate; the maximum is then passed on as undefined.
   */
  private readonly estimate = toSignal(inject(RetirementPlanningFacade).retirementSimulation$);
  /**
   * Segment widths are relative to the bar, not to the full line: with a globalRatio of 50, a
   * segment ratio of 80 covers 40% of the line. A segment still grows to fit its amount, so very
   * small ones look wider than their share. At a globalRatio of 0 nothing is drawn.
   */
  protected readonly bar = computed(() =>
    pensionBarOf(this.simulation().pension, this.estimate()?.maxPensionAmount),
  );
}
