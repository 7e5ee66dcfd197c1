/*
 * Builds sample retirement records for tests: a pension at a given age, an action plan, a whole
 * project, a projection and a follow-up. The larger builders are put together from the smaller
 * ones, and amounts go through one euro helper, so a test passes just the figures it cares about.
 */
import type {
  ActionPlanRecord,
  ActionPlanSimulationRecord,
  PensionAtAgeRecord,
  RetirementFollowUp,
  RetirementProjectRecord,
} from '@core/models/retirement';

/**
 * Without an argument the record still has its currency, with an undefined value: an amount that
 * is not known.
 */
export const euro = (value?: number) => ({ value, currencyCode: 'EUR' });

/**
 * The basic plan carries the whole amount, as there is no complementary plan: pensionAt(64, 1800)
 * gives 1800 in both places.
 */
export const pensionAt = (age: number, amount: number): PensionAtAgeRecord => ({
  age,
  pensionAmount: euro(amount),
  periodicity: 'MONTHLY',
  basicPlan: {
    amount: euro(amount),
    monthlyBonusAmount: euro(12),
    monthlyMalusAmount: euro(34),
    malusYears: 3,
  },
  complementaryPlan: null,
});

/**
 * The changes are spread last and one level deep: passing effortToSave replaces the whole block,
 * planned payments included.
 */
export const planRecord = (changes: Partial<ActionPlanRecord> = {}): ActionPlanRecord => ({
  goalCapital: euro(90_000),
  status: 'SAVED',
  hasSubscribedToNotifications: true,
  savingsEvolutionRate: 'MEDIUM',
  effortToSave: {
    employeeSavingProjectedValorisation: { projectedAmount: euro(40_000) },
    plannedPayments: [
      { type: 'RECURRING_VOLUNTARY_PAYMENT', amount: euro(100), periodicity: 'MONTHLY' },
      { type: 'TIME_SAVING_ACCOUNT', amount: euro(500), periodicity: 'YEARLY' },
    ],
  },
  ...changes,
});

/**
 * The simulations are out of age order on purpose of no caller: 67, 62, 64. The chosen one equals
 * the entry for 64 but is a separate object, so compare by value and not by reference.
 */
export const projectRecord = (actionPlan?: ActionPlanRecord): RetirementProjectRecord => ({
  saver: { birthDate: '1980-02-29', childrenNumber: 2 },
  careerInformation: {
    startDate: '2003-09-01',
    inseeSocioprofessionalCategoryLabel: 'FARMER',
    currentSalary: { amount: euro(2500), type: 'NET', periodicity: 'MONTHLY', evolutionRate: 'NO' },
    estimatedLastSalary: { amount: euro(3000), type: 'NET', periodicity: 'MONTHLY', evolutionRate: 'NO' },
    earnedQuarters: 90,
    missingQuarters: 82,
    basedOnRIS: false,
  },
  legalRetirementAge: 62,
  fullRateRetirementAge: 67,
  pensionSimulations: [pensionAt(67, 2100), pensionAt(62, 1500), pensionAt(64, 1800)],
  pensionSimulation: pensionAt(64, 1800),
  actionPlan,
});

/** The same two figures stand as capitals and as monthly annuities. */
export const projection = (savings: number, payments = 0): ActionPlanSimulationRecord => {
  const valued = (value: number) => ({
    projectedAmount: euro(value),
    projectedLifeAnnuity: { amount: euro(value), periodicity: 'MONTHLY' as const },
  });
  // Payments left out count as 0 and still give a full valorisation block, not a missing one.
  return {
    effortToSave: {
      employeeSavingProjectedValorisation: valued(savings),
      plannedPaymentsProjectedValorisation: valued(payments),
      plannedPayments: [],
    },
    requiredMonthlyInvestment: euro(0),
  };
};

/**
 * The parts add up to the savings: 1000 gives 900 invested and 100 of performance, with an annuity
 * of 10.
 */
const situation = (savings: number) => ({
  savingsAmount: euro(savings),
  lifeAnnuity: { amount: euro(savings / 100) },
  performanceAmount: euro(savings / 10),
  investmentsTotalAmount: euro(savings * 0.9),
});

/**
 * This is one shared object, not a builder: a test that changes it changes it for the other users
 * of the module too. The payment stands at 300 out of 1200, and the savings at 1000 where 2000
 * were expected.
 */
export const followUp: RetirementFollowUp = {
  operations: [
    { type: 'VOLUNTARY_PAYMENT', status: 'INCOMPLETE', currentAmount: euro(300), expectedAmount: euro(1200) },
  ],
  situationsComparison: { current: situation(1000), expected: situation(2000) },
};
