type Suffix = '_FULL' | '_LINK';

type WithFullPaths<P extends string, S extends Suffix, C extends Record<string, string>> = C & {
  readonly [K in keyof C & string as `${K}${S}`]: `${P}/${C[K]}`;
};

/** A feature's child paths, plus each full path under its key with the suffix appended. */
/* @__NO_SIDE_EFFECTS__ */
export function fullPaths<
  const P extends string,
  const S extends Suffix,
  const C extends Record<string, string>,
>(prefix: P, suffix: S, children: C): WithFullPaths<P, S, C> {
  const full = Object.entries(children).map(([key, path]) => [key + suffix, `${prefix}/${path}`]);
  return { ...children, ...Object.fromEntries(full) } as WithFullPaths<P, S, C>;
}
