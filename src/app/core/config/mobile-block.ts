import type { EnvironmentBlock } from './app-config';
import { deployment } from './deployment';

/** Ends a flow in the in-app browser: no page is served there. */
export const CLOSE_URI = 'velmora-savings://close';

/** The phone app's overrides of the web front's settings. */
export const mobileBlock = (page: Location): EnvironmentBlock => ({
  config: {
    appleId: deployment.appleId,
    hostname: deployment.hostname,
    fileHosts: deployment.fileHosts,
    auth: {
      logoutUri: page.origin,
      closeUri: CLOSE_URI,
      passwordChangeUri: page.origin,
      secretQuestionChangeUri: page.origin,
      personalEmailChangeUri: page.origin,
      personalMobilePhoneChangeUri: page.origin,
      passwordChangeRedirectUri: 'password-change-close',
      secretQuestionChangeRedirectUri: 'secret-question-change-close',
      personalEmailChangeRedirectUri: 'personal-email-change-close',
      personalMobilePhoneChangeRedirectUri: 'personal-mobile-phone-change-close',
      strongAuthenticationUri: 'http://localhost:4600/strong-authentication',
      biometricSecret: deployment.biometricSecret,
    },
    links: {
      sorry: 'http://localhost:3000/issorry.json',
      finishPage: 'http://localhost:4200/front/assets/html/finish.html',
    },
  },
});
