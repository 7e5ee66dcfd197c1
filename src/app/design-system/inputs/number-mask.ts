import { getNumberMarks, NumberMarks } from '@core/helpers/format-number';
import type { FieldMask, TextEdit } from './masked-value';
import { readNumber } from './read-number';

/**
 * Any number, left as typed but for its decimal mark. A native number input would turn "12,5" into 125 in most
 * languages.
 */
export class NumberMask implements FieldMask {
  private readonly marks: NumberMarks;

  constructor(
    language: string,
    private readonly isWhole: boolean,
  ) {
    this.marks = getNumberMarks(language);
  }

  format(value: number | null | undefined): string {
    return String(value ?? '').replace('.', this.marks.decimal);
  }

  /** "12,345" is refused in English: on a phone that has only the comma, it may mean 12.345. */
  typedValue(text: string): number | null | undefined {
    if (!text.trim()) return null;
    const number = readNumber(text, this.isWhole ? this.marks : { ...this.marks, group: '' });
    return number === undefined ? undefined : Number(number);
  }

  /** How to type the two numbers that a refused "12,345" could be: "12345" and "12,3450". */
  explain(text: string): { whole: string; decimal: string } | undefined {
    const hasTwoMeanings = !this.isWhole && /^\d{1,3}[.,]\d{3}$/.test(text.trim());
    return hasTwoMeanings ? { whole: text.replace(/\D/g, ''), decimal: `${text.trim()}0` } : undefined;
  }

  /**
   * A typed mark that the language doesn't put between thousands becomes its decimal mark at once, before "12.345"
   * could be two numbers: a phone's number keys have only the mark of the phone's own language.
   */
  edit({ ahead, added, behind }: TextEdit): { text: string; caret: number } {
    const { decimal, group } = this.marks;
    const isDecimal = !this.isWhole && /^[.,]$/.test(added) && added !== group;
    return { text: ahead + (isDecimal ? decimal : added) + behind, caret: ahead.length + added.length };
  }
}
