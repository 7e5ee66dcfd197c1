/*
 * Shows a question with one answer as a select, with its explanation in a tooltip. The host owns
 * the form control and the select is bound to it directly, so a choice needs no output. The
 * visible label has a generated id, by which the select refers to it.
 */
import { Component, input } from '@angular/core';
import type { FormControl } from '@angular/forms';
import { Tooltip } from '@design-system/feedback/tooltip';
import { Select } from '@design-system/pickers/select';
import type { CustomerKnowledgeOption } from '@features/reference/public';
import { TranslatePipe } from '@ngx-translate/core';

/**
 * Shared by all instances of the component, so that no two of them take the same number.
 */
let questions = 0;

@Component({
  selector: 'app-single-choice-question',
  imports: [Select, Tooltip, TranslatePipe],
  host: { class: 'field' },
  template: `
    <div class="label">
      <span [id]="id">{{ label() | translate }}</span>
      <app-tooltip [title]="label()" [content]="explanation()" />
    </div>
    <app-select
      itemLabelProperty="translatedLabel"
      itemValueProperty="code"
      placeholder="component.investment.investment-provide-information.form.select-place-holder"
      [ariaLabelledby]="id"
      [sheetTitle]="label() | translate"
      [clearOnDismiss]="true"
      [control]="control()"
      [items]="options()"
    />
  `,
})
export class SingleChoiceQuestion {
  readonly label = input.required<string>();
  readonly explanation = input<string>();
  readonly options = input.required<readonly CustomerKnowledgeOption[]>();
  /** Holds the code of the chosen option. */
  readonly control = input.required<FormControl<string | null>>();

  /**
   * The first instance gets `app-single-choice-question-0`, the next one ends in 1. A repeated id
   * on one page could tie a select to the label of another question.
   */
  protected readonly id = `app-single-choice-question-${questions++}`;
}
