/*
 * Shows the confirmation overlay twice: one that a button opens and that can be answered, and one
 * held in its busy look. Opening sets a signal, confirming keeps the overlay busy for two seconds
 * and then closes it, and declining or dismissing closes it directly.
 */
import { Component, signal } from '@angular/core';
import { Button } from '@design-system/buttons/button';
import { ConfirmationOverlay } from '@widgets/confirmation-overlay/confirmation-overlay';
import { GalleryState } from '../state';

/**
 * The class lays out a dialog that is not open as an ordinary block, so both examples are visible
 * in the page. The busy one never opens and is inert. Its attribute falls back to null, which
 * removes it, because inert="false" would still count as set.
 */
@Component({
  imports: [Button, ConfirmationOverlay, GalleryState],
  template: `
    <app-gallery-state name="app-confirmation-overlay; its answer takes two seconds">
      <app-button variant="outline" label="component.common.i-delete" (click)="isOpen.set(true)" />
    </app-gallery-state>
    <app-gallery-state name="asking, and busy">
      <div class="grid gap-4 md:grid-cols-2">
        @for (busy of [false, true]; track busy) {
          <app-confirmation-overlay
            class="[&_dialog:not([open])]:static [&_dialog:not([open])]:block [&_dialog:not([open])]:max-w-full"
            icon="delete"
            title="Supprimer ce versement ?"
            [attr.inert]="busy || null"
            [open]="!busy && isOpen()"
            [busy]="busy || isBusy()"
            (dismissed)="isOpen.set(false)"
          >
            <p>
              Le versement volontaire de <b>500,00 €</b> du 24/03/2026 ne sera pas prélevé. Votre épargne déjà
              investie ne change pas.
            </p>
            <app-button label="Supprimer le versement" (click)="delete()" />
            <app-button variant="outline" label="Le garder" (click)="isOpen.set(false)" />
          </app-confirmation-overlay>
        }
      </div>
    </app-gallery-state>
  `,
})
export default class ConfirmationOverlaySection {
  protected readonly isOpen = signal(false);
  protected readonly isBusy = signal(false);

  /**
   * Stands in for a request with a timer.
   */
  protected delete(): void {
    this.isBusy.set(true);
    setTimeout(() => {
      // Both signals change in the same callback, so the overlay is not drawn idle and still open
      // in between.
      this.isBusy.set(false);
      this.isOpen.set(false);
    }, 2000);
  }
}
