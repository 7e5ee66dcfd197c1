/*
 * Gives the shapes of help requests, their messages and the themes to choose from. A request tells
 * only about its last message and has no list of them, whereas a creation carries its messages
 * along.
 */
import type { HelpRequestMessage } from './demands';
import type { HelpRequestStatus, MessageContentType, MessageSender } from './help-values';

export interface HelpRequest {
  id: string;
  lastMessageSender: MessageSender;
  lastMessageType: MessageContentType;
  creationDate: string;
  lastModified: string;
  status: HelpRequestStatus;
  /** Text of the last message. */
  summary?: string;
  hasAttachments: boolean;
  subThemeId: string;
  attachmentsAuthorized: boolean;
  isRead: boolean;
}

export interface HelpRequestCreation {
  subThemeId: string;
  messages: HelpRequestMessage[];
}

export interface HelpRequestThemeRecord {
  id: string;
  label: string;
  active: boolean;
  /**
   * Each sub-theme has its own `active`, apart from that of its theme, so both count when offering
   * a choice.
   */
  subThemes: { id: string; label: string; active: boolean }[];
}

export interface HelpMessage {
  id?: string;
  sender: MessageSender;
  type: MessageContentType;
  creationDate: string;
  text?: string;
  /**
   * Not tied to `type` by the compiler: test the field itself before use.
   */
  attachment?: HelpAttachment;
}

export interface HelpAttachment {
  id: string;
  filename: string;
  /** In bytes. */
  size?: number;
}

/** A file that the keeper has received. */
export interface StoredFile {
  id: string;
  name?: string;
  size?: number;
}
