import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ContextUnit } from '@core/models/context-unit';
import { GainOrLossClass } from '@design-system/directives/gain-or-loss-class';
import { AmountGainOrLossContextUnitPipe } from '@design-system/formatters/amount-gain-or-loss-context-unit-pipe';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';

/** The rows of amounts under a fund's name. A row without its input is left out. */
@Component({
  selector: 'app-fund-figures',
  imports: [AmountGainOrLossContextUnitPipe, ContextUnitPipe, GainOrLossClass, TranslatePipe],
  host: { class: 'block' },
  template: `
    @let share = percent() ?? null;
    @let gain = gainOrLoss() ?? null;
    <dl class="rows empty:hidden">
      @if (share !== null) {
        <div>
          <dt>{{ 'component.fund.percent' | translate }}</dt>
          <dd class="amount">{{ share | contextUnit: percentUnit }}</dd>
        </div>
      }
      @if (label(); as label) {
        <div>
          <dt>{{ label | translate }}</dt>
          <dd class="amount text-lg">{{ amount() | contextUnit: unit() }}</dd>
        </div>
      }
      @if (gain !== null) {
        <div>
          <dt>
            {{
              (gain < 0 ? 'component.common.estimated-loss' : 'component.common.estimated-gain') | translate
            }}
          </dt>
          <dd class="amount" [appGainOrLossClass]="gain">{{ gain | amountGainOrLossContextUnit }}</dd>
        </div>
      }
    </dl>
    @if (noSimpleInterest()) {
      <p class="soft tq5-theme-p2 mt-1">{{ 'component.fund.no-simple-interest' | translate }}</p>
    }
  `,
})
export class FundFigures {
  readonly percent = input<number | null>();
  /** Names the amount. */
  readonly label = input<string>();
  readonly amount = input<number | null>();
  readonly unit = input<ContextUnit>();
  /** In euros, whatever the unit. */
  readonly gainOrLoss = input<number | null>();
  readonly noSimpleInterest = input<boolean | undefined>(false);

  protected readonly percentUnit = ContextUnit.PERCENT;
}
