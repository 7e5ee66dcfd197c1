import type { Routes } from '@angular/router';
import { ProfitSharingResponseRoute as Reply } from '@core/navigation/routes/profit-sharing-response-route';
import { coming, replyPage } from './reply-page';

export const advisedRoutes: Routes = [
  replyPage(Reply.BO_RESPONSE_ADVICE_FULL, coming, {
    title: 'page.transaction.bo.advice-choice.breadcrumb-title',
    back: Reply.PLACE_MANDATORY_FULL,
  }),
  replyPage(Reply.BO_RESPONSE_ADVICE_ONBOARDING_FULL, coming, {
    title: 'page.advice.onboarding-advice.breadcrumb-title',
    back: Reply.BO_RESPONSE_ADVICE_FULL,
  }),
  replyPage(Reply.BO_RESPONSE_ADVICE_SUMMARY_FULL, coming, {
    title: 'page.transaction.bo.advice-summary.breadcrumb-title',
    back: Reply.BO_RESPONSE_ADVICE_ONBOARDING_FULL,
  }),
  replyPage(Reply.BO_RESPONSE_ADVICE_PROJECT_FULL, coming, {
    title: 'page.transaction.bo.advice-project.breadcrumb-title',
    back: Reply.BO_RESPONSE_ADVICE_SUMMARY_FULL,
  }),
  replyPage(Reply.BO_RESPONSE_ADVICE_PRESENTING_ADVICE_FULL, coming, {
    title: 'page.transaction.bo.presenting-advice.breadcrumb-title',
    back: Reply.BO_RESPONSE_ADVICE_SUMMARY_FULL,
  }),
  replyPage(Reply.BO_RESPONSE_ADVICE_CONTENT_AND_SIGN_FULL, coming, { ownHeader: true }),
];
