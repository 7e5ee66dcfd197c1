import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { GainOrLossClass } from '@design-system/directives/gain-or-loss-class';
import { AmountGainOrLossContextUnitPipe } from '@design-system/formatters/amount-gain-or-loss-context-unit-pipe';

/** A gain or loss with its name, in a `dl` of the class `rows`. Its content, such as a tooltip, follows the name. */
@Component({
  selector: 'div[appGainRow]',
  imports: [AmountGainOrLossContextUnitPipe, GainOrLossClass, TranslatePipe],
  template: `
    <dt>{{ label() | translate }} <ng-content /></dt>
    <dd class="amount" [appGainOrLossClass]="appGainRow()">
      {{ appGainRow() | amountGainOrLossContextUnit }}
    </dd>
  `,
})
export class GainRow {
  readonly appGainRow = input.required<number>();

  protected readonly label = computed(() =>
    this.appGainRow() < 0 ? 'component.common.estimated-loss' : 'component.common.estimated-gain',
  );
}
