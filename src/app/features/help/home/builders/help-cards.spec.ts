/*
 * Checks which help cards are displayed for a language, a list of missing rights and a situation,
 * and how the messages card changes with the requests. The cases share one helper, whose defaults
 * are an employee with no requests, one postal address and a phone number.
 */
import { HELP_LINKS } from '../models/help-links';
import { buildHelpCards, HelpSituation } from './help-cards';

const READ = [{ isRead: true }];
const build = (language: string, lacking: string[], more: Partial<HelpSituation> = {}) =>
  buildHelpCards(HELP_LINKS, {
    isFrench: language === 'fr',
    // Rights are granted unless listed as lacking, so a case names only what it takes away.
    isAuthorized: (right) => !lacking.includes(right),
    requests: [],
    contacts: [{ postalAddress: 'Lyon' }],
    callCenterPhone: '0969',
    ...more,
  });

// The names come out in the key order of the record that buildHelpCards returns, so moving a card
// there changes these strings. The first two cases differ by a single read request, which is
// enough to bring in the messages card in French.
it.each<[string, string[], Partial<HelpSituation>, string]>([
  ['fr', [], {}, 'chatbot doc phone address'],
  ['fr', [], { requests: READ }, 'chatbot messages doc phone address'],
  ['en', [], {}, 'faq messages doc phone address'],
  ['en', ['EP_CO_MAIL_ETR', 'EP_CO_FAQ'], {}, 'doc phone address'],
  ['fr', ['EP_CO_CHATBOT', 'EP_CO_MAIL', 'EP_GP_DOC'], { requests: READ }, 'faq phone address'],
  ['fr', ['EP_CO_CO'], {}, 'chatbot doc'],
  ['fr', [], { callCenterPhone: '', contacts: [{ phoneNumber: '1' }, {}] }, 'chatbot doc'],
])('in %s without %j and with %j shows: %s', (language, lacking, more, shown) => {
  const cards = Object.entries(build(language, lacking, more)).filter(([, card]) => card.isDisplayed);
  expect(cards.map(([name]) => name).join(' ')).toBe(shown);
});

// One read and two unread requests give the badge "2"; with none at all the badge is null and the
// link goes to the form.
it('leads to the form until there is a request, and counts the unread ones', () => {
  expect(build('en', []).messages).toMatchObject({ link: 'help/messages/new', badge: null });
  const requests = [...READ, { isRead: false }, { isRead: false }];
  expect(build('en', [], { requests }).messages).toMatchObject({
    link: 'help/messages',
    badge: { value: '2' },
  });
});
