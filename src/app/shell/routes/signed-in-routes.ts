import { inject, provideEnvironmentInitializer } from '@angular/core';
import type { Routes } from '@angular/router';
import { FundDetailService } from '../listeners/fund-detail-service';
import { featureRoutes } from './feature-routes';
import { provideDialogRules } from './provide-dialog-rules';

/** Everything behind the sign-in. */
export const signedInRoutes: Routes = [
  {
    path: '',
    providers: [
      provideDialogRules(),
      // Only acts on events, and needs the dialogs that arrive here.
      provideEnvironmentInitializer(() => inject(FundDetailService)),
    ],
    children: featureRoutes,
  },
];
