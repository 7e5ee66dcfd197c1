/*
 * Sums up a notice of retirement: its date, an information alert and its supporting documents. The
 * date, the chosen files and the demands are read from the retirement facade as signals, so the
 * view follows the facade's state and takes only isSent from its parent. The documents block
 * appears when there are chosen files to list or a demand file to download. Clicking the download
 * link asks the facade for the file's URL and then hands that URL back to it.
 */
import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { map } from 'rxjs';
import { Requests } from '@core/api/requests';
import { ContextProvider } from '@core/context/context-provider';
import { FileHelper } from '@core/helpers/file-helper';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { ExternalLinks } from '@design-system/directives/external-links';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { Link } from '@design-system/links/link';
import { Heading } from '@design-system/text/heading';
import { Icon } from '@design-system/text/icon';
import { RetirementFacade } from '../../data/retirement-facade';
import { findDemandUnderReview } from '../../models/retirement-demand';

/**
 * TypeScript inserts this prefix while it builds the template string, so Angular sees complete
 * literal keys such as 'page.retirement.notice.synthesis.detail.title'.
 */
const TEXTS = 'page.retirement.notice';

/** A notice of retirement: the one about to be sent, or the one under review. */
@Component({
  selector: 'app-retirement-notice-synthesis-component',
  imports: [AlertComponent, ExternalLinks, Heading, Icon, Link, LocalDateFormatPipe, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-heading class="[&>*]:mt-1 [&>*]:mb-3" variant="h2">{{
      '${TEXTS}.synthesis.detail.title' | translate
    }}</app-heading>
    <div class="tq5-theme-layer-xs p-4">
      <p [appExternalLinks]="'${TEXTS}.synthesis.detail.reason' | translate"></p>
      <p class="soft mt-3 border-t border-(--app-line) pt-3">
        {{ '${TEXTS}.synthesis.detail.date' | translate }}
        <strong class="amount-lg brand block">{{ retirementDate() | localDateFormat }}</strong>
      </p>
    </div>
    <app-alert
      class="mt-3"
      alertType="INFO"
      icon="info"
      title="${TEXTS}.synthesis.alert.title"
      text="${TEXTS}.synthesis.alert.content"
    />
    @if (files().length || demandFileId()) {
      <app-heading class="[&>*]:mt-7 [&>*]:mb-3" variant="h2">{{
        '${TEXTS}.form.supporting-documents.title' | translate
      }}</app-heading>
      <div class="tq5-theme-layer-xs grid gap-3 p-4">
        <p class="soft">{{ '${TEXTS}.form.supporting-documents.label' | translate }}</p>
        @for (entry of files(); track entry) {
          <p class="flex gap-2">
            <app-icon name="attach_file" color="primary" />
            <span class="min-w-0 wrap-anywhere">
              <strong>{{ entry.file.name }}</strong> ({{ formatFileSize(entry.file.size) }})
            </span>
          </p>
        }
        @if (demandFileId(); as fileId) {
          <div class="flex items-center gap-2">
            <app-icon name="description" color="primary" />
            <app-link class="min-w-0" variant="p1" (click)="onDownloadFile(fileId)">{{
              '${TEXTS}.redirect.download-file-label' | translate
            }}</app-link>
          </div>
        }
      </div>
    }
  `,
})
export class RetirementNoticeSynthesisComponent {
  /** Files that were chosen and never sent are no part of a demand under review. */
  readonly isSent = input(false);

  private readonly context = inject(ContextProvider);
  private readonly facade = inject(RetirementFacade);
  private readonly requests = inject(Requests);
  /**
   * Undefined until the facade first emits, hence the fallback to an empty list in files.
   */
  private readonly chosenFiles = toSignal(this.facade.uploadedFiles$);

  protected readonly retirementDate = toSignal(this.facade.retirementDate$);
  /**
   * Once isSent is true the list is empty whatever the facade still holds, so only the demand's
   * own file can open the documents block.
   */
  protected readonly files = computed(() => (this.isSent() ? [] : (this.chosenFiles() ?? [])));
  /**
   * Does not depend on isSent: the link shows as soon as the facade's demands include one under
   * review with a file. Without such a demand the optional chaining gives undefined and the link
   * stays hidden.
   */
  protected readonly demandFileId = toSignal(
    this.facade.retirementDemands$.pipe(map((demands) => findDemandUnderReview(demands)?.fileId)),
  );

  protected formatFileSize(bytes: number): string {
    return FileHelper.formatSize(bytes, this.context.currentLanguage);
  }

  /**
   * The URL is fetched on each click rather than kept with the demand. The overlay operator wraps
   * the request before the failure report is applied, and the download starts only if a URL is
   * emitted.
   */
  protected onDownloadFile(fileId: string): void {
    this.facade
      .getFileURL(fileId)
      .pipe(this.requests.underOverlay(), this.requests.reportFailure('notice'))
      .subscribe((url) => this.facade.downloadFile(url));
  }
}
