import { HttpErrorResponse } from '@angular/common/http';
import { inject } from '@angular/core';
import { createEffect, ofType } from '@ngrx/effects';
import { catchError, defaultIfEmpty, exhaustMap, map, of, switchMap } from 'rxjs';
import { acceptUnreadableAnswer } from '@core/api/accept-unreadable-answer';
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
  ({ actions$, api, request, requests } = injectEffectTools(), factory = inject(RetirementProjectFactory)) =>
    actions$.pipe(
      ofType(CurrentProjectActions.load),
      switchMap(() =>
        request((id) => api.getCurrentProject(id)).pipe(
          map((record) => factory.buildRetirementProjectVM(record)),
          required('project'),
          map((project) => Api.currentProjectLoadSuccess({ project })),
          catchError((failure) =>
            of(
              failure instanceof HttpErrorResponse && failure.status === 404
                ? Api.currentProjectNotFound()
                : Api.currentProjectLoadFailure(),
            ),
          ),
          requests.pending(),
        ),
      ),
    ),
  { functional: true },
);

export const loadFollowUp = createEffect(
  ({ actions$, api, request, requests } = injectEffectTools(), factory = inject(RetirementProjectFactory)) =>
    actions$.pipe(
      ofType(CurrentProjectActions.loadCurrentFollowUp),
      switchMap(() =>
        request((id) => api.getCurrentProjectFollowUp(id)).pipe(
          map(({ items }) => factory.buildRetirementProjectTrackingVM(items.at(0))),
          required('follow-up'),
          map((tracking) => Api.currentProjectFollowUpLoadSuccess({ tracking })),
          requests.reportFailure('unavailable'),
          defaultIfEmpty(Api.currentProjectFollowUpLoadFailure()),
          requests.pending('followup'),
        ),
      ),
    ),
  { functional: true },
);

export const updateProject = createEffect(
  (
    {
      actions$,
      api,
      noticeFailure,
      request,
      requests,
      savingAmount$,
      state,
      underOverlay,
    } = injectEffectTools(),
    factory = inject(RetirementProjectFactory),
  ) =>
    actions$.pipe(
      ofType(CurrentProjectActions.update),
      exhaustMap(({ step }) =>
        request((id) => {
          const { currentProject, currentSavingAmount: held } = state();
          const holdsPlan = step !== RetirementPlanningStep.ESTIMATE && !!currentProject?.actionPlan;
          // A plan is saved with the total of the savings, which may still be loading or have failed.
          return (holdsPlan && held === null ? savingAmount$ : of(held)).pipe(
            switchMap((savingAmount) => {
              const project = factory.buildRetirementProject(currentProject ?? {}, step, savingAmount);
              return api.putCurrentProject(id, project).pipe(
                acceptUnreadableAnswer,
                map(() => Api.currentProjectUpdateSuccess({ status: project.actionPlan?.status })),
              );
            }),
          );
        }).pipe(underOverlay(), noticeFailure(Api.currentProjectUpdateFailure()), requests.pending()),
      ),
    ),
  { functional: true },
);

export const updateNotifications = createEffect(
  ({ actions$, api, noticeFailure, request, state } = injectEffectTools()) =>
    actions$.pipe(
      ofType(RetirementPlanningActions.updateActionPlanNotifications),
      exhaustMap(() =>
        request((id) =>
          api.putActionPlanNotifications(
            id,
            !!state().currentProject?.actionPlan?.hasSubscribedToNotifications,
          ),
        ).pipe(
          acceptUnreadableAnswer,
          map(() => RetirementPlanningActions.actionPlanNotificationsUpdateSuccess()),
          noticeFailure(RetirementPlanningActions.actionPlanNotificationsUpdateFailure()),
        ),
      ),
    ),
  { functional: true },
);
