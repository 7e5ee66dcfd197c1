/*
 * Hosts the payment by card and decides what its outcome means for navigation. The payment
 * component reports an ending or a notice; the page moves to the end page, or shows the notice and
 * perhaps steps back. It also guards the way out while a payment is running, and sets the
 * breadcrumb anew on each visit.
 */
import { Component, inject, viewChild } from '@angular/core';
import { take } from 'rxjs';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { header } from '@core/navigation/page-route';
import { PageStack } from '@core/navigation/page-stack';
import { VoluntaryPaymentRoute } from '@core/navigation/routes/voluntary-payment-route';
import { injectHostPage } from '@core/page/host-page';
import { onEachVisit } from '@core/page/on-each-visit';
import { PageLayout } from '@design-system/page/page-layout';
import { InvestmentFacade } from '../../data/investment-facade';
import { StepTracer } from '../../flow/step-tracer';
import type { CardFormNotice } from './card-form-error';
import { BankCardPayment } from './bank-card-payment';

@Component({
  selector: 'app-voluntary-payment-bank-card-payment-page',
  imports: [BankCardPayment, PageLayout],
  template: `
    <app-page-layout
      ><app-bank-card-payment (goToEnding)="goToEnding()" (tryLater)="tryLater($event)"
    /></app-page-layout>
  `,
})
export class BankCardPaymentPage {
  private readonly notices = inject(PageNotificationHelper);
  private readonly pages = inject(PageStack);
  private readonly tracer = inject(StepTracer);
  private readonly host = injectHostPage();
  private readonly payment = viewChild(BankCardPayment);
  /**
   * Raised when the employee acts on the warning, so a first step back is refused and the next one
   * passes. A later notice lowers it again.
   */
  private hasReadWarning = false;

  constructor() {
    const breadcrumbs = inject(BreadcrumbStore);
    const facade = inject(InvestmentFacade);
    this.tracer.view('INVESTMENT_BANK_CARD_PAYMENT_SCREEN');
    // One reading for each visit is enough, and take(1) keeps earlier visits from setting the
    // breadcrumb later. With saved cards the way back is their selection, without any it is the
    // recap.
    onEachVisit(() => facade.savedBankCards$.pipe(take(1))).subscribe((cards) => {
      const back = cards.length
        ? VoluntaryPaymentRoute.BANK_CARD_SELECTION_FULL
        : VoluntaryPaymentRoute.RECAP_FULL;
      breadcrumbs.setBreadcrumb(header({ title: 'component.investment.bank-card-payment.breadcrumb', back }));
    });
  }

  /**
   * The vendor's answer is lost with its form, and the employee might pay again. A step back is therefore refused
   * until the warning has been read; not for ever, as the vendor may never answer.
   */
  canLeave(): boolean {
    // Only a step back during a running payment is held up. Other moves pass, among them the one
    // to the end page, and so does a step back before the payment component exists.
    if (this.hasReadWarning || this.pages.pendingMove !== 'back' || !this.payment()?.isPaying()) return true;
    this.notices.notifyMessageWithCallbackAction(
      'component.investment.bank-card-payment.under-way',
      () => (this.hasReadWarning = true),
    );
    return false;
  }

  protected goToEnding(): void {
    this.tracer.view('INVESTMENT_BANK_CARD_PAYMENT_PAY');
    void this.pages.root(VoluntaryPaymentRoute.END_FULL);
  }

  protected tryLater({ message, navigateBack }: CardFormNotice): void {
    // The form has answered, so the warning read for this payment must not cover the next one
    // tried on the same form.
    this.hasReadWarning = false;
    const isInFront = this.host.isInFront();
    // What became of a payment is told on any page; that its form cannot load, only here.
    if (message || isInFront) this.notices.tryLater(message ?? undefined);
    // While another page covers this one, a step back would act on that page instead.
    if (navigateBack && isInFront) void this.pages.back({ animated: false });
  }
}
