/*
 * Builds a small PDF as one string and encodes it at the end. `pdf` cuts the lines into pages,
 * `pageOf` places each line at fixed coordinates, and `literal` turns what lies outside printable
 * ASCII into escapes. The string therefore holds one byte per character, and its length can serve
 * as a byte offset or a stream length.
 */
import type { StoredFile } from '../world/files';

/** A line of text, or a label with a value at the right edge. */
export type Line = string | readonly [label: string, value: string];

/**
 * The last of 44 lines stands at y = 744 - 43 * 15.5 = 77.5, still above the footer at y = 40.
 */
const LINES_ON_PAGE = 44;

/** Windows-1252, the encoding of the standard PDF fonts. */
const ENCODED: Readonly<Record<string, number>> = { '€': 0x80, '’': 0x92, '–': 0x96, '•': 0x95, œ: 0x9c };

/**
 * French number formatting puts U+202F between thousands. Windows-1252 lacks it, so it becomes a
 * no-break space first instead of a question mark.
 */
const literal = (text: string): string =>
  text.replaceAll('\u202f', '\u00a0').replace(/[^\x20-\x7e]|[()\\]/gu, (letter) => {
    // Parentheses and backslashes are escaped too, as they would end or alter the PDF string: "("
    // becomes \050, "é" (0xe9) becomes \351.
    const code = ENCODED[letter] ?? letter.codePointAt(0) ?? 0;
    return code > 0xff ? '?' : `\\${code.toString(8).padStart(3, '0')}`;
  });

const show = (text: string, x: number, y: number, size: number, font = 'F1'): string =>
  `BT /${font} ${size} Tf ${x} ${y} Td (${literal(text)}) Tj ET`;

/** Digits all have the same width, so right alignment can be computed. */
const widthOf = (text: string): number => text.length * 5.56 - (text.match(/[\s.,]/g)?.length ?? 0) * 2.78;

/**
 * A value ends at x = 540: "1 234,50 €" has 10 characters, 3 of them narrow, so it is 55.6 - 8.34
 * = 47.26 wide and starts at 492.74.
 */
const pageOf = (title: string, lines: readonly Line[], number: number): string =>
  [
    show(title, 56, 780, 18, 'F2'),
    show('Velmora Quillane', 56, 40, 9),
    show(String(number), 530, 40, 9),
    ...lines.flatMap((line, index) => {
      const y = 744 - index * 15.5;
      if (typeof line === 'string') return [show(line, 56, y, 10)];
      return [show(line[0], 56, y, 10), show(line[1], 540 - widthOf(line[1]), y, 10)];
    }),
  ].join('\n');

/** A minimal PDF. */
export const pdf = (name: string, title: string, lines: readonly Line[]): StoredFile => {
  // No lines still give one page with its title; 45 lines give two.
  const pages = Array.from({ length: Math.max(1, Math.ceil(lines.length / LINES_ON_PAGE)) }, (_, index) =>
    pageOf(title, lines.slice(index * LINES_ON_PAGE, (index + 1) * LINES_ON_PAGE), index + 1),
  );
  const font = (face: string) =>
    `<< /Type /Font /Subtype /Type1 /BaseFont /${face} /Encoding /WinAnsiEncoding >>`;
  // Objects 1 to 4 are the catalog, the page tree and the two fonts. Page `index` is then object 5
  // + 2 * index and its content the one after, so the order of this array must match the
  // references.
  const first = 5;
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Count ${pages.length} /Kids [${pages.map((_, index) => `${first + index * 2} 0 R`).join(' ')}] >>`,
    font('Helvetica'),
    font('Helvetica-Bold'),
    ...pages.flatMap((content, index) => [
      `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Resources << /Font << /F1 3 0 R /F2 4 0 R >> >> /Contents ${first + index * 2 + 1} 0 R >>`,
      `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
    ]),
  ];
  let file = '%PDF-1.4\n';
  // The offset is taken before the object is appended, because the cross-reference table must
  // point at its first byte.
  const places = objects.map((object, index) => {
    const place = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return place;
  });
  // Each entry must be exactly 20 bytes long, hence the space before the line break.
  const table = places.map((place) => `${String(place).padStart(10, '0')} 00000 n \n`).join('');
  // `file.length` is read before the append takes effect, so it is the offset of "xref".
  file +=
    `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${table}` +
    `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`;
  return { name, type: 'application/pdf', content: new TextEncoder().encode(file) };
};
