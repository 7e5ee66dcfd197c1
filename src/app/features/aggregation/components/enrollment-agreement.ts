/*
 * Couples a checkbox with a button: the control's value changes feed a signal, and the button is
 * bound to the opposite of that signal. Pressing the button emits an event, and the parent carries
 * out the enrolment.
 */
import { Component, input, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { Button } from '@design-system/buttons/button';
import { DisableAfterClick } from '@design-system/directives/disable-after-click';
import { Checkbox } from '@design-system/inputs/checkbox';

/** The box that an enrolment asks to be ticked, and the button that it unlocks. The agreement is sent nowhere. */
@Component({
  selector: 'app-enrollment-agreement',
  imports: [Button, Checkbox, DisableAfterClick],
  host: { class: 'grid grid-cols-1 gap-4' },
  template: `
    <app-checkbox [control]="agreement" [label]="label()" />
    <app-button
      class="md:justify-self-start"
      icon="add_circle_outline"
      label="component.aggregator.onboarding.add-account"
      [appDisableAfterClick]="!isAgreed()"
      (click)="agreed.emit()"
    />
  `,
})
export class EnrollmentAgreement {
  /**
   * A translation key, as the parents pass it, not finished text.
   */
  readonly label = input.required<string>();
  readonly agreed = output();

  protected readonly agreement = new FormControl(false);
  /**
   * valueChanges doesn't emit the initial false, so this starts undefined. Negated, that still
   * gives true, which keeps the button locked until the box is ticked.
   */
  protected readonly isAgreed = toSignal(this.agreement.valueChanges);
}
