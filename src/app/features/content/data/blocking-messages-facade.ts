import { inject, Injectable } from '@angular/core';
import { Observable } from 'rxjs';
import type { FeatureCode } from '@core/models/feature-code';
import { injectStore } from '@core/store/inject-store';
import { ContributionAlerts, ContributionAlertsViewModel } from '@design-system/alerts/contribution-alerts';
import {
  blockingAlertsOf,
  BlockingMessagesActions,
  blockingMessagesEffects,
  blockingMessagesFeature,
} from './blocking-messages-slice';

/** The keeper closes a feature for an employee by a message that names it. */
@Injectable({ providedIn: 'root' })
export class BlockingMessagesFacade {
  private readonly store = injectStore(blockingMessagesFeature, blockingMessagesEffects);
  private readonly alerts = inject(ContributionAlertsViewModel);

  loadBlockingMessages(): void {
    this.store.dispatch(BlockingMessagesActions.loadBlockingMessages());
  }

  /** What closes this feature, or null; it also becomes the current answer, which takes the closed page's place. */
  loadBlockingAlerts(featureCode: FeatureCode): Observable<ContributionAlerts | null> {
    this.store.dispatch(BlockingMessagesActions.loadBlockingAlerts({ featureCode }));
    return blockingAlertsOf(featureCode, this.store, this.alerts);
  }

  getCurrentAlerts(): Observable<ContributionAlerts | null> {
    return this.store.select(blockingMessagesFeature.selectCurrentAlerts);
  }
}
