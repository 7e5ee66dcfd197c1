import { StringHelper } from '@core/helpers/string-helper';

/** What the civil record accepts: the letters of Latin-1, white space, the hyphen and the apostrophe. */
const ACCEPTED = "A-Za-zÀ-ÖØ-öø-ÿ\\s'-";
const REFUSED = new RegExp(`[^${ACCEPTED}]`, 'gu');

export const BIRTH_NAME_PATTERN = new RegExp(`^[${ACCEPTED}]*$`);

/** Characters that are not an accepted letter with an accent. */
const SPELLINGS: Readonly<Record<string, string>> = {
  œ: 'oe',
  Œ: 'OE',
  ł: 'l',
  Ł: 'L',
  đ: 'd',
  Đ: 'D',
  ħ: 'h',
  Ħ: 'H',
  ı: 'i',
  '’': "'",
  '‘': "'",
  ʼ: "'",
  '‐': '-',
  '‑': '-',
  '–': '-',
};

/** Writes a name with accepted characters, and drops those that have no such spelling. */
export const formatGivenName = (name: string): string =>
  name
    .normalize('NFC')
    .replace(/Œ(?=\p{Ll})/gu, 'Oe')
    .replace(REFUSED, (character) => SPELLINGS[character] ?? StringHelper.withoutAccents(character))
    .replace(REFUSED, '')
    .trim();
