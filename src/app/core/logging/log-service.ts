/*
 * Builds the addresses and options for three kinds of log and posts them through the base API
 * service. Navigation and action logs go to a route of the employee and carry an extra request
 * type header; application logs have neither and depend on a configuration switch.
 */
import { Injectable } from '@angular/core';
import { EMPTY, Observable } from 'rxjs';
import type { NavigationLog } from '../analytics/trace';
import { Apis, BaseApiService } from '../api/base-api-service';
import { AppEnvironment } from '../config/app-environment';
import { EnvironmentHelper } from '../helpers/environment-helper';
import type { ApplicationLog } from './log-factory';

/** Posts the app's logs to the keeper. */
@Injectable({ providedIn: 'root' })
export class LogService extends BaseApiService<Apis['log']> {
  getConfigApi(): Apis['log'] {
    return AppEnvironment.config.apis.log;
  }

  postNavigationLog(employeeId: string, log: NavigationLog): Observable<unknown> {
    return this.postForEmployee(this.getRouteUrl('navigationLogs', { employeeId }), log);
  }

  postActionLog(employeeId: string, log: object): Observable<unknown> {
    return this.postForEmployee(this.getRouteUrl('actionLogs', { employeeId }), log);
  }

  /** Sends nothing while the configuration keeps the logging of errors off. */
  postApplicationLog(log: ApplicationLog): Observable<unknown> {
    // `EMPTY` completes at once without a value, so subscribers see a completion but no `next`.
    if (!EnvironmentHelper.isErrorsLoggingEnabled()) return EMPTY;
    return this.post(this.getRouteUrl('applicationLogs'), log);
  }

  private postForEmployee(url: string, log: object): Observable<unknown> {
    // The header's name comes from the configuration, hence the computed key below; only its value
    // is fixed here.
    const { requestType } = AppEnvironment.config.headers;
    return this.post(url, log, this.getHttpOptionsWithExtraHeaders({ [requestType]: 'API_LOG' }));
  }
}
