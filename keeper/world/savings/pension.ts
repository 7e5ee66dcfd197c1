/*
 * Estimates a monthly pension for a range of retirement ages from a saver's birth date and career.
 * The exported simulation projects the salary, takes its quarters either from an invented career
 * statement or from the career it is given, and derives the full-rate age from them. It then
 * prices each age separately, so the results share only that age and the projected salary. Amounts
 * are computed in cents and converted to euros on output, and ages may be fractional, such as
 * 62.25.
 */
import type {
  CareerRecord,
  PensionAtAgeRecord,
  PensionSimulationRecord,
  SaverRecord,
  WorkingPeriodRecord,
} from '@core/models/retirement';
import { addDays, addMonths, addYears, daysBetween, yearOf, type Day } from '../day';
import { cents, euros, type Cents } from './amounts';

/*
 * A simple pension: half of the last salary from the basic plan and a fifth from the complementary one, less for every
 * quarter that is missing and more for every one beyond.
 */

/** From this age on nothing is taken off, whatever is missing. */
const AUTOMATIC_FULL_RATE_AGE = 67;
const LAST_AGE = 70;
const QUARTERS = 172;
const PER_QUARTER = 0.0125;
const GROWTH = { NO: 0, MEDIUM: 0.01, HIGH: 0.02 };
/** What the basic plan looks at, at most. */
const BASIC_LIMIT: Cents = 392_500;
const FRANCS_TO_THE_EURO = 6.55957;

const clamp = (value: number, least: number, most: number): number => Math.min(most, Math.max(least, value));

/** 62 for those born until 1960, three months more for each year after that, 64 from 1968 on. */
const legalAgeOf = (born: Day): number => clamp(62 + (yearOf(born) - 1960) / 4, 62, 64);

/**
 * Counts completed quarters only: 365 days give 3 and 366 give 4. A start after the end gives 0.
 */
export const quartersBetween = (from: Day, to: Day): number =>
  Math.max(0, Math.floor(daysBetween(from, to) / 91.3));

/**
 * The malus and bonus depend on the distance from the full-rate age, at four quarters a year, so
 * at most one of them is above zero. With a full-rate age of 67, stopping at 64 costs 12 × 1.25 %
 * = 15 % of the basic amount. Missing quarters also shrink both plans through the share.
 */
const pensionAt = (age: number, fullRateAge: number, salary: Cents, quarters: number): PensionAtAgeRecord => {
  const share = Math.min(1, quarters / QUARTERS);
  const full = Math.round(Math.min(salary, BASIC_LIMIT) * 0.5 * share);
  const malus = Math.round(full * PER_QUARTER * Math.max(0, fullRateAge - age) * 4);
  const bonus = Math.round(full * PER_QUARTER * Math.max(0, age - fullRateAge) * 4);
  const basic = full + bonus - malus;
  const complementary = Math.round(salary * 0.2 * share);
  const tenth = Math.round(complementary / 10);
  // With a full-rate age of 64 this holds below 65; with 66.5 it holds below 67, where the
  // automatic full rate ends it.
  const isEarly = age < Math.min(fullRateAge + 1, AUTOMATIC_FULL_RATE_AGE);
  return {
    age,
    pensionAmount: euros(basic + complementary),
    periodicity: 'MONTHLY',
    basicPlan: {
      amount: euros(basic),
      monthlyBonusAmount: euros(bonus),
      monthlyMalusAmount: euros(malus),
      malusYears: Math.max(0, Math.ceil(fullRateAge - age)),
    },
    complementaryPlan: {
      amount: euros(complementary),
      monthlyBonusAmount: euros(age >= fullRateAge + 2 ? tenth : 0),
      monthlyMalusAmount: euros(isEarly ? tenth : 0),
      malusYears: isEarly ? 3 : 0,
    },
  };
};

/** What a career statement tells, in no order: two employers, a year without record, a side job and a summer job. */
const careerFrom = (born: Day, start: Day, today: Day, salary: Cents): CareerRecord => {
  // A third of the calendar years worked, rounded down: from 2003 to 2024 the change comes in 2010
  // and the return in 2011.
  const change = addYears(start, Math.floor((yearOf(today) - yearOf(start)) / 3));
  const back = addYears(change, 1);
  // At the latest the year before the career starts, so that the four summer months never overlap
  // the first employer.
  const summer = `${Math.min(yearOf(born) + 18, yearOf(start) - 1)}-06-01`;
  // Starting a year late leaves out the year without record.
  const quarters = quartersBetween(addYears(start, 1), today);
  const periods: WorkingPeriodRecord[] = [
    {
      startDate: back,
      status: 'COMPLETE',
      sector: 'PRIVATE',
      incomeAmount: euros(salary * 12),
      employer: 'ATELIERS CORVANE',
    },
    {
      startDate: start,
      endDate: addDays(change, -1),
      status: 'COMPLETE',
      sector: 'PUBLIC',
      incomeAmount: euros(Math.round(salary * 0.7) * 12),
      employer: 'VILLE DE LYON',
    },
    { startDate: change, endDate: addDays(back, -1), status: 'UNKNOWN', sector: 'PRIVATE' },
    {
      startDate: summer,
      endDate: addDays(addMonths(summer, 4), -1),
      status: 'NOT_COMPLETE',
      sector: 'PRIVATE',
      incomeAmount:
        yearOf(summer) < 2002
          ? { value: Math.round(1800 * FRANCS_TO_THE_EURO), currencyCode: 'FRF' }
          : euros(420_000),
      employer: 'VERGERS MARTIN & FILS',
    },
    {
      startDate: addYears(back, 2),
      endDate: addDays(addYears(back, 4), -1),
      status: 'NOT_COMPLETE',
      sector: 'PUBLIC',
      incomeAmount: euros(310_000),
      employer: 'UNIVERSITÉ DE LYON',
    },
  ];
  // Drops periods that a short career leaves empty or unfinished; the current job has no end date
  // and counts as ending today.
  return {
    earnedQuarters: quarters,
    missingQuarters: Math.max(0, QUARTERS - quarters),
    individualStatementSituationDate: `${yearOf(today) - 1}-12-31`,
    basedOnRIS: true,
    workingPeriods: periods.filter(
      ({ startDate = start, endDate = today }) => startDate <= endDate && endDate <= today,
    ),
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
  const salary = career.currentSalary ?? { amount: euros(250_000) };
  const months = salary.periodicity === 'YEARLY' ? 12 : 1;
  const monthly = Math.round(cents(salary.amount) / months);
  const legalAge = legalAgeOf(born);
  const yearsLeft = Math.max(0, yearOf(addYears(born, legalAge)) - yearOf(today));
  // Growth compounds yearly until the legal age: 250,000 cents at HIGH become 304,749 after ten
  // years.
  const last = Math.round(monthly * (1 + GROWTH[salary.evolutionRate ?? 'NO']) ** yearsLeft);
  const known = withStatement ? careerFrom(born, start, today, monthly) : { ...career, basedOnRIS: false };
  // For an age already passed the difference is negative and takes quarters off again, hence the
  // floor at zero before pricing.
  const quartersAt = (age: number): number =>
    (known.earnedQuarters ?? 0) + Math.floor(daysBetween(today, addYears(born, age)) / 91.3);
  // Each missing quarter delays the full rate by three months: 166 quarters at 64 give 65.5.
  const fullRateAge = clamp(
    legalAge + (QUARTERS - quartersAt(legalAge)) / 4,
    legalAge,
    AUTOMATIC_FULL_RATE_AGE,
  );
  // Whole ages above the legal one: 62.25 gives 70 down to 63. The set below removes a full-rate
  // age that is already among them.
  const wholeAges = Array.from({ length: LAST_AGE - Math.floor(legalAge) }, (_, index) => LAST_AGE - index);
  return {
    careerInformation: {
      ...career,
      ...known,
      estimatedLastSalary: { ...salary, amount: euros(last * months), evolutionRate: 'NO' },
    },
    legalRetirementAge: legalAge,
    fullRateRetirementAge: fullRateAge,
    pensionSimulations: [...new Set([legalAge, fullRateAge, ...wholeAges])]
      .sort((a, b) => a - b)
      .map((age) => pensionAt(age, fullRateAge, last, Math.max(0, quartersAt(age)))),
  };
};
