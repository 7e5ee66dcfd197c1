/*
 * Paths of the partner service pages; each `_FULL` key puts the two-segment root before its child.
 */
import { fullPaths } from './full-paths';

export const PartnerServiceRoute = {
  ROOT: 'partners/pensevia',
  ...fullPaths('partners/pensevia', '_FULL', {
    MENU: 'menu',
    HOME: 'home',
    APPOINTMENT: 'appointment',
    END: 'end',
  }),
} as const;
