/*
 * Joins a text input, a lazily loaded calendar and the messages about a wrong date around one form
 * control. A typed date reaches the control through the value accessor, a chosen one through the
 * calendar's output, and both end in the same change event. The messages are derived from the
 * control's errors and written in the format that the input uses, so they show what can be typed.
 */
import {
  Component,
  computed,
  DestroyRef,
  inject,
  input,
  inputBinding,
  output,
  outputBinding,
  viewChild,
  ViewContainerRef,
} from '@angular/core';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import { DateAdapter, MAT_DATE_FORMATS } from '@angular/material/core';
import { EventBus } from '@core/events/event-bus';
import { TranslatePipe } from '@ngx-translate/core';
import { FieldError } from '@design-system/inputs/field-error';
import { fromControl, isToCorrect } from '@design-system/inputs/from-control';
import { Icon } from '@design-system/text/icon';
import dayjs, { type Dayjs } from 'dayjs';
import { DateValueAccessor } from './date-value-accessor';
import type { Granularity } from './date-range';

const TEXTS = 'component.forms.date-picker';

/**
 * Numbers the fields across the whole app, which keeps the ids that tie label, input and notes
 * together unique on a page with several dates.
 */
let fields = 0;

/**
 * A date that is chosen in a calendar, or typed as the field shows it. The component that holds it says how that is:
 * `provideDatePicker(DayDateFormats)`.
 */
@Component({
  selector: 'app-date-field',
  imports: [DateValueAccessor, FieldError, Icon, ReactiveFormsModule, TranslatePipe],
  host: { class: 'block' },
  template: `
    <div class="field tq5-theme-date-picker-field" [class.has-error]="isInvalid()">
      <label class="label" [for]="id" [id]="id + '-label'">{{ label() | translate }}</label>
      <div class="box">
        <input
          appDateValueAccessor
          aria-haspopup="dialog"
          inputmode="none"
          autocomplete="off"
          [id]="id"
          [placeholder]="placeholder() | translate"
          [formControl]="control()"
          [earliest]="min()"
          [latest]="max()"
          [attr.data-testid]="dataTestId()"
          [attr.aria-labelledby]="id + '-label'"
          [attr.aria-invalid]="isInvalid()"
          [attr.aria-describedby]="id + '-notes'"
          (click)="open()"
          (keydown.alt.arrowdown)="open()"
          (change)="dateChange.emit()"
        />
        <button
          type="button"
          class="-mr-3 grid size-12 flex-none place-items-center text-primary-600"
          aria-haspopup="dialog"
          [attr.aria-label]="'component.forms.date-picker.open' | translate"
          (click)="open()"
        >
          <app-icon name="event" />
        </button>
      </div>
      <ng-container #calendar />
      <div aria-live="polite" [id]="id + '-notes'">
        @if (isInvalid() && fault(); as fault) {
          <app-field-error>{{ fault.text | translate: { date: fault.date } }}</app-field-error>
        }
        <ng-content />
      </div>
    </div>
  `,
})
export class DateField {
  readonly control = input.required<FormControl<Dayjs | null>>();
  readonly label = input.required<string>();
  readonly granularity = input<Granularity | 'year'>('day');
  readonly min = input<Dayjs>();
  readonly max = input<Dayjs>();
  /** Replaces the sentences that name the limits. */
  readonly outOfRangeText = input<string>();
  /** Replaces the sentence that shows how a date is written. */
  readonly unreadableText = input(`${TEXTS}.unreadable`);
  readonly placeholder = input(`${TEXTS}.select`);
  readonly dataTestId = input<string>();
  /** The employee has chosen or typed another date, or emptied the field. */
  readonly dateChange = output();

  private readonly adapter = inject<DateAdapter<Dayjs>>(DateAdapter);
  private readonly formats = inject(MAT_DATE_FORMATS);
  private readonly bus = inject(EventBus);
  private readonly destroyRef = inject(DestroyRef);
  /**
   * Read as a container, so that the calendar is created inside the field and finds the date
   * adapter and formats provided for it.
   */
  private readonly calendar = viewChild.required('calendar', { read: ViewContainerRef });

  protected readonly id = `app-date-field-${fields++}`;
  /**
   * Decides whether a fault is shown at all; the errors below may exist before that.
   */
  protected readonly isInvalid = fromControl(this.control, isToCorrect);
  private readonly errors = fromControl(this.control, ({ errors }) => errors ?? {});
  /** What to write instead, with a date that shows how. */
  protected readonly fault = computed(() => {
    // An unreadable text comes first, since it has no date to hold against the limits. Other
    // errors yield undefined: the field can then be marked as invalid without a sentence of its
    // own.
    const errors = this.errors();
    const outOfRange = this.outOfRangeText();
    // Today's date serves as the example of how to write one.
    if (errors.matDatepickerParse) return { text: this.unreadableText(), date: this.write(dayjs()) };
    if (errors.matDatepickerMin)
      return { text: outOfRange ?? `${TEXTS}.too-early`, date: this.write(this.min()) };
    if (errors.matDatepickerMax)
      return { text: outOfRange ?? `${TEXTS}.too-late`, date: this.write(this.max()) };
    return undefined;
  });

  protected async open(): Promise<void> {
    // A disabled input gets no clicks, but the button beside it does, so the check belongs here.
    if (this.control().disabled) return;
    // A failed load is announced on the bus and leaves no chunk, which ends the method on the next
    // line.
    const chunk = await import('./calendar-dialog').catch(() => this.bus.publish('HTTP_UNKNOWN'));
    // The field may have been destroyed during the load, and its container can then take no new
    // component.
    if (!chunk || this.destroyRef.destroyed) return;
    // Read after the load, so a date typed meanwhile counts. The calendar keeps this value while
    // it is open, whereas granularity and limits are bound as signals and stay current.
    const { value } = this.control();
    // A calendar opens itself just once, after its first render, so each opening needs a new one
    // and the previous one is removed.
    this.calendar().clear();
    this.calendar().createComponent(chunk.CalendarDialog, {
      bindings: [
        inputBinding('value', () => value),
        inputBinding('granularity', this.granularity),
        inputBinding('min', this.min),
        inputBinding('max', this.max),
        outputBinding<Dayjs>('chosen', (date) => this.choose(date)),
      ],
    });
  }

  /**
   * Setting a value from code neither marks the control nor fires the input's change event, so
   * both are done by hand. The marks come before the value, so that whoever reacts to the new
   * value finds them set, and the output comes last, when the control already holds the date.
   */
  private choose(date: Dayjs): void {
    const control = this.control();
    control.markAsDirty();
    control.markAsTouched();
    control.setValue(date);
    this.dateChange.emit();
  }

  /**
   * Uses the input's display format. Without a date it returns an empty text, which the adapter is
   * never asked to format.
   */
  private write(date?: Dayjs): string {
    return date ? this.adapter.format(date, this.formats.display.dateInput) : '';
  }
}
