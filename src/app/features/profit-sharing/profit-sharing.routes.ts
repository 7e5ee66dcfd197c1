/*
 * Joins the route lists of the feature's areas into one flat list.
 */
import type { Routes } from '@angular/router';
import { advisedRoutes } from './routes/advised-routes';
import { donationRoutes } from './routes/donation-routes';
import { placementRoutes } from './routes/placement-routes';
import { recapRoutes } from './routes/recap-routes';
import { shareholdingRoutes } from './routes/shareholding-routes';
import { startRoutes } from './routes/start-routes';
import { timelineRoutes } from './routes/timeline-routes';

/**
 * The router takes the first route that matches, so the order of these lists matters when paths
 * overlap.
 */
export default [
  ...startRoutes,
  ...placementRoutes,
  ...recapRoutes,
  ...donationRoutes,
  ...advisedRoutes,
  ...timelineRoutes,
  ...shareholdingRoutes,
] satisfies Routes;
