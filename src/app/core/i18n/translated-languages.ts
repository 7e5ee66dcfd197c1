/** The languages that have files in assets/i18n. The other supported ones get their formats, and English texts. */
export const TRANSLATED_LANGUAGES: readonly string[] = ['fr', 'en'];
