import type { TransactionKind, TransactionStatus } from '@core/models/transaction-values';
import { addYears, businessDayBefore, businessDayUntil, yearOf, type Day } from '../day';
import { sumOf, type Cents } from './amounts';
import { priceOf, unitsFor, worthOf, type Fund } from './funds';
import {
  Ledger,
  type Exit,
  type Lot,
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
  nature?: { code: string; displayableLabel?: string };
}

/** Where a payment goes: a share of it, in percent, into a fund or over the funds of a scheme. */
type Target = readonly [Fund | Scheme, percent: number];

interface Payment {
  origin: Origin;
  cents: Cents;
  into: readonly Target[];
  subCompartment?: SubCompartment;
}

interface Yearly extends Payment {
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

const isScheme = (target: Fund | Scheme): target is Scheme => 'shares' in target;

/** The whole is shared out to the cent: the last one takes what is left. */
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
  readonly operations: Operation[] = [];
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
  yearly(plan: Plan, { on, from, to = 0, ...payment }: Yearly): void {
    for (let ago = from; ago >= to; ago--) {
      const day = businessDayUntil(`${yearOf(this.today) - ago}-${on}`);
      if (day <= this.valuationDay) this.pay(plan, day, payment);
    }
  }

  pay(plan: Plan, day: Day, payment: Payment, operation = this.operationOf(plan, day, payment.origin)): void {
    const { origin, subCompartment } = payment;
    const release = plan.lock === 'retirement' ? undefined : `${yearOf(day) + plan.lock}-06-01`;
    const bought = shareOut(
      payment.cents,
      payment.into.map(([, percent]) => percent),
    ).flatMap((share, index) => spread(share, payment.into[index]?.[0]));
    for (const { fund, scheme, cents } of bought) {
      this.ledger.lots.push({
        plan,
        fund,
        scheme,
        origin,
        subCompartment,
        day,
        cents,
        units: unitsFor(cents, priceOf(fund, day)),
        release,
        transferFrom: fund.tags?.includes('SHAREHOLDING') ? addYears(day, 2) : undefined,
        nature: 'VER',
        operation,
      });
    }
  }

  /** Takes out a part of what is available in a fund, the oldest money first. */
  redeem(plan: Plan, fund: Fund, day: Day, percent: number): void {
    const lots = this.heldIn(plan, fund, day).filter(
      ({ release }) => release !== undefined && release <= day,
    );
    const operation = this.record(
      'PAYMENT_DEMANDS',
      `${plan.id}-${day}`,
      day,
      'EXECUTED',
      'REDEMPTION_SIMPLE',
    );
    let wanted = Math.round((sumOf(lots, (lot) => this.ledger.unitsLeft(lot, day)) * percent) / 100);
    for (const lot of lots) {
      const units = Math.min(wanted, this.ledger.unitsLeft(lot, day));
      if (units > 0) this.ledger.exits.push({ lot, day, units, nature: 'RGT', operation });
      wanted -= units;
    }
  }

  /** Moves everything of one fund into another; the money keeps its origin and its lock. */
  move(plan: Plan, from: Fund, to: Fund, day: Day): void {
    const operation = this.record('TRANSFERS', `${plan.id}-${day}`, day, 'COMPLETED', 'ARBITRATION');
    for (const lot of this.heldIn(plan, from, day)) {
      const exit: Exit = { lot, day, units: this.ledger.unitsLeft(lot, day), nature: 'TRF', operation };
      this.ledger.exits.push(exit);
      const cents = worthOf(exit.units, priceOf(from, day));
      const units = unitsFor(cents, priceOf(to, day));
      this.ledger.lots.push({
        ...lot,
        fund: to,
        day,
        cents,
        units,
        transferFrom: undefined,
        nature: 'TRF',
        operation,
      });
    }
  }

  operation(id: string): Operation | undefined {
    return this.operations.find((one) => one.id === id);
  }

  record(
    kind: TransactionKind,
    key: string,
    askedOn: Day,
    status: TransactionStatus,
    nature: string,
  ): string {
    const id = `${kind}-${key}`;
    if (!this.operation(id)) this.operations.push({ id, kind, askedOn, status, nature: { code: nature } });
    return id;
  }

  private heldIn(plan: Plan, fund: Fund, day: Day): Lot[] {
    return this.ledger.lots.filter(
      (lot) => lot.plan === plan && lot.fund === fund && this.ledger.unitsLeft(lot, day) > 0,
    );
  }

  /** What the employer adds belongs to the operation that it completes. */
  private operationOf(plan: Plan, day: Day, origin: Origin): string {
    const [kind, nature] = SOURCES[origin];
    const status = kind === 'DIVIDENDS' ? 'REINVESTED' : 'INVESTED';
    const key = kind === 'PROFIT_SHARINGS' ? `${day}-${nature}` : `${plan.id}-${day}`;
    return this.record(kind, key, day, status, nature);
  }
}

const spread = (
  cents: Cents,
  target: Fund | Scheme | undefined,
): Pick<Lot, 'fund' | 'scheme' | 'cents'>[] => {
  if (!target) return [];
  if (!isScheme(target)) return [{ fund: target, cents }];
  const shares = shareOut(
    cents,
    target.shares.map(([, percent]) => percent),
  );
  return target.shares.map(([fund], index) => ({ fund, scheme: target, cents: shares[index] ?? 0 }));
};
