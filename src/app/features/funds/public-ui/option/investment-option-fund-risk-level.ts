/*
 * Shows a fund's risk level over the highest one, under a caption with a tooltip. The level is
 * checked as the input is set, so a bad one throws instead of being drawn.
 */
import { Component, input } from '@angular/core';
import { HIGHEST_RISK_LEVEL, isRiskLevel } from '../../lines/models/fund-figures';
import { InvestmentOptionFundDetailLabel } from './investment-option-fund-detail-label';

/**
 * Returns a valid level unchanged, which lets it serve as the input's transform.
 */
function requireRiskLevel(level: number): number {
  if (isRiskLevel(level)) return level;
  throw new Error(`Level (${String(level)}) should be in range 1-${HIGHEST_RISK_LEVEL}`);
}

@Component({
  selector: 'app-investment-option-fund-risk-level',
  imports: [InvestmentOptionFundDetailLabel],
  host: { class: 'block' },
  template: `
    <app-investment-option-fund-detail-label
      label="component.fund.level-of-risk"
      tooltip="component.fund.tooltips.level-of-risk"
    />
    <p>
      <b>{{ level() }}</b><span class="soft tq5-theme-p3">/{{ highest }}</span>
    </p>
  `,
})
export class InvestmentOptionFundRiskLevel {
  /** Throws outside the scale: hosts ask `isRiskLevel` first. */
  readonly level = input.required({ transform: requireRiskLevel });

  protected readonly highest = HIGHEST_RISK_LEVEL;
}
