/*
 * Shows the upload widget in three modes, with a local service in place of the one that sends
 * files. The service answers after a delay, and the name of a file decides between success and
 * failure, so each outcome can be tried by renaming a file. Lists of prepared files put two of the
 * widgets in a partly filled and a full state from the start.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { Component } from '@angular/core';
import { FileService } from '@core/api/services/file-service';
import type { StoredFile } from '@core/models/help';
import { DragAndDropFileComponent } from '@widgets/upload/drag-and-drop-file-component';
import { UploadedFile } from '@widgets/upload/uploaded-file';
import { delay, mergeMap, Observable, of, throwError, timer } from 'rxjs';
import { GalleryState } from '../state';

const DOCUMENTS = ['.pdf', '.jpg', '.jpeg', '.png'];

/**
 * The size of a File comes from a read-only getter on its prototype. Defining an own property
 * hides that getter, so a file can report 1,234,567 bytes without holding them.
 */
const file = (name: string, size: number): File => {
  const content = new File([''], name);
  Object.defineProperty(content, 'size', { value: size });
  return content;
};

/** Takes two seconds, and fails for files with "offline" or "refused" in their name. */
class SlowFileService {
  /**
   * Emits the address at once, so the waiting time comes from the sending alone.
   */
  postHateoas(): Observable<string> {
    return of('/files');
  }
  /**
   * Goes through the batch method, so that one file and several follow the same rules.
   */
  postFile(address: string, sent: File): Observable<StoredFile> {
    return this.postFiles(address, [sent]);
  }
  /**
   * The names are joined, so one matching name fails the whole batch, and "offline" wins when both
   * words occur. Status 0 is what Angular reports when no response arrived, as opposed to the 500
   * of a refusal. A success gives one stored file for the batch.
   */
  postFiles(_address: string, sent: readonly File[]): Observable<StoredFile> {
    const names = sent.map(({ name }) => name).join();
    if (names.includes('offline')) return failLater(0);
    return names.includes('refused') ? failLater(500) : of({ id: crypto.randomUUID() }).pipe(delay(2000));
  }
}
/**
 * Waits one second before failing, half the time of a success. The class above may use this
 * constant because it is only read when a file is sent, after the module has been evaluated.
 */
const failLater = (status: number): Observable<never> =>
  timer(1000).pipe(mergeMap(() => throwError(() => new HttpErrorResponse({ status }))));

@Component({
  imports: [DragAndDropFileComponent, GalleryState],
  providers: [{ provide: FileService, useClass: SlowFileService }],
  template: `
    <app-gallery-state name="app-drag-and-drop-file-component, each file sent at once">
      <app-drag-and-drop-file-component [fileExtensions]="documents" [fileLimit]="10" [allowCamera]="true" />
    </app-gallery-state>
    <app-gallery-state name="on a phone: all files sent together; three at most">
      <app-drag-and-drop-file-component
        uploadMode="inner-button"
        [useMobileLayout]="true"
        [useVerticalTemplate]="true"
        [fileExtensions]="documents"
        [fileLimit]="3"
        [fileLock]="true"
        [allowCamera]="true"
        [fileList]="partlySent"
      />
    </app-gallery-state>
    <app-gallery-state name="the page sends what is listed; full">
      <app-drag-and-drop-file-component
        uploadMode="external-signal"
        [useMobileLayout]="true"
        [fileLimit]="1"
        [fileLock]="true"
        [fileList]="full"
      />
    </app-gallery-state>
  `,
})
export default class UploadSection {
  protected readonly documents = DOCUMENTS;
  /**
   * Two files against a limit of three leave one place. Only the first is given the extra
   * arguments true and "1".
   */
  protected readonly partlySent = [
    new UploadedFile(file('acte-de-mariage.pdf', 1_234_567), true, '1'),
    new UploadedFile(file('photo-1-8c1f.jpeg', 834_000)),
  ];
  /**
   * One file reaches the limit of one, and its long name tests how the row copes with the width.
   */
  protected readonly full = [
    new UploadedFile(file('releve-de-carriere-complet-transmis-en-mars-2026.pdf', 640_000)),
  ];
}
