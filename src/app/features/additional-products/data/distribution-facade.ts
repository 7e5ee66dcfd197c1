/*
 * Gives features a narrow view of the distribution store: a flag derived from its products, and
 * the loading of one product, which ends up in the same state and so updates the flag.
 */
import { inject, Injectable } from '@angular/core';
import { map, type Observable } from 'rxjs';
import { AdditionalProductId } from '@core/models/aggregation-values';
import type { AdditionalProduct } from '@core/models/distribution';
import { DistributionStore } from './distribution-store';

@Injectable({ providedIn: 'root' })
export class DistributionFacade {
  private readonly store = inject(DistributionStore);

  /** The company has a foundation to give to. False until that product is loaded. */
  readonly hasDonlumo$ = this.store
    .select('additionalProducts')
    .pipe(map((products) => !!products?.some(({ id }) => id === AdditionalProductId.DONLUMO)));

  /**
   * A product already held is answered from the store, without a request.
   */
  loadAdditionalProduct(id: AdditionalProductId): Observable<AdditionalProduct> {
    return this.store.loadAdditionalProduct(id);
  }
}
