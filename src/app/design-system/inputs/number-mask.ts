import { getNumberMarks, NumberMarks } from '@core/helpers/format-number';
import type { FieldMask } from './masked-value';
import { readNumber } from './read-number';

/** Any number, left as typed. A native number input would turn "12,5" into 125 in most languages. */
export class NumberMask implements FieldMask {
  private readonly marks: NumberMarks;

  constructor(language: string) {
    this.marks = getNumberMarks(language);
  }

  format(value: number | null | undefined): string {
    return String(value ?? '').replace('.', this.marks.decimal);
  }

  typedValue(text: string): number | null | undefined {
    if (!text.trim()) return null;
    const number = readNumber(text, this.marks);
    return number === undefined ? undefined : Number(number);
  }
}
