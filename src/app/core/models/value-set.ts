/** The texts of a closed set, as the web API sends and receives them. */
export type ValueOf<T> = T[keyof T];

/** A closed set whose members are called by the text that travels: `valueSet('YEAR', 'MONTH').YEAR === 'YEAR'`. */
/* @__NO_SIDE_EFFECTS__ */
export function valueSet<const N extends string>(...names: readonly N[]): { readonly [K in N]: K } {
  return Object.fromEntries(names.map((name) => [name, name])) as { readonly [K in N]: K };
}
