/** Texts are shown as they are. */
export interface ChartSeries {
  name: string;
  /** A second line in the legend. */
  detail?: string;
  /** A value of the theme, as `StyleProvider` reads it; the brand colour when not given. */
  color?: string;
  /** One for each position of the chart; `null` leaves a gap. */
  values: readonly (number | null)[];
}

/** A point of the top curve that can be selected, such as a day with transactions. */
export interface ChartMark<T = unknown> {
  /** Into the chart's positions. */
  index: number;
  /** Shown as it is: "2 transactions". */
  label: string;
  data: T;
}

/** Both ends included. */
export type Interval = readonly [first: number, last: number];
