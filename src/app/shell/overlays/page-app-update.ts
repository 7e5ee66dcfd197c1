/*
 * Turns an APP_UPDATE event into a notice with a button to the store. The event's data sets three
 * signals together: the text, whether the notice can be put off, and whether it shows at all.
 * Opening the store leaves the notice on screen.
 */
import { Component, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { StorePage } from '@core/bridge/ports';
import { ContextProvider } from '@core/context/context-provider';
import { EventBus } from '@core/events/event-bus';
import type { ApplicationConfiguration } from '@core/models/cms';
import { Button } from '@design-system/buttons/button';
import { ConfirmationOverlay } from '@widgets/confirmation-overlay/confirmation-overlay';

/** A newer version is in the store; a mandatory one cannot be put off. */
@Component({
  selector: 'app-page-app-update',
  imports: [Button, ConfirmationOverlay],
  template: `
    @if (isShown()) {
      <app-confirmation-overlay icon="download" [open]="true" (dismissed)="cancel()">
        <p>{{ message() }}</p>
        <app-button label="component.common.ok" (click)="store.open()" />
        @if (canCancel()) {
          <app-button variant="outline" label="component.common.cancel" (click)="cancel()" />
        }
      </app-confirmation-overlay>
    }
  `,
})
export class PageAppUpdate {
  private readonly context = inject(ContextProvider);
  protected readonly store = inject(StorePage);

  protected readonly message = signal('');
  protected readonly canCancel = signal(false);
  protected readonly isShown = signal(false);

  constructor() {
    inject(EventBus)
      .of('APP_UPDATE')
      .pipe(takeUntilDestroyed())
      .subscribe((update) => this.show(update));
  }

  protected cancel(): void {
    // The overlay's dismissal also ends up here, not just the cancel button, so the check is what
    // keeps a mandatory notice shown.
    if (this.canCancel()) this.isShown.set(false);
  }

  private show(update: ApplicationConfiguration | undefined): void {
    const message = this.context.isFrenchLanguage() ? update?.messageFrench : update?.messageEnglish;
    this.message.set(message ?? '');
    // Any status but MANDATORY can be put off, a missing one included. An event without data gives
    // false here and on the next line, which hides a notice that is already shown.
    this.canCancel.set(!!update && update.updateStatus !== 'MANDATORY');
    this.isShown.set(!!update);
  }
}
