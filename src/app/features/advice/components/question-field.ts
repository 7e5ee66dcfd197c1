/*
 * Draws one question as a radio group, a list of checkboxes, a date field or, for other types, a
 * number input, with tooltips for the question's hints below it. The question and its form control
 * come in separately, and the question's type decides which shape the control must have: one
 * control for the whole answer, or one child per choice. The error messages derived here go to the
 * number input alone. Choice labels and hint contents pass through HTML escaping on their way to
 * the child components.
 */
import { Component, computed, input } from '@angular/core';
import { type AbstractControl, type FormControl, ReactiveFormsModule } from '@angular/forms';
import { MatRadioGroup } from '@angular/material/radio';
import { escapeHtml } from '@core/helpers/escape-html';
import { Tooltip } from '@design-system/feedback/tooltip';
import { DayDateFormats, provideDatePicker } from '@design-system/formatters/date-formats';
import { Checkbox } from '@design-system/inputs/checkbox';
import { FieldError } from '@design-system/inputs/field-error';
import { fromControl } from '@design-system/inputs/from-control';
import { Input } from '@design-system/inputs/input';
import { RadioButton } from '@design-system/inputs/radio-button';
import { Paragraph } from '@design-system/text/paragraph';
import { TranslatePipe } from '@ngx-translate/core';
import { DateField } from '@widgets/dates/date-field';
import type { QuestionItem } from '../models/questionnaire';

/**
 * Maps an error key of the control to the last part of its translation key, so a min error ends in
 * controls.minimum. Messages appear in this order, and an error with another key gets no message
 * from this list.
 */
const ERROR_TEXTS = { required: 'required', min: 'minimum', max: 'maximum', pattern: 'pattern' };

/** The field that a question's type asks for, and the question's hints. */
@Component({
  selector: 'app-question-field',
  imports: [
    Checkbox,
    DateField,
    FieldError,
    Input,
    MatRadioGroup,
    Paragraph,
    RadioButton,
    ReactiveFormsModule,
    Tooltip,
    TranslatePipe,
  ],
  providers: [provideDatePicker(DayDateFormats)],
  host: { class: 'block' },
  template: `
    @let question = item();
    @switch (question.type) {
      @case ('single_choice') {
        <mat-radio-group
          class="grid gap-3"
          [id]="question.code"
          [formControl]="getFormControl()"
          [attr.aria-label]="'component.advice.questionnaire.form.select-arial-label' | translate"
        >
          @for (choice of question.choices; track choice.code) {
            <app-radio-button [outline]="true" [label]="asText(choice.label)" [value]="choice.code" />
          }
        </mat-radio-group>
      }
      @case ('multiple_choice') {
        <div
          class="grid grid-cols-[minmax(0,1fr)_auto] items-center gap-y-3"
          role="group"
          [attr.aria-label]="question.label"
        >
          <app-paragraph class="col-span-2" variant="p2" color="grey">
            {{ 'component.advice.questionnaire.form.several-answers' | translate }}
          </app-paragraph>
          @for (choice of question.choices; track $index) {
            <app-checkbox
              [outline]="true"
              [label]="asText(choice.label)"
              [control]="getFormControl($index)"
            />
            <div class="flex">
              @for (hint of choice.indications; track $index) {
                <app-tooltip class="ml-3" [title]="choice.label" [content]="asText(hint)" />
              }
            </div>
          }
        </div>
      }
      @case ('date') {
        <app-date-field
          label="component.advice.questionnaire.form.your-answer"
          [control]="getFormControl()"
        />
      }
      @default {
        <app-input
          type="number"
          step="1"
          autocomplete="off"
          label="component.advice.questionnaire.form.your-answer"
          [name]="question.code"
          [control]="getFormControl()"
          [hasGroupError]="errors().length > 0"
        >
          @for (error of errors(); track error.text) {
            <app-field-error>{{ error.text | translate: { value: error.value } }}</app-field-error>
          }
        </app-input>
      }
    }
    @for (hint of question.indications; track $index) {
      <app-tooltip
        class="mt-4 block w-fit cursor-pointer text-sm font-medium text-primary-600"
        [title]="question.label"
        [content]="asText(hint)"
      >
        {{ 'component.advice.questionnaire.form.help' | translate }}
      </app-tooltip>
    }
  `,
})
export class QuestionField {
  readonly item = input.required<QuestionItem>();
  /**
   * For multiple_choice this must hold one child control per choice, in the order of the
   * question's choices, because each box finds its control by index. The other types need a single
   * form control.
   */
  readonly control = input.required<AbstractControl>();

  /** Choices and explanations take HTML, and the API's labels are plain text. */
  protected readonly asText = escapeHtml;
  /**
   * Null while the field is neither dirty nor touched, so an untouched required question shows no
   * complaint.
   */
  private readonly faults = fromControl(this.control, ({ dirty, touched, errors }) =>
    dirty || touched ? errors : null,
  );
  /**
   * Pairs each translation key with the limit to put into its text. Angular's min error { min: 1,
   * actual: 0 } is stored under the key min, so faults.min.min gives 1. A required error is just
   * true, which has no such property, so its value stays undefined.
   */
  protected readonly errors = computed(() => {
    // Null becomes an empty object, so the lookups below find nothing and the list is empty.
    const faults: Record<string, Record<string, number> | undefined> = this.faults() ?? {};
    // The field has its own sentence for a text that is no number.
    if (faults.unreadable) return [];
    return Object.entries(ERROR_TEXTS)
      .filter(([error]) => faults[error])
      .map(([error, text]) => ({
        text: `component.advice.questionnaire.form.controls.${text}`,
        value: faults[error]?.[error],
      }));
  });

  /** The question's control or, with an index, the box of one of its choices. */
  protected getFormControl(choiceIdx?: number): FormControl {
    // The index is compared with undefined because 0 is the first choice, and a truthiness test
    // would return the parent control for it.
    return (choiceIdx === undefined ? this.control() : this.control().get([choiceIdx])) as FormControl;
  }
}
