import { Provider } from '@angular/core';
import { DateAdapter, MAT_DATE_FORMATS, MatDateFormats } from '@angular/material/core';
import { DayjsDateAdapter } from './dayjs-date-adapter';

const monthYearLabel = 'MMM YYYY';
const dateA11yLabel = 'LL';
const monthYearA11yLabel = 'MMMM YYYY';

/** What employees type is read in the very format in which the field shows it. */
export const DayDateFormats: MatDateFormats = {
  parse: { dateInput: 'L' },
  display: { dateInput: 'L', monthYearLabel, dateA11yLabel, monthYearA11yLabel },
};

export const MonthDateFormats: MatDateFormats = {
  parse: { dateInput: 'MM/YYYY' },
  display: { dateInput: 'MMM YYYY', monthYearLabel, dateA11yLabel, monthYearA11yLabel },
};

export const YearDateFormats: MatDateFormats = {
  parse: { dateInput: 'YYYY' },
  display: { dateInput: 'YYYY', monthYearLabel: 'YYYY', dateA11yLabel: 'YYYY', monthYearA11yLabel: 'YYYY' },
};

/** For the component that holds a date picker. */
export const provideDatePicker = (formats: MatDateFormats): Provider[] => [
  { provide: DateAdapter, useClass: DayjsDateAdapter },
  { provide: MAT_DATE_FORMATS, useValue: formats },
];
