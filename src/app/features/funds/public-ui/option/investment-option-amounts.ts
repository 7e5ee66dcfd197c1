import { Component, computed, input } from '@angular/core';
import { ContextUnit } from '@core/models/context-unit';
import { FundFigures } from '../../lines/components/fund-figures';

const CENT = 0.01;

/** The holding of an option card, with its estimated gain or loss from one cent. */
@Component({
  selector: 'app-investment-option-amounts',
  imports: [FundFigures],
  host: { class: 'block' },
  template:
    '<app-fund-figures [label]="amountLabel()" [amount]="amount()" [unit]="unit()" [gainOrLoss]="gain()" />',
})
export class InvestmentOptionAmounts {
  readonly amount = input<number | null>();
  readonly amountLabel = input('component.fund.saving');
  /** In euros, whatever the unit. */
  readonly gainOrLosses = input<number | null>();
  readonly unit = input<ContextUnit>(ContextUnit.EUR);

  protected readonly gain = computed(() => {
    const gain = this.gainOrLosses() ?? 0;
    return Math.abs(gain) >= CENT ? gain : null;
  });
}
