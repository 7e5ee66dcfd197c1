/*
 * Builds the request for a pension estimate and turns the answer into a view model. Depending on
 * the mode, the request either points to a career statement or carries a career estimated from the
 * start date and salary. The small converters for salaries, pensions and plans are public because
 * the project factory uses them as well, so a change to them also affects how projects are read
 * and saved.
 */
import { Injectable } from '@angular/core';
import { Decimal } from 'decimal.js';
import { DateHelper } from '@core/helpers/date-helper';
import type {
  CareerRecord,
  PensionAtAgeRecord,
  PensionPlanRecord,
  PensionSimulationRecord,
  PensionSimulationRequest,
  SalaryRecord,
} from '@core/models/retirement';
import { NUMBER_OF_MONTHS_IN_A_YEAR } from '../models/planned-payment';
import type {
  CareerStatementVM,
  PensionPlanVM,
  PensionSimulationVM,
  RetirementSimulationVM,
  SalaryVM,
  SaverInformationVM,
} from '../models/retirement-plan';
import { RetirementSimulationMode } from '../models/retirement-values';
import { euros, valueOf, writeDay } from './wire';

const MONTHS_IN_A_QUARTER = 3;

/**
 * Rounds once, after the division: 40,000 gives 3,333.33. It serves both for a yearly salary and
 * for the income of an estimated career.
 */
const twelfthOf = (amount: Decimal.Value): number =>
  Decimal.div(amount, NUMBER_OF_MONTHS_IN_A_YEAR).toDecimalPlaces(2).toNumber();

/** The request for a pension estimate, and its answer. */
@Injectable({ providedIn: 'root' })
export class RetirementSimulationFactory {
  createSimulationDemand(
    mode: RetirementSimulationMode | null,
    saver: SaverInformationVM,
    careerStatement?: CareerStatementVM | null,
  ): PensionSimulationRequest {
    // A null mode counts as having no statement, so the career is then estimated.
    const hasStatement = mode === RetirementSimulationMode.WITH_CAREER_STATEMENT_SIMULATION;
    return {
      saver: { birthDate: writeDay(saver.birthDate), childrenNumber: saver.childrenNumber },
      careerInformation: {
        startDate: writeDay(saver.careerStartDate),
        inseeSocioprofessionalCategoryLabel: saver.socioprofessionalCategory,
        currentSalary: this.createSalary(saver.salary),
        estimatedLastSalary: saver.estimatedLastSalary ? this.createSalary(saver.estimatedLastSalary) : null,
        ...(hasStatement
          ? { earnedQuarters: null, missingQuarters: null, workingPeriods: null }
          : this.estimateCareer(saver)),
      },
      ...(hasStatement && { individualStatementSituationFileId: careerStatement?.fileId }),
    };
  }

  buildRetirementSimulationVM(answer: PensionSimulationRecord): RetirementSimulationVM {
    // The cast makes the compiler treat both parts as optional, so that the fallbacks below are
    // required.
    const { careerInformation, pensionSimulations } = answer as Partial<PensionSimulationRecord>;
    const { amount, periodicity } = this.createSalaryVm(careerInformation?.estimatedLastSalary);
    // The map creates a new array, so sorting by age leaves the answer's own list in its order.
    const simulations = (pensionSimulations ?? [])
      .map((simulation) => this.buildPensionSimulationVM(simulation))
      .sort((a, b) => a.age - b.age);
    // A missing salary or one of 0 skips the division and passes as it is. Without simulations
    // both keys are left out, since Math.max of nothing is -Infinity. A pension without an amount
    // counts as 0 in the maximum.
    return {
      legalRetirementAge: answer.legalRetirementAge,
      fullRateRetirementAge: answer.fullRateRetirementAge,
      estimatedLastMonthSalary: amount && periodicity === 'YEARLY' ? twelfthOf(amount) : amount,
      basedOnRIS: careerInformation?.basedOnRIS,
      ...(simulations.length > 0 && {
        pensionSimulations: simulations,
        maxPensionAmount: Math.max(...simulations.map(({ pension }) => valueOf(pension.amount) ?? 0)),
      }),
    };
  }

  /**
   * A missing amount becomes an empty object, so readers of pension.amount find an object in any
   * case.
   */
  buildPensionSimulationVM(simulation: PensionAtAgeRecord): PensionSimulationVM {
    return {
      age: simulation.age,
      pension: {
        amount: simulation.pensionAmount ?? {},
        periodicity: simulation.periodicity,
        basicPlan: this.buildPlan(simulation.basicPlan),
        complementaryPlan: this.buildPlan(simulation.complementaryPlan),
      },
    };
  }

  createSalary({ amount, type, periodicity, evolutionRate }: SalaryVM = {}): SalaryRecord {
    return { amount: euros(amount), type, periodicity, evolutionRate };
  }

  createSalaryVm(salary?: SalaryRecord | null): SalaryVM {
    const { amount, type, periodicity, evolutionRate } = salary ?? {};
    return { amount: valueOf(amount), type, periodicity, evolutionRate };
  }

  /**
   * Drops the monthly prefix from bonus and malus; the project factory puts it back when saving.
   */
  buildPlan(plan?: PensionPlanRecord | null): PensionPlanVM | null {
    if (!plan) return null;
    const { amount, monthlyBonusAmount, monthlyMalusAmount, malusYears } = plan;
    return { amount, bonusAmount: monthlyBonusAmount, malusAmount: monthlyMalusAmount, malusYears };
  }

  /** One period, from the start of the career until today. The API takes the salary as typed, whatever its period. */
  private estimateCareer({ careerStartDate, salary }: SaverInformationVM): CareerRecord {
    // The third argument keeps the fraction. From 28 January to 16 June that is about 4.61 months;
    // cut to 4, it would give 1 quarter instead of 2 and an income of 800 instead of 922.58.
    const months = DateHelper.createDate().diff(careerStartDate, 'month', true);
    const quarters = Math.round(months / MONTHS_IN_A_QUARTER);
    // Uses the exact months, not the rounded quarters: 120 months at 2,400 give 288,000 / 12 =
    // 24,000. Without a salary the income is 0.
    const incomeAmount = euros(twelfthOf(Decimal.mul(months, salary?.amount ?? 0)));
    return {
      earnedQuarters: quarters,
      missingQuarters: 0,
      workingPeriods: [{ startDate: writeDay(careerStartDate), quarters, incomeAmount }],
    };
  }
}
