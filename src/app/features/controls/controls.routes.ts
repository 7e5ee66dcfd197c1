/*
 * Declares the routes of the identity check, the wealth information, the document upload and the
 * picture help. The identity and wealth pages each have two paths, one for the savings home and
 * one for payments. Two helpers build those routes, so that only the options tied to the origin
 * differ. The page components are imported on demand, and the upload route has a guard that is
 * given the savings identity path.
 */
import type { Route, Routes } from '@angular/router';
import { InvestmentMobileTraces, InvestmentTraceCode } from '@core/analytics/catalogue/investment-traces';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { KycSkipEvent } from '@core/events/shell-events';
import { page, type PageOptions } from '@core/navigation/page-route';
import { ControlsRoute } from '@core/navigation/routes/controls-route';
import { OperationsRoute } from '@core/navigation/routes/operations-route';
import { PictureHelpRoute } from '@core/navigation/routes/picture-help-route';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { requireChosenDocument } from './data/require-chosen-document';

const IDENTITY_TITLE = 'page.kyc.identity-verification.title';

/**
 * Unlike the payments options below, these name no `back` page and give only the previous page in
 * the route data.
 */
const FROM_HOME: PageOptions = { data: { previousPage: SavingRoute.ROOT } };
const FROM_PAYMENTS: PageOptions = {
  back: OperationsRoute.ROOT,
  data: { previousPage: OperationsRoute.ROOT },
};

/**
 * `options` is spread last, so a caller can add to the shared title and log code or override them.
 * Both paths load the same component, which can tell them apart by the route data.
 */
const identityPage = (path: string, options: PageOptions): Route =>
  page(path, () => import('./pages/identity-verification-page').then((m) => m.IdentityVerificationPage), {
    title: IDENTITY_TITLE,
    log: MobileLogFeatureCode.EP_IDENTITY_DOCUMENT,
    ...options,
  });

const wealthPage = (path: string, options: PageOptions): Route =>
  page(path, () => import('./pages/wealth-information-page').then((m) => m.WealthInformationPage), {
    title: 'component.investment.investment-provide-information.breadcrumb',
    log: MobileLogFeatureCode.WEALTH_PAGE,
    ...options,
  });

/**
 * Each of the two savings routes names its own skip event as `exitEvent`; the payment routes name
 * none. `satisfies` checks the entries against `Routes` and still keeps their exact types.
 */
export default [
  identityPage(ControlsRoute.IDENTITY_VERIFICATION_SAVING, {
    ...FROM_HOME,
    exitEvent: KycSkipEvent.SKIP_KYC_PAGE,
  }),
  identityPage(ControlsRoute.IDENTITY_VERIFICATION_INVESTMENT, FROM_PAYMENTS),
  wealthPage(ControlsRoute.WEALTH_INFORMATION_SAVING, {
    ...FROM_HOME,
    exitEvent: KycSkipEvent.SKIP_WEALTH_PAGE,
  }),
  wealthPage(ControlsRoute.WEALTH_INFORMATION_INVESTMENT, FROM_PAYMENTS),
  page(
    ControlsRoute.IDENTITY_VERIFICATION_DOCUMENT_UPLOAD,
    () => import('./pages/identity-document-upload-page').then((m) => m.IdentityDocumentUploadPage),
    {
      title: IDENTITY_TITLE,
      // This back link holds whichever page opened the upload.
      back: ControlsRoute.IDENTITY_VERIFICATION_SAVING,
      guards: [requireChosenDocument(ControlsRoute.IDENTITY_VERIFICATION_SAVING)],
    },
  ),
  page(
    PictureHelpRoute.HELP,
    () =>
      import('./pages/supporting-documents-picture-help-page').then(
        (m) => m.SupportingDocumentsPictureHelpPage,
      ),
    {
      title: 'page.kyc.supporting-documents-picture-help.title-mobile',
      close: true,
      trace: InvestmentMobileTraces[InvestmentTraceCode.INVESTMENT_PAYMENT_PICTURE_HELP],
    },
  ),
] satisfies Routes;
