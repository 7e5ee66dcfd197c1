/*
 * Runs a payment with a new card from the demand to its outcome. On creation it sets the payment
 * mode, posts the demand and hands the resulting token to the vendor's form, which starts once it
 * has one. What the form reports is either stored as a completed payment or translated into a
 * notice, and the parent is told by an output. On closing, the token is cleared from the shared
 * state and the write is announced again.
 */
import { Component, DestroyRef, inject, output, signal, viewChild } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { switchMap, take } from 'rxjs';
import { AppEnvironment } from '@core/config/app-environment';
import { ContextProvider } from '@core/context/context-provider';
import { injectWriteAnnouncer } from '@core/store/outdated-by-writes';
import { CmsMessages } from '@design-system/alerts/cms-messages';
import { Card } from '@design-system/cards/card';
import { Texts } from '@design-system/formatters/texts';
import { Icon } from '@design-system/text/icon';
import { InvestmentFacade } from '../../data/investment-facade';
import { InvestmentMessageFacade } from '../../data/investment-message-facade';
import { type CardFormError, type CardFormNotice, explainCardFormError } from './card-form-error';
import { BankCardPaymentForm } from './bank-card-payment-form';

const TEXTS = 'component.investment.bank-card-payment';

/** Pays with a new card: posts the demand for a token, with which the vendor's form takes the money. */
@Component({
  selector: 'app-bank-card-payment',
  imports: [BankCardPaymentForm, Card, CmsMessages, Icon, TranslatePipe],
  template: `
    <app-cms-messages [contributionAlerts]="messages()" [spacing]="true">
      <div class="flex items-center gap-3 px-1">
        <p class="soft tq5-theme-p2 min-w-0 flex-1">{{ '${TEXTS}.security' | translate }}</p>
        <app-icon class="[--app-icon-limit:14vw]" name="tq5:verified_by_visa" size="xl" />
        <app-icon class="[--app-icon-limit:14vw]" name="tq5:mastercard_secure_code" size="xl" />
      </div>
      <app-card>
        <app-bank-card-payment-form
          class="card-text"
          [urlApi]="vendor.urls.api"
          [urlJs]="vendor.urls.js"
          [urlCss]="vendor.urls.css"
          [publicKey]="vendor.publicKey"
          [lang]="lang"
          [formToken]="formToken()"
          [cardNumberLabel]="'${TEXTS}.card-number' | translate"
          [expirationDateLabel]="'${TEXTS}.expiration-date' | translate"
          [securityCodeLabel]="'${TEXTS}.security-code' | translate"
          [payLabel]="'${TEXTS}.pay' | translate: { amount }"
          (formSubmit)="complete(null)"
          (formUndecided)="complete('UNDER_REVIEW')"
          (formError)="explain($event)"
        />
      </app-card>
    </app-cms-messages>
  `,
})
export class BankCardPayment {
  readonly goToEnding = output();
  readonly tryLater = output<CardFormNotice>();

  private readonly facade = inject(InvestmentFacade);
  private readonly texts = inject(Texts);
  private readonly form = viewChild(BankCardPaymentForm);
  private readonly language = inject(ContextProvider).currentLanguage;

  protected readonly messages = toSignal(inject(InvestmentMessageFacade).getMessages('BANK_CARD_PAYMENT'));
  protected readonly vendor = AppEnvironment.config.paynexa;
  /** The vendor is sent "en-EN" for English. */
  protected readonly lang = `${this.language}-${this.language.toUpperCase()}`;
  /**
   * Worked out once, on creation, and shown on the pay button; a later change of the total is not
   * followed.
   */
  protected readonly amount = this.texts.euros(this.facade.getTotalInvestmentAmount());
  /**
   * Null until the demand is answered. The form does nothing while it is null, so this signal is
   * what starts it.
   */
  protected readonly formToken = signal<string | null>(null);

  constructor() {
    // A saved card that was tried before is still in the mode: the post would pay with it.
    this.facade.updatePaymentMode({ mode: 'BANK_CARD', bankCard: null });
    // The post leaves its token in the facade's state, so the token is read from there once the
    // post has emitted. take(1) ends the reading, and a later reset of the state cannot clear the
    // token of the running form.
    this.facade
      .postBankCardInvestmentDemand()
      .pipe(
        switchMap(() => this.facade.bankCardPaymentFormToken$.pipe(take(1))),
        takeUntilDestroyed(),
      )
      .subscribe({
        next: (token) => this.formToken.set(token),
        // Without a token there is no form to use: the default try-later text is shown and the
        // page may step back.
        error: () => this.tryLater.emit({ message: null, navigateBack: true }),
      });
    // Obtained here because injection works during construction, not in the destroy callback that
    // uses it.
    const announceWrite = injectWriteAnnouncer('/bankCardInvestmentDemand');
    inject(DestroyRef).onDestroy(() => {
      // Clears only its own token. If this component got "a" and the state now holds "b" from a
      // later demand, "b" stays.
      if (this.facade.getStateSnapshot().bankCardPaymentFormToken === this.formToken())
        this.facade.resetFormToken();
      // The vendor may have taken the money since the demand was answered, whatever its form has told.
      if (this.formToken()) announceWrite();
    });
  }

  /**
   * False as well while the form is not in the view yet, so a guard that asks early holds nobody
   * up.
   */
  isPaying(): boolean {
    return !!this.form()?.inProgress();
  }

  /**
   * The status is null when the vendor reports success and UNDER_REVIEW when the order is still
   * undecided. It is stored before the output fires, as the parent leaves for the end page on that
   * signal.
   */
  protected complete(status: 'UNDER_REVIEW' | null): void {
    this.facade.completePayment(status);
    this.goToEnding.emit();
  }

  /**
   * A lookup that gives undefined for a missing text is needed here: explainCardFormError falls
   * back to another message on it, where a returned key would be shown as the message.
   */
  protected explain(error: CardFormError): void {
    this.tryLater.emit(explainCardFormError(error, (key) => this.texts.find(key)));
  }
}
