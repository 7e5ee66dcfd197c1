/*
 * Turns the figures it is given into up to three rows, percentage, amount and gain, with an
 * optional note below them. It decides by presence and not by size, so a percentage or gain of 0
 * still has a row, and hosts that want none must pass null. With no rows the list is hidden by its
 * `empty:hidden` class.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ContextUnit } from '@core/models/context-unit';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { GainRow } from '@widgets/savings/gain-row';

/** The rows of amounts under a fund's name. A row without its input is left out. */
@Component({
  selector: 'app-fund-figures',
  imports: [ContextUnitPipe, GainRow, TranslatePipe],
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
        <div [appGainRow]="gain"></div>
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
  /**
   * Drawn only when `label` is set; hosts drop the label to hide the amount.
   */
  readonly amount = input<number | null>();
  readonly unit = input<ContextUnit>();
  /** In euros, whatever the unit. */
  readonly gainOrLoss = input<number | null>();
  /**
   * Independent of the rows: the note can stand alone.
   */
  readonly noSimpleInterest = input<boolean | undefined>(false);

  protected readonly percentUnit = ContextUnit.PERCENT;
}
