/*
 * Checks that error codes are found only in well-formed bodies, and that address parameters are
 * read raw.
 */
import { ApiErrorHelper } from './api-error-helper';

describe('ApiErrorHelper', () => {
  it.each([
    [
      { error: { errors: [{ code: 'SECURE_PROCESS_REQUIRED' }, { code: 'OTHER' }] } },
      'SECURE_PROCESS_REQUIRED',
    ],
    [{ error: { errors: [] } }, undefined],
    [{ error: 'Bad gateway' }, undefined],
    [{ error: null }, undefined],
    [undefined, undefined],
  ])('finds the first code of %j', (response, code) => {
    expect(ApiErrorHelper.getFirstErrorCode(response)).toBe(code);
  });

  it("reads the page's address", () => {
    // "a%20b" stays encoded, "done" has a key but no value, and "x=1=2" is dropped for its second
    // equals sign.
    history.replaceState(null, '', '/end?code=a%20b&done&x=1=2#state=9');
    expect([...ApiErrorHelper.getLocationParams()]).toEqual([
      ['code', 'a%20b'],
      ['done', undefined],
    ]);
    expect([...ApiErrorHelper.getHashParams()]).toEqual([['state', '9']]);
    // Puts the address back for later tests and shows that an empty query yields no entry.
    history.replaceState(null, '', '/');
    expect(ApiErrorHelper.getLocationParams().size).toBe(0);
  });
});
