/*
 * Shows the sign-in header on a brand-coloured ground and counts its legalInfoClicked events. The
 * count is printed inside the header's own content, so one press proves both the event and the
 * projected content.
 */
import { Component, signal } from '@angular/core';
import { LoginFormHeader } from '@shell/sign-in/login-form-header';
import { GalleryState } from '../state';

@Component({
  imports: [GalleryState, LoginFormHeader],
  template: `
    <app-gallery-state name="app-login-form-header-component with its legal line">
      <div class="on-brand isolate overflow-hidden rounded-xl bg-primary-600 px-4 pt-12 pb-4 text-white">
        <app-login-form-header-component (legalInfoClicked)="presses.set(presses() + 1)">
          <p>legalInfoClicked: {{ presses() }}</p>
        </app-login-form-header-component>
      </div>
    </app-gallery-state>
  `,
})
export default class LoginHeaderSection {
  protected readonly presses = signal(0);
}
