import type { BcaInterestMode } from '@core/models/saving-values';
import type { BoPlaceReply, BoPlaceReplyProduct } from '../../models/bo-reply';

/** The modes on offer once a plan holds an amount on an interest-bearing line. */
export const getInterestDistribution = (entry?: BoPlaceReplyProduct): readonly BcaInterestMode[] =>
  entry?.funds.find(({ interestDistribution }) => interestDistribution?.length)?.interestDistribution ?? [];

export const lacksInterestChoice = (reply?: BoPlaceReply): boolean =>
  !!reply?.products.some(
    (entry) => getInterestDistribution(entry).length && !entry.selectedInterestDistribution,
  );
