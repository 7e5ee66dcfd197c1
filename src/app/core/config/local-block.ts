/*
 * Builds the last layer for a run on this machine, in two steps: the production block is filled
 * with local addresses, then a second object overrides what the production block does not take as
 * a parameter or builds with another path. The result therefore keeps `production: true` and the
 * environment name of production.
 */
import type { EnvironmentBlock } from './app-config';
import { deployment } from './deployment';
import { mergeDeep } from '../helpers/merge-deep';
import { productionBlock } from './production-block';

/** The production app against the local keeper: its services at the page's origin, third parties on the next port. */
export const localBlock = (page: Location): EnvironmentBlock => {
  const own = page.origin;
  // The port is a string, so it is converted before adding: 4300 gives 4301, where plain `+ 1`
  // would give 43001.
  const strangers = `${page.protocol}//${page.hostname}:${Number(page.port) + 1}`;
  // The second argument has to stay second to win: the production block makes the chatbot link end
  // in `/Zolwen_APP`, and the object below turns it into `/chatbot`.
  return mergeDeep(
    productionBlock({
      apiRoot: own,
      identityRoot: own,
      identitySite: own,
      website: own,
      chatbot: strangers,
      pensevia: strangers,
      clientId: deployment.clientId,
    }),
    {
      config: {
        hostname: page.host,
        errorsLogging: 'true',
        trace: { warn: true },
        apis: { dataGouv: { rootUrl: `${strangers}/addresses` } },
        paynexa: {
          urls: {
            api: `${strangers}/paynexa`,
            js: `${strangers}/paynexa/form.js`,
            css: `${strangers}/paynexa/form.css`,
          },
        },
        videos: {
          vidata: `${strangers}/videos/embed/index/`,
          youtube: `${strangers}/videos/`,
          youtubeWithoutCookies: `${strangers}/videos/without-cookies/`,
        },
        links: {
          chatbot: `${strangers}/chatbot`,
          aboutExceptionalMeasure: `${own}/gl/deblocage-exceptionnel`,
          taxSavingSimulator: `${strangers}/tilvaro/simulateur`,
          tilvaro: `${strangers}/tilvaro`,
          quenlow: `${strangers}/quenlow`,
        },
      },
    },
  );
};
