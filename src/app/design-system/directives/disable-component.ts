import { Directive, input } from '@angular/core';

/** Lays a veil over its host, and keeps fingers, keys and screen readers off what lies below. */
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
