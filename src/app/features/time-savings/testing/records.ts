/*
 * Builds sample records for tests of the time savings. Each builder returns a new object and
 * spreads the given fields last, so a test states only what matters to it. The records fit
 * together: options and reply carry the interrogation's id 42, and the reply uses a day type, a
 * plan and a fund that the options offer.
 */
import type {
  DaysInterrogation,
  DaysInterrogationOptions,
  DaysOption,
  DaysProduct,
  DaysReply,
} from '@core/models/time-savings';

export const euros = (value: number) => ({ value, currencyCode: 'EUR' });

/**
 * The spread is shallow: a given lastReply or channels replaces the whole default. The default
 * type is number 4 for isGateway.
 */
export const interrogation = (fields: Partial<DaysInterrogation> = {}): DaysInterrogation => ({
  id: 42,
  type: 'RESTING_DAYS_WITH_DAYS_AND_AMOUNT',
  webInterrogationOpened: true,
  channels: [{ label: 'WEB', closingDate: '2026-03-20T23:59:00' }],
  lastReply: { status: 'ABSENT' },
  ...fields,
});

/**
 * The label follows the id, so fund('a') is called "Fund a".
 */
export const fund = (id: string, fields: Partial<DaysOption> = {}): DaysOption => ({
  id,
  type: 'FUND',
  label: `Fund ${id}`,
  employerContribution: true,
  ...fields,
});

/**
 * Builds on fund, whose own defaults stay unless replaced here: the type becomes DIRECTED_SCHEME,
 * while the label is "Fund grid" and the employer contribution stays true.
 */
export const scheme = (fields: Partial<DaysOption> = {}): DaysOption =>
  fund('grid', {
    type: 'DIRECTED_SCHEME',
    subtype: 'GRID',
    directedSchemeId: 'grid',
    managementType: 'CLASSIC',
    horizonType: 'RETIREMENT',
    subscribed: false,
    ...fields,
  });

/**
 * Both plans hold funds with the same ids, a and b, so an option is identified only together with
 * its plan.
 */
export const product = (family: 'PEE' | 'PER', fields: Partial<DaysProduct> = {}): DaysProduct => ({
  id: family,
  code: family,
  family,
  displayableLabel: 'Plan',
  accountManagerCompany: { id: 1 },
  investmentOptions: [fund('a'), fund('b')],
  ...fields,
});

/**
 * With one number nothing is used up yet: limit('PER', 10) leaves 10 days of 10, while
 * limit('PER', 4, 10) leaves 4 of 10.
 */
export const limit = (
  family: 'PEE' | 'PER',
  remainingDaysToInvest: number,
  maxDaysToInvest = remainingDaysToInvest,
) => ({
  family,
  remainingDaysToInvest,
  maxDaysToInvest,
});

/** Two day types, worth 100 and 50 a day, and two plans of two funds. */
export const options = (fields: Partial<DaysInterrogationOptions> = {}): DaysInterrogationOptions => ({
  interrogationId: 42,
  type: 'RESTING_DAYS_WITH_DAYS_AND_AMOUNT',
  investableAmount: euros(1000),
  investableDaysTypes: [
    { id: '1', type: 'NET', label: 'Rest', quantity: 8, valorization: euros(100) },
    { id: '2', type: 'NET', label: 'Leave', quantity: 4, valorization: euros(50) },
  ],
  additionalInformation: { daysFamilyProducts: [limit('PER', 10), limit('PEE', 5)] },
  products: [product('PEE'), product('PER')],
  ...fields,
});

/** Two days of the first type, on the first fund of the first plan. */
export const reply = (fields: Partial<DaysReply> = {}): DaysReply => ({
  interrogationId: 42,
  date: '2026-03-10T11:05:00',
  totalDaysToInvest: 2,
  transferableDaysTypeBreakdown: [{ id: '1', label: 'Rest', quantity: 2, amount: euros(200) }],
  products: [{ ...product('PEE'), investmentOptions: [{ ...fund('a'), daysToInvest: 2 }] }],
  ...fields,
});
