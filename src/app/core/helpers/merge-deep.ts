/**
 * Plain objects merge key by key; whatever else meets, arrays and class instances included, is
 * replaced whole by the later value, even when that value is an explicit undefined.
 */
export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

function mergeTwo(base: unknown, over: unknown): unknown {
  if (!isRecord(base) || !isRecord(over)) return over;
  const merged: Record<string, unknown> = { ...base };
  for (const [key, value] of Object.entries(over)) merged[key] = mergeTwo(base[key], value);
  return merged;
}

/** Deep merge: later values win, and the arguments are not mutated. */
export const mergeDeep = <T>(...layers: T[]): T => layers.reduce((base, over) => mergeTwo(base, over) as T);
