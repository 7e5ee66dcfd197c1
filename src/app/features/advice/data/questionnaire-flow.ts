import { inject, Injectable } from '@angular/core';
import { filter, type Observable, of, switchMap, take } from 'rxjs';
import { MediaProvider } from '@core/context/media-provider';
import { outcomeOf } from '@core/store/outcome-of';
import type { QuestionnaireFormValues } from '../builders/questionnaire-factory';
import { AdviceFacade } from './advice-facade';

/** The commands whose outcome a page waits for. Each stream emits once on success, and ends empty on failure. */
@Injectable({ providedIn: 'root' })
export class QuestionnaireFlow {
  private readonly facade = inject(AdviceFacade);
  private readonly media = inject(MediaProvider);

  /** Sends nothing when it is known already, or known that there is none. */
  loadProfile(): Observable<unknown> {
    const { facade } = this;
    const isKnown$ = facade.hasInvestorProfileLoaded$.pipe(take(1));
    return isKnown$.pipe(
      switchMap((isKnown) =>
        isKnown
          ? of(true)
          : outcomeOf(() => facade.loadInvestorProfile(), facade.loadInvestorProfileFinished$),
      ),
      switchMap(() => isKnown$),
      filter(Boolean),
    );
  }

  /** The profile comes first: the questions are built with its answers, and a save without it starts a new one. */
  load(): Observable<unknown> {
    const { facade } = this;
    return this.loadProfile().pipe(
      switchMap(() =>
        outcomeOf(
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
    return outcomeOf(
      () => facade.saveQuestionnaire(values),
      facade.saveQuestionnaireSuccessAction$,
      facade.saveQuestionnaireFailure$,
    );
  }
}
