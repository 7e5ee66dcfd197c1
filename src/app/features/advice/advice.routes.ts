/*
 * Declares the three pages of the investor profile, each imported only when its route is opened.
 * The entry page goes back to the profile root, the other two to the entry page. The completed
 * profile also has a guard built on the facade's profile type; the facade is injected inside a
 * callback, because `inject` fails while the module is being evaluated.
 */
import { inject } from '@angular/core';
import type { Routes } from '@angular/router';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { page } from '@core/navigation/page-route';
import { requirePrepared } from '@core/navigation/require-prepared';
import { AdviceRoute } from '@core/navigation/routes/advice-route';
import { ProfileRoute } from '@core/navigation/routes/profile-route';
import { AdviceFacade } from './data/advice-facade';

const title = 'page.advice.profile.title';
/**
 * Shared by the questionnaire and the completed profile, so both lead back to the same page.
 */
const back = AdviceRoute.DEFINE_PROFILE_FULL;

export default [
  page(
    AdviceRoute.DEFINE_PROFILE_FULL,
    () => import('./pages/define-profile-page').then((m) => m.DefineProfilePage),
    {
      title,
      back: ProfileRoute.ROOT,
      log: MobileLogFeatureCode.ADVICE_PROFILE_PAGE,
    },
  ),
  page(
    AdviceRoute.QUESTIONNAIRE_FULL,
    () => import('./pages/questionnaire-page').then((m) => m.QuestionnairePage),
    { title, back },
  ),
  page(
    AdviceRoute.COMPLETED_PROFILE_FULL,
    () => import('./pages/completed-profile-page').then((m) => m.CompletedProfilePage),
    {
      title,
      back,
      guards: [requirePrepared(AdviceRoute.DEFINE_PROFILE_FULL, () => inject(AdviceFacade).profileType$)],
    },
  ),
] satisfies Routes;
