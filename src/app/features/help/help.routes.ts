/*
 * Declares the routes of the help section as a list of lazily imported pages, each with options
 * such as a title, a back target, a trace, a log code or guards. Pages that show something chosen
 * earlier are guarded by a check on the help facade, and the page shown after a message is sent
 * has a guard of another kind. The phone page and the success page each serve two entries, so
 * their loaders are named constants.
 */
import { inject } from '@angular/core';
import type { Routes } from '@angular/router';
import { MenuMobileTraces } from '@core/analytics/catalogue/menu-traces';
import { MenuId } from '@core/navigation/menu-id';
import { header, page, withEnding } from '@core/navigation/page-route';
import { requirePrepared, requireSent } from '@core/navigation/require-prepared';
import { HelpRoute } from '@core/navigation/routes/help-route';
import { OperationHistoryRoute } from '@core/navigation/routes/operation-history-route';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { HelpFacade } from './data/help-facade';

/** A page about something chosen gives its place to the page where it is chosen. */
const requireChoice = (choiceOf: (facade: HelpFacade) => unknown, otherwise: string) =>
  requirePrepared(otherwise, () => choiceOf(inject(HelpFacade)));

/**
 * The import sits inside the function, so the page's code is loaded when the loader is called and
 * not when this list is read.
 */
const newMessagePage = () =>
  import('./messaging/pages/help-messages-form-page').then((m) => m.HelpMessagesFormPage);
/**
 * Used twice: as the ending passed to withEnding next to the form, and as a route of its own
 * behind requireSent.
 */
const successPage = () =>
  import('./messaging/pages/help-message-success-page').then((m) => m.HelpMessageSuccessPage);
/**
 * Serves both the help section and the contact entry of the operation history. The two entries
 * differ in title and log code, and only the second sets a menuId.
 */
const phonePage = () => import('./reading/pages/help-phone-page').then((m) => m.HelpPhonePage);

/**
 * The :event part of the chatbot route takes the last segment of the links in HELP_LINKS, so
 * "start" and "reclamation" both land on the same page. The FAQ questions and response pages fall
 * back to the FAQ page, and the message detail falls back to the message list. The guards call
 * inject inside their callback, which therefore has to run in an injection context. The satisfies
 * check verifies the entries against Routes without changing the inferred type.
 */
export default [
  page(HelpRoute.HELP, () => import('./home/pages/help-home-page').then((m) => m.HelpHomePage), {
    title: 'component.help.help-breadcrumb',
    back: SavingRoute.ROOT,
    blockingMessages: 'EP_CO',
    trace: MenuMobileTraces.MENU_HELP,
  }),
  page(
    `${HelpRoute.HELP_CHATBOT_BASE_LINK}/:event`,
    () => import('./chatbot/pages/help-chatbot-page').then((m) => m.HelpChatbotPage),
    { title: 'component.help.help-chatbot-breadcrumb', log: 'MENU_AIDE_FAQ' },
  ),
  page(HelpRoute.HELP_FAQ_LINK, () => import('./reading/pages/help-faq-page').then((m) => m.HelpFaqPage), {
    title: 'component.help.help-faq-breadcrumb',
    log: 'MENU_AIDE_FAQ',
  }),
  page(
    HelpRoute.HELP_FAQ_QUESTIONS_LINK,
    () => import('./reading/pages/help-faq-questions-page').then((m) => m.HelpFaqQuestionsPage),
    { ownHeader: true, guards: [requireChoice((help) => help.getSelectedFaq(), HelpRoute.HELP_FAQ_LINK)] },
  ),
  page(
    HelpRoute.HELP_FAQ_RESPONSE_LINK,
    () => import('./reading/pages/help-faq-response-page').then((m) => m.HelpFaqResponsePage),
    {
      guards: [requireChoice((help) => help.getSelectedQuestion(), HelpRoute.HELP_FAQ_LINK)],
      data: { breadcrumb: header({ title: '' }) },
    },
  ),
  page(
    HelpRoute.HELP_DOCUMENTATION_LINK,
    () => import('./reading/pages/documentation-page').then((m) => m.DocumentationPage),
    { title: 'component.help.help-documents-title', log: 'MENU_AIDE_DOC' },
  ),
  page(HelpRoute.HELP_PHONE_LINK, phonePage, {
    title: 'component.help.phone-page.phone',
    back: HelpRoute.HELP,
    trace: MenuMobileTraces.MENU_HELP_PHONE,
    log: 'MENU_AIDE_CONTACT_TEL',
  }),
  page(
    HelpRoute.HELP_ADDRESS_LINK,
    () => import('./reading/pages/help-address-page').then((m) => m.HelpAddressPage),
    {
      title: 'component.help.welcome-page.contacts.address-action',
      back: HelpRoute.HELP,
      trace: MenuMobileTraces.MENU_HELP_ADDRESS,
      log: 'MENU_AIDE_CONTACT_ADR',
    },
  ),
  page(
    HelpRoute.HELP_MESSAGES_LINK,
    () => import('./messaging/pages/help-messages-page').then((m) => m.HelpMessagesPage),
    { title: 'component.help.messages-page.title', back: HelpRoute.HELP, log: 'MENU_AIDE_MESSAGES' },
  ),
  page(
    HelpRoute.HELP_MESSAGES_DETAIL_LINK,
    () => import('./messaging/pages/help-messages-detail-page').then((m) => m.HelpMessagesDetailPage),
    {
      guards: [requireChoice((help) => help.getCurrentRequest(), HelpRoute.HELP_MESSAGES_LINK)],
      log: 'MENU_AIDE_MESSAGES',
      data: { breadcrumb: header({ title: '', back: HelpRoute.HELP_MESSAGES_LINK }) },
    },
  ),
  page(HelpRoute.HELP_MESSAGES_NEW_LINK, withEnding(newMessagePage, successPage), {
    title: 'component.help.messages-form-page.title',
    log: 'MENU_AIDE_MESSAGES',
  }),
  page(HelpRoute.HELP_MESSAGES_SUCCESS_LINK, successPage, {
    guards: [requireSent(HelpRoute.HELP_MESSAGES_LINK)],
    log: 'MENU_AIDE_MESSAGES_SUCCESS',
  }),
  page(OperationHistoryRoute.OPERATION_HISTORY_CONTACT, phonePage, {
    title: 'component.help.welcome-page.contacts.phone-title',
    menuId: MenuId.OPERATIONS,
    log: 'HISTO_CONTACT',
  }),
] satisfies Routes;
