/*
 * Shows one status line about an entry in progress, from the amount to transfer and the total
 * entered so far. A warning comes first and hides the amounts; without one, a positive remainder
 * is shown in the given unit, then the text that all is placed. The parent computes both the total
 * and the warning, and this component only subtracts and picks the look.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Decimal } from 'decimal.js';
import type { ContextUnit } from '@core/models/context-unit';
import { Icon } from '@design-system/text/icon';
import { CetHelper } from '../builders/cet-helper';
import type { CetTransferableAmount } from '../models/cet';
import { CetAmountPipe } from './cet-amount-pipe';

/**
 * Each look is a pair of classes bound as one string, so both are set and removed together.
 */
const ALL_PLACED =
  'tq5-component-cet-products-remaining-amount-all-placed tq5-component-products-global-amount-all-placed-container';
const WARNING =
  'tq5-component-cet-products-remaining-amount-warning tq5-component-products-global-amount-max-out-container';

/** What remains to be placed, or why the entry is refused. */
@Component({
  selector: 'app-cet-products-remaining-amount',
  imports: [CetAmountPipe, Icon, TranslatePipe],
  host: { class: 'block' },
  template: `
    <p
      role="status"
      class="tq5-component-products-global-amount-container"
      [class]="look()"
      [class.tq5-component-cet-products-remaining-amount-full-width]="fullWidth()"
      [class.rounded-lg]="!fullWidth()"
    >
      @if (warning(); as warning) {
        <app-icon name="tq5:warning" />
        <span class="min-w-0">{{ warning | translate }}</span>
      } @else if (remaining() > 0) {
        <app-icon name="tq5:remain" />
        <span class="min-w-0">
          {{ 'component.cet.product.remaining-place' | translate }}
          <b class="amount">{{ remaining() | cetAmount: contextUnit() }}</b>
        </span>
      } @else {
        <app-icon name="tq5:success" />
        <span class="min-w-0 font-semibold">{{
          'component.cet.product.placement.all-placed' | translate
        }}</span>
      }
    </p>
  `,
})
export class CetProductsRemainingAmount {
  readonly transferAmount = input<CetTransferableAmount>();
  readonly totalEntered = input<number>();
  /**
   * Must be the unit in which `totalEntered` is counted, since the two are subtracted without
   * conversion here.
   */
  readonly contextUnit = input.required<ContextUnit>();
  /**
   * A translation key or a text: the template passes it through `translate`.
   */
  readonly warning = input<string>();
  readonly fullWidth = input(false);

  /**
   * `Decimal` keeps the subtraction exact: 1.2 − 1 gives 0.2, where plain numbers give
   * 0.19999999999999996. The test for 0 in `look` depends on it. With no total entered, the whole
   * amount remains.
   */
  protected readonly remaining = computed(() => {
    const maxAmount = CetHelper.getTransferableAmountValue(this.transferAmount(), this.contextUnit());
    return Decimal.sub(maxAmount, this.totalEntered() ?? 0).toNumber();
  });
  /**
   * The warning is tested first, so an entry that leaves exactly 0 but is refused keeps the
   * warning look.
   */
  protected readonly look = computed(() => {
    if (this.warning()) return WARNING;
    return this.remaining() === 0 ? ALL_PLACED : '';
  });
}
