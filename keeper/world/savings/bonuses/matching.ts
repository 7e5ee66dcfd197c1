import type { GlobalMatchingContribution, MatchingContribution } from '@core/models/profit-sharing';
import type { Day } from '../../day';
import { euros, groupsOf, sumOf, type Cents } from '../amounts';
import type { Lot } from '../ledger';
import { familyOf, type Payments } from '../payments';
import { purchase } from '../portfolio';
import type { Grant } from './grant';
import type { Destination } from './options';
import type { ShareOffer } from './share-offer';

export type Placed = Destination & { cents: Cents };

const MUTUAL = 'MUTUAL';
const half = (amount: Cents): Cents => Math.round(amount / 2);
const totalOf = (placed: readonly Placed[]): Cents => sumOf(placed, ({ cents }) => cents);

/** What the employer adds to one bonus. Shares have a contribution of their own. */
export class Matching {
  constructor(
    private readonly grant: Grant,
    private readonly payments: Payments,
    private readonly shareOffer?: ShareOffer,
  ) {}

  /** If the amount were spread in the best way. */
  estimate(amount: Cents): GlobalMatchingContribution {
    const { shareOffer } = this;
    const { choice, mutualCeiling } = this.grant;
    if (choice === 'PAYMENT_ONLY') return { employerContribution: { ceilingType: 'NO_CONTRIBUTION' } };
    const ceilings = this.ceilings();
    const maximizations = ceilings.optimizedInvestments?.flatMap(({ product, amount: investment }, index) => {
      const employerContribution = ceilings.ceilings?.[index]?.amount;
      return product && employerContribution ? [{ product, investment, employerContribution }] : [];
    });
    const best = mutualCeiling ? Math.min(mutualCeiling, half(amount)) : this.payments.best(amount);
    return {
      employerContribution: {
        ...ceilings,
        globalEstimatedAmount: euros(best),
        maximizations: groupsOf(maximizations ?? [], ({ product }) => familyOf(product)).map(
          ([, [first]]) => first,
        ),
      },
      ...(shareOffer && {
        shareholdingContribution: {
          remaining: {
            contribution: euros(shareOffer.terms.contribution.left),
            payment: euros(shareOffer.paymentNeeded),
          },
        },
      }),
    };
  }

  simulate(placed: readonly Placed[]): MatchingContribution {
    const { shareOffer } = this;
    const { mutualCeiling } = this.grant;
    const matched = placed.filter((one) => this.isMatched(one));
    const bought = totalOf(placed.filter(({ shares }) => shares));
    return {
      employerContribution: mutualCeiling
        ? {
            status: 'MUTUAL_CONTRIBUTION',
            mutualContributionAmount: euros(Math.min(mutualCeiling, half(totalOf(matched)))),
          }
        : this.payments.simulate(matched.map(({ plan, cents }) => ({ id: plan.id, amount: cents }))),
      ...(shareOffer && { shareholdingContribution: { amount: euros(shareOffer.contributionOn(bought)) } }),
    };
  }

  /** What is added to an entry of a reply, after those that were executed before it. */
  lotsFor(one: Placed, before: readonly Placed[], day: Day, operation: string): Lot[] {
    const { shareOffer } = this;
    const { mutualCeiling } = this.grant;
    const { offer } = one;
    if (!offer) return [];
    const add = (earn: (amount: Cents) => Cents, earlier: readonly Placed[]): Lot[] => {
      const cents = earn(totalOf([...earlier, one])) - earn(totalOf(earlier));
      const payment = { origin: 'ABD', cents, into: [[offer.target, 100]] } as const;
      return cents ? purchase(offer.plan, day, payment, operation) : [];
    };
    if (shareOffer && one.shares) {
      const bought = before.filter(({ shares }) => shares);
      return add((amount) => shareOffer.contributionOn(amount), bought);
    }
    if (!this.isMatched(one)) return [];
    if (!mutualCeiling) return this.payments.match(offer, one.cents, day, operation);
    const matched = before.filter((other) => this.isMatched(other));
    return add((amount) => Math.min(mutualCeiling, half(amount)), matched);
  }

  private isMatched({ plan, offer, shares }: Destination): boolean {
    return !!offer && !shares && plan.manager === 'KVO' && plan.code !== this.grant.ceilingReached;
  }

  private ceilings(): ReturnType<Payments['ceilings']> {
    const { mutualCeiling, ceilingReached } = this.grant;
    const usual = this.payments.ceilings();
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
