/*
 * Translates a whole retirement project between the API's record and the view model, and reads the
 * follow-up of a plan. It handles the saver and the overall shape itself and hands career,
 * pensions, salaries and action plan to the other factories. Reading and writing are meant to
 * mirror each other, so a field renamed or added in one direction needs its counterpart in the
 * other. The follow-up is read separately and is not part of the project.
 */
import { inject, Injectable } from '@angular/core';
import type {
  PensionPlanRecord,
  RetirementFollowUp,
  RetirementProjectRecord,
  RetirementProjectRequest,
  SalaryRecord,
} from '@core/models/retirement';
import type { RetirementPlanningProfessionalClass } from '@core/models/retirement-values';
import type {
  PensionPlanVM,
  RetirementProjectTrackingVM,
  RetirementProjectVM,
  SalaryVM,
  SaverInformationVM,
} from '../models/retirement-plan';
import { RetirementPlanningStep } from '../models/retirement-values';
import { ActionPlanFactory } from './action-plan-factory';
import { CareerHistoryFactory } from './career-history-factory';
import { RetirementSimulationFactory } from './retirement-simulation-factory';
import { readDay, valueOf, writeDay } from './wire';

/** The project as the API keeps it, and its follow-up. A record that cannot be read gives null. */
@Injectable({ providedIn: 'root' })
export class RetirementProjectFactory {
  private readonly actionPlans = inject(ActionPlanFactory);
  private readonly careers = inject(CareerHistoryFactory);
  private readonly simulations = inject(RetirementSimulationFactory);

  buildRetirementProjectVM(record?: RetirementProjectRecord | null): RetirementProjectVM | null {
    // The chosen pension is what makes a record readable. Any other part may be missing and is
    // dealt with by its own builder.
    if (!record?.pensionSimulation) return null;
    return {
      careerHistory: this.careers.buildCareerHistory(record),
      saver: this.buildSaver(record),
      retirementSimulation: this.simulations.buildRetirementSimulationVM(record),
      pensionSimulation: this.simulations.buildPensionSimulationVM(record.pensionSimulation),
      actionPlan: this.actionPlans.buildActionPlanVM(record.actionPlan),
    };
  }

  /** The estimate step sends no action plan, so that the saved one stays. */
  buildRetirementProject(
    {
      saver = {},
      careerHistory,
      retirementSimulation,
      pensionSimulation: chosen,
      actionPlan,
    }: RetirementProjectVM,
    step?: RetirementPlanningStep,
    savingAmount?: number | null,
  ): RetirementProjectRequest {
    // Quarters and the basedOnRIS flag live in separate parts of the view model but return to the
    // one careerInformation they were read from. Without a chosen pension its key is absent. At
    // the estimate step the actionPlan key is absent too; at any other step, or with none given,
    // it is present even if its value is null.
    return {
      saver: { birthDate: writeDay(saver.birthDate), childrenNumber: saver.childrenNumber },
      careerInformation: {
        startDate: writeDay(saver.careerStartDate),
        inseeSocioprofessionalCategoryLabel: saver.socioprofessionalCategory,
        currentSalary: this.simulations.createSalary(saver.salary),
        estimatedLastSalary: this.simulations.createSalary(saver.estimatedLastSalary),
        earnedQuarters: careerHistory?.earnedQuarters,
        missingQuarters: careerHistory?.missingQuarters,
        basedOnRIS: retirementSimulation?.basedOnRIS,
      },
      ...(chosen && {
        pensionSimulation: {
          age: chosen.age,
          pensionAmount: chosen.pension.amount,
          periodicity: chosen.pension.periodicity,
          basicPlan: this.buildRetirementPlan(chosen.pension.basicPlan),
          complementaryPlan: this.buildRetirementPlan(chosen.pension.complementaryPlan),
        },
      }),
      ...(step !== RetirementPlanningStep.ESTIMATE && {
        actionPlan: this.actionPlans.buildActionPlan(actionPlan, savingAmount),
      }),
    };
  }

  buildRetirementProjectTrackingVM(
    followUp?: Partial<RetirementFollowUp>,
  ): RetirementProjectTrackingVM | null {
    // The empty object lets a missing follow-up or comparison reach the check below instead of
    // failing here.
    const { current, expected } = followUp?.situationsComparison ?? {};
    if (!current || !expected) return null;
    // The filter looks at the amount record, not at its value, so an operation that aims at 0 is
    // kept. Amounts missing from either situation stay undefined and are not turned into 0.
    return {
      // One without its aim has nothing to say, and must not close the whole plan.
      actions: (followUp?.operations ?? [])
        .filter(({ expectedAmount }) => expectedAmount)
        .map(({ type, status, currentAmount, expectedAmount }) => ({
          type,
          status,
          currentAmount: valueOf(currentAmount),
          expectedAmount: valueOf(expectedAmount),
        })),
      currentAmount: valueOf(current.savingsAmount),
      currentLifeAnnuityAmount: valueOf(current.lifeAnnuity?.amount),
      currentPerformanceAmount: valueOf(current.performanceAmount),
      currentInvestedAmount: valueOf(current.investmentsTotalAmount),
      expectedAmount: valueOf(expected.savingsAmount),
      expectedLifeAnnuityAmount: valueOf(expected.lifeAnnuity?.amount),
      expectedPerformanceAmount: valueOf(expected.performanceAmount),
      expectedInvestedAmount: valueOf(expected.investmentsTotalAmount),
    };
  }

  /**
   * Career start, category and salaries are stored with the career but shown with the saver, so
   * this gathers them and buildRetirementProject splits them again. The category's cast is for the
   * compiler only; the label is passed on unchanged.
   */
  private buildSaver({
    saver,
    careerInformation: career,
  }: Partial<RetirementProjectRecord>): SaverInformationVM {
    return {
      birthDate: readDay(saver?.birthDate),
      childrenNumber: saver?.childrenNumber,
      careerStartDate: readDay(career?.startDate),
      socioprofessionalCategory: career?.inseeSocioprofessionalCategoryLabel as
        RetirementPlanningProfessionalClass | undefined,
      salary: this.buildSalary(career?.currentSalary),
      estimatedLastSalary: this.buildSalary(career?.estimatedLastSalary),
    };
  }

  /**
   * Gives undefined and not null for a missing salary: createSalary falls back to an empty salary
   * only for undefined, and would fail on null when the project is written.
   */
  private buildSalary(salary?: SalaryRecord | null): SalaryVM | undefined {
    return salary ? this.simulations.createSalaryVm(salary) : undefined;
  }

  /**
   * The reverse of buildPlan in the simulation factory: bonusAmount and malusAmount get back their
   * monthly names. A missing plan is sent as null.
   */
  private buildRetirementPlan(plan?: PensionPlanVM | null): PensionPlanRecord | null {
    if (!plan) return null;
    const { amount, bonusAmount, malusAmount, malusYears } = plan;
    return { amount, monthlyBonusAmount: bonusAmount, monthlyMalusAmount: malusAmount, malusYears };
  }
}
