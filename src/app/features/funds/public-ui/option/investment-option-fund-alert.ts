/*
 * Wraps the shared fund alert button for an option card. The required action is handed on to the
 * button and also picks its icon from a fixed table.
 */
import { Component, input } from '@angular/core';
import { FundAlertButton } from '../../lines/components/fund-alert-button';
import type { InvestmentOptionAlertAction } from '../../models/fund-investment-option';

/**
 * A full record, so an action added to the type doesn't compile until it has an icon here.
 */
const ICONS: Readonly<Record<InvestmentOptionAlertAction, string>> = {
  CREATE: 'add_alert',
  UPDATE: 'edit_notifications',
  VIEW: 'notification_important',
};

/** The alert button of an option card. Hosts listen to its click. */
@Component({
  selector: 'app-investment-option-fund-alert',
  imports: [FundAlertButton],
  host: { class: 'block flex-none' },
  template: '<app-fund-alert-button [action]="action()" [icon]="icons[action()]" />',
})
export class InvestmentOptionFundAlert {
  readonly action = input.required<InvestmentOptionAlertAction>();

  protected readonly icons = ICONS;
}
