import type { Api, Call } from '../http/api';
import { malformed } from '../http/failure';
import { dataProtection, legalNotices, news, securityRules, terms } from '../world/cms';

const checkChannel = (call: Call): void => {
  if (!['MOBILE', 'WEB'].includes(call.required('application'))) {
    throw malformed('"application" must be MOBILE or WEB');
  }
};

/** What the keeper's editors write: messages, news, legal texts. */
export const addContributionRoutes = (api: Api): void => {
  api.get('contribution.appConfig', (call) => {
    if (!['iOS', 'Android'].includes(call.required('os'))) throw malformed('"os" must be iOS or Android');
    call.required('version');
    return call.world.settings.update;
  });
  api.get('contribution.currentMessages', ({ world }) => ({ items: world.settings.signInMessages }));
  api.get('contribution.news', (call) => {
    call.required('featureCode');
    return { items: news(call.say, call.world.today) };
  });
  api.get('contribution.messages', (call) => {
    const asked = call.listed('featureCode');
    const messages = call.employee.messages.map((message) => message(call.say));
    return {
      items: asked.length
        ? messages.filter(({ features }) => features?.some((code) => asked.includes(code)))
        : messages,
    };
  });

  api.get('contribution.legalNotices', (call) => {
    checkChannel(call);
    return { items: legalNotices(call.say) };
  });
  for (const route of ['contribution.TOS', 'contribution.TOSPublic'] as const) {
    api.get(route, (call) => {
      checkChannel(call);
      return { items: terms(call.say) };
    });
  }
  api.get('contribution.securityRules', ({ say }) => securityRules(say));
  api.get('contribution.generalDataProtectionRegulation', ({ say }) => ({ items: dataProtection(say) }));
};
