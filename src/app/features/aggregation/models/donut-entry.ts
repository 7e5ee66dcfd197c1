import type { SavingDonutEntry } from '@features/savings/public';

/** A slice, or several under one name. */
export type DonutEntry =
  SavingDonutEntry | { type: 'grouped'; label: string; value: number; children: SavingDonutEntry[] };

/** Slices take the colours in this order, and start again after the last. */
export const DONUT_PALETTES = {
  primary: [
    '#8029C5',
    '#E0AB08',
    '#00807F',
    '#1192E9',
    '#FC7278',
    '#520408',
    '#1F9C45',
    '#062499',
    '#F5A3C7',
    '#D1005D',
    '#00B7B3',
    '#094276',
  ],
  secondary: [
    '#85660D',
    '#16FF32',
    '#565656',
    '#E2E2E2',
    '#1CBE4F',
    '#C4451C',
    '#FE00FA',
    '#325A9B',
    '#F8A19F',
    '#B10DA1',
    '#C075A6',
    '#B00068',
  ],
  tertiary: [
    '#00CC96',
    '#636EFA',
    '#EF553B',
    '#AB63FA',
    '#FFA15A',
    '#19D3F3',
    '#FF6692',
    '#B6E880',
    '#FF97FF',
    '#FECB52',
    '#1CFFCE',
    '#FBE426',
  ],
} as const;
