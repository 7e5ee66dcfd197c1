/*
 * Gathers the links of the help cards and of the complaint, built on the route constants so that
 * they follow any change there.
 */
import { HelpRoute } from '@core/navigation/routes/help-route';

/**
 * The endings "start" and "reclamation" fill the :event parameter of the chatbot route.
 */
export const HELP_LINKS = {
  chatbotStart: `${HelpRoute.HELP_CHATBOT_BASE_LINK}/start`,
  chatbotReclamation: `${HelpRoute.HELP_CHATBOT_BASE_LINK}/reclamation`,
  faq: HelpRoute.HELP_FAQ_LINK,
  messages: HelpRoute.HELP_MESSAGES_LINK,
  newMessage: HelpRoute.HELP_MESSAGES_NEW_LINK,
  doc: HelpRoute.HELP_DOCUMENTATION_LINK,
  phone: HelpRoute.HELP_PHONE_LINK,
  address: HelpRoute.HELP_ADDRESS_LINK,
};
export type HelpLinks = typeof HELP_LINKS;
