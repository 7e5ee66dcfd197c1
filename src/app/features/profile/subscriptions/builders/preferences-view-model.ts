/*
 * Turns the API's preferences into the lines of the subscriptions page and keeps their order. A
 * preference has to pass a filter on its category and then have a text for its id.
 */
import { inject, Injectable } from '@angular/core';
import type { Preference } from '@core/models/employee-details';
import { Texts } from '@design-system/formatters/texts';
import { PreferenceCategory, PreferenceId, PreferenceVm } from '../models/preference';

const TEXTS = 'component.profile.subscriptions';

@Injectable({ providedIn: 'root' })
export class PreferencesViewModel {
  private readonly texts = inject(Texts);

  /** The API lists the preferences for electronic documents too, which are no subscriptions. Unknown ones are left out. */
  buildPreferencesVM(preferences: readonly Preference[]): PreferenceVm[] {
    return preferences
      .filter(({ category }) => category !== PreferenceCategory.E_DOCUMENT)
      .flatMap(({ id, enabled }) => {
        // The text decides whether an id is known: without one, the empty array makes flatMap drop
        // the line.
        const text = this.texts.find(`${TEXTS}.${id}`);
        if (!text) return [];
        const isInfos = id === PreferenceId.AUTOMATICALLY_IDENTIFIED_FROM_MOBILE;
        // For the other ids this is false, and spreading false adds nothing, so their lines have
        // no infosTitle or infosText.
        const infos = isInfos && {
          infosTitle: this.texts.get(`${TEXTS}.tooltip-title`),
          infosText: this.texts.get(`${TEXTS}.tooltip-content`),
        };
        return { id, enabled, text, isInfos, ...infos };
      });
  }
}
