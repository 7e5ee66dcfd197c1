/*
 * Offers a new card first, then the saved cards, and reports each press through an output without
 * paying or navigating itself. The saved cards, the sentence with the amount and the button to
 * manage cards appear only if there is at least one card, while the note on delays is displayed
 * either way. An expired card stays visible but its navigation card is disabled, so the user can
 * see why it cannot be chosen.
 */
import { Component, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { CmsMessages } from '@design-system/alerts/cms-messages';
import { Button } from '@design-system/buttons/button';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { NavigationCard } from '@design-system/navigation-cards/navigation-card';
import { InvestmentFacade } from '../../data/investment-facade';
import { InvestmentMessageFacade } from '../../data/investment-message-facade';
import type { BankCardVm } from '../../models/payment-mode';
import { PaymentModeOption } from '../mode/payment-mode-option';

const TEXTS = 'component.investment.bank-card-selection';

/**
 * The cards are tracked by id, so a reload that returns new objects for the same cards keeps their
 * elements on the page.
 */
@Component({
  selector: 'app-bank-card-selection',
  imports: [Button, CmsMessages, ContextUnitPipe, NavigationCard, PaymentModeOption, TranslatePipe],
  template: `
    <app-cms-messages [contributionAlerts]="messages()" [spacing]="true">
      <div class="grid grid-cols-1 gap-3">
        <app-navigation-card
          [card]="{
            label: '${TEXTS}.add-card.enter-new-bank-card',
            isDisplayed: true,
            hasBankCardLogos: true,
          }"
          (navClick)="goToBankCardPayment.emit()"
        />
        @if (cards().length) {
          <p class="mt-4 font-semibold">
            {{ '${TEXTS}.selection-info' | translate: { amount: amount() | contextUnit } }}
          </p>
          @for (bankCard of cards(); track bankCard.id) {
            <app-navigation-card
              [card]="{ isDisplayed: true, disabled: bankCard.isExpired }"
              (navClick)="selectExistingBankCard.emit(bankCard)"
            >
              <app-payment-mode-option [paymentMode]="{ mode: 'BANK_CARD', bankCard }" />
            </app-navigation-card>
          }
          <app-button
            class="mt-1"
            variant="outline"
            label="${TEXTS}.manage-bank-cards"
            (click)="goToBankCardManagement.emit()"
          />
        }
        <p class="soft tq5-theme-p2 px-1">{{ '${TEXTS}.delay-info' | translate }}</p>
      </div>
    </app-cms-messages>
  `,
})
export class BankCardSelection {
  readonly goToBankCardPayment = output();
  readonly goToBankCardManagement = output();
  /**
   * Carries the whole card, not just its id, because the host stores it as the payment mode and
   * pays with it directly.
   */
  readonly selectExistingBankCard = output<BankCardVm>();

  private readonly facade = inject(InvestmentFacade);

  protected readonly messages = toSignal(inject(InvestmentMessageFacade).getMessages('BANK_CARD_SELECTION'));
  /**
   * Needs a stream that emits at once, as toSignal throws otherwise. The template can therefore
   * read the length without a check for undefined.
   */
  protected readonly cards = toSignal(this.facade.bankCardVMs$, { requireSync: true });
  /**
   * May be undefined until the total arrives; it is read only in the sentence above the saved
   * cards.
   */
  protected readonly amount = toSignal(this.facade.createVoluntaryInvestmentDemandTotal$);
}
