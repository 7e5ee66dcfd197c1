/*
 * Carries out the two loads of the life annuity feature and answers each with a success or a
 * failure action. The products come from the retirement API and pass through the factory, which
 * derives the links and the main manager from the same answer. The contacts combine a second API's
 * companies with the products already in the store, so products have to be loaded first.
 */
import { inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { catchError, defer, map, of, switchMap } from 'rxjs';
import { reportBugs } from '@core/api/report-bugs';
import { RetirementService } from '@core/api/services/retirement-service';
import { TransactionService } from '@core/api/services/transaction-service';
import { UserProvider } from '@core/context/user-provider';
import { DocumentContactContext } from '@core/models/transaction-values';
import { LifeAnnuityFactory } from '../builders/life-annuity-factory';
import { LifeAnnuityActions, LifeAnnuityApiActions, lifeAnnuityFeature } from './life-annuity-slice';

/**
 * The defer turns an exception thrown while the call is being prepared into an error of the inner
 * stream. The catch sits inside switchMap for the same reason: an error reaching the outer stream
 * would interrupt the listening for actions. Bugs are reported before the catch, which swallows
 * the error.
 */
const loadProducts$ = createEffect(
  (api = inject(RetirementService), factory = inject(LifeAnnuityFactory), user = inject(UserProvider)) =>
    inject(Actions).pipe(
      ofType(LifeAnnuityActions.loadProducts),
      switchMap(() =>
        defer(() => api.getLifeAnnuityProducts(user.requireEmployeeId())).pipe(
          map(({ items }) =>
            LifeAnnuityApiActions.productsLoadSuccess({
              products: factory.buildProductModelList(items),
              usefulLinks: factory.getUsefulLinks(items),
              mainAccountManagerCompany: factory.getMainAccountManagerCompany(items),
            }),
          ),
          reportBugs,
          catchError(() => of(LifeAnnuityApiActions.productsLoadFailure())),
        ),
      ),
    ),
  { functional: true },
);

/**
 * A new request replaces one still running. An answer without items counts as a success with no
 * companies, and so gives no cards.
 */
const loadDocumentContacts$ = createEffect(
  (api = inject(TransactionService), factory = inject(LifeAnnuityFactory), user = inject(UserProvider)) => {
    // Read when the action arrives, not when the effect is created, so the cards use the products
    // held at that moment.
    const heldProducts = inject(Store).selectSignal(lifeAnnuityFeature.selectProducts);
    return inject(Actions).pipe(
      ofType(LifeAnnuityActions.loadDocumentContacts),
      map(() => heldProducts()),
      switchMap((products) =>
        api.getTransactionTypeContacts(DocumentContactContext.LIFE_ANNUITY, user.getCompanyNumber()).pipe(
          map(({ items }) =>
            factory.buildDocumentContactList(items[0]?.accountManagerCompanies ?? [], products),
          ),
          map((documentContacts) => LifeAnnuityApiActions.documentContactsLoadSuccess({ documentContacts })),
          reportBugs,
          catchError(() => of(LifeAnnuityApiActions.documentContactsLoadFailure())),
        ),
      ),
    );
  },
  { functional: true },
);

export const LifeAnnuityEffects = { loadProducts$, loadDocumentContacts$ };
