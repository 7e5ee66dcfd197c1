import type { PayoutFamily } from '@core/models/redemption-values';
import type { PaymentMethod } from '@core/models/transaction';

/** A fee of an unknown amount is not told as none. */
const hasFee = ({ administrativeFees }: PaymentMethod): boolean =>
  typeof administrativeFees?.employeeSupported?.includingTaxAmount?.value === 'number';

/** The payout methods of one answer, in its order. */
export class PaymentMethodList {
  private readonly items: readonly PaymentMethod[];

  constructor(items: readonly PaymentMethod[]) {
    this.items = items.map((item) => (hasFee(item) ? item : { ...item, administrativeFees: undefined }));
  }

  /** The method that will be used. Throws without one, which fails the load that brought the list. */
  getEnabled(): PaymentMethod {
    const enabled = this.items.find(({ isEnabled }) => isEnabled);
    if (!enabled) throw new Error('No payout method is enabled');
    return enabled;
  }

  getTransferMethod(): PaymentMethod | undefined {
    return this.getPaymentMethodsFromFamily('TRANSFER')[0];
  }

  getPaymentMethodsFromFamily(family: PayoutFamily | undefined): PaymentMethod[] {
    return this.items.filter(({ methodFamily }) => methodFamily === family);
  }
}
