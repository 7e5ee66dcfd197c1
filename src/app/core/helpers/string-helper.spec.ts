/*
 * Checks the decoding of Base64 and the folding of accents.
 */
import { StringHelper } from './string-helper';

describe('StringHelper', () => {
  // '/w==' is the byte 0xFF, which UTF-8 never contains; 'é' makes atob throw.
  it.each([
    ['cmVsZXbDqS5wZGY=', 'relevé.pdf'],
    ['/w==', undefined],
    ['relevé', undefined],
  ])('decodes %s', (base64, text) => {
    expect(StringHelper.base64ToUtf8(base64)).toBe(text);
  });

  it('compares names without accents or capitals', () => {
    expect(StringHelper.toLowerCaseNormalized('Évreux-LÈS-Ÿ')).toBe('evreux-les-y');
  });
});
