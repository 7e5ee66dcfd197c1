/** The API leaves out lists that are empty. */
export const listOf = <T>(list: readonly T[] | null | undefined): readonly T[] => list ?? [];
