import { inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { catchError, defer, map, type Observable, of, throwError } from 'rxjs';
import { TransactionService } from '@core/api/services/transaction-service';
import { UserProvider } from '@core/context/user-provider';
import type { PayoutMethod } from '@core/models/redemption-values';
import type { PaymentMethod } from '@core/models/transaction';
import { PaymentMethodList, PaymentMethodsFactory } from '@features/payouts/public';
import { PaymentMethodCheckFactory } from '../builders/payment-method-check-factory';
import { RedemptionStore } from './redemption-store';

/** The methods that a demand may name. */
const POSTED_METHODS: readonly PayoutMethod[] = [
  'CHECK',
  'FOREIGN_CHECK',
  'TRANSFER',
  'FOREIGN_TRANSFER',
  'MANDATE',
  'FOREIGN_MANDATE',
];

/** Loads how a redemption would be paid out, and keeps that in step with the profile's warnings. */
@Injectable({ providedIn: 'root' })
export class PayoutLoader {
  private readonly store = inject(RedemptionStore);
  private readonly service = inject(TransactionService);
  private readonly user = inject(UserProvider);
  private readonly views = inject(PaymentMethodsFactory);
  private readonly checks = inject(PaymentMethodCheckFactory);

  constructor() {
    this.user.profileWarnings$.pipe(takeUntilDestroyed()).subscribe(() => {
      const { payoutItems } = this.store.state;
      if (payoutItems) this.keep(payoutItems);
    });
  }

  /** Fails, as it does without an enabled method, only while there are no methods: those held stay. */
  loadPaymentMethods(payoutAmount: number): Observable<void> {
    return defer(() => {
      this.store.patchState({ payoutAmount });
      return this.service.getPaymentMethods(
        this.user.requireEmployeeId(),
        payoutAmount,
        'REDEMPTION_REQUEST',
      );
    }).pipe(
      map(({ items }) => this.keep(items)),
      catchError((failure: unknown) =>
        this.store.state.paymentMethods ? of(undefined) : throwError(() => failure),
      ),
      this.store.latest('payout'),
    );
  }

  /** The methods held name an account or an address that has changed. */
  forgetPaymentMethods(): void {
    this.store.patchState({
      payoutItems: undefined,
      paymentMethods: undefined,
      paymentMethod: undefined,
      paymentMethodCheck: undefined,
    });
  }

  private keep(payoutItems: readonly PaymentMethod[]): void {
    const enabled = new PaymentMethodList(payoutItems).getEnabled();
    this.store.patchState({
      payoutItems,
      paymentMethods: this.views.create(payoutItems),
      paymentMethod: POSTED_METHODS.includes(enabled.method) ? enabled.method : undefined,
      paymentMethodCheck: this.checks.create(enabled),
    });
  }
}
