/*
 * Frames the project form with a title, a subtitle and button labels for the advised product. The
 * form gets the product's id and code, and of its events this component passes on only the step
 * back.
 */
import { Component, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { BoPlaceUtils } from '../../builders/bo-place-utils';
import { injectAdvisedProduct } from '../data/advised-product';
import { ProjectFormComponent } from './project-form-component';

/**
 * Inserted into the template string when the class is defined, so the button labels are fixed keys
 * and need no binding.
 */
const TEXTS = 'component.transaction.bo.profit-sharing.advice-project';

@Component({
  selector: 'app-bo-advice-project-component',
  imports: [ProjectFormComponent, TranslatePipe],
  template: `
    <h2 class="tq5-component-heading my-2">{{ '${TEXTS}.title' | translate: { productCode } }}</h2>
    <p class="soft">{{ '${TEXTS}.subtitle' | translate: { productCode } }}</p>
    <app-project-form-component
      class="mt-5"
      backButtonLabel="${TEXTS}.back-button-label"
      submitButtonLabel="${TEXTS}.submit-button-label"
      [currentProductForProject]="{ id: product.id, code: product.productCode ?? '' }"
      (backFromForm)="backFromForm.emit()"
    />
  `,
})
export class BoAdviceProjectComponent {
  readonly backFromForm = output();

  /**
   * Has to stand before productCode, since field initializers run from top to bottom.
   */
  protected readonly product = injectAdvisedProduct().product;
  /**
   * Used in the title and subtitle only. The form receives the product's own productCode, or an
   * empty string when there is none.
   */
  protected readonly productCode = BoPlaceUtils.getDisplayableProductCode(this.product);
}
