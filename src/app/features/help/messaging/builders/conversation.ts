/*
 * Prepares what a help conversation displays: its lines, the label of the request's theme, the
 * check of a picked file and the employee's own new messages. The two message builders share one
 * source for sender and date; the other functions work independently of each other.
 */
import { DateHelper } from '@core/helpers/date-helper';
import { escapeHtml } from '@core/helpers/escape-html';
import { FileHelper } from '@core/helpers/file-helper';
import type { HelpMessage, HelpRequest, StoredFile } from '@core/models/help';
import type { HelpRequestTheme } from '../../models/help';

export interface ConversationLine {
  message: HelpMessage;
  /** Above the first of a run of the keeper's messages. */
  showSender: boolean;
  /** Below the last of a run of one sender's messages. */
  showDate: boolean;
}

/**
 * Compares each message with its neighbours, so the list must already be in display order. Past
 * either end the sender is undefined, which differs from any real one: a KVO message in first
 * place shows its sender, and the last message always shows its date.
 */
export const buildLines = (messages: readonly HelpMessage[]): ConversationLine[] =>
  messages.map((message, index) => ({
    message,
    showSender: message.sender === 'KVO' && messages[index - 1]?.sender !== 'KVO',
    showDate: message.sender !== messages[index + 1]?.sender,
  }));

/** HTML that names the theme and the sub-theme of a request. */
export function buildContextLabel(
  { subThemeId }: Pick<HelpRequest, 'subThemeId'>,
  themes: readonly HelpRequestTheme[],
  isMobile: boolean,
): string | undefined {
  const isOfRequest = ({ id }: { id: string }) => id === subThemeId;
  // A request carries only the id of its sub-theme, so the theme is the first one that contains
  // it.
  const theme = themes.find(({ subThemes }) => subThemes.some(isOfRequest));
  const subTheme = theme?.subThemes.find(isOfRequest);
  // An empty label counts as missing, as does an id that no theme contains.
  if (!theme?.label || !subTheme?.label) return undefined;
  // The labels are escaped before the line breaks are added, because the result is HTML; escaping
  // afterwards would turn the breaks into visible text.
  const { main, sub } = escapeHtml({ main: theme.label, sub: subTheme.label });
  const labels = main === sub ? [main] : [main, sub];
  return isMobile ? `<br />${labels.join('<br />')}` : labels.join(' > ');
}

/** The first rule that a picked file breaks. */
export function findFileFault(file: File, extensions: readonly string[]): 'extension' | 'size' | undefined {
  if (!FileHelper.fileHasValidExtension(file, extensions)) return 'extension';
  return FileHelper.fileHasValidSize(file) ? undefined : 'size';
}

/**
 * A function and not a constant, so each message gets the date of its own creation. The const
 * assertion keeps the sender a literal type, as HelpMessage expects.
 */
const ownMessage = () => ({ sender: 'EMPLOYEE', creationDate: DateHelper.createDate().format() }) as const;

export const textMessage = (text: string): HelpMessage => ({ ...ownMessage(), type: 'TEXT', text });

/**
 * A stored file without a name gives an empty filename instead of undefined.
 */
export const attachmentMessage = ({ id, name = '', size }: StoredFile): HelpMessage => ({
  ...ownMessage(),
  type: 'ATTACHMENT',
  attachment: { id, filename: name, size },
});
