import { CdkTextareaAutosize } from '@angular/cdk/text-field';
import { Component, input } from '@angular/core';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { fromControl, isToCorrect } from './from-control';

let areas = 0;

/** A field for several lines that grows with its text. Projected hints and errors show below it. */
@Component({
  selector: 'app-text-area',
  imports: [CdkTextareaAutosize, ReactiveFormsModule, TranslatePipe],
  host: { class: 'block' },
  template: `
    <div class="field" [class.has-error]="isInvalid()">
      @if (label(); as label) {
        <label class="label" [for]="id">{{ label | translate }}</label>
      }
      <div class="box">
        <textarea
          cdkTextareaAutosize
          [style.--rows]="rows()"
          [id]="id"
          [formControl]="control()"
          [placeholder]="placeHolder()"
          [attr.data-testid]="dataTestId()"
          [attr.aria-invalid]="isInvalid()"
          [attr.aria-labelledby]="ariaLabelledby()"
          [attr.aria-describedby]="id + '-notes'"
        ></textarea>
      </div>
      <div aria-live="polite" [id]="id + '-notes'"><ng-content /></div>
    </div>
  `,
  styles: `
    textarea {
      width: 100%;
      /* Not the minimum rows of the CDK, which cannot measure a line while the page is still hidden. */
      min-height: calc(var(--rows) * 1lh);
      margin-block: 0.875rem;
      padding: 0;
      border: 0;
      border-radius: 0;
      background: none;
      box-shadow: none;
      color: inherit;
      font: inherit;
    }
    textarea::placeholder {
      color: var(--color-grey-100);
      opacity: 1;
    }
  `,
})
export class TextArea {
  readonly control = input.required<FormControl<string | null>>();
  readonly label = input<string>();
  /** The id of what names the field on the page, when it has no label. */
  readonly ariaLabelledby = input<string>();
  /** Shown as it is. */
  readonly placeHolder = input('');
  /** The height of the empty field. */
  readonly rows = input(2);
  readonly dataTestId = input('text-area');

  protected readonly id = `app-text-area-${areas++}`;
  protected readonly isInvalid = fromControl(this.control, isToCorrect);
}
