/*
 * Lists, creates, changes and deletes an employee's fund alerts, and lists the options for them.
 * The addresses all start from the employee id, and the service holds no copy of the alerts, so a
 * caller that shows the list has to read it again after a write.
 */
import { Injectable } from '@angular/core';
import { Observable } from 'rxjs';
import { AppEnvironment } from '../../config/app-environment';
import type { ItemsList } from '../../models/common';
import type { FundAlertPostRequest, FundAlertPutRequest } from '../../models/demands';
import type { FundAlert, FundAlertOption } from '../../models/fund';
import { Apis, BaseApiService } from '../base-api-service';

/** Tells the employee when a fund passes a value of their choice. */
@Injectable({ providedIn: 'root' })
export class FundAlertService extends BaseApiService<Apis['alert']> {
  getConfigApi() {
    return AppEnvironment.config.apis.alert;
  }

  getFundAlerts(employeeId: string): Observable<ItemsList<FundAlert>> {
    return this.getList(this.getRouteUrl('fundAlerts', { employeeId }));
  }

  getFundAlertOptions(employeeId: string): Observable<ItemsList<FundAlertOption>> {
    return this.getList(this.getRouteUrl('fundAlertOptions', { employeeId }));
  }

  /**
   * Posts to the same address that the list is read from. The answer is typed as unknown, so
   * callers can't count on an id in it.
   */
  postFundAlert(employeeId: string, alert: FundAlertPostRequest): Observable<unknown> {
    return this.post(this.getRouteUrl('fundAlerts', { employeeId }), alert);
  }

  putFundAlert(employeeId: string, alertId: number, alert: FundAlertPutRequest): Observable<unknown> {
    // One alert lives under the list's address: alert 12 ends in `/12`.
    return this.put(`${this.getRouteUrl('fundAlerts', { employeeId })}/${alertId}`, alert);
  }

  deleteFundAlert(employeeId: string, alertId: number): Observable<unknown> {
    return this.remove(`${this.getRouteUrl('fundAlerts', { employeeId })}/${alertId}`);
  }
}
