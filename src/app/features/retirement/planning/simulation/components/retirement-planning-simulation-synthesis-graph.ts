/*
 * Draws horizontal bars with monthly amounts for the last salary, the selected pension and the gap
 * between them. incomeBarsOf supplies the id, width and amount of each bar, and ROWS supplies its
 * label, tooltip and colour. The id joins the two, so the figures stay free of anything visual.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { Tooltip } from '@design-system/feedback/tooltip';
import { AmountContextUnitPipe } from '@design-system/formatters/amount-context-unit-pipe';
import { PeriodicPipe } from '@design-system/formatters/periodic-pipe';
import { RetirementPlanningFacade } from '../../data/retirement-planning-facade';
import { incomeBarsOf } from '../builders/pension-figures';

const TEXTS = 'page.retirement.planning';

/**
 * The keys have to match the ids that incomeBarsOf returns, because they are used for the lookup
 * in rows. A new kind of bar needs an entry here. The gap has a null tooltip, which is passed to
 * app-tooltip as it is.
 */
const ROWS = {
  'last-estimated-salary': {
    label: `${TEXTS}.estimation.situation.last-estimated-salary`,
    tooltip: `${TEXTS}.form.incomeTooltip`,
    color: '#2b6897',
  },
  'selected-pension': {
    label: `${TEXTS}.estimation.situation.estimated-retirement-pension`,
    tooltip: `${TEXTS}.form.incomeTooltip`,
    color: '#0098c7',
  },
  'income-delta': {
    label: `${TEXTS}.simulation-synthesis.situation.revenue-gap`,
    tooltip: null,
    color: '#f16b08',
  },
};

/** The last salary against the pension at the chosen age. */
@Component({
  selector: 'app-retirement-planning-simulation-synthesis-graph',
  imports: [AmountContextUnitPipe, PeriodicPipe, Tooltip, TranslatePipe],
  host: { class: 'block' },
  template: `
    <dl class="grid grid-cols-1 gap-3">
      @for (row of rows(); track row.id) {
        <div>
          <dt class="soft mb-1">{{ row.label | translate }} <app-tooltip [content]="row.tooltip" /></dt>
          <dd class="flex flex-wrap items-center gap-x-3" [attr.data-testid]="'bar-' + row.id">
            <span
              class="h-10 flex-none rounded-sm"
              [style.width.%]="row.ratio"
              [style.background-color]="row.color"
            ></span>
            <span class="grow font-bold max-md:text-right">{{
              row.amount | amountContextUnit | periodic: 'MONTHLY'
            }}</span>
          </dd>
        </div>
      }
    </dl>
  `,
})
export class RetirementPlanningSimulationSynthesisGraph {
  private readonly facade = inject(RetirementPlanningFacade);
  private readonly simulation = toSignal(this.facade.retirementSimulation$);
  private readonly selected = toSignal(this.facade.selectedPensionSimulation$);

  /**
   * Recomputed when the estimate or the chosen age changes. Either amount can be undefined, and
   * incomeBarsOf decides which bars result. A bar with the id 'income-delta' and the ratio 40
   * becomes an orange row, 40% wide, labelled as the revenue gap. ROWS is spread last, so a field
   * that it shared with the bar would win.
   */
  protected readonly rows = computed(() =>
    incomeBarsOf(this.simulation()?.estimatedLastMonthSalary, this.selected()?.pension.amount.value).map(
      (bar) => ({
        ...bar,
        ...ROWS[bar.id],
      }),
    ),
  );
}
