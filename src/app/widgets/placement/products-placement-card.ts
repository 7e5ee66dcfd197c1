import { Component, input, output } from '@angular/core';
import { Button } from '@design-system/buttons/button';

/** Leads on from a step in which savings are placed. */
@Component({
  selector: 'app-products-placement-card',
  imports: [Button],
  host: { class: 'block' },
  template: `
    <app-button
      class="w-full"
      label="component.common.i-continue"
      [disabled]="disabled()"
      (click)="continue.emit()"
    />
  `,
})
export class ProductsPlacementCard {
  readonly disabled = input(false);
  readonly continue = output();
}
