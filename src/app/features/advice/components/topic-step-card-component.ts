/*
 * Shows one topic with its completion, its label and a button whose look and text depend on
 * whether the topic is completed. The button selects the topic's question group in the facade and
 * then tells the host to go to the questionnaire. Whether the card is locked and whether its
 * completion is drawn is up to the host.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { Button } from '@design-system/buttons/button';
import { Paragraph } from '@design-system/text/paragraph';
import { TranslatePipe } from '@ngx-translate/core';
import { AdviceFacade } from '../data/advice-facade';
import { Percentage } from '../models/progress';
import type { TopicMenuItem } from '../models/questionnaire';
import { CircularProgressComponent } from './circular-progress-component';

/** One topic of the questionnaire, how far it is answered, and the way into it. */
@Component({
  selector: 'app-topic-step-card-component',
  imports: [Button, CircularProgressComponent, Paragraph, TranslatePipe],
  host: {
    class: 'tq5-theme-layer-xs flex flex-col gap-4 p-4',
    role: 'group',
    '[attr.aria-label]': 'currentTopicStep().label',
  },
  template: `
    @let topic = currentTopicStep();
    <div class="flex flex-1 flex-col items-center wrap-anywhere" [class.opacity-75]="disabled()">
      @if (displayCompletionRate()) {
        <app-circular-progress-component class="mb-2" [progress]="progress()" />
      }
      <app-paragraph align="center" weight="bold">{{ topic.label }}</app-paragraph>
      @if (topic.indication) {
        <!-- Dimmed, the usual grey would lack contrast. -->
        <app-paragraph align="center" variant="p2" [color]="disabled() ? 'darkgrey' : 'grey'">{{
          topic.indication
        }}</app-paragraph>
      }
    </div>
    @if (disabled()) {
      <app-paragraph class="-mb-2" align="center" variant="p3" color="grey">
        {{ 'component.advice.profile.topic-cards.locked' | translate }}
      </app-paragraph>
    }
    @let isCompleted = topic.status === 'COMPLETED';
    <app-button
      [variant]="isCompleted ? 'outline' : 'solid'"
      [label]="
        isCompleted
          ? 'component.advice.profile.topic-cards.button-completed-label'
          : 'component.advice.profile.topic-cards.button-label'
      "
      [disabled]="disabled()"
      (click)="goToTopic(topic)"
    />
  `,
})
export class TopicStepCardComponent {
  readonly currentTopicStep = input.required<TopicMenuItem>();
  /**
   * Independent of the topic's own status. It dims the card, adds the locked note and disables the
   * button.
   */
  readonly disabled = input(false);
  readonly displayCompletionRate = input(true);
  /**
   * Carries no value, because the choice has already been handed to the facade when this fires.
   */
  readonly goToQuestionnaire = output();

  private readonly facade = inject(AdviceFacade);
  /**
   * A computed runs when it is first read, so no Percentage is built while the completion is
   * hidden.
   */
  protected readonly progress = computed(
    () => new Percentage(this.currentTopicStep().completionRate.completionRateForTopic),
  );

  protected goToTopic({ value, completionRate }: TopicMenuItem): void {
    // The selection comes before the event, so a host that navigates on it does so after the
    // facade was told the topic and group. Both come from the same item and so belong together.
    this.facade.selectQuestionGroup(value, completionRate.questionGroupIdx);
    this.goToQuestionnaire.emit();
  }
}
