/*
 * Tells the user that a page cannot be opened when PAGE_UNAVAILABLE arrives. The event may bring
 * its own title and message; the template falls back to general translation keys for whichever is
 * missing or empty. Closing only hides the notice and publishes nothing.
 */
import { Component, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { EventBus } from '@core/events/event-bus';
import type { PageUnavailableData } from '@core/events/shell-events';
import { EnvironmentHelper } from '@core/helpers/environment-helper';
import { Button } from '@design-system/buttons/button';
import { ExternalLinks } from '@design-system/directives/external-links';
import { TranslatePipe } from '@ngx-translate/core';
import { ConfirmationOverlay } from '@widgets/confirmation-overlay/confirmation-overlay';

@Component({
  selector: 'app-page-unavailable',
  imports: [Button, ConfirmationOverlay, ExternalLinks, TranslatePipe],
  template: `
    @if (isShown()) {
      <app-confirmation-overlay
        [open]="true"
        [title]="data().title || 'error.page.not-available-title' | translate"
        (dismissed)="close()"
      >
        <img class="mx-auto mb-4 w-32" [src]="picture" alt="" />
        <p [appExternalLinks]="data().message || 'error.page.not-available' | translate"></p>
        <app-button label="error.page.understand" (click)="close()" />
      </app-confirmation-overlay>
    }
  `,
})
export class PageUnavailable {
  /**
   * Kept after closing, since the separate flag decides whether anything is shown.
   */
  protected readonly data = signal<PageUnavailableData>({});
  protected readonly isShown = signal(false);
  protected readonly picture = EnvironmentHelper.getImagesUrl('unavailable.svg');

  constructor() {
    inject(EventBus)
      .of('PAGE_UNAVAILABLE')
      .pipe(takeUntilDestroyed())
      .subscribe((data = {}) => {
        // An event without data becomes an empty object, so the template can read it. Replacing
        // the whole object keeps an earlier title from appearing above a later message: a title
        // first and then only a message shows the general title.
        this.data.set(data);
        this.isShown.set(true);
      });
  }

  protected close(): void {
    this.isShown.set(false);
  }
}
