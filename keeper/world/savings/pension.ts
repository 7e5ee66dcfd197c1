import type {
  CareerRecord,
  PensionAtAgeRecord,
  PensionSimulationRecord,
  SalaryRecord,
  SaverRecord,
} from '@core/models/retirement';
import { addYears, daysBetween, yearOf, type Day } from '../day';
import { cents, euros, type Cents } from './amounts';

/*
 * A simple pension: half of the last salary from the basic plan and a fifth from the complementary one, less for every
 * quarter that is missing.
 */

const LEGAL_AGE = 64;
const FULL_RATE_AGE = 67;
const QUARTERS = 172;
const GROWTH = { NO: 0, MEDIUM: 0.01, HIGH: 0.02 };
/** What the basic plan looks at, at most. */
const BASIC_LIMIT: Cents = 392_500;

const monthly = ({ amount, periodicity, type }: SalaryRecord): Cents =>
  Math.round(cents(amount) / (periodicity === 'YEARLY' ? 12 : 1) / (type === 'NET' ? 0.78 : 1));

const pensionAt = (age: number, salary: Cents, quarters: number): PensionAtAgeRecord => {
  const missing = age >= FULL_RATE_AGE ? 0 : Math.max(0, QUARTERS - quarters);
  const bonus = Math.max(0, quarters - QUARTERS) * 0.0125;
  const share = Math.min(1, quarters / QUARTERS);
  const basic = Math.round(
    Math.min(salary, BASIC_LIMIT) * 0.5 * share * Math.max(0.5, 1 - missing * 0.0125 + bonus),
  );
  const complementary = Math.round(salary * 0.2 * share);
  const malus = age < FULL_RATE_AGE ? Math.round(complementary * 0.1) : 0;
  return {
    age,
    pensionAmount: euros(basic + complementary),
    periodicity: 'MONTHLY',
    basicPlan: { amount: euros(basic), monthlyBonusAmount: euros(0), monthlyMalusAmount: euros(0) },
    complementaryPlan: {
      amount: euros(complementary),
      monthlyBonusAmount: euros(0),
      monthlyMalusAmount: euros(malus),
      malusYears: malus ? 3 : 0,
    },
  };
};

/** What a career statement tells: the years at two employers, and a gap between them. */
const careerFrom = (start: Day, today: Day, salary: Cents): CareerRecord => {
  const change = addYears(start, Math.floor((yearOf(today) - yearOf(start)) / 3));
  const back = addYears(change, 1);
  const quarters = Math.floor((daysBetween(start, today) - 365) / 91.3);
  return {
    earnedQuarters: Math.max(0, quarters),
    missingQuarters: Math.max(0, QUARTERS - quarters),
    individualStatementSituationDate: `${yearOf(today) - 1}-12-31`,
    basedOnRIS: true,
    workingPeriods: [
      {
        startDate: start,
        endDate: change,
        status: 'COMPLETE',
        sector: 'PUBLIC',
        incomeAmount: euros(Math.round(salary * 0.7) * 12),
        employer: 'VILLE DE LYON',
      },
      {
        startDate: back,
        status: 'COMPLETE',
        sector: 'PRIVATE',
        incomeAmount: euros(salary * 12),
        employer: 'ATELIERS CORVANE',
      },
    ],
  };
};

/** The pension at every age at which one can stop. */
export const simulatePension = (
  saver: SaverRecord,
  career: CareerRecord,
  withStatement: boolean,
  today: Day,
): PensionSimulationRecord => {
  const born = saver.birthDate ?? '1980-01-01';
  const start = career.startDate ?? addYears(born, 22);
  const now = career.currentSalary ?? { amount: euros(250_000) };
  const growth = GROWTH[now.evolutionRate ?? 'NO'];
  const yearsLeft = Math.max(0, yearOf(born) + LEGAL_AGE - yearOf(today));
  const last = Math.round(monthly(now) * (1 + growth) ** yearsLeft);
  const known = withStatement ? careerFrom(start, today, monthly(now)) : { ...career, basedOnRIS: false };
  const ages = Array.from({ length: 7 }, (_, index) => LEGAL_AGE + index);
  return {
    careerInformation: {
      ...career,
      ...known,
      estimatedLastSalary: {
        amount: euros(last),
        type: 'GROSS',
        periodicity: 'MONTHLY',
        evolutionRate: 'NO',
      },
    },
    legalRetirementAge: LEGAL_AGE,
    fullRateRetirementAge: FULL_RATE_AGE,
    pensionSimulations: ages.map((age) => {
      const quartersLeft = Math.max(0, Math.floor(daysBetween(today, addYears(born, age)) / 91.3));
      return pensionAt(age, last, (known.earnedQuarters ?? 0) + quartersLeft);
    }),
  };
};
