/*
 * Loads allocations and options for the donation pages and keeps the raw records in observable
 * state. Allocations are requested once per employee and also feed the worked example; options are
 * requested again on each call. Failures become empty lists, so subscribers get a value and not an
 * error.
 */
import { inject, Injectable } from '@angular/core';
import { catchError, map, Observable, of, tap } from 'rxjs';
import { reportBugs } from '@core/api/report-bugs';
import { ProfitSharingService } from '@core/api/services/profit-sharing-service';
import { TransactionService } from '@core/api/services/transaction-service';
import type { ItemsList } from '@core/models/common';
import type { ProfitSharing, ProfitSharingOption } from '@core/models/profit-sharing';
import { ObservableStore } from '@core/store/observable-store';
import { BoDonationExampleTabViewmodel } from '../builders/bo-donation-example-tab-viewmodel';
import type { BoDonationExample } from '../models/bo-donation-example';

interface TransactionState {
  /**
   * Null means not loaded yet, while an empty list is an answer or a failure.
   */
  profitSharings: readonly ProfitSharing[] | null;
  boDonationExampleTab: BoDonationExample | null;
  /**
   * Undefined while no answer is held; the facade's stream waits on that, but lets an empty list
   * through.
   */
  profitSharingOptions?: readonly ProfitSharingOption[];
}

const itemsOf = <T>(answer: Partial<ItemsList<T>> | null): readonly T[] => answer?.items ?? [];

/** The API's own allocation and option records, for the donation pages. A failed load gives an empty list. */
@Injectable({ providedIn: 'root' })
export class TransactionStore extends ObservableStore<TransactionState> {
  private readonly service = inject(ProfitSharingService);
  private readonly transactions = inject(TransactionService);
  private loadedFor?: string;

  constructor() {
    super({ profitSharings: null, boDonationExampleTab: null });
  }

  getProfitSharings(employeeId: string): Observable<readonly ProfitSharing[]> {
    // An empty list is truthy, so an employee without allocations is served from here too. Another
    // employee id leads to a new request.
    if (this.state.profitSharings && this.loadedFor === employeeId) return of(this.state.profitSharings);
    return this.service.getProfitSharing(employeeId).pipe(
      map(itemsOf),
      tap((profitSharings) => {
        this.loadedFor = employeeId;
        const boDonationExampleTab = BoDonationExampleTabViewmodel.buildFromProfitSharings(profitSharings);
        this.patchState({ profitSharings, boDonationExampleTab });
      }),
      reportBugs,
      catchError(() => {
        // Without this, the empty list written below would pass for a loaded answer and the next
        // call would not try again.
        this.loadedFor = undefined;
        this.patchState({ profitSharings: [] });
        return of([]);
      }),
    );
  }

  getProfitSharingOptions(employeeId: string): Observable<readonly ProfitSharingOption[]> {
    // What an earlier failure left is no answer: a donation would pass without its consent meanwhile.
    if (this.state.profitSharingOptions?.length === 0) this.patchState({ profitSharingOptions: undefined });
    // The failure is turned into a list before `tap`, so it is stored as well and ends the wait of
    // the facade's subscribers.
    return this.service.getProfitSharingOptions(employeeId).pipe(
      map(itemsOf),
      catchError(() => of([])),
      tap((profitSharingOptions) => this.patchState({ profitSharingOptions })),
    );
  }

  getFileTargetURL(fileUrl: string): Observable<string | null> {
    return this.transactions.getAPIFileURL(fileUrl);
  }
}
