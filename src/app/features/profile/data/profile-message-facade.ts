/*
 * Loads the CMS messages of the profile pages and hands them out by feature code. The messages
 * themselves live in `ContributionStore`; `getMessages` follows one entry of its map.
 */
import { inject, Injectable } from '@angular/core';
import { FeatureCode } from '@core/models/feature-code';
import type { ContributionAlerts } from '@design-system/alerts/contribution-alerts';
import { ContributionStore } from '@features/content/public';
import { distinctUntilChanged, map, Observable } from 'rxjs';

const CODES: readonly FeatureCode[] = [
  FeatureCode.EP_AV_IDE,
  FeatureCode.EP_OP_ADRMAIL,
  FeatureCode.EP_OP_ADRMAILRECUP,
  FeatureCode.EP_OP_DDNA,
  FeatureCode.EP_OP_ADR,
  FeatureCode.EP_OP_IFU,
  FeatureCode.EP_OP_RIB,
];

/** The CMS messages at the top of the profile pages. */
@Injectable({ providedIn: 'root' })
export class ProfileMessageFacade {
  private readonly store = inject(ContributionStore);

  /** One request for the messages of all pages. */
  initMessages(): void {
    // Each code becomes a group of its own, so seven codes give seven lists of one.
    this.store.loadMessagesAlerts(CODES.map((code) => [code]));
  }

  getMessages(code: FeatureCode): Observable<ContributionAlerts | null> {
    // A code outside `CODES` asks the store for nothing. Its stream still works, and gives null as
    // long as the map has no entry for it.
    if (CODES.includes(code)) this.store.getMessagesAlerts(null, code);
    return this.store.select('messages').pipe(
      map((messages) => messages.get(code) ?? null),
      distinctUntilChanged(),
    );
  }
}
