/*
 * Stacks the name block above the figures, with no link or alert icon. An `amountLabel` brings the
 * figures whatever the amount is; without one they need an amount or a percentage above 0.
 */
import { Component, computed, input } from '@angular/core';
import { FundFigures } from './fund-figures';
import { FundHeaderBase } from './fund-header-base';
import { FundName } from './fund-name';

/**
 * In the labelled branch `hideAmount` withholds the label, which removes the amount row, and
 * `noSimpleInterest` replaces the gain with its note. The other branch ignores both inputs.
 */
@Component({
  selector: 'app-grid-assets-header',
  imports: [FundFigures, FundName],
  host: { class: 'grid gap-1.5' },
  template: `
    <app-fund-name
      [name]="title()"
      [subTitle]="subTitle()"
      [detailLabel]="detailLabel()"
      [isHorsPE]="isHorsPE()"
    />
    @if (amountLabel(); as label) {
      <app-fund-figures
        [label]="hideAmount() ? undefined : label"
        [amount]="amount()"
        [unit]="amountUnit()"
        [noSimpleInterest]="noSimpleInterest()"
        [gainOrLoss]="noSimpleInterest() ? null : gain()"
      />
    } @else if (hasAmount(amount())) {
      <app-fund-figures
        label="component.fund.saving"
        [percent]="percent()"
        [amount]="amount()"
        [unit]="amountUnit()"
        [gainOrLoss]="gain()"
      />
    }
  `,
})
export class GridAssetsHeader extends FundHeaderBase {
  /** Counts only with an `amountLabel`. */
  readonly hideAmount = input(false);

  /** Unlike on the other lines, an absent gain shows as 0. */
  protected readonly gain = computed(() => (this.showsGain() ? (this.gainOrLoss() ?? 0) : null));
}
