import { area, curveLinear, curveMonotoneX } from 'd3-shape';
import { range } from 'es-toolkit';
import type { ChartSeries, Interval } from './chart-data';

/** A series as it is drawn: from `floor` (the bottom of the plot without one) up to `top`. */
export interface Layer {
  series: ChartSeries;
  top: readonly (number | null)[];
  floor?: readonly number[];
}

/** From a value to percent of the plot, counted from its left or top edge. */
export type Scale = (value: number) => number;

/** Stacked, the first series lies on top, as it does in the legend. */
export function layersOf(series: readonly ChartSeries[], isStacked: boolean): Layer[] {
  if (!isStacked) return series.map((one) => ({ series: one, top: one.values }));
  let sums: readonly number[] = [];
  return series.reduceRight<Layer[]>((layers, one) => {
    const floor = sums;
    sums = one.values.map((value, index) => (floor[index] ?? 0) + (value ?? 0));
    return [{ series: one, top: sums, floor }, ...layers];
  }, []);
}

/** From the smallest to the largest value. Stacks and flat curves start at zero. */
export function valueRange(layers: readonly Layer[]): Interval {
  const values = layers.flatMap(({ top }) => top).filter((value) => value !== null);
  const min = values.reduce((a, b) => Math.min(a, b), Infinity);
  const max = values.reduce((a, b) => Math.max(a, b), 0);
  const bottom = min >= max || layers[0]?.floor ? Math.min(min, 0) : min;
  return [bottom, max > bottom ? max : 1];
}

/** SVG paths of a layer between two indexes. */
export function pathsOf(
  { top, floor }: Layer,
  [first, last]: Interval,
  xOfIndex: Scale,
  y: Scale,
): { area: string; line: string } {
  const indexes = range(first, last + 1);
  const shape = area<number>()
    .curve(floor ? curveMonotoneX : curveLinear)
    .defined((index) => typeof top[index] === 'number')
    .x((index) => xOfIndex(index))
    .y0((index) => (floor ? y(floor[index] ?? 0) : 100))
    .y1((index) => y(top[index] ?? 0));
  return { area: shape(indexes) ?? '', line: shape.lineY1()(indexes) ?? '' };
}

/** Binary search in ascending positions. */
export function nearestIndex(positions: readonly number[], value: number): number {
  let [low, high] = [0, positions.length - 1];
  while (high - low > 1) {
    const middle = (low + high) >> 1;
    if ((positions[middle] ?? 0) < value) low = middle;
    else high = middle;
  }
  return value - (positions[low] ?? 0) <= (positions[high] ?? 0) - value ? low : high;
}

/** At most `count` evenly spaced indexes, both ends among them. */
export function sampleIndexes([first, last]: Interval, count: number): number[] {
  if (last - first < count) return range(first, last + 1);
  return range(count).map((step) => first + Math.round((step * (last - first)) / (count - 1)));
}
