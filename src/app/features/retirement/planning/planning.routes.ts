/*
 * Joins both route lists; Angular tries the simulation's routes first.
 */
import type { Routes } from '@angular/router';
import { actionPlanRoutes } from './routes/action-plan.routes';
import { simulationRoutes } from './routes/simulation.routes';

export const planningRoutes: Routes = [...simulationRoutes, ...actionPlanRoutes];
