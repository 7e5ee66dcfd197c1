/*
 * Shows a translated message that loading failed, with a button to try again.
 */
import { Component, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Button } from '@design-system/buttons/button';

/**
 * The alert role lets screen readers announce the message when it appears.
 */
@Component({
  selector: 'app-outside-load-failure',
  imports: [Button, TranslatePipe],
  host: { class: 'grid justify-items-center gap-4 py-6 text-center' },
  template: `
    <p role="alert" class="max-w-96 text-balance">{{ 'component.aggregator.load-failed' | translate }}</p>
    <app-button variant="outline" icon="sync" label="component.load-state.retry" (click)="retry.emit()" />
  `,
})
export class OutsideLoadFailure {
  /**
   * The parent has to repeat the loading; nothing is reloaded here.
   */
  readonly retry = output();
}
