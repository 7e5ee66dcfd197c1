import { formatNumber as formatEnglish } from '@angular/common';
import { ContextUnit } from '@core/models/context-unit';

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

/** Units that stand before their number; all others follow it. */
const LEADING_UNITS: Readonly<Record<string, Partial<Record<ContextUnit, string>>>> = {
  nl: { [ContextUnit.EUR]: `€${NO_BREAK_SPACE}` },
  tr: { [ContextUnit.PERCENT]: '%' },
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

/** `text` is the unit as it follows a number. */
export function joinUnit(number: string, unit: ContextUnit, text: string, language: string): string {
  const leading = LEADING_UNITS[language]?.[unit];
  return leading ? number.replace(/^[-\u2212]?/, (minus) => minus + leading) : number + text;
}

/** Every digit as received, without grouping or rounding; only the decimal mark is the language's. */
export const formatPlainNumber = (value: number | string | null | undefined, language: string): string =>
  String(value ?? '').replace('.', getNumberMarks(language).decimal);
