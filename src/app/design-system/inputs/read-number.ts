import type { NumberMarks } from '@core/helpers/format-number';

/** Of Chinese keyboards. Normalising the whole text would also turn "12²" into 122. */
const FULL_WIDTH = /[\uff01-\uff5e]/g;
const CURRENCY = '(?:€|EUR|euros?|欧元)';
const WRAPPING = new RegExp(String.raw`^(?:${CURRENCY}|\+)?\s*|\s*${CURRENCY}?$`, 'giu');

/** Reads "1,234.50" with a decimal mark and the marks that may stand between thousands. */
const readWith = (text: string, decimal: string, groups: string): string | undefined => {
  const pattern = String.raw`^(-?)(\d*|[1-9]\d{0,2}(?:([${groups}])\d{3}(?:\3\d{3})*))(?:[${decimal}](\d*))?$`;
  const [, minus = '', whole = '', , decimals] = new RegExp(pattern).exec(text) ?? [];
  const digits = whole.replace(/\D/g, '');
  if (!digits && !decimals) return undefined;
  return minus + (digits || '0') + (decimals === undefined ? '' : `.${decimals}`);
};

/**
 * The number that a whole text stands for, as "1234.5": read as the language writes numbers or, when it can't be
 * that, as others do. Nothing when it is no number, or could be two: "1.234" in English.
 */
export function readNumber(text: string, { decimal, group }: NumberMarks): string | undefined {
  const number = text
    .replace(FULL_WIDTH, (char) => char.normalize('NFKC'))
    .replaceAll('。', '.')
    .replace(/\s/g, ' ')
    .trim()
    .replace(WRAPPING, '')
    .replace(/[−–]/g, '-')
    .replace(/[’]/g, "'");
  const own = readWith(number, decimal, `${group.trim()}\\s'`);
  if (own !== undefined) return own;
  const [first, second] = [readWith(number, ',', `.\\s'`), readWith(number, '.', `,\\s'`)];
  return first === undefined || second === undefined || first === second ? (first ?? second) : undefined;
}
