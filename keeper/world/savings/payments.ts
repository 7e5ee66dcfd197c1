import { randomUUID } from 'node:crypto';
import type {
  EmployerContributionSimulation,
  EmployerContributionComputation,
  Mandate,
  MandateRequest,
  PaidProduct,
  SavedBankCard,
  VoluntaryInvestmentDemand,
  WithdrawalInvestmentDemand,
} from '@core/models/payment';
import type { TransactionKind } from '@core/models/transaction-values';
import { Failure, malformed, notFound } from '../../http/failure';
import { addMonths, yearOf, type Day } from '../day';
import { euros, groupsOf, sumOf, type Cents } from './amounts';
import type { Lot, Plan } from './ledger';
import { fundOf, offersOf, schemeOf, type Offer } from './offers';
import {
  isBlockedAccount,
  optionTypeOf,
  PaymentCatalogue,
  totalOf,
  type PaymentTerms,
  type Share,
} from './payment-catalogue';
import { purchase, type Operation, type Portfolio } from './portfolio';

const MINUTE = 60_000;

/** The employer doubles half of what is paid in, up to a ceiling for each family of plans and year. */
export const RATE = 50;
/** What the employer adds to money that no ceiling stops. */
export const matchOf = (paid: Cents): Cents => Math.round((paid * RATE) / 100);
const CEILINGS: Readonly<Record<Plan['family'], Cents>> = { PEE: 60_000, PER: 90_000 };

/** This year's contribution for one family of plans. */
export interface Allowance {
  /** The family's first. */
  plan: Plan;
  ceiling: Cents;
  left: Cents;
  /** With what is promised on payments under way. */
  received: Cents;
}

/** Money that the employee pays in, and what the employer adds to it. */
export class Payments {
  mandates: Mandate[] = [];
  cards: SavedBankCard[] = [];
  recurring: WithdrawalInvestmentDemand[] = [];
  private readonly awaited = new Map<string, Share[]>();
  private readonly demandTimes = new Map<string, number>();
  private last = 0;
  readonly catalogue: PaymentCatalogue;

  constructor(
    private readonly portfolio: Portfolio,
    terms: PaymentTerms = {},
  ) {
    this.catalogue = new PaymentCatalogue(portfolio, terms);
  }

  /** Whether the same demand came within the last minute. */
  noteDemand(body: string): boolean {
    const isRepeat = Date.now() - (this.demandTimes.get(body) ?? -Infinity) < MINUTE;
    this.demandTimes.set(body, Date.now());
    return isRepeat;
  }

  addMandate(request: MandateRequest): Mandate {
    const mandate: Mandate = {
      id: this.next('mandate'),
      ...request,
      validityStartDate: this.portfolio.today,
      digital: true,
      unusableForInvestment: false,
    };
    this.mandates.push(mandate);
    return mandate;
  }

  /** A single payment by mandate. */
  pay(demand: VoluntaryInvestmentDemand): Operation {
    return this.invest(this.withdrawnShares(demand), 'INVESTMENT_DEMANDS');
  }

  /** Stores a recurring payment, or replaces one, and announces its next withdrawal. */
  schedule(demand: VoluntaryInvestmentDemand, replacedId?: string): WithdrawalInvestmentDemand {
    const replaced = replacedId === undefined ? undefined : this.recurringDemand(replacedId);
    if (demand.type !== 'RECURRING') throw malformed('a recurring payment cannot become a single one');
    const shares = this.withdrawnShares(demand, replaced?.mandateId);
    const day = Math.min(...shares.map(({ offer }) => this.catalogue.withdrawalDayOf(offer.plan)));
    const fields = {
      periodicity: demand.periodicity,
      amount: euros(totalOf(shares)),
      nextLevyDate: addMonths(this.portfolio.today.slice(0, 8) + String(day).padStart(2, '0'), 1),
      mandateId: demand.mandateId,
      products: groupsOf(shares, ({ offer }) => offer.plan).map(([plan, some]) => ({
        id: plan.id,
        code: plan.code,
        displayableCode: plan.shownCode,
        displayableLabel: plan.label,
        amount: euros(totalOf(some)),
        taxFreeOpportunity: some[0].tax,
        withdrawalRecurringDay: this.catalogue.withdrawalDayOf(plan),
        investmentOptionDto: some.map(({ offer, cents: paid }) => ({
          id: offer.id,
          directedSchemeId: schemeOf(offer)?.id,
          fundId: fundOf(offer)?.id,
          label: offer.target.label,
          type: optionTypeOf(offer),
          amount: euros(paid),
        })),
      })),
    };
    if (replaced) return Object.assign(replaced, fields);
    const created: WithdrawalInvestmentDemand = {
      id: this.next('demand'),
      type: 'RECURRING',
      status: 'IN_PROGRESS',
      validityDate: this.portfolio.today,
      ...fields,
      actions: (
        [
          'DOWNLOAD_MANDATE',
          'CHANGE_PAYMENT',
          'CHANGE_BANK_DETAILS',
          'SUSPEND_PAYMENT',
          'DELETE_PAYMENT',
        ] as const
      ).map((type) => ({ type, enabled: true })),
    };
    this.recurring.push(created);
    return created;
  }

  /** Holds a recurring payment back: until it is cleared, it can only be deleted. */
  review(id: string): void {
    const demand = this.recurringDemand(id);
    demand.status = 'UNDER_REVIEW';
    demand.actions = demand.actions?.filter(
      ({ type }) => type === 'DOWNLOAD_MANDATE' || type === 'DELETE_PAYMENT',
    );
    delete demand.nextLevyDate;
  }

  recurringDemand(id: string): WithdrawalInvestmentDemand {
    const demand = this.recurring.find((one) => one.id === id);
    if (!demand) throw notFound('there is no such demand');
    return demand;
  }

  /** A saved card pays at once, any other on the vendor's callback. Returns the payment's reference. */
  payByCard(products: readonly PaidProduct[], savedCard?: string): string {
    const shares = this.catalogue.sharesOf(products, 'BANK_CARD');
    const name = randomUUID();
    this.awaited.set(name, shares);
    if (!savedCard) return name;
    const card = this.cards.find(({ id }) => id === savedCard);
    // The vendor drops expired cards.
    if (!card?.expirationDate || card.expirationDate.year < yearOf(this.portfolio.today))
      throw new Failure(400, 'PAYMENT_TOKEN_PURGED');
    this.confirmCard(name);
    return name;
  }

  confirmCard(name: string): boolean {
    const shares = this.awaited.get(name);
    if (!shares) return false;
    this.awaited.delete(name);
    this.invest(shares, 'CREDIT_CARD_INVESTMENT');
    return true;
  }

  change(id: string, status: 'SUSPENDED' | 'IN_PROGRESS'): void {
    const demand = this.recurringDemand(id);
    const { today } = this.portfolio;
    Object.assign(demand, { status, suspensionDate: status === 'SUSPENDED' ? today : undefined });
    const wanted = status === 'SUSPENDED' ? 'RESUME_PAYMENT' : 'SUSPEND_PAYMENT';
    demand.actions = demand.actions?.map((action) =>
      action.type === 'SUSPEND_PAYMENT' || action.type === 'RESUME_PAYMENT'
        ? { ...action, type: wanted }
        : action,
    );
  }

  /** What the employer would add to a payment, plan code by plan code. Codes of one family share its ceiling. */
  simulate(
    products: readonly { id: string; code?: string; amount: Cents }[],
    replaced?: Operation,
  ): EmployerContributionSimulation {
    const plans = this.catalogue.plans();
    const { isMutual } = this.catalogue.terms;
    const codeOf = (id: string) => plans.find((plan) => plan.id === id)?.code ?? 'PEE';
    const earned = new Map<string, Cents>();
    const families = groupsOf(products, ({ id, code }) => code ?? codeOf(id)).map(([code, some]) => {
      const ceiling = isMutual ? 'MUTUAL' : familyOf(code);
      const before = earned.get(ceiling) ?? 0;
      const paid = sumOf(some, ({ amount }) => amount);
      const amount = Math.min(this.leftOf(code, replaced) - before, this.added(code, paid, replaced));
      earned.set(ceiling, before + amount);
      return { code, amount: euros(amount) };
    });
    const total = sumOf([...earned.values()], (amount) => amount);
    if (total && isMutual) return { status: 'MUTUAL_CONTRIBUTION', mutualContributionAmount: euros(total) };
    return {
      status: total ? 'PRODUCT_CONTRIBUTION' : 'NO_CONTRIBUTION',
      simulationProductFamilies: families,
    };
  }

  /** What the employer would add to money paid into a plan. A pending operation that it replaces does not count. */
  added(code: string, paid: Cents, replaced?: Operation): Cents {
    return Math.min(this.leftOf(code, replaced), matchOf(paid));
  }

  /** What the employer would add to an amount that is spread in the best way. */
  best(amount: Cents, replaced?: Operation): Cents {
    return Math.min(this.leftOfAll(replaced), matchOf(amount));
  }

  /**
   * How much is left to earn this year, and the payment that would earn it all.
   *
   * @param joined A plan that the payment would open.
   */
  ceilings(replaced?: Operation, joined?: Plan): EmployerContributionComputation {
    const plans = [...this.portfolio.ledger.plans, ...(joined ? [joined] : [])];
    const codes = [...new Set(plans.filter(({ manager }) => manager === 'KVO').map(({ code }) => code))];
    const own = codes.filter((code) => code !== 'RSP');
    if (!own.length)
      return { ceilingType: 'NO_CONTRIBUTION', eligibleProducts: [], ceilings: [], optimizedInvestments: [] };
    const { isMutual } = this.catalogue.terms;
    const eligible = isMutual
      ? [{ code: 'MUTUAL', left: this.leftOfAll(replaced) }]
      : own.map((code) => ({ code, left: this.leftFor([familyOf(code)], replaced) }));
    const open = eligible.filter(({ left }) => left > 0);
    return {
      ceilingType: isMutual ? 'MUTUAL_CONTRIBUTION' : 'PRODUCT_CONTRIBUTION',
      eligibleProducts: eligible.map(({ code, left }) => ({
        code,
        ceilingReachedBeforeSimulation: left === 0,
      })),
      ceilings: open.map(({ code, left }) => ({ product: code, amount: euros(left) })),
      optimizedInvestments: open.map(({ code, left }) => ({
        product: code,
        amount: euros(Math.round((left * 100) / RATE)),
      })),
    };
  }

  allowances(): Allowance[] {
    const { isMutual } = this.catalogue.terms;
    return this.families().map((plan) => {
      const { family } = plan;
      const ceiling = CEILINGS[family];
      // Of a shared ceiling, one family may have earned more than its own part.
      const left = Math.min(this.leftFor([family]), this.leftOfAll());
      return { plan, ceiling, left, received: isMutual ? this.earnedIn([family]) : ceiling - left };
    });
  }

  /** Pays in what earns all of this year's contribution that is left, or that of one family. */
  useUpContribution(family?: Plan['family']): void {
    const matched = offersOf(this.portfolio).filter((offer) => this.catalogue.isMatched(offer));
    const allowances = this.allowances().filter(({ plan }) => !family || plan.family === family);
    const shares = allowances.flatMap(({ plan, left }): Share[] => {
      const offer = matched.find((one) => one.plan === plan);
      return offer && left ? [{ offer, cents: Math.ceil((left * 100) / RATE) }] : [];
    });
    if (shares.length) this.invest(shares, 'CREDIT_CARD_INVESTMENT');
  }

  /** Registers a payment; its money is in the funds once the keeper's day has ended. */
  invest(shares: readonly Share[], kind: TransactionKind, id = this.next('payment')): Operation {
    const { today, valuationDay: day } = this.portfolio;
    const { plans } = this.portfolio.ledger;
    const planned: Lot[] = [];
    const operation = this.portfolio.record({
      id,
      kind,
      askedOn: today,
      status: 'SAVED',
      nature: 'VOLUNTARY_INVESTMENT',
      planned,
    });
    const matched = new Map<string, Cents>();
    for (const { offer, cents: paid, tax, terms } of shares) {
      const { plan, target } = offer;
      if (!plans.includes(plan)) this.portfolio.add(plan);
      if (isBlockedAccount(offer)) {
        this.block(operation, { offer, cents: paid }, totalOf(shares));
        continue;
      }
      const ofRetirement = tax === 'NONE' ? 'PER_INVESTMENTS' : 'ALLOWABLE_PAYMENTS';
      const subCompartment = plan.family === 'PEE' ? 'PEE_INVESTMENTS' : ofRetirement;
      const payment = { origin: 'VVO', cents: paid, into: [[target, 100]], subCompartment } as const;
      const isMatched = terms?.isMatched ?? this.catalogue.isMatched(offer);
      const before = matched.get(plan.code) ?? 0;
      const added = isMatched ? this.match(offer, paid, day, id, before) : [];
      if (isMatched) matched.set(plan.code, before + paid);
      const years = terms?.years ?? this.catalogue.ownLockOf(offer);
      const lots = [...purchase(plan, day, payment, id), ...added];
      planned.push(...lots.map((lot) => (years ? { ...lot, release: `${yearOf(day) + years}-06-01` } : lot)));
    }
    return operation;
  }

  /**
   * What the employer adds to money that goes into an offer.
   *
   * @param before What the operation has paid into the same plan code: all of it is rounded once.
   */
  match({ plan, target }: Offer, paid: Cents, day: Day, operation: string, before: Cents = 0): Lot[] {
    const earned = matchOf(before + paid) - matchOf(before);
    const added = plan.manager === 'KVO' ? Math.min(this.leftOf(plan.code), earned) : 0;
    return added
      ? purchase(plan, day, { origin: 'ABD', cents: added, into: [[target, 100]] }, operation)
      : [];
  }

  /** Money for a blocked account buys no units: it opens an exercise of this year. */
  private block(operation: Operation, { offer: { plan }, cents: paid }: Share, total: Cents): void {
    const year = yearOf(this.portfolio.today);
    operation.asked = { cents: total };
    operation.blocked = { plan, cents: paid };
    operation.settle = (day) => {
      if (operation.status === 'CANCELED') return;
      this.portfolio.addExercise({
        plan,
        start: `${year}-01-01`,
        end: `${year}-12-31`,
        paidIn: day,
        cents: paid,
        capitalised: 0,
        rate: 2,
        treatment: 'CAPITALIZATION',
      });
    };
  }

  /** @param ownMandate Of the payment that is changed: it stays good, even if it is no longer listed. */
  private withdrawnShares(
    { type, periodicity, mandateId, products }: VoluntaryInvestmentDemand,
    ownMandate?: string,
  ): Share[] {
    if (type !== (periodicity ? 'RECURRING' : 'ONE_TIME'))
      throw malformed('"type" contradicts "periodicity"');
    const mandate = this.mandates.find(({ id }) => id === mandateId);
    if (!mandate && mandateId !== ownMandate) throw new Failure(400, 'MANDATE_UNKNOWN');
    if (mandate?.unusableForInvestment) throw new Failure(400, 'MANDATE_UNUSABLE');
    return this.catalogue.sharesOf(products, 'BANK_WITHDRAWAL', periodicity);
  }

  private families(): Plan[] {
    const own = this.portfolio.ledger.plans.filter(
      ({ manager, code }) => manager === 'KVO' && code !== 'RSP',
    );
    return groupsOf(own, ({ family }) => family).map(([, [first]]) => first);
  }

  /** One ceiling or several, as the employer's rules say. */
  private leftOfAll(replaced?: Operation): Cents {
    const families = this.families().map(({ family }) => family);
    return this.catalogue.terms.isMutual
      ? this.leftFor(families, replaced)
      : sumOf(families, (family) => this.leftFor([family], replaced));
  }

  private leftOf(code: string, replaced?: Operation): Cents {
    return this.catalogue.terms.isMutual
      ? this.leftOfAll(replaced)
      : this.leftFor([familyOf(code)], replaced);
  }

  private leftFor(families: readonly Plan['family'][], replaced?: Operation): Cents {
    if (this.catalogue.terms.isUsedUp) return 0;
    const ceiling = sumOf(families, (family) => CEILINGS[family]);
    return Math.max(0, ceiling - this.earnedIn(families, replaced));
  }

  /** This year, with what is promised on payments under way. */
  private earnedIn(families: readonly Plan['family'][], replaced?: Operation): Cents {
    const awaited = this.portfolio.operations.filter((one) => one.status !== 'CANCELED' && one !== replaced);
    const coming = awaited.flatMap(({ planned = [], promised = [] }) => [...planned, ...promised]);
    const earned = [...this.portfolio.ledger.lots, ...coming].filter(
      ({ plan, origin, nature }) => families.includes(plan.family) && origin === 'ABD' && nature === 'VER',
    );
    const thisYear = yearOf(this.portfolio.today);
    return sumOf(earned, (lot) => (this.yearOfContribution(lot) === thisYear ? lot.cents : 0));
  }

  /** What is asked for on 1 January is bought at the last prices, which are still those of the old year. */
  private yearOfContribution({ operation, day }: Lot): number {
    return Math.max(yearOf(day), yearOf(this.portfolio.operation(operation)?.askedOn ?? day));
  }

  private next(kind: string): string {
    this.last += 1;
    return `${kind}-${this.last}`;
  }
}

/** Plans of one family share what the employer adds in a year. */
export const familyOf = (code: string): Plan['family'] => (code.startsWith('PER') ? 'PER' : 'PEE');
