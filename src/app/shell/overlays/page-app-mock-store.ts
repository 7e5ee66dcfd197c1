/*
 * Shows a rating question when MOCK_RATE_STORE arrives on the event bus and sends the chosen
 * number back as MOCK_RATE_STORE_RETURN. Showing depends on one signal, which the event sets and
 * an answer clears, so the same instance can ask again.
 */
import { Component, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { EventBus } from '@core/events/event-bus';
import { Button } from '@design-system/buttons/button';
import { TranslatePipe } from '@ngx-translate/core';
import { ConfirmationOverlay } from '@widgets/confirmation-overlay/confirmation-overlay';

/** Stands in for the store's rating prompt in builds that don't come from a store. */
@Component({
  selector: 'app-page-app-mock-store',
  imports: [Button, ConfirmationOverlay, TranslatePipe],
  template: `
    @if (isShown()) {
      <app-confirmation-overlay
        [open]="true"
        [title]="'component.rate.title' | translate"
        (dismissed)="answer(2)"
      >
        <p>{{ 'component.rate.message' | translate }}</p>
        <app-button label="component.rate.rate" (click)="answer(1)" />
        <app-button variant="outline" label="component.rate.cancel" (click)="answer(3)" />
        <app-button variant="outline" label="component.rate.later" (click)="answer(2)" />
      </app-confirmation-overlay>
    }
  `,
})
export class PageAppMockStore {
  private readonly bus = inject(EventBus);
  protected readonly isShown = signal(false);

  constructor() {
    this.bus
      .of('MOCK_RATE_STORE')
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.isShown.set(true));
  }

  /** 1: rate, 2: later, 3: refuse. */
  protected answer(choice: 1 | 2 | 3): void {
    // Dismissing the overlay lands here with 2, just like the "later" button, so whoever asked
    // gets an answer however the question was closed. Refusing has its own number, 3.
    this.bus.publish('MOCK_RATE_STORE_RETURN', choice);
    this.isShown.set(false);
  }
}
