/*
 * Keeps the additional products of the employee in memory and asks the backend only for what is
 * not yet held. The list and single products arrive by separate calls and are merged by id into
 * one array. A flag beside the state records whether the full list has arrived, since a filled
 * array may come from single products alone.
 */
import { inject, Injectable } from '@angular/core';
import { unionBy } from 'es-toolkit';
import { filter, map, Observable, of, tap } from 'rxjs';
import { acceptUnreadableAnswer } from '@core/api/accept-unreadable-answer';
import { DistributionService } from '@core/api/services/distribution-service';
import { UserProvider } from '@core/context/user-provider';
import { AdditionalProductId, AdviceStatus } from '@core/models/aggregation-values';
import type { ItemsList } from '@core/models/common';
import type { AdditionalProduct } from '@core/models/distribution';
import { ObservableStore } from '@core/store/observable-store';

export interface DistributionState {
  /** Those known so far, from the list or fetched alone. */
  additionalProducts: readonly AdditionalProduct[] | null;
  /**
   * This flag and the next are computed from the answer to the list, so fetching a single product
   * leaves them as they are.
   */
  hasAggregatedSaving: boolean;
  hasRoboadvisor: boolean;
}

/**
 * Either of the two ids counts, but only with the status INITIATED: the same product at
 * "notStarted" gives false.
 */
const isAggregating = ({ id, status }: AdditionalProduct): boolean =>
  (id === AdditionalProductId.AGGREGATION || id === AdditionalProductId.BRQAGGREGATION) &&
  status === AdviceStatus.INITIATED;

/** The offers and services that the employee has beside the savings plans. Failures reach the caller. */
@Injectable({ providedIn: 'root' })
export class DistributionStore extends ObservableStore<DistributionState> {
  private readonly service = inject(DistributionService);
  private readonly user = inject(UserProvider);
  /**
   * Set only by a successful answer, so a failed call can be repeated.
   */
  private isListLoaded = false;

  constructor() {
    super({ additionalProducts: null, hasAggregatedSaving: false, hasRoboadvisor: false });
  }

  loadAdditionalProducts(): Observable<readonly AdditionalProduct[]> {
    if (this.isListLoaded) return of(this.held);
    return this.service.getAdditionalProducts(this.user.requireEmployeeId()).pipe(
      map((answer: Partial<ItemsList<AdditionalProduct>> | null) => {
        // An empty answer counts as an empty list, and it is not asked for again.
        const items = answer?.items ?? [];
        this.isListLoaded = true;
        // For equal ids unionBy keeps the first, so the fresh list wins over held products. With
        // roboadvisor and brqaggregation in the list and donlumo held, the result has all three,
        // the held one last.
        this.setState({
          additionalProducts: unionBy(items, this.held, ({ id }) => id),
          hasAggregatedSaving: items.some(isAggregating),
          hasRoboadvisor: items.some(({ id }) => id === AdditionalProductId.ROBOADVISOR),
        });
        // Read again after the update, so callers get the merged products and not just the list.
        return this.held;
      }),
    );
  }

  /**
   * An empty answer is filtered out: the observable then completes without a value and the state
   * is unchanged. A fetched product is appended, unless one with its id has been stored in the
   * meantime, which then stays.
   */
  loadAdditionalProduct(id: AdditionalProductId): Observable<AdditionalProduct> {
    const held = this.held.find((product) => product.id === id);
    if (held) return of(held);
    return this.service.getAdditionalProduct(this.user.requireEmployeeId(), id).pipe(
      filter(Boolean),
      tap((product) =>
        this.patchState({ additionalProducts: unionBy(this.held, [product], (one) => one.id) }),
      ),
    );
  }

  /** The held product keeps its old status. */
  updateAdditionalProduct(id: AdditionalProductId, status: AdviceStatus): Observable<unknown> {
    return this.service
      .putAdditionalProduct(this.user.requireEmployeeId(), id, { status })
      .pipe(acceptUnreadableAnswer);
  }

  /**
   * Turns the null of the initial state into an empty array, so that searching and merging need no
   * check.
   */
  private get held(): readonly AdditionalProduct[] {
    return this.state.additionalProducts ?? [];
  }
}
