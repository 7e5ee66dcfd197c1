/*
 * Collects the retirement date and the supporting documents of a notice. Values held by the facade
 * fill the form when it opens, edits then stay local, and validateForm writes them back. The host
 * is expected to read isFormValid and call validateForm, as the component has no submit button of
 * its own.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, type ValidationErrors, Validators } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import type { Dayjs } from 'dayjs';
import { combineLatest, take, takeUntil } from 'rxjs';
import { ParisTime } from '@core/helpers/paris-time';
import { ExternalLinks } from '@design-system/directives/external-links';
import { DayDateFormats, provideDatePicker } from '@design-system/formatters/date-formats';
import { fromControl } from '@design-system/inputs/from-control';
import { Heading } from '@design-system/text/heading';
import { DateField } from '@widgets/dates/date-field';
import { DragAndDropFileComponent } from '@widgets/upload/drag-and-drop-file-component';
import type { UploadedFile } from '@widgets/upload/uploaded-file';
import { RetirementFacade } from '../../data/retirement-facade';

const TEXTS = 'page.retirement.notice.form';

@Component({
  selector: 'app-retirement-notice-form-component',
  imports: [DateField, DragAndDropFileComponent, ExternalLinks, Heading, TranslatePipe],
  providers: provideDatePicker(DayDateFormats),
  host: { class: 'grid gap-7' },
  template: `
    <section>
      <app-heading class="[&>*]:my-1" variant="h2">{{ '${TEXTS}.date.title' | translate }}</app-heading>
      <p class="soft" [appExternalLinks]="'${TEXTS}.date.content-unbold' | translate"></p>
      <div class="tq5-theme-layer-xs mt-3 p-4">
        <p class="mb-3 font-semibold">{{ '${TEXTS}.date.label' | translate }}</p>
        <app-date-field label="${TEXTS}.date.placeholder" [control]="retirementDate" [max]="today" />
      </div>
    </section>
    <section>
      <app-heading class="[&>*]:my-1" variant="h2">{{
        '${TEXTS}.supporting-documents.title' | translate
      }}</app-heading>
      <p class="soft" [appExternalLinks]="'${TEXTS}.supporting-documents.content' | translate"></p>
      <div class="tq5-theme-layer-xs mt-3 p-4">
        <p class="mb-3 font-semibold">{{ '${TEXTS}.supporting-documents.label' | translate }}</p>
        <app-drag-and-drop-file-component
          uploadMode="external-signal"
          [fileLimit]="10"
          [fileLock]="true"
          [fileExtensions]="authorizedFileExtensions"
          [fileOctetsLimit]="documentBytesMaxSize"
          [useMobileLayout]="true"
          [allowCamera]="true"
          [fileList]="files()"
          (filesUpdated)="onFilesUpdated($event)"
        />
      </div>
    </section>
  `,
})
export class RetirementNoticeFormComponent {
  private readonly facade = inject(RetirementFacade);

  protected readonly authorizedFileExtensions = ['.pdf', '.jpg', '.jpeg', '.png', '.gif'];
  /**
   * In bytes, so 5 MB counted in thousands, not 5 × 1024 × 1024.
   */
  protected readonly documentBytesMaxSize = 5_000_000;
  /**
   * Fixed when the form is created, and used by both the date field and the validator so that they
   * agree on the last day allowed.
   */
  protected readonly today = ParisTime.today();
  protected readonly files = signal<readonly UploadedFile[]>([]);
  /**
   * Starts empty and therefore invalid. The arrow function keeps the validator bound to this
   * component.
   */
  protected readonly retirementDate = new FormControl<Dayjs | null>(null, [
    Validators.required,
    ({ value }) => this.retirementDateValidator(value as Dayjs | null),
  ]);
  /**
   * A computed would not notice changes to the control's plain valid property, so the validity is
   * exposed in a form it can follow.
   */
  private readonly isDateValid = fromControl(signal(this.retirementDate), ({ valid }) => valid);

  /**
   * Needs both parts: a valid date without a file is not enough, nor are files without a date.
   */
  readonly isFormValid = computed(() => this.isDateValid() && this.files().length > 0);

  /**
   * Restores once only, so later changes in the facade cannot overwrite what the user is editing.
   * If the date changes before the held values arrive, the restoring is given up altogether, files
   * included.
   */
  constructor() {
    // Held values arrive before the upload zone is built, so it reports them and not an empty list.
    combineLatest([this.facade.retirementDate$, this.facade.uploadedFiles$])
      .pipe(take(1), takeUntil(this.retirementDate.valueChanges), takeUntilDestroyed())
      .subscribe(([date, files]) => {
        // The facade may hold no list at all, while the upload zone and the validity check need
        // one.
        this.files.set(files ?? []);
        this.retirementDate.setValue(date);
      });
  }

  /**
   * Writes whatever the form contains, valid or not, so isFormValid has to be checked beforehand.
   */
  validateForm(): void {
    this.facade.setRetirementDate(this.retirementDate.value);
    this.facade.setFilesToUpload(this.files());
  }

  /**
   * The upload zone reports its complete list, which replaces the former one and goes back to the
   * zone as its input.
   */
  protected onFilesUpdated(files: readonly UploadedFile[]): void {
    this.files.set(files);
  }

  /**
   * No date gives no error here, as the required rule already covers it.
   */
  private retirementDateValidator(date: Dayjs | null): ValidationErrors | null {
    // Compared by day, so the hour is irrelevant: if today is 10 June, 10 June passes and 11 June
    // fails. Validity is tested separately because an invalid date is never after another and
    // would otherwise pass.
    return date && (!date.isValid() || date.isAfter(this.today, 'day')) ? { retirementDate: true } : null;
  }
}
