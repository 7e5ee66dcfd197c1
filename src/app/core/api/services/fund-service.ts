/*
 * Reads a fund's sheet and its past unit values, the latter either as objects or as CSV text. Both
 * forms of the history come from one route, and the `accept` header tells them apart.
 */
import { Injectable } from '@angular/core';
import { EMPTY, expand, map, Observable, reduce } from 'rxjs';
import { AppEnvironment } from '../../config/app-environment';
import type { DateInput } from '../../helpers/date-helper';
import type { FundHistoryPage, FundRecord } from '../../models/fund';
import type { UnitValue } from '../../models/saving';
import { Apis, BaseApiService } from '../base-api-service';

@Injectable({ providedIn: 'root' })
export class FundService extends BaseApiService<Apis['fund']> {
  getConfigApi() {
    return AppEnvironment.config.apis.fund;
  }

  /** With the named parts of its sheet, such as "DOCUMENTATION". */
  getFund(fundId: string | number, ...embedded: string[]): Observable<FundRecord> {
    return this.get(this.getRouteUrl('fund', { fundId }), { embedded });
  }

  /** The full history of unit values. */
  getFundHistory(fundId: string | number): Observable<UnitValue[]> {
    const read = (page: number): Observable<FundHistoryPage & { page: number }> => {
      const url = this.getRouteUrl('fundHistory', { fundId });
      // The number asked for is written over the answer, because the step below needs it to work
      // out the next page.
      return this.get<FundHistoryPage>(url, { page }, { accept: 'application/json' }).pipe(
        map((answer) => ({ ...answer, page })),
      );
    };
    // Pages are read one after another from page 0, and a single array comes out after the last.
    // An error on one page therefore gives no partial history.
    return read(0).pipe(
      expand(({ last, totalPages, content = [], page }) => {
        // Also stops at an empty page, in case no page is marked as the last.
        const isOver = last || totalPages === 0 || (content.length === 0 && page >= totalPages);
        // With `totalPages` at 3 and no page marked as last, pages 0 to 2 are read and an empty
        // page 3 ends the walk.
        return isOver ? EMPTY : read(page + 1);
      }),
      reduce((values: UnitValue[], { content = [] }) => [...values, ...content], []),
    );
  }

  getFundHistoryCsv(fundId: string | number, start?: DateInput, end?: DateInput): Observable<string> {
    const url = this.getRouteUrl('fundHistory', { fundId });
    const query = {
      fromDate: BaseApiService.getApiDateParam(start),
      toDate: BaseApiService.getApiDateParam(end),
    };
    return this.getText(url, query, { accept: 'text/csv' });
  }
}
