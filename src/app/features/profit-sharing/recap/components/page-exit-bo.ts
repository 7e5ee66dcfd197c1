/*
 * Waits hidden until EXIT_BO arrives on the event bus, then opens a confirmation overlay. Staying
 * or dismissing hides it again, and leaving also goes to the savings root. The opening and both
 * answers are traced with the allocation held in BoPathStore. The overlay can open again after it
 * was hidden, since the subscription lasts as long as the component.
 */
import { Component, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { MediaProvider } from '@core/context/media-provider';
import { EventBus } from '@core/events/event-bus';
import { PageStack } from '@core/navigation/page-stack';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { Button } from '@design-system/buttons/button';
import { ConfirmationOverlay } from '@widgets/confirmation-overlay/confirmation-overlay';
import { BoExitTraces } from '../../builders/bo-exit-traces';
import { BoPathStore } from '../../data/bo-path-store';
import { EXIT_BO } from '../../models/bo-events';

const TEXTS = 'component.transaction.bo.stay';

/** Asks before a reply is left unsent. */
@Component({
  selector: 'app-page-exit-bo',
  imports: [Button, ConfirmationOverlay, TranslatePipe],
  template: `
    @if (!hidden()) {
      <app-confirmation-overlay title="${TEXTS}.mobile.title" [open]="true" (dismissed)="stay()">
        <p>{{ '${TEXTS}.message' | translate }}</p>
        <app-button label="${TEXTS}.mobile.confirm" (click)="stay()" />
        <app-button variant="outline" label="${TEXTS}.mobile.cancel" (click)="leave()" />
      </app-confirmation-overlay>
    }
  `,
})
export class PageExitBo {
  private readonly bus = inject(EventBus);
  private readonly media = inject(MediaProvider);
  private readonly pages = inject(PageStack);
  private readonly store = inject(BoPathStore);

  protected readonly hidden = signal(true);

  constructor() {
    // takeUntilDestroyed without an argument finds its DestroyRef through the injection context,
    // so it has to be called during construction.
    this.bus
      .of(EXIT_BO)
      .pipe(takeUntilDestroyed())
      .subscribe(() => {
        this.trace('VIEW', 'getNavigationTrace');
        this.hidden.set(false);
      });
  }

  protected stay(): void {
    this.hidden.set(true);
    this.trace('ACTION', 'getContinueTrace');
  }

  /**
   * The navigation promise is not awaited, so the trace goes out as soon as the navigation has
   * been requested.
   */
  protected leave(): void {
    this.hidden.set(true);
    void this.pages.root(SavingRoute.ROOT);
    this.trace('ACTION', 'getWithdrawalTrace');
  }

  /**
   * Leaving out prototype narrows the names to members that can be called with the platform and
   * the mandatory flag. Without an allocation no trace is published, but the overlay still opens
   * and closes.
   */
  private trace(type: 'VIEW' | 'ACTION', name: Exclude<keyof typeof BoExitTraces, 'prototype'>): void {
    const { bo } = this.store.state;
    if (bo) this.bus.publish(type, BoExitTraces[name](this.media.isAppMobile(), bo.mandatory));
  }
}
