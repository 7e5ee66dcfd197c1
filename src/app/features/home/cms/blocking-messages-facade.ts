/*
 * Puts the blocking messages held in the NgRx store behind observables, and hands the navigation
 * layer a function that tells what closes a feature. A request goes in as a dispatched action; its
 * outcome comes back through a selector or through `blockingAlertsOf`. The providers at the end
 * register the state and the effects that the facade's actions and selector depend on.
 */
import { EnvironmentProviders, inject, Injectable, makeEnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState, Store } from '@ngrx/store';
import { map, Observable } from 'rxjs';
import type { FeatureCode } from '@core/models/feature-code';
import { BLOCKING_ALERTS } from '@core/navigation/blocking-alerts';
import { ContributionAlerts, ContributionAlertsViewModel } from '@design-system/alerts/contribution-alerts';
import {
  blockingAlertsOf,
  BlockingMessagesActions,
  blockingMessagesEffects,
  blockingMessagesFeature,
} from './blocking-messages';

/** The keeper closes a feature for an employee by a message that names it. */
@Injectable({ providedIn: 'root' })
export class BlockingMessagesFacade {
  private readonly store = inject<Store>(Store);
  private readonly alerts = inject(ContributionAlertsViewModel);

  loadBlockingMessages(): void {
    this.store.dispatch(BlockingMessagesActions.loadBlockingMessages());
  }

  /** What closes this feature, or null; it also becomes the current answer, which takes the closed page's place. */
  loadBlockingAlerts(featureCode: FeatureCode): Observable<ContributionAlerts | null> {
    this.store.dispatch(BlockingMessagesActions.loadBlockingAlerts({ featureCode }));
    // The action has gone out by now, at the call and not at the subscription: two calls dispatch
    // twice, even if nobody subscribes.
    return blockingAlertsOf(featureCode, this.store, this.alerts);
  }

  getCurrentAlerts(): Observable<ContributionAlerts | null> {
    return this.store.select(blockingMessagesFeature.selectCurrentAlerts);
  }
}

export const provideBlockingMessages = (): EnvironmentProviders =>
  makeEnvironmentProviders([
    provideState(blockingMessagesFeature),
    provideEffects(blockingMessagesEffects),
    {
      provide: BLOCKING_ALERTS,
      // As a default parameter, `inject` runs while the factory does, inside an injection context.
      // The inner function is called later, when there may be none. `null` passes through as it
      // is; alerts come out as a list of one.
      useFactory:
        (facade = inject(BlockingMessagesFacade)) =>
        (code: FeatureCode) =>
          facade.loadBlockingAlerts(code).pipe(map((alerts) => alerts && [alerts])),
    },
  ]);
