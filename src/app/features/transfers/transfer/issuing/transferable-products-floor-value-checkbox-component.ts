/*
 * Shows a checkbox with a link to more information and copies its state into the facade, as a flag
 * that the option choice page reads to decide whether the floor value page comes next. The local
 * control holds the tick. The link only emits, and the host page does the navigation.
 */
import { Component, inject, output } from '@angular/core';
import { FormControl } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { startWith } from 'rxjs';
import { onEachVisit } from '@core/page/on-each-visit';
import { Checkbox } from '@design-system/inputs/checkbox';
import { Link } from '@design-system/links/link';
import { TransferableProductsFacade } from '../data/transferable-products-facade';

/** Whether the floor value page comes next. */
@Component({
  selector: 'app-transferable-products-floor-value-checkbox-component',
  imports: [Checkbox, Link, TranslatePipe],
  host: { class: 'block pb-1' },
  template: `
    <app-checkbox
      label="component.transferable-products.floor-value.checkbox.label"
      [control]="floorValueControl"
    />
    <p class="tq5-theme-p2 mt-1 ml-9">
      <app-link icon="tq5:link" [inline]="true" (click)="goToFloorValueMoreInfo.emit()">{{
        'component.common.more-info' | translate
      }}</app-link>
    </p>
  `,
})
export class TransferableProductsFloorValueCheckboxComponent {
  readonly goToFloorValueMoreInfo = output();

  protected readonly floorValueControl = new FormControl(false);

  /**
   * valueChanges emits only on later changes, so startWith sends the present value as each visit
   * begins: a box left ticked writes true again without a press. The double negation turns a null
   * control value into false.
   */
  constructor() {
    const facade = inject(TransferableProductsFacade);
    const box = this.floorValueControl;
    // At each visit: the detailed route has a box of its own, which writes the same flag.
    onEachVisit(() => box.valueChanges.pipe(startWith(box.value))).subscribe((isTicked) =>
      facade.updateFloorValueEnabled(!!isTicked),
    );
  }
}
