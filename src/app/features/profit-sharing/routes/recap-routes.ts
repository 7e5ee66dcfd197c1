import type { Routes } from '@angular/router';
import { MobileLogFeatureCode as Log } from '@core/analytics/log-feature-codes';
import type { PageOptions } from '@core/navigation/page-route';
import { OperationHistoryRoute } from '@core/navigation/routes/operation-history-route';
import { ProfitSharingResponseRoute } from '@core/navigation/routes/profit-sharing-response-route';
import { boAddress, type BoStep } from '../builders/bo-address';
import { coming, replyPage, twinPages } from './reply-page';

const taxSimulationFrom =
  (origin: BoStep) =>
  (mandatory: boolean): PageOptions => ({
    title: 'component.transaction.tax-simulation.title-mobile',
    back: boAddress(origin, mandatory),
    close: true,
  });

export const recapRoutes: Routes = [
  ...twinPages('SYNTHESIS', coming, (mandatory) => ({
    ownHeader: true,
    log: mandatory ? Log.BO_RSP_RECAP : Log.BO_INT_RECAP,
  })),
  ...twinPages('ENDING', coming, (mandatory) => ({
    log: mandatory ? Log.BO_RSP_SYNTHESE : Log.BO_INT_SYNTHESE,
  })),
  replyPage(ProfitSharingResponseRoute.DATA_FULL, coming, {
    title: 'component.transaction.bo.title-synthesis',
    back: OperationHistoryRoute.OPERATION_PROFIT_SHARING_TIMELINE,
  }),
  ...twinPages('TAX_SIMULATION', coming, taxSimulationFrom('CHOICE')),
  ...twinPages('TAX_SIMULATION_MIXED', coming, taxSimulationFrom('MIXED')),
];
