/*
 * Selects the allocations that can go into the share offer, orders them by urgency and joins each
 * with its title and its reply. The ordering is a static comparison driven by the CRITERIA list,
 * so it can also be used without an instance.
 */
import { inject, Injectable } from '@angular/core';
import { ParisTime } from '@core/helpers/paris-time';
import type { ProfitSharing, ProfitSharingOption, ProfitSharingReply } from '@core/models/profit-sharing';
import {
  ProfitSharingOptionOrder,
  ProfitSharingReplyTypeOrder,
  ProfitSharingTypeOrder,
} from '@core/models/profit-sharing-values';
import type { ShareholdingProfitSharing } from '../models/shareholding';
import { BoTitleFactory } from './bo-title-factory';

/** What is missing or unknown comes last. */
const rankIn = (ranks: Readonly<Partial<Record<string, number>>>, value = ''): number =>
  ranks[value] ?? Infinity;

/** The first one in which two differ decides. */
const CRITERIA: readonly ((profitSharing: ProfitSharing) => number)[] = [
  ({ replyType }) => rankIn(ProfitSharingReplyTypeOrder, replyType),
  ({ replyDeadline }) => (replyDeadline ? ParisTime.instant(replyDeadline).valueOf() : Infinity),
  ({ type }) => rankIn(ProfitSharingOptionOrder, type),
  ({ processing }) => rankIn(ProfitSharingTypeOrder, processing),
];

/**
 * Needs at least one shareholding investment option among the options with the same
 * profitSharingId. Without options nothing qualifies, and lower shares rule an allocation out in
 * any case.
 */
const isValidProfitSharing = (allocation: ProfitSharing, options: readonly ProfitSharingOption[]): boolean =>
  !allocation.lowerShares &&
  options
    .filter(({ profitSharingId }) => profitSharingId === allocation.profitSharingId)
    .flatMap(({ products }) => products ?? [])
    .some(({ investmentOptions }) => investmentOptions?.some(({ shareholding }) => shareholding));

/** The allocations that can be invested in the share offer. */
@Injectable({ providedIn: 'root' })
export class ProfitSharingsFactory {
  private readonly titles = inject(BoTitleFactory);

  /**
   * Filtering makes a new array, so the sort does not touch the caller's list.
   */
  buildProfitSharings(
    allocations?: readonly ProfitSharing[],
    options?: readonly ProfitSharingOption[],
    replies?: readonly ProfitSharingReply[],
  ): ShareholdingProfitSharing[] {
    return (allocations ?? [])
      .filter((allocation) => isValidProfitSharing(allocation, options ?? []))
      .sort(ProfitSharingsFactory.compareTwoProfitSharings)
      .map((allocation) => {
        // The id given out is the profitSharingId, the key that also links options and replies.
        const { profitSharingId: id, replyDeadline } = allocation;
        // The first matching reply counts; without one, the invested amount is 0, while a missing
        // net amount stays undefined.
        const reply = replies?.find(({ profitSharingId }) => profitSharingId === id);
        return {
          id,
          title: this.titles.buildSubTitle(allocation) ?? '',
          amount: allocation.netAmountAllocated?.value,
          mandatory: allocation.type === 'MANDATORY_PROFIT_SHARING',
          responded: allocation.replyType !== 'NO_RESPONDED',
          replyDeadline: replyDeadline ? ParisTime.instant(replyDeadline) : null,
          replyAmount: reply?.amountInvestedInShareholding?.value ?? 0,
        };
      });
  }

  /** Those that wait for an answer come first. */
  static compareTwoProfitSharings(a: ProfitSharing, b: ProfitSharing): number {
    // Only a criterion that differs is subtracted. Two missing deadlines are equal at Infinity and
    // are skipped, which avoids Infinity - Infinity giving NaN; one missing deadline gives plus or
    // minus Infinity, which sorts it last.
    const criterion = CRITERIA.find((rankOf) => rankOf(a) !== rankOf(b));
    return criterion ? criterion(a) - criterion(b) : 0;
  }
}
