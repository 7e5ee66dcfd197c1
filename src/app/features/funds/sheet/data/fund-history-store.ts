/*
 * Gives access to the unit values of funds, as a list or as CSV text. A list request first looks
 * in the shared state, which is keyed by fund id, and reaches the service only when nothing usable
 * is held there.
 */
import { inject, Injectable } from '@angular/core';
import { FundService } from '@core/api/services/fund-service';
import type { UnitValue } from '@core/models/saving';
import { ObservableStore } from '@core/store/observable-store';
import type { DateRange } from '@widgets/dates/date-range';
import { defer, Observable, of, tap } from 'rxjs';

export interface FundHistoryState {
  fundHistories: ReadonlyMap<number, readonly UnitValue[]>;
}

/** Caches the unit values of funds for the whole run. An empty history is asked for again. */
@Injectable({ providedIn: 'root' })
export class FundHistoryStore extends ObservableStore<FundHistoryState> {
  private readonly fundService = inject(FundService);

  constructor() {
    super({ fundHistories: new Map() });
  }

  getFundHistory(fundId: number): Observable<readonly UnitValue[]> {
    // The lookup happens on subscription, not on the call, so an observable subscribed to late
    // still benefits from histories stored meanwhile.
    return defer(() => {
      const cached = this.state.fundHistories.get(fundId);
      if (cached?.length) return of(cached);
      // A failed request stores nothing. An answer goes into a copy of the map as it stands on
      // arrival, which keeps histories stored in between.
      return this.fundService
        .getFundHistory(fundId)
        .pipe(
          tap((history) =>
            this.patchState({ fundHistories: new Map(this.state.fundHistories).set(fundId, history) }),
          ),
        );
    });
  }

  /** Not cached. */
  getFundHistoryCsv(fundId: number, { startDate, endDate }: DateRange): Observable<string> {
    return this.fundService.getFundHistoryCsv(fundId, startDate, endDate);
  }
}
