/*
 * Shows the attachments of a declined demand under a heading and opens the one that the user
 * picks. The list comes from the required input, and a pick goes straight to the command built by
 * `createAttachmentDownload`. Absent and empty lists are treated alike: nothing is rendered.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Heading } from '@design-system/text/heading';
import type { NotReceivableDemandVm } from '../../models/demand-views';
import { createAttachmentDownload } from '../data/attachment-download';
import { RedemptionAttachments } from './redemption-attachments';

@Component({
  selector: 'app-redemption-not-receivable-attachments',
  imports: [Heading, RedemptionAttachments, TranslatePipe],
  host: { class: 'block empty:hidden' },
  template: `
    @let attachments = data().attachments ?? [];
    @if (attachments.length > 0) {
      <app-heading variant="h3">{{
        'component.redemption.not-receivable.documents.title' | translate
      }}</app-heading>
      <app-redemption-attachments
        class="tq5-theme-layer-xs p-4"
        [attachments]="attachments"
        (downloadAttachmentEmitter)="download($event)"
      />
    }
  `,
})
export class RedemptionNotReceivableAttachments {
  readonly data = input.required<NotReceivableDemandVm>();

  /**
   * The factory calls `inject()`, so it must run in a field initializer or the constructor, not in
   * a click handler.
   */
  protected readonly download = createAttachmentDownload();
}
