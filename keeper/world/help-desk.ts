import type {
  HelpRequestCreation,
  HelpMessage,
  HelpRequest,
  HelpRequestThemeRecord,
} from '@core/models/help';
import type { HelpRequestStatus } from '@core/models/help-values';
import type { HelpRequestMessage } from '@core/models/demands';
import type { Say } from './cms';
import { addDays, at, type Day } from './day';

const theme = (
  id: string,
  label: string,
  ...subThemes: readonly (readonly [id: string, label: string])[]
): HelpRequestThemeRecord => ({
  id,
  label,
  active: true,
  subThemes: subThemes.map(([subId, subLabel]) => ({ id: subId, label: subLabel, active: true })),
});

export const helpThemes = (say: Say): HelpRequestThemeRecord[] => [
  theme(
    '1',
    say('Mon épargne', 'My savings'),
    ['11', say('Un versement', 'A payment')],
    ['12', say('Un retrait', 'Taking savings out')],
    ['13', say('Un relevé', 'A statement')],
  ),
  theme(
    '2',
    say('Mes données', 'My details'),
    ['21', say('Mon adresse', 'My address')],
    ['22', say('Mon compte bancaire', 'My bank account')],
  ),
  theme('3', say('Mon accès', 'My access'), ['31', say('La connexion', 'Signing in')]),
];

/** The oldest first. */
const LETTERS = [
  {
    subThemeId: '22',
    ago: 120,
    question: 'Bonjour, mon changement de banque est-il pris en compte\u00a0?',
    answer: 'Bonjour, oui, depuis ce matin.',
    status: 'CLOSED',
    isRead: true,
  },
  {
    subThemeId: '11',
    ago: 12,
    question: 'Bonjour, mon versement de mars n’apparaît pas.',
    answer: undefined,
    status: 'UNDER_REVIEW',
    isRead: true,
  },
  {
    subThemeId: '13',
    ago: 6,
    question: 'Bonjour, où trouver mon relevé de l’an dernier\u00a0?',
    answer: 'Bonjour, il vous attend dans vos documents, à la date du 31 décembre.',
    status: 'ANSWERED',
    isRead: false,
  },
] as const;

/** An employee's messages to the keeper, and the replies. */
export class HelpDesk {
  readonly requests: HelpRequest[] = [];
  private readonly messages = new Map<string, HelpMessage[]>();
  private last = 0;

  constructor(
    private readonly today: Day,
    hasWritten: boolean,
  ) {
    if (hasWritten) for (const letter of LETTERS) this.recall(letter);
  }

  private recall({ subThemeId, ago, question, answer, status, isRead }: (typeof LETTERS)[number]): void {
    const request = this.find(this.write({ subThemeId, messages: [{ text: question }] }));
    if (!request) return;
    const creationDate = at(addDays(this.today, -ago), '09:41:00');
    Object.assign(request, { creationDate, lastModified: creationDate });
    for (const message of this.messages.get(request.id) ?? []) message.creationDate = creationDate;
    if (answer) {
      const answered = at(addDays(this.today, 1 - ago), '14:02:00');
      this.add(request, { sender: 'KVO', type: 'TEXT', creationDate: answered, text: answer });
    }
    Object.assign(request, { status, isRead });
  }

  messagesOf(id: string): HelpMessage[] | undefined {
    return this.messages.get(id);
  }

  write({ subThemeId, messages }: HelpRequestCreation): string {
    const now = this.now();
    const id = this.next();
    const request: HelpRequest = {
      id,
      lastMessageSender: 'EMPLOYEE',
      lastMessageType: 'TEXT',
      creationDate: now,
      lastModified: now,
      status: 'AWAITING_PROCESSING',
      hasAttachments: false,
      subThemeId,
      attachmentsAuthorized: true,
      isRead: true,
    };
    this.requests.unshift(request);
    this.messages.set(id, []);
    for (const message of messages) this.answer(id, message);
    return id;
  }

  answer(
    id: string,
    { text, attachmentId }: HelpRequestMessage,
    filename = '',
    size = 0,
  ): string | undefined {
    const request = this.find(id);
    if (!request) return undefined;
    request.status = 'AWAITING_PROCESSING';
    return this.add(request, {
      sender: 'EMPLOYEE',
      creationDate: this.now(),
      ...(attachmentId
        ? { type: 'ATTACHMENT', attachment: { id: attachmentId, filename, size } }
        : { type: 'TEXT', text }),
    });
  }

  change(id: string, change: { status?: HelpRequestStatus; isRead?: boolean }): boolean {
    const request = this.find(id);
    if (request) Object.assign(request, change);
    return !!request;
  }

  /** Takes back a message, or the one that carries a file. */
  remove(matches: (message: HelpMessage) => boolean): void {
    for (const request of this.requests) {
      const kept = (this.messages.get(request.id) ?? []).filter((message) => !matches(message));
      this.messages.set(request.id, kept);
      request.hasAttachments = kept.some(({ attachment }) => attachment);
    }
  }

  private find(id: string): HelpRequest | undefined {
    return this.requests.find((request) => request.id === id);
  }

  private add(request: HelpRequest, message: Omit<HelpMessage, 'id'>): string {
    const id = this.next();
    this.messages.get(request.id)?.push({ id, ...message });
    request.lastMessageSender = message.sender;
    request.lastMessageType = message.type;
    request.lastModified = message.creationDate;
    request.summary = message.text;
    request.hasAttachments ||= !!message.attachment;
    return id;
  }

  private next(): string {
    this.last += 1;
    return String(500 + this.last);
  }

  private now(): string {
    return at(this.today, new Date().toTimeString().slice(0, 8));
  }
}
