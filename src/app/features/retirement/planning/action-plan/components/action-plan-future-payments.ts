/*
 * Shows the planned payments of the action plan as two groups of tiles, and under each group a
 * button for as long as a further payment of that kind can be planned. The facade's streams are
 * read as signals, and the lists and the buttons are derived from them, so they follow the plan
 * without local copies. A tap on a tile and a successful add both end in the same output, and the
 * parent decides how the payment is edited. A new payment is first stored through the facade and
 * marked as not yet valid, then handed over.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { map } from 'rxjs';
import type { PaymentFrequency, PlannedPaymentType } from '@core/models/retirement-values';
import { PageStack } from '@core/navigation/page-stack';
import { Button } from '@design-system/buttons/button';
import { AmountContextUnitPipe } from '@design-system/formatters/amount-context-unit-pipe';
import { PeriodicPipe } from '@design-system/formatters/periodic-pipe';
import { NavigationCard } from '@design-system/navigation-cards/navigation-card';
import { RetirementPlanningFacade } from '../../data/retirement-planning-facade';
import {
  freeCompanyTypes,
  freePeriodicities,
  isCompanyPayment,
  isVoluntaryPayment,
  paymentsOf,
} from '../../models/planned-payment';
import { NO_ID, type PlannedPaymentVM } from '../../models/retirement-plan';
import { RequiredInvestment } from './required-investment';

/**
 * Angular has to resolve the template at build time, so this prefix must stay a constant string
 * that can be read statically.
 */
const TEXTS = 'page.retirement.planning.action-plan.simulation.future-investments';

/** The planned payments, those through the employer and the saver's own, and the buttons that add one. */
@Component({
  selector: 'app-action-plan-future-payments',
  imports: [
    AmountContextUnitPipe,
    Button,
    NavigationCard,
    NgTemplateOutlet,
    PeriodicPipe,
    RequiredInvestment,
    TranslatePipe,
  ],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    <div class="mx-1">
      <div class="mb-2 flex flex-wrap items-baseline justify-between gap-x-4">
        <h2 class="tq5-component-heading m-0">{{ '${TEXTS}.title' | translate }}</h2>
        @if (simulation(); as simulation) {
          <p class="max-md:hidden">
            <span class="amount">{{
              simulation.plannedPaymentsAmount | amountContextUnit | periodic: 'YEARLY'
            }}</span>
            {{ 'component.common.or-also' | translate }}
            <span class="amount">{{
              simulation.plannedPaymentsProjectedValorisation | amountContextUnit
            }}</span>
            {{ 'page.retirement.planning.action-plan.progress-bar.at-retirement' | translate }}
          </p>
        }
      </div>
      <p class="soft">{{ '${TEXTS}.info' | translate }}</p>
    </div>

    @for (payment of futureInvestments(); track payment.id) {
      <ng-container [ngTemplateOutlet]="tile" [ngTemplateOutletContext]="{ $implicit: payment }" />
    }
    @if (freeType(); as type) {
      <app-button
        variant="ghost"
        icon="add_circle"
        label="${TEXTS}.company-saving.add"
        dataTestId="add-payment-button"
        (click)="add(type, 'YEARLY')"
      />
    }
    <hr class="divider my-0" />
    @for (payment of futureVoluntaryPayments(); track payment.id) {
      <ng-container [ngTemplateOutlet]="tile" [ngTemplateOutletContext]="{ $implicit: payment }" />
    }
    @if (freePeriodicity(); as periodicity) {
      <app-button
        variant="ghost"
        icon="add_circle"
        label="${TEXTS}.voluntary-payment.add"
        dataTestId="add-voluntary-payment-button"
        (click)="add('RECURRING_VOLUNTARY_PAYMENT', periodicity)"
      />
    }
    <app-required-investment />

    <ng-template #tile let-payment>
      <app-navigation-card [card]="{ isDisplayed: true }" (navClick)="editPlannedPayment.emit(payment)">
        <p class="font-semibold text-purple-600">{{ '${TEXTS}.payment.' + payment.type | translate }}</p>
        <p class="soft">
          {{ payment.amount.value | amountContextUnit
          }}{{ 'component.common.period-unit.periodicity.' + payment.periodicity | translate }}
        </p>
      </app-navigation-card>
    </ng-template>
  `,
})
export class ActionPlanFuturePayments {
  /**
   * Carries an existing payment after a tap on its tile, or the one just created by add.
   */
  readonly editPlannedPayment = output<PlannedPaymentVM>();

  private readonly facade = inject(RetirementPlanningFacade);
  private readonly pages = inject(PageStack);
  /**
   * The empty initial list lets the filters below run before the plan has arrived, with no check
   * for undefined.
   */
  private readonly payments = toSignal(this.facade.actionPlan$.pipe(map(paymentsOf)), { initialValue: [] });

  /**
   * Undefined until the first simulation arrives, and the template leaves the yearly and projected
   * totals out for as long as it is.
   */
  protected readonly simulation = toSignal(this.facade.actionPlanSimulation$);
  protected readonly futureInvestments = computed(() => this.payments().filter(isCompanyPayment));
  protected readonly futureVoluntaryPayments = computed(() => this.payments().filter(isVoluntaryPayment));
  /**
   * The first company type not yet taken becomes the type of the next payment. When none is left,
   * at(0) gives undefined and the template drops the button.
   */
  protected readonly freeType = computed(() => freeCompanyTypes(this.payments()).at(0));
  /**
   * Works like freeType, but for voluntary payments, which differ from one another by periodicity
   * and not by type.
   */
  protected readonly freePeriodicity = computed(() => freePeriodicities(this.payments()).at(0));

  protected add(type: PlannedPaymentType, periodicity: PaymentFrequency): void {
    // A second tap before the form has opened would plan a second payment.
    if (this.pages.pendingMove) return;
    // NO_ID stands in for an id because the payment does not exist yet, and the amount is left
    // undefined for the saver to fill in. The facade may return nothing, in which case no validity
    // is recorded and no form is asked for.
    const payment = this.facade.createOrUpdateActionPlanFuturePayment(NO_ID, type, undefined, periodicity);
    if (!payment) return;
    // Without an amount the payment is incomplete, so it counts as invalid from the start.
    // FuturePaymentRow reports under the same id and lifts this at the first valid change.
    this.facade.updateActionPlanValidation(payment.id, false);
    this.editPlannedPayment.emit(payment);
  }
}
