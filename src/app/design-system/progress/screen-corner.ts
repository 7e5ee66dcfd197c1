/*
 * Names the six places for a label around a bar and groups them by side.
 */
import { type ValueOf, valueSet } from '@core/models/value-set';

/** Where a label stands around a progress bar. */
export const ScreenCorner = valueSet(
  'TOP_LEFT',
  'TOP_CENTER',
  'TOP_RIGHT',
  'BOTTOM_LEFT',
  'BOTTOM_CENTER',
  'BOTTOM_RIGHT',
);
export type ScreenCorner = ValueOf<typeof ScreenCorner>;

/**
 * The order within `top` and `bottom` is the drawing order from left to right. The centre places
 * belong to neither `left` nor `right`.
 */
export const CORNER_GROUPS: Readonly<Record<'top' | 'bottom' | 'left' | 'right', readonly ScreenCorner[]>> = {
  top: ['TOP_LEFT', 'TOP_CENTER', 'TOP_RIGHT'],
  bottom: ['BOTTOM_LEFT', 'BOTTOM_CENTER', 'BOTTOM_RIGHT'],
  left: ['TOP_LEFT', 'BOTTOM_LEFT'],
  right: ['TOP_RIGHT', 'BOTTOM_RIGHT'],
};
