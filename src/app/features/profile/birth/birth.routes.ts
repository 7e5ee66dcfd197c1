import type { Routes } from '@angular/router';
import { ProfileContactTraces, ProfileTraceCode } from '@core/analytics/catalogue/profile-traces';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { FeatureCode } from '@core/models/feature-code';
import { page } from '@core/navigation/page-route';
import { ProfileRoute } from '@core/navigation/routes/profile-route';

const updatePage = () => import('./pages/update-birth-details-page').then((m) => m.UpdateBirthDetailsPage);
const trace = ProfileContactTraces[ProfileTraceCode.UPDATE_BIRTH_DETAILS];

export const birthRoutes: Routes = [
  page(ProfileRoute.UPDATE_BIRTH_DETAILS_LINK, updatePage, {
    ownHeader: true,
    blockingMessages: FeatureCode.EP_OP_DDNA,
    trace,
    log: MobileLogFeatureCode.SC_EP_OP_DDNA,
    data: { isMissingBirthInformation: false },
  }),
  page(ProfileRoute.UPDATE_BIRTH_DETAILS_LOGIN_LINK, updatePage, {
    title: 'component.profile.personal-detail.birth-detail.breadcrumb-login',
    back: false,
    trace,
    data: { isMissingBirthInformation: true },
  }),
  page(
    ProfileRoute.UPDATE_BIRTH_DETAILS_CERTIFICATION_LINK,
    () =>
      import('./pages/update-birth-details-certification-page').then(
        (m) => m.UpdateBirthDetailsCertificationPage,
      ),
    {
      title: 'page.kyc.identity-verification.title',
      back: ProfileRoute.UPDATE_BIRTH_DETAILS_LINK,
      data: { fromCertification: true },
    },
  ),
];
