/*
 * Passes the transfer figures held by the facade on to the amount widget, in the unit now
 * selected. Until a unit is selected nothing is drawn. The current amount is the `entered` input
 * when the parent gives one, even if it is 0, and otherwise the stored total; the maximum comes
 * from the stored total to place.
 */
import { Component, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ProductsGlobalAmount } from '@widgets/placement/products-global-amount';
import { TransferableProductsFacade } from '../../data/transferable-products-facade';

/** What can still be taken from the issuing option. */
@Component({
  selector: 'app-transfer-gauge',
  imports: [ProductsGlobalAmount],
  host: { class: 'block' },
  template: `
    @if (unit(); as selected) {
      <app-products-global-amount
        [label]="label()"
        [labelArgs]="labelArgs()"
        [current]="entered() ?? totalEntered()"
        [maximum]="totalToPlace()"
        [conversionMaximum]="totalToPlaceConverted()"
        [selectedUnit]="selected.unit"
        [customWarning]="warning()"
        [showMaximum]="showMaximum()"
        [fullWidth]="true"
      />
    }
  `,
})
export class TransferGauge {
  readonly label = input.required<string>();
  readonly labelArgs = input<Record<string, unknown>>();
  /** In place of the stored total, while a form is being filled. */
  readonly entered = input<number>();
  readonly warning = input<string>();
  readonly showMaximum = input(false);

  private readonly facade = inject(TransferableProductsFacade);
  protected readonly unit = toSignal(this.facade.selectedUnit$);
  /**
   * `requireSync` throws at creation if the source has no value at once, so the total is defined
   * from the first drawing on.
   */
  protected readonly totalEntered = toSignal(this.facade.totalEntered$, { requireSync: true });
  protected readonly totalToPlace = toSignal(this.facade.totalToPlace$, { requireSync: true });
  protected readonly totalToPlaceConverted = toSignal(this.facade.totalToPlaceConverted$);
}
