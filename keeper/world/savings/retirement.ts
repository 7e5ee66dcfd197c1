/*
 * Keeps an employee's retirement plans in memory and works out what their savings may become. An
 * estimate has to come first: simulate remembers its answer, and save accepts a project only if
 * its chosen age and pension stand in a remembered estimate. The action plan is held apart from
 * the project, so each can be replaced without the other, and project joins the two when read.
 * Sums are done in whole cents and turned into euros in the answers. Projections compound one of
 * three yearly rates from the portfolio's today to the birthday of the retirement age.
 */
import { isEqual } from 'es-toolkit';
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
  SalaryRecord,
} from '@core/models/retirement';
import { malformed } from '../../http/failure';
import { addDays, addYears, at, daysBetween, type Day } from '../day';
import { cents, euros, sumOf, type Cents } from './amounts';
import { totalOn } from './answers/past';
import { totalsOf } from './answers/savings';
import type { Lot, Origin } from './ledger';
import { quartersBetween, simulatePension } from './pension';
import type { Portfolio } from './portfolio';

/** Yearly, as the app's own table of rates has it. */
const RATES = { LOW: 0.015, MEDIUM: 0.03, HIGH: 0.045 };
/**
 * Stands in wherever no retirement age is given, and is the age at which the annuity rate is
 * exactly 0.038.
 */
const USUAL_AGE = 64;

/** The part of a capital that is paid out each year for life: the older the beginning, the more. */
const annuityRateAt = (age: number): number => 0.038 + (age - USUAL_AGE) * 0.0012;
/**
 * Turns a payment into cents a year: 50 euros MONTHLY gives 5,000 × 12 = 60,000, and any other
 * periodicity counts once.
 */
const yearly = ({ amount, periodicity }: Pick<PlannedPaymentRecord, 'amount' | 'periodicity'>): Cents =>
  cents(amount) * (periodicity === 'MONTHLY' ? 12 : 1);

/**
 * Ties the name of an operation in the follow-up to the planned payment that it answers and to the
 * origin of the lots that prove it was paid.
 */
type Followed = readonly [
  followed: NonNullable<RetirementFollowUp['operations']>[number]['type'],
  planned: PlannedPaymentRecord['type'],
  origin?: Origin,
];
/**
 * The first two columns are not interchangeable: voluntary payments and compulsory contributions
 * are spelt differently in the plan. Where a row has no origin, only lots without an origin count
 * for it.
 */
const FOLLOWED: readonly Followed[] = [
  ['VOLUNTARY_PAYMENT', 'RECURRING_VOLUNTARY_PAYMENT', 'VVO'],
  ['MANDATORY_PROFIT_SHARING', 'MANDATORY_PROFIT_SHARING', 'RSB'],
  ['COMPLEMENTARY_PROFIT_SHARING', 'COMPLEMENTARY_PROFIT_SHARING', 'INT'],
  ['ADDITIONAL_INVESTMENT', 'ADDITIONAL_INVESTMENT', 'ABD'],
  ['TIME_SAVING_ACCOUNT', 'TIME_SAVING_ACCOUNT'],
  ['COMPULSORY_CONTRIBUTION', 'COMPULSORY_CONTRIBUTIONS', 'VOB'],
];

/** Payments are followed over a year, and the few days by which a yearly one can be late. */
const FOLLOWED_DAYS = 375;

/** A project that was saved a year ago. */
export interface SampleProject {
  readonly childrenNumber: number;
  /**
   * An age in years, added to the birth date to find the first day of the career.
   */
  readonly startedAt: number;
  readonly salary: SalaryRecord;
  readonly hasStatement?: boolean;
  /**
   * Has to be one of the ages that the simulation offers: otherwise no pension is chosen, and
   * saving the sample throws in the constructor.
   */
  readonly age: number;
  /**
   * Comes without effortToSave, because restore works out the savings of that day itself and needs
   * only the payments.
   */
  readonly plan?: Omit<ActionPlanRequest, 'effortToSave'> & { payments: PlannedPaymentRecord[] };
}

/**
 * The salary is kept beside the answer because a project may be saved only with the salary that
 * its pension was computed from.
 */
interface Estimate {
  readonly salary?: SalaryRecord;
  readonly answer: PensionSimulationRecord;
}

/**
 * Savings that cannot be allocated are taken off, but never below zero: 10,000 euros saved with
 * 12,000 unallocable invest nothing.
 */
const investedBy = ({ effortToSave, unallocableSavings }: ActionPlanRequest): Cents =>
  Math.max(0, cents(effortToSave?.employeeSaving ?? 0) - cents(unallocableSavings ?? 0));

/** When an employee wants to retire, on how much, and what they do for it. */
export class Retirement {
  /**
   * Oldest first. Ids are made from the length of this list, so removing an entry would let an id
   * be given twice.
   */
  demands: RetirementDemand[] = [];
  private saved?: { request: RetirementProjectRequest; estimate: Estimate };
  /**
   * The day is kept because followUp counts payments, withdrawals and growth from it.
   */
  private plan?: { request: ActionPlanRequest; savedOn: Day };
  /** Belongs to no project until one is saved with it. */
  private lastEstimate?: Estimate;

  constructor(
    private readonly portfolio: Portfolio,
    private readonly born: Day,
    sample?: SampleProject,
  ) {
    if (sample) this.restore(sample);
  }

  simulate(request: PensionSimulationRequest): PensionSimulationRecord {
    const { saver, careerInformation, individualStatementSituationFileId: file } = request;
    const answer = simulatePension(saver, careerInformation, !!file, this.portfolio.today);
    // Overwrites the estimate before it: from here on, a project can rest only on this one or on
    // the one already saved.
    this.lastEstimate = { salary: careerInformation.currentSalary, answer };
    return answer;
  }

  /**
   * Computed anew at each read, so the projected amounts follow the portfolio's day. Undefined
   * until a project is saved, even if a plan could be shown.
   */
  get project(): RetirementProjectRecord | undefined {
    const { saved, plan } = this;
    if (!saved) return undefined;
    const { saver, careerInformation, pensionSimulation } = saved.request;
    const { answer } = saved.estimate;
    // Order matters in these spreads: what the request says replaces what the simulation answered,
    // field by field for the career.
    return {
      ...answer,
      saver,
      careerInformation: { ...answer.careerInformation, ...careerInformation },
      pensionSimulation,
      ...(plan && {
        actionPlan: {
          ...plan.request,
          effortToSave: {
            employeeSavingProjectedValorisation: this.grown(
              investedBy(plan.request),
              plan.request,
              pensionSimulation?.age,
            ),
            plannedPayments: plan.request.effortToSave?.plannedPayments ?? [],
          },
          modificationDate: plan.savedOn,
        },
      }),
    };
  }

  /** The first steps save without an action plan: the one that there is stays. */
  save(request: RetirementProjectRequest): void {
    const { actionPlan } = request;
    // Both checks can throw, so they run before anything is assigned: a refused request leaves the
    // old project and the old plan as they were.
    const estimate = this.estimateBehind(request);
    if (actionPlan) this.check(actionPlan);
    this.saved = { request, estimate };
    if (actionPlan) this.plan = { request: actionPlan, savedOn: this.portfolio.today };
  }

  subscribe(hasSubscribedToNotifications: boolean): boolean {
    if (!this.plan) return false;
    // Makes a new object, because the saved project may hold the same request and should keep it
    // as it was sent.
    this.plan.request = { ...this.plan.request, hasSubscribedToNotifications };
    return true;
  }

  goalCapital({ retirementAge, goalLifeAnnuities }: GoalCapitalRequest): Cents {
    // Reverses the annuity: 1,000 euros a month are 1,200,000 cents a year, which need 1,200,000 /
    // 0.038 = 31,578,947 cents at 64, but only 28,846,154 at 67, where the rate is 0.0416.
    return Math.round(yearly(goalLifeAnnuities) / annuityRateAt(retirementAge ?? USUAL_AGE));
  }

  simulatePlan({
    actionPlan,
    retirementAge: age,
    simulationMode,
  }: ActionPlanSimulationRequest): ActionPlanSimulationRecord {
    const plan = actionPlan ?? {};
    const payments = plan.effortToSave?.plannedPayments ?? [];
    // The same check as in save, so a plan that simulates with these savings and payments is not
    // refused for them when saved on the same state.
    this.check(plan);
    const saving = this.grown(investedBy(plan), plan, age);
    const years = this.yearsUntil(age);
    const rate = RATES[plan.savingsEvolutionRate ?? 'LOW'];
    /** What one cent a year becomes. */
    const factor = ((1 + rate) ** years - 1) / rate;
    // At 3 % over 10 years the factor is about 11.464, so 600 euros a year become about 6,878.
    // With no years left the factor is 0, and planned payments add nothing.
    const planned = Math.round(sumOf(payments, yearly) * factor);
    const goal =
      simulationMode === 'LIFE_ANNUITY' && plan.goalLifeAnnuities
        ? this.goalCapital({ retirementAge: age, goalLifeAnnuities: plan.goalLifeAnnuities })
        : cents(plan.goalCapital ?? 0);
    // Zero when the goal is already covered. The gap is a final capital, so it is divided by the
    // factor and by 12 to get a monthly sum; once the age is reached the factor is 0, and the
    // whole gap is asked for at once.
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

  /** What was paid in the last year, beside what the plan wants in a year. */
  followUp(): RetirementFollowUp | undefined {
    if (this.plan?.request.status !== 'VALIDATED') return undefined;
    const { request: plan, savedOn } = this.plan;
    const { today } = this.portfolio;
    const lastYear = this.paidAfter(addDays(today, -FOLLOWED_DAYS));
    const planned = plan.effortToSave?.plannedPayments ?? [];
    const operations = FOLLOWED.flatMap(([type, wanted, origin]) => {
      const expected = sumOf(
        planned.filter((payment) => payment.type === wanted),
        yearly,
      );
      // Kinds that are not planned are left out, which also keeps a status of DONE from being
      // given for 0 paid out of 0.
      if (!expected) return [];
      // Capped at the plan: 800 euros paid on 600 planned show as 600. Of those 600, 250 paid
      // would be INCOMPLETE and nothing paid a REMINDER.
      const current = Math.min(
        expected,
        sumOf(lastYear, (lot) => (lot.origin === origin ? lot.cents : 0)),
      );
      const status = current >= expected ? 'DONE' : current ? 'INCOMPLETE' : 'REMINDER';
      return [{ type, status, currentAmount: euros(current), expectedAmount: euros(expected) } as const];
    });
    const effort = sumOf(planned, yearly);
    const years = daysBetween(savedOn, today) / 365;
    const rate = RATES[plan.savingsEvolutionRate ?? 'LOW'];
    const start = cents(plan.effortToSave?.employeeSaving ?? 0);
    // Growth is counted on the starting savings only. From 10,000 euros at 1.5 %, with 600 a year
    // planned, one year earns 150 and invests 10,600, so 10,750 are expected.
    const earned = Math.round(start * ((1 + rate) ** years - 1));
    const invested = start + Math.round(effort * years);
    const paid = sumOf(this.paidAfter(savedOn), (lot) => lot.cents);
    // What remains once money moved in and out is set aside: 11,000 euros now, 500 withdrawn,
    // 10,000 at the start and 600 paid in make a gain of 900.
    const gain = this.savings + this.withdrawnAfter(savedOn) - start - paid;
    return {
      operations,
      situationsComparison: {
        current: this.situation(this.savings, gain),
        expected: this.situation(invested + earned, earned),
      },
    };
  }

  declare({ retirementDate, fileId }: RetirementDemandRequest, on = this.portfolio.today): void {
    this.demands.push({
      id: String(this.demands.length + 1),
      date: at(on),
      retirementDate,
      status: 'UNDER_REVIEW',
      fileId: Buffer.from(fileId).toString('base64'),
    });
  }

  private restore({ childrenNumber, startedAt, salary, hasStatement, age, plan }: SampleProject): void {
    const saver = { birthDate: this.born, childrenNumber };
    const startDate = addYears(this.born, startedAt);
    // Goes through simulate and save like a real request, so the sample has an estimate behind it
    // and passes the same check.
    const { careerInformation, pensionSimulations } = this.simulate({
      saver,
      careerInformation: {
        startDate,
        inseeSocioprofessionalCategoryLabel: 'EXECUTIVE_EMPLOYEE',
        currentSalary: salary,
        earnedQuarters: quartersBetween(startDate, this.portfolio.today),
        missingQuarters: 0,
      },
      individualStatementSituationFileId: hasStatement ? 'sent-last-year' : undefined,
    });
    this.save({
      saver,
      careerInformation,
      pensionSimulation: pensionSimulations?.find((one) => one.age === age),
    });
    if (!plan) return;
    const { payments, ...goal } = plan;
    const savedOn = addYears(this.portfolio.today, -1);
    const effortToSave = {
      employeeSaving: euros(totalOn(this.portfolio, savedOn)),
      plannedPayments: payments,
    };
    // Set directly instead of through save: check compares employeeSaving with the savings of
    // today, while this plan holds the total of a year ago.
    this.plan = { request: { ...goal, effortToSave }, savedOn };
  }

  /** The estimate that gave the chosen pension, for the salary that is saved beside it. */
  private estimateBehind({
    careerInformation,
    pensionSimulation: chosen,
  }: RetirementProjectRequest): Estimate {
    // The saved estimate is also tried, so a project can be saved again after another simulation.
    // Salaries are compared by content, since each request may bring its own object.
    const estimate = [this.lastEstimate, this.saved?.estimate].find(
      (one) =>
        one &&
        isEqual(one.salary, careerInformation.currentSalary) &&
        one.answer.pensionSimulations?.some(
          ({ age, pensionAmount }) =>
            age === chosen?.age && cents(pensionAmount) === cents(chosen.pensionAmount),
        ),
    );
    if (!estimate) throw malformed('no simulation has given this age and this pension for this salary');
    return estimate;
  }

  private check({ effortToSave }: ActionPlanRequest): void {
    if (!effortToSave) return;
    // Compared with the total at this moment, so a plan filled in before the savings changed is
    // refused.
    if (cents(effortToSave.employeeSaving) !== this.savings)
      throw malformed(`employeeSaving is not the total of the savings, ${this.savings / 100}`);
    // A voluntary payment may be planned once for each periodicity, for instance monthly and
    // yearly together; other types may appear once whatever their periodicity.
    const kinds = effortToSave.plannedPayments.map(({ type, periodicity }) =>
      type === 'RECURRING_VOLUNTARY_PAYMENT' ? `${type} ${periodicity}` : type,
    );
    const twice = kinds.find((kind, index) => kinds.indexOf(kind) !== index);
    if (twice) throw malformed(`${twice} is planned twice`);
  }

  /**
   * Strictly after the day: what was paid on the day of saving is taken to be in the starting
   * savings already.
   */
  private paidAfter(day: Day): Lot[] {
    return this.portfolio.ledger.lots.filter((lot) => lot.nature === 'VER' && lot.day > day);
  }

  private withdrawnAfter(day: Day): Cents {
    const { ledger } = this.portfolio;
    const exits = ledger.exits.filter((exit) => exit.nature === 'RGT' && exit.day > day);
    return sumOf(exits, (exit) => ledger.valueOf(exit));
  }

  private get savings(): Cents {
    return sumOf(totalsOf(this.portfolio), ({ amount }) => amount);
  }

  private situation(savings: Cents, performance: Cents) {
    // Monthly income at the usual age, whatever age the project has: 10,750 euros × 0.038 / 12
    // gives 34.04.
    const income = Math.round((savings * annuityRateAt(USUAL_AGE)) / 12);
    return {
      savingsAmount: euros(savings),
      lifeAnnuity: { amount: euros(income) },
      performanceAmount: euros(performance),
      investmentsTotalAmount: euros(savings - performance),
    };
  }

  private yearsUntil(age = USUAL_AGE): number {
    // Never negative, so an age already reached means no growth rather than a discount. Dividing
    // by 365.25 evens out leap years.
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
    // A monthly part of the yearly annuity: 100,000 euros at 64 give 3,800 a year, hence 316.67.
    const income = Math.round((capital * annuityRateAt(age)) / 12);
    return {
      projectedAmount: euros(capital),
      projectedLifeAnnuity: { amount: euros(income), periodicity: 'MONTHLY' },
    };
  }
}
