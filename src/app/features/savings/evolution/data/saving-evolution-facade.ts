import { inject, Injectable } from '@angular/core';
import { catchError, forkJoin, map, type Observable, of, tap } from 'rxjs';
import { UserProvider } from '@core/context/user-provider';
import { SavingFacade } from '../../data/saving-facade';
import type { SavingsVm } from '../../models/savings';
import { DateRangeHelper } from '../builders/date-range-helper';
import { SavingEvolutionViewModel } from '../builders/saving-evolution-view-model';
import type { SavingEvolutionDetail } from '../models/saving-evolution';
import { SavingEvolutionStore } from './saving-evolution-store';

/** Loads the history of the savings: one year for the home page, five for the evolution page. */
@Injectable({ providedIn: 'root' })
export class SavingEvolutionFacade {
  private readonly builder = inject(SavingEvolutionViewModel);
  private readonly savings = inject(SavingFacade);
  private readonly store = inject(SavingEvolutionStore);
  private readonly user = inject(UserProvider);

  /** Gives `undefined` without plans or without a history; five years once those are held. */
  loadLastYear(saving: SavingsVm): Observable<SavingEvolutionDetail | undefined> {
    const employeeId = this.user.requireEmployeeId();
    return forkJoin([
      this.store.getSavingEvolution(employeeId, DateRangeHelper.getDateRange('one').startDate),
      this.store.getMovements(employeeId),
    ]).pipe(
      map(([assets, movements]) => {
        if (!saving.items.length || !assets?.items?.length) return undefined;
        const detail = this.builder.buildSavingEvolution(
          saving,
          assets.items,
          saving.items,
          movements?.items,
        );
        this.store.setDetail(detail);
        return detail;
      }),
    );
  }

  /** Loads until a list has come, then gives it for the run. If only the movements fail, the history comes without them. */
  loadFiveYears(): Observable<SavingEvolutionDetail | undefined> {
    if (this.store.state.hasAlreadyFetchFiveYears) return of(this.store.state.detail);
    const employeeId = this.user.requireEmployeeId();
    // The store would answer with the one year that it holds.
    this.store.patchState({ assets: undefined, detail: undefined });
    return forkJoin([
      this.savings.getSaving(true),
      this.store.getSavingEvolution(employeeId, DateRangeHelper.getDateRange('five').startDate),
      this.store.getMovements(employeeId).pipe(catchError(() => of(undefined))),
    ]).pipe(
      map(([saving, assets, movements]) =>
        this.builder.buildSavingEvolution(saving, assets?.items, saving.items, movements?.items),
      ),
      tap((detail) => {
        const hasAlreadyFetchFiveYears = !!this.store.state.assets?.items;
        this.store.patchState({ detail, hasAlreadyFetchFiveYears });
      }),
    );
  }
}
