/*
 * Adapts one fund line to the shareholding card, filling in units and unit value where the line
 * has none. The computed value feeds the card directly, and without a line nothing is drawn.
 */
import { Component, computed, input } from '@angular/core';
import { ContextUnit } from '@core/models/context-unit';
import type { FundByFcp } from '@features/funds/public';
import { ShareholdingCardComponent } from '../../components/shareholding-card-component';

/** Shares that the employee holds directly. They have a date until they are the employee’s own. */
@Component({
  selector: 'app-aggregated-shareholding-assets-composition',
  imports: [ShareholdingCardComponent],
  host: { class: 'block' },
  template: `
    @if (shares(); as shares) {
      <app-shareholding-card-component
        class="h-full"
        [shareholding]="shares"
        [currencyUnit]="currencyUnit()"
      />
    }
  `,
})
export class AggregatedShareholdingAssetsComposition {
  readonly investment = input<FundByFcp>();
  readonly currencyUnit = input<ContextUnit>(ContextUnit.EUR);

  /**
   * An amount of 10 without a share count reads as 1 unit at 0, total 10. The default of -1 marks
   * an absent count, so a real count of 0 stays 0. The date is passed on only while the line is
   * blocked; a date on an unblocked line is left out.
   */
  protected readonly shares = computed(() => {
    const line = this.investment();
    if (!line) return undefined;
    const { shares = -1, valuePart, amount, isBlocked, availabilityDate } = line;
    return {
      totalUnits: shares < 0 ? 1 : shares,
      unitAmount: valuePart ? valuePart.amount : 0,
      totalAmount: amount,
      availabilityDate: (isBlocked && availabilityDate) || undefined,
    };
  });
}
