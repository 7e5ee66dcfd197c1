/*
 * Shows a question with several possible answers as a list of checkboxes, with a tooltip beside
 * each. The host owns the answers: the checkboxes are bound straight to the controls of its form
 * record, so the component needs no output. An option whose code has no control in the record
 * keeps its tooltip but gets no checkbox.
 */
import { Component, input } from '@angular/core';
import type { FormControl, FormRecord } from '@angular/forms';
import { escapeHtml } from '@core/helpers/escape-html';
import { Tooltip } from '@design-system/feedback/tooltip';
import { Checkbox } from '@design-system/inputs/checkbox';
import { Paragraph } from '@design-system/text/paragraph';
import type { CustomerKnowledgeOption } from '@features/reference/public';
import { TranslatePipe } from '@ngx-translate/core';

@Component({
  selector: 'app-multiple-choice-question',
  imports: [Checkbox, Paragraph, Tooltip, TranslatePipe],
  host: { class: 'block' },
  template: `
    <div role="group" [attr.aria-label]="label() | translate">
      <app-paragraph class="mb-1" variant="p2" color="grey">
        {{ 'component.investment.investment-provide-information.form.multiple-choice' | translate }}
      </app-paragraph>
      @for (option of options(); track option.code) {
        <div class="flex items-center gap-1">
          @if (boxes().controls[option.code]; as box) {
            <app-checkbox
              class="min-w-0 [&>*]:py-3"
              [control]="box"
              [label]="escapeHtml(option.translatedLabel)"
            />
          }
          <app-tooltip [title]="option.translatedLabel" [content]="explanations()[option.code]" />
        </div>
      }
    </div>
  `,
})
export class MultipleChoiceQuestion {
  /** For screen readers: the host shows the question. */
  readonly label = input.required<string>();
  /**
   * The code of an option ties the inputs together: it tracks the row, finds the checkbox control
   * and finds the explanation. It therefore has to be unique within the list.
   */
  readonly options = input.required<readonly CustomerKnowledgeOption[]>();
  /**
   * A nullable control goes back to null on a plain reset, so readers of the record can't count on
   * true or false.
   */
  readonly boxes = input.required<FormRecord<FormControl<boolean | null>>>();
  /** Translation keys, by the code of their option. */
  readonly explanations = input<Readonly<Record<string, string>>>({});

  /** A label may be the API's own, and the box shows it as HTML. */
  protected readonly escapeHtml = (text: string): string => escapeHtml(text);
}
