/*
 * Decides which of the six help cards an employee sees, and what each one says, links to and
 * traces. The rights, language and requests are first reduced to a few flags, which then fill a
 * record with a fixed set of keys. A card that does not apply is still built, with isDisplayed set
 * to false, so a caller can read any key without checking that it exists.
 */
import { HelpTraceBuilder, HelpTraceCode } from '@core/analytics/catalogue/help-traces';
import type { Contact } from '@core/models/cms';
import type { FeatureCode } from '@core/models/feature-code';
import type { HelpRequest } from '@core/models/help';
import type { HelpLinks } from '../models/help-links';
import { HelpCardType, HelpMenuCard } from '../models/help-menu-card';

const CARD_CLASS = 'tq5-help-menu-card-';
const TEXTS = 'component.help.welcome-page';

/**
 * What the cards depend on besides the links. Requests need only their read flag here, and a
 * missing or empty phone number hides the phone card.
 */
export interface HelpSituation {
  isFrench: boolean;
  isAuthorized: (right: FeatureCode) => boolean;
  requests: readonly Pick<HelpRequest, 'isRead'>[];
  contacts: readonly Contact[];
  callCenterPhone?: string;
}

export type HelpCards = Record<'chatbot' | 'faq' | 'messages' | 'doc' | 'phone' | 'address', HelpMenuCard>;

/** The chatbot only speaks French; in French it is also the only way to a first request. */
export function buildHelpCards(links: HelpLinks, situation: HelpSituation): HelpCards {
  const { isFrench, isAuthorized, requests, contacts, callCenterPhone } = situation;
  // This flag also settles the FAQ card, which is displayed only when the chatbot is not. A French
  // speaker without EP_CO_CHATBOT therefore gets the FAQ, if EP_CO_FAQ is granted.
  const hasChatbot = isFrench && isAuthorized('EP_CO_CHATBOT');
  const hasRequests = requests.length > 0;
  // EP_CO_MAIL is needed in every case, and then either an existing request or, outside French,
  // EP_CO_MAIL_ETR. With all rights and no request, French gives false and English gives true; one
  // request makes it true in French too.
  const hasMessages =
    isAuthorized('EP_CO_MAIL') && (hasRequests || (!isFrench && isAuthorized('EP_CO_MAIL_ETR')));
  const hasContacts = isAuthorized('EP_CO_CO');
  // Counts requests, not messages: flags of true, false, false give 2. Zero leaves the badge null
  // and the card without its elevated class.
  const unread = requests.filter(({ isRead }) => !isRead).length;

  // The fields common to all cards. Each card spreads them first, so what it sets afterwards wins,
  // as when the doc card replaces COLUMN with ROW.
  const card = (name: string, code: HelpTraceCode) => ({
    menuClass: CARD_CLASS + name,
    type: HelpCardType.COLUMN,
    tagTealium: HelpTraceBuilder.createHelpContextualTrace(code, isFrench),
  });
  // The name is part of the text keys, so "faq" gives component.help.welcome-page.faq.title, and a
  // new name needs texts under its own key. The chatbot replaces the suffix and the messages card
  // the action label, both after the spread.
  const mainCard = (name: string, code: HelpTraceCode) => ({
    ...card(name, code),
    iconAlignTop: true,
    label: `${TEXTS}.${name}.title`,
    suffix: `${TEXTS}.${name}.content`,
    actionLabel: `${TEXTS}.${name}.action`,
    actionRaised: true,
    actionIcon: 'tq5:link',
  });
  // When the messages card is not displayed, the chatbot or FAQ card takes the large type instead
  // of the column one.
  const questionType = hasMessages ? HelpCardType.COLUMN : HelpCardType.LARGE_ICON;

  // The phone and address cards need EP_CO_CO and something to show: a phone number, or at least
  // one contact with a postal address. In the messages card, spreading false when nothing is
  // unread adds no field, so the class from the shared fields stays.
  return {
    chatbot: {
      ...mainCard('chatbot', 'HELP_CONTACT_ACTION_ASK'),
      isDisplayed: hasChatbot,
      type: questionType,
      link: links.chatbotStart,
      svgIcon: 'tq5:chatbot',
      hugeSvgIcon: 'tq5:deskChatbot',
      suffix: `${TEXTS}.chatbot.subtitle`,
      largeContent: `${TEXTS}.chatbot.content`,
    },
    faq: {
      ...mainCard('faq', 'HELP_CONTACT_ACTION_FAQ'),
      isDisplayed: !hasChatbot && isAuthorized('EP_CO_FAQ'),
      type: questionType,
      link: links.faq,
      svgIcon: 'tq5:faq',
      hugeSvgIcon: 'tq5:deskFaq',
    },
    messages: {
      ...mainCard('messages', 'HELP_CONTACT_ACTION_ACCESS_REQUESTS'),
      isDisplayed: hasMessages,
      link: hasRequests ? links.messages : links.newMessage,
      actionLabel: `${TEXTS}.messages.${hasRequests ? 'action' : 'action-no-message'}`,
      svgIcon: 'tq5:messages',
      hugeSvgIcon: 'tq5:deskMessages',
      badge: unread ? { value: String(unread), color: 'primary' } : null,
      ...(unread > 0 && { menuClass: `${CARD_CLASS}messages ${CARD_CLASS}elevated` }),
    },
    doc: {
      ...card('doc', 'HELP_CONTACT_ACTION_DOC'),
      isDisplayed: isAuthorized('EP_GP_DOC'),
      type: HelpCardType.ROW,
      link: links.doc,
      svgIcon: 'tq5:documents',
      hugeSvgIcon: 'tq5:deskDocuments',
      hugeLabel: `${TEXTS}.doc.title`,
      hugeSuffix: `${TEXTS}.doc.content`,
      actionLabel: `${TEXTS}.doc.action`,
      actionIcon: 'exit_to_app',
    },
    phone: {
      ...card('phone', 'HELP_CONTACT_ACTION_CALL_HELPER'),
      isDisplayed: hasContacts && !!callCenterPhone,
      link: links.phone,
      svgIcon: 'tq5:phoneIcon',
      hugeSvgIcon: 'tq5:deskTelephone',
      hugeLabel: `${TEXTS}.contacts.phone.title`,
      hugeSuffix: `${TEXTS}.contacts.phone.subtitle`,
      actionLabel: `${TEXTS}.contacts.phone.action`,
    },
    address: {
      ...card('address', 'HELP_CONTACT_ACTION_SEND_LETTER'),
      isDisplayed: hasContacts && contacts.some(({ postalAddress }) => postalAddress),
      link: links.address,
      svgIcon: 'tq5:address',
      hugeSvgIcon: 'tq5:deskAddress',
      hugeLabel: `${TEXTS}.contacts.address-title`,
      actionLabel: `${TEXTS}.contacts.address-action`,
    },
  };
}
