/*
 * Reaches the offers beside the savings plans and the accounts that an employee holds with other
 * institutions. For those accounts, an aggregator is picked from a list and a token request is
 * posted for it; the accounts and their alerts are then read by separate calls. Account managers
 * and appointment schedulings complete the contacts. No result is kept here, so after a change the
 * caller has to read the lists again.
 */
import { Injectable } from '@angular/core';
import { Observable } from 'rxjs';
import { AppEnvironment } from '../../config/app-environment';
import type { ItemsList } from '../../models/common';
import type {
  AccountAlertItem,
  AccountManagerRecord,
  AdditionalProduct,
  AggregatedAccount,
  AggregatorEntry,
  AppointmentSchedulingRecord,
} from '../../models/distribution';
import { Apis, BaseApiService } from '../base-api-service';

/** Services beside the savings plans, and savings held elsewhere. */
@Injectable({ providedIn: 'root' })
export class DistributionService extends BaseApiService<Apis['distribution']> {
  getConfigApi() {
    return AppEnvironment.config.apis.distribution;
  }

  getAdditionalProducts(employeeId: string): Observable<ItemsList<AdditionalProduct>> {
    return this.get(this.getRouteUrl('additionalProducts', { employeeId }));
  }

  getAdditionalProduct(employeeId: string, additionalProductId: string): Observable<AdditionalProduct> {
    return this.get(this.getRouteUrl('additionalProduct', { employeeId, additionalProductId }));
  }

  /**
   * Uses the same address as `getAdditionalProduct`, but the type admits only the `status`, so the
   * other fields of a product that was read need not be sent back.
   */
  putAdditionalProduct(
    employeeId: string,
    additionalProductId: string,
    product: Pick<AdditionalProduct, 'status'>,
  ): Observable<unknown> {
    return this.put(this.getRouteUrl('additionalProduct', { employeeId, additionalProductId }), product);
  }

  getAggregators(employeeId: string): Observable<ItemsList<AggregatorEntry>> {
    return this.get(this.getRouteUrl('aggregators', { employeeId }));
  }

  /**
   * The body is `unknown`, so the compiler does not check it: its shape is up to the caller, who
   * must match the aggregator chosen.
   */
  postAggregatorsTokens(employeeId: string, aggregatorId: string, request: unknown): Observable<unknown> {
    return this.post(this.getRouteUrl('aggregatorsTokens', { employeeId, aggregatorId }), request);
  }

  getAggregatedAccounts(employeeId: string): Observable<ItemsList<AggregatedAccount>> {
    return this.get(this.getRouteUrl('aggregatedAccounts', { employeeId }));
  }

  /**
   * Expects the id as the list gave it. `A/B` becomes `A%2FB` and stays one segment of the
   * address; an id encoded beforehand would be encoded twice, as `A%252FB`.
   */
  deleteAggregatedAccount(employeeId: string, accountId: string): Observable<unknown> {
    // The id holds a company's name, which may hold a slash.
    return this.remove(
      this.getRouteUrl('aggregatedAccount', { employeeId, accountId: encodeURIComponent(accountId) }),
    );
  }

  getAggregatedAccountsAlerts(employeeId: string): Observable<ItemsList<AccountAlertItem>> {
    return this.get(this.getRouteUrl('aggregatedAccountAlerts', { employeeId }));
  }

  /**
   * Takes no employee's id, unlike the other calls of this class.
   */
  getAccountManagers(): Observable<ItemsList<AccountManagerRecord>> {
    return this.get(this.getRouteUrl('accountManagers'));
  }

  getAppointmentSchedulings(employeeId: string): Observable<ItemsList<AppointmentSchedulingRecord>> {
    return this.get(this.getRouteUrl('appointmentSchedulings', { employeeId }));
  }
}
