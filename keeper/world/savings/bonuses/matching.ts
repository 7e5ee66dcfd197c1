import type { GlobalMatchingContribution, MatchingContribution } from '@core/models/profit-sharing';
import type { Day } from '../../day';
import { cents, euros, groupsOf, sumOf, type Cents } from '../amounts';
import type { Lot } from '../ledger';
import { familyOf, matchOf, type Payments } from '../payments';
import { purchase } from '../portfolio';
import type { Grant } from './grant';
import type { Destination } from './options';
import { purchaseNeeded, type ShareContribution } from './share-offer';

export type Placed = Destination & { cents: Cents };

const MUTUAL = 'MUTUAL';
const addedToShares = ({ left }: ShareContribution, bought: Cents): Cents =>
  Math.min(left, Math.round(bought / 2));
const totalOf = (placed: readonly Placed[]): Cents => sumOf(placed, ({ cents }) => cents);

/** What the employer adds to one bonus. Shares have a contribution of their own. */
export class Matching {
  constructor(
    private readonly grant: Grant,
    private readonly payments: Payments,
    /** What the purchases beside this bonus leave of it. */
    private readonly forShares?: ShareContribution,
  ) {}

  /** If the amount were spread in the best way. */
  estimate(amount: Cents): GlobalMatchingContribution {
    const { forShares } = this;
    const { choice } = this.grant;
    if (choice === 'PAYMENT_ONLY') return { employerContribution: { ceilingType: 'NO_CONTRIBUTION' } };
    const ceilings = this.ceilings();
    const plans = (ceilings.optimizedInvestments ?? []).flatMap(({ product, amount: investment }, index) => {
      const employerContribution = ceilings.ceilings?.[index]?.amount;
      return product && employerContribution ? [{ product, investment, employerContribution }] : [];
    });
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
    const { mutualCeiling } = this.grant;
    const matched = placed.filter((one) => this.isMatched(one));
    const bought = totalOf(placed.filter(({ shares }) => shares));
    return {
      employerContribution: mutualCeiling
        ? {
            status: 'MUTUAL_CONTRIBUTION',
            mutualContributionAmount: euros(Math.min(mutualCeiling, matchOf(totalOf(matched)))),
          }
        : this.payments.simulate(
            matched.map(({ plan, cents }) => ({ id: plan.id, code: plan.code, amount: cents })),
          ),
      ...(forShares && { shareholdingContribution: { amount: euros(addedToShares(forShares, bought)) } }),
    };
  }

  /** What is added to an entry of a reply, after those that were executed before it. */
  lotsFor(one: Placed, before: readonly Placed[], day: Day, operation: string): Lot[] {
    const { forShares } = this;
    const { mutualCeiling } = this.grant;
    const { offer } = one;
    if (!offer) return [];
    const add = (earn: (amount: Cents) => Cents, earlier: readonly Placed[]): Lot[] => {
      const cents = earn(totalOf([...earlier, one])) - earn(totalOf(earlier));
      const payment = { origin: 'ABD', cents, into: [[offer.target, 100]] } as const;
      return cents ? purchase(offer.plan, day, payment, operation) : [];
    };
    if (forShares && one.shares) {
      const bought = before.filter(({ shares }) => shares);
      return add((amount) => addedToShares(forShares, amount), bought);
    }
    if (!this.isMatched(one)) return [];
    if (!mutualCeiling) {
      const sameCode = before.filter(({ plan, shares }) => plan.code === one.plan.code && !shares);
      return this.payments.match(offer, one.cents, day, operation, totalOf(sameCode));
    }
    const matched = before.filter((other) => this.isMatched(other));
    return add((amount) => Math.min(mutualCeiling, matchOf(amount)), matched);
  }

  /** Whether the employer still adds to money placed there. */
  isMatched({ plan, offer, shares }: Destination): boolean {
    if (!offer || shares || plan.manager !== 'KVO') return false;
    return !!this.ceilings().ceilings?.some(({ product }) => product === MUTUAL || product === plan.code);
  }

  private ceilings(): ReturnType<Payments['ceilings']> {
    const { mutualCeiling, ceilingReached, newPlan } = this.grant;
    const usual = this.payments.ceilings(undefined, newPlan);
    const eligible = usual.eligibleProducts ?? [];
    if (mutualCeiling) {
      return {
        ceilingType: 'MUTUAL_CONTRIBUTION',
        eligibleProducts: [{ code: MUTUAL }, ...eligible.map(({ code }) => ({ code }))],
        ceilings: [{ product: MUTUAL, amount: euros(mutualCeiling) }],
        optimizedInvestments: [{ product: MUTUAL, amount: euros(mutualCeiling * 2) }],
      };
    }
    const isOpen = ({ product }: { product?: string }) => product !== ceilingReached;
    return {
      ceilingType: usual.ceilingType,
      eligibleProducts: eligible.map((one) =>
        one.code === ceilingReached ? { ...one, ceilingReachedBeforeSimulation: true } : one,
      ),
      ceilings: usual.ceilings?.filter(isOpen),
      optimizedInvestments: usual.optimizedInvestments?.filter(isOpen),
    };
  }
}
