/*
 * Pays with a saved card or leads to the pages for a new card and for managing cards. Picking a
 * card runs the payment write, which stores the card, posts the demand under an overlay and moves
 * to the end page. One failure is handled here, a saved card whose token has been purged; it
 * offers a reload of the cards instead of an error.
 */
import { Component, inject } from '@angular/core';
import { HttpErrorResponse } from '@angular/common/http';
import { catchError, EMPTY, type Observable, switchMap } from 'rxjs';
import { Requests } from '@core/api/requests';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { ApiErrorHelper } from '@core/helpers/api-error-helper';
import { PageStack } from '@core/navigation/page-stack';
import { VoluntaryPaymentRoute } from '@core/navigation/routes/voluntary-payment-route';
import { createWrite } from '@core/page/create-write';
import { injectHostPage } from '@core/page/host-page';
import { PageLayout } from '@design-system/page/page-layout';
import { InvestmentFacade } from '../../data/investment-facade';
import { StepTracer } from '../../flow/step-tracer';
import type { BankCardVm } from '../../models/payment-mode';
import { BankCardSelection } from './bank-card-selection';

/**
 * All three must hold: an HTTP error, status 400 and this code among the error codes. Any other
 * 400 is passed on as an ordinary failure.
 */
const isPurgedToken = (failure: unknown): boolean =>
  failure instanceof HttpErrorResponse &&
  failure.status === 400 &&
  ApiErrorHelper.getErrorCodes(failure).includes('PAYMENT_TOKEN_PURGED');

@Component({
  selector: 'app-voluntary-payment-bank-card-selection-page',
  imports: [BankCardSelection, PageLayout],
  template: `
    <app-page-layout>
      <app-bank-card-selection
        (selectExistingBankCard)="payment.run($event)"
        (goToBankCardPayment)="goToBankCardPayment()"
        (goToBankCardManagement)="goToBankCardManagement()"
      />
    </app-page-layout>
  `,
})
export class BankCardSelectionPage {
  private readonly facade = inject(InvestmentFacade);
  private readonly requests = inject(Requests);
  private readonly notices = inject(PageNotificationHelper);
  private readonly pages = inject(PageStack);
  private readonly tracer = inject(StepTracer);
  private readonly host = injectHostPage();

  /**
   * The write is shared state: its pending flag also stops goToBankCardPayment from leaving while
   * a payment is under way.
   */
  protected readonly payment = createWrite((bankCard: BankCardVm) => this.pay(bankCard));

  protected goToBankCardPayment(): void {
    if (!this.payment.pending()) void this.pages.forward(VoluntaryPaymentRoute.BANK_CARD_PAYMENT_FULL);
  }

  protected goToBankCardManagement(): void {
    this.facade.setBankCardOptionsToDelete();
    void this.pages.forward(VoluntaryPaymentRoute.BANK_CARD_MANAGEMENT_FULL);
  }

  private pay(bankCard: BankCardVm): Observable<unknown> {
    // The post takes no card as argument, so the choice has to be in the facade before it is
    // called.
    this.facade.updatePaymentMode({ mode: 'BANK_CARD', bankCard });
    this.tracer.view('INVESTMENT_BANK_CARD_SELECTION_SELECT');
    return this.facade.postBankCardInvestmentDemand().pipe(
      this.requests.underOverlay(),
      switchMap(() => this.pages.root(VoluntaryPaymentRoute.END_FULL)),
      catchError((failure: unknown) => {
        // Rethrown so that the write still sees it as a failure. This also covers errors from the
        // navigation above, which are not HTTP errors.
        if (!isPurgedToken(failure)) throw failure;
        this.notices.notifyMessageWithCallbackAction('component.investment.bank-card-selection.error', () =>
          this.reinitPage(),
        );
        // Ends the write without a value and without an error, since the user has already been
        // told.
        return EMPTY;
      }),
    );
  }

  private reinitPage(): void {
    this.facade.loadSavedBankCards().subscribe((cards) => {
      // The answer may come after the user has moved on, so the page must still be in front. With
      // no card left there is nothing to select and the new card page opens; with one or more the
      // user stays here.
      if (!cards.length && this.host.isInFront()) this.goToBankCardPayment();
    });
  }
}
