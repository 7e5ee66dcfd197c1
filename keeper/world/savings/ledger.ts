import type { AccountManagerCompanyCode } from '@core/models/profile-values';
import type { DirectedSchemeManagementType, DirectedSchemeSubtype } from '@core/models/payment-values';
import type { BcaInterestMode } from '@core/models/saving-values';
import type { Day } from '../day';
import { sumOf, type Cents, type Units } from './amounts';
import { priceOf, worthOf, type Fund } from './funds';

export interface Plan {
  /** Company number, "-" and the plan's own. */
  id: string;
  manager: AccountManagerCompanyCode;
  /** Of a plan that a partner insurer keeps. */
  contract?: string;
  code: 'PEE' | 'PEI' | 'PERCO' | 'PERCOI' | 'RSP';
  shownCode: string;
  label: string;
  family: 'PEE' | 'PER';
  convention: number;
  /** Of retirement plans: 2, or 1 for the old kind. */
  version?: 1 | 2;
  /** Years for which money stays, or until the employee retires. */
  lock: 5 | 8 | 'retirement';
  /** On its way into a fund; part of no total. */
  cash?: Cents;
  funds: readonly Fund[];
  schemes?: readonly Scheme[];
  /** One of the schemes must be subscribed. */
  noFreeManagement?: boolean;
}

/** Savings that the keeper spreads over the funds by itself. */
export interface Scheme {
  /** The plan's id, "-" and a number. */
  id: string;
  label: string;
  managementType: DirectedSchemeManagementType;
  subtype: DirectedSchemeSubtype;
  horizonType?: string;
  retirementDate?: Day;
  subscribed: boolean;
  /** Where the insurer puts savings when nobody has chosen. */
  isDefault?: boolean;
  /** Of the breakdown board. Absent: 15 years. */
  board?: { unit: 'YEAR' | 'MONTH'; periods: number };
  shares: readonly (readonly [Fund, percent: number])[];
}

/** Where money came from: profit sharing, bonus, employer, dividends, compulsory or voluntary payments. */
export type Origin = 'INT' | 'RSB' | 'ABD' | 'REV' | 'VOB' | 'VVO';
export type Compartment = 'EMPLOYEE_SAVINGS' | 'COMPULSORY_CONTRIBUTIONS' | 'VOLUNTARY_INVESTMENT';
export type SubCompartment =
  'PEE_INVESTMENTS' | 'PERCO_INVESTMENTS' | 'PER_INVESTMENTS' | 'ALLOWABLE_PAYMENTS';

/** Money that came in, and what it bought. */
export interface Lot {
  plan: Plan;
  fund: Fund;
  scheme?: Scheme;
  origin: Origin;
  subCompartment?: SubCompartment;
  day: Day;
  cents: Cents;
  units: Units;
  /** When it can be taken out; absent: at retirement. */
  release?: Day;
  /** Until then it may not be moved into another fund. */
  transferFrom?: Day;
  nature: 'VER' | 'TRF';
  /** Of money that a transfer has moved. */
  movedFrom?: Lot;
  operation: string;
}

/** What left a lot. */
export interface Exit {
  lot: Lot;
  day: Day;
  units: Units;
  nature: 'RGT' | 'TRF' | 'FRS';
  operation: string;
}

/** One financial year of a blocked account. */
export interface Interest {
  plan: Plan;
  start: Day;
  end: Day;
  /** When its money came in; absent: on its last day. */
  paidIn?: Day;
  cents: Cents;
  capitalised: Cents;
  /** In percent. */
  rate: number;
  treatment: BcaInterestMode;
}

export const paymentDayOf = ({ paidIn, end }: Interest): Day => paidIn ?? end;

/** A line of the account movements. */
export interface Movement {
  day: Day;
  plan: Plan;
  nature: string;
  origin: string;
  /** Negative when money leaves. */
  cents: Cents;
  regularized?: boolean;
}

/** Part of a lot as it stands on a day. */
export interface Holding {
  lot: Lot;
  units: Units;
  cents: Cents;
  gain: Cents;
  isAvailable: boolean;
}

export const compartmentOf = ({ origin }: Lot): Compartment => {
  if (origin === 'VOB') return 'COMPULSORY_CONTRIBUTIONS';
  return origin === 'VVO' ? 'VOLUNTARY_INVESTMENT' : 'EMPLOYEE_SAVINGS';
};

/** The ledger of an employee's savings. Every amount of the web API is a sum over these entries. */
export class Ledger {
  readonly plans: Plan[] = [];
  readonly lots: Lot[] = [];
  readonly exits: Exit[] = [];
  readonly interests: Interest[] = [];

  unitsLeft(lot: Lot, day: Day): Units {
    if (lot.day > day) return 0;
    return lot.units - sumOf(this.exits, (exit) => (exit.lot === lot && exit.day <= day ? exit.units : 0));
  }

  /** Everything held at the prices of a day, lot by lot. `asOf` tells what is available: today, or that day. */
  holdingsAt(day: Day, asOf = day): Holding[] {
    return this.lots.flatMap((lot) => {
      const units = this.unitsLeft(lot, day);
      if (units <= 0) return [];
      const worth = worthOf(units, priceOf(lot.fund, day));
      const paid = Math.round((lot.cents * units) / lot.units);
      const isAvailable = lot.release !== undefined && lot.release <= asOf;
      return [{ lot, units, cents: worth, gain: worth - paid, isAvailable }];
    });
  }

  /** What a blocked account holds, or held on a day: its capital with the interest added to it. */
  blockedIn(plan: Plan, day?: Day): Cents {
    const held = this.interests.filter((one) => one.plan === plan && (!day || paymentDayOf(one) <= day));
    return sumOf(held, (one) => one.cents + one.capitalised);
  }

  gainOf(exit: Exit): Cents {
    return this.valueOf(exit) - Math.round((exit.lot.cents * exit.units) / exit.lot.units);
  }

  /** The money's worth at the price of a movement's day. */
  valueOf({ lot, units, day }: Exit): Cents {
    return worthOf(units, priceOf(lot.fund, day));
  }
}
