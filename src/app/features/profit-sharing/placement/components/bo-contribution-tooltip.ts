/*
 * Wraps the shared tooltip with fixed text keys and emits `opened` on a click, so that a parent
 * can react to it.
 */
import { Component, output } from '@angular/core';
import { Tooltip } from '@design-system/feedback/tooltip';

const TEXT = 'component.transaction.bo.choice.invest-and-receive.employer-contribution-tooltip';

/** Explains the employer's contribution. */
@Component({
  selector: 'app-bo-contribution-tooltip',
  imports: [Tooltip],
  template: `<app-tooltip title="${TEXT}-title" content="${TEXT}" (click)="opened.emit()" />`,
})
export class BoContributionTooltip {
  readonly opened = output();
}
