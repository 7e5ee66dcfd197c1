/*
 * Joins three route lists into one default export, keeping their order, since the router takes the
 * first match.
 */
import type { Routes } from '@angular/router';
import { partnerRoutes } from './partners/partners.routes';
import { planningRoutes } from './planning/planning.routes';
import { spaceRoutes } from './space/space.routes';

export default [...planningRoutes, ...spaceRoutes, ...partnerRoutes] satisfies Routes;
