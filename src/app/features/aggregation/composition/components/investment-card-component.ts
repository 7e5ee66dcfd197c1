/*
 * Shows one card with a title and either an amount in euros or a number of units. The unit input
 * decides which: with EUR the card formats total and may add a gain row, with another unit it
 * formats shares and leaves the gain out. A gain of null becomes undefined on its way in, so the
 * template needs a single test for absence and a gain of 0 still gets its row.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ContextUnit } from '@core/models/context-unit';
import { Card } from '@design-system/cards/card';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { GainRow } from '@widgets/savings/gain-row';

/** What is held in one fund, in euros or in units. */
@Component({
  selector: 'app-investment-card-component',
  imports: [Card, ContextUnitPipe, GainRow, TranslatePipe],
  host: { class: 'block', '[attr.title]': 'null' },
  template: `
    @let gain = gainsOrLosses();
    <app-card class="h-full" shadow="line"
      ><div class="card-text">
        <h3 class="caps mb-1 text-sm font-bold">{{ title() | translate }}</h3>
        <dl class="rows">
          <div>
            <dt>{{ 'component.common.saving-on-fund' | translate }}</dt>
            <dd class="amount">{{ (isInEuros() ? total() : shares()) | contextUnit: unit() : '–' }}</dd>
          </div>
          @if (isInEuros() && gain !== undefined) {
            <div [appGainRow]="gain"></div>
          }
        </dl></div
    ></app-card>
  `,
})
export class InvestmentCardComponent {
  readonly title = input.required<string>();
  readonly total = input<number | null>();
  /** 0 is one too. */
  readonly gainsOrLosses = input(undefined, { transform: (gain?: number | null) => gain ?? undefined });
  readonly shares = input<number | null>();
  /**
   * EUR is the default, so a parent that passes only shares must set another unit too, or the card
   * looks at total instead.
   */
  readonly unit = input<ContextUnit>(ContextUnit.EUR);

  protected readonly isInEuros = computed(() => this.unit() === ContextUnit.EUR);
}
