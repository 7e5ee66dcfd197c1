import { inject, Injectable } from '@angular/core';
import { defer, map, Observable, of, Subject, switchMap, takeUntil, tap } from 'rxjs';
import { acceptUnreadableAnswer } from '@core/api/accept-unreadable-answer';
import { InvestmentQueryBuilder } from '@core/api/builders/investment-query-builder';
import { Requests } from '@core/api/requests';
import { InvestmentService } from '@core/api/services/investment-service';
import { UserProvider } from '@core/context/user-provider';
import type { BankCardPayment, PaymentOrigin, WithdrawalInvestmentDemand } from '@core/models/payment';
import type { InvestmentDemandStatus } from '@core/models/payment-values';
import { ControlsStore } from '@features/controls/public';
import type { InvestmentState } from './investment-state';
import { InvestmentStore } from './investment-store';

/** The commands of `InvestmentFacade` that send the payment. Each sends the demand as it is on subscription. */
@Injectable({ providedIn: 'root' })
export class DemandSender {
  private readonly store = inject(InvestmentStore);
  private readonly controls = inject(ControlsStore);
  private readonly service = inject(InvestmentService);
  private readonly user = inject(UserProvider);
  private readonly requests = inject(Requests);
  private readonly tokenRequestCancelled = new Subject<void>();

  /**
   * With a saved card this is the payment, and nothing cancels it. With a new card it only asks for the token of
   * the vendor's form; when cancelled, it completes without a value.
   */
  readonly postBankCardInvestmentDemand = (): Observable<void> =>
    defer(() => {
      this.cancelPostBankCardInvestmentDemand();
      this.resetFormToken();
      const { state } = this.store;
      const markUnavailable = { error: () => this.store.patchState({ initCbFormTokenUnavailable: true }) };
      return state.paymentMode?.bankCard
        ? this.payBySavedCard(state).pipe(tap(markUnavailable), this.requests.write())
        : this.requestFormToken(state).pipe(tap(markUnavailable), takeUntil(this.tokenRequestCancelled));
    });

  readonly cancelPostBankCardInvestmentDemand = (): void => this.tokenRequestCancelled.next();

  readonly resetFormToken = (): void =>
    this.store.patchState({ bankCardPaymentFormToken: null, initCbFormTokenUnavailable: false });

  /** The payment is out: the declared origin of the money has served, and the ending can read the status. */
  readonly completePayment = (status: InvestmentDemandStatus | null = null): void => {
    this.controls.resetControls();
    this.store.patchState({ status });
  };

  /** Posts a new payment by mandate, or replaces the recurring one that was opened for change. */
  readonly saveWithdrawalInvestmentDemands = (): Observable<void> =>
    defer(() => {
      const { state } = this.store;
      // A change passes no controls: what they hold is of another payment.
      const proof = state.createVoluntaryInvestmentDemand.id ? of(null) : this.uploadProof();
      return proof.pipe(switchMap(() => acceptUnreadableAnswer(this.sendWithdrawal(state))));
    }).pipe(
      map((answer) => this.completePayment(answer?.status)),
      this.requests.write(),
    );

  private sendWithdrawal({
    createVoluntaryInvestmentDemand: demand,
    paymentMode,
  }: InvestmentState): Observable<WithdrawalInvestmentDemand> {
    const mandate = paymentMode?.mandate;
    if (!mandate) throw new Error('No mandate is chosen');
    const employeeId = this.user.requireEmployeeId();
    const body = InvestmentQueryBuilder.buildVoluntaryInvestmentDemandRequest(
      demand,
      mandate,
      demand.id ? null : this.requiredOrigin(),
    );
    return demand.id
      ? this.service.putWithdrawalInvestmentDemands(employeeId, body, demand.id)
      : this.service.postWithdrawalInvestmentDemands(employeeId, body);
  }

  private payBySavedCard(state: InvestmentState): Observable<void> {
    return this.postCardDemand(state).pipe(map(() => this.completePayment()));
  }

  private requestFormToken(state: InvestmentState): Observable<void> {
    return this.postCardDemand(state).pipe(
      map((answer) => {
        if (!answer?.formToken) throw new Error('The API gave no form token');
        this.store.patchState({ bankCardPaymentFormToken: answer.formToken });
      }),
    );
  }

  private postCardDemand({
    createVoluntaryInvestmentDemand: demand,
    investmentMethod,
    paymentMode,
  }: InvestmentState): Observable<BankCardPayment | null> {
    const upload = this.controls.isOriginUploadNeeded() ? this.uploadProof() : of(null);
    return upload.pipe(
      switchMap(() => {
        // Built after the upload, which adds the proof's id to the origin.
        const body = InvestmentQueryBuilder.buildBankCardInvestmentDemandRequest(
          demand,
          investmentMethod,
          paymentMode?.bankCard,
          this.requiredOrigin(),
        );
        return acceptUnreadableAnswer(
          this.service.postBankCardInvestmentDemand(this.user.requireEmployeeId(), body),
        );
      }),
    );
  }

  private uploadProof(): Observable<unknown> {
    const hasFiles = this.controls.state.paymentOriginDocumentsToUpload.length > 0;
    return hasFiles ? this.controls.uploadPaymentOriginDocuments() : of(null);
  }

  private requiredOrigin(): PaymentOrigin | null {
    const { isPaymentOriginRequired, paymentOrigin } = this.controls.state;
    return isPaymentOriginRequired ? paymentOrigin : null;
  }
}
