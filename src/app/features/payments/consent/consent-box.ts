/*
 * Holds a checkbox and the alert shown when it is not ticked. The parent calls `checkUserAccepted`
 * before going on and stops on false; a change of the box clears the alert.
 */
import { Component, input, signal } from '@angular/core';
import { FormControl } from '@angular/forms';
import { type Alert, AlertFactory } from '@design-system/alerts/alert';
import { Checkbox } from '@design-system/inputs/checkbox';
import { RevealedAlerts } from './revealed-alerts';

/** A box to tick before going on. Without it, `checkUserAccepted` says what is missing. */
@Component({
  selector: 'app-consent-box',
  imports: [Checkbox, RevealedAlerts],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    <app-revealed-alerts [alerts]="alertError()" />
    <app-checkbox
      [control]="legalFormControl"
      [label]="label()"
      [outline]="true"
      (change)="alertError.set(null)"
    />
  `,
})
export class ConsentBox {
  readonly label = input.required<string>();
  readonly missingText = input.required<string>();

  protected readonly legalFormControl = new FormControl(false);
  protected readonly alertError = signal<Alert | null>(null);

  checkUserAccepted(): boolean {
    const isAccepted = !!this.legalFormControl.value;
    // Set again at each failed check, so that a repeated attempt brings the message back into
    // view.
    this.alertError.set(isAccepted ? null : AlertFactory.error([this.missingText()]));
    return isAccepted;
  }
}
