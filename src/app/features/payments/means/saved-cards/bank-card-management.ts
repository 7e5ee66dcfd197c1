/*
 * Lists the saved cards with check boxes and starts the deletion of the ticked ones, without
 * deleting anything itself. The ticks live in a local signal built from the facade's cards, and
 * the button label and validity derive from it. On submit the ticked options go into the facade
 * and an event is published, which opens the confirmation.
 */
import { Component, computed, inject, linkedSignal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { EventBus } from '@core/events/event-bus';
import { CmsMessages } from '@design-system/alerts/cms-messages';
import { Texts } from '@design-system/formatters/texts';
import { Icon } from '@design-system/text/icon';
import { InvestmentUtils } from '../../builders/investment-utils';
import { InvestmentFacade } from '../../data/investment-facade';
import { InvestmentMessageFacade } from '../../data/investment-message-facade';
import { StepTracer } from '../../flow/step-tracer';
import type { BankCardOption } from '../../models/payment-mode';
import { PaymentModeOption } from '../mode/payment-mode-option';

const TEXTS = 'component.investment.bank-card-management';

@Component({
  selector: 'app-bank-card-management',
  imports: [CmsMessages, Icon, PaymentModeOption, TranslatePipe],
  template: `
    <app-cms-messages [contributionAlerts]="messages()" [spacing]="true">
      <div class="grid grid-cols-1 gap-3" role="group" aria-labelledby="saved-cards">
        <p id="saved-cards" class="font-semibold">
          {{ (options().length ? '${TEXTS}.info' : '${TEXTS}.none') | translate }}
        </p>
        @for (option of options(); track option.bankCard.id) {
          <label class="choice framed relative">
            <input type="checkbox" [checked]="option.checked" (change)="toggle(option)" />
            <span class="mark"><app-icon name="check" size="sm" /></span>
            <app-payment-mode-option [paymentMode]="{ mode: 'BANK_CARD', bankCard: option.bankCard }" />
          </label>
        }
      </div>
    </app-cms-messages>
  `,
})
export class BankCardManagement {
  private readonly facade = inject(InvestmentFacade);
  private readonly bus = inject(EventBus);
  private readonly texts = inject(Texts);
  private readonly tracer = inject(StepTracer);
  private readonly cards = toSignal(this.facade.bankCardVMs$, { requireSync: true });

  protected readonly messages = toSignal(inject(InvestmentMessageFacade).getMessages('BANK_CARD_MANAGEMENT'));
  /**
   * Linked to the cards yet writable, so toggle can change it. Whenever the card list changes, for
   * example after a deletion, all options are rebuilt unticked and earlier ticks are lost.
   */
  protected readonly options = linkedSignal(() =>
    this.cards().map((bankCard) => ({ bankCard, checked: false })),
  );

  private readonly selected = computed(() => this.options().filter(({ checked }) => checked));
  readonly isSelectionValid = computed(() => this.selected().length > 0);

  getSubmitLabel(): string {
    // Zero and one both use the singular text; from two on, the plural one is used.
    const n = this.selected().length;
    return this.texts.get(n > 1 ? `${TEXTS}.delete-n-bank-cards` : `${TEXTS}.delete-n-bank-card`, { n });
  }

  deleteSelectedBankCards(): void {
    this.tracer.view('INVESTMENT_BANK_CARD_MANAGEMENT_DELETE');
    // Must come before the event: the confirmation reads these options from the facade's state
    // when the event reaches it, and would otherwise take an older selection.
    this.facade.setBankCardOptionsToDelete(this.selected());
    this.bus.publish(InvestmentUtils.DELETE_BANK_CARD);
  }

  protected toggle(toggled: BankCardOption): void {
    // Finds the option by identity, so it must be an object from the current list. A new array
    // with a copy of the changed option makes the signal notify its readers, which a change in
    // place would not do.
    this.options.update((options) =>
      options.map((option) => (option === toggled ? { ...option, checked: !option.checked } : option)),
    );
  }
}
