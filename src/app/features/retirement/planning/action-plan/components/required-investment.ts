/*
 * Turns the monthly amount that the simulation says is missing into a notice for the saver,
 * converted to the periodicity in use. When nothing is missing no alert is rendered, and the empty
 * host is hidden so that it takes no room in the layouts around it.
 */
import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { Decimal } from 'decimal.js';
import type { PaymentFrequency } from '@core/models/retirement-values';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { AmountContextUnitPipe } from '@design-system/formatters/amount-context-unit-pipe';
import { RetirementPlanningFacade } from '../../data/retirement-planning-facade';
import { NUMBER_OF_MONTHS_IN_A_YEAR } from '../../models/planned-payment';

/** What is still missing to reach the objective, if anything, as a payment of this periodicity. */
@Component({
  selector: 'app-required-investment',
  imports: [AlertComponent, AmountContextUnitPipe, TranslatePipe],
  host: { class: 'block empty:hidden' },
  template: `
    @if (amount() > 0) {
      <app-alert
        type="info"
        data-testid="required-investment"
        [text]="
          'page.retirement.planning.action-plan.simulation.future-investments.required-investment'
            | translate
              : {
                  amount: amount() | amountContextUnit,
                  periodicity: 'component.common.period-unit.periodicity.' + periodicity() | translate,
                }
        "
      />
    }
  `,
})
export class RequiredInvestment {
  /**
   * The default serves places that bind no periodicity, such as the list of planned payments.
   */
  readonly periodicity = input<PaymentFrequency>('MONTHLY');

  private readonly simulation = toSignal(inject(RetirementPlanningFacade).actionPlanSimulation$);

  /**
   * A missing 150 a month is shown as 150 x 12 = 1800 for YEARLY; other periodicities keep the
   * monthly figure. Decimal avoids binary rounding errors in the product. Without a simulation the
   * result is 0, which shows no alert.
   */
  protected readonly amount = computed(() => {
    const months = this.periodicity() === 'YEARLY' ? NUMBER_OF_MONTHS_IN_A_YEAR : 1;
    return Decimal.mul(this.simulation()?.requiredMonthlyInvestment ?? 0, months).toNumber();
  });
}
