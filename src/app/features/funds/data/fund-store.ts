/*
 * Serves fund records from memory, and asks the API only for those it does not hold yet. A valid
 * answer is added to the state on its way to the subscriber, so later calls find it there.
 */
import { inject, Injectable } from '@angular/core';
import { defer, Observable, of, tap } from 'rxjs';
import { FundService } from '@core/api/services/fund-service';
import type { FundRecord } from '@core/models/fund';
import { valueSet } from '@core/models/value-set';
import { ObservableStore } from '@core/store/observable-store';

export const FundEmbeddedResource = valueSet('DOCUMENTATION');

export interface FundState {
  funds: readonly FundRecord[];
}

/** Caches fund records, with their documents, for the whole run. */
@Injectable({ providedIn: 'root' })
export class FundStore extends ObservableStore<FundState> {
  private readonly fundService = inject(FundService);

  constructor() {
    super({ funds: [] });
  }

  getFund(fundId: number): Observable<FundRecord> {
    // The cache is searched at subscription, not at the call, so an observable kept for later
    // still sees funds stored in the meantime.
    return defer(() => {
      const cached = this.state.funds.find(({ id }) => id === fundId);
      if (cached) return of(cached);
      return this.fundService.getFund(fundId, FundEmbeddedResource.DOCUMENTATION).pipe(
        tap((fund) => {
          // The cast admits an empty answer that the type rules out. Throwing before `patchState`
          // keeps it out of the cache, so the next call asks again.
          if (!(fund as FundRecord | null)?.id)
            throw new Error(`The answer for fund ${fundId} holds no fund`);
          this.patchState({ funds: [...this.state.funds, fund] });
        }),
      );
    });
  }
}
