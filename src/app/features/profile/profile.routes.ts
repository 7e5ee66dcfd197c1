import type { Routes } from '@angular/router';
import { ProfileRoute } from '@core/navigation/routes/profile-route';
import { comingPages, comingStep } from '@widgets/coming/coming-routes';

export default [
  comingStep(ProfileRoute.UPDATE_BIRTH_DETAILS_LOGIN_LINK, 'page.not-there-yet.birth-details'),
  comingStep(ProfileRoute.UPDATE_RESCUE_MAIL_LOGIN_LINK, 'page.not-there-yet.rescue-email'),
  comingStep(ProfileRoute.PERIODIC_CONTROL_LINK, 'page.not-there-yet.periodic-control'),
  comingPages(ProfileRoute.ROOT, 'page.profile.home.breadcrumb'),
] satisfies Routes;
