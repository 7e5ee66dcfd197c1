import { partition } from 'es-toolkit';
import type { PaymentDemandRecord } from '@core/models/operation-records';
import type { TransactionKind, TransactionStatus } from '@core/models/transaction-values';
import type { TransferRecord } from '@core/models/transfer';
import type { Place } from '../../http/route-table';
import { addYears, businessDayBefore, businessDayUntil, yearOf, type Day } from '../day';
import { sumOf, type Cents } from './amounts';
import { priceOf, unitsFor, worthOf, type Fund } from './funds';
import {
  Ledger,
  type Exit,
  type Interest,
  type Lot,
  type Movement,
  type Origin,
  type Plan,
  type Scheme,
  type SubCompartment,
} from './ledger';

/** Something asked for or decided, as the history of operations lists it. Its amounts are those of its entries. */
export interface Operation {
  id: string;
  kind: TransactionKind;
  askedOn: Day;
  status: TransactionStatus;
  /** "NO_RESPONDED" while the employee has not answered about a bonus. */
  replyStatus?: string;
  nature: string;
  /** The requested amount and what will be withheld from it, until ledger entries exist. */
  asked?: { cents: Cents; levies?: Cents; from?: Fund | Scheme };
  /** The employee is told no amount until it is executed. */
  hidesAmount?: boolean;
  /** What a payment buys when the keeper's day is closed. */
  planned?: readonly Lot[];
  /** What the employer adds to a pending answer about a bonus. */
  promised?: readonly Lot[];
  /** Taken off each line of a payment before it was invested. */
  charges?: { fees: Cents; socialContributions: Cents };
  /** The part that went to a blocked account or left one, where money buys no units. */
  blocked?: { plan: Plan; cents: Cents };
  /** Where the details stand, when not where those of its kind are. */
  place?: Place;
  hasNoLink?: boolean;
  /** No income tax is withheld in advance, as the employee has asked. */
  isTaxExempt?: boolean;
  /** When a withdrawal reaches the bank account. */
  paidOn?: Day;
  /** The detail of a payment demand without ledger entries. */
  payout?: Partial<PaymentDemandRecord>;
  /** The detail of a transfer without ledger entries. */
  sides?: Pick<TransferRecord, 'issuingProducts' | 'receivingProducts'>;
  /** Part of a payment that went to a charity. */
  donation?: { cents: Cents; charity: string };
  /** Of a dividend that went to the employee's bank account. */
  paidOut?: { fund: Fund; cents: Cents };
  /** Of an adjustment: how many new units took the place of an old one. */
  split?: { fund: Fund; ratio: number };
  /** Of a blocked account's interest. */
  exercises?: readonly Interest[];
  /** Of a dividend that was reinvested in another fund than this one, which paid it. */
  issuer?: Fund;
  /** Writes the entries when the keeper's day is closed. */
  settle?: (day: Day) => void;
}

/** Where a payment goes: a share of it, in percent, into a fund or over the funds of a scheme. */
type Target = readonly [Fund | Scheme, percent: number];

type Destination = readonly [Plan, Fund | Scheme, percent: number];

export interface Payment {
  origin: Origin;
  cents: Cents;
  into: readonly Target[];
  subCompartment?: SubCompartment;
}

interface Yearly extends Payment {
  /** Added by the employer until last year: what is added this year is still to be earned. */
  added?: Cents;
  /** "05-16" */
  on: string;
  /** How many years ago it was paid first and last. */
  from: number;
  to?: number;
}

const SOURCES: Readonly<Record<Origin, readonly [TransactionKind, nature: string]>> = {
  INT: ['PROFIT_SHARINGS', 'COMPLEMENTARY_PROFIT_SHARING'],
  RSB: ['PROFIT_SHARINGS', 'MANDATORY_PROFIT_SHARING'],
  ABD: ['PROFIT_SHARINGS', 'COMPLEMENTARY_PROFIT_SHARING'],
  REV: ['DIVIDENDS', 'REINVESTED'],
  VOB: ['INVESTMENT_DEMANDS', 'INVESTMENT_FROM_COMPANY'],
  VVO: ['INVESTMENT_DEMANDS', 'VOLUNTARY_INVESTMENT'],
};

export const byAge = (a: Lot, b: Lot): number => a.day.localeCompare(b.day);

export const isScheme = (target: Fund | Scheme): target is Scheme => 'shares' in target;

/** Rounded to the cent: the last share takes the remainder. */
export const shareOut = (whole: Cents, percents: readonly number[]): Cents[] => {
  let left = whole;
  return percents.map((percent, index) => {
    const share = index === percents.length - 1 ? left : Math.round((whole * percent) / 100);
    left -= share;
    return share;
  });
};

/** The savings of one account, written as what happened year after year. */
export class Portfolio {
  readonly ledger = new Ledger();
  operations: Operation[] = [];
  /** Movements that bought or sold no units, such as a charge that was billed. */
  readonly sideMovements: Movement[] = [];
  /** When the savings came over from an earlier employer. */
  joined?: { from: string; day: Day };
  /** The last day with prices. */
  readonly valuationDay: Day;

  constructor(readonly today: Day) {
    this.valuationDay = businessDayBefore(today);
  }

  add(plan: Plan): Plan {
    this.ledger.plans.push(plan);
    return plan;
  }

  /** "Every 16 May, from eleven years ago until now": the savings are believable whenever the keeper runs. */
  yearly(plan: Plan, { on, from, to = 0, added = 0, ...payment }: Yearly): void {
    const matching: Payment = { origin: 'ABD', cents: added, into: payment.into };
    for (let ago = from; ago >= to; ago--) {
      const day = businessDayUntil(`${yearOf(this.today) - ago}-${on}`);
      if (day > this.valuationDay) continue;
      const operation = this.operationOf(plan, day, payment.origin);
      this.ledger.lots.push(...purchase(plan, day, payment, operation));
      if (added && ago > 0) this.ledger.lots.push(...purchase(plan, day, matching, operation));
    }
  }

  /** Takes out a part of what is available in a fund. */
  redeem(plan: Plan, fund: Fund, day: Day, percent: number): void {
    const lots = this.heldIn(plan, fund, day).filter(
      ({ release }) => release !== undefined && release <= day,
    );
    const { id } = this.record({
      id: `PAYMENT_DEMANDS-${plan.id}-${day}`,
      kind: 'PAYMENT_DEMANDS',
      askedOn: day,
      status: 'PAID',
      nature: 'AVAILABLE_ASSETS_REDEMPTION',
    });
    const worth = this.worthOf(lots, day);
    this.take(lots, Math.round((worth * percent) / 100), day, 'RGT', id);
  }

  /** Sells as much as is wanted, in the order of the lots; gives what was sold. */
  take(lots: readonly Lot[], wanted: Cents, day: Day, nature: Exit['nature'], operation: string): Exit[] {
    let left = wanted;
    return lots.flatMap((lot) => {
      const held = this.ledger.unitsLeft(lot, day);
      const price = priceOf(lot.fund, day);
      const units = worthOf(held, price) <= left ? held : Math.min(held, unitsFor(left, price));
      if (left <= 0 || units <= 0) return [];
      left -= worthOf(units, price);
      const exit: Exit = { lot, day, units, nature, operation };
      this.ledger.exits.push(exit);
      return [exit];
    });
  }

  /** What is left in some lots, at the prices of a day. */
  worthOf(lots: readonly Lot[], day: Day): Cents {
    return sumOf(lots, (lot) => worthOf(this.ledger.unitsLeft(lot, day), priceOf(lot.fund, day)));
  }

  /** These lots, and what has been bought with them in the same plan since; the oldest first. */
  successorsOf(lots: readonly Lot[]): Lot[] {
    const found = new Set(lots);
    for (const lot of this.ledger.lots)
      if (lot.movedFrom && found.has(lot.movedFrom) && lot.plan === lot.movedFrom.plan) found.add(lot);
    return [...found].sort(byAge);
  }

  /** Takes money out of a blocked account, the oldest exercise first. Past operations keep the exercises as they were. */
  takeBlocked(plan: Plan, wanted: Cents): void {
    let left = wanted;
    const kept = this.ledger.interests.splice(0).flatMap((exercise) => {
      if (exercise.plan !== plan) return [exercise];
      const { cents, capitalised } = exercise;
      const taken = Math.min(left, cents + capitalised);
      left -= taken;
      const rest = cents + capitalised - taken;
      return rest
        ? [{ ...exercise, cents: Math.min(cents, rest), capitalised: Math.max(rest - cents, 0) }]
        : [];
    });
    this.ledger.interests.push(...kept);
  }

  /** Money that an earlier release opened, and that was left invested. */
  releaseOldest(plan: Plan, lots: number, day: Day): void {
    for (const lot of this.ledger.lots.filter((one) => one.plan === plan).slice(0, lots)) lot.release = day;
  }

  /** Puts money that has left some lots into others; it keeps its origin, and its lock unless a new one begins. */
  reinvest(exits: readonly Exit[], into: readonly Destination[], locks: 'keep' | 'renew' = 'keep'): void {
    for (const exit of exits) {
      const { lot, day, operation } = exit;
      const shares = shareOut(
        this.ledger.valueOf(exit),
        into.map(([, , percent]) => percent),
      );
      into.forEach(([plan, target], index) => {
        const leavesFamily = plan.family !== lot.plan.family;
        const isLockedAnew = locks === 'renew' || plan.lock !== lot.plan.lock;
        const release = isLockedAnew ? releaseOf(plan, day) : lot.release;
        for (const part of spread(shares[index] ?? 0, target)) {
          const units = unitsFor(part.cents, priceOf(part.fund, day));
          if (units <= 0) continue;
          this.ledger.lots.push({
            ...lot,
            ...part,
            plan,
            day,
            units,
            release,
            transferFrom: undefined,
            movedFrom: lot,
            operation,
            nature: 'TRF',
            ...(leavesFamily && lot.subCompartment && { subCompartment: 'PER_INVESTMENTS' }),
          });
        }
      });
    }
  }

  /** Moves everything of one fund into another. */
  move(plan: Plan, from: Fund, to: Fund, day: Day): void {
    const { id } = this.record({
      id: `TRANSFERS-${plan.id}-${day}`,
      kind: 'TRANSFERS',
      askedOn: day,
      status: 'COMPLETED',
      nature: 'ARBITRATION',
    });
    const exits = this.take(this.heldIn(plan, from, day), Infinity, day, 'TRF', id);
    this.reinvest(exits, [[plan, to, 100]]);
  }

  /** A financial year of a blocked account; its interest is announced the following spring. */
  addExercise(exercise: Interest): void {
    this.ledger.interests.push(exercise);
    const told = businessDayUntil(`${yearOf(exercise.end) + 1}-04-15`);
    const status = exercise.treatment === 'DISTRIBUTION' ? 'PAID' : 'REINVESTED';
    if (told > this.today) return;
    const id = `INCOMES-${exercise.plan.id}-${exercise.end}`;
    this.record({ id, kind: 'INCOMES', askedOn: told, status, nature: status, exercises: [exercise] });
  }

  /** A cancelled operation. */
  forget(id: string): void {
    this.operations = this.operations.filter((one) => one.id !== id);
  }

  /** Executes all pending operations. Money that is asked out leaves before the rest is moved. */
  closeDay(): void {
    const isPaidOut = ({ kind }: Operation) => kind === 'PAYMENT_DEMANDS';
    const [paidOut, others] = partition(this.operations, isPaidOut);
    for (const operation of [...paidOut, ...others]) {
      const { settle } = operation;
      delete operation.settle;
      if (settle ?? operation.planned) delete operation.hidesAmount;
      settle?.(this.valuationDay);
      if (!operation.planned || operation.status === 'CANCELED') continue;
      this.ledger.lots.push(...operation.planned);
      delete operation.planned;
      // A payment by card goes on as any other one; days off stay what they are.
      const isDaysOff = operation.kind === 'GATEWAYTIME';
      Object.assign(
        operation,
        isDaysOff ? { status: 'CLOSED' } : { kind: 'INVESTMENT_DEMANDS', status: 'INVESTED' },
      );
    }
  }

  operation(id: string): Operation | undefined {
    return this.operations.find((one) => one.id === id);
  }

  /** Records an operation, unless one with its id exists. */
  record(operation: Operation): Operation {
    const known = this.operation(operation.id);
    if (!known) this.operations.push(operation);
    return known ?? operation;
  }

  /** The oldest first. */
  private heldIn(plan: Plan, fund: Fund, day: Day): Lot[] {
    return this.ledger.lots
      .filter((lot) => lot.plan === plan && lot.fund === fund && this.ledger.unitsLeft(lot, day) > 0)
      .sort(byAge);
  }

  /** What the employer adds belongs to the operation that it completes. */
  private operationOf(plan: Plan, day: Day, origin: Origin): string {
    const [kind, nature] = SOURCES[origin];
    const status = kind === 'DIVIDENDS' ? 'REINVESTED' : 'INVESTED';
    const key = kind === 'PROFIT_SHARINGS' ? `${day}-${nature}` : `${plan.id}-${day}`;
    return this.record({ id: `${kind}-${key}`, kind, askedOn: day, status, nature }).id;
  }
}

/** What a payment buys at the prices of a day. */
export const purchase = (plan: Plan, day: Day, payment: Payment, operation: string): Lot[] => {
  const { origin, subCompartment, into } = payment;
  const percents = into.map(([, percent]) => percent);
  return shareOut(payment.cents, percents)
    .flatMap((share, index) => spread(share, into[index]?.[0]))
    .map(({ fund, scheme, cents }) => ({
      plan,
      fund,
      scheme,
      origin,
      subCompartment,
      day,
      cents,
      units: unitsFor(cents, priceOf(fund, day)),
      release: releaseOf(plan, day),
      transferFrom: fund.tags?.includes('SHAREHOLDING') ? addYears(day, 2) : undefined,
      nature: 'VER',
      operation,
    }));
};

export const releaseOf = ({ lock }: Plan, day: Day): Day | undefined =>
  lock === 'retirement' ? undefined : `${yearOf(day) + lock}-06-01`;

const spread = (
  cents: Cents,
  target: Fund | Scheme | undefined,
): (Pick<Lot, 'fund' | 'cents'> & { scheme: Scheme | undefined })[] => {
  if (!target) return [];
  if (!isScheme(target)) return [{ fund: target, scheme: undefined, cents }];
  const shares = shareOut(
    cents,
    target.shares.map(([, percent]) => percent),
  );
  return target.shares.map(([fund], index) => ({ fund, scheme: target, cents: shares[index] ?? 0 }));
};
