/*
 * Keeps help requests and their messages in memory and moves each request through its statuses as
 * messages arrive. Opening a request creates it without messages, and writing adds them. Each
 * change to a message list goes through setMessages, which also refreshes the details of the last
 * message on the request. Dates combine the fixed day given at construction with the current time
 * in Paris.
 */
import type { HelpAttachment, HelpMessage, HelpRequest } from '@core/models/help';
import type { MessageSender } from '@core/models/help-values';
import { malformed, notFound } from '../http/failure';
import { at, timeNow, type Day } from './day';

/** A text, or a file. */
export type Content = string | HelpAttachment;

const isOpen = ({ status }: HelpRequest): boolean => status !== 'CLOSED';

/** An employee's messages to the keeper, and the replies. */
export class HelpDesk {
  /** The newest first. */
  readonly requests: HelpRequest[] = [];
  /**
   * Keyed by the request object, not by its id: a copy of a request would find no messages.
   */
  private readonly messages = new Map<HelpRequest, HelpMessage[]>();
  /**
   * One counter numbers requests and messages together, so no two share an id: the first request
   * is "501" and its first message "502".
   */
  private last = 0;

  constructor(private readonly today: Day) {}

  find(id: string): HelpRequest {
    const request = this.requests.find((one) => one.id === id);
    if (!request) throw notFound(`there is no request "${id}"`);
    return request;
  }

  messagesOf(request: HelpRequest): HelpMessage[] {
    return this.messages.get(request) ?? [];
  }

  /**
   * Goes to the front whatever its creationDate, so requests with past dates must be opened oldest
   * first.
   */
  open(subThemeId: string, creationDate = this.now()): HelpRequest {
    const request: HelpRequest = {
      id: this.next(),
      lastMessageSender: 'EMPLOYEE',
      lastMessageType: 'TEXT',
      creationDate,
      lastModified: creationDate,
      status: 'AWAITING_PROCESSING',
      hasAttachments: false,
      subThemeId,
      attachmentsAuthorized: true,
      isRead: true,
    };
    this.requests.unshift(request);
    return request;
  }

  /** Gives the id of the message. */
  write(request: HelpRequest, sender: MessageSender, content: Content, creationDate = this.now()): string {
    const isText = typeof content === 'string';
    // These limits bind the employee alone. They are checked before an id is used or anything
    // changes, so a rejected message leaves no trace.
    if (sender === 'EMPLOYEE') {
      if (request.status === 'CLOSED' || request.status === 'UNDER_REVIEW')
        throw malformed(`a request that is ${request.status} takes no message`);
      if (!isText && !request.attachmentsAuthorized) throw malformed('this request takes no files');
    }
    const id = this.next();
    const body = isText
      ? ({ type: 'TEXT', text: content } as const)
      : ({ type: 'ATTACHMENT', attachment: content } as const);
    this.setMessages(request, [...this.messagesOf(request), { id, sender, creationDate, ...body }]);
    // A reply makes the request unread; any other sender puts it back in the queue.
    if (sender === 'KVO') Object.assign(request, { status: 'ANSWERED', isRead: false });
    else request.status = 'AWAITING_PROCESSING';
    return id;
  }

  /** Takes back a message, or the one that carries a file. */
  remove(matches: (message: HelpMessage) => boolean): void {
    for (const request of this.requests) {
      const kept = this.messagesOf(request).filter((message) => !matches(message));
      this.setMessages(request, kept);
    }
  }

  /** What the keeper's staff do, they do to the newest open request. */
  answerNewest(): void {
    // Closed requests are skipped, and with none open nothing happens.
    const request = this.requests.find(isOpen);
    const text = 'Bonjour,\nNous avons bien reçu votre message et mis votre dossier à jour.';
    if (request) this.write(request, 'KVO', text);
  }

  markNewest(status: 'UNDER_REVIEW' | 'CLOSED'): void {
    const request = this.requests.find(isOpen);
    if (request) this.mark(request, status);
  }

  mark(request: HelpRequest, status: 'UNDER_REVIEW' | 'CLOSED'): void {
    Object.assign(request, { status, lastModified: this.now() });
  }

  private setMessages(request: HelpRequest, messages: HelpMessage[]): void {
    this.messages.set(request, messages);
    request.hasAttachments = messages.some(({ attachment }) => attachment);
    const last = messages.at(-1);
    // A closed request keeps the lastModified that mark gave it. Without any message left, the
    // earlier details stay.
    if (!last || request.status === 'CLOSED') return;
    // An attachment from write has no text, so the summary becomes undefined instead of repeating
    // an older message.
    const {
      sender: lastMessageSender,
      type: lastMessageType,
      creationDate: lastModified,
      text: summary,
    } = last;
    Object.assign(request, { lastMessageSender, lastMessageType, lastModified, summary });
  }

  private next(): string {
    return String(500 + ++this.last);
  }

  private now(): string {
    return at(this.today, timeNow());
  }
}
