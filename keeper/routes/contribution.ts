/*
 * Answers with the editorial content of the app: update settings, sign-in messages, news, in-app
 * messages, legal texts, help pages and early release reasons. Texts are built per request with
 * say, which takes the French and the English wording, and links are built on the origin of the
 * request. What an employee sees depends on flags of the employee and on the switches of the
 * world. These routes read the shared state and change none of it themselves.
 */
import type { Api, Call } from '../http/api';
import { pdf } from '../documents/pdf';
import { malformed, notFound } from '../http/failure';
import { originOf } from '../identity/page';
import { reasons } from '../world/early-release';
import { charity, contacts, documentations, faq } from '../world/guides';
import { readAt } from './file';
import { dataProtection, legalNotices, news, securityRules, terms } from '../world/cms';
import { letEverybodyIn } from '../world/switches';
import { blockingMessagesOf } from './blocked-features';

/**
 * Returns nothing and refuses by throwing, so a route has to call it before it builds its answer.
 * The comparison is exact: "web" is refused where "WEB" passes.
 */
const checkChannel = (call: Call): void => {
  if (!['MOBILE', 'WEB'].includes(call.required('application'))) {
    throw malformed('"application" must be MOBILE or WEB');
  }
};

/** The CMS: messages, news, legal texts. */
export const addContributionRoutes = (api: Api): void => {
  api.get('contribution.appConfig', (call) => {
    if (!['iOS', 'Android'].includes(call.required('os'))) throw malformed('"os" must be iOS or Android');
    // The version has to be present, yet the answer does not depend on it.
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
    // Messages are stored as functions of say, which is how one stored message can be read in
    // either language. Stored BLOCKING messages are dropped while everybody is let in. Those from
    // blockingMessagesOf are appended after that filter, so the filter does not touch them.
    const messages = call.employee.messages
      .map((message) => message(call.say))
      .filter(({ type }) => type !== 'BLOCKING' || !letEverybodyIn(call.world))
      .concat(blockingMessagesOf(call));
    // Without a featureCode the full list is returned. Otherwise one shared feature is enough: a
    // message for A and B is kept when B and C are asked for, and a message without features is
    // left out.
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
  // The signed-in and the public route give the same terms; "as const" keeps the names as literal
  // types, which api.get can then check as route names.
  for (const route of ['contribution.TOS', 'contribution.TOSPublic'] as const) {
    api.get(route, (call) => {
      checkChannel(call);
      return { items: terms(call.say) };
    });
  }
  api.get('contribution.securityRules', ({ say }) => securityRules(say));
  api.get('contribution.generalDataProtectionRegulation', ({ say }) => ({ items: dataProtection(say) }));

  // Without help texts the themes themselves stay and just their items are emptied, whereas the
  // contacts below become an empty list.
  api.get('contribution.faq', ({ say, employee }) => ({
    items: faq(say).map((theme) => (employee.hasHelpTexts ? theme : { ...theme, items: [] })),
  }));
  api.get('contribution.documentations', ({ say, employee, context }) => ({
    items: documentations(say, originOf(context), employee.documentedBy),
  }));
  api.get('contribution.contacts', ({ say, employee }) => ({
    items: employee.hasHelpTexts ? contacts(say) : [],
  }));
  api.get('contribution.charity', (call) => {
    const found = charity(call.param('charityId'), call.say);
    if (!found) throw notFound('there is no such charity');
    return found;
  });
  api.get('contribution.earlyReleases', ({ say, context }) => ({
    items: [
      {
        introduction: say(
          '<p>La loi permet de sortir votre épargne avant la date prévue dans ces cas.</p>',
          '<p>The law lets you take your savings out early in these cases.</p>',
        ),
        applicableProducts: [
          { code: 'PEE', displayableCode: 'PEE' },
          { code: 'PER', displayableCode: 'PER' },
        ],
        reasons: reasons(say, originOf(context)),
      },
    ],
  }));
  // Searches the same list that the early releases above contain, so a code taken from there is
  // found here.
  api.get('contribution.earlyReleaseCurrentReason/:reasonCode', (call) => {
    const reason = reasons(call.say, originOf(call.context)).find(
      ({ code }) => code === call.param('reasonCode'),
    );
    if (!reason) throw notFound('there is no such reason');
    return reason;
  });

  api.get('saverguide.saverGuides', (call) =>
    call.context.req.header('accept') === 'application/pdf'
      ? readAt(call, () =>
          pdf(
            call.say('Guide épargnant.pdf', 'Saver guide.pdf'),
            call.say('Le guide de l’épargnant', 'The saver’s guide'),
            [call.say('Votre épargne salariale, pas à pas.', 'Your employee savings, step by step.')],
          ),
        )
      : { items: call.employee.saverGuides.map((format) => ({ format, currentPublicationId: '2026-1' })) },
  );
};
