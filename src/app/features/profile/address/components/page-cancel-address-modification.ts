/*
 * Opens a confirmation when the bus announces that the user wants to abandon a change of address,
 * and sends the cancellation if they agree. `hidden` decides whether the overlay exists, and
 * `cancellation` both runs the write and keeps the overlay busy meanwhile. Refusing only closes
 * the overlay. Agreeing leads to the details page and a success notice. Opening, refusing and
 * succeeding each publish a trace.
 */
import { Component, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ProfileContactTraces, ProfileTraceCode } from '@core/analytics/catalogue/profile-traces';
import { TraceBuilder } from '@core/analytics/trace-builder';
import { EventBus } from '@core/events/event-bus';
import { PageStack } from '@core/navigation/page-stack';
import { ProfileRoute } from '@core/navigation/routes/profile-route';
import { createWrite } from '@core/page/create-write';
import { AlertFactory } from '@design-system/alerts/alert';
import { Button } from '@design-system/buttons/button';
import { TranslatePipe } from '@ngx-translate/core';
import { ConfirmationOverlay } from '@widgets/confirmation-overlay/confirmation-overlay';
import { tap } from 'rxjs';
import { ProfileFacade } from '../../data/profile-facade';
import { ProfileExit } from '../../models/profile-exit';

const TEXTS = 'component.profile.personal-detail.postal-detail.changeRequest.cancel-dialog';

/** Asks before a pending change of address is abandoned. */
@Component({
  selector: 'app-page-cancel-address-modification',
  imports: [Button, ConfirmationOverlay, TranslatePipe],
  template: `
    @if (!hidden()) {
      <app-confirmation-overlay
        icon="email"
        [title]="texts + '.title'"
        [open]="true"
        [busy]="cancellation.pending()"
        (dismissed)="keepRequest()"
      >
        <p>{{ texts + '.explanation' | translate }}</p>
        <app-button [label]="texts + '.confirm'" (click)="cancellation.run()" />
        <app-button variant="outline" [label]="texts + '.cancel'" (click)="keepRequest()" />
      </app-confirmation-overlay>
    }
  `,
})
export class PageCancelAddressModification {
  private readonly facade = inject(ProfileFacade);
  private readonly bus = inject(EventBus);
  private readonly pages = inject(PageStack);

  protected readonly texts = TEXTS;
  protected readonly hidden = signal(true);
  /**
   * A failed call closes the overlay through the `tap`, because showOutcome, which closes it
   * otherwise, is the follow-up of a cancellation that went through. The confirm trace is
   * therefore not published on failure.
   */
  protected readonly cancellation = createWrite(
    () => this.facade.cancelAddressChangeRequest().pipe(tap({ error: () => this.hidden.set(true) })),
    () => this.showOutcome(),
  );

  /**
   * The component listens from its creation on, so it has to be present before the event is
   * published. Injection context is needed for takeUntilDestroyed without an argument, hence the
   * constructor.
   */
  constructor() {
    this.bus
      .of(ProfileExit.CANCEL_ADDRESS_MODIFICATION)
      .pipe(takeUntilDestroyed())
      .subscribe(() => {
        this.hidden.set(false);
        this.trace('POPIN_LOAD', ProfileTraceCode.CANCEL_ADDRESS_MODIFICATION);
      });
  }

  /**
   * Serves both the cancel button and the dismissal of the overlay, so the two leave the same
   * trace. The pending request is left as it is.
   */
  protected keepRequest(): void {
    this.hidden.set(true);
    this.trace('ACTION', ProfileTraceCode.CANCEL_ADDRESS_MODIFICATION_CANCEL);
  }

  /**
   * The overlay closes before the navigation is awaited, so it doesn't cover the page that comes
   * in.
   */
  private async showOutcome(): Promise<void> {
    this.hidden.set(true);
    this.trace('ACTION', ProfileTraceCode.CANCEL_ADDRESS_MODIFICATION_CONFIRM);
    await this.pages.root(ProfileRoute.PERSONAL_DETAILS_LINK);
    // Not before: the copy of the page that is being replaced would take the notice with it.
    this.facade.setCancelAddressChangeRequestSuccessNotification(
      AlertFactory.create('VALID', 'check', [`${TEXTS}.success`]),
    );
  }

  /**
   * The type ties each code to an entry of the traces, so a code without analytics data doesn't
   * compile.
   */
  private trace(kind: 'POPIN_LOAD' | 'ACTION', code: keyof typeof ProfileContactTraces): void {
    this.bus.publish(kind, TraceBuilder.createTrace({ analyticsData: ProfileContactTraces[code] }));
  }
}
