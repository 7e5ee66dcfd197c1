/*
 * Shows the total to transfer in the header of an expansion card, and below it one line for each
 * day type that has days. The lines are worked out from the day types and the total, with
 * `CetHelper` giving the amounts and `CetTexts` the wording. Whether the card is open is the
 * parent's affair: it sets `expanded` and hears `opened`.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { MediaProvider } from '@core/context/media-provider';
import { ContextUnit } from '@core/models/context-unit';
import { ExternalLinks } from '@design-system/directives/external-links';
import { ExpansionCard } from '@design-system/navigation-cards/expansion-card';
import { CetHelper } from '../builders/cet-helper';
import { CetTexts } from '../builders/cet-texts';
import type { CetInvestableDaysType, CetTransferableAmount } from '../models/cet';
import { CetAmountPipe } from './cet-amount-pipe';

/** The total to transfer, which opens on its day types. */
@Component({
  selector: 'app-cet-total-transfer-card',
  imports: [CetAmountPipe, ExpansionCard, ExternalLinks, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-expansion-card [expanded]="expanded()" (opened)="opened.emit()">
      <p app-expansion-card-header class="flex flex-wrap items-baseline justify-between gap-x-4">
        <span class="font-semibold">{{ 'component.cet.transfer-card.title' | translate }}</span>
        @if (totalToTransfer(); as total) {
          <span class="amount brand text-xl">{{ total.amount | cetAmount: total.unit }}</span>
        }
      </p>
      @if (lines().length) {
        <dl class="rows border-t border-(--app-line) pt-1 md:mt-2">
          @for (line of lines(); track line.id) {
            <div>
              <dt>{{ 'component.cet.transfer-card.total-label' | translate: { label: line.label } }}</dt>
              <dd class="font-normal" [appExternalLinks]="line.text"></dd>
            </div>
          }
        </dl>
      }
    </app-expansion-card>
  `,
})
export class CetTotalTransferCard {
  readonly daysTypes = input<readonly CetInvestableDaysType[]>([]);
  /**
   * Without a total the header shows its title alone, and the lines still appear.
   */
  readonly totalToTransfer = input<CetTransferableAmount>();
  /** A total with a value imposes its own unit. */
  readonly contextUnit = input<ContextUnit>(ContextUnit.DAY);
  readonly expanded = input(false);
  readonly opened = output();

  private readonly texts = inject(CetTexts);
  private readonly media = inject(MediaProvider);

  protected readonly lines = computed(() => {
    const total = this.totalToTransfer();
    // Only a total with a `valorization` brings its unit. Otherwise the unit asked by the parent
    // holds, even if the total has another one.
    const unit = total?.valorization ? total.unit : this.contextUnit();
    const withAmount = this.media.isMobile() ? 'with-amount-mobile' : 'with-amount-desktop';
    // In days, one wording serves all screens, since a second amount would repeat the days. With
    // money on a phone the key ends in `with-amount-mobile`, elsewhere in `with-amount-desktop`.
    const key = `transfer-card.total-amount.${unit === ContextUnit.DAY ? 'day-only' : withAmount}`;
    const chosen = this.daysTypes().filter(({ quantityToTransfer }) => quantityToTransfer > 0);
    // The amounts are read back by index below, so this call and the `map` must work on the same
    // filtered list. With days of 2, 0 and 3, index 1 is the third type, not the second.
    const amounts = CetHelper.getDaysTypeAmounts(chosen, total, unit);
    return chosen.map(({ id, label, quantityToTransfer }, index) => ({
      id,
      label,
      text: this.texts.get(key, {
        days: this.texts.amount(quantityToTransfer, ContextUnit.DAY),
        amount: this.texts.amount(amounts[index], unit),
      }),
    }));
  });
}
