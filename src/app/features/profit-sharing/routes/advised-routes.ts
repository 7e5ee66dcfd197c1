/*
 * Declares the pages of the advice path as routes built by replyPage. The back addresses form a
 * chain: the choice returns to the placement page, onboarding to the choice, and the summary to
 * onboarding. The project page and the presenting page both return to the summary. The
 * requireProduct guard redirects to the placement page when no product is selected.
 */
import { inject } from '@angular/core';
import { type CanActivateFn, Router, type Routes } from '@angular/router';
import { ProfitSharingResponseRoute as Reply } from '@core/navigation/routes/profit-sharing-response-route';
import { boAddress } from '../builders/bo-address';
import { BoPathStore } from '../data/bo-path-store';
import { replyPage } from './reply-page';

/**
 * The loaders are functions around a dynamic import, so a page's code is not fetched until its
 * loader is called.
 */
const choicePage = () =>
  import('../advised/pages/bo-response-advice-page').then((m) => m.BoResponseAdvicePage);
const onboardingPage = () =>
  import('../advised/pages/bo-response-advice-onboarding-page').then((m) => m.BoResponseAdviceOnboardingPage);
const summaryPage = () =>
  import('../advised/pages/bo-response-advice-summary-page').then((m) => m.BoResponseAdviceSummaryPage);
const projectPage = () =>
  import('../advised/pages/bo-response-advice-project-page').then((m) => m.BoResponseAdviceProjectPage);
const presentingPage = () =>
  import('../advised/pages/bo-response-advice-presenting-advice-page').then(
    (m) => m.BoResponseAdvicePresentingAdvicePage,
  );
/**
 * This page is registered with ownHeader, so its route names neither a title nor a back address.
 */
const consentPage = () =>
  import('../advised/pages/bo-response-advice-consent-and-sign-page').then(
    (m) => m.BoResponseAdviceConsentAndSignPage,
  );

/** The advice is about one plan, which is picked on the placement page. */
const requireProduct: CanActivateFn = () => {
  const { bo, selectedProduct } = inject(BoPathStore).state;
  // A UrlTree returned by a guard makes the router redirect instead of just refusing. A missing
  // allocation counts as not mandatory, so without one the target is boAddress('PLACE', false).
  // The leading slash makes the address absolute.
  return !!selectedProduct || inject(Router).parseUrl(`/${boAddress('PLACE', !!bo?.mandatory)}`);
};

export const advisedRoutes: Routes = [
  replyPage(Reply.BO_RESPONSE_ADVICE_FULL, choicePage, {
    title: 'page.transaction.bo.advice-choice.breadcrumb-title',
    back: Reply.PLACE_MANDATORY_FULL,
    guards: [requireProduct],
  }),
  replyPage(Reply.BO_RESPONSE_ADVICE_ONBOARDING_FULL, onboardingPage, {
    title: 'page.advice.onboarding-advice.breadcrumb-title',
    back: Reply.BO_RESPONSE_ADVICE_FULL,
    guards: [requireProduct],
  }),
  replyPage(Reply.BO_RESPONSE_ADVICE_SUMMARY_FULL, summaryPage, {
    title: 'page.transaction.bo.advice-summary.breadcrumb-title',
    back: Reply.BO_RESPONSE_ADVICE_ONBOARDING_FULL,
    guards: [requireProduct],
  }),
  replyPage(Reply.BO_RESPONSE_ADVICE_PROJECT_FULL, projectPage, {
    title: 'page.transaction.bo.advice-project.breadcrumb-title',
    back: Reply.BO_RESPONSE_ADVICE_SUMMARY_FULL,
    guards: [requireProduct],
  }),
  replyPage(Reply.BO_RESPONSE_ADVICE_PRESENTING_ADVICE_FULL, presentingPage, {
    title: 'page.transaction.bo.presenting-advice.breadcrumb-title',
    back: Reply.BO_RESPONSE_ADVICE_SUMMARY_FULL,
    guards: [requireProduct],
  }),
  replyPage(Reply.BO_RESPONSE_ADVICE_CONTENT_AND_SIGN_FULL, consentPage, { ownHeader: true }),
];
