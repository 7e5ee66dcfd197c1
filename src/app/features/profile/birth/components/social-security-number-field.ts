import { Component, input, output } from '@angular/core';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import { SocialSecurityNumber } from '@design-system/directives/social-security-number';
import { Tooltip } from '@design-system/feedback/tooltip';
import { FieldError } from '@design-system/inputs/field-error';
import { fromControl, isToCorrect } from '@design-system/inputs/from-control';
import { Icon } from '@design-system/text/icon';
import { TranslatePipe } from '@ngx-translate/core';

const TEXT = 'component.employee.birth-information.update-form.social-security-number';

@Component({
  selector: 'app-social-security-number-field',
  imports: [FieldError, Icon, ReactiveFormsModule, SocialSecurityNumber, Tooltip, TranslatePipe],
  host: { class: 'field', '[class.has-error]': 'isInvalid()' },
  template: `
    <div class="label">
      <span id="birth-number">{{ '${TEXT}' | translate }}</span>
      <app-tooltip title="${TEXT}" content="${TEXT}-tooltip" />
    </div>
    <div class="box">
      <input
        #field
        socialSecurityNumber
        class="self-stretch"
        autocomplete="off"
        data-testid="social-security-number"
        aria-labelledby="birth-number"
        aria-describedby="birth-number-notes"
        [attr.aria-invalid]="isInvalid()"
        [formControl]="control()"
        (input)="typed.emit()"
      />
      @if (canClear()) {
        <button
          type="button"
          class="-mr-3 grid size-12 flex-none place-items-center text-primary-600"
          [attr.aria-label]="'component.forms.clear-text' | translate"
          (click)="control().setValue(null); field.focus()"
        >
          <app-icon name="close" />
        </button>
      }
    </div>
    <div id="birth-number-notes" aria-live="polite">
      @if (isInvalid()) {
        <app-field-error data-testid="social-security-number-error">{{
          '${TEXT}-error' | translate
        }}</app-field-error>
      }
    </div>
  `,
})
export class SocialSecurityNumberField {
  readonly control = input.required<FormControl<string | null>>();
  readonly typed = output();

  protected readonly isInvalid = fromControl(this.control, isToCorrect);
  protected readonly canClear = fromControl(this.control, ({ enabled, value }) => enabled && !!value);
}
