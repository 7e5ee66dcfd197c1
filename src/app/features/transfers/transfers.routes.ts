/*
 * Joins the routes of transfers, reblocking and consolidation into one list, in which the router
 * tries the transfers first.
 */
import type { Routes } from '@angular/router';
import { consolidationRoutes } from './consolidation/consolidation.routes';
import { reblockingRoutes } from './reblocking/reblocking.routes';
import { transferRoutes } from './transfer/transfer.routes';

export default [...transferRoutes, ...reblockingRoutes, ...consolidationRoutes] satisfies Routes;
