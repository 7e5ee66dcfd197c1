import { Component, signal } from '@angular/core';
import { PhonePlatform } from '@core/bridge/ports';
import { Button } from '@design-system/buttons/button';
import { ConfirmationOverlay } from '@widgets/confirmation-overlay/confirmation-overlay';
import { GalleryState } from '../state';

@Component({
  imports: [Button, ConfirmationOverlay, GalleryState],
  providers: [{ provide: PhonePlatform, useValue: { onBackButton: () => () => undefined } }],
  template: `
    <app-gallery-state name="app-confirmation-overlay; its answer takes two seconds">
      <app-button variant="outline" label="component.common.i-delete" (click)="isOpen.set(true)" />
    </app-gallery-state>
    <app-confirmation-overlay
      icon="delete"
      title="Supprimer ce versement ?"
      [open]="isOpen()"
      [busy]="isBusy()"
      (dismissed)="isOpen.set(false)"
    >
      <p>
        Le versement volontaire de <b>500,00 €</b> du 24/03/2026 ne sera pas prélevé. Votre épargne déjà
        investie ne change pas.
      </p>
      <app-button label="Supprimer le versement" (click)="delete()" />
      <app-button variant="outline" label="Le garder" (click)="isOpen.set(false)" />
    </app-confirmation-overlay>
  `,
})
export default class ConfirmationOverlaySection {
  protected readonly isOpen = signal(false);
  protected readonly isBusy = signal(false);

  protected delete(): void {
    this.isBusy.set(true);
    setTimeout(() => {
      this.isBusy.set(false);
      this.isOpen.set(false);
    }, 2000);
  }
}
