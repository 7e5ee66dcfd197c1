/*
 * Carries one interrogation from the employer's offer to the employee's reply. The terms stay
 * fixed, and the state that changes is a single kept reply with the operation it led to. A reply
 * is checked against the lines on offer, invested through the payments and then kept, and the
 * descriptions and estimates read it from there. The closing date and the status of that operation
 * together decide whether a reply can still be given or taken back. Worth is computed in cents
 * whatever the gateway, which decides what the employee is told.
 */
import type { Amount } from '@core/models/common';
import type {
  EmployerContributionComputation,
  EmployerContributionRequest,
  EmployerContributionSimulation,
} from '@core/models/payment';
import type {
  DaysInterrogation,
  DaysInterrogationOptions,
  DaysReply,
  DaysReplyRequest,
} from '@core/models/time-savings';
import { malformed, notFound } from '../../../http/failure';
import type { Say } from '../../cms';
import { addDays, at, timeNow, type Day } from '../../day';
import { cents, euros, groupsOf, sumOf, type Cents } from '../amounts';
import type { Payments } from '../payments';
import type { Operation, Portfolio } from '../portfolio';
import { describeProducts, isMatched, linesOf, ownLockOf } from './lines';
import { checkReply } from './reply-checks';
import { GATEWAYS, hundredths, worthOfDays, worthOfLimit, type DaysTerms } from './terms';

/**
 * The operation is held by reference, so a status set on that object later is seen by isOpen. The
 * products are described when the reply is kept and not again at each reading.
 */
interface Recorded {
  request: DaysReplyRequest;
  products: DaysReply['products'];
  operation: Operation;
  date: string;
}

/** The employer asks which days off become savings. It closes with the keeper's day that invests the reply. */
export class Interrogation {
  private reply?: Recorded;
  /**
   * The row of GATEWAYS for these terms, which decides whether days and amounts are told. Its type
   * comes from the assignment in the constructor.
   */
  private readonly gateway;

  constructor(
    private readonly portfolio: Portfolio,
    private readonly payments: Payments,
    readonly terms: DaysTerms,
  ) {
    this.gateway = GATEWAYS[terms.gateway];
  }

  /**
   * Days compare as text in year-month-day order, and the closing day itself still counts as open.
   * A closed operation ends the interrogation even before that day; without a reply the date alone
   * decides.
   */
  get isOpen(): boolean {
    return this.terms.closesOn >= this.portfolio.today && this.reply?.operation.status !== 'CLOSED';
  }

  describe(): DaysInterrogation {
    const { id, closesOn, dayTypes } = this.terms;
    const request = this.reply?.request;
    // Adding whole hundredths keeps decimal fractions from drifting: 0.1 and 0.2 days become 10 +
    // 20 = 30, then 0.3. A day type without a quantity counts as none.
    const days = sumOf(dayTypes, ({ quantity = 0 }) => hundredths(quantity)) / 100;
    return {
      id,
      type: this.gateway.type,
      webInterrogationOpened: this.isOpen,
      channels: [
        { label: 'MAIL', closingDate: at(addDays(closesOn, -4), '12:00:00') },
        { label: 'WEB', closingDate: at(closesOn, '23:59:00') },
      ],
      investableDays: this.gateway.tellsDays ? days : undefined,
      investableAmount: this.told(worthOfDays(this.terms, dayTypes)),
      lastReply: request
        ? {
            status: 'CREATED',
            daysToInvest: request.totalDaysToInvest,
            amountToInvest: this.told(worthOfDays(this.terms, request.daysTypes)),
          }
        : { status: 'ABSENT' },
    };
  }

  /**
   * Without limits there is no list of families, and a family without a limit of its own gets no
   * entry. The remaining amount takes the dearest day: 3 days left, with types worth 10,000 and
   * 15,000 cents, make 45,000 cents.
   */
  options(say: Say): DaysInterrogationOptions {
    const { terms } = this;
    return {
      interrogationId: terms.id,
      type: this.gateway.type,
      investableAmount: this.told(worthOfDays(terms, terms.dayTypes)),
      investableDaysTypes: terms.dayTypes.map(({ id, label, quantity, value, isGross }) => ({
        id,
        type: isGross ? 'GROSS' : 'NET',
        label: say(...label),
        quantity,
        valorization: this.told(value),
      })),
      additionalInformation: {
        daysFamilyProducts:
          terms.limits &&
          (['PER', 'PEE'] as const).flatMap((family) => {
            const limit = terms.limits?.[family];
            if (!limit) return [];
            return {
              family,
              maxDaysToInvest: limit.max,
              remainingDaysToInvest: limit.remaining,
              remainingAmountToInvest: this.told(worthOfLimit(terms, limit.remaining))?.value ?? undefined,
            };
          }),
      },
      products: describeProducts(this.portfolio, terms),
    };
  }

  /** The employee's own pending reply lowers no estimate: the next one replaces it. */
  ceilings(investmentAmount?: Amount): EmployerContributionComputation {
    // Unmatched terms end here, before the payments are asked, so no ceiling of the plans shows up
    // in the answer.
    if (this.terms.isUnmatched) return { ceilingType: 'NO_CONTRIBUTION', indeterminableAmount: false };
    const replaced = this.reply?.operation;
    return {
      ...this.payments.ceilings(replaced),
      indeterminableAmount: !this.gateway.tellsValue,
      investmentAmount,
      globalEstimatedAmount: investmentAmount && euros(this.payments.best(cents(investmentAmount), replaced)),
    };
  }

  /** The plans of a family share a ceiling, and so one line of the answer. */
  estimate({ products = [] }: EmployerContributionRequest): EmployerContributionSimulation {
    const lines = linesOf(this.portfolio, this.terms);
    // Shares are matched to lines by option id. A negative amount is refused and zero passes. A
    // line without employer contribution counts as 0 instead of being dropped, so its family still
    // appears in the answer.
    const shares = products
      .flatMap(({ investmentOptions = [] }) => investmentOptions)
      .map(({ id, amount }) => {
        const line = lines.find((one) => one.id === id);
        if (!line || cents(amount) < 0) throw malformed(`"${id}" cannot take this share`);
        return { plan: line.plan, paid: isMatched(this.terms, line) ? cents(amount) : 0 };
      });
    // The code of the first plan in the group stands for the whole family when the payments work
    // out what is added.
    const families = groupsOf(shares, ({ plan }) => plan.family).map(([, some]) => {
      const { code } = some[0].plan;
      const paid = sumOf(some, (share) => share.paid);
      return { code, amount: euros(this.payments.added(code, paid, this.reply?.operation)) };
    });
    // Under a mutual contribution one amount is worked out from the sum of all shares; any other
    // status answers family by family.
    const status = this.ceilings().ceilingType;
    const paid = sumOf(shares, (share) => share.paid);
    return status === 'MUTUAL_CONTRIBUTION'
      ? { status, mutualContributionAmount: euros(this.payments.best(paid, this.reply?.operation)) }
      : { status, simulationProductFamilies: families };
  }

  /**
   * The amounts are rounded as running totals. With two lines of half a day at 101 cents, the
   * totals are 50.5, rounded to 51, and 101, so the lines show 51 and 50; rounded one by one they
   * would make 102.
   */
  currentReply(say: Say): DaysReply {
    if (!this.reply) throw notFound('there is no reply');
    const { request, products, date } = this.reply;
    // Differences of running totals, so that the lines add up to the value of the whole.
    const worthOfFirst = (count: number) => worthOfDays(this.terms, request.daysTypes.slice(0, count));
    return {
      interrogationId: this.terms.id,
      date,
      totalDaysToInvest: request.totalDaysToInvest,
      transferableDaysTypeBreakdown: request.daysTypes.map(({ id, quantity }, index) => ({
        id,
        quantity,
        label: say(...(this.terms.dayTypes.find((one) => one.id === id)?.label ?? ['', ''])),
        amount: this.told(worthOfFirst(index + 1) - worthOfFirst(index)),
      })),
      products,
    };
  }

  /** Replaces the former reply, unless this one is refused. Returns the id of its operation. */
  answer(request: DaysReplyRequest): string {
    // The order matters: a reply that fails the checks throws before takeBack, so the former one
    // stays. The former one goes before the new one is invested, because both have the same
    // operation id when they start with the same plan, and forgetting goes by id.
    const { terms } = this;
    if (!this.isOpen) throw malformed('the interrogation is closed');
    const shares = checkReply(terms, linesOf(this.portfolio, terms), request).map(
      ({ line, cents: paid }) => ({
        offer: line,
        cents: paid,
        terms: { isMatched: isMatched(terms, line), years: ownLockOf(terms, line) },
      }),
    );
    if (this.reply) this.takeBack();
    const operation = this.payments.invest(shares, 'GATEWAYTIME', this.operationIdOf(request));
    operation.status = 'INTERROGATION_IN_PROGRESS';
    // The investment carries its real cents in any case; this flag marks the amount as hidden
    // where the gateway tells no value.
    operation.hidesAmount = !this.gateway.tellsValue;
    this.keep(request, operation);
    return operation.id;
  }

  /** A reply of the past, for the history alone: the ledger stays as it is. */
  recall(request: DaysReplyRequest, askedOn: Day): void {
    const operation = this.portfolio.record({
      id: this.operationIdOf(request),
      kind: 'GATEWAYTIME',
      askedOn,
      status: 'CLOSED',
      nature: 'VOLUNTARY_INVESTMENT',
      asked: { cents: worthOfDays(this.terms, request.daysTypes) },
    });
    this.keep(request, operation);
  }

  /**
   * A missing reply is reported before a closed interrogation. The operation is forgotten first,
   * since its id is read from the reply that is then cleared.
   */
  takeBack(): void {
    if (!this.reply) throw notFound('there is no reply');
    if (!this.isOpen) throw malformed('the interrogation is closed');
    this.portfolio.forget(this.reply.operation.id);
    this.reply = undefined;
  }

  /**
   * Joins each share of the request with the description of its option, in the order of the lines
   * on offer and not of the request. Products without a share are left out. The share keeps its id
   * and unit, while type, subtype, scheme, fund and label come from the description.
   */
  private keep(request: DaysReplyRequest, operation: Operation): void {
    const products = describeProducts(this.portfolio, this.terms).flatMap((product) => {
      const { id, code, displayableCode, displayableLabel, family } = product;
      const shares = request.products.flatMap((one) => (one.id === id ? one.investmentOptions : []));
      const investmentOptions = (product.investmentOptions ?? []).flatMap((option) => {
        const { type, subtype, directedSchemeId, fundId, label } = option;
        const share = shares.find((one) => one.id === option.id);
        return share ? { ...share, type, subtype, directedSchemeId, fundId, label } : [];
      });
      return shares.length ? { id, code, displayableCode, displayableLabel, family, investmentOptions } : [];
    });
    this.reply = { request, products, operation, date: at(operation.askedOn, timeNow()) };
  }

  /**
   * Built from the first product of the request, so the same plans in another order can give
   * another id. Plan "12-101" first in interrogation 7 gives "12-101-GATEWAYTIME-7".
   */
  private operationIdOf({ products }: DaysReplyRequest): string {
    return `${products[0]?.id ?? ''}-GATEWAYTIME-${this.terms.id}`;
  }

  /**
   * Absent means that the gateway tells no value; a worth of zero is still told as an amount.
   */
  private told(worth: Cents): Amount | undefined {
    return this.gateway.tellsValue ? euros(worth) : undefined;
  }
}
