/*
 * Reads from the API how an employer adds to an employee's payments. Two calls build their address
 * from a named route and the employee id, while the third takes an address that an earlier answer
 * carried, so a notice can be fetched only once a reference to it is at hand. The service keeps no
 * state of its own.
 */
import { Injectable } from '@angular/core';
import { Observable } from 'rxjs';
import { AppEnvironment } from '../../config/app-environment';
import type { ItemsList } from '../../models/common';
import type {
  ContributionNotice,
  EmployerContributionOrigin,
  ProductFamilyRule,
} from '../../models/employer-contribution';
import type { TransactionNature } from '../../models/transaction-values';
import { Apis, BaseApiService } from '../base-api-service';

/** What the employer adds to the employee's payments this year, and by which rules. */
@Injectable({ providedIn: 'root' })
export class EmployerContributionService extends BaseApiService<Apis['employerContribution']> {
  getConfigApi() {
    return AppEnvironment.config.apis.employerContribution;
  }

  getEmployerContributionOrigins(
    employeeId: string,
    origins: readonly TransactionNature[] = [],
  ): Observable<ItemsList<EmployerContributionOrigin>> {
    const url = this.getRouteUrl('employerContributionOrigins', { employeeId });
    // The origins travel as one comma-separated parameter, so two of them give `a,b`. An empty
    // list sends no `origins` parameter at all.
    return this.get(url, origins.length ? { origins: origins.join(',') } : {});
  }

  getEmployerContributionProductFamilyRules(employeeId: string): Observable<ItemsList<ProductFamilyRule>> {
    return this.get(this.getRouteUrl('employerContributionProductFamilyRules', { employeeId }));
  }

  /** `address` is the self link of a notice reference. */
  getNotice(address: string): Observable<ContributionNotice> {
    return this.get(address);
  }
}
