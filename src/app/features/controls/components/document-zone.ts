/*
 * Wraps the drag-and-drop upload widget in a titled card, with fixed file types and a fixed size
 * limit. The host chooses the labels and the number of files. Lists reported by the widget pass
 * unchanged through `filesUpdated`, and the card keeps no copy of them.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DragAndDropFileComponent } from '@widgets/upload/drag-and-drop-file-component';
import type { UploadFileItem } from '@widgets/upload/uploaded-file';

/**
 * In bytes and decimal units: a file of 2 MiB, that is 2,097,152 bytes, is already above it.
 */
export const documentBytesMaxSize = 2_000_000;

/** A card with an upload zone that takes what the keeper accepts as a supporting document. */
@Component({
  selector: 'app-document-zone',
  imports: [DragAndDropFileComponent, TranslatePipe],
  host: { class: 'block' },
  template: `
    <div role="group" class="tq5-theme-layer-xs p-4" [attr.aria-label]="label() ?? '' | translate">
      <p class="mb-3 font-semibold" aria-hidden="true">{{ label() ?? '' | translate }}</p>
      <app-drag-and-drop-file-component
        uploadMode="external-signal"
        [useMobileLayout]="true"
        [allowCamera]="true"
        [fileLock]="true"
        [fileLimit]="fileLimit()"
        [fileExtensions]="authorizedFileExtensions"
        [fileOctetsLimit]="documentBytesMaxSize"
        [selectFileButtonLabel]="buttonLabel()"
        (filesUpdated)="filesUpdated.emit($event)"
      />
    </div>
  `,
})
export class DocumentZone {
  readonly label = input<string>();
  readonly buttonLabel = input<string>();
  readonly fileLimit = input(1);
  readonly filesUpdated = output<UploadFileItem[]>();

  protected readonly authorizedFileExtensions = ['.pdf', '.jpg', '.jpeg', '.png'];
  /**
   * Repeats the module constant as a member, because a template can read only the members of its
   * class.
   */
  protected readonly documentBytesMaxSize = documentBytesMaxSize;
}
