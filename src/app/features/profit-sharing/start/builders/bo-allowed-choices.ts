import type { ProfitSharingOption } from '@core/models/profit-sharing';
import { ProfitSharingReplyType } from '@core/models/profit-sharing-values';
import type { BoChoice, BoModel } from '../../models/bo-model';

type MaximumPayment = ProfitSharingOption['maximumPayment'];

/**
 * A known net amount and maximum decide alone: 1000 against 800 is refused, 800 is allowed.
 * Otherwise the rate decides: 50 refuses, and a missing rate counts as 100 and allows.
 */
function mayReceiveAll(netAmount: number | undefined, maximum: MaximumPayment): boolean {
  const amount = maximum?.amount?.value;
  if (netAmount !== undefined && typeof amount === 'number') return netAmount <= amount;
  return (maximum?.rate ?? 100) >= 100;
}

/** The allocation's choices, without receiving all where the maximum payment forbids it. */
export const allowedChoices = (
  { choices, netAmount }: Pick<BoModel, 'choices' | 'netAmount'>,
  maximum: MaximumPayment,
): BoChoice[] =>
  choices.filter(
    ({ replyType }) => replyType !== ProfitSharingReplyType.RECEIVE_ALL || mayReceiveAll(netAmount, maximum),
  );
