/*
 * Reduces a contribution record to four plain amounts, and gives them out only as a complete set.
 */
import type { ShareholdingContributionRecord } from '@core/models/transaction';
import type { ShareholdingContribution } from '../models/shareholding';

type Answer = Partial<Record<keyof ShareholdingContribution, number | null>>;

/**
 * Zero counts as an amount; null and undefined do not. As a type guard, it lets buildContribution
 * return the object without a cast.
 */
const isWhole = (contribution: Answer): contribution is ShareholdingContribution =>
  Object.values(contribution).every((amount) => typeof amount === 'number');

export class ShareholdingContributionFactory {
  /** Null when an amount is missing: the others would mislead without it. */
  static buildContribution({
    maximum,
    received,
    remaining,
  }: ShareholdingContributionRecord): ShareholdingContribution | null {
    // The optional chaining turns an absent parent into a missing amount, which isWhole then
    // rejects.
    const contribution = {
      maximum: maximum?.value,
      received: received?.value,
      remaining: remaining?.amount?.value,
      paymentNeeded: remaining?.paymentNeeded?.value,
    };
    return isWhole(contribution) ? contribution : null;
  }
}
