/*
 * Holds the messages that close features and answers whether a given feature is closed. A load
 * stores the blocking messages and then marks itself completed; questions wait for that mark, so
 * one asked early is answered late and not wrongly. The answer is the alert built from the first
 * message that names the feature, or null, and the answer effect also stores it as the current
 * one.
 */
import { inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { createActionGroup, createFeature, createReducer, emptyProps, on, props, Store } from '@ngrx/store';
import { catchError, concatMap, filter, map, Observable, of, switchMap, take, timeout } from 'rxjs';
import { ContributionService } from '@core/api/services/contribution-service';
import { UserProvider } from '@core/context/user-provider';
import type { CmsMessage } from '@core/models/cms';
import type { FeatureCode } from '@core/models/feature-code';
import { START_TIMEOUT } from '@core/startup/start-timeout';
import { StoreFeatureKey } from '@core/store/store-feature-key';
import { ContributionAlerts, ContributionAlertsViewModel } from '@design-system/alerts/contribution-alerts';

/**
 * The list and its mark belong to the load; the two current fields belong to the last question.
 */
export interface BlockingMessagesState {
  /**
   * Only messages of type BLOCKING; a failed load leaves the list as it was.
   */
  blockingMessages: readonly CmsMessage[];
  /** The first load has ended, well or not. */
  blockingMessagesLoadingCompleted: boolean;
  /** The answer to the last question about a feature: what the page shows that takes the place of a closed one. */
  currentAlerts: ContributionAlerts | null;
  /**
   * Tells an answer of null, meaning that nothing closes the feature, from no answer yet.
   */
  currentAlertsLoaded: boolean;
}

const initialState: BlockingMessagesState = {
  blockingMessages: [],
  blockingMessagesLoadingCompleted: false,
  currentAlerts: null,
  currentAlertsLoaded: false,
};

/**
 * The two load events have no case in the reducer. They only start effects, so until a new answer
 * arrives the state keeps the previous one.
 */
export const BlockingMessagesActions = createActionGroup({
  source: 'Blocking messages',
  events: {
    'Load blocking messages': emptyProps(),
    'Load blocking alerts': props<{ featureCode: FeatureCode }>(),
    'Blocking messages load success': props<{ blockingMessages: readonly CmsMessage[] }>(),
    'Blocking messages load completed': emptyProps(),
    'Set current alerts': props<{ currentAlerts?: ContributionAlerts | null }>(),
  },
});

/**
 * Neither mark returns to false. During a later load, questions are therefore answered from the
 * messages already held. An absent currentAlerts is stored as null, so readers need not handle
 * undefined.
 */
export const blockingMessagesFeature = createFeature({
  name: StoreFeatureKey.BLOCKING_MESSAGES,
  reducer: createReducer(
    initialState,
    on(BlockingMessagesActions.blockingMessagesLoadSuccess, (state, { blockingMessages }) => ({
      ...state,
      blockingMessages,
    })),
    on(BlockingMessagesActions.blockingMessagesLoadCompleted, (state) => ({
      ...state,
      blockingMessagesLoadingCompleted: true,
    })),
    on(BlockingMessagesActions.setCurrentAlerts, (state, { currentAlerts = null }) => ({
      ...state,
      currentAlerts,
      currentAlertsLoaded: true,
    })),
  ),
});

/** What closes a feature, or null; nothing before the messages of the sign-in are there. */
export const blockingAlertsOf = (
  featureCode: FeatureCode,
  store: Store,
  alerts: ContributionAlertsViewModel,
): Observable<ContributionAlerts | null> =>
  store.select(blockingMessagesFeature.selectBlockingMessagesLoadingCompleted).pipe(
    filter(Boolean),
    switchMap(() => store.select(blockingMessagesFeature.selectBlockingMessages)),
    map((messages) => messages.find(({ features }) => features?.includes(featureCode))),
    map((message) => alerts.buildContributionAlerts(message && [message])),
  );

/**
 * In load, the messages are stored before the mark is set; the other way round, a waiting question
 * would see the old list and could find its feature open. A failure or timeout sets only the mark,
 * so waiting pages go on, after a failed first load with no feature closed. The error is caught
 * inside switchMap, which keeps the effect alive for the next load. In answer, take(1) ends each
 * question: blockingAlertsOf goes on following the store, and concatMap would otherwise never
 * reach the second question.
 */
export const blockingMessagesEffects = {
  load: createEffect(
    (actions = inject(Actions), service = inject(ContributionService), user = inject(UserProvider)) =>
      actions.pipe(
        ofType(BlockingMessagesActions.loadBlockingMessages),
        switchMap(() =>
          service.getMessages(user.requireEmployeeId()).pipe(
            // Pages wait for them.
            timeout(START_TIMEOUT),
            map(({ items }) => (items ?? []).filter(({ type }) => type === 'BLOCKING')),
            concatMap((blockingMessages) => [
              BlockingMessagesActions.blockingMessagesLoadSuccess({ blockingMessages }),
              BlockingMessagesActions.blockingMessagesLoadCompleted(),
            ]),
            catchError(() => of(BlockingMessagesActions.blockingMessagesLoadCompleted())),
          ),
        ),
      ),
    { functional: true },
  ),

  answer: createEffect(
    (actions = inject(Actions), store = inject<Store>(Store), alerts = inject(ContributionAlertsViewModel)) =>
      actions.pipe(
        ofType(BlockingMessagesActions.loadBlockingAlerts),
        concatMap(({ featureCode }) => blockingAlertsOf(featureCode, store, alerts).pipe(take(1))),
        map((currentAlerts) => BlockingMessagesActions.setCurrentAlerts({ currentAlerts })),
      ),
    { functional: true },
  ),
};
