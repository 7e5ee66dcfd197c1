import { EnvironmentProviders, inject, makeEnvironmentProviders } from '@angular/core';
import { map } from 'rxjs';
import type { FeatureCode } from '@core/models/feature-code';
import { BLOCKING_ALERTS } from '@core/navigation/blocking-alerts';
import { CMS_MESSAGES } from '@design-system/alerts/cms-messages-token';
import { BlockingMessagesFacade } from './blocking-messages-facade';
import { ContributionStore } from './contribution-store';

/** The keeper's messages, for the pages that show them and the guard that heeds them. */
export const provideCms = (): EnvironmentProviders =>
  makeEnvironmentProviders([
    {
      provide: BLOCKING_ALERTS,
      useFactory: (facade = inject(BlockingMessagesFacade)) => {
        return (code: FeatureCode) =>
          facade.loadBlockingAlerts(code).pipe(map((alerts) => alerts && [alerts]));
      },
    },
    {
      provide: CMS_MESSAGES,
      useFactory: (store = inject(ContributionStore)) => {
        return (code: FeatureCode) => {
          // Most features load the messages of all their pages at the start; the others leave it to the page.
          if (!store.state.messages.has(code)) store.loadSimpleMessagesAlerts(null, code);
          return store.getMessages(code);
        };
      },
    },
  ]);
