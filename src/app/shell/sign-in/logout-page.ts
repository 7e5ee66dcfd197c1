import { Component } from '@angular/core';

/** A neutral page shown during the logout: nothing private, nothing to press. */
@Component({
  selector: 'app-logout-page',
  template: '',
  styles: `
    :host {
      background: var(--color-primary-600);
    }
  `,
})
export class LogoutPage {}
