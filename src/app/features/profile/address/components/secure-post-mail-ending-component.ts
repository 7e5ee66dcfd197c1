/*
 * Ends the change of address with a page that explains the wait for a letter. Closing the page and
 * pressing its button emit the same output, so the parent has one way out to handle.
 */
import { Component, output } from '@angular/core';
import { Button } from '@design-system/buttons/button';
import { TranslatePipe } from '@ngx-translate/core';
import { PageEnding } from '@widgets/ending/page-ending';

/**
 * Has to remain a constant text: it is inserted into the template itself, which Angular must be
 * able to resolve at build time.
 */
const TEXTS = 'component.profile.secure-post-mail.ending';

/** Says that a change of address now waits for its letter. */
@Component({
  selector: 'app-secure-post-mail-ending-component',
  imports: [Button, PageEnding, TranslatePipe],
  template: `
    <app-page-ending title="${TEXTS}.title" (exitAction)="goToNextPageAfterSuccess.emit()">
      <p class="mb-3">{{ '${TEXTS}.info1' | translate }}</p>
      <p>{{ '${TEXTS}.info2' | translate }}</p>
      <app-button label="${TEXTS}.got-it" (click)="goToNextPageAfterSuccess.emit()" />
    </app-page-ending>
  `,
})
export class SecurePostMailEndingComponent {
  readonly goToNextPageAfterSuccess = output();
}
