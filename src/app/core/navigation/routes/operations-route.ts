/**
 * The bare segment with which several other operation paths begin.
 */
export const OperationsRoute = { ROOT: 'operations' } as const;
