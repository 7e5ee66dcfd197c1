import { Component, input } from '@angular/core';
import type { OptionsByDetails } from './options-by-details';
import { TransferableProductsIssuingFundMobileCardComponent } from './transferable-products-issuing-fund-mobile-card-component';

/** The parts of one group, in euros. A gain belongs to the whole option, so none is shown. */
@Component({
  selector: 'app-transferable-products-options-by-details-component',
  imports: [TransferableProductsIssuingFundMobileCardComponent],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    @for (option of optionsByDetails().options; track option.selectionId) {
      <app-transferable-products-issuing-fund-mobile-card-component [option]="option" [viewAll]="false" />
    }
  `,
})
export class TransferableProductsOptionsByDetailsComponent {
  readonly optionsByDetails = input.required<OptionsByDetails>();
}
