import { printIban } from '../formatters/iban-formatter-pipe';
import type { FieldMask } from './masked-value';

const textMask = (typedValue: (text: string) => string): FieldMask => ({
  format: (value: string | null) => value ?? '',
  typedValue,
});

export const PASSWORD_MASK = textMask((text) => text);

/** Phone keyboards put a blank behind each word that they suggest. */
export const TEXT_MASK = textMask((text) => text.trim());

export const CODE_MASK = textMask((text) => text.replace(/\s/g, '').toUpperCase());

/**
 * Leaves out what stands before the number: the word "IBAN" copied along, or the country code that a new field begins
 * with and behind which people paste.
 */
export const IBAN_MASK = textMask((text) => printIban(text.replace(/^\D*(?=[a-z]{2}\s*\d\d)/i, '')));
