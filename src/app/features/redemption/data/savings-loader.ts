/*
 * Fetches the savings an employee can redeem and turns the answer into fields of the redemption
 * store, so the store, not the emitted value, carries the result. A load asks the service only
 * when the company or early release differs from the last one fetched, or when the caller forces
 * it. The request carries the state it started from through to the writing step. A refusal with a
 * known text becomes a popup and an empty completion; other failures reach the caller. The figures
 * of the home page come through the savings facade into the same store.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { catchError, defer, EMPTY, map, type Observable, of, takeUntil, tap, throwError } from 'rxjs';
import { Requests } from '@core/api/requests';
import { RedemptionService } from '@core/api/services/redemption-service';
import { UserProvider } from '@core/context/user-provider';
import { EventBus } from '@core/events/event-bus';
import { ApiErrorHelper } from '@core/helpers/api-error-helper';
import type { RedeemableSavings } from '@core/models/redemption';
import { PageStack } from '@core/navigation/page-stack';
import { Texts } from '@design-system/formatters/texts';
import { SavingFacade } from '@features/savings/public';
import { RedeemableSavingsViewModel } from '../builders/redeemable-savings-view-model';
import { RedemptionHomeDonutViewModel } from '../builders/redemption-home-donut-view-model';
import type { RedemptionHomeDonut } from '../models/redeemable-savings';
import type { RedemptionState } from '../models/redemption-state';
import { UNAUTHORIZED_EARLY_RELEASE_CODE } from '../rules/constants';
import { RedemptionStore } from './redemption-store';

const REFUSALS = 'component.redemption.errors.redeemableSaving';

/**
 * Data counts as loaded only for the company and early release it was fetched with. With no early
 * release chosen, both ids are undefined and match. The date of the event and the personal
 * contribution are not compared, so a caller that changed just those has to force the load.
 */
const isCached = (state: RedemptionState): boolean =>
  !!state.redeemableSavingData &&
  state.loadedAccountManagerCompany === state.accountManagerCompany &&
  state.loadedRedemptionEarlyReleaseId === state.selectedRedemptionEarlyRelease?.id;

/** Loads the redeemable savings, and the summary of the home page. */
@Injectable({ providedIn: 'root' })
export class SavingsLoader {
  private readonly store = inject(RedemptionStore);
  private readonly service = inject(RedemptionService);
  private readonly savings = inject(SavingFacade);
  private readonly user = inject(UserProvider);
  private readonly requests = inject(Requests);
  private readonly bus = inject(EventBus);
  private readonly texts = inject(Texts);
  private readonly pages = inject(PageStack);
  private readonly trees = inject(RedeemableSavingsViewModel);
  private readonly donuts = inject(RedemptionHomeDonutViewModel);

  /** Ends when another page opens: its answer or failure concerns the page that asked. */
  loadRedeemableSavings(force: boolean): Observable<RedeemableSavings> {
    return defer(() => {
      const { state } = this.store;
      // The empty list only signals that the store already holds the data; it does not mean that
      // there are no savings.
      return force || !isCached(state) ? this.request(state, force) : of({ items: [] });
    }).pipe(this.store.latest('savings'), takeUntil(this.pages.opening$));
  }

  loadDatasForHomeDonut(): Observable<RedemptionHomeDonut> {
    // A total that is missing or 0 fails the stream before the patch, so the store keeps its
    // previous donut.
    return defer(() => this.savings.getSavingWithoutGainOrLoss()).pipe(
      map((savings) => {
        // The page would say that nothing is saved.
        if (!savings.additionalInformation.amount) throw new Error('The savings have no total');
        return this.donuts.buildRedemptionHomeDonut(savings);
      }),
      tap((redemptionHomeDonut) => this.store.patchState({ redemptionHomeDonut })),
      this.store.latest('donut'),
    );
  }

  private request(asked: RedemptionState, withEligibility: boolean): Observable<RedeemableSavings> {
    return this.service
      .getRedeemableSavings(
        this.user.requireEmployeeId(),
        asked.selectedRedemptionEarlyRelease?.id,
        withEligibility ? asked.earlyReleaseDateOfEvent : undefined,
        withEligibility ? asked.earlyReleasePersonalContribution : undefined,
        asked.accountManagerCompany,
      )
      .pipe(
        this.requests.pending(),
        tap((answer) => this.keep(answer, asked)),
        catchError((failure: unknown) => {
          // An exception thrown while the answer is being kept lands here too; not being an HTTP
          // response, it has no refusal text and is passed on.
          const errorMessage = this.findRefusal(failure);
          if (!errorMessage) return throwError(() => failure);
          this.bus.publish('ERROR_POPUP_EVENT', { errorMessage });
          return EMPTY;
        }),
      );
  }

  /**
   * Works from the state the request was made with. If the company changed meanwhile, the markers
   * still name the old one and isCached turns the data down.
   */
  private keep({ items, additionalInformation }: RedeemableSavings, asked: RedemptionState): void {
    const amounts = this.trees.buildRedeemableSavingsAmounts(
      additionalInformation,
      items,
      asked.redemptionType,
    );
    // One patch keeps the data and its markers in step. A missing amount counts as 0 and gives
    // false. Input modes that the answer omits keep their current value.
    this.store.patchState({
      redeemableSavingsAmounts: amounts,
      hasKvoSavings: (amounts.kvoSavingsAccountManagerCompany?.amount ?? 0) > 0,
      hasInsurerSavings: (amounts.insurerSavingsAccountManagerCompany?.amount ?? 0) > 0,
      loadedAccountManagerCompany: asked.accountManagerCompany,
      loadedRedemptionEarlyReleaseId: asked.selectedRedemptionEarlyRelease?.id,
      redeemableSavingData: this.trees.buildRedeemableSavingData(
        items,
        additionalInformation,
        asked.redemptionType,
      ),
      setAsideSavingData: undefined,
      inputModesAvailable: additionalInformation?.inputModesAvailable ?? this.store.state.inputModesAvailable,
    });
  }

  /** The key of the text that explains this refusal, if there is one. */
  private findRefusal(failure: unknown): string | undefined {
    if (!(failure instanceof HttpErrorResponse) || failure.status !== 400) return undefined;
    const error = ApiErrorHelper.getFirstError(failure);
    if (!error) return undefined;
    const key = `${REFUSALS}.${error.code}`;
    const caseId =
      error.code === UNAUTHORIZED_EARLY_RELEASE_CODE && error.additionalInformation?.earlyReleaseId;
    // The most specific text wins: for code X and case 7 the key ending in X.7 is tried first,
    // then the one ending in X. If neither has a text, the failure is not a known refusal.
    return (caseId ? [`${key}.${caseId}`, key] : [key]).find((candidate) => this.texts.find(candidate));
  }
}
