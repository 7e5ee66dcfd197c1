/*
 * Works out what the employer adds to one bonus, both as a forecast and as real ledger lots. An
 * estimate assumes the best spread of an amount, a simulation takes entries already placed, and
 * lotsFor handles one entry of a reply at a time. Ordinary money is tested against the ceilings
 * from Payments, narrowed by the grant, while company shares earn half of their price. Callers of
 * lotsFor must pass the entries that came before, since these lower what is still to be earned.
 */
import type { GlobalMatchingContribution, MatchingContribution } from '@core/models/profit-sharing';
import type { Day } from '../../day';
import { cents, euros, groupsOf, sumOf, type Cents } from '../amounts';
import type { Lot } from '../ledger';
import { familyOf, matchOf, type Payments } from '../payments';
import { purchase, type Operation } from '../portfolio';
import type { Grant } from './grant';
import type { Destination } from './options';
import { purchaseNeeded, type ShareContribution } from './share-offer';

export type Placed = Destination & { cents: Cents };

/**
 * Half of the purchase, rounded to a cent and capped by what is left: with 5000 cents left, buying
 * 8000 adds 4000 and buying 12000 adds 5000.
 */
const addedToShares = ({ left }: ShareContribution, bought: Cents): Cents =>
  Math.min(left, Math.round(bought / 2));
const totalOf = (placed: readonly Placed[]): Cents => sumOf(placed, ({ cents }) => cents);

/** What the employer adds to one bonus. Shares have a contribution of their own. */
export class Matching {
  constructor(
    private readonly grant: Grant,
    private readonly payments: Payments,
    /** Its pending answer lowers no estimate: the next one replaces it. */
    private readonly operation: Operation,
    /** What the purchases beside this bonus leave of it. */
    private readonly forShares?: ShareContribution,
  ) {}

  /** If the amount were spread in the best way. */
  estimate(amount: Cents): GlobalMatchingContribution {
    const { forShares } = this;
    const { choice } = this.grant;
    if (choice === 'PAYMENT_ONLY') return { employerContribution: { ceilingType: 'NO_CONTRIBUTION' } };
    const ceilings = this.ceilings();
    // The two lists are paired by index, which relies on ceilings() filtering both with the same
    // test. A product without a ceiling amount drops out.
    const plans = (ceilings.optimizedInvestments ?? []).flatMap(({ product, amount: investment }, index) => {
      const employerContribution = ceilings.ceilings?.[index]?.amount;
      return product && employerContribution ? [{ product, investment, employerContribution }] : [];
    });
    // Plans of one family count once, through the first of them, or the sum would include the
    // family several times.
    const maximizations = groupsOf(plans, ({ product }) => familyOf(product)).map(([, [first]]) => first);
    const most = sumOf(maximizations, ({ employerContribution }) => cents(employerContribution));
    return {
      employerContribution: {
        ...ceilings,
        globalEstimatedAmount: euros(Math.min(most, matchOf(amount))),
        maximizations,
      },
      ...(forShares && {
        shareholdingContribution: {
          remaining: {
            contribution: euros(forShares.left),
            payment: euros(purchaseNeeded(forShares)),
          },
        },
      }),
    };
  }

  simulate(placed: readonly Placed[]): MatchingContribution {
    const { forShares } = this;
    const matched = placed.filter((one) => this.isMatched(one));
    const bought = totalOf(placed.filter(({ shares }) => shares));
    return {
      employerContribution: this.payments.simulate(
        matched.map(({ plan, cents }) => ({ id: plan.id, code: plan.code, amount: cents })),
        this.operation,
      ),
      ...(forShares && { shareholdingContribution: { amount: euros(addedToShares(forShares, bought)) } }),
    };
  }

  /** What is added to an entry of a reply, after those before it. */
  lotsFor(one: Placed, before: readonly Placed[], day: Day): Lot[] {
    const { forShares, operation } = this;
    const { offer } = one;
    if (!offer) return [];
    if (forShares && one.shares) {
      const earlier = totalOf(before.filter(({ shares }) => shares));
      // The contribution on the running total minus that on the earlier purchases, so that cap and
      // rounding apply to the sum and not to each entry. With 5000 left, 8000 bought before and
      // 4000 now, this gives 5000 - 4000 = 1000.
      const cents = addedToShares(forShares, earlier + one.cents) - addedToShares(forShares, earlier);
      const payment = { origin: 'ABD', cents, into: [[offer.target, 100]] } as const;
      return cents ? purchase(offer.plan, day, payment, operation.id) : [];
    }
    if (!this.isMatched(one)) return [];
    const sameCode = before.filter(({ plan, shares }) => plan.code === one.plan.code && !shares);
    return this.payments.match(offer, one.cents, day, operation.id, totalOf(sameCode));
  }

  /** Whether the employer still adds to money placed there. */
  isMatched({ plan, offer, shares }: Destination): boolean {
    if (!offer || shares || plan.manager !== 'KVO') return false;
    // A ceiling for 'MUTUAL' fits any plan code; without ceilings the answer is false.
    return !!this.ceilings().ceilings?.some(({ product }) => product === 'MUTUAL' || product === plan.code);
  }

  /**
   * The product whose ceiling the grant declares reached leaves both amount lists but stays
   * eligible, with a flag. If the grant names none, the test compares with undefined and drops
   * entries without a product.
   */
  private ceilings(): ReturnType<Payments['ceilings']> {
    const { ceilingReached, newPlan } = this.grant;
    const usual = this.payments.ceilings(this.operation, newPlan);
    const isOpen = ({ product }: { product?: string }) => product !== ceilingReached;
    return {
      ceilingType: usual.ceilingType,
      eligibleProducts: usual.eligibleProducts?.map((one) =>
        one.code === ceilingReached ? { ...one, ceilingReachedBeforeSimulation: true } : one,
      ),
      ceilings: usual.ceilings?.filter(isOpen),
      optimizedInvestments: usual.optimizedInvestments?.filter(isOpen),
    };
  }
}
