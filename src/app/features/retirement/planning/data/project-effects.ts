/*
 * Loads and saves the employee's retirement project, loads its follow-up and saves the
 * notification setting. A new read replaces the one under way, while a write ignores further
 * triggers until it has ended, so a save is not cut off by the next. Answers of the reads pass
 * through the factory before they go out in success actions. A project that does not exist (404)
 * is reported apart from a failed load, and opening another page ends a project load, so that a
 * late answer cannot replace edits.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { inject } from '@angular/core';
import { createEffect, ofType } from '@ngrx/effects';
import {
  catchError,
  concat,
  defaultIfEmpty,
  EMPTY,
  exhaustMap,
  map,
  of,
  switchMap,
  takeUntil,
  throwError,
} from 'rxjs';
import { acceptUnreadableAnswer, LostAnswer } from '@core/api/accept-unreadable-answer';
import { reportBugs } from '@core/api/report-bugs';
import { PageStack } from '@core/navigation/page-stack';
import { fresh } from '@core/store/held';
import { injectOutdated } from '@core/store/outdated-by-writes';
import { RetirementProjectFactory } from '../builders/retirement-project-factory';
import { RetirementPlanningStep } from '../models/retirement-values';
import { injectEffectTools, required } from './effect-tools';
import {
  CurrentProjectActions,
  RetirementPlanningActions,
  RetirementPlanningApiActions as Api,
} from './retirement-planning-actions';

/** Fails silently: whoever asked decides whether the employee is told. */
export const loadProject = createEffect(
  (
    { actions$, api, request, requests } = injectEffectTools(),
    factory = inject(RetirementProjectFactory),
    { opening$ } = inject(PageStack),
    outdated$ = injectOutdated('retirement plan'),
  ) =>
    actions$.pipe(
      ofType(CurrentProjectActions.load),
      switchMap(() =>
        fresh(() => request((id) => api.getCurrentProject(id)), outdated$).pipe(
          map((record) => factory.buildRetirementProjectVM(record)),
          required('project'),
          map((project) => Api.currentProjectLoadSuccess({ project })),
          reportBugs,
          catchError((failure) =>
            of(
              failure instanceof HttpErrorResponse && failure.status === 404
                ? Api.currentProjectNotFound()
                : Api.currentProjectLoadFailure(),
            ),
          ),
          // The next page may edit what the answer would replace.
          takeUntil(opening$),
          requests.pending(),
        ),
      ),
    ),
  { functional: true },
);

/** Read at each visit of its page, which a failure closes only while there is nothing to show. */
export const loadFollowUp = createEffect(
  (
    { actions$, api, request, requests, state } = injectEffectTools(),
    factory = inject(RetirementProjectFactory),
  ) =>
    actions$.pipe(
      ofType(CurrentProjectActions.loadCurrentFollowUp),
      switchMap(() =>
        request((id) => api.getCurrentProjectFollowUp(id)).pipe(
          map(({ items }) => factory.buildRetirementProjectTrackingVM(items.at(0))),
          required('follow-up'),
          map((tracking) => Api.currentProjectFollowUpLoadSuccess({ tracking })),
          state().currentProjectTracking ? catchError(() => EMPTY) : requests.reportFailure('unavailable'),
          defaultIfEmpty(Api.currentProjectFollowUpLoadFailure()),
          requests.pending('followup'),
        ),
      ),
    ),
  { functional: true },
);

/**
 * Saves the whole project for the given step. On an error, the failure action goes out first and
 * the error is then thrown again: without the action the store would not learn of the failure, and
 * without the rethrow `reportFailure` would have nothing to report. `isLost` is true only for a
 * `LostAnswer`.
 */
export const updateProject = createEffect(
  (
    { actions$, api, request, requests, savingAmount$, state, underOverlay } = injectEffectTools(),
    factory = inject(RetirementProjectFactory),
  ) =>
    actions$.pipe(
      ofType(CurrentProjectActions.update),
      exhaustMap(({ step }) => {
        // The success action carries this same project, so it tells what was sent even if the
        // state has moved on during the call.
        const { currentProject, currentSavingAmount: held } = state();
        const project = currentProject ?? {};
        // True for a save that covers an action plan. With a plan in the project, an omitted
        // `step` gives true and `ESTIMATE` gives false; without a plan it is false for whichever
        // step.
        const holdsPlan = step !== RetirementPlanningStep.ESTIMATE && !!project.actionPlan;
        // The savings are fetched only when a plan is being saved and no total is held. Otherwise
        // the held value goes to the factory as it is, and without a plan that may be null. A
        // failed fetch prevents the save and ends like a failed save.
        return request((id) =>
          // A plan is saved with the total of the savings, which may still be loading or have failed.
          (holdsPlan && held === null ? savingAmount$ : of(held)).pipe(
            switchMap((savingAmount) =>
              api
                .putCurrentProject(id, factory.buildRetirementProject(project, step, savingAmount))
                .pipe(acceptUnreadableAnswer),
            ),
            map(() => Api.currentProjectUpdateSuccess({ project, holdsPlan })),
          ),
        ).pipe(
          underOverlay(),
          catchError((failure: unknown) =>
            concat(
              of(Api.currentProjectUpdateFailure({ isLost: failure instanceof LostAnswer, holdsPlan })),
              throwError(() => failure),
            ),
          ),
          requests.reportFailure('notice'),
          requests.pending(),
        );
      }),
    ),
  { functional: true },
);

/**
 * The action has no payload: the choice is read from the state, so it must be stored there before
 * this action is dispatched.
 */
export const updateNotifications = createEffect(
  ({ actions$, api, noticeFailure, request, state } = injectEffectTools()) =>
    actions$.pipe(
      ofType(RetirementPlanningActions.updateActionPlanNotifications),
      exhaustMap(() => {
        // An absent project, plan or setting counts as not subscribed. The constant also makes the
        // success action repeat the value that was sent, not one chosen while the call was under
        // way.
        const hasSubscribed = !!state().currentProject?.actionPlan?.hasSubscribedToNotifications;
        return request((id) => api.putActionPlanNotifications(id, hasSubscribed)).pipe(
          acceptUnreadableAnswer,
          map(() => RetirementPlanningActions.actionPlanNotificationsUpdateSuccess({ hasSubscribed })),
          noticeFailure(RetirementPlanningActions.actionPlanNotificationsUpdateFailure()),
        );
      }),
    ),
  { functional: true },
);
