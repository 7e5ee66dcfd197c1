import { Hono } from 'hono';
import { Api } from './http/api';
import { Failure, malformed } from './http/failure';
import { addAuthorization } from './identity/authorize';
import { addChangePages } from './identity/changes';
import { addStrongAuthentication, FINISH_PAGE } from './identity/confirmation';
import { assets, languageOf, note } from './identity/page';
import { addSingleSignOn } from './identity/single-sign-on';
import { texts } from './identity/texts';
import { addAuthRoutes } from './routes/auth';
import { addContributionRoutes } from './routes/contribution';
import { addEmployeeRoutes } from './routes/employee';
import { addFileRoutes } from './routes/file';
import { addLogRoutes } from './routes/log';
import { addSavingRoutes } from './routes/saving';
import { addSettingRoutes } from './routes/setting';
import { World } from './world/world';

const ROUTES = [
  addAuthRoutes,
  addContributionRoutes,
  addEmployeeRoutes,
  addFileRoutes,
  addLogRoutes,
  addSavingRoutes,
  addSettingRoutes,
];

/** The savings keeper of one world: its web API, its identity service and the files of its web site. */
export const createKeeper = (world = new World()): Hono => {
  const api = new Api(world);
  const { app } = api;

  addAuthorization(app, world);
  addChangePages(app, world);
  addStrongAuthentication(app, world);
  addSingleSignOn(app, api, world);
  app.route('/auth/assets', assets);
  app.get(FINISH_PAGE, (context) => note(context, texts[languageOf(context)].done.back));
  app.get('/issorry.json', (context) => {
    if (context.req.header('X-REQUEST-TYPE') !== 'SORRY') throw malformed('"X-REQUEST-TYPE" must be "SORRY"');
    return context.json(world.settings.maintenance);
  });

  for (const addRoutes of ROUTES) addRoutes(api);
  api.finish();
  app.notFound(({ req }) => {
    const failure = new Failure(404, 'not_found');
    world.say(`404 ${req.method} ${req.path}: the keeper has no such route`);
    return Response.json(failure.body, { status: 404 });
  });
  return app;
};
