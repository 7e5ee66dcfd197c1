export const CHATBOT_IFRAME_LINK_EVENT = 'chatbot-iframe-link-event';

export const ChatbotLinkType = { EVENT: 'event', URL: 'url' } as const;
export const ChatbotEventValue = { CONTACT: 'contact', RECLAMATION: 'reclamation' } as const;

/** What the chatbot's page posts when one of its links is followed. Nothing guarantees its fields. */
export interface ChatbotMessage {
  type?: unknown;
  value?: unknown;
}

declare module '@core/events/app-events' {
  interface AppEvents {
    [CHATBOT_IFRAME_LINK_EVENT]: ChatbotMessage;
  }
}
