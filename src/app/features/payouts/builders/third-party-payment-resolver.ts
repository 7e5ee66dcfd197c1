/*
 * Describes a payout that the keeper sends to a third party as one sentence with the method and
 * the recipient's name, plus a fee footnote when a fee is known. It offers no action and no alert.
 */
import { Injectable } from '@angular/core';
import type { PaymentMethod } from '@core/models/transaction';
import { asterisksFor, isTransfer, KeeperPaymentResolver } from './keeper-payment-resolver';
import type { PaymentMethodList } from './payment-method-list';
import type { ResolvedPayout } from './payment-method-resolver';

/** The money goes to somebody who has a claim on it. */
@Injectable({ providedIn: 'root' })
export class ThirdPartyPaymentResolver extends KeeperPaymentResolver {
  override canHandle(enabled: PaymentMethod): boolean {
    return super.canHandle(enabled) && enabled.recipient?.type === 'THIRD_PARTY_PAYMENT';
  }

  resolve(list: PaymentMethodList): ResolvedPayout {
    const enabled = list.getEnabled();
    const { administrativeFees, methodFamily, recipient } = enabled;
    // Whatever is not one of the two transfer methods is worded as a check.
    const kind = isTransfer(enabled) ? 'transfer' : 'check';
    // The enabled method decides whether there is a footnote, its whole family decides the amount.
    const fees = administrativeFees && [
      this.getFeesText(this.getMaxTaxAmountFeesFromFamily(list, methodFamily), 1, kind),
    ];
    const innerText = this.text('third-party-recipient', {
      method: this.text(`${kind}.method`),
      firstName: recipient?.firstName ?? '',
      lastName: recipient?.lastName ?? '',
      asterisks: asterisksFor(fees),
    });
    return { innerText, fees };
  }
}
