/*
 * Reduces teasers to their content. A date that is 0 days away or already past lets a teaser
 * through; one without a date is left out.
 */
import { ParisTime } from '@core/helpers/paris-time';
import type { Teaser } from '@core/models/dashboard';
import type { TeasingCard } from '../models/dashboard-cards';

export class TeasingViewModel {
  /** Only those published by today. */
  static buildTeasing(teasers: readonly Teaser[]): TeasingCard[] {
    return teasers
      .filter(({ editionDate }) => editionDate && ParisTime.daysUntil(editionDate) <= 0)
      .map(({ content }) => ({ content }));
  }
}
