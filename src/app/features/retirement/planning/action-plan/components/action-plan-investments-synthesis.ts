/*
 * Sums up in read-only form what goes into the plan: a card for the savings and an expandable card
 * for the planned payments. The payments are filtered once, and both the rows and the yearly total
 * are built from that one list, so they cannot disagree about which payments count. A card without
 * an amount to show is left out. With both gone the host holds nothing but Angular's comment
 * nodes, which the CSS :empty selector ignores, so the host is hidden and leaves no gap.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { Card } from '@design-system/cards/card';
import { AmountContextUnitPipe } from '@design-system/formatters/amount-context-unit-pipe';
import { PeriodicPipe } from '@design-system/formatters/periodic-pipe';
import { ExpansionCard } from '@design-system/navigation-cards/expansion-card';
import { ActionPlanFactory } from '../../builders/action-plan-factory';
import { RetirementPlanningFacade } from '../../data/retirement-planning-facade';
import { hasPositiveAmount, paymentsOf } from '../../models/planned-payment';

const TEXTS = 'page.retirement.planning.action-plan.simulation';

/** What the employee puts into the plan: their savings at their projected value, and the planned payments. */
@Component({
  selector: 'app-action-plan-investments-synthesis',
  imports: [AmountContextUnitPipe, Card, ExpansionCard, PeriodicPipe, TranslatePipe],
  host: { class: 'grid grid-cols-1 gap-3 empty:hidden' },
  template: `
    @if (simulation()?.savingAmount; as savingAmount) {
      <app-card data-testid="current-savings">
        <div class="card-text">
          <p class="font-semibold">{{ '${TEXTS}.invest-current-savings.title' | translate }}</p>
          <p>
            <span class="amount text-purple-600">{{ savingAmount | amountContextUnit }}</span>
            {{ 'page.retirement.planning.action-plan.progress-bar.at-retirement' | translate }}
          </p>
        </div>
      </app-card>
    }
    @if (yearlyTotal(); as total) {
      <app-expansion-card data-testid="planned-payments">
        <div app-expansion-card-header class="max-md:py-2">
          <p class="font-semibold">{{ '${TEXTS}.future-investments.title' | translate }}</p>
          <p class="font-semibold text-purple-600">{{ total | amountContextUnit | periodic: 'YEARLY' }}</p>
        </div>
        <dl class="rows">
          @for (payment of payments(); track payment.id) {
            <div>
              <dt>{{ '${TEXTS}.future-investments.payment.' + payment.type | translate }}</dt>
              <dd>
                {{ payment.amount.value | amountContextUnit | periodic: payment.periodicity }}
                @if (payment.periodicity !== 'YEARLY') {
                  <span class="soft tq5-theme-p2 block font-normal">
                    {{ 'component.common.or-also' | translate }}
                    {{ factory.getYearlyAmount(payment) | amountContextUnit | periodic: 'YEARLY' }}
                  </span>
                }
              </dd>
            </div>
          }
        </dl>
      </app-expansion-card>
    }
  `,
})
export class ActionPlanInvestmentsSynthesis {
  private readonly facade = inject(RetirementPlanningFacade);
  private readonly plan = toSignal(this.facade.actionPlan$);

  /**
   * Not private, because the template also asks it for the yearly equivalent of each row that is
   * not already paid yearly.
   */
  protected readonly factory = inject(ActionPlanFactory);
  /**
   * The savings card tests savingAmount for truthiness, so an amount of 0 hides it just as a
   * missing simulation does.
   */
  protected readonly simulation = toSignal(this.facade.actionPlanSimulation$);
  /**
   * A payment that has just been added has no amount until its form is filled in, and the filter
   * keeps such payments out of the list. The plan may still be undefined here, and paymentsOf is
   * given it as it is.
   */
  protected readonly payments = computed(() => paymentsOf(this.plan()).filter(hasPositiveAmount));
  /**
   * The template labels this sum as yearly. A total of 0 is falsy, so the whole card disappears
   * instead of showing an empty list.
   */
  protected readonly yearlyTotal = computed(() => this.factory.calculateSumAmount(this.payments()));
}
