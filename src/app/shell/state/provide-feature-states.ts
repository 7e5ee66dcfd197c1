import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideAdviceState } from '@features/advice/data/provide-state';
import { provideAggregationState } from '@features/aggregation/data/provide-state';
import { provideHelpState } from '@features/help/data/provide-state';
import { provideContentState } from '@features/content/data/provide-state';
import { provideDocumentsState } from '@features/documents/data/provide-state';
import { provideProfitSharingState } from '@features/profit-sharing/data/provide-state';
import { provideRetirementState } from '@features/retirement/data/provide-state';
import { provideSavingsState } from '@features/savings/data/provide-state';
import { provideTransfersState } from '@features/transfers/data/provide-state';

/** What features keep in the app-wide store: there for all of them, whichever page opens first. */
export const provideFeatureStates = (): EnvironmentProviders =>
  makeEnvironmentProviders([
    provideAdviceState(),
    provideAggregationState(),
    provideHelpState(),
    provideContentState(),
    provideDocumentsState(),
    provideProfitSharingState(),
    provideRetirementState(),
    provideSavingsState(),
    provideTransfersState(),
  ]);
