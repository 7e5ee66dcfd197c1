/*
 * Runs the requests behind the investor profile and its questionnaire, and turns their answers
 * into actions. The two loads use `switchMap`, so a newer request replaces the one under way;
 * saving and computing use `exhaustMap`, so a repeated command is ignored until the first has
 * ended. A save that should lead to a computation marks its success action, `computeAfterSave`
 * turns that mark into a new action, and `computeInvestorProfile` handles it. Failures are caught
 * inside each inner stream, which keeps the effect listening for the next action.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { inject } from '@angular/core';
import { createEffect, ofType } from '@ngrx/effects';
import type { Action } from '@ngrx/store';
import { catchError, defaultIfEmpty, exhaustMap, filter, map, mergeMap, of, switchMap, tap } from 'rxjs';
import { reportBugs } from '@core/api/report-bugs';
import { findQuestion, type FoundQuestion, isUnanswered } from '../builders/find-question';
import { QuestionnaireFactory } from '../builders/questionnaire-factory';
import { ProfileStatus, QuestionCode, type QuestionnaireStep } from '../models/questionnaire';
import { AdviceActions } from './advice-actions';
import { FUNCTIONAL, injectEffectContext, requireRecord } from './effect-context';

/**
 * The action's `questionGroupId` is the group's index within the topic, as `findQuestion` returned
 * it.
 */
const goTo = ({ topicCode, questionGroupIdx }: FoundQuestion) =>
  AdviceActions.loadQuestionGroup({ topicCode, questionGroupId: questionGroupIdx });

/** Lowering the number of children can leave an earlier number of dependants too high, which the API refuses. */
function findExcessDependants(steps: readonly QuestionnaireStep[]): FoundQuestion | undefined {
  // With children lowered to 1 and dependants still at "2", `Number("2") > 1` holds and the
  // dependants question is returned; dependants equal to children pass. Without a numeric number
  // of children there is nothing to compare, so the save goes ahead.
  const children = findQuestion(steps, ({ code }) => code === QuestionCode.CHILDREN)?.item.answerValue;
  if (typeof children !== 'number') return undefined;
  return findQuestion(
    steps,
    ({ code, answerValue }) => code === QuestionCode.DEPENDENT_CHILDREN && Number(answerValue) > children,
  );
}

const loadInvestorProfile = createEffect(
  ({ actions, api, call } = injectEffectContext()) =>
    actions.pipe(
      ofType(AdviceActions.investorProfileLoad),
      switchMap(() =>
        call((employeeId) => api.getInvestorProfile(employeeId)).pipe(
          map((profile) => AdviceActions.investorProfileLoadSuccess({ profile: requireRecord(profile) })),
          reportBugs,
          catchError((failure) => {
            // Only a 404 proves that no profile exists. After a 500, or an answer without an id,
            // the flag stays true, so a passing fault isn't taken for a missing profile.
            const hasNone = failure instanceof HttpErrorResponse && failure.status === 404;
            return of(AdviceActions.investorProfileLoadFailed({ hasAlreadyDefineInvestorProfile: !hasNone }));
          }),
        ),
      ),
    ),
  FUNCTIONAL,
);

const loadQuestions = createEffect(
  ({ actions, api, requests, state } = injectEffectContext(), factory = inject(QuestionnaireFactory)) =>
    actions.pipe(
      ofType(AdviceActions.questionsLoad),
      switchMap(() => {
        // Taken before the request, as the fallback should it fail.
        const { formData: held, topicsMenuItems: heldTopics } = state();
        const questions$ = api.getQuestions().pipe(
          map(({ items }) => {
            // Read again once the questions arrive, so that answers stored while the request was
            // under way are included.
            const { profileAnswers } = state();
            const formData = factory.buildFormData(items, profileAnswers);
            const topicsMenuItems = factory.buildStepItemsFromTopics(formData, profileAnswers);
            return AdviceActions.questionsLoadSuccess({ formData, topicsMenuItems });
          }),
        );
        // With no questions held there is nothing to fall back on: the failure is reported, and a
        // stream that ends without a value yields `questionsLoadFailed`.
        if (!held)
          return questions$.pipe(
            requests.reportFailure('unavailable'),
            defaultIfEmpty(AdviceActions.questionsLoadFailed()),
          );
        // The former ones can stay: their page also opens right after a save.
        const former = AdviceActions.questionsLoadSuccess({ formData: held, topicsMenuItems: heldTopics });
        // A failed refresh dispatches success with the former questions, so a page waiting on
        // `questionsLoadSuccessAction$` still opens.
        return questions$.pipe(
          reportBugs,
          catchError(() => of(former)),
        );
      }),
    ),
  FUNCTIONAL,
);

const saveQuestionnaire = createEffect(
  (
    { actions, api, bus, call, requests, state } = injectEffectContext(),
    factory = inject(QuestionnaireFactory),
  ) =>
    actions.pipe(
      ofType(AdviceActions.saveQuestionnaire),
      exhaustMap(({ computeAfterSave: wantsProfile }) => {
        // The reducers have already handled `saveQuestionnaire`, so this snapshot includes
        // whatever that action changed. The rest of the save works from it, even if the state
        // moves on.
        const { formData, profileId, profileStatus } = state();
        const steps = formData ?? [];
        const excess = findExcessDependants(steps);
        // No request is sent and no overlay opened. The failure goes first, so that whoever waits
        // for the save is released before the question to correct is loaded.
        if (excess) return of(AdviceActions.saveQuestionnaireFailed(), goTo(excess));

        const answers = { items: factory.buildAnswers(steps) };
        bus.publish('OPEN_EVENT');
        // Only an existing profile that isn't scored yet is patched. A held id with status
        // COMPLETED gives a PATCH; the same id with SCORED gives a POST, as does having no id.
        return call((employeeId) =>
          profileId === null || profileStatus === ProfileStatus.SCORED
            ? api.postExplicitInvestorProfile(employeeId, answers)
            : api.patchExplicitInvestorProfile(employeeId, answers),
        ).pipe(
          map(requireRecord),
          tap({ error: () => bus.publish('CLOSE_EVENT') }),
          mergeMap((profile): Action[] => {
            // The caller must want the profile and the API must call it completed. A plain save of
            // a completed questionnaire gives false and stops at saving.
            const computeAfterSave = wantsProfile && profile.status === ProfileStatus.COMPLETED;
            // Uses the answers just sent, since `profileAnswers` in the state may still be the
            // earlier ones.
            const topicsMenuItems = factory.buildStepItemsFromTopics(steps, answers.items);
            const saved = AdviceActions.saveQuestionnaireSuccess({
              profile,
              topicsMenuItems,
              computeAfterSave,
            });
            // The computation takes the open overlay over.
            if (computeAfterSave) return [saved];
            bus.publish('CLOSE_EVENT');
            if (!wantsProfile) return [saved];
            // The topic menu lets the employee skip questions.
            const skipped = findQuestion(steps, isUnanswered);
            // The saved action comes first, so the reducers handle the new profile and menu before
            // the skipped question is loaded.
            if (skipped) return [saved, goTo(skipped)];
            // Reached when the API doesn't call the profile completed although no unanswered
            // question is found, so there is no question to lead the employee to.
            bus.publish('ERROR_POPUP_EVENT');
            return [saved];
          }),
          requests.reportFailure('notice'),
          defaultIfEmpty(AdviceActions.saveQuestionnaireFailed()),
          requests.write(),
        );
      }),
    ),
  FUNCTIONAL,
);

/**
 * Going through a second action lets the reducers handle the saved profile before
 * `computeInvestorProfile` reads `profileId` from the state.
 */
const computeAfterSave = createEffect(
  ({ actions } = injectEffectContext()) =>
    actions.pipe(
      ofType(AdviceActions.saveQuestionnaireSuccess),
      filter((saved) => saved.computeAfterSave),
      map(() => AdviceActions.computeInvestorProfileAfterSave()),
    ),
  FUNCTIONAL,
);

/**
 * Both triggers share one `exhaustMap`, so a computation asked for while another runs is dropped,
 * whichever action started it. The id is read inside `call`, so a missing one fails this request
 * and leaves the effect alive.
 */
const computeInvestorProfile = createEffect(
  ({ actions, api, call, requests, requireId } = injectEffectContext()) =>
    actions.pipe(
      ofType(AdviceActions.computeInvestorProfile, AdviceActions.computeInvestorProfileAfterSave),
      exhaustMap(() =>
        call((employeeId) =>
          api.postExplicitInvestorProfileComputations(employeeId, requireId('profileId')),
        ).pipe(
          map((answer) =>
            AdviceActions.profileComputationSuccess({ investorProfile: requireRecord(answer) }),
          ),
          requests.reportFailure('notice'),
          requests.underOverlay(),
          requests.write(),
        ),
      ),
    ),
  FUNCTIONAL,
);

export const profileEffects = {
  loadInvestorProfile,
  loadQuestions,
  saveQuestionnaire,
  computeAfterSave,
  computeInvestorProfile,
};
