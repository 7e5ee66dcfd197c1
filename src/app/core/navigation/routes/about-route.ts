/*
 * Paths of the about pages; `LEGAL` is `legal`, `LEGAL_LINK` is `about/legal`.
 */
import { fullPaths } from './full-paths';

export const AboutRoute = {
  ROOT: 'about',
  ...fullPaths('about', '_LINK', {
    LEGAL: 'legal',
    TOS: 'tos',
  }),
  DOC: 'about/doc',
} as const;
