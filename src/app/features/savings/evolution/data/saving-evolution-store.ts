/*
 * Loads the savings history and the movements over HTTP and holds the last answers, so that pages
 * share them. Both getters go through `heldOr`, which gives the held answer or loads and stores a
 * new one. The facade adds the built detail and the five-year flag, and clears `assets` when it
 * needs a longer history.
 */
import { inject, Injectable } from '@angular/core';
import { defer, type Observable, of, tap } from 'rxjs';
import { SavingService } from '@core/api/services/saving-service';
import type { DateInput } from '@core/helpers/date-helper';
import type { ItemsList } from '@core/models/common';
import type { MovementsOfDay, SavingsEvolutionPoint } from '@core/models/saving';
import { ObservableStore } from '@core/store/observable-store';
import type { SavingEvolutionDetail } from '../models/saving-evolution';

/** An empty body arrives as `null`. */
type Answer<T> = Partial<ItemsList<T>> | null;

export interface SavingEvolutionState {
  assets?: Answer<SavingsEvolutionPoint>;
  movements?: Answer<MovementsOfDay>;
  detail?: SavingEvolutionDetail;
  /**
   * True once a five-year load has brought a list; from then on the facade answers with `detail`
   * and makes no request.
   */
  hasAlreadyFetchFiveYears: boolean;
}

/**
 * Keeps the history and the movements for the run, except an answer without a list. A held answer is given whatever
 * dates are asked.
 */
@Injectable({ providedIn: 'root' })
export class SavingEvolutionStore extends ObservableStore<SavingEvolutionState> {
  private readonly api = inject(SavingService);
  private employeeId?: string;

  constructor() {
    super({ hasAlreadyFetchFiveYears: false });
  }

  getSavingEvolution(
    employeeId: string,
    start?: DateInput,
    end?: DateInput,
    productCode?: string,
  ): Observable<SavingEvolutionState['assets']> {
    return this.heldOr('assets', employeeId, () =>
      this.api.getSavingEvolution(employeeId, start, end, productCode),
    );
  }

  getMovements(
    employeeId: string,
    start?: DateInput,
    end?: DateInput,
  ): Observable<SavingEvolutionState['movements']> {
    return this.heldOr('movements', employeeId, () => this.api.getMovements(employeeId, start, end));
  }

  setDetail(detail: SavingEvolutionDetail | undefined): void {
    this.patchState({ detail });
  }

  private heldOr<K extends 'assets' | 'movements'>(
    field: K,
    employeeId: string,
    load: () => Observable<SavingEvolutionState[K]>,
  ): Observable<SavingEvolutionState[K]> {
    // Deferred, so the state is read at subscription and not when the observable is made.
    return defer(() => {
      const held = this.state[field];
      // An empty list counts as held; an answer without `items` is stored too, but the next
      // subscription loads again.
      if (held?.items && employeeId === this.employeeId) return of(held);
      return load().pipe(
        tap((answer) => {
          this.employeeId = employeeId;
          this.patchState({ [field]: answer });
        }),
      );
    });
  }
}
