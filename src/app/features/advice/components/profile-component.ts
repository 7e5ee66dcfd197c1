/*
 * Loads the questionnaire and shows the profile banner with one card per topic, leaving navigation
 * to the parent through an output. The facade's streams supply the state and the flow does the
 * loading. Topics open one after the other: a card is disabled until the topic before it is
 * complete. Once the profile is completed or scored, the completion rates and the explanatory card
 * disappear.
 */
import { Component, computed, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { loadOnVisit, type PageLoad } from '@core/page/load-on-visit';
import { ValidateButtonComponent } from '@design-system/buttons/validate-button-component';
import { LoadState } from '@design-system/feedback/load-state';
import { Heading } from '@design-system/text/heading';
import { TranslatePipe } from '@ngx-translate/core';
import { of } from 'rxjs';
import { AdviceFacade } from '../data/advice-facade';
import { QuestionnaireFlow } from '../data/questionnaire-flow';
import { InformationExpansionCardComponent } from '../public-ui/information-expansion-card-component';
import { InvestorProfileBannerComponent } from './investor-profile-banner-component';
import { TopicStepCardComponent } from './topic-step-card-component';

/** Where the employee's investor profile stands, and a card for each topic of the questionnaire. */
@Component({
  selector: 'app-profile-component',
  imports: [
    Heading,
    InformationExpansionCardComponent,
    InvestorProfileBannerComponent,
    LoadState,
    TopicStepCardComponent,
    TranslatePipe,
    ValidateButtonComponent,
  ],
  host: { class: 'grid grid-cols-1 gap-4' },
  template: `
    <app-investor-profile-banner-component class="empty:hidden">
      @if (isCompleted()) {
        <app-validate-button-component
          class="w-full md:w-auto"
          label="component.advice.profile.profile-banner.button.update-profile"
          [disabled]="false"
          (validate)="computeInvestorProfile()"
        />
      }
    </app-investor-profile-banner-component>
    @if (isKnown() && !hasBanner()) {
      <app-heading class="[&>*]:mt-1 [&>*]:mb-0" variant="h4">
        {{ 'component.advice.profile.title' | translate }}
      </app-heading>
    }
    <app-load-state
      emptyTitle="component.advice.profile.empty-title"
      emptyText="component.advice.profile.empty-text"
      [load]="questions"
      [isEmpty]="cards().length === 0"
    >
      <div class="card-columns">
        @for (card of cards(); track $index) {
          <app-topic-step-card-component
            [currentTopicStep]="card.topic"
            [disabled]="card.disabled"
            [displayCompletionRate]="!isAnswered()"
            (goToQuestionnaire)="goToQuestionnaire.emit()"
          />
        }
      </div>
    </app-load-state>
    @if (!isAnswered()) {
      <app-information-expansion-card-component informationType="define-profile" expanded="false" />
    }
  `,
})
export class ProfileComponent {
  /**
   * Carries no topic: the event only says that the questionnaire is to be opened.
   */
  readonly goToQuestionnaire = output();

  /**
   * Both services must stand above the fields that use them, as field initialisers run from top to
   * bottom.
   */
  private readonly facade = inject(AdviceFacade);
  private readonly flow = inject(QuestionnaireFlow);
  /**
   * `requireSync` throws if the stream has no value on subscription. In return the list is never
   * undefined, and `cards` can map it straight away.
   */
  private readonly topics = toSignal(this.facade.topics$, { requireSync: true });
  private readonly isScored = toSignal(this.facade.isProfileScored$, { requireSync: true });

  /**
   * Undefined until the stream emits, so the heading waits instead of appearing and then giving
   * way to the banner.
   */
  protected readonly isKnown = toSignal(this.facade.hasInvestorProfileLoaded$);
  protected readonly hasBanner = toSignal(this.facade.showProfileBanner$);
  /**
   * Also decides whether the banner gets its button; a score alone is not enough for that.
   */
  protected readonly isCompleted = toSignal(this.facade.isProfileCompleted$, { requireSync: true });
  /**
   * Either is enough, so a scored profile hides the rates even when its questionnaire is not
   * complete.
   */
  protected readonly isAnswered = computed(() => this.isCompleted() || this.isScored());
  /** Only once: another load would drop the answers that were never saved, also those of a topic opened meanwhile. */
  protected readonly questions: PageLoad<unknown> = loadOnVisit(() =>
    this.questions.status() === 'ready' ? of(true) : this.flow.load(),
  );
  /**
   * Only the topic directly before counts, and the first is open in any case. With rates of 100,
   * 66 and 0 the first two cards are open and the third is disabled.
   */
  protected readonly cards = computed(() =>
    this.topics().map((topic, i, all) => ({
      topic,
      disabled: i > 0 && all[i - 1]?.completionRate.completionRateForTopic !== 100,
    })),
  );

  protected computeInvestorProfile(): void {
    // Only starts the computation; the outcome reaches this component through the facade's
    // streams.
    this.facade.computeInvestorProfile();
  }
}
