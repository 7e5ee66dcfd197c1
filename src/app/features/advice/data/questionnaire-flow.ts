import { inject, Injectable } from '@angular/core';
import { MediaProvider } from '@core/context/media-provider';
import { defer, EMPTY, filter, map, merge, type Observable, of, switchMap, take } from 'rxjs';
import type { QuestionnaireFormValues } from '../builders/questionnaire-factory';
import { AdviceFacade } from './advice-facade';

/** Runs a command, and emits once if its outcome is a success. It listens first: an outcome may come at once. */
function run(
  command: () => void,
  success$: Observable<void>,
  failure$: Observable<void> = EMPTY,
): Observable<unknown> {
  const start$ = defer(() => {
    command();
    return EMPTY;
  });
  return merge(success$.pipe(map(() => true)), failure$.pipe(map(() => false)), start$).pipe(
    take(1),
    filter(Boolean),
  );
}

/** The commands whose outcome a page waits for. Each stream emits once on success, and ends empty on failure. */
@Injectable({ providedIn: 'root' })
export class QuestionnaireFlow {
  private readonly facade = inject(AdviceFacade);
  private readonly media = inject(MediaProvider);

  /** The profile comes first: the questions are built with its answers, and a save without it starts a new one. */
  load(): Observable<unknown> {
    const { facade } = this;
    const isKnown$ = facade.hasInvestorProfileLoaded$.pipe(take(1));
    return isKnown$.pipe(
      switchMap((isKnown) =>
        isKnown ? of(true) : run(() => facade.loadInvestorProfile(), facade.loadInvestorProfileFinished$),
      ),
      switchMap(() => isKnown$),
      filter(Boolean),
      switchMap(() =>
        run(
          () => facade.loadQuestions(this.media.isAppMobile()),
          facade.questionsLoadSuccessAction$,
          facade.questionsLoadFailure$,
        ),
      ),
    );
  }

  /** Saves without computing the profile. */
  save(values: QuestionnaireFormValues): Observable<unknown> {
    const { facade } = this;
    return run(
      () => facade.saveQuestionnaire(values),
      facade.saveQuestionnaireSuccessAction$,
      facade.saveQuestionnaireFailure$,
    );
  }
}
