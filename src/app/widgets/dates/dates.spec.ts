/*
 * Tests the date widgets through their rendered inputs. `Page` hosts one of the two period pickers
 * and records each range it gives, while `open` renders that page and returns helpers to type,
 * clear and look at the fields. The last two tests do without `Page`: one puts a picker in a
 * Material form field, the other presses the suffix's button.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl } from '@angular/forms';
import { MatFormFieldModule } from '@angular/material/form-field';
import { provideTestApp, render } from '@core/testing/test-app';
import { DateHelper } from '@core/helpers/date-helper';
import dayjs, { type Dayjs } from 'dayjs';
import type { DateRange } from './date-range';
import { DateRangeAllowDaysPicker } from './date-range-allow-days-picker';
import { DateRangePicker } from './date-range-picker';
import { Suffix } from './suffix';

beforeEach(() => TestBed.configureTestingModule({ providers: [provideTestApp()] }));

/**
 * Includes the time, so that the tests see the rounding to the first and last moment. A missing
 * date stays undefined.
 */
const write = (date?: Dayjs | null): string | undefined => date?.format('YYYY-MM-DD HH:mm:ss');

@Component({
  imports: [DateRangeAllowDaysPicker, DateRangePicker],
  template: `
    @if (days) {
      <app-date-range-allow-days-picker
        [minDate]="min"
        [maxDate]="max"
        [value]="value()"
        (valueChange)="receive($event)"
      />
    } @else {
      <app-date-range-picker
        [minDate]="min"
        [maxDate]="max"
        [value]="value()"
        (valueChange)="receive($event)"
      />
    }
  `,
})
class Page {
  /**
   * Selects the picker by day; otherwise the one by month is rendered.
   */
  days = false;
  min?: Dayjs;
  max?: Dayjs;
  readonly value = signal<DateRange | null | undefined>(undefined);
  readonly received: (string | undefined)[][] = [];

  /**
   * Hands the range back to the picker, as a host with two-way binding would, and records it as a
   * pair of start and end.
   */
  receive(range?: DateRange | null): void {
    this.value.set(range);
    this.received.push([write(range?.startDate), write(range?.endDate)]);
  }
}

async function open(settings: Partial<Pick<Page, 'days' | 'min' | 'max'>>) {
  const fixture = TestBed.createComponent(Page);
  // These are plain fields, not signals, so they are set before the first rendering is awaited.
  const page = Object.assign(fixture.componentInstance, settings);
  await fixture.whenStable();
  // Looked up once for all helpers: index 0 is the start, index 1 the end.
  const fields = [...(fixture.nativeElement as HTMLElement).querySelectorAll('input')];
  return {
    received: page.received,
    shown: () => fields.map(({ value }) => value),
    type: async (index: number, text: string) => {
      const field = fields[index];
      if (field) field.value = text;
      // Setting `value` from code fires no event, so the ones a browser sends on typing and
      // leaving are sent by hand. 'input' has the text parsed, 'blur' has it reformatted.
      for (const type of ['input', 'change', 'blur']) field?.dispatchEvent(new Event(type));
      await fixture.whenStable();
    },
    // Empties the picker from the host's side, not by typing.
    clear: async () => {
      page.value.set(null);
      await fixture.whenStable();
    },
  };
}

describe('a period of months', () => {
  // Both lie inside a month on purpose: the picker widens them to 1 January 2020 and 31 December
  // 2024.
  const bounds = { min: dayjs('2020-01-15'), max: dayjs('2024-12-10') };

  it('is given once it has a start and an end in order, from the first moment to the last', async () => {
    await DateHelper.locale('fr');
    const picker = await open(bounds);
    await picker.type(0, 'mars 2021');
    await picker.type(1, '02/2021');
    // February 2021 lies before March 2021, so both fields are filled but no range is given.
    expect(picker.received).toEqual([]);
    await picker.type(1, 'juin 2022');
    // The start moves to the first moment of March, the end to the last moment of June.
    expect(picker.received).toEqual([['2021-03-01 00:00:00', '2022-06-30 23:59:59']]);
    expect(picker.shown()).toEqual(['mars 2021', 'juin 2022']);
    await picker.clear();
    // The count stays at 1: a null that comes from the host empties the fields without being given
    // back as a change.
    expect([picker.shown(), picker.received.length]).toEqual([['', ''], 1]);
  });

  // The first row sits exactly on the widened bounds. The others fail in turn for a start one
  // month too early, an end one month too late, and a start that is no date.
  it.each([
    ['01/2020', '12/2024', true],
    ['12/2019', '12/2024', false],
    ['01/2020', '01/2025', false],
    ['hier', '12/2024', false],
  ])('may go from %s to %s: %s', async (start, end, isGiven) => {
    const picker = await open(bounds);
    await picker.type(0, start);
    await picker.type(1, end);
    expect(picker.received).toHaveLength(isGiven ? 1 : 0);
  });
});

describe('a period of days', () => {
  const max = dayjs('2024-12-10');
  // A single bound makes the date on its side enough, and the other side stays undefined. Without
  // bounds both dates are needed, so the first one typed gives nothing yet, and one day may be
  // both start and end.
  it.each([
    ['only the latest day is set', { max }, ['', '04/03/2024'], [undefined, '2024-03-04 23:59:59']],
    [
      'only the earliest day is set',
      { min: dayjs('2020-01-01') },
      ['04/03/2024', ''],
      ['2024-03-04 00:00:00', undefined],
    ],
    ['no day is excluded', {}, ['04/03/2020', '04/03/2020'], ['2020-03-04 00:00:00', '2020-03-04 23:59:59']],
  ])('is given when %s', async (_, bounds, typed, range) => {
    await DateHelper.locale('fr');
    const picker = await open({ ...bounds, days: true });
    // An empty text leaves its field untouched instead of typing nothing into it.
    for (const [index, text] of typed.entries()) if (text) await picker.type(index, text);
    expect(picker.received).toEqual([range]);
  });
});

it('a period may stand in a form field of Material', async () => {
  @Component({
    imports: [DateRangePicker, MatFormFieldModule],
    template: `<mat-form-field>
      <mat-label>Période</mat-label>
      <app-date-range-picker required />
      <mat-hint>Mois entiers</mat-hint>
    </mat-form-field>`,
  })
  class Form {}
  const { fixture } = await render(Form);
  const form = fixture.nativeElement as HTMLElement;
  const describedBy = form.querySelector('app-date-range-picker')?.getAttribute('aria-describedby');
  // The hint's id has reached the picker through `setDescribedByIds`, so the attribute leads to
  // the hint's text.
  expect(form.querySelector(`#${describedBy}`)?.textContent).toBe('Mois entiers');
  // An element can take focus only while it is in the document.
  document.body.append(form);
  // The click lands beside the inputs, so the form field passes it to `onContainerClick`, which
  // focuses the first one.
  form.querySelector<HTMLElement>('.mat-mdc-text-field-wrapper')?.click();
  await fixture.whenStable();
  expect(document.activeElement).toBe(form.querySelector('input'));
  // The class shows that `stateChanges` told the form field about the new focus.
  expect(form.querySelector('mat-form-field')?.classList).toContain('mat-focused');
});

it('app-suffix empties the field', () => {
  const fixture = TestBed.createComponent(Suffix);
  const control = new FormControl(120);
  fixture.componentRef.setInput('control', control);
  // Without this the template renders no button to click.
  fixture.componentRef.setInput('clearable', true);
  fixture.detectChanges();
  (fixture.nativeElement as HTMLElement).querySelector('button')?.click();
  expect(control.value).toBeNull();
});
