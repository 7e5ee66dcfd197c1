/*
 * Builds the Hono app that answers for one world. The identity pages and the site are attached to
 * the app directly, while the web API's routes go through an `Api` that wraps the same app. They
 * share the world passed in, so what one request changes there, later requests to the same keeper
 * can see. Two calls without an argument give two keepers with separate worlds.
 */
import { Hono } from 'hono';
import { Api } from './http/api';
import { Failure } from './http/failure';
import { addAuthorization } from './identity/authorize';
import { addChangePages } from './identity/changes';
import { addStrongAuthentication } from './identity/confirmation';
import { assets } from './identity/page';
import { addSingleSignOn } from './identity/single-sign-on';
import { addAdviceRoutes } from './routes/advice';
import { addAuthRoutes } from './routes/auth';
import { addContributionRoutes } from './routes/contribution';
import { addDashboardRoutes } from './routes/dashboard';
import { addDistributionRoutes } from './routes/distribution';
import { addEmployeeRoutes } from './routes/employee';
import { addFileRoutes } from './routes/file';
import { addFundRoutes } from './routes/fund';
import { addEmployerContributionRoutes } from './routes/employer-contribution';
import { addInvestmentRoutes } from './routes/investment';
import { addLogRoutes } from './routes/log';
import { addMessageRoutes } from './routes/message';
import { addProfitSharingRoutes } from './routes/profit-sharing';
import { addRedemptionRoutes } from './routes/redemption';
import { addRetirementRoutes } from './routes/retirement';
import { addRetirementSpaceRoutes } from './routes/retirement-space';
import { addSavingRoutes } from './routes/saving';
import { addSettingRoutes } from './routes/setting';
import { addShareholdingRoutes } from './routes/shareholding';
import { addSite } from './routes/site';
import { addTransactionRoutes } from './routes/transaction';
import { addConsolidationRoutes } from './routes/consolidation';
import { addTransferRoutes } from './routes/transfer';
import { World } from './world/world';

/**
 * Each entry takes the `Api` and registers its own routes on it. A new group of routes is served
 * only once it is listed here.
 */
const ROUTES = [
  addAdviceRoutes,
  addAuthRoutes,
  addContributionRoutes,
  addDashboardRoutes,
  addDistributionRoutes,
  addEmployeeRoutes,
  addFileRoutes,
  addFundRoutes,
  addInvestmentRoutes,
  addEmployerContributionRoutes,
  addLogRoutes,
  addMessageRoutes,
  addProfitSharingRoutes,
  addRedemptionRoutes,
  addRetirementRoutes,
  addRetirementSpaceRoutes,
  addSavingRoutes,
  addSettingRoutes,
  addShareholdingRoutes,
  addTransactionRoutes,
  addTransferRoutes,
  addConsolidationRoutes,
];

/** The savings keeper of one world: its web API, its identity service and the files of its web site. */
export const createKeeper = (world = new World()): Hono => {
  const api = new Api(world);
  const { app } = api;

  // Hono tries matching handlers in the order they were added, so the identity pages and the site
  // come before the web API. `finish` must stay behind the loop, when the routes of the API are in
  // place.
  addAuthorization(app, world);
  addChangePages(app, world);
  addStrongAuthentication(app, world);
  addSingleSignOn(app, api, world);
  app.route('/auth/assets', assets);
  addSite(app, world);
  for (const addRoutes of ROUTES) addRoutes(api);
  api.finish();
  // Reached when no handler has answered. The method and path are also told to the world, so that
  // a call to a route nobody wrote shows up by name, and the caller gets the 404 in the form of a
  // `Failure`.
  app.notFound(({ req }) => {
    const failure = new Failure(404, 'not_found');
    world.say(`404 ${req.method} ${req.path}: the keeper has no such route`);
    return Response.json(failure.body, { status: 404 });
  });
  return app;
};
