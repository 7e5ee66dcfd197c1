/*
 * Works out what each plan is worth and writes the detailed savings answer from it. `totalsOf` is
 * the common base: it splits the ledger's holdings by plan, adds blocked money and estimates the
 * levies, and the other answers reuse it along with the helpers that describe plans and funds. The
 * writer then goes down from plan to compartment, to fund or scheme, to availability and origin,
 * regrouping the same holdings at each step. Amounts stay in cents until they are written, so the
 * levels add up.
 */
import type {
  Savings,
  SavingsAmounts,
  SavingsAvailability,
  SavingsCompartment,
  SavingsInvestmentOption,
  SavingsProduct,
  SavedFund,
} from '@core/models/saving';
import type { LockPeriod } from '@core/models/transfer';
import type { Say } from '../../cms';
import type { Day } from '../../day';
import { euros, groupsOf, parts, sumOf, type Cents } from '../amounts';
import { orderOf, performancesOf, unitPriceOf, type Fund } from '../funds';
import {
  compartmentOf,
  type Compartment,
  type Holding,
  type Lot,
  type Plan,
  type SubCompartment,
} from '../ledger';
import type { Portfolio } from '../portfolio';

/**
 * Both rates are percentages: `leviesOn` divides by 100, and the savings answer sends them as they
 * stand.
 */
export const SOCIAL_RATE = 17.2;
export const INCOME_RATE = 12.8;

/**
 * This is the part of a holding that the levies need, so holdings can be passed to `leviesOn`
 * directly.
 */
interface Gain {
  lot: Lot;
  gain: Cents;
}

/** What is withheld when gains leave the savings; losses cost nothing. */
export interface Levies {
  social: Cents;
  /** In advance, from the gains of payments that were deducted from taxes. */
  incomeTax: Cents;
}

export const leviesOn = (gains: readonly Gain[], isTaxExempt = false): Levies => {
  // An exemption lifts the income tax alone; the social levy still falls on all the gains.
  const taxed = gains.filter(({ lot }) => !isTaxExempt && lot.subCompartment === 'ALLOWABLE_PAYMENTS');
  // Gains and losses are netted before the floor at zero. Gains of 10,000 and -3,000 cents outside
  // deductible payments and 5,000 within them net to 12,000: the social levy is 2,064, and the
  // income tax is 640 on the 5,000 alone.
  const levy = (some: readonly Gain[], rate: number): Cents =>
    Math.round((Math.max(gainOf(some), 0) * rate) / 100);
  return { social: levy(gains, SOCIAL_RATE), incomeTax: levy(taxed, INCOME_RATE) };
};

export const totalOf = ({ social, incomeTax }: Levies): Cents => social + incomeTax;

/** What a plan's money is worth, counted once; every answer writes these same figures. */
export interface PlanTotals {
  plan: Plan;
  holdings: Holding[];
  /**
   * Money in the blocked account, which `holdings` does not contain but `amount` and `locked` do.
   */
  blocked: Cents;
  amount: Cents;
  available: Cents;
  locked: Cents;
  /** Absent for plans of a partner insurer, which reports none. */
  gain?: Cents;
  /**
   * Present exactly when `gain` is, and estimated as if the whole plan were paid out.
   */
  taxes?: Cents;
}

const worth = (holdings: readonly Holding[]): Cents => sumOf(holdings, ({ cents }) => cents);
const gainOf = (gains: readonly Gain[]): Cents => sumOf(gains, ({ gain }) => gain);

/** A partner insurer reports none. */
export const isGainKnown = (holdings: readonly Holding[]): boolean =>
  holdings.every(({ lot }) => lot.plan.manager === 'KVO');

export const totalsOf = ({ ledger, valuationDay, today }: Portfolio): PlanTotals[] => {
  const all = ledger.holdingsAt(valuationDay, today);
  return ledger.plans.map((plan) => {
    // Plans are compared by identity, so lots must point to the very objects listed in the
    // ledger's plans.
    const holdings = all.filter(({ lot }) => lot.plan === plan);
    const blocked = ledger.blockedIn(plan);
    const available = worth(holdings.filter(({ isAvailable }) => isAvailable));
    const amount = worth(holdings) + blocked;
    // Taking locked as the remainder puts blocked money into it and makes both parts add up to the
    // amount. Holdings of 80,000 cents with 30,000 available and 20,000 blocked give an amount of
    // 100,000 and 70,000 locked.
    const totals = { plan, holdings, blocked, amount, available, locked: amount - available };
    if (plan.manager !== 'KVO') return totals;
    // Levies are worked out plan by plan, so a loss in one plan does not lower those of another:
    // gains of 10,000 and -10,000 cents in two plans still cost 1,720.
    return { ...totals, gain: gainOf(holdings), taxes: totalOf(leviesOn(holdings)) };
  });
};

const MANAGERS = {
  KVO: { id: '1', label: 'Velmora Quillane' },
  BRQ: { id: '2', label: 'Brenvick Assurances' },
  BRV: { id: '3', label: 'Brevalt' },
} as const;
/**
 * The result carries both the code and the id, because some answers identify the manager by one
 * and some by the other.
 */
export const managerOf = ({ manager }: Plan) => ({ code: manager, ...MANAGERS[manager] });

/**
 * A lock is either the word for retirement or a number of years.
 */
export const lockOf = ({ lock }: Plan): LockPeriod =>
  lock === 'retirement' ? { retirement: true } : { retirement: false, years: lock };

/** A plan's identity in the savings routes. */
export const describePlan = (plan: Plan) => {
  const { id, label } = managerOf(plan);
  // The agreement number is the plan id up to its first hyphen with an A added, so an id of
  // 1234-56 gives 1234A.
  return {
    id: plan.id,
    code: plan.code,
    displayableProductCode: plan.shownCode,
    displayableProductLabel: plan.label,
    family: plan.family,
    accountManagerCompany: { id, label },
    agreementNumber: `${plan.id.split('-')[0] ?? ''}A`,
    conventionNumber: plan.convention,
    partnerContractId: plan.contract,
  };
};

/** A plan's identity in the operation routes. */
export const namesOf = (plan: Plan) => ({
  id: plan.id,
  productCode: plan.code,
  displayableCode: plan.shownCode,
  displayableLabel: plan.label,
});

/** The amounts that plans and the whole have in common. */
const amountsOf = (totals: readonly PlanTotals[], withGains: boolean): SavingsAmounts => {
  const amount = sumOf(totals, (one) => one.amount);
  const cash = sumOf(totals, ({ plan }) => plan.cash ?? 0);
  const known = totals.filter(({ gain }) => gain !== undefined);
  const taxes = sumOf(known, (one) => one.taxes ?? 0);
  // The three gain fields cover just the plans whose gain is known. With one such plan at 100,000
  // cents and taxes of 1,720, and a partner's plan at 50,000, the amount is 150,000 but the amount
  // after taxes is 98,280.
  return {
    amount: euros(amount),
    availableAmount: euros(sumOf(totals, ({ available }) => available)),
    lockedInAmount: euros(sumOf(totals, ({ locked }) => locked)),
    cashAmount: euros(cash),
    ...(withGains &&
      known.length > 0 && {
        gainsOrLossesAmount: euros(sumOf(known, ({ gain }) => gain ?? 0)),
        taxesAmount: euros(taxes),
        amountAfterTaxesContribution: euros(sumOf(known, (one) => one.amount) - taxes),
      }),
  };
};

/** A fund as it is described everywhere, with its figures of a day. */
export const describeFund = (fund: Fund, day: Day): Omit<SavedFund, 'id' | 'type'> => ({
  label: fund.label,
  assetClass: fund.assetClass,
  lastValue: { amount: unitPriceOf(fund, day), date: day },
  levelOfRisk: fund.risk,
  minimumInvestmentPeriod: { unit: 'YEAR', value: fund.horizon },
  ...performancesOf(fund, day),
  specificities: [...(fund.tags ?? [])],
  displayOrderNumber: orderOf(fund),
  esgAllocationCode: fund.esg.toString(),
});

/**
 * The pairs are spread into `say`, so French must come first. The record type demands a label for
 * each compartment and sub-compartment.
 */
export const COMPARTMENTS: Readonly<Record<Compartment | SubCompartment, readonly [fr: string, en: string]>> =
  {
    EMPLOYEE_SAVINGS: ['Épargne salariale', 'Employee savings'],
    COMPULSORY_CONTRIBUTIONS: ['Versements obligatoires', 'Compulsory payments'],
    VOLUNTARY_INVESTMENT: ['Versements volontaires', 'Voluntary payments'],
    PEE_INVESTMENTS: ['Versements sur le plan d’entreprise', 'Payments into the company plan'],
    PERCO_INVESTMENTS: ['Versements sur l’ancien plan retraite', 'Payments into the former retirement plan'],
    PER_INVESTMENTS: ['Versements non déduits', 'Payments not deducted'],
    ALLOWABLE_PAYMENTS: ['Versements déductibles', 'Deductible payments'],
  };

/** Writes one employee's savings as the `savings` route gives them. */
class SavingsWriter {
  constructor(
    private readonly portfolio: Portfolio,
    private readonly withGains: boolean,
    private readonly say: Say,
  ) {}

  write(): Savings {
    const { valuationDay } = this.portfolio;
    const totals = totalsOf(this.portfolio);
    // Both flags can be true at once, when plans of either version are present.
    const retirement = totals.filter(({ plan }) => plan.family === 'PER');
    return {
      additionalInformation: {
        ...amountsOf(totals, this.withGains),
        date: valuationDay,
        hasPER: retirement.some(({ plan }) => plan.version === 2),
        hasOldVersion: retirement.some(({ plan }) => plan.version === 1),
        incomeTaxesRate: INCOME_RATE,
        socialContributionsRate: SOCIAL_RATE,
        socialContributionsStartDate: '2018-01-01',
      },
      items: totals.map((one) => this.product(one)),
    };
  }

  private product(totals: PlanTotals): SavingsProduct {
    const { plan, holdings, blocked } = totals;
    // The plan goes through `amountsOf` as a list of one, so its figures follow the same rules as
    // the overall ones. Blocked money replaces the breakdown by holdings with a single
    // compartment.
    return {
      ...describePlan(plan),
      conventionDenomination: plan.label,
      version: plan.version,
      ...amountsOf([totals], this.withGains),
      compartments: blocked ? [this.blockedAccount(totals)] : this.compartments(holdings),
    };
  }

  private compartments(holdings: readonly Holding[]): SavingsCompartment[] {
    return groupsOf(holdings, ({ lot }) => compartmentOf(lot)).map(([type, held]) => {
      const compartment = { type, label: this.say(...COMPARTMENTS[type]), amount: euros(worth(held)) };
      if (type !== 'VOLUNTARY_INVESTMENT') return { ...compartment, investmentOptions: this.options(held) };
      // Voluntary payments alone have this further level. Lots that name no sub-compartment are
      // put with the payments into the company plan.
      const subCompartments = groupsOf(held, ({ lot }) => lot.subCompartment ?? 'PEE_INVESTMENTS').map(
        ([subType, part]) => ({
          type: subType,
          label: this.say(...COMPARTMENTS[subType]),
          amount: euros(worth(part)),
          investmentOptions: this.options(part),
        }),
      );
      return { ...compartment, subCompartments };
    });
  }

  private options(holdings: readonly Holding[]): SavingsInvestmentOption[] {
    // Lots in a scheme are grouped by the scheme and the rest by fund. A fund held both directly
    // and through a scheme thus appears twice, once as its own option and once in the scheme's
    // list.
    return groupsOf(holdings, ({ lot }) => lot.scheme ?? lot.fund).map(([, held]) => {
      const [{ lot }] = held;
      return lot.scheme ? this.schemeOption(held, lot.scheme) : this.fundOption(lot.fund, held);
    });
  }

  private fundOption(fund: Fund, held: readonly Holding[]): SavingsInvestmentOption {
    return { fundId: fund.id, ...this.fund(fund, held) };
  }

  /** A scheme has no availabilities of its own: its funds have them. */
  private schemeOption(
    held: readonly Holding[],
    scheme: NonNullable<Holding['lot']['scheme']>,
  ): SavingsInvestmentOption {
    // The figures cover the whole scheme, and the list below splits the same holdings by fund.
    return {
      id: scheme.id,
      directedSchemeId: scheme.id,
      label: scheme.label,
      type: 'DIRECTED_SCHEME',
      managementType: scheme.managementType,
      horizonType: scheme.horizonType,
      retirementDate: scheme.retirementDate,
      subscribed: scheme.subscribed,
      ...this.figures(held),
      adhesionFundList: groupsOf(held, ({ lot }) => lot.fund).map(([fund, part]) => this.fund(fund, part)),
    };
  }

  private fund(fund: Fund, held: readonly Holding[]): SavedFund {
    return {
      id: String(fund.id),
      type: 'FUND',
      ...describeFund(fund, this.portfolio.valuationDay),
      ...this.figures(held),
      availabilities: this.availabilities(held),
    };
  }

  private figures(held: readonly Holding[]) {
    const available = held.filter(({ isAvailable }) => isAvailable);
    const locked = held.filter(({ isAvailable }) => !isAvailable);
    const unitsOf = (some: readonly Holding[]) => parts(sumOf(some, ({ units }) => units));
    return {
      amount: euros(worth(held)),
      availableAmount: euros(worth(available)),
      lockedInAmount: euros(worth(locked)),
      units: unitsOf(held),
      availableUnits: unitsOf(available),
      lockedInUnits: unitsOf(locked),
      ...this.gain(held),
    };
  }

  private gain(held: readonly Holding[]) {
    // An empty object leaves the field out once spread. One holding with a partner insurer is
    // enough to hide the gain of its group.
    return this.withGains && isGainKnown(held) ? { gainsOrLossesAmount: euros(gainOf(held)) } : {};
  }

  /** What is available and what waits for retirement carry no date. */
  private availabilities(held: readonly Holding[]): SavingsAvailability[] {
    // Available holdings share one entry whatever their release day, and locked ones get an entry
    // for each day. Money waiting for retirement has no release day, so its entry is not available
    // and its date is undefined.
    return groupsOf(held, ({ lot, isAvailable }) => (isAvailable ? 'now' : lot.release)).map(
      ([date, part]) => ({
        ...(date !== 'now' && { availabilityDate: date }),
        available: date === 'now',
        amount: euros(worth(part)),
        units: parts(sumOf(part, ({ units }) => units)),
        ...this.gain(part),
        origins: groupsOf(part, ({ lot }) => lot.origin).map(([originFamily, ofOrigin]) => ({
          originFamily,
          amount: euros(worth(ofOrigin)),
          units: parts(sumOf(ofOrigin, ({ units }) => units)),
          ...this.gain(ofOrigin),
          transferAvailabilities: this.transferAvailabilities(ofOrigin),
        })),
      }),
    );
  }

  private transferAvailabilities(held: readonly Holding[]) {
    // The comparison is strict, so a lot that can be transferred from today on is no longer
    // listed. The fallback to an empty text below is never reached, since this filter requires a
    // day.
    const waiting = held.filter(({ lot }) => lot.transferFrom && lot.transferFrom > this.portfolio.today);
    return groupsOf(waiting, ({ lot }) => lot.transferFrom ?? '').map(([availabilityDate, part]) => ({
      availabilityDate,
      amount: euros(worth(part)),
      units: parts(sumOf(part, ({ units }) => units)),
    }));
  }

  private blockedAccount({ plan, blocked }: PlanTotals): SavingsCompartment {
    const { interests } = this.portfolio.ledger;
    // Each financial year gets its own entry, with capital and capitalised interest together. A
    // year that ends on 2023-12-31 is released on 2028-06-01.
    const availabilities = interests
      .filter((one) => one.plan === plan)
      .map((one) => ({
        availabilityDate: releaseOf(one.end),
        available: false,
        amount: euros(one.cents + one.capitalised),
        origins: [{ originFamily: 'RSB', amount: euros(one.cents + one.capitalised) }],
      }));
    return {
      type: 'EMPLOYEE_SAVINGS',
      label: this.say(...COMPARTMENTS.EMPLOYEE_SAVINGS),
      amount: euros(blocked),
      investmentOptions: [
        {
          id: 0,
          fundId: 0,
          label: plan.label,
          type: 'BCA',
          amount: euros(blocked),
          availableAmount: euros(0),
          lockedInAmount: euros(blocked),
          availabilities,
        },
      ],
    };
  }
}

/** The capital of a financial year becomes available five years later. */
export const releaseOf = (endOfExercise: Day): Day => `${Number(endOfExercise.slice(0, 4)) + 5}-06-01`;

/**
 * A new writer is made for each call, so one employee's portfolio is not carried over to the next.
 */
export const savingsOf = (portfolio: Portfolio, withGains: boolean, say: Say): Savings =>
  new SavingsWriter(portfolio, withGains, say).write();
