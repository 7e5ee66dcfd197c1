import type { Routes } from '@angular/router';
import { BoMobileTraces } from '@core/analytics/catalogue/profit-sharing-traces';
import { MobileLogFeatureCode as Log } from '@core/analytics/log-feature-codes';
import { boAddress } from '../builders/bo-address';
import { coming, twinPages } from './reply-page';

export const placementRoutes: Routes = [
  ...twinPages('MIXED', coming, (mandatory) => ({
    title: 'component.transaction.bo.title-mixed',
    back: boAddress('CHOICE', mandatory),
    trace: mandatory
      ? BoMobileTraces.BO_RESPONSE_MIXED_MANDATORY
      : BoMobileTraces.BO_RESPONSE_MIXED_COMPLEMENTARY,
    log: mandatory ? Log.BO_RSP_MIXTE : Log.BO_INT_MIXTE,
  })),
  ...twinPages('PLACE', coming, (mandatory) => ({
    ownHeader: true,
    log: mandatory ? Log.BO_RSP_TOUT_PLACER : Log.BO_INT_TOUT_PLACER,
  })),
  ...(['PLACE_PRODUCT', 'PLACE_DONATION'] as const).flatMap((step) =>
    twinPages(step, coming, (mandatory) => ({
      ownHeader: true,
      log: mandatory ? Log.BO_RSP_CHOIX_FORMES_PLAC : Log.BO_INT_CHOIX_FORMES_PLAC,
    })),
  ),
];
