/*
 * Checks how API records become view models and how view models become requests, with today held
 * at one date so that lengths of careers can be predicted. The factories come from Angular's
 * injector, which is configured again before each test, while the progress and voluntary payment
 * functions are called directly. Project and action plan requests pass through JSON before they
 * are compared, so those expectations describe the body that would be sent. Several tests are
 * tables whose rows carry both the input and the expected figures.
 */
import { TestBed } from '@angular/core/testing';
import { DateHelper } from '@core/helpers/date-helper';
import type { PaymentFrequency, PlannedPaymentType } from '@core/models/retirement-values';
import { provideTestApp } from '@core/testing/test-app';
import { COMPANY_PAYMENT_TYPES, createPlannedPayment } from '../models/planned-payment';
import type { ActionPlanVM, SaverInformationVM } from '../models/retirement-plan';
import { RetirementPlanningStep, RetirementSimulationMode } from '../models/retirement-values';
import { euro, followUp, planRecord, projectRecord } from '../testing/samples';
import { ActionPlanFactory } from './action-plan-factory';
import { CareerHistoryFactory } from './career-history-factory';
import { buildPlanProgress, completionOf } from './plan-progress';
import { RetirementProjectFactory } from './retirement-project-factory';
import { RetirementSimulationFactory } from './retirement-simulation-factory';
import { buildVoluntaryPayments } from './voluntary-payments';

/**
 * Holds just the texts that the objective dialog needs here. The {{amount}} placeholder is filled
 * by the code under test, so the expected sentences further down contain both the wording and the
 * formatted amount.
 */
const texts = {
  component: { common: { devise: ' €', 'period-unit': { MONTH: 'month' } } },
  page: {
    retirement: {
      planning: {
        'action-plan': {
          simulation: {
            'update-objective-modal': {
              content: {
                'decrease-objective': 'down to {{amount}}',
                'increase-objective': 'up to {{amount}}',
              },
            },
          },
        },
      },
    },
  },
};
/**
 * A JSON round trip drops keys whose value is undefined and keeps those that are null. The
 * difference matters for requests, where an absent action plan and a null one are two different
 * messages.
 */
const onTheWire = (body: unknown): unknown => JSON.parse(JSON.stringify(body));

/**
 * Type, amount and periodicity, in that order. The amount may be undefined, to stand for a payment
 * the saver has not filled in.
 */
type Planned = readonly [PlannedPaymentType, number | undefined, PaymentFrequency];
/**
 * The position in the argument list becomes the payment's id. The yearly investment is fixed at 0
 * and not summed from the payments, and no plan type is set, so a test that needs one adds it.
 */
const planPaying = (...payments: Planned[]): ActionPlanVM => ({
  effortToSave: {
    savingAmount: 40_000,
    yearlyInvestment: 0,
    plannedPayments: payments.map(([type, value, periodicity], id) =>
      createPlannedPayment({ type, amount: euro(value), periodicity }, id),
    ),
  },
});

beforeEach(() => {
  // Only Date is faked, so real timers keep running. Months count from 0 in this constructor: 5 is
  // June, which makes today 16 June 2026 in local time. The figures for open careers below depend
  // on it.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 5, 16) });
  TestBed.configureTestingModule({ providers: provideTestApp({ texts: [texts] }) });
});
// Gives the real clock back, so that the fixed date does not reach tests that run later.
afterEach(() => vi.useRealTimers());

describe('a pension estimate', () => {
  // A function and not a value, because the body of describe runs before beforeEach has configured
  // the injector.
  const simulations = () => TestBed.inject(RetirementSimulationFactory);
  const saverSince = (start: string): SaverInformationVM => ({
    careerStartDate: DateHelper.createDate(start),
    salary: { amount: 2400, periodicity: 'MONTHLY' },
  });

  // A salary of 2,400 adds 200 for each month. Ten years are 120 months: 40 quarters and 24,000.
  // Four months are 1.33 quarters, rounded to 1, and 800. From 28 January it is 4 months and 19 of
  // 31 days, about 4.61 months: 1.54 quarters, rounded to 2, and 922.58. A career that starts
  // today gives 0 for both.
  it.each([
    ['2016-06-16', 40, 24_000],
    ['2026-02-16', 1, 800],
    ['2026-01-28', 2, 922.58],
    ['2026-06-16', 0, 0],
  ])('is asked quickly for a career since %s with %i quarters', (startDate, quarters, income) => {
    const demand = simulations().createSimulationDemand(
      RetirementSimulationMode.QUICK_SIMULATION,
      saverSince(startDate),
      { fileId: 'older' },
    );
    // A statement was passed in, yet quick mode must not mention it: the mode decides, not the
    // presence of a file.
    expect(demand).not.toHaveProperty('individualStatementSituationFileId');
    expect(demand.careerInformation).toMatchObject({
      estimatedLastSalary: null,
      earnedQuarters: quarters,
      missingQuarters: 0,
      workingPeriods: [{ startDate, quarters, incomeAmount: euro(income) }],
    });
  });

  // The three career fields must be null and not estimated, since the file named in the same
  // request supplies them.
  it('leaves the career to the statement when there is one', () => {
    const mode = RetirementSimulationMode.WITH_CAREER_STATEMENT_SIMULATION;
    expect(
      simulations().createSimulationDemand(mode, saverSince('2016-06-16'), { fileId: 'f1' }),
    ).toMatchObject({
      careerInformation: { earnedQuarters: null, missingQuarters: null, workingPeriods: null },
      individualStatementSituationFileId: 'f1',
    });
  });

  it('holds its ages in rising order, or none at all', () => {
    expect(simulations().buildRetirementSimulationVM(projectRecord())).toMatchObject({
      pensionSimulations: [{ age: 62 }, { age: 64 }, { age: 67 }],
      maxPensionAmount: 2100,
    });
    // With no simulations both keys are left out. A maximum taken over an empty list would be
    // -Infinity, which must never reach the screen.
    const empty = simulations().buildRetirementSimulationVM({ ...projectRecord(), pensionSimulations: [] });
    expect([empty.pensionSimulations, empty.maxPensionAmount]).toEqual([undefined, undefined]);
  });

  // Only a yearly salary is divided: 40,000 / 12 is 3,333.33 after rounding to cents. A monthly
  // one passes through unchanged.
  it.each([
    ['MONTHLY', 40_000],
    ['YEARLY', 3333.33],
  ] as const)('gives a %s last salary of 40,000 as %d a month', (periodicity, monthly) => {
    const careerInformation = { estimatedLastSalary: { amount: euro(40_000), periodicity } };
    const estimate = simulations().buildRetirementSimulationVM({ ...projectRecord(), careerInformation });
    expect(estimate.estimatedLastMonthSalary).toBe(monthly);
  });
});

it('charts each period of a career on both rows, an open one until today', () => {
  const careers = TestBed.inject(CareerHistoryFactory);
  const history = careers.buildCareerHistory({
    careerInformation: {
      workingPeriods: [
        { startDate: '2010-01-01', sector: 'PRIVATE', status: 'COMPLETE' },
        { startDate: '2001-01-01', endDate: '2004-12-31', sector: 'PUBLIC', status: 'UNKNOWN' },
      ],
    },
  });
  // Two periods give four rows: first both periods as they are, then the filler of the public one
  // on the private row, then the filler of the private one on the public row. Fillers have no
  // status, and the period without an end date closes today.
  const rows = history && careers.buildCareerPeriodsGraph(history);
  expect(
    rows?.map(({ endDate, sector, status }) => [DateHelper.formatYYYYMMDD(endDate), sector, status]),
  ).toEqual([
    ['2026-06-16', 'PRIVATE', 'COMPLETE'],
    ['2004-12-31', 'PUBLIC', 'UNKNOWN'],
    ['2004-12-31', 'PRIVATE', undefined],
    ['2026-06-16', 'PUBLIC', undefined],
  ]);
});

describe('a project', () => {
  const projects = () => TestBed.inject(RetirementProjectFactory);
  const record = projectRecord(planRecord());
  // Builds a new view model from the shared record at each call, so a test cannot pass its changes
  // on to the next through it.
  const read = () => projects().buildRetirementProjectVM(record) ?? {};

  it('is written as it was read, and without its plan at the estimate step', () => {
    const { saver, careerInformation, pensionSimulation } = record;
    expect(onTheWire(projects().buildRetirementProject(read(), RetirementPlanningStep.ESTIMATE))).toEqual({
      saver,
      careerInformation,
      pensionSimulation,
    });
  });

  // A present saving of 0 is a real answer and must be sent as 0. Only null falls back to the
  // 40,000 already in the plan, so a plain truthiness check on this value would break the second
  // row.
  it.each([
    [25_000, 25_000],
    [0, 0],
    [null, 40_000],
  ])('is saved, with present savings of %s, with savings of %d', (present, sent) => {
    // The step is undefined here, which counts as any step other than the estimate, so the action
    // plan is part of the request.
    expect(onTheWire(projects().buildRetirementProject(read(), undefined, present).actionPlan)).toEqual({
      ...planRecord(),
      goalLifeAnnuities: null,
      unallocableSavings: null,
      effortToSave: {
        employeeSaving: euro(sent),
        plannedPayments: planRecord().effortToSave?.plannedPayments,
      },
    });
  });

  // Missing salaries still become records with a currency and no value. The plan has a goal but no
  // type and is sent as null, and no pension has been chosen, so that key is absent.
  it('can be written while it holds nothing', () => {
    const noAmount = { amount: { currencyCode: 'EUR' } };
    expect(onTheWire(projects().buildRetirementProject({ actionPlan: { goalCapital: 1 } }))).toEqual({
      saver: {},
      careerInformation: { currentSalary: noAmount, estimatedLastSalary: noAmount },
      actionPlan: null,
    });
  });

  it('has a follow-up only when both situations are there, whatever one operation lacks', () => {
    const track = (changes: object) =>
      projects().buildRetirementProjectTrackingVM({ ...followUp, ...changes });
    expect(track({})).toEqual({
      actions: [
        { type: 'VOLUNTARY_PAYMENT', status: 'INCOMPLETE', currentAmount: 300, expectedAmount: 1200 },
      ],
      currentAmount: 1000,
      currentLifeAnnuityAmount: 10,
      currentPerformanceAmount: 100,
      currentInvestedAmount: 900,
      expectedAmount: 2000,
      expectedLifeAnnuityAmount: 20,
      expectedPerformanceAmount: 200,
      expectedInvestedAmount: 1800,
    });
    // Missing operations empty the list of actions but keep the follow-up, whereas a missing
    // comparison, next, leaves nothing to show and gives null.
    expect(track({ operations: undefined })?.actions).toEqual([]);
    expect(track({ situationsComparison: undefined })).toBeNull();
    const paid = { type: 'VOLUNTARY_PAYMENT', status: 'REMINDER' };
    // The first operation has no expected amount and is dropped, while the second, alike but for
    // its 600, stays.
    expect(track({ operations: [paid, { ...paid, expectedAmount: euro(600) }] })?.actions).toEqual([
      { ...paid, expectedAmount: 600 },
    ]);
  });
});

describe('an action plan', () => {
  const plans = () => TestBed.inject(ActionPlanFactory);

  it('is read with numbered payments and their yearly sum; an annuity wins over a capital', () => {
    const goalLifeAnnuities = { amount: euro(300), periodicity: 'MONTHLY' } as const;
    expect(plans().buildActionPlanVM(planRecord())?.type).toBe('CAPITAL_OUTFLOW');
    // The sample plan has a capital goal already, as the check above shows, so adding an annuity
    // gives it both and the annuity must decide the type.
    expect(plans().buildActionPlanVM(planRecord({ goalLifeAnnuities }))).toMatchObject({
      type: 'LIFE_ANNUITY',
      effortToSave: {
        savingAmount: 40_000,
        yearlyInvestment: 1700,
        plannedPayments: [
          { id: 0, isPeriodicityEditable: true },
          { id: 1, isPeriodicityEditable: false },
        ],
      },
    });
  });

  it('is simulated without one-time payments and those that have no amount', () => {
    // One payment for each case: a one-time payment is left out despite its 900, one without an
    // amount is left out, and one of 0 is kept because 0 is an amount. The unallocable saving of
    // 0, by contrast, is sent as null.
    const plan: ActionPlanVM = {
      ...planPaying(
        ['ONE_TIME_VOLUNTARY_PAYMENT', 900, 'YEARLY'],
        ['TIME_SAVING_ACCOUNT', undefined, 'YEARLY'],
        ['ADDITIONAL_INVESTMENT', 0, 'YEARLY'],
      ),
      type: 'LIFE_ANNUITY',
      goalLifeAnnuities: { amount: 1000, periodicity: 'MONTHLY' },
      unallocableSavingAmount: 0,
    };
    // The 500 passed in replaces the plan's own 40,000 as the employee's saving.
    expect(onTheWire(plans().buildActionPlanSimulationRequest(plan, null, 500))).toEqual({
      simulationMode: 'LIFE_ANNUITY',
      actionPlan: {
        goalCapital: euro(0),
        goalLifeAnnuities: { amount: euro(1000), periodicity: 'MONTHLY' },
        unallocableSavings: null,
        effortToSave: {
          employeeSaving: euro(500),
          plannedPayments: [{ type: 'ADDITIONAL_INVESTMENT', amount: euro(0), periodicity: 'YEARLY' }],
        },
      },
    });
  });

  // The wording depends on whether the proposed 950 lies below or above the present objective:
  // 1,200 goes down, 0 and 900 go up. An annuity also names its period.
  it.each([
    ['CAPITAL_OUTFLOW', 1200, 'down to 950 €'],
    ['CAPITAL_OUTFLOW', 0, 'up to 950 €'],
    ['LIFE_ANNUITY', 900, 'up to 950 € / month'],
  ] as const)('proposes for a %s of %d: %s', (type, objective, content) => {
    expect(plans().buildObjectiveAdjustmentRequest(type, objective, 950)?.dialogOptions.content).toBe(
      content,
    );
  });

  it('offers five kinds of company payment, in order', () => {
    expect(COMPANY_PAYMENT_TYPES).toEqual([
      'MANDATORY_PROFIT_SHARING',
      'COMPLEMENTARY_PROFIT_SHARING',
      'TIME_SAVING_ACCOUNT',
      'ADDITIONAL_INVESTMENT',
      'COMPULSORY_CONTRIBUTIONS',
    ]);
  });

  // Each row gives the payments, whether any of the saver's own money is counted, and the
  // recurring sums. A one-time payment counts as own money but has no recurring sum. Company
  // payments and amounts of 0 count for neither. The monthly sum, 50.1 + 25.2 = 75.3, comes before
  // the yearly 600 although the yearly payment is listed first.
  it.each<[string, Planned[], boolean, number[]]>([
    ['a one-time payment', [['ONE_TIME_VOLUNTARY_PAYMENT', 1000, 'YEARLY']], true, []],
    [
      'company payments and one of 0',
      [
        ['TIME_SAVING_ACCOUNT', 500, 'YEARLY'],
        ['RECURRING_VOLUNTARY_PAYMENT', 0, 'MONTHLY'],
      ],
      false,
      [],
    ],
    [
      'recurring payments',
      [
        ['RECURRING_VOLUNTARY_PAYMENT', 600, 'YEARLY'],
        ['RECURRING_VOLUNTARY_PAYMENT', 50.1, 'MONTHLY'],
        ['RECURRING_VOLUNTARY_PAYMENT', 25.2, 'MONTHLY'],
      ],
      true,
      [75.3, 600],
    ],
  ])('ends with the voluntary payments of %s', (_, payments, hasAny, sums) => {
    expect(buildVoluntaryPayments(planPaying(...payments))).toMatchObject({
      hasAny,
      recurring: sums.map((amount) => ({ amount })),
    });
  });
});

describe('the progress of a followed plan', () => {
  // Percentages are of the larger of objective and current amount. Behind: 360 of 900 is 40 % and
  // 540 is 60 %. Beyond: the base becomes 1,000, so the current amount fills the bar, and the
  // expected 2,000 is cut from 200 to 100 %. On time, nothing is marked as expected because the
  // savings are not behind it.
  it.each([
    [
      'behind',
      900,
      360,
      540,
      { current: 360, rest: 540, currentPercent: 40, expected: { amount: 540, percent: 60 } },
    ],
    ['on time', 900, 540, 540, { current: 540, rest: 360, currentPercent: 60 }],
    [
      'beyond the objective',
      900,
      1000,
      2000,
      { current: 1000, rest: 0, currentPercent: 100, expected: { amount: 2000, percent: 100 } },
    ],
    ['without an objective', 0, 360, 540, { current: 360, rest: 0 }],
  ])('%s', (_, objective, current, expected, progress) => {
    expect(
      buildPlanProgress(
        { type: 'CAPITAL_OUTFLOW', goalCapital: objective },
        { actions: [], currentAmount: current, expectedAmount: expected },
      ),
    ).toEqual(progress);
    // The same figures as an annuity must give the same progress. The capital goal and current
    // amount of 1 are there to spoil the result if the capital side were read by mistake.
    expect(
      buildPlanProgress(
        {
          type: 'LIFE_ANNUITY',
          goalCapital: 1,
          goalLifeAnnuities: { amount: objective, periodicity: 'MONTHLY' },
        },
        {
          actions: [],
          currentAmount: 1,
          currentLifeAnnuityAmount: current,
          expectedLifeAnnuityAmount: expected,
        },
      ),
    ).toEqual(progress);
  });

  // Unlike the bar, this share is not capped: 1,080 of 900 is 120 %. An objective of 0 gives
  // undefined, which avoids a division by zero.
  it('may pass 100 %, and is no share of 0', () => {
    expect([completionOf(1080, 900), completionOf(1080, 0)]).toEqual([120, undefined]);
  });
});
