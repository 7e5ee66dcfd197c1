/*
 * Asks which payment methods fit the received amount and stores them for the allocation being
 * answered. Both public methods share `load` and differ only in the fields they fill. The reply
 * type and amount are read at subscription, so they must be stored before.
 */
import { inject, Injectable } from '@angular/core';
import { map, Observable, of, tap } from 'rxjs';
import { TransactionService } from '@core/api/services/transaction-service';
import { UserProvider } from '@core/context/user-provider';
import { ProfitSharingReplyType } from '@core/models/profit-sharing-values';
import { PaymentMethodsContext } from '@core/models/redemption-values';
import type { PaymentMethod } from '@core/models/transaction';
import type { BoPathState } from '../models/bo-path-state';
import { BoPathStore } from './bo-path-store';

type Methods = readonly PaymentMethod[];

/** Loads how the received part would be paid out; null when all is invested. */
@Injectable({ providedIn: 'root' })
export class BoPayoutLoader {
  private readonly store = inject(BoPathStore);
  private readonly service = inject(TransactionService);
  private readonly user = inject(UserProvider);

  loadPaymentMethods(): Observable<Methods | null> {
    // The sender comes from the first enabled method, or is null if none is enabled, so an earlier
    // sender never outlives its list.
    return this.load((paymentMethods) => ({
      paymentMethods,
      paymentSender: paymentMethods.find(({ isEnabled }) => isEnabled)?.sender ?? null,
    }));
  }

  loadPaymentMethodsForLowerShare(): Observable<Methods | null> {
    return this.load((paymentMethodsLowerShare) => ({ paymentMethodsLowerShare }));
  }

  private load(toChanges: (methods: Methods) => Partial<BoPathState>): Observable<Methods | null> {
    return this.store.requestForBo(({ mandatory }, write) => {
      const { replyType, boAmount } = this.store.state;
      // Returns without a write: methods loaded before stay in the store.
      if (replyType === ProfitSharingReplyType.INVEST_ALL) return of(null);
      const nature = mandatory ? PaymentMethodsContext.MANDATORY : PaymentMethodsContext.COMPLEMENTARY;
      // A split of 30 to 70 in percent stores no received amount in euros, so the request then
      // goes out with 0.
      return this.service
        .getPaymentMethods(this.user.requireEmployeeId(), boAmount?.netRegulationAmount ?? 0, nature)
        .pipe(
          map(({ items }: { items?: Methods }) => items ?? []),
          tap((methods) => write(toChanges(methods))),
        );
    });
  }
}
