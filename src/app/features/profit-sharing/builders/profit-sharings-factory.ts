import { DateHelper } from '@core/helpers/date-helper';
import type { ProfitSharing } from '@core/models/profit-sharing';
import {
  ProfitSharingOptionOrder,
  ProfitSharingReplyTypeOrder,
  ProfitSharingTypeOrder,
} from '@core/models/profit-sharing-values';

/** What is missing or unknown comes last. */
const rankIn = (ranks: Readonly<Partial<Record<string, number>>>, value = ''): number =>
  ranks[value] ?? Infinity;

/** The first one in which two differ decides. */
const CRITERIA: readonly ((profitSharing: ProfitSharing) => number)[] = [
  ({ replyType }) => rankIn(ProfitSharingReplyTypeOrder, replyType),
  ({ replyDeadline }) => (replyDeadline ? DateHelper.createDate(replyDeadline).valueOf() : Infinity),
  ({ type }) => rankIn(ProfitSharingOptionOrder, type),
  ({ processing }) => rankIn(ProfitSharingTypeOrder, processing),
];

export class ProfitSharingsFactory {
  /** Those that wait for an answer come first. */
  static compareTwoProfitSharings(a: ProfitSharing, b: ProfitSharing): number {
    const criterion = CRITERIA.find((rankOf) => rankOf(a) !== rankOf(b));
    return criterion ? criterion(a) - criterion(b) : 0;
  }
}
