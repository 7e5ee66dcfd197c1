/*
 * Requests the messages of the flow's feature codes through the shared contribution store and
 * reads them back from that store's state. Nothing is kept here: loading is started by one call,
 * and the answers reach callers through the state stream.
 */
import { inject, Injectable } from '@angular/core';
import { map, Observable } from 'rxjs';
import type { FeatureCode } from '@core/models/feature-code';
import type { ContributionAlerts } from '@design-system/alerts/contribution-alerts';
import { ContributionStore, type FeatureCodeGroup } from '@features/content/public';

const groupedFeatureCodes: readonly FeatureCodeGroup[] = [
  ['EP_OP_DMDTRFJTF'],
  ['EC_EP_OP_DMDTRFJTF_02'],
  ['EC_EP_OP_DMDTRFJTF_05'],
  ['EC_EP_OP_DMDTRFJTF_06'],
];

/** The CMS messages of the time-savings flow. */
@Injectable({ providedIn: 'root' })
export class CetMessagesFacade {
  private readonly contributions = inject(ContributionStore);

  readonly state$ = this.contributions.state$;

  initMessages(): void {
    this.contributions.loadMessagesAlerts(groupedFeatureCodes);
  }

  /** Requests those of one of the flow's codes unless they are held. */
  getMessages(code: FeatureCode): Observable<ContributionAlerts | null | undefined> {
    // Matches on the first code of a group. For any other code no request starts, and the stream
    // just reads what the state has.
    const group = groupedFeatureCodes.find(([key]) => key === code);
    if (group) this.contributions.getMessagesAlerts(null, ...group);
    return this.state$.pipe(map(({ messages }) => messages.get(code)));
  }
}
