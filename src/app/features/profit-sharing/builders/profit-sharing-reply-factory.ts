/*
 * Flattens reply records for display: nested amount objects become plain numbers, while missing
 * items, products, investment options and charities become empty lists, so callers can loop
 * without null checks.
 */
import type { Amount, ItemsList } from '@core/models/common';
import type { ProfitSharingReply } from '@core/models/profit-sharing';
import type { ProfitSharingReplyVM } from '../models/profit-sharing-vm';

/**
 * Null amounts and rates both come out as undefined, but a zero is kept because only nullish
 * values are replaced.
 */
const withBareAmount = <T extends { amount?: Amount; rate?: number }>({ amount, rate, ...rest }: T) => ({
  ...rest,
  amount: amount?.value ?? undefined,
  rate: rate ?? undefined,
});

export class ProfitSharingReplyFactory {
  /**
   * A missing payment stays undefined instead of becoming an empty object.
   */
  static buildProfitSharingRepliesVmList(
    response: Partial<ItemsList<ProfitSharingReply>> | null | undefined,
  ): ProfitSharingReplyVM[] {
    return (response?.items ?? []).map((reply) => ({
      ...reply,
      payment: reply.payment ? withBareAmount(reply.payment) : undefined,
      products: (reply.products ?? []).map((product) => ({
        ...product,
        investmentOptions: (product.investmentOptions ?? []).map(withBareAmount),
      })),
      charities: (reply.charities ?? []).map(withBareAmount),
    }));
  }
}
