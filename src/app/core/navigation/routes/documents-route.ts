/**
 * One path, a top-level segment with no children here.
 */
export const DocumentsRoute = { DOCUMENTS: 'documents' } as const;
