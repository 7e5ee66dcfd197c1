/*
 * Hands the entered total and the amount to place to the shared progress widget, and draws nothing
 * until both a unit and an amount are there.
 */
import { Component, computed, input } from '@angular/core';
import { ProductsGlobalAmount } from '@widgets/placement/products-global-amount';
import { BoPlaceUtils } from '../../builders/bo-place-utils';
import type { BoAmount, BoUnit } from '../../models/bo-reply';

/** What is left of the invested part; nothing while that part is unknown in this unit. */
@Component({
  selector: 'app-bo-place-gauge',
  imports: [ProductsGlobalAmount],
  template: `
    @let unit = selectedUnit();
    @let amount = maximum();
    @if (unit && amount) {
      <app-products-global-amount
        label="component.transaction.common.money-to-place"
        [current]="totalEntered()"
        [maximum]="amount"
        [selectedUnit]="unit"
        [mustPlaceAll]="true"
        [fullWidth]="true"
      />
    }
  `,
})
export class BoPlaceGauge {
  readonly totalEntered = input.required<number>();
  readonly boAmount = input<BoAmount>();
  readonly selectedUnit = input<BoUnit | null>();

  /**
   * Depends on the unit as well as on the amounts, so switching units changes the maximum. The
   * template tests it for truth: a maximum of 0 hides the gauge just as undefined does.
   */
  protected readonly maximum = computed(() =>
    BoPlaceUtils.getAmountToPlace(this.boAmount(), this.selectedUnit()),
  );
}
