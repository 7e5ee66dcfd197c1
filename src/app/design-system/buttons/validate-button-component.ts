/*
 * Wraps `app-button` with a fixed full width and passes the label, icon and test id through. The
 * disabled state goes to `appDisableAfterClick` and not to an input of the button.
 */
import { Component, input, output } from '@angular/core';
import { Button } from './button';
import { DisableAfterClick } from '../directives/disable-after-click';

/** The button that confirms a step of a flow. Disabled by default. */
@Component({
  selector: 'app-validate-button-component',
  imports: [Button, DisableAfterClick],
  host: { class: 'block' },
  template: `
    <app-button
      class="w-full"
      [label]="label()"
      [icon]="icon()"
      [dataTestId]="dataTestId()"
      [appDisableAfterClick]="disabled()"
      (click)="validate.emit()"
    />
  `,
})
export class ValidateButtonComponent {
  readonly label = input<string>();
  readonly icon = input<string>();
  /**
   * Starts as true, so a parent has to bind false before the step can be confirmed.
   */
  readonly disabled = input(true);
  readonly dataTestId = input('validate-button');
  readonly validate = output();
}
