/*
 * Loads the employee's sources, savings, account managers and alerts, and keeps what the pages
 * show of them in one state. The single loads share a path: a service is called, builders turn the
 * answer into view data, the state is patched, and the caller gets the answer or a plain signal.
 * loadAggregatorComposition joins savings and managers, because the composition is built from
 * both. Sources or savings that fail or come without a list are announced through
 * notifyErrorDataUnavailable, which looks at the state to decide how far to go.
 */
import { inject, Injectable } from '@angular/core';
import { forkJoin, map, type MonoTypeOperatorFunction, type Observable, tap } from 'rxjs';
import { AggregatorTraceBuilder, AggregatorTraceView } from '@core/analytics/catalogue/aggregator-traces';
import { AggregatedSavingAnalyticsService } from '@core/analytics/aggregated-saving-analytics-service';
import { acceptUnreadableAnswer } from '@core/api/accept-unreadable-answer';
import { Requests } from '@core/api/requests';
import { DistributionService } from '@core/api/services/distribution-service';
import { SavingService } from '@core/api/services/saving-service';
import { UserProvider } from '@core/context/user-provider';
import { EventBus } from '@core/events/event-bus';
import type { AggregatorId } from '@core/models/aggregation-values';
import type { ItemsList } from '@core/models/common';
import type { AccountAlertItem, AccountManagerRecord, AggregatorEntry } from '@core/models/distribution';
import type { AggregatedProduct, AggregatedSavings } from '@core/models/saving';
import { ObservableStore } from '@core/store/observable-store';
import { AggregatorHelper } from '@widgets/savings/aggregator-helper';
import { decodeProviderToken } from '../../builders/provider-token';
import { AccountManagerListDialogFactory } from '../builders/account-manager-list-dialog-factory';
import { AggregatedAccountAlertsViewModel } from '../builders/aggregated-account-alerts-view-model';
import { AggregatorCompositionViewModel } from '../builders/aggregator-composition-view-model';
import { AggregatorDonutViewModel } from '../builders/aggregator-donut-view-model';
import { AggregatorPageFactory } from '../builders/aggregator-page-factory';
import type { AggregatorPageState } from '../models/aggregator-page-state';

/** A list, unless the answer is empty or something else. */
type Answer<T> = Partial<ItemsList<T>> | null;

/** Failures reach the caller, most of them after a notice. */
@Injectable({ providedIn: 'root' })
export class AggregatorStore extends ObservableStore<AggregatorPageState> {
  private readonly alerts = inject(AggregatedAccountAlertsViewModel);
  private readonly analytics = inject(AggregatedSavingAnalyticsService);
  private readonly bus = inject(EventBus);
  private readonly composition = inject(AggregatorCompositionViewModel);
  private readonly dialogs = inject(AccountManagerListDialogFactory);
  private readonly distribution = inject(DistributionService);
  private readonly donuts = inject(AggregatorDonutViewModel);
  private readonly factory = inject(AggregatorPageFactory);
  private readonly requests = inject(Requests);
  private readonly savings = inject(SavingService);
  private readonly user = inject(UserProvider);

  /**
   * The optional fields are left out on purpose of their meaning: undefined says that no load or
   * choice has set them yet.
   */
  constructor() {
    super({
      aggregatedAccountsAlerts: [],
      aggregatedAccountsInlineAlerts: [],
      needsEnrollment: false,
      brqEnrollmentAllowed: false,
      aggregatorDonuts: [],
    });
  }

  /**
   * Hands on the answer itself, even when it is null; what it means for enrolment is read from the
   * state. An answer without a list is announced but is no failure, and the former state stays. As
   * notifyFailure stands after the map, it also announces an error thrown by a builder.
   */
  loadAggregators(): Observable<Answer<AggregatorEntry>> {
    return this.distribution.getAggregators(this.user.requireEmployeeId()).pipe(
      map((answer: Answer<AggregatorEntry>) => {
        const items = answer?.items;
        if (items)
          this.patchState({
            budgetInsightAggregator: this.factory.buildBudgetInsightAggregator(items),
            needsEnrollment: AggregatorHelper.needsEnrollment(items),
            brqEnrollmentAllowed: AggregatorHelper.hasBrqEnrollmentCard(items),
          });
        else this.notifyErrorDataUnavailable();
        return answer;
      }),
      this.notifyFailure(),
    );
  }

  /**
   * A failure is handed on without a notice. Both lists are patched together, so they come from
   * the same answer. An empty answer reaches the builders as undefined, and what they make of it
   * replaces the former alerts.
   */
  loadAggregatedAccountsAlerts(): Observable<void> {
    const view = AggregatorTraceView.DETAIL;
    return this.distribution.getAggregatedAccountsAlerts(this.user.requireEmployeeId()).pipe(
      map((answer: Answer<AccountAlertItem>) =>
        this.patchState({
          aggregatedAccountsAlerts: this.alerts.buildAggregatedAccountAlerts(answer?.items, view),
          aggregatedAccountsInlineAlerts: this.alerts.buildAggregatedAccountInlineAlerts(answer?.items, view),
        }),
      ),
    );
  }

  /**
   * Has no notice of its own: loadAggregatorComposition adds one around it, while a caller that
   * only wants the dialog gets the bare failure.
   */
  loadAccountManagers(): Observable<Answer<AccountManagerRecord>> {
    return this.distribution.getAccountManagers().pipe(
      map((answer: Answer<AccountManagerRecord>) => {
        // Patched even when no dialog could be built, so a former dialog does not outlive an
        // answer without managers.
        this.patchState({ accountManagersDialog: this.dialogs.buildDialog(answer?.items) });
        return answer;
      }),
    );
  }

  /** Gives nothing, and leaves the figures as they were, when the answer is empty. */
  loadAggregatedSavings(): Observable<AggregatedSavings | undefined> {
    return this.savings.getAggregatedSavings(this.user.requireEmployeeId()).pipe(
      map((answer: Answer<AggregatedProduct>) => {
        // Null, an empty object and a plain text all have no items and stop here. An empty list is
        // still a list and goes on to the builders.
        if (!answer?.items) {
          this.notifyErrorDataUnavailable();
          // A value has to be given even here: forkJoin would end without giving anything if one
          // of its sources gave none, and the composition load would never report back.
          return undefined;
        }
        const savings = answer as AggregatedSavings;
        this.analytics.setAggregationData(savings);
        const detail = this.donuts.buildAggregatedSavingDetail(savings);
        // One patch for all four, so the total and the detail belong together; without a detail
        // both amounts become undefined. It happens before the managers have answered, so totals
        // and donuts can appear ahead of the composition.
        this.patchState({
          totalAmount: detail?.amount,
          totalGainsOrLosses: detail?.gainsOrLossesAmount,
          aggregatedSavingDetail: detail,
          aggregatorDonuts: this.donuts.buildAggregatorDonuts(savings),
        });
        return savings;
      }),
      this.notifyFailure(),
    );
  }

  /**
   * Both requests start together, and the result waits until both have ended. The first failure
   * ends the load and cancels the other request. If the savings have answered and the managers
   * then fail, the new total is already in the state while the composition stays as it was.
   */
  loadAggregatorComposition(): Observable<boolean> {
    return forkJoin([
      this.loadAccountManagers().pipe(this.notifyFailure()),
      this.loadAggregatedSavings(),
    ]).pipe(
      map(([managers, savings]) => {
        // Without savings the former composition is kept. Managers are not required: an empty
        // answer passes undefined to the builder.
        if (savings)
          this.patchState({
            aggregatedAssetsCompositionByProductFamily:
              this.composition.buildAggregatedAssetsCompositionByProductFamily(savings, managers?.items),
          });
        // Also true when the savings came without a list. It tells that both requests were
        // answered, and lets the caller go on to the alerts.
        return true;
      }),
    );
  }

  /** Ends an enrolment with the code that the provider gave. */
  sendAggregatorsTokens(aggregatorId: AggregatorId, code: string): Observable<boolean> {
    const request = { token: decodeProviderToken(code) };
    // The order counts: the popup event follows only a failure that acceptUnreadableAnswer hands
    // on. The content of a good answer is dropped, and the caller just gets true.
    return this.distribution.postAggregatorsTokens(this.user.requireEmployeeId(), aggregatorId, request).pipe(
      acceptUnreadableAnswer,
      map(() => true),
      tap({ error: () => this.bus.publish('ERROR_POPUP_EVENT') }),
      this.requests.write(),
    );
  }

  /**
   * The trace is published at each call, the error event only while the state holds no
   * composition. A first load that fails gives both; a failure after a good load gives the trace
   * alone.
   */
  notifyErrorDataUnavailable(): void {
    this.bus.publish(
      'VIEW',
      AggregatorTraceBuilder.createAggregatorWebContextualTrace(
        'AGGREGATOR_ERROR',
        AggregatorTraceView.DETAIL,
      ),
    );
    // It goes back, which a failed renewal must not: the former composition can stay.
    if (!this.state.aggregatedAssetsCompositionByProductFamily)
      this.bus.publish('ERROR_DATA_UNAVAILABLE_EVENT');
  }

  /**
   * Looks on without catching: the error travels further after the notice. Were it caught here, a
   * chain such as the facade's first load would not stop at the failed step.
   */
  private notifyFailure<T>(): MonoTypeOperatorFunction<T> {
    return tap({ error: () => this.notifyErrorDataUnavailable() });
  }
}
