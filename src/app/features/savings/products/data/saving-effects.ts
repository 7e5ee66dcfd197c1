/*
 * Answers the two load actions by calling the saving service and turning the result into API
 * actions for the reducer. Both effects drop a running call when the same action comes again, and
 * both mark their call as pending under its own key. A failure is handled inside the inner stream,
 * so the outer one goes on listening for the next load.
 */
import { inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { catchError, EMPTY, expand, map, of, switchMap, toArray } from 'rxjs';
import { reportBugs } from '@core/api/report-bugs';
import { Requests } from '@core/api/requests';
import { SavingService } from '@core/api/services/saving-service';
import { UserProvider } from '@core/context/user-provider';
import { AggregatedSavingFactory } from '../builders/aggregated-saving-factory';
import { productsLoaded, SavingPendingKey } from './products-loaded';
import { SavingApiActions, SavingInvestmentsActions, SavingProductsActions } from './saving-slice';

const loadProducts$ = createEffect(
  (
    actions = inject(Actions),
    api = inject(SavingService),
    user = inject(UserProvider),
    requests = inject(Requests),
  ) =>
    actions.pipe(
      ofType(SavingProductsActions.load),
      switchMap(({ includeGainsOrLosses, includeExternalAccounts }) =>
        api.getProducts(user.requireEmployeeId(), includeGainsOrLosses, includeExternalAccounts).pipe(
          map(productsLoaded),
          requests.pending(SavingPendingKey.PRODUCTS),
          // Only ever asked for again: the page that shows the former figures stays.
          requests.reportFailure('unavailable', { navigateBack: false }),
        ),
      ),
    ),
  { functional: true },
);

const loadInvestments$ = createEffect(
  (
    actions = inject(Actions),
    api = inject(SavingService),
    user = inject(UserProvider),
    requests = inject(Requests),
  ) =>
    actions.pipe(
      ofType(SavingInvestmentsActions.load),
      switchMap(({ includeExternalAccounts }) => {
        // The employee is looked up again for each page.
        const getPage = (number: number) =>
          api.getInvestments(user.requireEmployeeId(), includeExternalAccounts, number);
        // With `totalPages` 3, page 1 leads to 2 and 2 to 3, where `expand` gets `EMPTY` and
        // stops; an empty page or one without `page` stops it sooner. `toArray` waits for that
        // end, so a failure on a later page discards the earlier ones. `reportBugs` stands before
        // `catchError`, which swaps the error for an action.
        return getPage(1).pipe(
          expand(({ items, page }) =>
            items.length && page && page.pageNumber < page.totalPages ? getPage(page.pageNumber + 1) : EMPTY,
          ),
          toArray(),
          map((pages) =>
            AggregatedSavingFactory.buildProductsInvestments(pages.flatMap(({ items }) => items)),
          ),
          map((externalProductsInvestments) =>
            SavingApiActions.investmentsLoadSuccess({ externalProductsInvestments }),
          ),
          requests.pending(SavingPendingKey.INVESTMENTS),
          reportBugs,
          catchError(() => of(SavingApiActions.investmentsLoadFails())),
        );
      }),
    ),
  { functional: true },
);

export const SavingEffects = { loadProducts$, loadInvestments$ };
