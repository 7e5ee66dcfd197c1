import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideAdviceState } from '@features/advice/store/provide-state';
import { provideAggregationState } from '@features/aggregation/store/provide-state';
import { provideHelpState } from '@features/help/store/provide-state';
import { provideHomeState } from '@features/home/store/provide-state';
import { provideProfitSharingState } from '@features/profit-sharing/store/provide-state';
import { provideRetirementState } from '@features/retirement/store/provide-state';
import { provideSavingsState } from '@features/savings/store/provide-state';
import { provideTransfersState } from '@features/transfers/store/provide-state';

/** What features keep in the app-wide store: there for all of them, whichever page opens first. */
export const provideFeatureStates = (): EnvironmentProviders =>
  makeEnvironmentProviders([
    provideAdviceState(),
    provideAggregationState(),
    provideHelpState(),
    provideHomeState(),
    provideProfitSharingState(),
    provideRetirementState(),
    provideSavingsState(),
    provideTransfersState(),
  ]);
