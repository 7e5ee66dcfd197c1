/*
 * Stores the fund line in the funds facade, then moves to the update form if the line already has
 * an alert, and to the create form if it has none or no alert option.
 */
import { inject, Injectable } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { FundAlertRoute } from '@core/navigation/routes/fund-alert-route';
import { FundByFcp, FundFacade } from '@features/funds/public';

/** Opens the alert form for the bell of a fund line. */
@Injectable({ providedIn: 'root' })
export class FundAlertOpener {
  private readonly funds = inject(FundFacade);
  private readonly pages = inject(PageStack);

  /**
   * The line is stored before the move, so that it is already in place when the form's page
   * starts.
   */
  open(line: FundByFcp): void {
    this.funds.setFundDetailByFcp(line);
    void this.pages.forward(
      line.fundAlertOption?.alert ? FundAlertRoute.UPDATE_ALERT : FundAlertRoute.CREATE_ALERT,
    );
  }
}
