/*
 * Joins four route lists into one default export. Angular takes the first match, so the order of
 * the lists counts.
 */
import type { Routes } from '@angular/router';
import { flowRoutes } from './flow/flow.routes';
import { meansRoutes } from './means/means.routes';
import { recapRoutes } from './recap/recap.routes';
import { recurringRoutes } from './recurring/recurring.routes';

export default [...flowRoutes, ...meansRoutes, ...recapRoutes, ...recurringRoutes] satisfies Routes;
