import { inject } from '@angular/core';
import { type CanActivateFn, Router, type Routes } from '@angular/router';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { page } from '@core/navigation/page-route';
import { AdviceRoute } from '@core/navigation/routes/advice-route';
import { ProfileRoute } from '@core/navigation/routes/profile-route';
import { map } from 'rxjs';
import { AdviceFacade } from './data/advice-facade';

const title = 'page.advice.profile.title';
const back = AdviceRoute.DEFINE_PROFILE_FULL;

const requireProfileType: CanActivateFn = () => {
  const entry = inject(Router).parseUrl(AdviceRoute.DEFINE_PROFILE_FULL);
  return inject(AdviceFacade).profileType$.pipe(map((type) => (type ? true : entry)));
};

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
      guards: [requireProfileType],
    },
  ),
] satisfies Routes;
