import type {
  ActionPlanSimulationRecord,
  PensionSimulationRecord,
  RetirementFollowUp,
  RetirementProjectRecord,
} from '@core/models/retirement';
import type { ItemsList } from '@core/models/common';
import { Visitor } from '../testing';

const euro = (value: number) => ({ value, currencyCode: 'EUR' });

describe('planning a retirement', () => {
  it('goes from the first estimate to a plan that reaches its aim', async () => {
    const hugo = await new Visitor({ today: '2026-03-10' }).signIn('hugo');
    expect((await hugo.call('GET', 'retirement.retirementProject')).status).toBe(404);

    const saver = { birthDate: '1990-09-08', childrenNumber: 0 };
    const careerInformation = {
      startDate: '2013-09-01',
      currentSalary: { amount: euro(2900), type: 'GROSS', periodicity: 'MONTHLY', evolutionRate: 'MEDIUM' },
      earnedQuarters: 50,
    };
    const { pensionSimulations } = await hugo.answer<PensionSimulationRecord>(
      'POST',
      'retirement.pensionSimulations',
      { body: { saver, careerInformation } },
    );
    const pensions = pensionSimulations.map(({ pensionAmount }) => pensionAmount.value ?? 0);
    expect(pensions).toEqual([...pensions].sort((a, b) => a - b));

    const plan = {
      goalCapital: euro(100_000),
      savingsEvolutionRate: 'MEDIUM',
      effortToSave: {
        employeeSaving: euro(7000),
        plannedPayments: [{ type: 'RECURRING_VOLUNTARY_PAYMENT', amount: euro(50), periodicity: 'MONTHLY' }],
      },
    };
    const simulate = (actionPlan: object) =>
      hugo.answer<ActionPlanSimulationRecord>('POST', 'retirement.actionPlanSimulations', {
        body: { actionPlan, retirementAge: 64, simulationMode: 'CAPITAL' },
      });
    const first = await simulate(plan);
    const missing = first.requiredMonthlyInvestment.value ?? 0;
    expect(missing).toBeGreaterThan(0);
    const [payment] = plan.effortToSave.plannedPayments;
    const enough = await simulate({
      ...plan,
      effortToSave: {
        ...plan.effortToSave,
        plannedPayments: [{ ...payment, amount: euro(50 + missing + 0.01) }],
      },
    });
    expect(enough.requiredMonthlyInvestment.value).toBe(0);

    const [pensionSimulation] = pensionSimulations;
    await hugo.answer('PUT', 'retirement.retirementProject', {
      body: { saver, careerInformation, pensionSimulation, actionPlan: { ...plan, status: 'VALIDATED' } },
    });
    await hugo.answer('PUT', 'retirement.retirementProject', {
      body: { saver: { ...saver, childrenNumber: 1 }, careerInformation, pensionSimulation },
    });
    const project = await hugo.get<RetirementProjectRecord>('retirement.retirementProject');
    expect(project).toMatchObject({
      saver: { childrenNumber: 1 },
      actionPlan: { status: 'VALIDATED', goalCapital: euro(100_000) },
    });
  });

  it('follows a plan with what has really been paid', async () => {
    const camille = await new Visitor({ today: '2026-06-10' }).signIn('camille');
    const { items } = await camille.get<ItemsList<RetirementFollowUp>>('retirement.followUp');
    expect(items[0]?.operations).toContainEqual(
      expect.objectContaining({ type: 'MANDATORY_PROFIT_SHARING', status: 'DONE' }),
    );
  });
});
