import { inject } from '@angular/core';
import type { PayoutFamily } from '@core/models/redemption-values';
import type { PaymentMethod } from '@core/models/transaction';
import { Texts } from '@design-system/formatters/texts';
import type { PaymentMethodList } from './payment-method-list';
import type { PaymentMethodResolver, ResolvedPayout } from './payment-method-resolver';

export const isTransfer = ({ method }: PaymentMethod): boolean =>
  method === 'TRANSFER' || method === 'FOREIGN_TRANSFER';

/** The marker by which a text points to the first fee line. */
export const asterisksFor = (fees: readonly string[] | undefined): string => (fees ? '(*)' : '');

const feeOf = ({ administrativeFees }: PaymentMethod): number =>
  administrativeFees?.employeeSupported?.includingTaxAmount?.value ?? 0;

/** The base of the payouts that the keeper sends, and may charge for. */
export abstract class KeeperPaymentResolver implements PaymentMethodResolver {
  private readonly texts = inject(Texts);

  canHandle({ sender }: PaymentMethod): boolean {
    return sender === 'VELMORA_QUILLANE';
  }

  abstract resolve(list: PaymentMethodList): ResolvedPayout;

  /** The highest fee of the family, which need not be that of the enabled method. */
  protected getMaxTaxAmountFeesFromFamily(list: PaymentMethodList, family?: PayoutFamily): number {
    const enabled = list.getEnabled();
    if (!family && enabled.administrativeFees) return feeOf(enabled);
    return Math.max(0, ...list.getPaymentMethodsFromFamily(family).map(feeOf));
  }

  protected getTransferFeesText(amount: number, stars: number): string {
    return this.getFeesText(amount, stars, 'transfer');
  }

  protected getCheckFeesText(amount: number, stars: number): string {
    return this.getFeesText(amount, stars, 'check');
  }

  protected getFeesText(amount: number, stars: number, kind: 'transfer' | 'check'): string {
    return this.text(amount > 0 ? `${kind}.fees` : 'no-fees', {
      amount: this.texts.euros(amount),
      asterisks: '*'.repeat(stars),
    });
  }

  protected text(name: string, params?: Record<string, string>): string {
    return this.texts.get(`component.payment-methods.${name}`, params);
  }
}
