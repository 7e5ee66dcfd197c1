/** Wraps a `Storage` with typed access to strings, booleans, numbers, objects and arrays. */
class TypedStorage {
  /**
   * Takes a function instead of the storage itself, so that the window's storage is looked up at
   * each access and not while the module loads.
   */
  constructor(private readonly store: () => Storage) {}

  get(key: string): string | null {
    return this.store().getItem(key);
  }

  set(key: string, value: string): void {
    this.store().setItem(key, value);
  }

  remove(key: string): void {
    this.store().removeItem(key);
  }

  /** A corrupt entry counts as absent: it must not block the sign-in. */
  json<T extends object>(key: string, absent: T): T {
    try {
      // An absent key is parsed as the text "null" and so takes the same way out as a stored
      // "null".
      const value: unknown = JSON.parse(this.get(key) ?? 'null');
      // The second check is needed because typeof null is "object" too. A bare value such as 12
      // also gives the fallback. Nothing compares the fields with T: the cast trusts whoever wrote
      // the entry.
      return typeof value === 'object' && value ? (value as T) : absent;
    } catch {
      return absent;
    }
  }

  array<T>(key: string): T[] {
    const list = this.json<T[]>(key, []);
    // An object that is no list passes the check in json, so a stored {"a":1} has to be turned
    // into an empty list here.
    return Array.isArray(list) ? list : [];
  }

  number(key: string): number | null {
    const text = this.get(key);
    // Null means that the key is absent. An empty text gives 0, and a text that is no number gives
    // NaN, so a caller that must tell them apart has to check for both.
    return text === null ? null : Number(text);
  }
}

const local = new TypedStorage(() => window.localStorage);
const session = new TypedStorage(() => window.sessionStorage);

/** Local storage outlives the app; session storage outlives its restarts but not its closing. */
export class StorageHelper {
  static getLocalStorage(key: string): string | null {
    const text = local.get(key);
    // Storage keeps texts only, so a null handed to setItem comes back as "null". It is read as
    // absent here, while getSessionStorage returns that text as it is.
    return text === 'null' ? null : text;
  }
  static setLocalStorage(key: string, value: string): void {
    local.set(key, value);
  }
  static getJsonLocalStorage<T extends object>(key: string): T {
    // An absent entry gives a new empty object that is only cast to T, so its fields may be
    // undefined whatever the type says.
    return local.json<T>(key, {} as T);
  }
  static setJsonLocalStorage(key: string, value: unknown): void {
    local.set(key, JSON.stringify(value));
  }
  static getNumberLocalStorage(key: string): number | null {
    return local.number(key);
  }
  static setNumberLocalStorage(key: string, value: number): void {
    local.set(key, String(value));
  }
  static getBooleanLocalStorage(key: string): boolean {
    // Only the exact text that String(true) writes counts as true; an absent key, "TRUE" and "1"
    // are all false.
    return local.get(key) === 'true';
  }
  static setBooleanLocalStorage(key: string, value: boolean): void {
    local.set(key, String(value));
  }
  static getArrayLocalStorage<T>(key: string): T[] {
    return local.array<T>(key);
  }
  static setArrayLocalStorage(key: string, value: readonly unknown[]): void {
    local.set(key, JSON.stringify(value));
  }
  static removeLocalStorage(key: string): void {
    local.remove(key);
  }

  static getSessionStorage(key: string): string | null {
    return session.get(key);
  }
  static setSessionStorage(key: string, value: string): void {
    session.set(key, value);
  }
  static getJsonSessionStorage<T extends object>(key: string, absent: T = {} as T): T {
    // The fallback is returned itself, not a copy, so a caller that changes the result also
    // changes the object it passed in.
    return session.json(key, absent);
  }
  static setJsonSessionStorage(key: string, value: unknown): void {
    session.set(key, JSON.stringify(value));
  }
  static getNumberSessionStorage(key: string): number | null {
    return session.number(key);
  }
  static setNumberSessionStorage(key: string, value: number): void {
    session.set(key, String(value));
  }
  static getBooleanSessionStorage(key: string): boolean {
    return session.get(key) === 'true';
  }
  static setBooleanSessionStorage(key: string, value: boolean): void {
    session.set(key, String(value));
  }
  static getArraySessionStorage<T>(key: string): T[] {
    return session.array<T>(key);
  }
  static setArraySessionStorage(key: string, value: readonly unknown[]): void {
    session.set(key, JSON.stringify(value));
  }
  static removeSessionStorage(key: string): void {
    session.remove(key);
  }
}
