/*
 * Gives the early release screens one entry to two sources: the store for the cases and the chosen
 * item, the contribution store for the CMS messages. Loading starts both, but the stream it
 * returns covers the cases alone, so its end says nothing about the messages.
 */
import { inject, Injectable } from '@angular/core';
import { filter, Observable } from 'rxjs';
import type { FeatureCode } from '@core/models/feature-code';
import type { ContributionAlerts } from '@design-system/alerts/contribution-alerts';
import { ContributionStore, type FeatureCodeGroup } from '@features/content/public';
import type { EarlyReleaseInfoItem } from '../models/early-release-info';
import { EarlyReleaseStore } from './early-release-store';

@Injectable({ providedIn: 'root' })
export class EarlyReleaseFacade {
  private readonly cms = inject(ContributionStore);
  private readonly store = inject(EarlyReleaseStore);
  /**
   * Loading and following the messages use this same list, so the two must not drift apart.
   */
  private readonly groupedFeatureCodes: readonly FeatureCodeGroup[] = [['EP_GP_CDD']];

  /**
   * Emits nothing until an item has been chosen, so subscribers needn't handle undefined.
   */
  readonly chosenEarlyRelease$ = this.store.select('chosenEarlyRelease').pipe(filter(Boolean));
  readonly earlyReleaseDatas$ = this.store.select('earlyReleaseDatas');

  setChosenEarlyRelease(item: EarlyReleaseInfoItem): void {
    this.store.setChosenEarlyRelease(item);
  }

  /** The CMS messages load at once, the cases when the stream is subscribed. */
  loadEarlyReleases(employeeId: string): Observable<void> {
    this.initMessages();
    return this.store.loadEarlyReleases(employeeId);
  }

  getMessages(code: FeatureCode): Observable<ContributionAlerts | null | undefined> {
    return this.cms.followMessages(this.groupedFeatureCodes, code);
  }

  private initMessages(): void {
    this.cms.loadMessagesAlerts(this.groupedFeatureCodes);
  }
}
