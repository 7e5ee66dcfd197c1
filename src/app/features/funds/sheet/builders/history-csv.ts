const PLAIN_HEADER = /^([\w ]+);[\w ]+(?:\r?\n|$)/;
const BYTE_ORDER_MARK = '\uFEFF';

/** Only a header of exactly two plain fields is rewritten. */
export const renameValueColumn = (csv: string, name: string): string =>
  csv.replace(PLAIN_HEADER, (_, first: string) => `${first};${name}\n`);

/** One byte per character, as spreadsheets read a CSV; a text that doesn't fit is marked as UTF-8. */
export function toDataLink(text: string): string {
  const bytes = /[\u0100-\uFFFF]/.test(text) ? encodeUtf8(BYTE_ORDER_MARK + text) : text;
  return `data:application/octet-stream;charset=utf-8;base64,${btoa(bytes)}`;
}

const encodeUtf8 = (text: string): string =>
  Array.from(new TextEncoder().encode(text), (byte) => String.fromCharCode(byte)).join('');
