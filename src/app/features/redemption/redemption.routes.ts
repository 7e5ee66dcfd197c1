/*
 * Joins the feature's route lists into one default export. The router takes the first match, so
 * their order matters wherever two paths could overlap.
 */
import type { Routes } from '@angular/router';
import { blockedRoutes } from './blocked/blocked.routes';
import { demandRoutes } from './demand/demand.routes';
import { earlyReleaseRoutes } from './early-release/early-release.routes';
import { followUpRoutes } from './follow-up/follow-up.routes';
import { placementRoutes } from './placement/placement.routes';

export default [
  ...demandRoutes,
  ...placementRoutes,
  ...blockedRoutes,
  ...followUpRoutes,
  ...earlyReleaseRoutes,
] satisfies Routes;
