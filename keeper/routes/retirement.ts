/*
 * Connects the retirement project, its simulations and its follow-up to HTTP. The first half
 * builds shapes, small checks combined into larger ones, which say what body each route takes. The
 * handlers pass that body to `employee.retirement`, which holds the project and does the sums.
 * What they add themselves is the lookup of a career statement, the wrapping of results, and a 404
 * where a project or a plan is needed and there is none.
 */
import type { Amount } from '@core/models/common';
import type {
  ActionPlanRequest,
  ActionPlanSimulationRequest,
  CareerRecord,
  GoalCapitalRequest,
  LifeAnnuityRecord,
  PensionAtAgeRecord,
  PensionPlanRecord,
  PensionSimulationRequest,
  PlannedPaymentRecord,
  RetirementProjectRequest,
  SalaryRecord,
  SaverRecord,
  WorkingPeriodRecord,
} from '@core/models/retirement';
import type { Api } from '../http/api';
import { malformed, notFound } from '../http/failure';
import { day, flag, list, number, oneOf, optional, record, text, type Shape } from '../http/shape';
import { money } from '../http/shape-common';
import { euros } from '../world/savings/amounts';

/** Forms send amounts that were never typed as a currency alone. */
const typed: Shape<Amount> = record<Amount>({
  value: optional(number),
  currencyCode: optional(oneOf('EUR')),
});
const frequency = oneOf('MONTHLY', 'YEARLY');

/**
 * A half-filled form passes: `amount` has to be there, but its value and currency may both be
 * missing. Shapes that need a real sum use `money` instead.
 */
const salary = record<SalaryRecord>({
  amount: typed,
  type: optional(oneOf('GROSS', 'NET')),
  periodicity: optional(frequency),
  evolutionRate: optional(oneOf('NO', 'MEDIUM', 'HIGH')),
});
const saver = record<SaverRecord>({ birthDate: optional(day), childrenNumber: optional(number) });
const career = record<CareerRecord>({
  startDate: optional(day),
  inseeSocioprofessionalCategoryLabel: optional(text),
  currentSalary: optional(salary),
  estimatedLastSalary: optional(salary),
  earnedQuarters: optional(number),
  missingQuarters: optional(number),
  workingPeriods: optional(
    list(
      record<WorkingPeriodRecord>({
        startDate: optional(day),
        endDate: optional(day),
        status: optional(oneOf('COMPLETE', 'NOT_COMPLETE', 'UNKNOWN')),
        sector: optional(oneOf('PRIVATE', 'PUBLIC')),
        incomeAmount: optional(money),
        employer: optional(text),
        quarters: optional(number),
      }),
    ),
  ),
  individualStatementSituationDate: optional(day),
  basedOnRIS: optional(flag),
});

const pensionPlan = record<PensionPlanRecord>({
  amount: optional(money),
  monthlyBonusAmount: optional(money),
  monthlyMalusAmount: optional(money),
  malusYears: optional(number),
});
/**
 * Stricter than the form shapes above, since this is a result of the pension simulation that the
 * app sends back when it saves a project. A pension without its age, amount or period could not be
 * compared with anything.
 */
const pension = record<PensionAtAgeRecord>({
  age: number,
  pensionAmount: money,
  periodicity: frequency,
  basicPlan: optional(pensionPlan),
  complementaryPlan: optional(pensionPlan),
});

const annuity = record<LifeAnnuityRecord>({ amount: money, periodicity: frequency });
/**
 * Looks at one payment at a time. A refusal that depends on the whole list, as for two yearly
 * bonuses of the same type, has to come from `save`.
 */
const plannedPayment = record<PlannedPaymentRecord>({
  type: oneOf(
    'RECURRING_VOLUNTARY_PAYMENT',
    'MANDATORY_PROFIT_SHARING',
    'COMPLEMENTARY_PROFIT_SHARING',
    'TIME_SAVING_ACCOUNT',
    'ADDITIONAL_INVESTMENT',
    'COMPULSORY_CONTRIBUTIONS',
  ),
  amount: money,
  periodicity: frequency,
});
/**
 * Each field may be absent, but `effortToSave` is all or nothing: once it is sent, it needs both
 * the savings and the list of payments.
 */
const actionPlan = record<ActionPlanRequest>({
  goalCapital: optional(money),
  goalLifeAnnuities: optional(annuity),
  status: optional(oneOf('SAVED', 'VALIDATED')),
  hasSubscribedToNotifications: optional(flag),
  savingsEvolutionRate: optional(oneOf('LOW', 'MEDIUM', 'HIGH')),
  unallocableSavings: optional(money),
  effortToSave: optional(record({ employeeSaving: money, plannedPayments: list(plannedPayment) })),
});

/** The retirement plan and its simulation. */
export const addRetirementRoutes = (api: Api): void => {
  api.get('retirement.retirementProject', ({ employee }) => {
    const { project } = employee.retirement;
    // Until a first save there is nothing to show, and the app learns this from a 404 and not from
    // an empty record.
    if (!project) throw notFound('there is no project yet');
    return project;
  });
  api.put(
    'retirement.retirementProject',
    ({ employee, body }) => {
      // The rules that tie fields together, such as a pension that fits its career, lie behind
      // this call. Its result is not used, so a refusal has to be thrown to reach the client.
      employee.retirement.save(body);
      return undefined;
    },
    {
      body: record<RetirementProjectRequest>({
        saver,
        careerInformation: career,
        pensionSimulation: optional(pension),
        actionPlan: optional(actionPlan),
      }),
    },
  );
  api.put(
    'retirement.actionPlanNotifications',
    ({ employee, body }) => {
      // A falsy result means that there was no plan to subscribe to. It is the only sign of this,
      // so it must not be ignored.
      if (!employee.retirement.subscribe(body.hasSubscribedToNotifications))
        throw notFound('there is no plan');
      return undefined;
    },
    { body: record<{ hasSubscribedToNotifications: boolean }>({ hasSubscribedToNotifications: flag }) },
  );
  api.get('retirement.followUp', ({ employee }) => {
    const followUp = employee.retirement.followUp();
    // Having nothing to follow is a normal answer here, an empty list, unlike the project route,
    // which throws. The list holds one entry at most.
    return { items: followUp ? [followUp] : [] };
  });

  api.post(
    'retirement.pensionSimulations',
    ({ employee, world, body }) => {
      const { individualStatementSituationFileId: fileId } = body;
      // Compared with undefined, not tested for truth, so that only a missing id skips the lookup.
      // The lookup takes the employee as well as the id, and it comes before the simulation, so a
      // bad id yields no estimate.
      if (fileId !== undefined && !world.files.find(employee, fileId))
        throw malformed(`no career statement "${fileId}" has been sent`);
      return employee.retirement.simulate(body);
    },
    {
      body: record<PensionSimulationRequest>({
        saver,
        careerInformation: career,
        individualStatementSituationFileId: optional(text),
      }),
    },
  );
  api.post(
    'retirement.actionPlanSimulations',
    ({ employee, body }) => employee.retirement.simulatePlan(body),
    {
      body: record<ActionPlanSimulationRequest>({
        // Null is accepted as a value of its own and handed on as such. Anything else goes through
        // the full plan shape, with the path passed along.
        actionPlan: (value, path) => (value === null ? null : actionPlan(value, path)),
        retirementAge: optional(number),
        simulationMode: optional(oneOf('CAPITAL', 'LIFE_ANNUITY')),
      }),
    },
  );
  // Works the other way round from the plan simulation: the wanted annuity is given and the
  // capital it takes is the answer. That is why the annuity is required here, while the age may be
  // left out.
  api.post(
    'retirement.goalCapitalSimulations',
    ({ employee, body }) => ({ goalCapital: euros(employee.retirement.goalCapital(body)) }),
    { body: record<GoalCapitalRequest>({ retirementAge: optional(number), goalLifeAnnuities: annuity }) },
  );
};
