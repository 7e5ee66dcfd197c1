/*
 * Edits one retirement date inside a dialog whose buttons belong to the dialog host. The scheme's
 * present date seeds a form control, the date field edits it within bounds, and the host asks
 * isSubmitButtonDisabled whether it may submit. On closing, getCloseResult turns the control into
 * a change that names the scheme, or into undefined when there is nothing to save.
 */
import { Component, input, OnInit } from '@angular/core';
import { FormControl, Validators } from '@angular/forms';
import { MatDialogTitle } from '@angular/material/dialog';
import { DateHelper } from '@core/helpers/date-helper';
import { ParisTime } from '@core/helpers/paris-time';
import type { DialogAction, DialogContent } from '@design-system/dialogs/dialog-data';
import { DayDateFormats, provideDatePicker } from '@design-system/formatters/date-formats';
import { Icon } from '@design-system/text/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { DateField } from '@widgets/dates/date-field';
import type { Dayjs } from 'dayjs';
import type { DirectedSchemeVm, RetirementDateChange } from '../models/directed-scheme';

/** Asks for the new retirement date of one scheme. */
@Component({
  selector: 'app-directed-scheme-update-retirement-date-dialog-component',
  imports: [DateField, Icon, MatDialogTitle, TranslatePipe],
  providers: provideDatePicker(DayDateFormats),
  host: { class: 'mx-auto block max-w-sm pt-4' },
  template: `
    <div class="mb-6 grid justify-items-center gap-3 text-center">
      <span class="ring-icon"><app-icon name="tq5:chrono" /></span>
      <div mat-dialog-title>
        <h2 class="tq5-component-heading my-0">
          {{ 'component.directed-scheme-update.retirement-date-update.modify-date' | translate }}
        </h2>
      </div>
      <p class="soft">{{ datas().label }}</p>
    </div>
    <app-date-field
      label="component.directed-scheme-update.retirement-date"
      [control]="retirementDate"
      [min]="earliest"
      [max]="latest"
    />
  `,
})
export class DirectedSchemeUpdateRetirementDateDialogComponent implements DialogContent, OnInit {
  readonly datas = input.required<DirectedSchemeVm>();

  /**
   * Computed once when the dialog opens, and by the Paris calendar rather than the time zone of
   * the browser.
   */
  protected readonly earliest = ParisTime.today();
  /**
   * Opened on 2025-03-10, the field accepts dates up to 2085-03-10.
   */
  protected readonly latest = this.earliest.add(60, 'year');
  /**
   * Starts empty and therefore invalid, which keeps submission disabled until a date is present.
   */
  protected readonly retirementDate = new FormControl<Dayjs | null>(null, Validators.required);

  ngOnInit(): void {
    const date = this.datas().retirementDate;
    // A scheme without a date leaves the control empty and untouched, so no error greets the user.
    if (!date) return;
    this.retirementDate.setValue(DateHelper.createDate(date));
    // A date that has passed says at once why it cannot be kept.
    this.retirementDate.markAsTouched();
  }

  isSubmitButtonDisabled(): boolean {
    return this.retirementDate.invalid;
  }

  getCloseResult({ submit }: DialogAction): RetirementDateChange | undefined {
    // Validity is checked again here, so a submit with an invalid date ends like a cancel: the
    // caller gets undefined and must change nothing.
    if (!submit || this.retirementDate.invalid) return undefined;
    return {
      newRetirementDate: DateHelper.formatYYYYMMDD(this.retirementDate.value),
      specificDirectedSchemeIdToUpdate: this.datas().id,
    };
  }
}
