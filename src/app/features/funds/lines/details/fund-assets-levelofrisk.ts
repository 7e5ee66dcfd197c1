/*
 * Draws each level of `RISK_LEVELS` in a row and highlights the one equal to the fund's level.
 * Assistive technology gets the row as a single image, read as the level, a slash and the number
 * of levels.
 */
import { Component, input } from '@angular/core';
import { isNil } from 'es-toolkit';
import { InvestmentOptionFundDetailLabel } from '../../public-ui/option/investment-option-fund-detail-label';
import { RISK_LEVELS } from '../models/fund-figures';

/** The whole risk scale, with the fund's level marked. */
@Component({
  selector: 'app-fund-assets-levelofrisk',
  imports: [InvestmentOptionFundDetailLabel],
  host: { class: 'block empty:hidden' },
  template: `
    @if (!isNil(levelOfRisk())) {
      <app-investment-option-fund-detail-label
        label="component.fund.level-of-risk"
        tooltip="component.fund.tooltips.level-of-risk"
      />
      <p
        class="tq5-theme-p2 flex flex-wrap"
        role="img"
        [attr.aria-label]="levelOfRisk() + '/' + levels.length"
      >
        @for (level of levels; track level) {
          @if (level === levelOfRisk()) {
            <b class="w-5 rounded-full bg-primary-600 text-center text-white">{{ level }}</b>
          } @else {
            <span class="soft w-5 text-center">{{ level }}</span>
          }
        }
      </p>
    }
  `,
})
export class FundAssetsLevelOfRisk {
  /**
   * Null or undefined draws nothing. A level that is not in the list still draws the scale, with
   * none of its levels marked.
   */
  readonly levelOfRisk = input<number | null>();

  protected readonly levels = RISK_LEVELS;
  protected readonly isNil = isNil;
}
