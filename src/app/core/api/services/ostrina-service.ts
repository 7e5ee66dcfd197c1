/*
 * Reads two things about a share offer: the employee's latest subscription and a file of the
 * operation. Both are addressed by the operation id, but only the subscription needs the employee
 * id.
 */
import { Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import { AppEnvironment } from '../../config/app-environment';
import { Apis, BaseApiService } from '../base-api-service';

/** The outside service that runs the company's share offers. */
@Injectable({ providedIn: 'root' })
export class OstrinaService extends BaseApiService<Apis['ostrina']> {
  getConfigApi() {
    return AppEnvironment.config.apis.ostrina;
  }

  getLatestSubscription(
    employeeId: string,
    operationId: string,
  ): Observable<{ totalAmount?: number } | null> {
    // Both the answer and its `totalAmount` may be missing, so callers have to check the two
    // before they use the amount.
    return this.get(this.getRouteUrl('subscription', { employeeId, operationId }));
  }

  getOstrinaFileUrl(fileName: string, operationId: string): Observable<string | null> {
    const url = this.getRouteUrl('operationFile', { operationId, fileName });
    // Adds an `accept` header to ask for the file as a PDF.
    return this.getAPIFileURL(url, this.getHttpOptionsWithExtraHeaders({ accept: 'application/pdf' }));
  }
}
