/*
 * Computes the slices of two concentric rings from the same amounts. The outer ring splits savings
 * into available and locked, and splits the locked part by kind of plan when both kinds hold
 * something. The inner ring repeats the available amount in white, so that its coloured arc lines
 * up with the start of the locked part: 10 available, 5 locked and 2 released next give 10, 2 and
 * 3.
 */
import type { StyleProvider } from '@core/context/style-provider';
import { AmountHelper } from '@core/helpers/amount-helper';
import type { DonutData } from '@widgets/charts/donut-model';
import type { AvailabilityAmounts, NextAvailability } from '../models/availability';

const TEXTS = 'component.availability';

export interface SliceOptions {
  hasPER: boolean;
  isAppMobile: boolean;
  layout: 'row' | 'column';
}

/** The outer ring. With both kinds of plan locked, they take the locked slice's place and it becomes their heading. */
export function availabilitySlices(
  { availableSavingAmount, lockedInSavingAmount, ...locked }: AvailabilityAmounts,
  styles: StyleProvider,
  { hasPER, isAppMobile, layout }: SliceOptions,
): DonutData[] {
  // The style readers may give null, which the optional colour fields do not take, hence the
  // fallback to undefined.
  const blue = styles.readMessagesColorBlue() ?? undefined;
  const light = styles.readAccentPaletteProperty(200, true) ?? undefined;
  const dark = styles.readAccentPaletteProperty(700, true) ?? undefined;
  const caption = { layout, hideColor: isAppMobile, libelleColor: dark };
  const available: DonutData = {
    ...caption,
    libelle: `${TEXTS}.available-title`,
    amount: availableSavingAmount,
    color: blue,
    amountColor: blue,
    iconColor: blue,
    amountClasses: 'amount-lg',
    order: 4,
  };
  const lockedIn: DonutData = {
    ...caption,
    libelle: `${TEXTS}.locked-title`,
    amount: lockedInSavingAmount,
    amountClasses: 'text-base',
    order: 3,
  };
  const { lockedCompanyAmount = 0, lockedRetiredAmount = 0 } = locked;
  // One kind alone would only repeat the locked slice, so both must be above 0. Example: 5 locked
  // as 2 and 3 draws 2 and 3 and leaves the 5 out of the ring, as its heading; 2 and 0 draws the 5
  // itself.
  if (lockedCompanyAmount <= 0 || lockedRetiredAmount <= 0)
    return [available, { ...lockedIn, color: light, amountColor: dark, iconColor: dark }];

  return [
    { ...available, hideImage: true, showIconBackground: false },
    {
      ...lockedIn,
      showInDonut: false,
      displayInline: true,
      iconName: 'tq5:locked_savings',
      showIconBackground: false,
    },
    {
      libelle: `${TEXTS}.locked-company-title`,
      amount: lockedCompanyAmount,
      color: light,
      order: 2,
      displayUnderDonut: isAppMobile,
    },
    {
      libelle: `${TEXTS}.${hasPER ? 'locked-retired-per-title' : 'locked-retired-title'}`,
      amount: lockedRetiredAmount,
      color: dark,
      order: 1,
      displayUnderDonut: isAppMobile,
    },
  ];
}

/** The inner ring: white but for an arc that starts where the available slice ends. */
export const nextReleaseSlices = (
  { availableSavingAmount, lockedInSavingAmount }: AvailabilityAmounts,
  { amount = 0 }: Partial<NextAvailability>,
  styles: StyleProvider,
): DonutData[] => [
  { amount: availableSavingAmount, order: 2, color: 'white' },
  { amount, order: 1, color: styles.availabilityDonutsSecondCircleColor ?? undefined },
  { amount: AmountHelper.sum([lockedInSavingAmount, -amount]), order: 0, color: 'white' },
];
