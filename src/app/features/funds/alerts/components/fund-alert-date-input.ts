import { Component, effect, input, output } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { ParisTime } from '@core/helpers/paris-time';
import { DayDateFormats, provideDatePicker } from '@design-system/formatters/date-formats';
import { FieldError } from '@design-system/inputs/field-error';
import { TranslatePipe } from '@ngx-translate/core';
import { DateField } from '@widgets/dates/date-field';
import type { Dayjs } from 'dayjs';

/** The expiry of an alert whose validity is chosen freely. */
@Component({
  selector: 'app-fund-alert-date-input',
  imports: [DateField, FieldError, TranslatePipe],
  providers: provideDatePicker(DayDateFormats),
  host: { class: 'block' },
  template: `
    <app-date-field
      label="component.fund-alert-management.form.part-2.custom-date-field"
      [control]="control"
      [min]="earliest"
      [max]="latest"
    >
      @if (date()?.isSame(earliest, 'day') && control.dirty) {
        <app-field-error>{{
          'component.fund-alert-management.form.errors.today' | translate
        }}</app-field-error>
      }
    </app-date-field>
  `,
})
export class FundAlertDateInput {
  /** A past one is not shown. */
  readonly date = input<Dayjs | null>(null);
  /** `null` while the field holds no date within its bounds. */
  readonly fundAlertDateChanged = output<Dayjs | null>();

  protected readonly earliest = ParisTime.today();
  protected readonly latest = this.earliest.add(1, 'year').add(1, 'day');
  protected readonly control = new FormControl<Dayjs | null>(null);

  constructor() {
    effect(() => {
      const date = this.date();
      // Echoing the employee's own date would rewrite the text while it is typed.
      if (date !== this.control.value && date?.isAfter(this.earliest)) this.control.reset(date);
    });
    this.control.valueChanges.pipe(takeUntilDestroyed()).subscribe((date) => {
      if (this.control.dirty) this.fundAlertDateChanged.emit(this.control.valid ? date : null);
    });
  }
}
