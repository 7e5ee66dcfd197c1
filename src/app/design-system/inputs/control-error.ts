import { Component, input } from '@angular/core';
import type { AbstractControl } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { FieldError } from './field-error';
import { fromControl, isToCorrect } from './from-control';

/** The sentence for the first of a control's errors that has one. It goes inside the control's field. */
@Component({
  selector: 'app-control-error',
  imports: [FieldError, TranslatePipe],
  template: `
    @if (text(); as text) {
      <app-field-error>{{ text | translate }}</app-field-error>
    }
  `,
})
export class ControlError {
  readonly control = input.required<AbstractControl>();
  /** Translation keys by error key, in order of precedence. An error without a text stays silent. */
  readonly texts = input.required<Readonly<Record<string, string | null>>>();
  /** Doesn't wait for the field to be left, once it was changed. */
  readonly whileTyping = input(false);

  protected readonly text = fromControl(this.control, (control) => {
    if (!isToCorrect(control) && !(this.whileTyping() && control.dirty)) return null;
    return Object.entries(this.texts()).find(([error]) => control.hasError(error))?.[1];
  });
}
