/*
 * Collects the recto and verso of a document through one or two upload zones and tells the host
 * which files are ready. The options decide the labels, the file limit and whether a separate
 * verso is allowed; a checkbox then lets the user say that one file holds both sides. The files
 * land in two signals, and an effect joins them and emits the list when the count fits, or an
 * empty list when it doesn't. The other effects untick the box and drop verso files that no longer
 * apply.
 */
import { Component, computed, effect, input, output, signal, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { InvestmentTraceBuilder, InvestmentTraceCode } from '@core/analytics/catalogue/investment-traces';
import { TraceAction } from '@core/analytics/directives/trace-action';
import { Checkbox } from '@design-system/inputs/checkbox';
import { NavigationCard } from '@design-system/navigation-cards/navigation-card';
import type { NavigationCardModel } from '@design-system/navigation-cards/navigation-card-model';
import { Paragraph } from '@design-system/text/paragraph';
import { TranslatePipe } from '@ngx-translate/core';
import type { UploadFileItem } from '@widgets/upload/uploaded-file';
import { DocumentZone, documentBytesMaxSize } from '../components/document-zone';
import type { UploadOptions } from '../models/upload-options';

/**
 * Put into the template literal as well, so the template receives complete translation keys.
 */
const TEXTS = 'component.kyc.upload-supporting-documents';

/** Gathers the files of a document. It sends nothing: the host keeps what it reports. */
@Component({
  selector: 'app-upload-supporting-documents-component',
  imports: [Checkbox, DocumentZone, NavigationCard, Paragraph, TraceAction, TranslatePipe],
  host: { class: 'grid gap-3' },
  template: `
    @if (uploadOptions(); as options) {
      @if (options.allowRectoVersoUploadSeparately) {
        <app-checkbox class="py-2" label="${TEXTS}.single-document-choice" [control]="singleDocumentBox" />
      }
      <app-document-zone
        [label]="singleDocumentForRectoVerso() ? options.rectoVersoLabel : options.rectoLabel"
        [buttonLabel]="
          singleDocumentForRectoVerso() ? options.mobileRectoVersoLabel : options.mobileRectoLabel
        "
        [fileLimit]="options.fileLimit || 1"
        (filesUpdated)="rectoDocuments.set($event)"
      />
      @if (hasVersoZone()) {
        <app-document-zone
          buttonLabel="${TEXTS}.add-verso"
          [label]="options.versoLabel"
          (filesUpdated)="versoDocuments.set($event)"
        />
      }
      @if (!options.disablePhotoRulesInformation) {
        <app-navigation-card
          [appTraceAction]="helpTrace"
          [card]="helpCard"
          (navClick)="goToSupportingDocumentHelp.emit()"
        />
        <div class="px-1">
          <app-paragraph variant="p2" color="grey">{{
            '${TEXTS}.accepted-format' | translate
          }}</app-paragraph>
          <app-paragraph variant="p2" color="grey">{{
            '${TEXTS}.max-file-size' | translate: { maxSize }
          }}</app-paragraph>
          <app-paragraph variant="p2" color="grey">{{ '${TEXTS}.upload-info' | translate }}</app-paragraph>
        </div>
      }
    }
  `,
})
export class UploadSupportingDocumentsComponent {
  readonly uploadOptions = input<UploadOptions | null>();
  /** Empty while the document is incomplete. Also emitted at the start, which drops what an earlier attempt left. */
  readonly filesToUpload = output<UploadFileItem[]>();
  readonly goToSupportingDocumentHelp = output();

  /**
   * In millions of bytes, for the translated size hint: a limit of 5,000,000 would read 5.
   */
  protected readonly maxSize = documentBytesMaxSize / 1_000_000;
  protected readonly helpCard: NavigationCardModel = {
    isDisplayed: true,
    icon: 'photo_camera',
    label: `${TEXTS}.success-photo-rules-mobile`,
  };
  protected readonly helpTrace = InvestmentTraceBuilder.createCompleteTrace(
    true,
    InvestmentTraceCode.INVESTMENT_PAYMENT_PICTURE_HELP,
    { isOneTime: true },
  );
  protected readonly singleDocumentBox = new FormControl(false);
  /**
   * Undefined until the box first emits, which counts as unticked.
   */
  protected readonly singleDocumentForRectoVerso = toSignal(this.singleDocumentBox.valueChanges);
  protected readonly rectoDocuments = signal<UploadFileItem[]>([]);
  protected readonly versoDocuments = signal<UploadFileItem[]>([]);
  protected readonly hasVersoZone = computed(
    () => !!this.uploadOptions()?.allowRectoVersoUploadSeparately && !this.singleDocumentForRectoVerso(),
  );

  constructor() {
    // New options untick the box. Only uploadOptions() is tracked: setValue() runs untracked, so
    // what its listeners read can't make this effect run again.
    effect(() => {
      this.uploadOptions();
      untracked(() => this.singleDocumentBox.setValue(false));
    });
    // Files of a zone that is gone would still be counted: one recto plus one old verso makes 2
    // where 1 is wanted, and the host would get an empty list.
    effect(() => {
      if (!this.hasVersoZone()) this.versoDocuments.set([]);
    });
    effect(() => {
      const files = [...this.rectoDocuments(), ...this.versoDocuments()];
      this.filesToUpload.emit(this.authorizeIdentityDocumentsUpload(files.length) ? files : []);
    });
  }

  /**
   * Without separate sides and with a file limit, any count passes, even 0, since the zone is
   * given that limit. Otherwise the count must match exactly: 2 with a verso zone, 1 without. The
   * signals read here are tracked by the calling effect, so ticking the box checks the count
   * again.
   */
  private authorizeIdentityDocumentsUpload(count: number): boolean {
    const { allowRectoVersoUploadSeparately, fileLimit } = this.uploadOptions() ?? {};
    if (!allowRectoVersoUploadSeparately && fileLimit) return true;
    return count === (this.hasVersoZone() ? 2 : 1);
  }
}
