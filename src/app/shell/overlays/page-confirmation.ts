/*
 * Shows the question that a MOBILE_CONFIRMATION_POPUP event describes and runs one of the two
 * callbacks that came with it. There is a single set of options, so a question that arrives while
 * another is open replaces it, and neither callback of the replaced one runs.
 */
import { Component, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { EventBus } from '@core/events/event-bus';
import type { ConfirmationPopupOptions } from '@core/events/shell-events';
import { Button } from '@design-system/buttons/button';
import { ExternalLinks } from '@design-system/directives/external-links';
import { TranslatePipe } from '@ngx-translate/core';
import { ConfirmationOverlay } from '@widgets/confirmation-overlay/confirmation-overlay';

/** The app-wide question: whoever asks learns the answer through the callback that runs. */
@Component({
  selector: 'app-page-confirmation-component',
  imports: [Button, ConfirmationOverlay, ExternalLinks, TranslatePipe],
  template: `
    @if (isShown()) {
      <app-confirmation-overlay
        icon="help_outline"
        [open]="true"
        [title]="options().titleKey ?? '' | translate"
        (dismissed)="options().cancelButtonKey && answer(options().onCancel)"
      >
        @if (options().message ?? (options().messageKey ?? '' | translate); as message) {
          <p [appExternalLinks]="message"></p>
        }
        <app-button [label]="options().confirmButtonKey" (click)="answer(options().onConfirm)" />
        @if (options().cancelButtonKey; as label) {
          <app-button variant="outline" [label]="label" (click)="answer(options().onCancel)" />
        }
      </app-confirmation-overlay>
    }
  `,
})
export class PageConfirmation {
  /**
   * Starts empty so that the template can read it before the first question. A ready message wins
   * over a message key. Without a cancel label there is no cancel button and a dismissal does
   * nothing, which leaves confirming as the way out.
   */
  protected readonly options = signal<ConfirmationPopupOptions>({});
  protected readonly isShown = signal(false);

  constructor() {
    inject(EventBus)
      .of('MOBILE_CONFIRMATION_POPUP')
      .pipe(takeUntilDestroyed())
      .subscribe((options) => {
        this.options.set(options);
        this.isShown.set(true);
      });
  }

  /** Hidden first: the callback may ask the next question. */
  protected answer(callback?: () => void): void {
    this.isShown.set(false);
    // Callbacks are optional: without one, the answer just closes the question.
    callback?.();
  }
}
