import { formatNumber, getNumberMarks, NumberMarks } from '@core/helpers/format-number';
import type { FieldMask } from './masked-value';
import { readNumber } from './read-number';

const LONGEST = 20;
const AMOUNT = /^\d*(\.\d{0,2})?$/;
const MARK = /^[.,。]$/;
const TYPED = /^(\d*|[.,。'’])$/;
const TOO_PRECISE = /\.\d{3,}$/;
/** "12,500" is twelve and a half here, and much more elsewhere. */
const MAYBE_THOUSANDS = /^[1-9]\d{0,2}[.,]\d{3}$/;

const sharedStart = (a: string, b: string): string => {
  let end = 0;
  while (end < a.length && a[end] === b[end]) end++;
  return a.slice(0, end);
};

/** Writes an amount while it is typed: thousands grouped, two decimals at most, in the marks of one language. */
export class NullableNumberMask implements FieldMask {
  private readonly marks: NumberMarks;
  /** Every key since the field was last rewritten: "1,2" is a decimal number, and "1,234" may turn out to be none. */
  private typed = '';

  constructor(private readonly language: string) {
    this.marks = getNumberMarks(language);
  }

  format(value: number | null | undefined): string {
    this.typed = formatNumber(value, this.language, '1.0-2');
    return this.typed;
  }

  typedValue(text: string): number | null {
    const plain = this.plain(text);
    return plain ? Number(plain) : null;
  }

  /**
   * What the field shows after an edit, given what it showed before and what it holds now. Nothing when that is no
   * amount, or might not be the one that is meant.
   */
  edit(shown: string, edited: string, caret: number, isBackspace = false) {
    const behind = edited.slice(caret);
    const ahead = sharedStart(shown.slice(0, shown.length - behind.length), edited.slice(0, caret));
    const added = edited.slice(ahead.length, caret).normalize('NFKC').trim();
    const isTyped = shown.endsWith(behind) && TYPED.test(added);
    const isAppended = isTyped && added !== '' && ahead === shown;
    if (isAppended) this.typed += added;

    let plain = isTyped ? this.insert(ahead, added, behind) : '?';
    if (!AMOUNT.test(plain)) plain = readNumber(isAppended ? this.typed : edited, this.marks) ?? '?';
    if (isAppended && TOO_PRECISE.test(plain) && !MAYBE_THOUSANDS.test(this.typed)) plain = this.plain(shown);
    const text = this.group(plain);
    if (!AMOUNT.test(plain) || text.length > LONGEST) return undefined;

    if (!isAppended) this.typed = text;
    let position = text.length;
    for (let left = this.plain(behind).length; left > 0; position--)
      if (text[position - 1] !== this.marks.group) left--;
    if (isBackspace && text[position - 1] === this.marks.group) position--;
    return { text, caret: position };
  }

  private insert(ahead: string, added: string, behind: string): string {
    return this.plain(ahead) + (MARK.test(added) ? '.' : added.replace(/\D/, '')) + this.plain(behind);
  }

  /** "1,234.5" as "1234.5" */
  private plain(text: string): string {
    return text.replaceAll(this.marks.group, '').replace(this.marks.decimal, '.');
  }

  private group(plain: string): string {
    const [whole = '', decimals] = plain.split('.');
    if (!plain) return '';
    const grouped = (whole.replace(/^0+(?=\d)/, '') || '0').replace(/\B(?=(\d{3})+$)/g, this.marks.group);
    return decimals === undefined ? grouped : grouped + this.marks.decimal + decimals;
  }
}
