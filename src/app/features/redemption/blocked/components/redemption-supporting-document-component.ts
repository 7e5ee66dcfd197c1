/*
 * Handles one document group of a case: the employee picks which document to send, uploads its
 * files, and the component records them in the facade. The upload widget reports its list to
 * record, which keeps the uploaded files, stores them under the group and may start an automatic
 * check. The radio choice is locked while files are being sent or are recorded. The parent reads
 * isSettled to know whether uploads and checks are finished, and listens to
 * updateDocgroupValidation for changes. The result of a check is written on the group object
 * itself, in validationInError.
 */
import { Component, computed, effect, inject, input, linkedSignal, output, signal } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { MatRadioGroup } from '@angular/material/radio';
import { TranslatePipe } from '@ngx-translate/core';
import { BehaviorSubject, finalize, type Subscription, switchMap } from 'rxjs';
import { ApiProvider } from '@core/api/api-provider';
import { ExternalLinks } from '@design-system/directives/external-links';
import { fromControl } from '@design-system/inputs/from-control';
import { RadioButton } from '@design-system/inputs/radio-button';
import { DragAndDropFileComponent } from '@widgets/upload/drag-and-drop-file-component';
import type { UploadedFile } from '@widgets/upload/uploaded-file';
import { RedemptionFacade } from '../../data/redemption-facade';
import type { EarlyReleaseDocGroup } from '../../models/early-release-family';

/**
 * Order counts: the same two files in reverse order are not the same list. Comparing the File
 * object as well as the id matters because files sent together share one id.
 */
const areSame = (a: readonly UploadedFile[], b: readonly UploadedFile[]): boolean =>
  a.length === b.length && a.every(({ id, file }, index) => id === b[index]?.id && file === b[index]?.file);

/** One requirement of a case: which of its documents is sent, and that document's files. */
@Component({
  selector: 'app-redemption-supporting-document-component',
  imports: [
    DragAndDropFileComponent,
    ExternalLinks,
    MatRadioGroup,
    RadioButton,
    ReactiveFormsModule,
    TranslatePipe,
  ],
  host: {
    class: 'tq5-theme-layer-xs grid grid-cols-1 gap-3 p-4',
    role: 'group',
    '[attr.aria-labelledby]': 'captionId()',
  },
  template: `
    <div class="flex flex-wrap items-baseline justify-between gap-x-3">
      @if (docGroup().documents.length > 1) {
        <p class="font-semibold" [id]="captionId()">
          {{ 'component.redemption.early-release-upload.select-document' | translate }}
        </p>
      } @else {
        <p class="font-semibold" [id]="captionId()" [appExternalLinks]="docGroup().label"></p>
      }
      <ng-content />
    </div>
    @if (docGroup().documents.length > 1) {
      <mat-radio-group class="grid gap-2" [attr.aria-labelledby]="captionId()" [formControl]="choice()">
        @for (document of docGroup().documents; track document.id) {
          <app-radio-button [value]="'' + document.id" [label]="document.label" [outline]="true" />
        }
      </mat-radio-group>
    }
    @if (selectedDocument(); as document) {
      <app-drag-and-drop-file-component
        uploadMode="inner-button"
        [fileUploadUrl]="document.uploadUrl"
        [fileExtensions]="allowedTypes()"
        [fileOctetsLimit]="maxSizeInBytes()"
        [fileLock]="fileLock()"
        [fileLimit]="fileLimit()"
        [useMobileLayout]="true"
        [allowCamera]="true"
        [fileList]="filesAtStart()"
        [pendingId]="'' + document.id"
        [isAdditionalLoadingOver$]="isDocumentValidationOver$"
        (allFilesUploaded)="allFilesUploaded.set($event)"
        (filesUpdated)="record($event)"
      />
    }
  `,
})
export class RedemptionSupportingDocumentComponent {
  readonly docGroup = input.required<EarlyReleaseDocGroup>();
  readonly allowedTypes = input.required<readonly string[]>();
  readonly maxSizeInBytes = input.required<number>();
  readonly fileLock = input(false);
  readonly fileLimit = input<number>();
  readonly automatedValidationEnabled = input(false);
  /** The group's recorded files have changed. */
  readonly updateDocgroupValidation = output();

  private readonly facade = inject(RedemptionFacade);
  private readonly api = inject(ApiProvider);
  /**
   * The check now running, or the last one that ran. Kept so that a new list of files can cancel
   * it.
   */
  private validation?: Subscription;

  /**
   * Starts at true because no check is running. validate sets it to false, and its finalize sets
   * it back to true however the check ends.
   */
  protected readonly isDocumentValidationOver$ = new BehaviorSubject(true);
  protected readonly allFilesUploaded = signal(false);
  protected readonly captionId = computed(() => `supporting-document-${this.docGroup().id}`);
  /**
   * What the facade already holds for the group. It fills the upload widget when the page is
   * opened again.
   */
  protected readonly filesAtStart = computed(() => this.facade.getAssociatedFiles(this.docGroup()));
  /** Holds a document's id as text. */
  protected readonly choice = computed(() => {
    // The document of the first recorded file wins, so a returning employee sees the choice that
    // the files belong to. Otherwise the first document of the group is preselected. A group
    // without documents gives the text 'undefined', which matches no document, and the upload
    // widget is not rendered.
    const [sent] = this.facade.getUploadedFiles().get(this.docGroup()) ?? [];
    return new FormControl(String(sent?.documentId ?? this.docGroup().documents[0]?.id));
  });
  /**
   * Turns the text of the control back into a document by comparing ids as text: the value '10'
   * finds the document with id 10.
   */
  protected readonly selectedDocument = fromControl(this.choice, ({ value }) =>
    this.docGroup().documents.find(({ id }) => String(id) === value),
  );

  /**
   * Starts from the files in the facade and is overwritten by record. It starts again from
   * filesAtStart when that list changes, for instance for another group.
   */
  private readonly recorded = linkedSignal(this.filesAtStart);
  /**
   * requireSync holds because a BehaviorSubject emits at once on subscription, so the signal has
   * no undefined state.
   */
  private readonly isValidationOver = toSignal(this.isDocumentValidationOver$, { requireSync: true });
  /**
   * Follows the pending state of the selected document's upload and switches with the selection.
   * Document 10 is watched under the key '10upload-files'.
   */
  private readonly isSending = toSignal(
    toObservable(this.selectedDocument).pipe(
      switchMap((document) => this.api.isPending(`${document?.id}upload-files`)),
    ),
    { initialValue: false },
  );

  /** No file waits to be sent or checked. */
  readonly isSettled = computed(() => this.allFilesUploaded() && this.isValidationOver());

  constructor() {
    // Files go to the address of one document, and must not be recorded under another.
    effect(() => {
      // emitEvent is false because enabling or disabling a control otherwise emits its value
      // again, although the choice has not changed. Once the last file is removed and nothing is
      // being sent, the choice opens again.
      if (this.isSending() || this.recorded().length > 0) this.choice().disable({ emitEvent: false });
      else this.choice().enable({ emitEvent: false });
    });
  }

  /** Only what the keeper holds is recorded. Files sent together share one id: deleting one takes them all back. */
  protected record(files: readonly UploadedFile[]): void {
    const document = this.selectedDocument();
    const sent = files.filter(({ uploaded }) => uploaded);
    // The widget can report a list whose uploaded files are unchanged, for example when a file is
    // still on its way. Stopping here keeps a running check alive and spares the parent a needless
    // event. An emptied list does differ from a filled one, so removals get through.
    if (!document || areSame(sent, this.recorded())) return;

    const group = this.docGroup();
    // Cancelling runs finalize synchronously, which marks the check as over. This must come before
    // validate sets the state to false for the new check, or the old check would end the wait of
    // the new one.
    this.validation?.unsubscribe();
    // An earlier error concerned the former files. It is cleared before the parent is told, so
    // that the parent reads the fresh state.
    group.validationInError = false;
    this.recorded.set(sent);
    this.facade.addFilesToUpload(group, document.id, sent);
    this.updateDocgroupValidation.emit();

    // The first id stands for the whole list, as files sent together share it. An empty list has
    // no id and starts no check.
    const fileId = sent[0]?.id;
    if (fileId && document.isAutomaticallyValidatable && this.automatedValidationEnabled())
      this.validate(group, fileId, document.id);
  }

  /** Outlives the page: the recap needs the verdict also when the employee has stepped back meanwhile. */
  private validate(group: EarlyReleaseDocGroup, fileId: string, documentId: number): void {
    // Evaluated when the check fails, not when it starts: the files may have been removed from the
    // facade in between.
    const isStillSent = () =>
      this.facade
        .getUploadedFiles()
        .get(group)
        ?.some((file) => file.fileId === fileId);
    this.isDocumentValidationOver$.next(false);
    // Only a failure is recorded, and only if the file is still stored for the group; success
    // leaves validationInError as it was. The subscription is not bound to the component's life,
    // so record's unsubscribe is the one thing here that cuts it short.
    this.validation = this.facade
      .validateDocument(fileId, documentId)
      .pipe(finalize(() => this.isDocumentValidationOver$.next(true)))
      .subscribe({ error: () => (group.validationInError ||= !!isStillSent()) });
  }
}
