/*
 * Paths of early release; `REASON_LINK` is `early-release/reason`, `REASON` only its last segment.
 */
import { fullPaths } from './full-paths';

export const EarlyReleaseRoute = {
  EARLY_RELEASE: 'early-release',
  ...fullPaths('early-release', '_LINK', {
    REASON: 'reason',
  }),
} as const;
