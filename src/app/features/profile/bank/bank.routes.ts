/*
 * Declares the routes that show and change the bank details. Each page is imported inside a
 * function, so its code is loaded only when that function is called. The details page names the
 * profile root as its way back, while the update page declares its own header and the feature code
 * for its blocking messages.
 */
import type { Routes } from '@angular/router';
import { ProfileTraceCode, ProfileTraces } from '@core/analytics/catalogue/profile-traces';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { FeatureCode } from '@core/models/feature-code';
import { page } from '@core/navigation/page-route';
import { ProfileRoute } from '@core/navigation/routes/profile-route';

export const bankRoutes: Routes = [
  page(
    ProfileRoute.BANK_DETAILS_LINK,
    () => import('./pages/bank-details-page').then((m) => m.BankDetailsPage),
    {
      title: 'page.profile.bank-detail.breadcrumb',
      back: ProfileRoute.ROOT,
      trace: ProfileTraces[ProfileTraceCode.BANK_DETAILS],
      log: MobileLogFeatureCode.SC_EP_OP_RIB,
    },
  ),
  page(
    ProfileRoute.UPDATE_BANK_DETAILS_LINK,
    () => import('./pages/update-bank-details-page').then((m) => m.UpdateBankDetailsPage),
    {
      ownHeader: true,
      blockingMessages: FeatureCode.EP_OP_RIB,
      trace: ProfileTraces[ProfileTraceCode.UPDATE_BANK_DETAILS],
    },
  ),
];
