/*
 * Offers the two actions on a recorded reply. Modifying tells the host and then replaces its page
 * with the first step. Deleting first publishes a confirmation on the event bus; only the
 * confirmed callback runs the deletion, which then takes the same path as modifying, without
 * animation.
 */
import { Component, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { EventBus } from '@core/events/event-bus';
import { PageStack } from '@core/navigation/page-stack';
import { CetRoute } from '@core/navigation/routes/cet-route';
import { createWrite } from '@core/page/create-write';
import { Button } from '@design-system/buttons/button';
import { DisableAfterClick } from '@design-system/directives/disable-after-click';
import { CetFacade } from '../data/cet-facade';

/**
 * The component's template is built with this prefix too, so it must stay a constant that Angular
 * can evaluate at build time.
 */
const TEXTS = 'component.cet.recap';

/** Changes or deletes the recorded reply. Either way the first step of the flow takes the place of the host page. */
@Component({
  selector: 'app-cet-reply-actions',
  imports: [Button, DisableAfterClick],
  host: { class: 'grid gap-2.5' },
  template: `
    <app-button label="${TEXTS}.action.modify-investment" appDisableAfterClick (click)="onModify()" />
    <app-button variant="outline" label="${TEXTS}.action.delete" appDisableAfterClick (click)="onDelete()" />
  `,
})
export class CetReplyActions {
  /** Just before the flow opens. */
  readonly goToModify = output();

  private readonly facade = inject(CetFacade);
  private readonly bus = inject(EventBus);
  private readonly notices = inject(PageNotificationHelper);
  private readonly pages = inject(PageStack);
  private readonly interrogation = toSignal(this.facade.cetInterrogation$);
  /**
   * The second callback reuses onModify, so the host also receives goToModify after a deletion.
   */
  private readonly deletion = createWrite(
    () => this.facade.deleteCetInterrogation(),
    () => this.onModify(false),
  );

  /**
   * The event goes out before the navigation, while the host page is still in place to react to
   * it.
   */
  protected onModify(animated = true): Promise<boolean> {
    this.goToModify.emit();
    return this.pages.replace(CetRoute.ROOT, { animated });
  }

  /**
   * Deletes nothing by itself. The interrogation is looked up when the user confirms, not when the
   * dialog is requested.
   */
  protected onDelete(): void {
    this.bus.publish('NOTIFICATION', {
      content: `${TEXTS}.delete-dialog.content`,
      action: 'CONFIRMATION',
      actionLabel: `${TEXTS}.delete-dialog.confirm`,
      // Without an interrogation nothing would be sent, which is no deletion.
      callbackAction: () => (this.interrogation() ? this.deletion.run() : this.notices.tryLater()),
    });
    // Logged as soon as the dialog is requested, whether or not the user confirms.
    this.bus.publish('VIEW', {
      logData: { navigationLog: { featureCode: MobileLogFeatureCode.PASS_DELETE } },
    });
  }
}
