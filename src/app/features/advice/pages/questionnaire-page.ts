import { Component, inject } from '@angular/core';
import { QueryProgressIndicator } from '@core/api/query-progress-indicator';
import { PageStack } from '@core/navigation/page-stack';
import { AdviceRoute } from '@core/navigation/routes/advice-route';
import { Button } from '@design-system/buttons/button';
import { PageLayout } from '@design-system/page/page-layout';
import { QuestionnaireComponent } from '../components/questionnaire-component';
import { injectProfileJourney } from '../data/profile-journey';

@Component({
  selector: 'app-questionnaire-page',
  imports: [Button, PageLayout, QuestionnaireComponent],
  template: `
    <app-page-layout #frame [stickyFooterContent]="footer">
      <app-questionnaire-component
        #questionnaire
        (questionnaireFinished)="journey.goToNextStep()"
        (quitQuestionnaire)="onQuitQuestionnaire()"
        (questionChanged)="frame.scrollToTop()"
      />
    </app-page-layout>
    <ng-template #footer>
      <!-- Not a validate button, whose pause after a press would last into the next question. -->
      <app-button
        [label]="
          questionnaire.isLastQuestion()
            ? 'component.advice.questionnaire.form.discover-profile'
            : 'component.advice.questionnaire.form.next-question'
        "
        [disabled]="!questionnaire.canSubmit() || isWriting()"
        (click)="questionnaire.onSubmit()"
      />
      @if (questionnaire.isSaveButtonDisplayed()) {
        <app-button
          variant="outline"
          label="component.advice.questionnaire.menu.save-btn"
          [disabled]="!questionnaire.canSubmit() || isWriting()"
          (click)="questionnaire.onSaveBtnClicked()"
        />
      }
    </ng-template>
  `,
})
export class QuestionnairePage {
  private readonly pages = inject(PageStack);
  protected readonly isWriting = inject(QueryProgressIndicator).isWriting;
  protected readonly journey = injectProfileJourney();

  /** Without the state: saving for later leaves the profit-sharing reply. */
  protected onQuitQuestionnaire(): void {
    void this.pages.forward(AdviceRoute.DEFINE_PROFILE_FULL);
  }
}
