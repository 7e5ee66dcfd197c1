/*
 * Stores a fund where needed, then moves to the alert form, in that order because the form page
 * reads the stored fund as it is built.
 */
import { inject, Injectable } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { FundAlertRoute } from '@core/navigation/routes/fund-alert-route';
import type { FundByFcp } from '../../models/fund-by-fcp';
import type { FundAlertOptionVm } from '../models/fund-alert';
import { FundAlertStore } from './fund-alert-store';

/** Opens the alert form of a fund. */
@Injectable({ providedIn: 'root' })
export class FundAlertOpener {
  private readonly store = inject(FundAlertStore);
  private readonly pages = inject(PageStack);

  /** For the bell of a fund line. */
  open(line: FundByFcp): void {
    this.store.handOver({ fundDetailByFcp: line });
    this.openForStoredFund(line.fundAlertOption);
  }

  openForStoredFund(option: FundAlertOptionVm | undefined): void {
    // An `undefined` option, or one without an alert, leads to creation; the page stack's result
    // is not awaited.
    void this.pages.forward(option?.alert ? FundAlertRoute.UPDATE_ALERT : FundAlertRoute.CREATE_ALERT);
  }
}
