/*
 * Offers the choice between going on alone and taking advice for the advised product. It gives the
 * shared choice component its texts and product code and passes both answers to the host, the
 * advice one with the investor profile state.
 */
import { Component, output } from '@angular/core';
import type { InvestorProfileState } from '@core/models/choice-values';
import { FreeOrAdviceComponent } from '@features/advice/public-ui/free-or-advice-component';
import { BoPlaceUtils } from '../../builders/bo-place-utils';
import { injectAdvisedProduct } from '../data/advised-product';

@Component({
  selector: 'app-bo-advice-choice-component',
  imports: [FreeOrAdviceComponent],
  template: `
    <app-free-or-advice-component
      texts="component.transaction.bo.profit-sharing.free-or-advice"
      [productCode]="productCode"
      (soloChoice)="soloChoice.emit()"
      (adviceChoice)="adviceChoice.emit($event)"
    />
  `,
})
export class BoAdviceChoiceComponent {
  readonly soloChoice = output();
  readonly adviceChoice = output<InvestorProfileState>();

  /**
   * Worked out once, when the component is created.
   */
  protected readonly productCode = BoPlaceUtils.getDisplayableProductCode(injectAdvisedProduct().product);
}
