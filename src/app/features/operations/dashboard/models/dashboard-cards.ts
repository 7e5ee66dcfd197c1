/*
 * Declares the display data that the dashboard state holds for profile cards, additional products,
 * teasers and the donut, as plain shapes without behaviour.
 */
import type { Trace } from '@core/analytics/trace';
import type { DonutModel } from '@widgets/charts/donut-model';

export interface ProfileCardAction {
  label: string;
  link: string;
  redirect: boolean;
  trace?: Trace;
}

/** Something to correct in the employee's record. */
export interface ProfileCard {
  icon: string;
  title: string;
  info: string;
  /**
   * A list, so one card can offer several actions, each with its own link and optional trace.
   */
  actions: ProfileCardAction[];
  important: boolean;
}

export interface AdditionalProductCard {
  icon: string;
  title: string;
  descriptionItems: { value: string }[];
  additionalInfoItems: { value: string }[];
  navigationUrl: string;
  navigationUrlTarget: string;
  redirect: boolean;
  actionLabel: string;
}

export interface TeasingCard {
  /** HTML from the CMS. */
  content: string;
}

export interface DashboardDonutOverview {
  amount: number;
  gainsOrLossAmount: number;
  /**
   * Optional: whoever shows the amounts must cope without a date.
   */
  validityDate?: string;
  hasInsurerProducts: boolean;
  donut: DonutModel;
}
