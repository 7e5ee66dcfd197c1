/*
 * Asks for the aim of a project and then for its horizon in years, both held in one form group.
 * questionNumber decides which question is rendered; the controls outlive the switch, so going
 * back keeps the answers. The entry signal mirrors the form for the template and for canSubmit. On
 * submit both answers go to AdviceFacade with the product's id, and the component itself emits
 * nothing about the result: its one output is for leaving by the back button.
 */
import {
  Component,
  computed,
  type ElementRef,
  inject,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { MatRadioGroup } from '@angular/material/radio';
import { TranslatePipe } from '@ngx-translate/core';
import { ApiProvider } from '@core/api/api-provider';
import { Button } from '@design-system/buttons/button';
import { PeriodUnitPipe } from '@design-system/formatters/period-unit-pipe';
import { FormValidators } from '@design-system/forms/form-validators';
import { FieldError } from '@design-system/inputs/field-error';
import { fromControl } from '@design-system/inputs/from-control';
import { Input } from '@design-system/inputs/input';
import { RadioButton } from '@design-system/inputs/radio-button';
import { AdviceFacade } from '@features/advice/public';
import { PROJECT_AIMS } from '../models/project-aims';

const TEXTS = 'component.advice.advisable-product-project.form';
const FORM_TEXTS = 'component.advice.questionnaire.form';
/**
 * Both limits feed the validators and the error texts, so a message cannot disagree with the rule
 * it explains.
 */
const MIN_YEARS = 1;
const MAX_YEARS = 45;
/**
 * The order is the priority: the first entry whose error is present gives the message. A horizon
 * of 60 fails max and shows that text with 45. An empty field fails only the required rule, which
 * has no entry here, so it blocks the submit without a message.
 */
const HORIZON_ERRORS = [
  { error: 'min', text: `${FORM_TEXTS}.controls.minimum`, value: MIN_YEARS },
  { error: 'max', text: `${FORM_TEXTS}.controls.maximum`, value: MAX_YEARS },
  { error: 'noDecimalValidator', text: `${FORM_TEXTS}.controls.pattern` },
];

/** The aim of a plan, then its horizon. Submitting always creates a new project. */
@Component({
  selector: 'app-project-form-component',
  imports: [
    Button,
    FieldError,
    Input,
    MatRadioGroup,
    PeriodUnitPipe,
    RadioButton,
    ReactiveFormsModule,
    TranslatePipe,
  ],
  host: { class: 'tq5-theme-layer-xs block p-4 md:p-6' },
  template: `
    <p class="soft tq5-theme-p2">
      {{ '${FORM_TEXTS}.question' | translate: { questionNumber: questionNumber(), totalQuestions: 2 } }}
    </p>
    <h3 #heading id="project-question" class="tq5-component-heading page-focus mt-1" tabindex="-1">
      {{ '${TEXTS}.question-' + questionNumber() + '.question' | translate }}
    </h3>
    @if (questionNumber() === 1) {
      @if (availableAnswers().length) {
        <mat-radio-group
          class="grid gap-3"
          [formControl]="form.controls.project"
          [attr.aria-label]="'${FORM_TEXTS}.select-arial-label' | translate"
        >
          @for (answer of availableAnswers(); track answer.value) {
            <app-radio-button [outline]="true" [label]="answer.label" [value]="answer.value" />
          }
        </mat-radio-group>
      } @else {
        <p>{{ '${TEXTS}.no-aim' | translate }}</p>
      }
      <div class="mt-6 flex flex-col-reverse gap-2.5 md:flex-row md:justify-between">
        <app-button variant="outline" [label]="backButtonLabel()" (click)="backFromForm.emit()" />
        <app-button label="${FORM_TEXTS}.next-question" [disabled]="!entry().hasAim" (click)="ask(2)" />
      </div>
    } @else {
      <app-input
        class="md:max-w-64"
        type="number"
        step="1"
        autocomplete="off"
        placeHolder="0"
        ariaLabelledby="project-question"
        [suffix]="entry().years | periodUnit: 'YEAR'"
        [control]="form.controls.horizon"
        [hasGroupError]="!!entry().error"
        (keydown.enter)="submit()"
      >
        @if (entry().error; as error) {
          <app-field-error>{{ error.text | translate: { value: error.value } }}</app-field-error>
        }
      </app-input>
      <div class="mt-6 flex flex-col-reverse gap-2.5 md:flex-row md:justify-between">
        <app-button variant="outline" label="${FORM_TEXTS}.previous-question" (click)="ask(1)" />
        <app-button [label]="submitButtonLabel()" [disabled]="!canSubmit()" (click)="submit()" />
      </div>
    }
  `,
})
export class ProjectFormComponent {
  readonly backButtonLabel = input(`${TEXTS}.back-to-my-products`);
  readonly submitButtonLabel = input('component.common.i-continue');
  /**
   * The code selects the aims on offer, and the id goes with the new project.
   */
  readonly currentProductForProject = input.required<{ id: string; code: string }>();
  readonly backFromForm = output();

  private readonly adviceFacade = inject(AdviceFacade);
  /**
   * Undefined until the first emission, which canSubmit reads as nothing pending.
   */
  private readonly isPending = toSignal(inject(ApiProvider).isPending());
  private readonly heading = viewChild.required<ElementRef<HTMLElement>>('heading');

  protected readonly questionNumber = signal<1 | 2>(1);
  /**
   * PEE gets all five aims, while PERCO gets only SAVING, RETIREMENT and PURCHASE. A code that no
   * aim allows gives an empty list, and the template then shows a text in place of the radio
   * group.
   */
  protected readonly availableAnswers = computed(() =>
    PROJECT_AIMS.filter((aim) => aim.allowedProductCodes.includes(this.currentProductForProject().code)),
  );
  /**
   * The horizon is null while its field is empty, the project is always a string. The names of
   * these controls are used in the template and in entry.
   */
  protected readonly form = new FormGroup({
    project: new FormControl('', { nonNullable: true, validators: Validators.required }),
    horizon: new FormControl<number | null>(null, [
      Validators.required,
      Validators.min(MIN_YEARS),
      Validators.max(MAX_YEARS),
      FormValidators.noDecimalValidator,
    ]),
  });
  /**
   * The form's own properties are not signals, so the computed values and the template read this
   * copy. hasAim looks at the first control alone: valid also needs the horizon, which is still
   * empty when the first question is answered.
   */
  protected readonly entry = fromControl(signal(this.form), ({ valid, controls }) => ({
    valid,
    hasAim: controls.project.valid,
    // The plural while the field is empty.
    years: controls.horizon.value ?? 2,
    error: HORIZON_ERRORS.find(({ error }) => controls.horizon.hasError(error)),
  }));
  /**
   * A pending call blocks the submit, so a second press meanwhile does not create a second
   * project.
   */
  protected readonly canSubmit = computed(() => this.entry().valid && !this.isPending());

  /**
   * Does no validation of its own: the button to question 2 is disabled until there is an aim, and
   * the way back to question 1 is open at any time.
   */
  protected ask(questionNumber: 1 | 2): void {
    this.questionNumber.set(questionNumber);
    // The pressed button disappears with its question.
    this.heading().nativeElement.focus();
  }

  /**
   * The Enter key in the horizon field calls this directly, past the disabled button, so canSubmit
   * is checked again. The null check narrows the type for the call below; the required rule
   * already excludes null.
   */
  protected submit(): void {
    const { project, horizon } = this.form.getRawValue();
    if (!this.canSubmit() || horizon === null) return;
    this.adviceFacade.createProjectForCurrentAdvisableProduct(
      project,
      horizon,
      this.currentProductForProject().id,
    );
  }
}
