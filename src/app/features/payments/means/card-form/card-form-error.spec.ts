/*
 * Pins down, case by case, which message a card error gives and whether the page steps back. The
 * table covers unpaid orders, wrong fields, unknown codes and an error with no details.
 */
import { LostAnswer } from '@core/api/accept-unreadable-answer';
import { type CardFormError, explainCardFormError } from './card-form-error';

/**
 * Codes that have a text here. EXPIRED and CLIENT_302 are left out to show the fallback to null.
 */
const KNOWN = ['REFUSED', 'ABANDONED', 'CLIENT_300', 'CLIENT_301', 'CLIENT_303', 'OWN_TEXT'];
/**
 * Gives the bare code as its text, so a row can expect "REFUSED" whatever the prefix of the key.
 */
const find = (key: string) => KNOWN.find((code) => key.endsWith(`.${code}`));

describe('explainCardFormError', () => {
  it.each<[Partial<CardFormError>, string | null, boolean]>([
    [{ detailedStatus: 'REFUSED' }, 'REFUSED', false],
    [{ detailedStatus: 'EXPIRED' }, null, false],
    [{ detailedStatus: 'ABANDONED', errorCode: 'CLIENT_301' }, 'ABANDONED', true],
    [
      { errorCode: 'CLIENT_300', childErrorCodes: ['CLIENT_303', 'X', 'CLIENT_301'] },
      'CLIENT_303<br>CLIENT_301',
      false,
    ],
    [{ errorCode: 'CLIENT_300', childErrorCodes: ['X'] }, null, false],
    [{ errorCode: 'CLIENT_300', childErrorCodes: [] }, 'CLIENT_300', false],
    [{ errorCode: 'CLIENT_302' }, null, false],
    [{ errorCode: 'OWN_TEXT' }, 'OWN_TEXT', true],
    [{ errorCode: 'PSP_999' }, LostAnswer.TEXT, true],
    [{}, null, true],
  ])('%j says %s, and goes back: %s', (fields, message, navigateBack) => {
    // The row's fields come last and override the nulls.
    const error = { error: null, detailedStatus: null, errorCode: null, ...fields };
    expect(explainCardFormError(error, find)).toEqual({ message, navigateBack });
  });
});
