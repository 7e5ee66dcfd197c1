/*
 * Shows one outside product as a compact card, with its label, an arrow and its figures. It keeps
 * no state and handles no click itself: the card is only styled as interactive, so navigation
 * belongs to whatever surrounds it.
 */
import { Component, input } from '@angular/core';
import { Card } from '@design-system/cards/card';
import { Icon } from '@design-system/text/icon';
import type { AggregatedProductInvestments } from '@features/savings/public';
import { OutsideProductFigures } from './outside-product-figures';

@Component({
  selector: 'app-product-summary-card-component',
  imports: [Card, Icon, OutsideProductFigures],
  host: { class: 'block' },
  template: `
    <app-card class="h-full" shadow="line" [interactive]="true"
      ><div class="card-text">
        <p class="brand flex items-center justify-between gap-2 font-bold">
          {{ productInvestments().label }} <app-icon class="flex-none" name="keyboard_arrow_right" />
        </p>
        <div class="divider"></div>
        <app-outside-product-figures [amounts]="productInvestments().amounts" /></div
    ></app-card>
  `,
})
export class ProductSummaryCardComponent {
  /**
   * The label and amounts are read straight from this input, so a new object refreshes both.
   */
  readonly productInvestments = input.required<AggregatedProductInvestments>();
}
