import { inject, provideEnvironmentInitializer } from '@angular/core';
import type { Routes } from '@angular/router';
import { TraceTranslate } from '@core/analytics/trace-translate';
import { FundDetailService } from '../listeners/fund-detail-service';
import { featureRoutes } from './feature-routes';
import { provideDialogRules } from './provide-dialog-rules';
import { provideDirectedSchemeSelection } from './provide-directed-scheme-selection';

/** Everything behind the sign-in. */
export const signedInRoutes: Routes = [
  {
    path: '',
    providers: [
      provideDialogRules(),
      provideDirectedSchemeSelection(),
      // Only reacts to events, and needs the dialogs of this chunk.
      provideEnvironmentInitializer(() => inject(FundDetailService)),
      // Its dictionary arrives asynchronously: created by a page, it would answer that page's first trace with keys.
      provideEnvironmentInitializer(() => inject(TraceTranslate)),
    ],
    children: featureRoutes,
  },
];
