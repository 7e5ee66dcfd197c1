/*
 * Small validators that combine into the schema of a request body. Each takes an unknown value and
 * its path, and returns the typed value or throws a 400 that names the path. `list` and `record`
 * extend the path as they descend, so an error deep inside reads like "body.items[0].id".
 */
import { malformed } from './failure';

/** Validates one value of a request body. `path` locates it in the body. */
export type Shape<T> = (value: unknown, path: string) => T;

/**
 * The return type `never` lets a shape use this as the other branch of an expression.
 */
const refuse = (path: string, expected: string): never => {
  throw malformed(`"${path}" must be ${expected}`);
};

export const text: Shape<string> = (value, path) =>
  typeof value === 'string' && value !== '' ? value : refuse(path, 'a text');

/**
 * NaN and the infinities are refused although their type is number.
 */
export const number: Shape<number> = (value, path) =>
  typeof value === 'number' && Number.isFinite(value) ? value : refuse(path, 'a number');

export const flag: Shape<boolean> = (value, path) =>
  typeof value === 'boolean' ? value : refuse(path, 'true or false');

/** `Date` reads 31 February as a day of March. */
const isOfCalendar = (value: string): boolean => {
  const date = new Date(value);
  // "2026-02-31" turns into 2026-03-03, which no longer starts with the input. The NaN test must
  // come first, since `toISOString` throws on an invalid date.
  return !Number.isNaN(date.getTime()) && date.toISOString().startsWith(value);
};
export const day: Shape<string> = (value, path) =>
  typeof value === 'string' && /^\d{4}-\d{2}-\d{2}$/.test(value) && isOfCalendar(value)
    ? value
    : refuse(path, 'a day such as "2026-05-16"');

export const oneOf =
  <T extends string>(...values: readonly T[]): Shape<T> =>
  (value, path) =>
    values.find((allowed) => allowed === value) ?? refuse(path, `one of ${values.join(', ')}`);

export const list =
  <T>(item: Shape<T>): Shape<T[]> =>
  (value, path) =>
    Array.isArray(value)
      ? value.map((entry, index) => item(entry, `${path}[${index}]`))
      : refuse(path, 'a list');

/**
 * Null is treated like a missing field, and `record` then leaves the field out of its result.
 */
export const optional =
  <T>(shape: Shape<T>): Shape<T | undefined> =>
  (value, path) =>
    value === undefined || value === null ? undefined : shape(value, path);

/** An object with exactly these fields; every field of `T` needs a shape. */
export const record =
  <T extends object>(fields: { readonly [K in keyof T]-?: Shape<T[K]> }): Shape<T> =>
  (value, path) => {
    if (typeof value !== 'object' || value === null || Array.isArray(value)) return refuse(path, 'a record');
    // `Object.hasOwn` keeps inherited names such as "toString" from passing as known fields.
    const unknown = Object.keys(value).find((name) => !Object.hasOwn(fields, name));
    if (unknown !== undefined) throw malformed(`"${path}.${unknown}" is not a field of this request`);
    const given = value as Record<string, unknown>;
    // Walks the expected fields, not the given ones: a missing field reaches its shape as
    // undefined, which a required shape refuses.
    return Object.fromEntries(
      Object.entries<Shape<unknown>>(fields)
        .map(([name, shape]) => [name, shape(given[name], `${path}.${name}`)] as const)
        .filter(([, read]) => read !== undefined),
    ) as T;
  };

export const nothing: Shape<Record<string, never>> = record({});
