/*
 * Builds the layer that replaces development addresses with those of the given hosts. It serves
 * buildEnvironment directly and also localBlock, which passes the page's own addresses, so a value
 * fixed here applies to local runs too unless localBlock overrides it. Only differences from the
 * earlier layers belong here, since unnamed keys keep their earlier value.
 */
import type { EnvironmentBlock } from './app-config';
import { webFrontLinks } from './base-block';
import { DeploymentSettings } from './deployment';
import { CLOSE_URI } from './mobile-block';

/**
 * Just the settings that the block reads, so that localBlock can pass seven values instead of a
 * whole deployment. The roots are joined with paths that begin with a slash and so must not end in
 * one; `chatbot` may, because it is resolved through URL.
 */
type Place = Pick<
  DeploymentSettings,
  'apiRoot' | 'identityRoot' | 'identitySite' | 'website' | 'chatbot' | 'pensevia' | 'clientId'
>;

/** The app as its employees use it, for the hosts of one deployment. */
export const productionBlock = (at: Place): EnvironmentBlock => ({
  production: true,
  config: {
    envName: 'PROD',
    errorsLogging: 'false',
    featureFlipping: { investmentPaymentInitiation: 'false' },
    icons: { baseUrl: '/' },
    auth: {
      clientId: at.clientId,
      redirectUri: `${at.identitySite}/silent-refresh`,
      logoutUri: `${at.identitySite}/auth/logout`,
      closeUri: CLOSE_URI,
      passwordChangeUri: `${at.identitySite}/auth/password/change`,
      secretQuestionChangeUri: `${at.identitySite}/auth/secret-question/change`,
      personalEmailChangeUri: `${at.identitySite}/auth/personal-email/change`,
      personalMobilePhoneChangeUri: `${at.identitySite}/auth/personal-mobile-phone/change`,
      strongAuthenticationUri: `${at.identitySite}/auth/strong-authentication`,
    },
    apis: {
      rootUrl: at.apiRoot,
      auth: { routes: { authorize: { rootUrl: at.identityRoot }, token: { rootUrl: at.identityRoot } } },
    },
    tealium: { profile: 'qrz-kvo-e-ep-app', environment: 'prod' },
    links: {
      ...webFrontLinks(`${at.website}/front`),
      website: at.website,
      sorry: `${at.website}/issorry.json`,
      finishPage: `${at.website}/front/assets/html/finish.html`,
      downloadTaxInfo: `${at.website}/fiscalite`,
      aboutExceptionalMeasure: `${at.website}/deblocage-exceptionnel`,
      chatbot: new URL('/Zolwen_APP', at.chatbot).href,
      pensevia: at.pensevia,
    },
  },
});
