/*
 * Lists the routes for the opening part of a reply: start, change, choice and lowershare. Each
 * goes through replyPage, directly or by twinPages, so none opens without an allocation in
 * BoPathStore. The options functions run while the array is built, once for true and once for
 * false, which fixes titles, help, traces and logs per route instead of per visit.
 */
import type { Routes } from '@angular/router';
import { BoMobileTraces, createBoChoiceData } from '@core/analytics/catalogue/profit-sharing-traces';
import { MobileLogFeatureCode as Log } from '@core/analytics/log-feature-codes';
import type { AnalyticsDataProvider } from '@core/analytics/trace';
import { OperationsRoute } from '@core/navigation/routes/operations-route';
import { ProfitSharingResponseRoute } from '@core/navigation/routes/profit-sharing-response-route';
import { BoPathStore } from '../data/bo-path-store';
import type { BoPathState } from '../models/bo-path-state';
import { BO_HELP } from './bo-help';
import { replyPage, twinPages } from './reply-page';

const initPage = () => import('../start/pages/bo-response-init-page').then((m) => m.BoResponseInitPage);
const choicePage = () => import('../start/pages/bo-response-choice-page').then((m) => m.BoResponseChoicePage);
const modifyPage = () => import('../start/pages/bo-modify-response-page').then((m) => m.BoModifyResponsePage);
const lowersharePage = () =>
  import('../start/pages/bo-response-lowershare-page').then((m) => m.BoResponseLowersharePage);

/** An estimate of 0 counts as one. */
const choiceTrace = (mandatory: boolean): AnalyticsDataProvider<BoPathState> => ({
  storeType: BoPathStore,
  // Reads the path state handed in by the trace rather than a value captured when the routes are
  // built. With no globalContribution the optional chain gives undefined, so the flag is false; an
  // employerEstimatedAmount of 0 or 250 gives true.
  provide: ({ globalContribution }) =>
    createBoChoiceData(mandatory, globalContribution?.employerEstimatedAmount !== undefined),
});

/**
 * The lowershare page has one address for both kinds of allocation, hence replyPage without twins
 * and a single log code.
 */
export const startRoutes: Routes = [
  ...twinPages('INIT', initPage, (mandatory) => ({
    title: mandatory
      ? 'component.transaction.bo.title-mandatory'
      : 'component.transaction.bo.title-complementary',
    back: OperationsRoute.ROOT,
    help: mandatory ? BO_HELP : undefined,
    trace: mandatory ? BoMobileTraces.BO_INIT_MANDATORY : BoMobileTraces.BO_INIT_COMPLEMENTARY,
  })),
  ...twinPages('MODIFY', modifyPage, (mandatory) => ({
    title: 'component.transaction.bo.title-synthesis',
    back: OperationsRoute.ROOT,
    log: mandatory ? Log.BO_RSP_DMD_EN_COURS : Log.BO_INT_DMD_EN_COURS,
  })),
  ...twinPages('CHOICE', choicePage, (mandatory) => ({
    ownHeader: true,
    trace: choiceTrace(mandatory),
    log: mandatory ? Log.BO_RSP : Log.BO_INT,
  })),
  replyPage(ProfitSharingResponseRoute.LOWERSHARE_FULL, lowersharePage, {
    title: 'component.transaction.bo.title-lowershare',
    back: OperationsRoute.ROOT,
    close: true,
    log: Log.BO_PARTS_INF,
  }),
];
