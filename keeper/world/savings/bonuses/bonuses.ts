/*
 * Follows a saver's bonuses from grant to execution, and also reports on those of the past. An
 * accepted answer leaves three things behind: the reply on the bonus, the employer's lots in
 * operation.promised and a settle callback on the operation. When settle runs, execute turns the
 * checked lines into ledger entries, moves the promised lots over and marks the bonus closed.
 * Closed and past bonuses can still be read through timeline and defaults, but no longer answered.
 * Showing options, simulating and checking a reply all draw on the same destinations.
 */
import type {
  DefaultInvestments,
  GlobalMatchingContribution,
  MatchingContribution,
  MatchingContributionRequest,
  ProfitSharing,
  ProfitSharingOption,
  ProfitSharingReply,
  ProfitSharingReplyRequest,
  ProfitSharingTimeline,
} from '@core/models/profit-sharing';
import type { ProfitSharingReplyType } from '@core/models/profit-sharing-values';
import { Failure, malformed, notFound } from '../../../http/failure';
import type { Company } from '../../account';
import type { Say } from '../../cms';
import { addDays, at, timeLeft, timeNow, yearOf, type Day } from '../../day';
import { CHARITIES } from '../../guides';
import type { Adviser } from '../advice';
import { cents, euros, groupsOf, sumOf, type Cents } from '../amounts';
import type { Lot } from '../ledger';
import { fundOf, offersOf } from '../offers';
import type { Payments } from '../payments';
import { purchase, type Operation, type Portfolio } from '../portfolio';
import { PAYMENT_DAYS } from '../redemptions/events';
import { legalPart, LEVIES, type Grant } from './grant';
import { Matching } from './matching';
import { describeProducts, describeReplied, destinationsOf, type Destination } from './options';
import { pastBonusesOf, type PastAnswer, type PastBonus } from './past-bonuses';
import { checkReply, type Line } from './reply-checks';
import { describeCeiling, type ShareOffer } from './share-offer';

/**
 * Its progress shows in two fields: neither is set while it is unanswered, reply alone while the
 * answer can still be replaced, and both once it is executed.
 */
interface Bonus extends Grant {
  /** Its operation's id, by which every route finds it. */
  id: string;
  /** Of the API's record; no route takes it. */
  recordId: string;
  operation: Operation;
  reply?: ProfitSharingReply;
  /** Its reply was executed. */
  isClosed?: boolean;
}

interface Saver {
  portfolio: Portfolio;
  company: Company;
  payments: Payments;
  adviser: Adviser;
  shareOffer?: ShareOffer;
}

export const deadlinePassed = (): Failure =>
  new Failure(400, 'DEADLINE_PASSED', 'the bonus can no longer be answered');

/** Bonuses that the employee is asked about: to take, to invest or to give away. */
export class Bonuses {
  private readonly portfolio: Portfolio;
  private readonly past: readonly PastBonus[];
  /**
   * Executed bonuses stay in the array, so timeline and replies still find them; the open getter
   * leaves them out for list and options.
   */
  private readonly bonuses: readonly Bonus[];

  constructor(
    private readonly saver: Saver,
    grants: readonly Grant[],
    pastAnswers: readonly PastAnswer[],
  ) {
    const { portfolio } = saver;
    this.portfolio = portfolio;
    this.past = pastBonusesOf(portfolio, pastAnswers);
    this.bonuses = grants.map((grant, index) => {
      // The id ends in the grant's position, so two grants of one type stay apart, but reordering
      // the grants changes their ids. A paid out bonus has no replyStatus, since it takes no
      // reply.
      const operation = portfolio.record({
        id: `PROFIT_SHARINGS-${yearOf(portfolio.today) - 1}-${index + 1}`,
        kind: 'PROFIT_SHARINGS',
        askedOn: this.opened,
        ...(grant.paidOut
          ? { status: 'WAITING_FOR_PAYMENT' }
          : { status: 'INTERROGATION_IN_PROGRESS', replyStatus: 'NO_RESPONDED' }),
        nature: grant.type,
        hidesAmount: grant.hidesAmount,
        asked: { cents: grant.cents },
      });
      return { ...grant, id: operation.id, recordId: String(7101 + index), operation };
    });
    // Needs this.bonuses in place, because answer looks the bonus up there. The full net amount
    // goes into the first offer; with no offer the bonus stays unanswered.
    for (const { id, isAnswered, cents: net, operation } of this.bonuses) {
      const [offer] = offersOf(portfolio);
      if (!isAnswered || !offer) continue;
      const investmentOptions = [{ id: offer.id, amount: euros(net) }];
      const answeredOn = at(addDays(portfolio.today, -6), '10:20:00');
      this.answer(id, { products: [{ id: offer.plan.id, investmentOptions }] }, answeredOn);
      // Closing a day carries out what was asked for since the beginning, and nothing else.
      delete operation.settle;
      // With settle gone nothing would move these lots into the ledger, so they must not stay set
      // aside either.
      delete operation.promised;
    }
  }

  get replies(): ProfitSharingReply[] {
    return [...this.bonuses, ...this.past].flatMap(({ reply }) => reply ?? []);
  }

  /**
   * Paid out bonuses are listed too, since execution alone takes a bonus off the list. When a
   * grant hides its amount, the amount fields are absent, not zero.
   */
  list(): ProfitSharing[] {
    const { company } = this.saver;
    const year = yearOf(this.portfolio.today) - 1;
    return this.open.map((bonus) => ({
      id: bonus.recordId,
      profitSharingId: bonus.id,
      type: bonus.type,
      processing: bonus.processing,
      organizationName: company.label,
      organizationNumber: company.number,
      periodStart: `${year}-01-01`,
      periodEnd: `${year}-12-31`,
      openingDateOfReply: at(this.opened),
      replyDeadline: this.deadlineOf(bonus),
      previousReply: bonus.reply?.date,
      replyType: typeOf(bonus),
      splittingMethod: bonus.choice,
      lowerShares: bonus.paidOut === 'lowerShare',
      donationAvailable: takesGifts(bonus),
      ...(bonus.maximumPayment && { maximumPayment: euros(bonus.maximumPayment) }),
      ...(!bonus.hidesAmount && amountsOf(bonus)),
      companyContributionRate: 50,
      charities: charitiesOf(bonus).map(({ terms }) => terms),
    }));
  }

  options(say: Say, addressOfCharity: (id: string) => string): ProfitSharingOption[] {
    const advisable = this.saver.adviser.products.map(({ id }) => id);
    return this.open.map((bonus) => {
      const ceiling = this.shareOfferOf(bonus)?.terms.ceiling;
      const offering = {
        grant: bonus,
        destinations: this.destinationsOf(bonus),
        advisable,
        matching: this.matchingOf(bonus),
      };
      return {
        id: bonus.recordId,
        profitSharingId: bonus.id,
        type: bonus.type,
        processing: bonus.processing,
        allocationUnit: bonus.unit ?? 'PERCENTAGE_OR_AMOUNT',
        maximumPayment: maximumPaymentOf(bonus),
        mutuallyExclusiveProductCodes: [...(bonus.exclusive ?? [])],
        validityDate: this.deadlineOf(bonus),
        products: describeProducts(this.portfolio, offering, say),
        charities: charitiesOf(bonus).map(({ terms, label }) => ({
          ...terms,
          label,
          summary: say('Association reconnue d’utilité publique', 'A charity in the public interest'),
          _links: { self: { href: addressOfCharity(String(terms.id)) } },
        })),
        ...(ceiling && { globalShareholdingCeilings: describeCeiling(ceiling) }),
      };
    });
  }

  /** The law puts half of what nobody has answered into the retirement plan; without one, all of it stays together. */
  defaults(id: string): DefaultInvestments {
    // Going through timeline makes this work for past and closed bonuses as well as open ones; an
    // unknown id fails there.
    const { type, processing, replyDeadline, netAmountAllocated } = this.timeline(id);
    // A hidden amount is missing from the timeline and counts as 0, so the legal amount is left
    // out below and the parts are given as derogatory only.
    const net = cents(netAmountAllocated ?? 0);
    const legal = legalPart({ type, cents: net });
    const offers = offersOf(this.portfolio).filter((offer) => fundOf(offer));
    const chosen = groupsOf(offers, ({ plan }) => plan.family).map(([, [first]]) => first);
    const part = { rate: 100 / chosen.length };
    const parts = net ? { legal: part, ...(legal < net && { derogatory: part }) } : { derogatory: part };
    return {
      items: chosen.map(({ plan, target }) => ({
        displayableProductLabel: plan.label,
        investmentOptions: [{ type: 'FUND', label: target.label, ...parts }],
      })),
      additionalInformation: {
        profitSharingType: type,
        profitSharingProcessing: processing,
        replyDeadline,
        ...(net > 0 && { legalAllocatedNetAmount: euros(legal) }),
        ...(legal < net && { derogationAllocatedNetAmount: euros(net - legal) }),
      },
    };
  }

  timeline(id: string): ProfitSharingTimeline {
    const past = this.past.find(({ timeline }) => timeline.id === id);
    if (past) return past.timeline;
    const bonus = this.find(id);
    const { today } = this.portfolio;
    const { isClosed, reply, paidOut } = bonus;
    const left = daysLeft(bonus);
    // Only an open bonus shows time left. Once closed, both expected dates are today; before that,
    // the default 17 days put investment 27 days from today and payment 29.
    const isOpen = !paidOut && !isClosed;
    return {
      id,
      type: bonus.type,
      processing: bonus.processing,
      status: isOpen,
      lastReplyType: typeOf(bonus),
      lowerShares: paidOut === 'lowerShare',
      openingDateOfReply: at(this.opened),
      // Nobody was ever asked about a bonus that is paid out.
      replyDeadline: paidOut ? at(this.opened, '23:59:00') : this.deadlineOf(bonus),
      ...(isOpen && { remainingDeadline: timeLeft(left) }),
      investmentDemandExpectedDate: isClosed ? today : addDays(today, left + 10),
      paymentDemandExpectedDate: isClosed ? today : addDays(today, left + 12),
      previousReplies: reply && [{ date: reply.date, origin: reply.origin }],
      ...(!bonus.hidesAmount && { netAmountAllocated: euros(bonus.cents) }),
    };
  }

  /** As between the deadline and the execution: the only time at which the history opens a reply that cannot change. */
  overdueTimeline(id: string): ProfitSharingTimeline {
    const timeline = this.timeline(id);
    // A bonus that is no longer open keeps its own dates. An open one is shown as if its time ran
    // out yesterday, but on a copy, so it can still be answered.
    if (!timeline.status) return timeline;
    const replyDeadline = at(addDays(this.portfolio.today, -1), '23:59:00');
    return { ...timeline, status: false, remainingDeadline: undefined, replyDeadline };
  }

  /** Takes an answer, also in place of an earlier one. It is carried out when the keeper's day ends. */
  answer(
    id: string,
    request: ProfitSharingReplyRequest,
    date = at(this.portfolio.today, timeNow()),
  ): ProfitSharingReply {
    // Tested first, because find knows only the present bonuses and would report a past one as not
    // found.
    if (this.past.some(({ timeline }) => timeline.id === id)) throw deadlinePassed();
    const bonus = this.find(id);
    if (bonus.isClosed) throw deadlinePassed();
    if (bonus.paidOut) throw new Failure(403, 'REPLY_NOT_POSSIBLE');
    // Must come before the changes below: if the check throws, the earlier reply, its promised
    // lots and its callback stay in force.
    const lines = checkReply(bonus, this.destinationsOf(bonus), request, (adviceId) =>
      this.saver.adviser.isSigned(adviceId),
    );

    // The share offer is told even when this is 0, so an answer without shares also reaches it
    // under the bonus's id.
    const bought = sumOf(lines, (line) => (line.shares ? line.cents : 0));
    this.shareOfferOf(bonus)?.buyWith(id, bought);
    bonus.reply = {
      id: `${id}-reply`,
      profitSharingId: id,
      date,
      origin: 'WEB',
      status: 'VALID',
      validityDate: this.deadlineOf(bonus),
      payment: request.payment,
      products: describeReplied(
        lines.map((line) => {
          // A rate is kept as it was given; any other line is written as the amount in euros that
          // it came to.
          const { rate, interestDistribution, adviceId } = line.share;
          const figure = rate === undefined ? { amount: euros(line.cents) } : { rate };
          return { ...line, entry: { ...figure, interestDistribution, adviceId } };
        }),
      ),
      charities: (request.charities ?? []).map((gift) => ({
        ...gift,
        label: CHARITIES.find(([known]) => known === gift.id)?.[1] ?? '',
      })),
      amountInvestedInShareholding: euros(bought),
    };
    delete bonus.operation.replyStatus;
    this.promise(bonus, lines);
    // Replaces the callback of an earlier answer, so the latest lines are the ones executed, at
    // the amounts fixed here.
    bonus.operation.settle = (settledOn) => this.execute(bonus, lines, settledOn);
    return bonus.reply;
  }

  /** Drops the advised orders of a bonus, except those that its reply holds. */
  dropOrders(id: string): void {
    const entries = this.find(id).reply?.products?.flatMap((one) => one.investmentOptions ?? []) ?? [];
    const kept = entries.flatMap(({ adviceId }) => adviceId ?? []);
    this.saver.adviser.dropOrders(id, kept);
  }

  estimate(id: string, amount: Cents): GlobalMatchingContribution {
    return this.matchingOf(this.find(id)).estimate(amount);
  }

  simulate(id: string, { products }: MatchingContributionRequest): MatchingContribution {
    const bonus = this.find(id);
    const destinations = this.destinationsOf(bonus);
    const placed = products
      .flatMap(({ investmentOptions }) => investmentOptions)
      .map((entry) => {
        const destination = destinations.find((one) => one.id === entry.id);
        if (!destination) throw malformed(`"${entry.id}" takes no bonus`);
        return { ...destination, cents: cents(entry.amount) };
      });
    return this.matchingOf(bonus).simulate(placed);
  }

  /** Sets aside what the employer adds, so that no later operation earns it a second time. */
  private promise(bonus: Bonus, lines: readonly Line[]): void {
    const matching = this.matchingOf(bonus);
    const promised: Lot[] = [];
    // The new array drops what an earlier answer had promised. It is on the operation before it is
    // filled, so the operation already holds the lots of the first lines while later ones are
    // worked out.
    bonus.operation.promised = promised;
    // Each line is matched together with those before it: the third of three is worked out knowing
    // the first two.
    lines.forEach((line, index) =>
      promised.push(...matching.lotsFor(line, lines.slice(0, index), this.portfolio.valuationDay)),
    );
  }

  private execute(bonus: Bonus, lines: readonly Line[], day: Day): void {
    const { portfolio } = this;
    const { ledger } = portfolio;
    const { id, operation } = bonus;
    const origin = bonus.type === 'MANDATORY_PROFIT_SHARING' ? 'RSB' : 'INT';
    for (const { offer, plan, share, cents: paid } of lines) {
      // A line may go to a plan that the ledger does not hold yet, which is then added before
      // anything is bought in it.
      if (!ledger.plans.includes(plan)) portfolio.add(plan);
      if (offer) {
        ledger.lots.push(...purchase(plan, day, { origin, cents: paid, into: [[offer.target, 100]] }, id));
      } else {
        const treatment = share.interestDistribution ?? 'CAPITALIZATION';
        const end = `${yearOf(day)}-12-31`;
        portfolio.addExercise({
          plan,
          start: day,
          end,
          paidIn: day,
          cents: paid,
          capitalised: 0,
          rate: 2,
          treatment,
        });
      }
    }
    // The lots set aside by promise join the ledger here, and the key goes next, so that they do
    // not stand both as promised and as held.
    ledger.lots.push(...(operation.promised ?? []));
    delete operation.promised;
    // With lines, the operation stands for the invested part and cash becomes a payment of its
    // own: of 150,000 cents with 100,000 invested and 10,000 given, 40,000 is paid out. With cash
    // and no lines, this operation is itself the payment.
    if (lines.length) {
      const invested = sumOf(lines, (line) => line.cents);
      operation.status = 'INVESTED';
      operation.asked = { cents: invested };
      this.payOut(bonus, bonus.cents - invested - givenBy(bonus));
    } else if (bonus.reply?.payment) {
      operation.status = 'PAID';
      operation.asked = { cents: bonus.cents - givenBy(bonus) };
    } else {
      // All of it went to charities.
      operation.status = 'CLOSED';
    }
    bonus.isClosed = true;
  }

  /** What is neither invested nor given away is a payment of its own. */
  private payOut({ id, type, reply }: Bonus, paid: Cents): void {
    // A difference left over when no payment was requested is not paid out, and a zero or negative
    // rest records nothing.
    if (!reply?.payment || paid <= 0) return;
    const { today } = this.portfolio;
    this.portfolio.record({
      id: `PAYMENT_DEMANDS-${id}`,
      kind: 'PAYMENT_DEMANDS',
      askedOn: today,
      status: 'PAID',
      nature: type,
      asked: { cents: paid },
      payout: { payments: [{ net: euros(paid), date: addDays(today, PAYMENT_DAYS), method: 'TRANSFER' }] },
    });
  }

  private find(id: string): Bonus {
    const bonus = this.bonuses.find((one) => one.id === id);
    if (!bonus) throw notFound(`there is no bonus "${id}"`);
    return bonus;
  }

  private shareOfferOf({ buysShares }: Grant): ShareOffer | undefined {
    // The single gate to the share offer: without buysShares a grant gets no share terms, no
    // ceilings and no share contribution.
    return buysShares ? this.saver.shareOffer : undefined;
  }

  private destinationsOf(grant: Grant): Destination[] {
    return destinationsOf(this.portfolio, grant, this.shareOfferOf(grant)?.terms);
  }

  private matchingOf(bonus: Bonus): Matching {
    // Read afresh at each call, so the matching starts from what the share offer and the operation
    // hold at that moment.
    const forShares = this.shareOfferOf(bonus)?.contribution(bonus.id);
    return new Matching(bonus, this.saver.payments, bonus.operation, forShares);
  }

  private get open(): Bonus[] {
    return this.bonuses.filter(({ isClosed }) => !isClosed);
  }

  private get opened(): Day {
    return addDays(this.portfolio.today, -11);
  }

  /** Closing the day ends the time to answer. */
  private deadlineOf(bonus: Bonus): string {
    // Days count from the portfolio's today: 17 days from 1 March is 18 March at 23:59.
    const { today } = this.portfolio;
    return bonus.isClosed ? at(today, '10:30:00') : at(addDays(today, daysLeft(bonus)), '23:59:00');
  }
}

const givenBy = ({ reply }: Bonus): Cents =>
  sumOf(reply?.charities ?? [], ({ amount }) => cents(amount ?? 0));

const daysLeft = ({ daysLeft: left = 17 }: Grant): number => left;

const amountsOf = (grant: Grant): Partial<ProfitSharing> => {
  // Levies are a share of the gross, so the net is divided, not multiplied: with levies of 0.1,
  // 90,000 cents net would give 100,000 gross and 10,000 of tax.
  const gross = Math.round(grant.cents / (1 - LEVIES));
  const legal = legalPart(grant);
  return {
    netAmountAllocated: euros(grant.cents),
    legalNetAmountAllocated: euros(legal),
    ...(legal < grant.cents && { derogationNetAmountAllocated: euros(grant.cents - legal) }),
    employeeGrossAllocatedAmount: euros(gross),
    employeeTaxAmount: euros(gross - grant.cents),
    companyGlobalAllocatedAmount: euros(gross * 412),
    averageAllocatedAmount: euros(Math.round(gross * 0.94)),
  };
};

const maximumPaymentOf = (grant: Grant): ProfitSharingOption['maximumPayment'] => {
  // An amount here would reveal through options what the grant hides.
  if (grant.hidesAmount) return { rate: 100 };
  // Without a cap of its own the whole net amount may be paid, at a rate of 100. A cap is rounded
  // down to a whole percent: 50,000 of 150,000 cents gives 33.
  const { maximumPayment = grant.cents } = grant;
  return { amount: euros(maximumPayment), rate: Math.floor((maximumPayment * 100) / grant.cents) };
};

/** Gifts are in euros, and come out of the invested part. */
const takesGifts = ({ unit, choice }: Grant): boolean =>
  unit !== 'PERCENTAGE_ONLY' && choice !== 'PAYMENT_ONLY';

const charitiesOf = (grant: Grant) =>
  (takesGifts(grant) ? CHARITIES : []).map(([id, label]) => ({
    label,
    terms: { id, intermediaryPayment: grant.throughIntermediary?.includes(id) ?? false, taxBenefitRate: 66 },
  }));

/**
 * A paid out bonus takes no reply, so it must be tested first or it would read as NO_RESPONDED. A
 * gift with neither payment nor products is DONATE, and a payment with products but no gift is
 * MIXED.
 */
const typeOf = ({ paidOut, reply }: Bonus): ProfitSharingReplyType => {
  if (paidOut) return 'PAYMENT_REQUIRED';
  if (!reply) return 'NO_RESPONDED';
  const { payment, products, charities } = reply;
  if (!charities?.length) {
    if (!payment) return 'INVEST_ALL';
    return products?.length ? 'MIXED' : 'RECEIVE_ALL';
  }
  if (!payment) return products?.length ? 'INVEST_AND_DONATE' : 'DONATE';
  return products?.length ? 'MIXED_AND_DONATE' : 'RECEIVE_AND_DONATE';
};
