import { scaleLinear, scaleTime } from 'd3-scale';
import dayjs from 'dayjs';
import { DateHelper } from '@core/helpers/date-helper';

export interface AxisTick {
  value: number;
  label: string;
}

/** How the values along one axis are written. Texts are shown as they are. */
export interface ChartAxis {
  title?: string;
  /** A value in full, for the tooltip, the table and screen readers. */
  format: (value: number) => string;
  /** About `count` ticks from `min` to `max`, ascending. */
  ticks: (min: number, max: number, count: number) => AxisTick[];
  /** Horizontal axis only: the smallest value stands on the right. */
  reversed?: boolean;
  /** Horizontal axis only: a line with an arrow at its right end. */
  arrow?: boolean;
}

export interface NumberAxisOptions extends Omit<ChartAxis, 'ticks'> {
  /** The distance between ticks; a round one when not given. */
  step?: number;
  /** `format` when not given. */
  formatTick?: (value: number, all: readonly number[]) => string;
}

export function numberAxis({ step, formatTick, ...axis }: NumberAxisOptions): ChartAxis {
  return {
    ...axis,
    ticks: (min, max, count) => {
      const values = step ? multiples(step, min, max) : scaleLinear([min, max], [0, 1]).ticks(count);
      return values.map((value) => ({ value, label: formatTick?.(value, values) ?? axis.format(value) }));
    },
  };
}

/** Values are epoch milliseconds. Ticks are a day or more apart; `withYear` adds the year to days and months. */
export function timeAxis({ withYear = false } = {}): ChartAxis {
  return {
    format: (value) => dayjs(value).format('LL'),
    ticks: (min, max, count) => {
      const days = scaleTime([min, max], [0, 1])
        .ticks(count)
        .map((date) => dayjs(date))
        .filter((date) => date.isSame(date.startOf('day')));
      const areMonths = days.every((day) => day.date() === 1);
      const areYears = areMonths && days.every((day) => day.month() === 0);
      return days.map((day) => {
        // Among bare months, January shows its year: "Jan Jul Jan Jul" would not say which is which.
        const isYear = areYears || (areMonths && !withYear && day.month() === 0);
        const pattern = isYear ? 'YYYY' : `${areMonths ? '' : 'D '}MMM${withYear ? ' YYYY' : ''}`;
        return { value: day.valueOf(), label: DateHelper.format(day, pattern) };
      });
    },
  };
}

/** Keeps every second, third… tick, so that their labels fit side by side into a width of `room` characters. */
export function fitTicks(ticks: readonly AxisTick[], room: number): AxisTick[] {
  const widest = Math.max(0, ...ticks.map(({ label }) => label.length)) + 2;
  const stride = Math.ceil((ticks.length * widest) / room);
  return ticks.filter((_, index) => index % stride === 0);
}

function multiples(step: number, min: number, max: number): number[] {
  const first = Math.ceil(min / step);
  return Array.from({ length: Math.floor(max / step) - first + 1 }, (_, index) => (first + index) * step);
}
