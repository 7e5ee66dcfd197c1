/*
 * Shows the waiting component in its states, first inside the page and then over it. The samples
 * inside the page get their options as inputs. The buttons publish open and close events on the
 * bus instead, which drive the page spinner at the end of the template, so every open event needs
 * a close event to end the wait.
 */
import { Component, inject } from '@angular/core';
import { EventBus } from '@core/events/event-bus';
import type { WaitingTreatmentOptions } from '@core/events/ui-events';
import { Button } from '@design-system/buttons/button';
import { DialogHelper } from '@design-system/dialogs/dialog-helper';
import { PageSpinner } from '@design-system/waiting/page-spinner';
import { WaitingTreatmentComponent } from '@design-system/waiting/waiting-treatment-component';
import { GalleryState } from '../state';

/**
 * Used for the samples in the page and for the buttons, so that both show the same wait.
 */
const analysis: WaitingTreatmentOptions = {
  title: 'Vérification de votre document',
  message: 'Nous lisons votre pièce d’identité.',
  delay: 1,
  showGame: true,
};

@Component({
  imports: [Button, GalleryState, PageSpinner, WaitingTreatmentComponent],
  template: `
    <app-gallery-state name="a short call" surface="white"
      ><app-waiting-treatment-component
    /></app-gallery-state>
    <app-gallery-state name="with a delay" surface="white">
      <app-waiting-treatment-component [options]="{ title: 'Signature de votre contrat', delay: 3 }" />
    </app-gallery-state>
    <app-gallery-state name="with a game" surface="white">
      <app-waiting-treatment-component [options]="analysis" />
    </app-gallery-state>
    <app-gallery-state name="the wait is over" surface="white">
      <app-waiting-treatment-component [options]="analysis" [isFinished]="true" />
    </app-gallery-state>

    <app-gallery-state name="over the page, for three seconds">
      <div class="grid gap-2 md:grid-cols-3">
        <app-button variant="outline" label="a short call" (click)="wait()" />
        <app-button variant="outline" label="with a game" (click)="wait(analysis)" />
        <app-button variant="outline" label="with a game, and it fails" (click)="wait(analysis, true)" />
        <app-button variant="outline" label="until a question is answered" (click)="ask()" />
      </div>
    </app-gallery-state>
    <app-page-spinner />
  `,
})
export default class WaitingSection {
  private readonly bus = inject(EventBus);
  private readonly dialogs = inject(DialogHelper);
  protected readonly analysis = analysis;

  /**
   * Opens a wait and half a second later puts a question over it, which shows how a dialog and the
   * spinner stack. The wait has no time limit here: it closes when the dialog emits, whatever the
   * answer is.
   */
  protected ask(): void {
    this.bus.publish('OPEN_EVENT', { title: 'Signature de votre contrat' });
    const question = { title: 'Signature interrompue', content: 'Recommencer ?' };
    setTimeout(
      () => this.dialogs.showConfirmDialog(question).subscribe(() => this.bus.publish('CLOSE_EVENT')),
      500,
    );
  }

  /**
   * Closes after three seconds by a timer. Without options the open event carries undefined, as
   * for the short call, and failed travels with the close event, because the outcome is only known
   * at the end of a wait.
   */
  protected wait(options?: WaitingTreatmentOptions, failed = false): void {
    this.bus.publish('OPEN_EVENT', options);
    setTimeout(() => this.bus.publish('CLOSE_EVENT', { failed }), 3000);
  }
}
