/*
 * Puts a retry button into a warning alert. A press only emits `retry`, so the parent has to load
 * again and take the alert away.
 */
import { Component, input, output } from '@angular/core';
import { AlertComponent } from '../alerts/alert-component';
import { Button } from '../buttons/button';

/** Stands in a page for the part of it that could not be loaded. */
@Component({
  selector: 'app-retry-alert',
  imports: [AlertComponent, Button],
  host: { class: 'block', '[attr.title]': 'null' },
  template: `
    <app-alert type="warning" [title]="title()" [text]="text()" [additionalContent]="true">
      <app-button
        class="-ml-5.5"
        variant="ghost"
        icon="sync"
        label="component.load-state.retry"
        (click)="retry.emit()"
      />
    </app-alert>
  `,
})
export class RetryAlert {
  readonly title = input<string>();
  /**
   * The same translation key that `LoadState` uses for a failure, so a caller can leave out both
   * texts.
   */
  readonly text = input('component.load-state.failed-text');
  readonly retry = output();
}
