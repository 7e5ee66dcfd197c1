import { inject, Injectable } from '@angular/core';
import type { Preference } from '@core/models/employee-details';
import { Texts } from '@design-system/formatters/texts';
import { PreferenceCategory, PreferenceId, PreferenceVm } from '../models/preference';

@Injectable({ providedIn: 'root' })
export class PreferencesViewModel {
  private readonly texts = inject(Texts);

  /** The API lists the preferences for electronic documents too, which are no subscriptions. */
  buildPreferencesVM(preferences: readonly Preference[]): PreferenceVm[] {
    return preferences
      .filter(({ category }) => category !== PreferenceCategory.E_DOCUMENT)
      .map(({ id, enabled }) => {
        const isInfos = id === PreferenceId.AUTOMATICALLY_IDENTIFIED_FROM_MOBILE;
        const infos = isInfos && {
          infosTitle: this.text('tooltip-title'),
          infosText: this.text('tooltip-content'),
        };
        return { id, enabled, text: this.text(id), isInfos, ...infos };
      });
  }

  private text(name: string): string {
    return this.texts.get(`component.profile.subscriptions.${name}`);
  }
}
