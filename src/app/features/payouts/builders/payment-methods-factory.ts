/*
 * Turns the payout methods of one answer into a view model for the screen. The raw items are
 * wrapped in a list, the enabled one is picked, and the first resolver that accepts it describes
 * the payout from the whole list. The flag about a third party is worked out apart from the
 * resolvers.
 */
import { inject, Injectable, InjectionToken } from '@angular/core';
import type { PaymentMethod } from '@core/models/transaction';
import type { PaymentMethodsData, PaymentMethodsVm } from '../models/payment-methods';
import { CheckPaymentResolver } from './check-payment-resolver';
import { CompanyPaymentResolver } from './company-payment-resolver';
import { PaymentMethodList } from './payment-method-list';
import type { PaymentMethodResolver } from './payment-method-resolver';
import { ThirdPartyPaymentResolver } from './third-party-payment-resolver';
import { TransferWithBankAccountResolver, TransferWithoutBankAccountResolver } from './transfer-resolvers';

/** By priority: the first that accepts the enabled method describes the payout. */
const PaymentMethodResolvers = new InjectionToken<readonly PaymentMethodResolver[]>(
  'Payment method resolvers',
  {
    // The company comes before the third party, so a mandate keeps the company's text even if the
    // recipient is a third party.
    factory: () => [
      inject(CompanyPaymentResolver),
      inject(ThirdPartyPaymentResolver),
      inject(TransferWithoutBankAccountResolver),
      inject(TransferWithBankAccountResolver),
      inject(CheckPaymentResolver),
    ],
  },
);

class PaymentMethodsDataFactory {
  static create(list: PaymentMethodList): PaymentMethodsData {
    return { hasThirdPartyPayment: list.getEnabled().recipient?.type === 'THIRD_PARTY_PAYMENT' };
  }
}

@Injectable({ providedIn: 'root' })
export class PaymentMethodsFactory {
  private readonly resolvers = inject(PaymentMethodResolvers);

  /** Reads the employee's mobile number and rights as they are now. Throws when no item is enabled. */
  create(items: readonly PaymentMethod[]): PaymentMethodsVm {
    const list = new PaymentMethodList(items);
    const enabled = list.getEnabled();
    const resolver = this.resolvers.find((candidate) => candidate.canHandle(enabled));
    // Without a matching resolver the spread adds nothing and only `data` is left, which the
    // component shows as nothing.
    return { ...resolver?.resolve(list), data: PaymentMethodsDataFactory.create(list) };
  }
}
