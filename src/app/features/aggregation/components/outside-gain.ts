/*
 * Shows an amount with gain or loss styling, or a translated "unknown" text when there is no
 * usable figure.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { GainOrLossClass } from '@design-system/directives/gain-or-loss-class';
import { AmountGainOrLossContextUnitPipe } from '@design-system/formatters/amount-gain-or-loss-context-unit-pipe';

/** A gain or loss. The provider reports 0 for one that it does not know. */
@Component({
  selector: 'app-outside-gain',
  imports: [AmountGainOrLossContextUnitPipe, GainOrLossClass, TranslatePipe],
  template: `
    @if (gain(); as gain) {
      <b class="amount font-semibold" [appGainOrLossClass]="gain">{{ gain | amountGainOrLossContextUnit }}</b>
    } @else {
      <b class="font-semibold">{{ 'component.aggregator.unknown-gains-or-losses' | translate }}</b>
    }
  `,
})
export class OutsideGain {
  /**
   * Null, undefined and 0 all fail the template's truth test and lead to the unknown text. A
   * negative figure passes it, so -2 is shown as an amount.
   */
  readonly gain = input.required<number | null | undefined>();
}
