import { formatNumber as formatEnglish } from '@angular/common';

export interface NumberMarks {
  decimal: string;
  group: string;
  minus: string;
}

const marks = (decimal: string, group: string, minus = '-'): NumberMarks => ({ decimal, group, minus });

const NO_BREAK_SPACE = '\u00a0';
const ENGLISH = marks('.', ',');
/** The app's languages that write numbers unlike English. French keeps the ordinary space between thousands. */
const MARKS: Readonly<Record<string, NumberMarks>> = {
  fr: marks(',', ' '),
  de: marks(',', '.'),
  it: marks(',', '.'),
  es: marks(',', '.'),
  pt: marks(',', '.'),
  cs: marks(',', NO_BREAK_SPACE),
  nl: marks(',', '.'),
  hu: marks(',', NO_BREAK_SPACE),
  pl: marks(',', NO_BREAK_SPACE),
  sv: marks(',', NO_BREAK_SPACE, '\u2212'),
  ro: marks(',', '.'),
  tr: marks(',', '.'),
};

export const getNumberMarks = (language: string): NumberMarks => MARKS[language] ?? ENGLISH;

/**
 * `digits` reads "1.2-2": the fewest whole digits, the fewest and the most decimals; "1." leaves the decimals to the
 * number, up to three. What is no number gives `absent`.
 */
export function formatNumber(
  value: number | string | null | undefined,
  language: string,
  digits?: string | null,
  absent = '',
): string {
  const number = value === '' ? NaN : Number(value ?? NaN);
  if (Number.isNaN(number)) return absent;
  const { decimal, group, minus } = getNumberMarks(language);
  const own: Record<string, string> = { '.': decimal, ',': group, '-': minus };
  return formatEnglish(number, 'en', digits ?? undefined).replace(/[.,-]/g, (mark) => own[mark] ?? mark);
}

/** Every digit as received, without grouping or rounding; only the decimal mark is the language's. */
export const formatPlainNumber = (value: number | string | null | undefined, language: string): string =>
  String(value ?? '').replace('.', getNumberMarks(language).decimal);
