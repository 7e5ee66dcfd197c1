/*
 * Shows one payment choice in one of four forms, picked by the data in its single input. A card
 * choice holding a saved card shows its number, brand and expiry, while one without a card shows a
 * title and the network logos. A choice with a mandate lists the account, the bank code and the
 * registration date, and whatever remains gets the title for a new mandate. The mode is tested
 * before the mandate, so a card choice never reaches the mandate branches. It keeps no state and
 * emits nothing, so lists of radios, check boxes and navigation cards can share it.
 */
import { Component, input } from '@angular/core';
import { TitleCasePipe } from '@design-system/formatters/title-case-pipe';
import { TranslatePipe } from '@ngx-translate/core';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { Icon } from '@design-system/text/icon';
import type { PaymentModeSelection } from '../../models/payment-mode';

/**
 * Icon names, drawn in this order. Each name is also the track key of its loop, so a name must not
 * appear twice.
 */
const NETWORKS = ['tq5:cb', 'tq5:visa', 'tq5:electron', 'tq5:mastercard', 'tq5:maestro', 'tq5:ecartebleue'];

/** One way of paying. It only displays: its host owns the radio button, the check box or the press. */
@Component({
  selector: 'app-payment-mode-option',
  imports: [Icon, LocalDateFormatPipe, TitleCasePipe, TranslatePipe],
  host: { class: 'block min-w-0 flex-1' },
  template: `
    @let selection = paymentMode();
    @if (selection?.mode === 'BANK_CARD') {
      @if (selection?.bankCard; as card) {
        <p class="font-semibold wrap-anywhere">{{ card.cardNumber }}</p>
        <p class="soft tq5-theme-p2 flex items-center gap-2">
          @if (card.icon) {
            <app-icon size="lg" [name]="card.icon" />
          } @else {
            <img class="size-8 object-contain" alt="" [src]="card.defaultIcon" />
          }
          <span class="min-w-0">
            {{ card.effectiveBrand === 'CB' ? card.effectiveBrand : (card.effectiveBrand | titlecase) }} ·
            {{
              'component.investment.payment-option.bank-card.' + (card.isExpired ? 'expired' : 'expiry')
                | translate: { date: card.expirationDate }
            }}
          </span>
        </p>
      } @else {
        <div class="flex flex-wrap justify-between gap-x-4 gap-y-1" [class.flex-col]="!showLogoInHeader()">
          <p class="font-semibold">
            {{
              'component.investment.payment-option.bank-card.title.' +
                (selection?.creation ? 'creation' : 'standard') | translate
            }}
          </p>
          <p class="flex flex-wrap gap-x-3">
            @for (network of networks; track network) {
              <app-icon size="lg" [name]="network" />
            }
          </p>
        </div>
      }
    } @else if (selection?.mandate; as mandate) {
      <dl
        class="tq5-theme-p2 grid grid-cols-1 gap-1 [&_dd]:font-semibold [&>*]:flex [&>*]:flex-wrap [&>*]:gap-x-2"
      >
        <div>
          <dt class="soft w-full">{{ 'component.investment.payment-option.mandate.bban' | translate }}</dt>
          <dd class="text-base wrap-anywhere">{{ mandate.bban }}</dd>
        </div>
        <div>
          <dt class="soft">{{ 'component.investment.payment-option.mandate.bic' | translate }}</dt>
          <dd class="wrap-anywhere">{{ mandate.bic }}</dd>
        </div>
        <div>
          <dt class="soft">{{ 'component.investment.payment-option.mandate.register-date' | translate }}</dt>
          <dd>{{ mandate.validityStartDate | localDateFormat }}</dd>
        </div>
      </dl>
    } @else {
      <p class="font-semibold">
        {{ 'component.investment.payment-mode.payment-mode-choice.mandate' | translate }}
      </p>
    }
  `,
})
export class PaymentModeOption {
  /**
   * Null, undefined or an empty object is accepted and falls through to the last branch, the new
   * mandate title, so a host must not render this component to show that nothing is chosen.
   */
  readonly paymentMode = input<Partial<PaymentModeSelection> | null>();
  /** For a new card: the networks' logos stand beside the title, not below it. */
  readonly showLogoInHeader = input(false);

  /**
   * Templates can read class members but not module constants, hence this field.
   */
  protected readonly networks = NETWORKS;
}
