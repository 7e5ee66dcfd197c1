/*
 * Shows the topic menu and the current question group, and passes the answers on to the facade.
 * The group arrives from the facade as a signal, a form is built from it, and a submit sends the
 * form's values back, which asks for the next questions or, on the last one, saves. The public
 * signals and methods let the host page draw and wire its own buttons. When another question
 * replaces the one on screen, the focus moves to its heading and the host is told.
 */
import {
  afterRenderEffect,
  Component,
  computed,
  type ElementRef,
  inject,
  linkedSignal,
  output,
  untracked,
  viewChild,
} from '@angular/core';
import { outputFromObservable, toSignal } from '@angular/core/rxjs-interop';
import { createWrite } from '@core/page/create-write';
import { loadOnVisit } from '@core/page/load-on-visit';
import { onEachVisit } from '@core/page/on-each-visit';
import { LoadState } from '@design-system/feedback/load-state';
import { fromControl } from '@design-system/inputs/from-control';
import { Icon } from '@design-system/text/icon';
import { Paragraph } from '@design-system/text/paragraph';
import { TranslatePipe } from '@ngx-translate/core';
import { map, of } from 'rxjs';
import { buildQuestionForm, readQuestionForm } from '../builders/question-form';
import { AdviceFacade } from '../data/advice-facade';
import { QuestionnaireFlow } from '../data/questionnaire-flow';
import { QuestionCode } from '../models/questionnaire';
import { QuestionField } from './question-field';
import { StepLightMenu } from './step-light-menu';

/** The topic menu and the current question. Its page draws the two buttons. */
@Component({
  selector: 'app-questionnaire-component',
  imports: [Icon, LoadState, Paragraph, QuestionField, StepLightMenu, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-load-state
      emptyTitle="component.advice.profile.empty-title"
      emptyText="component.advice.profile.empty-text"
      [load]="questions"
      [isEmpty]="!questionFormData()"
    >
      <app-step-light-menu
        [title]="'component.advice.questionnaire.menu.title' | translate"
        [subtitle]="'component.advice.questionnaire.menu.subtitle' | translate"
        [information]="'component.advice.questionnaire.menu.information' | translate"
        [items]="topics()"
        [currentItemIdx]="currentStepIdx()"
        (itemClicked)="onMenuItemClicked($event)"
      />
      @if (questionFormData(); as group) {
        <h3
          #heading
          class="tq5-component-heading mt-7 mb-4 w-fit text-(length:--app-h2) leading-(--app-h2-line)"
          tabindex="0"
        >
          {{ group.items[0]?.label }}
        </h3>
        @for (indication of group.indications; track $index) {
          <div class="mb-4 flex gap-2 rounded-md bg-secondary-A200 p-3">
            <app-icon name="info" size="sm" color="secondary" />
            <app-paragraph class="min-w-0" variant="p2">{{ indication }}</app-paragraph>
          </div>
        }
        <form novalidate (submit)="$event.preventDefault(); onSubmit()">
          @for (item of group.items; track item.code) {
            @if (currentForm().controls[item.code]; as control) {
              <app-question-field [item]="item" [control]="control" />
            }
          }
        </form>
      }
    </app-load-state>
  `,
})
export class QuestionnaireComponent {
  private readonly facade = inject(AdviceFacade);
  private readonly flow = inject(QuestionnaireFlow);

  readonly questionnaireFinished = outputFromObservable(
    onEachVisit(() => this.facade.profileComputationSuccessAction$),
  );
  readonly quitQuestionnaire = output();
  readonly questionChanged = output();

  /**
   * requireSync makes the signal throw unless the stream emits during subscription, in exchange
   * for a type without undefined.
   */
  protected readonly topics = toSignal(this.facade.topics$, { requireSync: true });
  protected readonly currentStepIdx = toSignal(this.facade.currentStepIdx$, { requireSync: true });
  /**
   * Undefined until a group is there, which the template, the form and canSubmit each allow for.
   */
  protected readonly questionFormData = toSignal(this.facade.currentQuestionGroup$);
  /**
   * A group that is already held stands in for a finished load, so the flow is not asked to load
   * again.
   */
  protected readonly questions = loadOnVisit(() => (this.questionFormData() ? of(true) : this.flow.load()));

  private readonly children = toSignal(
    this.facade.getQuestionByCode(QuestionCode.CHILDREN).pipe(map((item) => item?.answerValue)),
  );
  /**
   * A new group or a new children answer builds a new form object, which starts out with its own
   * dirty and valid state.
   */
  protected readonly currentForm = computed(() =>
    buildQuestionForm(this.questionFormData()?.items ?? [], this.children()),
  );
  private readonly isValid = fromControl(this.currentForm, ({ valid }) => valid);
  /** Stays true on the following screens. */
  private readonly hasChanged = linkedSignal<boolean, boolean>({
    source: fromControl(this.currentForm, ({ dirty }) => dirty),
    // An edit gives true. The next question's form reports dirty as false, but the previous value
    // true wins, so the result stays true. On the first run there is no previous value and the
    // form alone decides.
    computation: (isDirty, previous) => isDirty || previous?.value === true,
  });
  private readonly hasProfile = toSignal(this.facade.hasAlreadyDefineInvestorProfile$, { requireSync: true });
  private readonly heading = viewChild<ElementRef<HTMLElement>>('heading');
  /**
   * The form is read when the save runs, not when this field is set up, so the values are those of
   * the question on screen at that moment.
   */
  private readonly save = createWrite(
    () => this.flow.save(readQuestionForm(this.currentForm())),
    () => this.quitQuestionnaire.emit(),
  );

  readonly isLastQuestion = toSignal(this.facade.isLastQuestion$, { requireSync: true });
  /**
   * An empty form group counts as valid in Angular, so validity alone would allow a submit before
   * any question is there.
   */
  readonly canSubmit = computed(() => !!this.questionFormData() && this.isValid());
  /**
   * Without a profile the button waits for a first edit; with one it shows at once. The last
   * question hides it in both cases, since submitting there saves already.
   */
  readonly isSaveButtonDisplayed = computed(
    () => (this.hasChanged() || this.hasProfile()) && !this.isLastQuestion(),
  );

  constructor() {
    // A computed passes on a change only when the code differs, so a new group object with the
    // same first question does not run the effect again.
    const code = computed(() => this.questionFormData()?.items[0]?.code);
    let shown: string | undefined;
    // The first question leaves the focus with the page's title.
    afterRenderEffect(() => {
      // The old code has to be read before it is overwritten. Going from nothing to 'children'
      // leaves previous undefined and announces nothing; going from 'children' to 'c' announces
      // the new question.
      const previous = shown;
      shown = code();
      // untracked keeps the heading signal, which announceQuestion reads, from becoming another
      // trigger of this effect.
      if (previous) untracked(() => this.announceQuestion());
    });
  }

  onSubmit(): void {
    if (!this.canSubmit()) return;
    // Read before the facade is called, because that call can change the current group and with it
    // the form.
    const values = readQuestionForm(this.currentForm());
    // The second argument asks for the profile to be computed once the answers are saved.
    if (this.isLastQuestion()) this.facade.saveQuestionnaire(values, true);
    else this.facade.loadNextQuestions(values);
  }

  onSaveBtnClicked(): void {
    this.save.run();
  }

  protected onMenuItemClicked(topicCode: string): void {
    this.facade.selectTopicMenu(topicCode);
  }

  private announceQuestion(): void {
    // preventScroll keeps the browser from jumping to the heading, so the scroll position is left
    // to the host, which hears of the change next.
    this.heading()?.nativeElement.focus({ preventScroll: true });
    this.questionChanged.emit();
  }
}
