/** The union type of a value set. */
export type ValueOf<T> = T[keyof T];

/** A string enum whose members equal their wire values: `valueSet('YEAR', 'MONTH').YEAR === 'YEAR'`. */
/* @__NO_SIDE_EFFECTS__ */
export function valueSet<const N extends string>(...names: readonly N[]): { readonly [K in N]: K } {
  return Object.fromEntries(names.map((name) => [name, name])) as { readonly [K in N]: K };
}
