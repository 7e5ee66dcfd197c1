/*
 * Lists the files uploaded for the demand, grouped by document, with a link that asks the parent
 * to go back to the upload step. The facade supplies pairs of a document group and its
 * attachments; the template shows the group's label and then the file names. With no pairs, only
 * the heading and the link remain.
 */
import { Component, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { Link } from '@design-system/links/link';
import { Heading } from '@design-system/text/heading';
import { Icon } from '@design-system/text/icon';
import { RedemptionFacade } from '../../data/redemption-facade';

const TEXTS = 'component.redemption.early-release-upload';

/** The files that will go with the demand, under the document that each stands for. */
@Component({
  selector: 'app-redemption-recap-uploaded-files-component',
  imports: [Heading, Icon, Link, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-heading variant="h3">{{ '${TEXTS}.recap-uploaded-files' | translate }}</app-heading>
    <div class="tq5-theme-layer-xs p-4">
      @for (entry of documents(); track entry[0]) {
        <p class="font-semibold">{{ entry[0].selectedDocument?.label }}</p>
        <ul class="mt-1 grid gap-1">
          @for (attachment of entry[1]; track $index) {
            <li class="soft flex gap-2">
              <app-icon name="description" />
              <span class="min-w-0 wrap-anywhere">{{ attachment.fileName }}</span>
            </li>
          }
        </ul>
        <hr class="divider my-3" />
      }
      <app-link icon="edit" (click)="goToRedemptionPj.emit()">{{
        '${TEXTS}.modify-files' | translate
      }}</app-link>
    </div>
  `,
})
export class RedemptionRecapUploadedFilesComponent {
  readonly goToRedemptionPj = output();

  /**
   * `requireSync` makes `toSignal` throw if the stream does not emit on subscription, so it must
   * have a current value; in return the signal's type leaves out the initial undefined.
   */
  protected readonly documents = toSignal(inject(RedemptionFacade).uploadedDocuments$, { requireSync: true });
}
