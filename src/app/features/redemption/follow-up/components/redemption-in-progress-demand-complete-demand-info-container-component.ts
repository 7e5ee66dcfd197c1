/*
 * Shows a demand that can still be completed: its summary, the rejected documents with the
 * reasons, the accepted ones, and the ways forward. The demand comes from the facade, and nothing
 * is rendered while there is none. Downloads from both document lists go through one shared
 * handler. Resending is passed up to the parent as an event, while cancelling the demand is asked
 * for directly on the facade.
 */
import { Component, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { catchError, EMPTY } from 'rxjs';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { Button } from '@design-system/buttons/button';
import { Link } from '@design-system/links/link';
import { Heading } from '@design-system/text/heading';
import { Icon } from '@design-system/text/icon';
import { HelpFacade } from '@features/help/public';
import { RedemptionFacade } from '../../data/redemption-facade';
import { createAttachmentDownload } from '../data/attachment-download';
import { RedemptionAttachments } from './redemption-attachments';
import { RedemptionInProgressDemandInfoContainerComponent } from './redemption-in-progress-demand-info-container-component';

/**
 * Prefix of the keys in this template. The button label receives the bare key, while the other
 * texts go through the translate pipe here.
 */
const TEXTS = 'component.redemption.redemption-complete-demand-info';

/** A demand that awaits documents: which were rejected, and why. */
@Component({
  selector: 'app-redemption-in-progress-demand-complete-demand-info-container-component',
  imports: [
    AlertComponent,
    Button,
    Heading,
    Icon,
    Link,
    RedemptionAttachments,
    RedemptionInProgressDemandInfoContainerComponent,
    TranslatePipe,
  ],
  template: `
    @if (demand(); as demand) {
      <app-heading class="[&>*]:mt-0 [&>*]:mb-2" variant="h2">{{
        '${TEXTS}.subtitle' | translate
      }}</app-heading>
      <p class="mb-4 flex gap-2 font-semibold text-warning-700">
        <app-icon name="alarm" />{{ '${TEXTS}.waiting-attachments' | translate }}
      </p>
      <app-redemption-in-progress-demand-info-container-component [demandVM]="demand" />

      <app-heading class="mt-7 block" variant="h3">{{
        '${TEXTS}.invalid-attachments-title' | translate
      }}</app-heading>
      <app-alert alertType="WARNING" icon="error" [text]="demand.missingAttachmentsAlertMessage" />
      <div class="tq5-theme-layer-xs mt-3 grid grid-cols-1 gap-2 p-4 empty:hidden">
        @if (demand.inErrorAttachments.length > 0) {
          <app-redemption-attachments
            class="not-last:mb-2"
            [attachments]="demand.inErrorAttachments"
            [inError]="true"
            (downloadAttachmentEmitter)="download($event)"
          />
        }
        @for (reason of demand.declineReasons; track $index) {
          <p>{{ reason }}</p>
        }
        @if (demand.declineComment) {
          <p class="soft italic">{{ demand.declineComment }}</p>
        }
      </div>

      @if (demand.validAttachments.length > 0) {
        <app-heading class="mt-7 block" variant="h3">{{
          '${TEXTS}.valid-attachments-title' | translate
        }}</app-heading>
        <app-redemption-attachments
          class="tq5-theme-layer-xs p-4"
          [attachments]="demand.validAttachments"
          [valid]="true"
          (downloadAttachmentEmitter)="download($event)"
        />
      }

      <div class="my-6 grid grid-cols-1 md:justify-items-start">
        <app-button label="${TEXTS}.resend-attachments-button" (click)="goToCompleteDemandPj.emit()" />
      </div>
      <p class="soft">{{ '${TEXTS}.cant-send-attachments' | translate: { phone: phone() ?? '' } }}</p>
      @if (demand.isDeletable) {
        <p class="soft mt-2">
          {{ '${TEXTS}.can-anytime' | translate }}
          <app-link [inline]="true" (click)="facade.askToDeleteDemand()">{{
            '${TEXTS}.cancel-demand-link' | translate
          }}</app-link>
          {{ '${TEXTS}.create-new-demand' | translate }}
        </p>
      }
    }
  `,
})
export class RedemptionInProgressDemandCompleteDemandInfoContainerComponent {
  /**
   * Emitted by the resend button. The parent decides how the page for sending documents is opened.
   */
  readonly goToCompleteDemandPj = output();

  /**
   * Protected and not private because the template calls `askToDeleteDemand()` on it.
   */
  protected readonly facade = inject(RedemptionFacade);
  /**
   * Undefined or null hides the entire template. When a demand has no rejected attachments,
   * decline reasons or comment, the box around them has no content and `empty:hidden` removes it,
   * padding included.
   */
  protected readonly demand = toSignal(this.facade.inProgressCompletableDemand$);
  /**
   * Holds a function that takes an attachment. The rejected and the accepted list both bind their
   * download event to it.
   */
  protected readonly download = createAttachmentDownload();
  /**
   * Requested as soon as the component is created, since `toSignal` subscribes at once. A failed
   * load is turned into a stream that ends without a value, so the signal stays undefined and the
   * template falls back to an empty phone number. Without the `catchError`, reading the signal
   * would rethrow the error and break the rendering of the page.
   */
  protected readonly phone = toSignal(
    inject(HelpFacade)
      .loadCallCenterPhone()
      .pipe(catchError(() => EMPTY)),
  );
}
