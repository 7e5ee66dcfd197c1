import { Directive, input } from '@angular/core';

/** Dims its host and makes the content inert. */
@Directive({
  selector: '[appDisableComponent]',
  host: {
    '[class.tq5-theme-disabled-component]': 'componentDisabled()',
    '[inert]': 'componentDisabled()',
  },
})
export class DisableComponent {
  readonly componentDisabled = input(false);
}
