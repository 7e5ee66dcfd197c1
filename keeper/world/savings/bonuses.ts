/*
 * Keeps the bonuses that a company has granted and takes the employee's answers to them. The
 * constructor records a portfolio operation for each grant, and that operation's id ties the bonus
 * to later calls. The describing methods change nothing, while answer checks a request, stores the
 * reply and puts a settle callback on the operation. Nothing is bought before that callback runs;
 * it then adds lots or blocked accounts and takes the bonus out of the array. Sums are worked out
 * in cents and turned into euros for the replies.
 */
import type {
  DefaultInvestments,
  GlobalMatchingContribution,
  ProfitSharing,
  ProfitSharingInvestmentOption,
  ProfitSharingOption,
  ProfitSharingProduct,
  ProfitSharingReply,
  ProfitSharingReplyRequest,
  ProfitSharingShare,
  ProfitSharingTimeline,
} from '@core/models/profit-sharing';
import type {
  ProfitSharingAllocationChoice,
  ProfitSharingReplyType,
} from '@core/models/profit-sharing-values';
import { Failure } from '../../http/failure';
import type { Say } from '../cms';
import { addDays, at, yearOf, type Day } from '../day';
import { CHARITIES } from '../guides';
import { cents, euros, groupsOf, sumOf, type Cents } from './amounts';
import { lockOf, managerOf, namesOf } from './answers/savings';
import { priceOf } from './funds';
import type { Plan } from './ledger';
import { describeOffer, fundOf, isShareholding, offersOf, schemeOf, type Offer } from './offers';
import type { Payments } from './payments';
import { purchase, type Portfolio } from './portfolio';

/** Money that the company has just granted. */
export interface Grant {
  type: ProfitSharing['type'];
  /**
   * Net of levies; list works the gross amount back from it.
   */
  cents: Cents;
  choice: ProfitSharingAllocationChoice;
  processing?: ProfitSharing['processing'];
  /** Days left to answer; 17 by default. */
  daysLeft?: number;
  /** Too little to be asked about. */
  isSmall?: boolean;
  /**
   * Makes the constructor reply at once, investing the whole amount in the first offer.
   */
  isAnswered?: boolean;
}

/**
 * A grant once it is recorded. The id is that of its portfolio operation, and reply stays
 * undefined until an answer passes its checks.
 */
interface Bonus extends Grant {
  id: string;
  reply?: ProfitSharingReply;
}

/** What the employer offers to those who buy its shares, and what remains of it. */
export const SHARES = {
  ceiling: 200_000,
  left: 120_000,
  received: 20_000,
  contribution: 40_000,
  payment: 80_000,
};
/** Charities are paid with the employee's own money, before tax. */
const CHARITY_TERMS = { intermediaryPayment: false, taxBenefitRate: 66 };
/**
 * A share of the gross amount, not of the net one, so gross is net / (1 - 0.097): 90,300 cents net
 * come from 100,000 gross, with 9,700 of levies.
 */
const LEVIES = 0.097;

/** Bonuses that the employee is asked about: to take, to invest or to give away. */
export class Bonuses {
  /**
   * Replaced by a shorter array when a reply is settled, so read the field afresh instead of
   * keeping the array.
   */
  private bonuses: Bonus[];

  constructor(
    private readonly portfolio: Portfolio,
    private readonly payments: Payments,
    private readonly company: { number: string; label: string },
    private readonly hasSharesOnOffer: boolean,
    grants: readonly Grant[],
  ) {
    this.bonuses = grants.map((grant) => {
      // The year is the one before today's, the same that list gives as the period. The type
      // completes the id, so grants are expected to differ in type.
      const { id } = portfolio.record({
        id: `PROFIT_SHARINGS-${yearOf(portfolio.today) - 1}-${grant.type}`,
        kind: 'PROFIT_SHARINGS',
        askedOn: this.opened,
        status: 'INTERROGATION_IN_PROGRESS',
        replyStatus: 'NO_RESPONDED',
        nature: grant.type,
        asked: { cents: grant.cents },
      });
      return { ...grant, id };
    });
    // Runs once this.bonuses is assigned, since answer searches it. With no offer the grant stays
    // unanswered. A grant marked both small and answered would make answer throw here.
    for (const { id, isAnswered, cents: net } of this.bonuses) {
      const [offer] = offersOf(portfolio);
      if (!isAnswered || !offer) continue;
      this.answer(id, {
        products: [{ id: offer.plan.id, investmentOptions: [{ id: offer.id, amount: euros(net) }] }],
      });
      // Closing a day carries out what was asked for since the beginning, and nothing else.
      delete portfolio.operation(id)?.settle;
    }
  }

  get replies(): ProfitSharingReply[] {
    return this.bonuses.flatMap(({ reply }) => reply ?? []);
  }

  list(): ProfitSharing[] {
    const year = yearOf(this.portfolio.today) - 1;
    return this.bonuses.map((bonus) => {
      const net = euros(bonus.cents);
      // Rounded to the cent once; the tax is then gross minus net, so net and tax add up to the
      // gross exactly.
      const gross = Math.round(bonus.cents / (1 - LEVIES));
      // Mandatory profit sharing of 100,000 cents net shows 70,000 as the legal part and 30,000 as
      // derogation. For other types the legal part is the whole, and the derogation field is left
      // out instead of being zero.
      return {
        id: bonus.id,
        profitSharingId: bonus.id,
        type: bonus.type,
        processing: bonus.processing,
        organizationName: this.company.label,
        organizationNumber: this.company.number,
        periodStart: `${year}-01-01`,
        periodEnd: `${year}-12-31`,
        openingDateOfReply: at(this.opened),
        replyDeadline: this.deadlineOf(bonus),
        previousReply: bonus.reply?.date,
        replyType: typeOf(bonus),
        splittingMethod: bonus.choice,
        lowerShares: bonus.isSmall ?? false,
        donationAvailable: true,
        netAmountAllocated: net,
        legalNetAmountAllocated: euros(legalPart(bonus)),
        ...(legalPart(bonus) < bonus.cents && {
          derogationNetAmountAllocated: euros(bonus.cents - legalPart(bonus)),
        }),
        employeeGrossAllocatedAmount: euros(gross),
        employeeTaxAmount: euros(gross - bonus.cents),
        companyGlobalAllocatedAmount: euros(gross * 412),
        averageAllocatedAmount: euros(Math.round(gross * 0.94)),
        companyContributionRate: 50,
        charities: CHARITIES.map(([id]) => ({ id, ...CHARITY_TERMS })),
      };
    });
  }

  options(say: Say, addressOfCharity: (id: string) => string): ProfitSharingOption[] {
    return this.bonuses.map((bonus) => {
      const { id, type, processing, cents: net } = bonus;
      return {
        id,
        profitSharingId: id,
        type,
        processing,
        allocationUnit: 'PERCENTAGE_OR_AMOUNT',
        maximumPayment: { amount: euros(net), rate: 100 },
        mutuallyExclusiveProductCodes: [],
        validityDate: this.deadlineOf(bonus),
        products: this.products(type, say),
        charities: CHARITIES.map(([charityId, label]) => ({
          id: charityId,
          ...CHARITY_TERMS,
          label,
          summary: say('Association reconnue d’utilité publique', 'A charity in the public interest'),
          _links: { self: { href: addressOfCharity(String(charityId)) } },
        })),
        ...(this.hasSharesOnOffer && {
          globalShareholdingCeilings: {
            globalCeilingAmount: euros(SHARES.ceiling),
            remainingCeilingAmount: euros(SHARES.left),
          },
        }),
      };
    });
  }

  /**
   * Joins two sources: offers grouped under their plan, and blocked accounts that have no offer
   * behind them. An account's option carries the plan's own id, which answer relies on to
   * recognise it.
   */
  private products(type: Grant['type'], say: Say): ProfitSharingProduct[] {
    const describe = (plan: Plan, investmentOptions: ProfitSharingInvestmentOption[]) => ({
      ...namesOf(plan),
      blockingPeriod: lockOf(plan),
      accountManagerCompany: { id: Number(managerOf(plan).id) },
      partnerContractId: plan.contract,
      advisorProvider: { code: plan.code === 'PEE' ? ('OSKIVOR' as const) : ('NONE' as const) },
      investmentOptions,
    });
    // Profit sharing proper may also be lent to the company.
    const accounts = this.portfolio.ledger.plans.filter(
      ({ code }) => code === 'RSP' && type === 'MANDATORY_PROFIT_SHARING',
    );
    return [
      ...groupsOf(this.offers(), ({ plan }) => plan).map(([plan, offers]) =>
        describe(
          plan,
          offers.map((offer) => this.option(offer)),
        ),
      ),
      ...accounts.map((plan) =>
        describe(plan, [
          {
            id: plan.id,
            type: 'BCA',
            label: say('Compte courant bloqué', 'Blocked current account'),
            interestDistribution: ['CAPITALIZATION', 'DISTRIBUTION'],
          },
        ]),
      ),
    ];
  }

  private option(offer: Offer): ProfitSharingInvestmentOption {
    const fund = fundOf(offer);
    const scheme = schemeOf(offer);
    // These two are taken out because the option carries them in another form: the fund id as
    // text, the period split into value and unit.
    const { fundId, minimumInvestmentPeriod, ...figures } = describeOffer(this.portfolio, offer);
    const isShare = !!fund && isShareholding(fund);
    // Prices are in ten-thousandths of a euro, so a price of 123,400 is shown as a share value of
    // 12.34.
    return {
      id: offer.id,
      type: scheme ? 'DIRECTED_SCHEME' : 'FUND',
      number: fundId === undefined ? undefined : String(fundId),
      ...figures,
      minimumInvestmentPeriod: minimumInvestmentPeriod?.value,
      periodUnit: minimumInvestmentPeriod?.periodUnit,
      blockingPeriod: lockOf(offer.plan),
      employerContribution: offer.plan.manager === 'KVO',
      shareholding: isShare,
      ...(isShare && {
        shareValue: priceOf(fund, this.portfolio.valuationDay) / 10_000,
        shareType: 'COMPANY_SHARE',
        allocationInShares: false,
        shareholdingCeilings: {
          globalCeilingAmount: euros(SHARES.ceiling),
          remainingCeilingAmount: euros(SHARES.left),
        },
      }),
      ...(scheme && {
        directedSchemeId: scheme.id,
        subtype: scheme.subtype,
        managementType: scheme.managementType,
        horizonType: scheme.horizonType,
        retirementDate: scheme.retirementDate,
        subscribed: scheme.subscribed,
      }),
    };
  }

  /** The law puts half of what nobody has answered into the retirement plan; without one, all of it stays together. */
  defaults(id: string): DefaultInvestments {
    const bonus = this.find(id);
    // Offers without a fund are dropped, since the items below are all described as FUND.
    const offers = offersOf(this.portfolio).filter((offer) => fundOf(offer));
    // The first offer of each plan family stands for the family, so the order of offersOf decides
    // which fund is shown.
    const chosen = groupsOf(offers, ({ plan }) => plan.family).map(([, [first]]) => first);
    // Equal parts: two families give 50 each, one gives 100. With no family at all no item is
    // built, so the rate goes unused.
    const part = { rate: 100 / chosen.length };
    const legal = legalPart(bonus);
    return {
      items: chosen.map(({ plan, target }) => ({
        displayableProductLabel: plan.label,
        investmentOptions: [
          {
            type: 'FUND',
            label: target.label,
            legal: part,
            ...(legal < bonus.cents && { derogatory: part }),
          },
        ],
      })),
      additionalInformation: {
        profitSharingType: bonus.type,
        profitSharingProcessing: bonus.processing,
        replyDeadline: this.deadlineOf(bonus),
        legalAllocatedNetAmount: euros(legal),
        ...(legal < bonus.cents && { derogationAllocatedNetAmount: euros(bonus.cents - legal) }),
      },
    };
  }

  /** Also told of bonuses of the past: whatever was not taken was invested. */
  timeline(id: string, links: ProfitSharingTimeline['_links']): ProfitSharingTimeline | undefined {
    // Bonuses still held are searched first, then the portfolio's operations. A settled bonus has
    // left the array, so its id falls through to the second path.
    const { portfolio } = this;
    const bonus = this.bonuses.find((one) => one.id === id);
    if (bonus) {
      // Both expected dates hang on the deadline: with the default 17 days, investment comes 27
      // days from today and payment 29.
      const left = daysLeft(bonus);
      return {
        id,
        type: bonus.type,
        processing: bonus.processing,
        status: !bonus.isSmall,
        lastReplyType: typeOf(bonus),
        lowerShares: bonus.isSmall ?? false,
        openingDateOfReply: at(this.opened),
        replyDeadline: this.deadlineOf(bonus),
        remainingDeadline: `P${left}DT8H`,
        investmentDemandExpectedDate: addDays(portfolio.today, left + 10),
        paymentDemandExpectedDate: addDays(portfolio.today, left + 12),
        previousReplies: bonus.reply && [{ date: bonus.reply.date, origin: bonus.reply.origin }],
        netAmountAllocated: euros(bonus.cents),
        _links: links,
      };
    }
    const operation = portfolio.operation(id);
    if (operation?.kind !== 'PROFIT_SHARINGS') return undefined;
    // Lots of origin ABD do not count towards the allocated amount; the bonus's own lots are
    // bought with origin RSB or INT.
    const lots = portfolio.ledger.lots.filter((lot) => lot.operation === id && lot.origin !== 'ABD');
    const day = operation.askedOn;
    return {
      id,
      type:
        operation.nature === 'MANDATORY_PROFIT_SHARING' ? operation.nature : 'COMPLEMENTARY_PROFIT_SHARING',
      status: false,
      lastReplyType: 'INVEST_ALL',
      lowerShares: false,
      openingDateOfReply: at(addDays(day, -32)),
      replyDeadline: at(addDays(day, -10), '23:59:00'),
      investmentDemandExpectedDate: day,
      previousReplies: [{ date: at(addDays(day, -20), '19:42:00'), origin: 'WEB' }],
      netAmountAllocated: euros(sumOf(lots, (lot) => lot.cents)),
      _links: {},
    };
  }

  /** Takes an answer, also in place of an earlier one. It is carried out when the keeper's day ends. */
  answer(id: string, request: ProfitSharingReplyRequest): ProfitSharingReply {
    // The checks come before any change, so a refused request leaves an earlier reply and its
    // settle callback in force.
    const bonus = this.find(id);
    if (bonus.isSmall) throw new Failure(403, 'REPLY_NOT_POSSIBLE');
    const { portfolio } = this;
    // An amount wins over shares, and shares over a rate; with none of them the result is 0.
    // Prices are in hundredths of a cent, hence the division by 100: 10 shares at 123,400 make
    // 12,340 cents. A rate of 33 on 150,000 cents gives 49,500.
    const worthOf = ({ amount, rate, shares }: Omit<ProfitSharingShare, 'id'>, price = 0): Cents => {
      if (amount) return cents(amount);
      return shares === undefined
        ? Math.round((bonus.cents * (rate ?? 0)) / 100)
        : Math.round((shares * price) / 100);
    };
    const placed = (request.products ?? []).flatMap(({ id: planId, investmentOptions }) =>
      investmentOptions.map((share) => {
        const offer = this.offers().find((one) => one.id === share.id);
        // A blocked account has no offer, so its id is looked up among the ledger's plans instead.
        const plan = offer?.plan ?? portfolio.ledger.plans.find((one) => one.id === share.id);
        // Catches two cases: an id that matches nothing leaves plan undefined, and one listed
        // under the wrong product has another plan id. Past this line plan is known to exist.
        if (plan?.id !== planId) throw new Failure(400, 'invalid_request', `"${share.id}" takes no bonus`);
        const fund = offer && fundOf(offer);
        return { share, offer, plan, cents: worthOf(share, fund && priceOf(fund, portfolio.valuationDay)) };
      }),
    );
    const given = (request.charities ?? []).map((gift) => ({ ...gift, cents: cents(gift.amount) }));
    const taken = request.payment ? worthOf(request.payment) : 0;
    const total = taken + sumOf([...placed, ...given], (one) => one.cents);
    // Lines and payment are rounded one by one, so the sum may miss the bonus by a cent for each.
    // With 10,001 cents in two lines of 50 percent, both round to 5,001, and the total of 10,002
    // lies within the 3 cents allowed.
    const roundings = placed.length + 1;
    if (Math.abs(total - bonus.cents) > roundings)
      throw new Failure(400, 'AMOUNT_NOT_PLACED', `${total} of ${bonus.cents} cents are placed`);

    // Replaces an earlier reply as a whole. The reply's id depends on the bonus alone, so it stays
    // the same from one answer to the next.
    bonus.reply = {
      id: `${id}-reply`,
      profitSharingId: id,
      date: at(portfolio.today, '10:20:00'),
      origin: 'WEB',
      status: 'VALID',
      validityDate: this.deadlineOf(bonus),
      payment: request.payment,
      products: groupsOf(placed, ({ plan }) => plan).map(([plan, some]) => ({
        ...namesOf(plan),
        conventionNumber: plan.convention,
        conventionDenomination: plan.label,
        investmentOptions: some.map(({ share, offer }) => {
          const fund = offer && fundOf(offer);
          return {
            ...share,
            fundId: fund?.id,
            type: fund ? 'FUND' : offer ? 'DIRECTED_SCHEME' : 'BCA',
            subtype: offer && schemeOf(offer)?.subtype,
            label: offer?.target.label ?? plan.label,
            shareholding: !!fund && isShareholding(fund),
          };
        }),
      })),
      charities: given.map((gift) => ({
        id: gift.id,
        label: CHARITIES.find(([known]) => known === gift.id)?.[1] ?? '',
        amount: gift.amount,
      })),
      amountInvestedInShareholding: euros(
        sumOf(placed, (one) => {
          const fund = one.offer && fundOf(one.offer);
          return fund && isShareholding(fund) ? one.cents : 0;
        }),
      ),
    };

    const operation = portfolio.operation(id);
    if (!operation) throw new Error(`${id} was recorded with the grant`);
    delete operation.replyStatus;
    // Overwrites the callback of an earlier answer, so the last reply is the one carried out. It
    // uses the amounts worked out when the answer came in, whatever day it runs.
    operation.settle = (day) => {
      const origin = bonus.type === 'MANDATORY_PROFIT_SHARING' ? 'RSB' : 'INT';
      for (const { offer, plan, share, cents: paid } of placed) {
        if (offer) {
          const payment = { origin, cents: paid, into: [[offer.target, 100]] } as const;
          // match is called before this line's own lots are in the ledger, but after those of the
          // lines before it.
          portfolio.ledger.lots.push(
            ...purchase(plan, day, payment, id),
            ...this.payments.match(offer, paid, day, id),
          );
        } else {
          // Without a stated choice the interest is added to the capital. The exercise runs from
          // the settling day to the end of that year.
          const treatment = share.interestDistribution ?? 'CAPITALIZATION';
          const end = `${yearOf(day)}-12-31`;
          portfolio.addExercise({ plan, start: day, end, cents: paid, capitalised: 0, rate: 2, treatment });
        }
      }
      Object.assign(operation, { status: placed.length ? 'INVESTED' : 'PAID' });
      if (placed.some(({ offer }) => offer)) delete operation.asked;
      // From here on find no longer knows the bonus, and a further answer fails with 404.
      this.bonuses = this.bonuses.filter((one) => one !== bonus);
    };
    return bonus.reply;
  }

  /** What the employer would add if the whole amount were invested. */
  estimate(amount: Cents): GlobalMatchingContribution {
    const ceilings = this.payments.ceilings();
    const estimate = this.payments.best(amount);
    return {
      employerContribution: {
        ...ceilings,
        globalEstimatedAmount: euros(estimate),
        maximizations: ceilings.optimizedInvestments?.flatMap(({ product, amount: investment }, index) => {
          // The two lists are read in parallel, one index for one product. An entry without a
          // product or a contribution is dropped, not shown as zero.
          const employerContribution = ceilings.ceilings?.[index]?.amount;
          return product && employerContribution ? [{ product, investment, employerContribution }] : [];
        }),
      },
      ...(this.hasSharesOnOffer && {
        shareholdingContribution: {
          remaining: { contribution: euros(SHARES.contribution), payment: euros(SHARES.payment) },
        },
      }),
    };
  }

  private find(id: string): Bonus {
    const bonus = this.bonuses.find((one) => one.id === id);
    if (!bonus) throw new Failure(404, 'NOT_FOUND', `there is no bonus "${id}"`);
    return bonus;
  }

  private offers(): Offer[] {
    // Both products and answer go through here, so the offers shown are the ones accepted. The
    // constructor and defaults call offersOf without the flag.
    return offersOf(this.portfolio, this.hasSharesOnOffer);
  }

  private get opened(): Day {
    return addDays(this.portfolio.today, -11);
  }

  private deadlineOf(bonus: Bonus): string {
    return at(addDays(this.portfolio.today, daysLeft(bonus)), '23:59:00');
  }
}

/**
 * The default replaces undefined only: a grant with 0 days left is due today.
 */
const daysLeft = ({ daysLeft: left = 17 }: Bonus): number => left;

/** Profit sharing proper may be more than the law asks for. */
const legalPart = ({ type, cents: all }: Bonus): Cents =>
  type === 'MANDATORY_PROFIT_SHARING' ? Math.round(all * 0.7) : all;

/**
 * The order of the tests matters: a small bonus is paid whatever else is known, and a missing
 * reply must be ruled out before it is taken apart. Then payment, products and charities pick the
 * name: a payment and a gift without products give RECEIVE_AND_DONATE.
 */
const typeOf = ({ isSmall, reply }: Bonus): ProfitSharingReplyType => {
  if (isSmall) return 'PAYMENT_REQUIRED';
  if (!reply) return 'NO_RESPONDED';
  const { payment, products, charities } = reply;
  if (!payment) return charities?.length ? 'INVEST_AND_DONATE' : 'INVEST_ALL';
  if (products?.length) return charities?.length ? 'MIXED_AND_DONATE' : 'MIXED';
  return charities?.length ? 'RECEIVE_AND_DONATE' : 'RECEIVE_ALL';
};
