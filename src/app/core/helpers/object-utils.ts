import { isRecord } from './merge-deep';

/** Helpers for arrays and objects. */
export class ObjectUtils {
  /** Empty: nullish, 0, false, '', [] and {}; dates, maps and other instances never are. */
  static isEmpty(value: unknown): boolean {
    if (Array.isArray(value)) return value.length === 0;
    return !value || (isRecord(value) && Object.keys(value).length === 0);
  }

  static flatten<T>(lists: readonly (T | readonly T[])[]): T[] {
    return lists.flat() as T[];
  }

  /** Groups and their items in the order in which they first appear. */
  static groupBy<T, K>(items: readonly T[], keyOf: (item: T) => K): Map<K, [T, ...T[]]> {
    const groups = new Map<K, [T, ...T[]]>();
    for (const item of items) {
      const key = keyOf(item);
      const group = groups.get(key);
      if (group) group.push(item);
      else groups.set(key, [item]);
    }
    return groups;
  }

  static uniq<T>(items: readonly T[]): T[] {
    return [...new Set(items)];
  }

  static difference<T>(items: readonly T[], without: readonly T[]): T[] {
    const left = new Set(without);
    return items.filter((item) => !left.has(item));
  }

  /** `{ a: { b: 1, c: [5] } }` gives `{ 'a.b': 1, 'a.c.0': 5 }`. */
  static flattenKeys(record: object, prefix = ''): Record<string, unknown> {
    const flat: Record<string, unknown> = {};
    for (const [key, value] of Object.entries(record) as [string, unknown][]) {
      const path = prefix ? `${prefix}.${key}` : key;
      if (Array.isArray(value) || isRecord(value)) Object.assign(flat, ObjectUtils.flattenKeys(value, path));
      else flat[path] = value;
    }
    return flat;
  }
}
