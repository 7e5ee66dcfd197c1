/*
 * Gives the pages one entry to the life annuity state: streams to read, and loads to start. A load
 * dispatches an action, the effects fetch the data, and the streams emit once the reducer has
 * stored it. The ensuring methods also wait for the outcome action, so a page can tell when its
 * data is ready.
 */
import { inject, Injectable } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { type Observable, of, switchMap, take } from 'rxjs';
import { injectStore } from '@core/store/inject-store';
import { outcomeOf } from '@core/store/outcome-of';
import { LifeAnnuityEffects } from './life-annuity-effects';
import { LifeAnnuityActions, LifeAnnuityApiActions as Api, lifeAnnuityFeature } from './life-annuity-slice';

@Injectable({ providedIn: 'root' })
export class LifeAnnuityFacade {
  private readonly actions$ = inject(Actions);
  private readonly store = injectStore(lifeAnnuityFeature, LifeAnnuityEffects);

  readonly products$ = this.store.select(lifeAnnuityFeature.selectProducts);
  readonly usefulLinks$ = this.store.select(lifeAnnuityFeature.selectUsefulLinks);
  readonly mainAccountManagerCompany$ = this.store.select(lifeAnnuityFeature.selectMainAccountManagerCompany);
  readonly documentContacts$ = this.store.select(lifeAnnuityFeature.selectDocumentContacts);

  loadProducts(): void {
    this.store.dispatch(LifeAnnuityActions.loadProducts());
  }

  loadContacts(): void {
    this.store.dispatch(LifeAnnuityActions.loadDocumentContacts());
  }

  /** Loads the products if none is held. Emits once they are there; completes without a value on a failure. */
  ensureProducts(): Observable<unknown> {
    const load$ = outcomeOf(
      () => this.loadProducts(),
      this.actions$.pipe(ofType(Api.productsLoadSuccess)),
      this.actions$.pipe(ofType(Api.productsLoadFailure)),
    );
    // Only the first value matters, as it tells what is held now; without take(1), the load's own
    // success would change the products and trigger the switch again. An empty list counts as not
    // held, so an employee without products causes a new request on each call.
    return this.products$.pipe(
      take(1),
      switchMap((products) => (products.length > 0 ? of(products) : load$)),
    );
  }

  /** The contact cards are built from the products, which therefore come first. */
  loadProductsWithContacts(): Observable<unknown> {
    // If the products fail, nothing is emitted and the contacts are never requested. When products
    // are already held, the contacts are still loaded afresh.
    return this.ensureProducts().pipe(
      switchMap(() =>
        outcomeOf(
          () => this.loadContacts(),
          this.actions$.pipe(ofType(Api.documentContactsLoadSuccess)),
          this.actions$.pipe(ofType(Api.documentContactsLoadFailure)),
        ),
      ),
    );
  }
}
