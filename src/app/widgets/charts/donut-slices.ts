import { arc, pie, type PieArcDatum } from 'd3-shape';
import type { DonutData } from './donut-model';

export interface DonutSlice {
  data: DonutData;
  /** Of the whole, 1 for all of it. */
  share: number;
  /** Around the middle of the drawing. */
  path: string;
}

/** Cuts a ring clockwise from the top. Gaps are as wide at the hole as at the edge. */
export function cutRing(
  datas: readonly DonutData[],
  { outer, inner, gap }: { outer: number; inner: number; gap: number },
): DonutSlice[] {
  const drawn = datas
    .filter(({ showInDonut = true, amount }) => showInDonut && (amount ?? 0) > 0)
    .sort((a, b) => (b.order ?? 0) - (a.order ?? 0) || (a.amount ?? 0) - (b.amount ?? 0));
  const divide = pie<DonutData>()
    .sort(null)
    .value(({ amount }) => amount ?? 0)
    .padAngle(gap / outer);
  const draw = arc<PieArcDatum<DonutData>>().innerRadius(inner).outerRadius(outer).padRadius(outer);
  const whole = drawn.reduce((sum, { amount }) => sum + (amount ?? 0), 0);
  return divide(drawn).map((slice) => ({
    data: slice.data,
    share: slice.value / whole,
    path: draw(slice) ?? '',
  }));
}
