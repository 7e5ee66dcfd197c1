/*
 * Paths of the help pages, relative and, with `_LINK`, complete: `HELP_FAQ_LINK` is `help/faq`.
 * The chatbot stands outside the helper, since its complete path has the key
 * `HELP_CHATBOT_BASE_LINK` instead of `HELP_CHATBOT_LINK`.
 */
import { fullPaths } from './full-paths';

export const HelpRoute = {
  HELP: 'help',
  ...fullPaths('help', '_LINK', {
    HELP_FAQ: 'faq',
    HELP_FAQ_QUESTIONS: 'faq/questions',
    HELP_FAQ_RESPONSE: 'faq/response',
    HELP_MESSAGES: 'messages',
    HELP_MESSAGES_DETAIL: 'messages/detail',
    HELP_MESSAGES_NEW: 'messages/new',
    HELP_MESSAGES_SUCCESS: 'messages/success',
    HELP_DOCUMENTATION: 'documentation',
    HELP_PHONE: 'phone',
    HELP_ADDRESS: 'address',
  }),
  HELP_CHATBOT: 'chatbot',
  HELP_CHATBOT_BASE_LINK: 'help/chatbot',
} as const;
