/*
 * Shows the contribution rate of one compartment in a tooltip, and renders nothing for a
 * compartment without taxation. Whether incomeTax is truthy decides the wording alone; the rate is
 * contributionsRate in both cases.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Tooltip } from '@design-system/feedback/tooltip';
import { ContextNumberPipe } from '@design-system/formatters/context-number-pipe';
import type { RedeemableSavingCompartment } from '../../models/redeemable-savings';

@Component({
  selector: 'app-redemption-taxation-tooltip-component',
  imports: [ContextNumberPipe, Tooltip, TranslatePipe],
  template: `
    @if (taxation(); as taxation) {
      @let key =
        taxation.incomeTax
          ? 'component.redemption.taxation.tooltip.pfu-contribution'
          : 'component.redemption.taxation.tooltip.social-contribution';
      <app-tooltip
        [content]="key | translate: { contributionRate: taxation.contributionsRate | contextNumber: '1.0-2' }"
      />
    }
  `,
})
export class RedemptionTaxationTooltipComponent {
  readonly compartment = input.required<RedeemableSavingCompartment>();

  /**
   * Recomputed when the parent passes another compartment, so the tooltip's text follows the
   * input.
   */
  protected readonly taxation = computed(() => this.compartment().taxation);
}
