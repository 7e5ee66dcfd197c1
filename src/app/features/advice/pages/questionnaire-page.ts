/*
 * Hosts the questionnaire and keeps its buttons in a sticky footer. The buttons call the
 * questionnaire through a template reference, and it answers through outputs: finishing goes to
 * the journey's next step, quitting leads to the profile page, and a changed question scrolls the
 * frame to the top. The progress through the questions lives in the questionnaire, while the page
 * only navigates.
 */
import { Component, inject } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { AdviceRoute } from '@core/navigation/routes/advice-route';
import { Button } from '@design-system/buttons/button';
import { DisableAfterClick } from '@design-system/directives/disable-after-click';
import { PageLayout } from '@design-system/page/page-layout';
import { QuestionnaireComponent } from '../components/questionnaire-component';
import { injectProfileJourney } from '../data/profile-journey';

/**
 * The footer can reach `#questionnaire` because both stand in the same template; moved to a
 * component of its own, it would lose that link. Both buttons depend on the same `canSubmit()`.
 */
@Component({
  selector: 'app-questionnaire-page',
  imports: [Button, DisableAfterClick, PageLayout, QuestionnaireComponent],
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
      <app-button
        [label]="
          questionnaire.isLastQuestion()
            ? 'component.advice.questionnaire.form.discover-profile'
            : 'component.advice.questionnaire.form.next-question'
        "
        [appDisableAfterClick]="!questionnaire.canSubmit()"
        (click)="questionnaire.onSubmit()"
      />
      @if (questionnaire.isSaveButtonDisplayed()) {
        <app-button
          variant="outline"
          label="component.advice.questionnaire.menu.save-btn"
          [appDisableAfterClick]="!questionnaire.canSubmit()"
          (click)="questionnaire.onSaveBtnClicked()"
        />
      }
    </ng-template>
  `,
})
export class QuestionnairePage {
  private readonly pages = inject(PageStack);
  /**
   * Finishing follows the journey, whereas quitting goes to a fixed route.
   */
  protected readonly journey = injectProfileJourney();

  /** Without the state: saving for later leaves the profit-sharing reply. */
  protected onQuitQuestionnaire(): void {
    void this.pages.forward(AdviceRoute.DEFINE_PROFILE_FULL);
  }
}
