/*
 * Shapes help requests and their messages for the screens and keeps both in step as messages are
 * sent, deleted and reloaded. The methods hold no state: they take the current lists and return
 * new ones, so the caller has to store the result. `buildChangesOf` yields a partial request
 * which, once given an id, fits `updateRequestList`.
 */
import { pick } from 'es-toolkit/object';
import { StringHelper } from '@core/helpers/string-helper';
import type { HelpMessage, HelpRequest } from '@core/models/help';
import { Alert, AlertFactory } from '@design-system/alerts/alert';

/**
 * A text that the helper cannot turn into a value is kept as it came.
 */
const decode = (base64: string): string => StringHelper.base64ToUtf8(base64) ?? base64;

export class HelpRequestFactory {
  static buildHelpRequest(record: HelpRequest): HelpRequest {
    // Copies only the listed fields; a new field of `HelpRequest` stays out of the result until it
    // is named here.
    return pick(record, [
      'id',
      'lastMessageSender',
      'lastMessageType',
      'creationDate',
      'lastModified',
      'status',
      'summary',
      'hasAttachments',
      'subThemeId',
      'attachmentsAuthorized',
      'isRead',
    ]);
  }

  static buildHelpRequestList(records?: readonly HelpRequest[] | null): HelpRequest[] {
    return (records ?? []).map((record) => HelpRequestFactory.buildHelpRequest(record));
  }

  static updateRequestList(
    list: readonly HelpRequest[],
    request: Partial<HelpRequest> & Pick<HelpRequest, 'id'>,
  ): HelpRequest[] {
    // Replaces the entry in place and keeps the order. A request whose id is not in the list is
    // not added.
    return list.map((entry) => (entry.id === request.id ? { ...entry, ...request } : entry));
  }

  /** What changes in a request when this becomes its last message. */
  static buildChangesOf(message: HelpMessage): Partial<HelpRequest> {
    return {
      lastMessageSender: message.sender,
      lastMessageType: message.type,
      summary: message.text,
      lastModified: message.creationDate,
      status: 'AWAITING_PROCESSING',
      ...(message.type === 'ATTACHMENT' && { hasAttachments: true }),
    };
  }

  /** An upload answers the file's id and name in Base64; a conversation lists them plain. */
  static buildSentMessage(message: HelpMessage, answer: unknown): HelpMessage {
    // An answer that is not a string leaves the message without an id, even if it had one before.
    const { attachment } = message;
    return {
      ...message,
      id: typeof answer === 'string' ? answer : undefined,
      ...(attachment && {
        attachment: { ...attachment, id: decode(attachment.id), filename: decode(attachment.filename) },
      }),
    };
  }

  /** A loaded conversation, with what was sent and without what was deleted since it was asked for. */
  static mergeMessages(
    loaded: readonly HelpMessage[],
    heldWhenAsked: readonly HelpMessage[],
    held: readonly HelpMessage[],
  ): HelpMessage[] {
    // A message without an id never matches by id, so the filters below also compare by reference.
    const isIn = (list: readonly HelpMessage[], { id }: HelpMessage) =>
      id !== undefined && list.some((message) => message.id === id);
    const deleted = heldWhenAsked.filter((message) => !held.includes(message) && !isIn(held, message));
    const sent = held.filter((message) => !heldWhenAsked.includes(message) && !isIn(loaded, message));
    // Asked while holding 1 and 2, now holding 2 and 3, with 1 and 2 loaded: 1 counts as deleted
    // and 3 as sent, which gives 2 and 3. Sent messages go to the end.
    return [...loaded.filter((message) => !isIn(deleted, message)), ...sent];
  }

  static buildMessageAlert(): Alert {
    return AlertFactory.warning(['component.help.messages-page.message-form.field-content.mention']);
  }
}
