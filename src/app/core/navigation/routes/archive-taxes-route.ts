/**
 * One complete path, with no relative form beside it.
 */
export const ArchiveTaxesRoute = { ARCHIVE_TAXES: 'setting/archiveTaxes' } as const;
