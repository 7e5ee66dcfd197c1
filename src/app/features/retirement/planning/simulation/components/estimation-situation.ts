/*
 * Shows the saver's dates, earned quarters and last salary, then the pension at the legal age and
 * at the full rate age. The data comes from two sides: the parent passes the simulation, while the
 * saver and the career history are read from the facade. The monthly salary is the one estimated
 * by the simulation, not the one that the saver entered.
 */
import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { Tooltip } from '@design-system/feedback/tooltip';
import { AmountContextUnitPipe } from '@design-system/formatters/amount-context-unit-pipe';
import { CountKeyPipe } from '@design-system/formatters/count-key-pipe';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { PeriodicPipe } from '@design-system/formatters/periodic-pipe';
import { YearsAndMonthsPipe } from '@design-system/formatters/years-and-months-pipe';
import { RetirementPlanningFacade } from '../../data/retirement-planning-facade';
import type { RetirementSimulationVM } from '../../models/retirement-plan';
import { simulationAt } from '../builders/pension-figures';

/**
 * Put into the template string when the component is defined, so it must stay a constant that the
 * Angular compiler can resolve.
 */
const TEXTS = 'page.retirement.planning.estimation.situation';
/**
 * Belongs to the texts of the form page, so a change to that text shows here too, beside the
 * salary and both pensions.
 */
const INCOME_TOOLTIP = 'page.retirement.planning.form.incomeTooltip';

/** What the estimate rests on, and the pension at the two reference ages. */
@Component({
  selector: 'app-estimation-situation',
  imports: [
    AmountContextUnitPipe,
    CountKeyPipe,
    LocalDateFormatPipe,
    PeriodicPipe,
    Tooltip,
    TranslatePipe,
    YearsAndMonthsPipe,
  ],
  host: { class: 'grid grid-cols-1 gap-x-8 md:grid-cols-2' },
  template: `
    @let quarters = careerHistory()?.earnedQuarters ?? 0;
    <dl class="rows max-md:mb-1.25">
      <div>
        <dt>{{ '${TEXTS}.birth-date' | translate }}</dt>
        <dd>{{ saver()?.birthDate | localDateFormat }}</dd>
      </div>
      <div>
        <dt>{{ '${TEXTS}.career-start-date' | translate }}</dt>
        <dd>{{ saver()?.careerStartDate | localDateFormat }}</dd>
      </div>
    </dl>
    <dl class="rows">
      <div>
        <dt>{{ '${TEXTS}.validate-quarters' | translate }}</dt>
        <dd>
          {{ 'page.retirement.planning.common.quarters' | countKey: quarters | translate: { quarters } }}
        </dd>
      </div>
      <div>
        <dt>
          {{ '${TEXTS}.last-estimated-salary' | translate }} <app-tooltip content="${INCOME_TOOLTIP}" />
        </dt>
        <dd data-testid="last-salary">
          {{ simulation().estimatedLastMonthSalary | amountContextUnit | periodic: 'MONTHLY' }}
        </dd>
      </div>
    </dl>
    <hr class="divider col-span-full mt-4 mb-0" />
    @for (reference of references(); track reference.label) {
      <dl class="rows mt-4 border-l-4 border-primary-600 pl-3">
        <div>
          <dt>{{ reference.label | translate }}</dt>
          <dd>{{ reference.age | yearsAndMonths }}</dd>
        </div>
        <div>
          <dt>
            {{ '${TEXTS}.estimated-retirement-pension' | translate }}
            <app-tooltip content="${INCOME_TOOLTIP}" />
          </dt>
          <dd class="amount">{{ reference.amount | amountContextUnit }}</dd>
        </div>
      </dl>
    }
  `,
})
export class EstimationSituation {
  readonly simulation = input.required<RetirementSimulationVM>();

  /**
   * Must come before the two signals below, because field initializers run in order and both read
   * it.
   */
  private readonly facade = inject(RetirementPlanningFacade);
  /**
   * Undefined until the stream first emits, hence the optional reads in the template and the 0
   * quarters shown meanwhile.
   */
  protected readonly saver = toSignal(this.facade.saver$);
  protected readonly careerHistory = toSignal(this.facade.careerHistory$);
  /**
   * Takes each amount from the entry whose age is exactly the reference age. With a legal age of
   * 64 and an entry for 64 that pays 1500, the amount is 1500; without such an entry it is
   * undefined and the row still appears. The labels must differ, since the template tracks the
   * rows by them.
   */
  protected readonly references = computed(() => {
    const simulation = this.simulation();
    return [
      { label: `${TEXTS}.leaving-to-legal-age`, age: simulation.legalRetirementAge },
      { label: `${TEXTS}.leaving-to-full-rate-age`, age: simulation.fullRateRetirementAge },
    ].map((reference) => ({
      ...reference,
      amount: simulationAt(simulation, reference.age)?.pension.amount.value,
    }));
  });
}
