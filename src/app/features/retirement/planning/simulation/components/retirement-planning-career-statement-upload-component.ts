/*
 * Lets the saver drop or pick one career statement and hands it to the facade, which the rest of
 * the planning shares. The component keeps no file of its own. The limits given to the upload zone
 * are also the ones printed below it, so the two cannot drift apart.
 */
import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { MediaProvider } from '@core/context/media-provider';
import { ExternalLinks } from '@design-system/directives/external-links';
import { Heading } from '@design-system/text/heading';
import { DragAndDropFileComponent } from '@widgets/upload/drag-and-drop-file-component';
import type { UploadedFile } from '@widgets/upload/uploaded-file';
import { RetirementPlanningFacade } from '../../data/retirement-planning-facade';

const TEXTS = 'component.retirement.planning.career-statement.upload';

@Component({
  selector: 'app-retirement-planning-career-statement-upload-component',
  imports: [DragAndDropFileComponent, ExternalLinks, Heading, TranslatePipe],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    <app-heading variant="h2" class="[&>*]:m-0">{{ '${TEXTS}.title' | translate }}</app-heading>
    <p>{{ '${TEXTS}.information' | translate }}</p>
    <app-drag-and-drop-file-component
      uploadMode="external-signal"
      [fileLimit]="1"
      [fileLock]="true"
      [fileExtensions]="allowedFileExtensions"
      [fileOctetsLimit]="documentBytesMaxSize"
      [useMobileLayout]="media.isMobile()"
      (filesUpdated)="onFilesUpdated($event)"
    />
    <p class="soft text-sm">
      {{ '${TEXTS}.file-format' | translate: { formats: allowedFileExtensions.join(',') } }}
      <br class="md:hidden" /><span class="max-md:hidden" aria-hidden="true">·</span>
      {{ '${TEXTS}.file-max-size' | translate: { maxSize: documentBytesMaxSize / 1e6 } }}
    </p>
    <p [appExternalLinks]="'${TEXTS}.processing-delay' | translate"></p>
  `,
})
export class RetirementPlanningCareerStatementUploadComponent {
  private readonly facade = inject(RetirementPlanningFacade);
  protected readonly media = inject(MediaProvider);
  /**
   * Joined with commas for the text on formats, so a second entry would show up there without
   * further change.
   */
  protected readonly allowedFileExtensions = ['.pdf'];
  /**
   * In bytes. The template divides by 1e6, which shows 2; a binary size such as 2,097,152 would
   * show as 2.097152.
   */
  protected readonly documentBytesMaxSize = 2_000_000;

  /** A new zone reports its empty list, which drops the file of an earlier visit. */
  protected onFilesUpdated(files: readonly UploadedFile[]): void {
    // One file at most is accepted, so the first is enough. For an empty list at(0) is undefined,
    // and the call must still be made to clear the stored file.
    this.facade.setCareerStatement({ fileModel: files.at(0) });
  }
}
