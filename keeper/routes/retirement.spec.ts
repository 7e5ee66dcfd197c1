/*
 * Drives the retirement routes through signed-in visitors, from a first pension estimate to a
 * simulated plan and a saved project. `begin` signs Georges in on a fixed day and returns helpers
 * bound to his session, his career and his first estimate, so a test states only what it changes.
 * The last tests use Camille, whose plan is already being followed, to check the state of her
 * actions on several days and her figures after a withdrawal.
 */
import type { ItemsList } from '@core/models/common';
import type {
  ActionPlanSimulationRecord,
  PensionSimulationRecord,
  RetirementFollowUp,
  RetirementProjectRecord,
} from '@core/models/retirement';
import type { Products } from '@core/models/saving';
import { ACTIONS } from '../control/actions';
import { Visitor } from '../testing';

const euro = (value: number) => ({ value, currencyCode: 'EUR' });
const monthly = (value: number) => ({
  type: 'RECURRING_VOLUNTARY_PAYMENT',
  amount: euro(value),
  periodicity: 'MONTHLY',
});
const bonus = { type: 'MANDATORY_PROFIT_SHARING', amount: euro(500), periodicity: 'YEARLY' };

const saver = { birthDate: '1963-07-19', childrenNumber: 0 };
/**
 * Only the salary and its period vary, so two estimates that differ can differ for no other
 * reason.
 */
const careerWith = (salary: number, periodicity = 'MONTHLY') => ({
  startDate: '1985-09-01',
  currentSalary: { amount: euro(salary), type: 'GROSS', periodicity, evolutionRate: 'NO' },
  earnedQuarters: 162,
});

/** Georges, who has no project, after his first estimate. */
async function begin() {
  const georges = await new Visitor({ today: '2026-03-10' }).signIn('georges');
  const estimate = (careerInformation: object) =>
    georges.answer<PensionSimulationRecord>('POST', 'retirement.pensionSimulations', {
      body: { saver, careerInformation },
    });
  const careerInformation = careerWith(2900);
  const answer = await estimate(careerInformation);
  const { additionalInformation } = await georges.get<Products>('saving.products');
  const total = additionalInformation?.globalAmounts?.total;
  // Taken from the answer rather than typed, because a saved pension has to fit the career beside
  // it: the refusal test sends this one with a salary of 5000 and expects 400.
  const pensionSimulation = answer.pensionSimulations?.find(({ age }) => age === 67);
  return {
    georges,
    estimate,
    answer,
    // The savings default to the total that the products route reports. A plan built on another
    // sum is refused, which the test with `euro(0)` relies on.
    planWith: (plannedPayments: object[], employeeSaving: unknown = total) => ({
      goalCapital: euro(200_000),
      savingsEvolutionRate: 'MEDIUM',
      unallocableSavings: euro(1000),
      effortToSave: { employeeSaving, plannedPayments },
    }),
    simulate: (actionPlan: object) =>
      georges.answer<ActionPlanSimulationRecord>('POST', 'retirement.actionPlanSimulations', {
        body: { actionPlan, retirementAge: 67, simulationMode: 'CAPITAL' },
      }),
    // `changes` is spread last and replaces whole top-level fields. The status is returned instead
    // of being checked here, so that tests can compare refusals as well as successes.
    save: async (changes: object = {}) => {
      const body = { saver, careerInformation, pensionSimulation, ...changes };
      return (await georges.call('PUT', 'retirement.retirementProject', { body })).status;
    },
  };
}

describe('planning a retirement', () => {
  it('goes from the first estimate to a plan that reaches its aim', async () => {
    const { georges, planWith, simulate, save } = await begin();
    expect((await georges.call('GET', 'retirement.retirementProject')).status).toBe(404);

    // A plan of 50 a month falls short of the goal, and the answer tells how much more is needed
    // each month.
    const missing = (await simulate(planWith([monthly(50)]))).requiredMonthlyInvestment?.value ?? 0;
    expect(missing).toBeGreaterThan(0);
    // Adds the missing sum to the 50 already planned, plus one cent in case that sum was rounded
    // down. The addition is done in cents to end on a whole cent: with 120.50 missing, 5001 +
    // 12050 is 17051, so the payment becomes 170.51.
    const plan = planWith([monthly(Math.round(5001 + missing * 100) / 100)]);
    const enough = await simulate(plan);
    expect(enough.requiredMonthlyInvestment?.value).toBe(0);

    await save({ actionPlan: { ...plan, status: 'VALIDATED' } });
    // This save names no action plan, yet the project read below must still hold the validated
    // one: leaving the plan out does not remove it.
    await save({ saver: { ...saver, childrenNumber: 1 } });
    // The plan was sent without this projection, so finding it in the project shows that the
    // server works it out on saving and agrees with its own simulation.
    const employeeSavingProjectedValorisation = enough.effortToSave?.employeeSavingProjectedValorisation;
    expect(await georges.get<RetirementProjectRecord>('retirement.retirementProject')).toMatchObject({
      saver: { childrenNumber: 1 },
      actionPlan: { status: 'VALIDATED', effortToSave: { employeeSavingProjectedValorisation } },
    });
  });

  it('gives ages by the year of birth, a pension for each, and the last salary in the period typed', async () => {
    const { estimate, answer } = await begin();
    const { legalRetirementAge, fullRateRetirementAge, pensionSimulations = [] } = answer;
    // Ages are years with quarters as fractions: 62.75 is 62 years and 9 months.
    expect(legalRetirementAge).toBe(62.75);
    expect(pensionSimulations.map(({ age }) => age)).toEqual(
      expect.arrayContaining([62.75, fullRateRetirementAge]),
    );
    const pensions = pensionSimulations.map(({ pensionAmount }) => pensionAmount?.value ?? 0);
    // The amounts must already stand in rising order, so sorting them has to change nothing. The
    // copy is needed because `sort` works in place and would otherwise compare the list with
    // itself.
    expect(pensions).toEqual([...pensions].sort((a, b) => a - b));
    // 2900 a month times 12 is 34,800 a year, so the pensions must be equal to those of the first
    // estimate, while the last salary comes back as the yearly sum that was typed.
    expect(await estimate(careerWith(34_800, 'YEARLY'))).toMatchObject({
      careerInformation: { estimatedLastSalary: { amount: euro(34_800), periodicity: 'YEARLY' } },
      pensionSimulations,
    });
  });

  it('keeps an estimate that was not saved out of the project, which can still be saved', async () => {
    const { georges, estimate, save } = await begin();
    await save();
    const project = await georges.get('retirement.retirementProject');
    // The newest estimate is now for another salary. The project must not follow it, and the
    // career of 2900 with its own pension must still be accepted by the last `save`.
    await estimate(careerWith(5000));
    expect(await georges.get('retirement.retirementProject')).toEqual(project);
    expect(await save()).toBeLessThan(300);
  });

  it('refuses what the app must not send', async () => {
    const { georges, estimate, planWith, save } = await begin();
    await save();
    // With 5000 estimated as well, the `oldPension` case below sends a career that the server has
    // already seen, and what does not fit is the pension, which belongs to 2900.
    await estimate(careerWith(5000));
    const body = {
      saver,
      careerInformation: careerWith(2900),
      individualStatementSituationFileId: 'unknown',
    };
    // The statuses are gathered in one object so that a failure shows each case that differs. The
    // two monthly payments have different amounts, 10 and 20, which does not make them distinct:
    // they share their type and their period.
    expect({
      oldPension: await save({ careerInformation: careerWith(5000) }),
      otherSavings: await save({ actionPlan: planWith([], euro(0)) }),
      twoOfAType: await save({ actionPlan: planWith([bonus, bonus]) }),
      twoOfAPeriodicity: await save({ actionPlan: planWith([monthly(10), monthly(20)]) }),
      unknownFile: (await georges.call('POST', 'retirement.pensionSimulations', { body })).status,
    }).toEqual({
      oldPension: 400,
      otherSavings: 400,
      twoOfAType: 400,
      twoOfAPeriodicity: 400,
      unknownFile: 400,
    });
  });

  it.each(['2026-01-02', '2026-04-27', '2026-05-16', '2027-05-17', '2026-11-16', '2026-12-31'])(
    'follows Camille’s plan with an action in each state on %s',
    async (today) => {
      const camille = await new Visitor({ today }).signIn('camille');
      const { items } = await camille.get<ItemsList<RetirementFollowUp>>('retirement.followUp');
      // Arrays are matched by position and length, so exactly these four operations must come in
      // this order. The third names no status because it may differ between the dates.
      expect(items[0]?.operations).toMatchObject([
        { type: 'VOLUNTARY_PAYMENT', status: 'INCOMPLETE' },
        { type: 'MANDATORY_PROFIT_SHARING', status: 'DONE' },
        { type: 'COMPLEMENTARY_PROFIT_SHARING' },
        { type: 'TIME_SAVING_ACCOUNT', status: 'REMINDER' },
      ]);
    },
  );

  it('counts no withdrawal as a loss of the plan', async () => {
    const camille = await new Visitor({ today: '2026-03-10' }).signIn('camille');
    const now = async () => {
      const { items } = await camille.get<ItemsList<RetirementFollowUp>>('retirement.followUp');
      return items[0]?.situationsComparison?.current;
    };
    const before = await now();
    const body = {
      type: 'AVAILABLE',
      inputMode: 'TOTAL',
      products: null,
      locked: null,
      taxExemptionDemand: false,
    };
    await camille.answer('POST', 'redemption.redemptionDemands', { body });
    // A day is closed between the two readings, so the second one is taken after the demand has
    // been through the end of a day.
    ACTIONS['close-day'].apply(camille.world);
    const after = await now();
    expect(after?.savingsAmount?.value).toBeLessThan(before?.savingsAmount?.value ?? 0);
    // With 0 digits, `toBeCloseTo` accepts a difference below 0.5. The savings must have dropped
    // while the performance stays within half a euro, so money taken out may not be counted as a
    // fall in value.
    expect(after?.performanceAmount?.value).toBeCloseTo(before?.performanceAmount?.value ?? 0, 0);
  });
});
