import { Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { EventBus } from '@core/events/event-bus';
import { FundAlertHelper } from '../builders/fund-alert-helper';
import { FundAlertFacade } from '../data/fund-alert-facade';

/** Draws nothing: stores the fund that the sheet announces, for the alert form and the delete overlay. */
@Component({ selector: 'app-page-fund-alert-fab-menu', template: '' })
export class PageFundAlertFabMenu {
  constructor() {
    const facade = inject(FundAlertFacade);
    inject(EventBus)
      .of(FundAlertHelper.ALERT_FAB_BUTTON)
      .pipe(takeUntilDestroyed())
      .subscribe((fund) => facade.createOrUpdateFromFabButton(fund));
  }
}
