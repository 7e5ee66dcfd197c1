/*
 * Describes what the chatbot card can offer: questions with the key they open, and a titled
 * section of links.
 */
import type { Trace } from '@core/analytics/trace';

/** Labels and titles are translation keys. */
export interface ChatbotQuestion {
  label: string;
  chatbotKey: string | null;
  isDisplay: boolean;
  trace?: Trace;
}

export interface ChatbotAdditionalSection {
  title: string;
  isDisplay: boolean;
  items: readonly { label: string; link?: string; trace?: Trace; onClick?: () => void }[];
}
