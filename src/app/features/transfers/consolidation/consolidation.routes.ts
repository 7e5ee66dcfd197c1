/*
 * Maps each step of the consolidation journey to a page loaded on demand, and states what must be
 * in place before it opens. The guards read AccountConsolidationStore: the receiver page depends
 * on the chosen families, the upload pages on the selected contact. The page where an identity
 * document is added also depends on a document chosen one step earlier, and the ending depends on
 * a sent demand.
 */
import { inject } from '@angular/core';
import type { Routes } from '@angular/router';
import {
  AccountConsolidationTraces,
  createConsolidationReceiverData,
} from '@core/analytics/catalogue/account-consolidation-traces';
import { MobileLogFeatureCode as Log } from '@core/analytics/log-feature-codes';
import type { AnalyticsDataProvider } from '@core/analytics/trace';
import { page, withEnding } from '@core/navigation/page-route';
import { requirePrepared, requireSent } from '@core/navigation/require-prepared';
import { AccountConsolidationRoute as Route } from '@core/navigation/routes/account-consolidation-route';
import { requireChosenDocument } from '@features/controls/public';
import {
  type AccountConsolidationState,
  AccountConsolidationStore,
} from './data/account-consolidation-store';

const TITLE = 'page.account-consolidation.title';

/**
 * Gives the length and not the array, because an empty array is truthy: with no family chosen the
 * value is 0, with two it is 2.
 */
const requireFamilies = requirePrepared(
  Route.EMITTER_FULL,
  () => inject(AccountConsolidationStore).state.selectedProductFamiliesToTransfer.length,
);

/** The documents depend on the contact. */
const UPLOAD = {
  title: 'page.account-consolidation-document-upload.title',
  guards: [
    requirePrepared(
      Route.EMITTER_FULL,
      () => inject(AccountConsolidationStore).state.selectedConsolidationContact,
    ),
  ],
};

/**
 * Ties the trace of the receiver page to the store, so that its data is built from the families
 * held there.
 */
const receiverTrace: AnalyticsDataProvider<AccountConsolidationState> = {
  storeType: AccountConsolidationStore,
  provide: (state) => createConsolidationReceiverData(state.selectedProductFamiliesToTransfer),
};

/**
 * Loads through a dynamic import, so the page's code is fetched when the function is first called.
 * It is a constant of its own because withEnding takes the page and its ending as a pair.
 */
const requiredDocumentsPage = () =>
  import('./pages/document-upload-required-documents-page').then(
    (m) => m.AccountConsolidationDocumentUploadRequiredDocumentsPage,
  );
/**
 * Used twice: as the ending paired with the required documents page, and as the page of the ending
 * route itself.
 */
const endingPage = () => import('./pages/ending-page').then((m) => m.AccountConsolidationEndingPage);

/**
 * The redirect needs pathMatch 'full' so that it applies to the whole remaining path and not to a
 * mere prefix. In the KYC upload entry, guards comes after the spread of UPLOAD and replaces its
 * list, so the shared contact guard has to be spread in again; without that, the page would open
 * with no contact.
 */
export const consolidationRoutes: Routes = [
  { path: Route.ROOT, pathMatch: 'full', redirectTo: Route.EMITTER_FULL },
  page(
    Route.EMITTER_FULL,
    () => import('./pages/emitter-page').then((m) => m.AccountConsolidationEmitterPage),
    {
      title: TITLE,
      rights: ['EP_OP_POR'],
      trace: AccountConsolidationTraces.ACCOUNT_CONSOLIDATION_EMITTER_PAGE_LOAD,
      log: Log.TFT_ENTRANT_EMETTEURS,
    },
  ),
  page(
    Route.RECEIVER_FULL,
    () => import('./pages/receiver-page').then((m) => m.AccountConsolidationReceiverPage),
    { title: TITLE, guards: [requireFamilies], trace: receiverTrace, log: Log.TFT_ENTRANT_RECEPTEURS },
  ),
  page(
    Route.DOCUMENT_UPLOAD_ART83_FULL,
    () =>
      import('./pages/document-upload-art83-page').then((m) => m.AccountConsolidationDocumentUploadArt83Page),
    UPLOAD,
  ),
  page(
    Route.DOCUMENT_UPLOAD_KYC_CHOICE_FULL,
    () => import('./pages/document-upload-kyc-page').then((m) => m.AccountConsolidationDocumentUploadKycPage),
    UPLOAD,
  ),
  page(
    Route.DOCUMENT_UPLOAD_KYC_UPLOAD_FULL,
    () =>
      import('./pages/document-upload-kyc-add-page').then(
        (m) => m.AccountConsolidationDocumentUploadKycAddPage,
      ),
    {
      ...UPLOAD,
      guards: [...UPLOAD.guards, requireChosenDocument(Route.DOCUMENT_UPLOAD_KYC_CHOICE_FULL)],
    },
  ),
  page(Route.DOCUMENT_UPLOAD_REQUIRED_DOCUMENTS_FULL, withEnding(requiredDocumentsPage, endingPage), UPLOAD),
  page(Route.DOCUMENT_UPLOAD_ENDING_FULL, endingPage, { guards: [requireSent(Route.EMITTER_FULL)] }),
];
