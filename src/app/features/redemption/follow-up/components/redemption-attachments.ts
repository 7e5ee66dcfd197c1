/*
 * Lists attachments with a caption and a link, and marks them all with the same status icon.
 * Clicking a link hands the attachment to the parent, which does the download.
 */
import { Component, input, output } from '@angular/core';
import { Link } from '@design-system/links/link';
import { Icon } from '@design-system/text/icon';
import type { DemandAttachmentVm } from '../../models/demand-views';

/** The documents that were sent with a demand. */
@Component({
  selector: 'app-redemption-attachments',
  imports: [Icon, Link],
  host: { class: 'block' },
  template: `
    <ul class="grid grid-cols-1 gap-4">
      @for (attachment of attachments(); track $index) {
        <li class="flex gap-3">
          @if (inError()) {
            <app-icon name="cancel" color="error" />
          }
          @if (valid()) {
            <app-icon name="check_circle" color="success" />
          }
          <div class="min-w-0">
            <p class="font-bold">{{ attachment.caption }}</p>
            <app-link (click)="downloadAttachmentEmitter.emit(attachment)">{{
              attachment.visualizeAttachmentLabel
            }}</app-link>
          </div>
        </li>
      }
    </ul>
  `,
})
export class RedemptionAttachments {
  readonly attachments = input<readonly DemandAttachmentVm[]>([]);
  /**
   * Applies to the whole list, so rejected and accepted documents need separate instances. It is
   * independent of `valid`: with both false, no icon is drawn.
   */
  readonly inError = input(false);
  readonly valid = input(false);
  /**
   * Emits the full view model, not just an id.
   */
  readonly downloadAttachmentEmitter = output<DemandAttachmentVm>();
}
