/*
 * Checks that the text masks turn what people type or paste into the value that the control keeps.
 * Only `typedValue` is run here; `format` is not.
 */
import { CODE_MASK, IBAN_MASK, TEXT_MASK } from './text-masks';

const IBAN = 'FR76 3000 6000 0112 3456 7890 189';

// For "FRFR76 …" the mask drops the first "FR", because the match must stop right before two
// letters and two digits. "FR7" has only one digit, so nothing is cut.
it.each([
  ['typed in small letters', 'fr7630006000011234567890189', IBAN],
  ['pasted behind the country code', `FR${IBAN}`, IBAN],
  ['pasted behind another country code', `BE${IBAN}`, IBAN],
  ['copied with its name', `IBAN\u00a0: ${IBAN}`, IBAN],
  ['with letters behind its key', 'GB29NWBK60161331926819', 'GB29 NWBK 6016 1331 9268 19'],
  ['just begun', 'FR7', 'FR7'],
])('an IBAN %s reaches the control as banks print it', (_, text, iban) => {
  expect(IBAN_MASK.typedValue(text)).toBe(iban);
});

it('the blank of a phone keyboard reaches neither a text nor a code', () => {
  expect([TEXT_MASK.typedValue('Jean Paul '), CODE_MASK.typedValue('agrifrpp ')]).toEqual([
    'Jean Paul',
    'AGRIFRPP',
  ]);
});
