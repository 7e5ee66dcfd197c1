import { Component } from '@angular/core';

/** Stands between the savings space that was left and the sign-in that comes: nothing private, nothing to do. */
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
