import { formatNumber, getNumberMarks, NumberMarks } from '@core/helpers/format-number';
import type { FieldMask, TextEdit } from './masked-value';
import { readNumber } from './read-number';

const LONGEST = 20;
const AMOUNT = /^\d+(\.\d{0,2})?$/;
/** Anything more, such as "12 €", stays until the field is left: Backspace must find what was typed. */
const BARE = /^[\d.,。\s]*[\d.,。]$/;
const LONE_MARK = /^\s*[.,。]\s*$/;

/**
 * Writes an amount while it is typed: thousands grouped, in the marks of one language. No key is ever dropped, since
 * the next digits would join on ("12€50" as 1250). The keys are read as one text, exactly as if it had been pasted,
 * and a text that is no amount stays in the field as it was written.
 */
export class NullableNumberMask implements FieldMask {
  private readonly marks: NumberMarks;
  /** The last edit: what was written on each side of the caret, and where the field shows that caret. */
  private last?: { ahead: string; behind: string; text: string; caret: number };

  constructor(private readonly language: string) {
    this.marks = getNumberMarks(language);
  }

  format(value: number | null | undefined): string {
    this.last = undefined;
    return formatNumber(value, this.language, '1.0-2');
  }

  typedValue(text: string): number | null | undefined {
    if (!text.trim()) return null;
    const amount = this.read(text);
    return amount === undefined ? undefined : Number(amount);
  }

  /** "1 2" on the way to "1 250". */
  isUnfinished(text: string): boolean {
    return ['0', '00', '000'].some((digits) => this.read(text + digits) !== undefined);
  }

  edit(edit: TextEdit): { text: string; caret: number } {
    const kept = this.writtenAround(edit);
    const [ahead, behind] = [kept.ahead + edit.added, kept.behind];
    const amount = BARE.test(ahead + behind) ? this.read(ahead + behind) : undefined;
    const text = amount === undefined ? ahead + behind : this.group(amount);
    const caret = amount === undefined ? ahead.length : this.caretIn(text, behind, edit.isBackspace);
    this.last = { ahead, behind, text, caret };
    return { text, caret };
  }

  /** The text around an edit as the person has written it, without the group marks that the field has put in. */
  private writtenAround({ shown, ahead, behind }: TextEdit): { ahead: string; behind: string } {
    const { last } = this;
    if (last?.text === ahead + behind && last.caret === ahead.length) return last;
    const amount = this.read(shown);
    if (amount === undefined || this.group(amount) !== shown) return { ahead, behind };
    const { group } = this.marks;
    return { ahead: ahead.replaceAll(group, ''), behind: behind.replaceAll(group, '') };
  }

  /** As "1234.5". Nothing for a sign, a third decimal, too many digits, or a text that could be two amounts. */
  private read(text: string): string | undefined {
    const amount = LONE_MARK.test(text) ? '0.' : (readNumber(text, this.marks) ?? '');
    return AMOUNT.test(amount) && this.group(amount).length <= LONGEST ? amount : undefined;
  }

  /** Leading zeros stay until the field is left: "1000" passes through "000" on its way to "2000". */
  private group(amount: string): string {
    const [whole = '', decimals] = amount.split('.');
    const grouped = whole.startsWith('0') ? whole : whole.replace(/\B(?=(\d{3})+$)/g, this.marks.group);
    return decimals === undefined ? grouped : grouped + this.marks.decimal + decimals;
  }

  /** Before the same digits as in the written text. */
  private caretIn(text: string, behind: string, isBackspace: boolean): number {
    let caret = text.length;
    for (let digits = behind.replace(/\D/g, '').length; digits > 0; caret--)
      if (text[caret - 1] !== this.marks.group && text[caret - 1] !== this.marks.decimal) digits--;
    const mark = text[caret - 1];
    const isBeforeMark =
      mark === this.marks.decimal ? /^[.,]/.test(behind) : mark === this.marks.group && isBackspace;
    return isBeforeMark ? caret - 1 : caret;
  }
}
