/*
 * Pins down how stored texts are read back and which cached entries go when an employee's record
 * changes. Several tests write raw text straight into the browser's storages, to reach cases that
 * the typed setters do not produce. Both storages are emptied before each test, since the tests
 * share them and reuse the same key.
 */
import { SessionCacheHelper } from './session-cache-helper';
import { StorageHelper } from './storage-helper';
import { StorageKey } from './storage-key';

describe('what the device keeps', () => {
  beforeEach(() => {
    localStorage.clear();
    sessionStorage.clear();
  });

  it.each([
    ['true', true],
    ['TRUE', false],
    ['1', false],
    [null, false],
  ])('takes the text %s for %s', (text, on) => {
    // The null row writes nothing and so stands for an absent key.
    if (text) localStorage.setItem('key', text);
    expect(StorageHelper.getBooleanLocalStorage('key')).toBe(on);
  });

  it('reads a text "null" as nothing in local storage only', () => {
    localStorage.setItem('key', 'null');
    sessionStorage.setItem('key', 'null');
    expect([StorageHelper.getLocalStorage('key'), StorageHelper.getSessionStorage('key')]).toEqual([
      null,
      'null',
    ]);
  });

  it.each([null, '{ "a": ', 'null', '12'])('reads records and lists under %s as empty ones', (text) => {
    // The rows cover an absent key, JSON that is cut off, a parsed null and a value that is no
    // object.
    if (text) for (const store of [localStorage, sessionStorage]) store.setItem('key', text);
    expect(StorageHelper.getJsonLocalStorage('key')).toEqual({});
    expect(StorageHelper.getJsonSessionStorage('key', { rates: 2 })).toEqual({ rates: 2 });
    expect(StorageHelper.getArrayLocalStorage('key')).toEqual([]);
  });

  it('gives back numbers, records and lists', () => {
    StorageHelper.setNumberSessionStorage('n', 12.5);
    StorageHelper.setJsonSessionStorage('r', { a: 1 });
    StorageHelper.setArraySessionStorage('l', ['1234-5678-90']);
    expect(StorageHelper.getNumberSessionStorage('n')).toBe(12.5);
    expect(StorageHelper.getNumberSessionStorage('none')).toBeNull();
    // The list is stored as the text ["1234-5678-90"], which Number cannot read.
    expect(StorageHelper.getNumberSessionStorage('l')).toBeNaN();
    expect(StorageHelper.getJsonSessionStorage('r')).toEqual({ a: 1 });
    expect(StorageHelper.getArraySessionStorage('l')).toEqual(['1234-5678-90']);
  });

  it("drops an employee's cached record and nobody else's", () => {
    const others = ['v1/employees/1234', 'v1/employees/123/savings', StorageKey.LOGOUT];
    // The pattern ignores case and is tied to the end of the key only, so the full address with
    // "V1" matches. The keys ending in 1234 and 123/savings go on after 123 and therefore stay.
    for (const key of ['https://api/employee/V1/employees/123', ...others]) sessionStorage.setItem(key, '{}');
    SessionCacheHelper.invalidateEmployeeCache('123');
    expect(Object.keys(sessionStorage).sort()).toEqual(others.sort());
  });
});
