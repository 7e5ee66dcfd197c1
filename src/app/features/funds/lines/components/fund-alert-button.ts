/*
 * Draws an icon button whose translated label serves as both tooltip and accessible name, both
 * picked by the action. It declares no output: a press reaches the host only as the native click
 * that bubbles up. The 48px button has a margin of -12px on each side, so it takes up 24px of
 * layout.
 */
import { Component, input } from '@angular/core';
import { MatTooltip } from '@angular/material/tooltip';
import { TranslatePipe } from '@ngx-translate/core';
import { Icon } from '@design-system/text/icon';
import type { InvestmentOptionAlertAction } from '../../models/fund-investment-option';

/**
 * The `Record` type makes compilation fail when an action has no label.
 */
const LABELS: Readonly<Record<InvestmentOptionAlertAction, string>> = {
  CREATE: 'component.tooltip-icon.create',
  UPDATE: 'component.tooltip-icon.update',
  VIEW: 'component.tooltip-icon.reached',
};

/** The bell beside a fund's name. Its touch target reaches into the card's padding. */
@Component({
  selector: 'app-fund-alert-button',
  imports: [Icon, MatTooltip, TranslatePipe],
  host: { class: 'block', style: '--app-icon-limit: 32px' },
  template: `
    @let label = labels[action()] | translate;
    <button
      type="button"
      class="button ghost -m-[12px] flex size-[48px] min-h-0 p-0"
      matTooltipTouchGestures="off"
      [attr.aria-label]="label"
      [matTooltip]="label"
    >
      <app-icon [name]="icon()" />
    </button>
  `,
})
export class FundAlertButton {
  readonly action = input.required<InvestmentOptionAlertAction>();
  readonly icon = input.required<string>();

  protected readonly labels = LABELS;
}
