import { Component, input, linkedSignal } from '@angular/core';
import type { FundAlertOptionVm } from '../alerts/models/fund-alert';
import { FundAlertButton } from '../lines/components/fund-alert-button';
import { alertActionOf, InvestmentOptionAlertAction } from '../models/fund-investment-option';

const ICONS: Readonly<Record<InvestmentOptionAlertAction, string>> = {
  CREATE: 'tq5:alertCreate',
  UPDATE: 'tq5:alertUpdate',
  VIEW: 'tq5:alertReached',
};

/** The state of the employee's alert on a fund, as a button. Hosts listen to its click. */
@Component({
  selector: 'app-fund-alert-icon',
  imports: [FundAlertButton],
  host: { class: 'block flex-none empty:hidden' },
  template: `
    @if (action(); as action) {
      <app-fund-alert-button [action]="action" [icon]="icons[action]" />
    }
  `,
})
export class FundAlertIcon {
  readonly alertOption = input<FundAlertOptionVm | null>();

  protected readonly icons = ICONS;
  /** An option that has no icon of its own keeps the previous one. */
  protected readonly action = linkedSignal<
    InvestmentOptionAlertAction | null,
    InvestmentOptionAlertAction | null
  >({
    source: () => alertActionOf(this.alertOption()),
    computation: (action, previous) => action ?? previous?.value ?? null,
  });
}
