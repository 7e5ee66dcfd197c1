/*
 * Translates action plans between the records exchanged with the server and the view models used
 * by the pages. Reading goes through the VM builders, and writing through the request builders,
 * which wrap plain numbers as euro amounts again. The simulation request reuses the plan request,
 * so both send the same shape. It also builds the proposal shown when the projected amount differs
 * from the goal, and the yearly totals of planned payments. The class keeps no state between
 * calls.
 */
import { inject, Injectable } from '@angular/core';
import { Decimal } from 'decimal.js';
import { AmountHelper } from '@core/helpers/amount-helper';
import type {
  ActionPlanRecord,
  ActionPlanRequest,
  ActionPlanSimulationRecord,
  ActionPlanSimulationRequest,
  GoalCapitalRequest,
  LifeAnnuityRecord,
  PlannedPaymentRecord,
} from '@core/models/retirement';
import type { ActionPlanSimulationMode } from '@core/models/retirement-values';
import { AmountContextUnitPipe } from '@design-system/formatters/amount-context-unit-pipe';
import { PeriodicPipe } from '@design-system/formatters/periodic-pipe';
import { Texts } from '@design-system/formatters/texts';
import { createPlannedPayment, NUMBER_OF_MONTHS_IN_A_YEAR } from '../models/planned-payment';
import type {
  ActionPlanSimulationVM,
  ActionPlanVM,
  AnnuityAmountVM,
  EffortToSaveVM,
  ObjectiveAdjustmentRequest,
  PensionSimulationVM,
} from '../models/retirement-plan';
import type { RetirementObjectiveType } from '../models/retirement-values';
import { euros, readDay, valueOf } from './wire';

/**
 * Narrow on purpose, so yearly totals can be computed for anything with an amount and a
 * periodicity.
 */
type Payment = Pick<PlannedPaymentRecord, 'amount' | 'periodicity'>;
type Maybe<T> = T | null | undefined;
/** A projection may lack any of its parts. */
type Projection = Partial<Omit<ActionPlanSimulationRecord, 'effortToSave'>> & {
  /**
   * Made partial separately, because Partial reaches only the first level of a type.
   */
  effortToSave?: Partial<ActionPlanSimulationRecord['effortToSave']>;
};

const DIALOG = 'page.retirement.planning.action-plan.simulation.update-objective-modal';

/** The action plan, its simulation, and the proposal to aim at what it reaches. */
@Injectable({ providedIn: 'root' })
export class ActionPlanFactory {
  private readonly amount = inject(AmountContextUnitPipe);
  private readonly periodic = inject(PeriodicPipe);
  private readonly texts = inject(Texts);

  buildActionPlanVM(plan: Maybe<ActionPlanRecord>): ActionPlanVM | null {
    if (!plan) return null;
    // The type is not stored on the record: the presence of a life annuity goal decides it, even
    // if a capital goal is there as well.
    return {
      type: plan.goalLifeAnnuities ? 'LIFE_ANNUITY' : 'CAPITAL_OUTFLOW',
      goalCapital: valueOf(plan.goalCapital),
      goalLifeAnnuities: this.buildLifeAnnuityVM(plan.goalLifeAnnuities),
      status: plan.status,
      hasSubscribedToNotifications: plan.hasSubscribedToNotifications,
      evolutionRate: plan.savingsEvolutionRate,
      modificationDate: readDay(plan.modificationDate),
      unallocableSavingAmount: valueOf(plan.unallocableSavings),
      effortToSave: this.buildEffortToSaveVM(plan.effortToSave),
    };
  }

  /** `savingAmount` is today's total of the employee's savings, if it is known. */
  buildActionPlan(plan: Maybe<ActionPlanVM>, savingAmount?: number | null): ActionPlanRequest | null {
    // A plan with neither status nor effort is not worth sending. One that has only a goal
    // therefore gives null too.
    if (!plan || (!plan.status && !plan.effortToSave)) return null;
    // A missing capital goal goes out as 0 euros, whereas an unallocable saving of 0 or none goes
    // out as null. The modification date is read from the record but not sent back.
    return {
      goalCapital: euros(plan.goalCapital ?? 0),
      goalLifeAnnuities: this.buildLifeAnnuity(plan.goalLifeAnnuities),
      effortToSave: this.buildEffortToSave(plan.effortToSave, savingAmount),
      status: plan.status,
      hasSubscribedToNotifications: plan.hasSubscribedToNotifications,
      savingsEvolutionRate: plan.evolutionRate,
      unallocableSavings: plan.unallocableSavingAmount ? euros(plan.unallocableSavingAmount) : null,
    };
  }

  buildActionPlanSimulationRequest(
    plan: Maybe<ActionPlanVM>,
    chosen: Maybe<PensionSimulationVM>,
    savingAmount: number,
  ): ActionPlanSimulationRequest {
    // The mode comes from the plan's type and is sent even when the plan itself comes out as null.
    // Without a chosen pension the retirement age is undefined.
    return {
      actionPlan: this.buildActionPlan(plan, savingAmount),
      retirementAge: chosen?.age,
      simulationMode: this.getActionPlanRequestSimulationMode(plan?.type),
    };
  }

  /**
   * Every level is read with optional chaining, so a partial answer gives undefined amounts and
   * not an error.
   */
  buildActionPlanSimulationVM(answer: Maybe<Projection>): ActionPlanSimulationVM | null {
    if (!answer) return null;
    const savings = answer.effortToSave?.employeeSavingProjectedValorisation;
    const payments = answer.effortToSave?.plannedPaymentsProjectedValorisation;
    return {
      savingAmount: valueOf(savings?.projectedAmount),
      savingLifeAnnuity: this.buildLifeAnnuityVM(savings?.projectedLifeAnnuity),
      plannedPaymentsProjectedValorisation: valueOf(payments?.projectedAmount),
      plannedPaymentsLifeAnnuity: this.buildLifeAnnuityVM(payments?.projectedLifeAnnuity),
      requiredMonthlyInvestment: valueOf(answer.requiredMonthlyInvestment),
      plannedPaymentsAmount: this.calculateSumAmount(answer.effortToSave?.plannedPayments),
    };
  }

  buildGoalCapitalSimulationRequest(
    plan: Maybe<ActionPlanVM>,
    chosen: Maybe<PensionSimulationVM>,
  ): GoalCapitalRequest | null {
    const goalLifeAnnuities = this.buildLifeAnnuity(plan?.goalLifeAnnuities);
    // Needs both an income goal and a chosen pension; null tells the caller there is nothing to
    // simulate.
    return goalLifeAnnuities && chosen ? { retirementAge: chosen.age, goalLifeAnnuities } : null;
  }

  buildObjectiveAdjustmentRequest(
    objectiveType?: RetirementObjectiveType,
    initialGoalAmount?: number,
    projectedAmount?: number,
  ): ObjectiveAdjustmentRequest | undefined {
    // Compared with undefined and not tested for truth, so a goal or a projection of 0 still gives
    // a request.
    if (!objectiveType || initialGoalAmount === undefined || projectedAmount === undefined) return undefined;
    const amount = this.periodic.transform(
      this.amount.transform(projectedAmount),
      objectiveType === 'LIFE_ANNUITY' ? 'MONTHLY' : null,
    );
    // Seen from the goal: 100000 aimed at with 80000 projected proposes a decrease, while 60000
    // against 80000 proposes an increase. The word becomes part of the text key, so both keys must
    // exist.
    const change = initialGoalAmount > projectedAmount ? 'decrease' : 'increase';
    return {
      objectiveType,
      initialGoalAmount,
      projectedAmount,
      dialogOptions: {
        title: `${DIALOG}.title`,
        content: this.texts.get(`${DIALOG}.content.${change}-objective`, { amount }),
        confirmLabel: 'component.common.i-continue',
        declineLabel: `${DIALOG}.decline`,
      },
    };
  }

  /** What the payments come to in a year. */
  calculateSumAmount(payments: Maybe<readonly Payment[]>): number {
    return AmountHelper.sum((payments ?? []).map((payment) => this.getYearlyAmount(payment)));
  }

  /**
   * A monthly payment of 150 counts for 1800 a year, and a payment of 500 with another periodicity
   * counts once, for 500. An amount without a value counts as 0.
   */
  getYearlyAmount({ amount, periodicity }: Payment): number {
    const times = periodicity === 'MONTHLY' ? NUMBER_OF_MONTHS_IN_A_YEAR : 1;
    // Multiplied as decimals to avoid binary rounding errors on cents.
    return Decimal.mul(valueOf(amount) ?? 0, times).toNumber();
  }

  /**
   * Accepts partial input because parts of the effort may be missing; absent payments become an
   * empty list, so readers can loop without a check.
   */
  private buildEffortToSaveVM(
    effort: Maybe<Partial<ActionPlanRecord['effortToSave']>>,
  ): EffortToSaveVM | null {
    if (!effort) return null;
    return {
      savingAmount: valueOf(effort.employeeSavingProjectedValorisation?.projectedAmount),
      plannedPayments: (effort.plannedPayments ?? []).map(createPlannedPayment),
      yearlyInvestment: this.calculateSumAmount(effort.plannedPayments),
    };
  }

  private buildEffortToSave(
    effort: Maybe<EffortToSaveVM>,
    savingAmount: Maybe<number>,
  ): ActionPlanRequest['effortToSave'] {
    if (!effort) return null;
    // Today's savings win over the amount kept in the plan, and 0 is the last resort. Savings of 0
    // are kept, as only null or undefined falls through. Payments without an amount and one-time
    // voluntary payments are left out, and the id is dropped from the rest.
    return {
      employeeSaving: euros(savingAmount ?? effort.savingAmount ?? 0),
      plannedPayments: effort.plannedPayments
        .filter(({ type, amount }) => valueOf(amount) !== undefined && type !== 'ONE_TIME_VOLUNTARY_PAYMENT')
        .map(({ type, amount, periodicity }) => ({ type, amount, periodicity })),
    };
  }

  private buildLifeAnnuityVM(annuity: Maybe<LifeAnnuityRecord>): AnnuityAmountVM | undefined {
    return annuity ? { amount: valueOf(annuity.amount), periodicity: annuity.periodicity } : undefined;
  }

  /**
   * Reverse of the builder above, except that a missing annuity is null in requests and undefined
   * in view models.
   */
  private buildLifeAnnuity(annuity?: AnnuityAmountVM): LifeAnnuityRecord | null {
    return annuity ? { amount: euros(annuity.amount), periodicity: annuity.periodicity } : null;
  }

  /**
   * The two vocabularies differ for a capital only: CAPITAL_OUTFLOW becomes CAPITAL, and
   * LIFE_ANNUITY keeps its name. No type gives no mode.
   */
  private getActionPlanRequestSimulationMode(
    type?: RetirementObjectiveType,
  ): ActionPlanSimulationMode | null {
    if (!type) return null;
    return type === 'CAPITAL_OUTFLOW' ? 'CAPITAL' : 'LIFE_ANNUITY';
  }
}
