import type {
  ActionPlanRequest,
  ActionPlanSimulationRecord,
  ActionPlanSimulationRequest,
  GoalCapitalRequest,
  LifeAnnuityRecord,
  PensionSimulationRecord,
  PensionSimulationRequest,
  PlannedPaymentRecord,
  ProjectedValueRecord,
  RetirementDemand,
  RetirementDemandRequest,
  RetirementFollowUp,
  RetirementProjectRecord,
  RetirementProjectRequest,
} from '@core/models/retirement';
import { addYears, at, daysBetween, yearOf, type Day } from '../day';
import { cents, euros, sumOf, type Cents } from './amounts';
import { totalsOf } from './answers/savings';
import type { Origin } from './ledger';
import { simulatePension } from './pension';
import type { Portfolio } from './portfolio';

/** Yearly, as the app's own table of rates has it. */
const RATES = { LOW: 0.015, MEDIUM: 0.03, HIGH: 0.045 };
const USUAL_AGE = 64;

/** The part of a capital that is paid out each year for life: the older the beginning, the more. */
const annuityRateAt = (age: number): number => 0.038 + (age - USUAL_AGE) * 0.0012;
const yearly = ({ amount, periodicity }: Pick<PlannedPaymentRecord, 'amount' | 'periodicity'>): Cents =>
  cents(amount) * (periodicity === 'MONTHLY' ? 12 : 1);

type Followed = readonly [
  followed: RetirementFollowUp['operations'][number]['type'],
  planned: PlannedPaymentRecord['type'],
  origin?: Origin,
];
const FOLLOWED: readonly Followed[] = [
  ['VOLUNTARY_PAYMENT', 'RECURRING_VOLUNTARY_PAYMENT', 'VVO'],
  ['MANDATORY_PROFIT_SHARING', 'MANDATORY_PROFIT_SHARING', 'RSB'],
  ['COMPLEMENTARY_PROFIT_SHARING', 'COMPLEMENTARY_PROFIT_SHARING', 'INT'],
  ['ADDITIONAL_INVESTMENT', 'ADDITIONAL_INVESTMENT', 'ABD'],
  ['TIME_SAVING_ACCOUNT', 'TIME_SAVING_ACCOUNT'],
  ['COMPULSORY_CONTRIBUTION', 'COMPULSORY_CONTRIBUTIONS', 'VOB'],
];

/** When an employee wants to retire, on how much, and what they do for it. */
export class Retirement {
  demands: RetirementDemand[] = [];
  private saved?: RetirementProjectRequest;
  private savedOn?: Day;
  /** The last one belongs to the project that is saved after it. */
  private simulation?: PensionSimulationRecord;

  constructor(
    private readonly portfolio: Portfolio,
    private readonly born: Day,
    hasPlan: boolean,
  ) {
    if (!hasPlan) return;
    const { careerInformation, pensionSimulations } = this.simulate({
      saver: { birthDate: born, childrenNumber: 2 },
      careerInformation: {
        startDate: addYears(born, 23),
        inseeSocioprofessionalCategoryLabel: 'EXECUTIVE_EMPLOYEE',
        currentSalary: {
          amount: euros(384_000),
          type: 'GROSS',
          periodicity: 'MONTHLY',
          evolutionRate: 'MEDIUM',
        },
      },
      individualStatementSituationFileId: 'sent-last-year',
    });
    this.save({
      saver: { birthDate: born, childrenNumber: 2 },
      careerInformation,
      pensionSimulation: pensionSimulations[0],
      actionPlan: {
        goalCapital: euros(18_000_000),
        status: 'VALIDATED',
        hasSubscribedToNotifications: true,
        savingsEvolutionRate: 'MEDIUM',
        effortToSave: {
          employeeSaving: euros(this.savings),
          plannedPayments: [
            { type: 'RECURRING_VOLUNTARY_PAYMENT', amount: euros(5_000), periodicity: 'MONTHLY' },
            { type: 'MANDATORY_PROFIT_SHARING', amount: euros(90_000), periodicity: 'YEARLY' },
          ],
        },
      },
    });
    this.savedOn = addYears(portfolio.today, -1);
  }

  simulate(request: PensionSimulationRequest): PensionSimulationRecord {
    const { saver, careerInformation, individualStatementSituationFileId: file } = request;
    this.simulation = simulatePension(saver, careerInformation, !!file, this.portfolio.today);
    return this.simulation;
  }

  get project(): RetirementProjectRecord | undefined {
    const { saved, savedOn } = this;
    if (!saved) return undefined;
    const { saver, careerInformation, pensionSimulation, actionPlan } = saved;
    const simulation =
      this.simulation ?? simulatePension(saver, careerInformation, false, this.portfolio.today);
    return {
      ...simulation,
      saver,
      careerInformation: { ...simulation.careerInformation, ...careerInformation },
      pensionSimulation,
      ...(actionPlan && {
        actionPlan: {
          ...actionPlan,
          effortToSave: {
            employeeSavingProjectedValorisation: this.grown(
              cents(actionPlan.effortToSave?.employeeSaving ?? 0),
              actionPlan,
              pensionSimulation?.age,
            ),
            plannedPayments: actionPlan.effortToSave?.plannedPayments ?? [],
          },
          modificationDate: savedOn,
        },
      }),
    };
  }

  /** The first steps save without an action plan: the one that there is stays. */
  save(request: RetirementProjectRequest): void {
    this.saved = { ...request, actionPlan: request.actionPlan ?? this.saved?.actionPlan };
    this.savedOn = this.portfolio.today;
  }

  subscribe(hasSubscribedToNotifications: boolean): boolean {
    const plan = this.saved?.actionPlan;
    if (!plan) return false;
    Object.assign(plan, { hasSubscribedToNotifications });
    return true;
  }

  goalCapital({ retirementAge, goalLifeAnnuities }: GoalCapitalRequest): Cents {
    return Math.round(yearly(goalLifeAnnuities) / annuityRateAt(retirementAge ?? USUAL_AGE));
  }

  simulatePlan({
    actionPlan,
    retirementAge: age,
    simulationMode,
  }: ActionPlanSimulationRequest): ActionPlanSimulationRecord {
    const plan = actionPlan ?? {};
    const payments = plan.effortToSave?.plannedPayments ?? [];
    const invested = cents(plan.effortToSave?.employeeSaving ?? 0) - cents(plan.unallocableSavings ?? 0);
    const saving = this.grown(Math.max(0, invested), plan, age);
    const years = this.yearsUntil(age);
    const rate = RATES[plan.savingsEvolutionRate ?? 'LOW'];
    /** What one cent a year becomes. */
    const factor = ((1 + rate) ** years - 1) / rate;
    const planned = Math.round(sumOf(payments, yearly) * factor);
    const goal =
      simulationMode === 'LIFE_ANNUITY' && plan.goalLifeAnnuities
        ? this.goalCapital({ retirementAge: age, goalLifeAnnuities: plan.goalLifeAnnuities })
        : cents(plan.goalCapital ?? 0);
    const missing = Math.max(0, goal - planned - cents(saving.projectedAmount));
    return {
      effortToSave: {
        employeeSavingProjectedValorisation: saving,
        plannedPaymentsProjectedValorisation: this.valued(planned, age),
        plannedPayments: payments.map(({ amount, periodicity }) => ({ amount, periodicity })),
      },
      requiredMonthlyInvestment: euros(factor ? Math.round(missing / factor / 12) : missing),
    };
  }

  /** What was paid since January, beside what the plan wants in a year. */
  followUp(): RetirementFollowUp | undefined {
    const plan = this.saved?.actionPlan;
    if (!plan || !this.savedOn) return undefined;
    const { ledger, today } = this.portfolio;
    const thisYear = ledger.lots.filter((lot) => lot.nature === 'VER' && yearOf(lot.day) === yearOf(today));
    const planned = plan.effortToSave?.plannedPayments ?? [];
    const operations = FOLLOWED.flatMap(([type, wanted, origin]) => {
      const expected = sumOf(
        planned.filter((payment) => payment.type === wanted),
        yearly,
      );
      if (!expected) return [];
      const current = sumOf(thisYear, (lot) => (lot.origin === origin ? lot.cents : 0));
      const status = current >= expected ? 'DONE' : current ? 'INCOMPLETE' : 'REMINDER';
      return [{ type, status, currentAmount: euros(current), expectedAmount: euros(expected) } as const];
    });
    const gain = sumOf(totalsOf(this.portfolio), (one) => one.gain ?? 0);
    const effort = sumOf(planned, yearly);
    const years = daysBetween(this.savedOn, today) / 365;
    const rate = RATES[plan.savingsEvolutionRate ?? 'LOW'];
    const start = cents(plan.effortToSave?.employeeSaving ?? 0);
    const earned = Math.round(start * ((1 + rate) ** years - 1));
    const invested = start + Math.round(effort * years);
    return {
      operations,
      situationsComparison: {
        current: this.situation(this.savings, gain),
        expected: this.situation(invested + earned, earned),
      },
    };
  }

  declare({ retirementDate, fileId }: RetirementDemandRequest): void {
    this.demands.push({
      id: String(this.demands.length + 1),
      date: at(this.portfolio.today),
      retirementDate,
      status: 'UNDER_REVIEW',
      fileId: Buffer.from(fileId).toString('base64'),
    });
  }

  private get savings(): Cents {
    return sumOf(totalsOf(this.portfolio), ({ amount }) => amount);
  }

  private situation(savings: Cents, performance: Cents) {
    const income = Math.round((savings * annuityRateAt(USUAL_AGE)) / 12);
    return {
      savingsAmount: euros(savings),
      lifeAnnuity: { amount: euros(income) },
      performanceAmount: euros(performance),
      investmentsTotalAmount: euros(savings - performance),
    };
  }

  private yearsUntil(age = USUAL_AGE): number {
    return Math.max(0, daysBetween(this.portfolio.today, addYears(this.born, age)) / 365.25);
  }

  private grown(
    money: Cents,
    { savingsEvolutionRate }: ActionPlanRequest,
    age?: number,
  ): ProjectedValueRecord {
    const rate = RATES[savingsEvolutionRate ?? 'LOW'];
    return this.valued(Math.round(money * (1 + rate) ** this.yearsUntil(age)), age);
  }

  private valued(
    capital: Cents,
    age = USUAL_AGE,
  ): ProjectedValueRecord & { projectedLifeAnnuity: LifeAnnuityRecord } {
    const income = Math.round((capital * annuityRateAt(age)) / 12);
    return {
      projectedAmount: euros(capital),
      projectedLifeAnnuity: { amount: euros(income), periodicity: 'MONTHLY' },
    };
  }
}
