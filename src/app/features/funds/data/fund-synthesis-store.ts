/*
 * Loads the products that the employee's plans offer, and keeps the last usable list. Each load
 * clears the unavailable mark, sends the request, and then records in one patch whether the page
 * has something to show. Of several loads under way, only the latest may touch the result; an
 * overtaken one completes without emitting, so its subscriber is told neither true nor false.
 */
import { inject, Injectable } from '@angular/core';
import { catchError, defer, map, Observable, of } from 'rxjs';
import { reportBugs } from '@core/api/report-bugs';
import { SavingService } from '@core/api/services/saving-service';
import { UserProvider } from '@core/context/user-provider';
import { ObservableStore } from '@core/store/observable-store';
import { FundViewModel } from '../builders/fund-view-model';
import type { AvailableProductVm } from '../models/fund-synthesis';
import { latestLoad } from './latest-load';

export interface FundSynthesisState {
  initPageDone: boolean;
  /** The last load found no product, or failed without a former answer. */
  initPageUnavailable: boolean;
  availableProducts: readonly AvailableProductVm[];
}

/** The funds that the employee's plans offer. */
@Injectable({ providedIn: 'root' })
export class FundSynthesisStore extends ObservableStore<FundSynthesisState> {
  private readonly savingService = inject(SavingService);
  private readonly user = inject(UserProvider);
  private readonly fundViewModel = inject(FundViewModel);
  /**
   * Made once per store because it holds the counter that all loads share. A new one for each load
   * would make each of them the latest.
   */
  private readonly latest = latestLoad();

  constructor() {
    super({ initPageDone: false, initPageUnavailable: false, availableProducts: [] });
  }

  /** Emits whether there are products to show; never fails. */
  loadAvailableProducts(): Observable<boolean> {
    // Puts off reading the employee and clearing the mark until subscription. A throw from
    // `requireEmployeeId` then becomes an error of the stream and reaches `catchError`.
    return defer(() => {
      this.patchState({ initPageUnavailable: false });
      return this.savingService.getFundSynthesis(this.user.requireEmployeeId());
    }).pipe(
      this.latest(),
      map((answer) => {
        // A null answer throws here and is handled below like a failed request.
        const availableProducts = this.fundViewModel.transformProductsToProducVmModel(
          answer.availableProducts,
        );
        const found = availableProducts.length > 0;
        // Spreading `false` adds nothing, so an answer without products leaves the former list in
        // the state while marking the page unavailable.
        this.patchState({
          ...(found && { availableProducts }),
          initPageUnavailable: !found,
          initPageDone: true,
        });
        return found;
      }),
      reportBugs,
      catchError(() => {
        // The former funds can stay.
        this.patchState({ initPageUnavailable: !this.state.availableProducts.length, initPageDone: true });
        // Tells the caller to try again at the next visit, even when former funds are still on
        // show.
        return of(false);
      }),
    );
  }
}
