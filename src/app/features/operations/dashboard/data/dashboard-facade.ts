/*
 * Starts the loads of the dashboard, passes their results to its store and offers parts of that
 * store as streams. What belongs to another feature is asked of that feature's facade or store,
 * and the cards made of it are kept here. Failures of the history, the partner contracts and the
 * contribution origins are turned into empty lists, since the operation cards wait until each
 * source has ended. Changes to the employee's data go to the service and are left to the caller to
 * follow.
 */
import { HttpErrorResponse, type HttpResponse } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import {
  catchError,
  distinctUntilChanged,
  filter,
  map,
  merge,
  Observable,
  of,
  Subscription,
  tap,
} from 'rxjs';
import { EmployeeService } from '@core/api/services/employee-service';
import { UserProvider } from '@core/context/user-provider';
import { AdditionalProductId, type AdviceStatus } from '@core/models/aggregation-values';
import type { EmployeeUpdate } from '@core/models/employee';
import type { ProfileWarningReason } from '@core/models/profile-values';
import type { ProfitSharing } from '@core/models/profit-sharing';
import { followed } from '@core/store/held';
import { injectOutdated } from '@core/store/outdated-by-writes';
import { startWhen } from '@core/store/start-when';
import { DistributionStore } from '@features/additional-products/public';
import { PartnerContractFacade } from '@features/employee/public';
import { EmployerContributionFacade } from '@features/employer-contribution/public';
import { TransactionHistoryFacade } from '@features/history/public';
import { BoFacade } from '@features/profit-sharing/public';
import type { DashboardCard } from '@widgets/dashboard-card/dashboard-card';
import { NO_CARD_SOURCE_DONE } from './dashboard-state';
import { DashboardStore } from './dashboard-store';

/**
 * Holds back the empty list that the store starts with. A subscriber therefore hears nothing as
 * long as there is no card, and cannot take silence for a finished load.
 */
const onceFilled = <T extends readonly unknown[]>(list$: Observable<T>): Observable<T> =>
  list$.pipe(startWhen(({ length }) => length));

/** Everything that a full dashboard shows: operation and profile cards, offers, news and teasers. */
@Injectable({ providedIn: 'root' })
export class DashboardFacade {
  private readonly store = inject(DashboardStore);
  private readonly allocations = inject(BoFacade);
  private readonly contracts = inject(PartnerContractFacade);
  private readonly contribution = inject(EmployerContributionFacade);
  private readonly distribution = inject(DistributionStore);
  private readonly employees = inject(EmployeeService);
  private readonly history = inject(TransactionHistoryFacade);
  private readonly user = inject(UserProvider);
  /**
   * Signals that a write has made the origins outdated, so that a page in view can ask for them
   * again.
   */
  private readonly contributionOutdated$ = injectOutdated('employer contribution');
  /**
   * Kept so that a new load can end the watch of the one before.
   */
  private biaCardsWatch?: Subscription;

  readonly employerContributionOrigins$ = this.store.select('employerContributionOrigins');
  /** The payment card may be missing. */
  readonly hasFailedOrigins$ = this.store.select('hasFailedOrigins');
  /** The loads behind the payment card and the time-savings card have both ended, well or not. */
  readonly operationCardsAnswered$ = this.store.state$.pipe(
    map(({ initCardsPaymentDone, initCardsCetDone }) => initCardsPaymentDone && initCardsCetDone),
  );
  readonly employerContributionOverviewOpened$ = this.contribution.openedForEmployee$;
  readonly dashboardOverview$ = this.contribution.dashboardOverview$;
  readonly cards$ = onceFilled(this.store.select('cards'));
  readonly profileCards$ = onceFilled(this.store.select('profileCards'));
  readonly additionalProductCards$ = onceFilled(this.store.select('additionalProductCards'));
  readonly teasingCards$ = onceFilled(this.store.select('teasingCards'));
  readonly newsCards$ = this.store.select('newsCards');
  /**
   * Holds back the false at the start, so subscribers hear of it only once there is news to show.
   */
  readonly showNews$ = this.store.select('showNews').pipe(startWhen(Boolean));
  readonly hasPartnerAggregatorCard$ = this.store.select('hasPartnerAggregatorCard');
  readonly hasDonlumo$ = this.store.select('hasDonlumo');
  /**
   * Waits for the load to end, so that an empty list means no warnings and not that they are still
   * unknown. The state also emits when other parts of it change, and distinctUntilChanged keeps
   * those from repeating the same list.
   */
  readonly profileWarnings$ = this.store.state$.pipe(
    startWhen(({ initProfileWarningsDone }) => initProfileWarningsDone),
    map(({ profileWarnings }) => profileWarnings),
    distinctUntilChanged(),
  );

  /** Fills the store that the operation cards read, not this one. */
  loadProfitSharings(): Observable<readonly ProfitSharing[]> {
    return this.allocations.loadInitialData();
  }

  /** For a visit of a page with operation cards: a write may still end during it. */
  followEmployerContributionOrigins(): Observable<unknown> {
    // The request is passed as a function, so that a new one can be made after each signal. Its
    // result reaches the page through the store.
    return followed(() => this.requestOrigins(), this.contributionOutdated$);
  }

  loadEmployerContributionOrigins(): void {
    // Needs no error handler, because requestOrigins has already turned a failure into an empty
    // list.
    this.requestOrigins().subscribe();
  }

  /**
   * Starts the loads side by side; none waits for another, and their answers may come in any
   * order. The two codes choose the teasers and the news to ask for.
   */
  loadInitialDatas(teasingFeatureCode: string, newsFeatureCode: string): void {
    this.loadBiaCards();
    this.store.getAdditionalProduct();
    this.store.loadPayments();
    this.store.initCetInterrogation();
    this.store.getSupervisoryBoardElections();
    this.store.getAvailabilityResponse();
    this.store.getProfitSharing();
    this.store.getProfileWarning();
    this.store.getTeasing(teasingFeatureCode);
    this.store.getNews(newsFeatureCode);
    this.loadEmployerContributionOrigins();
    // A failed history is treated as one without transactions. Without that, the store would not
    // be told that this source has ended, and the cards would keep waiting for it.
    this.history
      .getTransactions()
      .pipe(catchError(() => of([])))
      .subscribe((transactions) => this.store.manageTransactionHistory(transactions));
  }

  /**
   * Also the way in for the watch on the partner contracts, which passes an empty list when their
   * load fails.
   */
  manageBiaCards(cards: readonly DashboardCard[]): void {
    this.store.manageBiaCards(cards);
  }

  hasPartnerAggregatorCard(hasPartnerAggregatorCard: boolean): void {
    this.store.patchState({ hasPartnerAggregatorCard });
  }

  /** The cards stay until every source has answered again. */
  resetDashboardCards(): void {
    this.store.patchState(NO_CARD_SOURCE_DONE);
  }

  /**
   * The offer is held by the distribution store, so its status is changed there and not in the
   * dashboard's own store.
   */
  processBrqEnrollment(status: AdviceStatus): Observable<unknown> {
    return this.distribution.updateAdditionalProduct(AdditionalProductId.BRQAGGREGATION, status);
  }

  updateProfileData(reason: ProfileWarningReason): Observable<HttpResponse<unknown>> {
    // Leaves the dashboard store alone, so the call does not itself rebuild the profile cards. The
    // same holds for the two methods below.
    return this.employees.updateProfileData(this.user.requireEmployeeId(), reason);
  }

  deleteProfileData(reason: ProfileWarningReason): Observable<unknown> {
    return this.employees.deleteProfileData(this.user.requireEmployeeId(), reason);
  }

  updateEmployeeData(data: EmployeeUpdate): Observable<unknown> {
    return this.employees.updateEmployeeData(this.user.requireEmployeeId(), data);
  }

  /** A failure leaves none. */
  private requestOrigins(): Observable<unknown> {
    // The order of the steps matters. The first tap runs only on success and clears the flag; the
    // last stands after catchError, so the store is given a list in both cases, the origins or an
    // empty one, and learns that this load has ended. Only an HTTP error raises the flag.
    return this.contribution.loadEmployerContributionFromDashboard().pipe(
      tap(() => this.store.patchState({ hasFailedOrigins: false })),
      catchError((failure) => {
        // An answer without origins fails too, but nothing is missing then.
        this.store.patchState({ hasFailedOrigins: failure instanceof HttpErrorResponse });
        return of([]);
      }),
      tap((origins) => this.store.buildEmployerContributionOriginsCard(origins)),
    );
  }

  private loadBiaCards(): void {
    // Without this, a second load would leave two watches, and each change would reach the store
    // twice.
    this.biaCardsWatch?.unsubscribe();
    this.contracts.loadPartnerContracts();
    // An error brings no cards of its own, so it is turned into an empty list that marks this
    // source as ended. The filter skips the values that stand for no error.
    const failed$ = this.contracts.partnerContractsLoadingError$.pipe(
      filter(Boolean),
      map(() => []),
    );
    // Stays subscribed after the first cards, so that later changes to the contracts reach the
    // store too.
    this.biaCardsWatch = merge(this.contracts.partnerBiaCards$, failed$).subscribe((cards) =>
      this.manageBiaCards(cards),
    );
  }
}
