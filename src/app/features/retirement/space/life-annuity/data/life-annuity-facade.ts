import { inject, Injectable } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { filter, Observable, of, switchMap, take } from 'rxjs';
import { injectStore } from '@core/store/inject-store';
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
    const load$ = this.outcomeOf(() => this.loadProducts(), Api.productsLoadSuccess, Api.productsLoadFailure);
    return this.products$.pipe(
      take(1),
      switchMap((products) => (products.length > 0 ? of(products) : load$)),
    );
  }

  /** The contact cards are built from the products, which therefore come first. */
  loadProductsWithContacts(): Observable<unknown> {
    return this.ensureProducts().pipe(
      switchMap(() =>
        this.outcomeOf(
          () => this.loadContacts(),
          Api.documentContactsLoadSuccess,
          Api.documentContactsLoadFailure,
        ),
      ),
    );
  }

  private outcomeOf(
    start: () => void,
    success: { type: string },
    failure: { type: string },
  ): Observable<unknown> {
    return new Observable((subscriber) => {
      this.actions$
        .pipe(
          ofType(success.type, failure.type),
          take(1),
          filter(({ type }) => type === success.type),
        )
        .subscribe(subscriber);
      start();
    });
  }
}
