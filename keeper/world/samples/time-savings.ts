/*
 * Builds the interrogations about days off for one sample account. Its sample is split into
 * replies and terms, and the terms go to each Interrogation together with an id and a closing day.
 * The open one is always made and gets a reply if the sample has one. A closed one from last year
 * is added only when there is a reply to recall.
 */
import type { CetReplyOption, DaysReplyRequest } from '@core/models/time-savings';
import type { Account, ByAccount } from '../account';
import { addDays, yearOf } from '../day';
import { euros } from '../savings/amounts';
import { DaysOff } from '../savings/days/days-off';
import { Interrogation } from '../savings/days/interrogation';
import type { DaysTerms, DayType } from '../savings/days/terms';
import { FUNDS, type Fund } from '../savings/funds';
import type { Plan } from '../savings/ledger';
import type { Payments } from '../savings/payments';
import { pee } from '../savings/portfolios';

export interface TimeSavingsData {
  readonly daysOff: DaysOff;
}

/**
 * The id and the closing day are left out because createTimeSavingsData supplies them. The two
 * replies are taken off again before the rest is passed on as terms.
 */
interface Sample extends Omit<DaysTerms, 'id' | 'closesOn'> {
  reply?: DaysReplyRequest;
  /** The reply to last year's interrogation. */
  lastYear?: DaysReplyRequest;
}

const { balance, bonds, shares, insurer } = FUNDS;

/**
 * The value of one day in cents, here 110.35 euros. This type and SAVED share the id '1', the one
 * that replyOf uses.
 */
const REST: DayType = { id: '1', label: ['Jours de RTT', 'Rest days'], value: 11_035 };
const SENIORITY: DayType = { id: '2', label: ['Congés d’ancienneté', 'Seniority leave'], value: 5_105 };
const SAVED: DayType = { id: '1', label: ['Compte épargne-temps', 'Time savings account'], value: 14_250 };

/**
 * Puts the whole quantity on the day type '1', so it cannot express a reply about SENIORITY. Each
 * line becomes a product with one option, whose id joins plan and fund. Shares have to match the
 * total: ines invests 3 days of 14_250 cents, which is 42_750, the sum of her 12_750 and 30_000.
 */
const replyOf = (
  days: number,
  ...lines: [plan: string, fund: Fund, share: Omit<CetReplyOption, 'id'>][]
): DaysReplyRequest => ({
  totalDaysToInvest: days,
  daysTypes: [{ id: '1', quantity: days }],
  products: lines.map(([id, fund, share]) => ({
    id,
    investmentOptions: [{ id: `${id}.${fund.id}`, ...share }],
  })),
});

/** Closed until its grid is chosen. */
const managedOnly = (): Plan => ({
  id: '1204-23',
  convention: 6,
  manager: 'KVO',
  code: 'PERCO',
  shownCode: 'PERU',
  label: 'Plan d’épargne retraite unique',
  family: 'PER',
  version: 2,
  lock: 'retirement',
  funds: [bonds],
  schemes: [
    {
      id: '1204-23-1',
      label: 'Pilotage équilibre',
      managementType: 'CLASSIC',
      subtype: 'GRID',
      horizonType: 'RETIREMENT',
      subscribed: false,
      shares: [[balance, 100]],
    },
  ],
});

/** Built anew for each world: plans and their schemes change. */
const samples = (): ByAccount<Sample> => ({
  camille: {
    gateway: 4,
    dayTypes: [
      { ...REST, quantity: 12 },
      { ...SENIORITY, quantity: 3.5 },
    ],
    limits: { PEE: { remaining: 5, max: 5 }, PER: { remaining: 7.5, max: 10 } },
    locks: { '1204-12': new Map([[shares, 8]]) },
    article83: { '1204-22': insurer },
    unopened: [managedOnly()],
    lastYear: replyOf(4, ['1204-11', balance, { rate: 25 }], ['1204-21', balance, { rate: 75 }]),
  },
  camilleSecond: { gateway: 1, dayTypes: [SAVED] },
  ines: {
    gateway: 2,
    dayTypes: [{ ...SAVED, quantity: 8, isGross: true }],
    reply: replyOf(
      3,
      ['3307-11', balance, { amount: euros(12_750) }],
      ['3307-22', insurer, { amount: euros(30_000) }],
    ),
  },
  lucie: {
    gateway: 6,
    dayTypes: [REST],
    limits: { PEE: { remaining: 5, max: 5 }, PER: { remaining: 10, max: 10 } },
  },
  hugo: { gateway: 3, dayTypes: [{ ...SAVED, quantity: 6 }], limits: { PEE: { remaining: 0, max: 5 } } },
  georges: {
    gateway: 5,
    dayTypes: [{ ...REST, quantity: 9 }],
    limits: { PER: { remaining: 10, max: 10 } },
    isUnmatched: true,
    reply: replyOf(4.5, ['2210-21', bonds, { daysToInvest: 4.5 }]),
  },
  noe: {
    gateway: 1,
    dayTypes: [SAVED],
    isUnmatched: true,
    unopened: [pee({ id: '1204-11', convention: 1 })],
  },
});

export function createTimeSavingsData({ name, portfolio }: Account, payments: Payments): TimeSavingsData {
  const sample = samples()[name];
  // An account without a sample, such as bruno, still gets a DaysOff, only with no interrogation
  // in it.
  if (!sample) return { daysOff: new DaysOff([]) };
  const { reply, lastYear, ...terms } = sample;
  // The spread is shallow: when there are two interrogations, they hold the same day types, limits
  // and unopened plans.
  const ask = (id: number, closesOn: string) =>
    new Interrogation(portfolio, payments, { ...terms, id, closesOn });

  // Closes ten days from today, so it is still open whenever the world is built.
  const open = ask(42, addDays(portfolio.today, 10));
  if (reply) open.answer(reply);
  if (!lastYear) return { daysOff: new DaysOff([open]) };

  // If today is in 2025, the closed interrogation ended on 2024-10-31 and its reply is dated
  // 2024-10-20, within the time allowed.
  const year = yearOf(portfolio.today) - 1;
  const closed = ask(37, `${year}-10-31`);
  // Unlike answer, recall is given the day of the reply, as this one was not made today.
  closed.recall(lastYear, `${year}-10-20`);
  // The older interrogation comes first.
  return { daysOff: new DaysOff([closed, open]) };
}
