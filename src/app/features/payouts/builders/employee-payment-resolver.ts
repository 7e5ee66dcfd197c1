import { inject } from '@angular/core';
import { UserProvider } from '@core/context/user-provider';
import { EventBus } from '@core/events/event-bus';
import type { PaymentMethod } from '@core/models/transaction';
import type { PaymentMethodAction, PaymentMethodAlert } from '../models/payment-methods';
import { KeeperPaymentResolver } from './keeper-payment-resolver';

export const modifyAction = (onClick: PaymentMethodAction['onClick']): PaymentMethodAction => ({
  label: 'component.common.modify',
  icon: 'edit',
  onClick,
});

/** The base of the payouts that the keeper sends to the employee. */
export abstract class EmployeePaymentResolver extends KeeperPaymentResolver {
  protected readonly bus = inject(EventBus);
  protected readonly user = inject(UserProvider);

  override canHandle(enabled: PaymentMethod): boolean {
    return super.canHandle(enabled) && enabled.recipient?.type === 'EMPLOYEE';
  }

  /** The first event lets the page on screen note where to return to. */
  protected readonly goToUpdateBankDetails = (): undefined => {
    this.bus.publish('PRE_UPDATE_BANK_DETAILS_EVENT');
    this.bus.publish('UPDATE_BANK_DETAILS_EVENT');
  };

  protected wantTransferAlert(asterisks: string): PaymentMethodAlert {
    return {
      type: 'info',
      text: this.text('transfer.want-transfer', { asterisks }),
      action: {
        label: 'component.payment-methods.transfer.indicate-info',
        onClick: this.goToUpdateBankDetails,
      },
    };
  }

  /** Bank details can be changed only with a code sent to a mobile number. */
  protected noMobileText(asterisks: string): string {
    return this.text('transfer.want-transfer-no-mobile', { asterisks });
  }
}
