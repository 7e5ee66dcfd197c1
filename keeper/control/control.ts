/**
 * The keeper's controls. Each acts on the world of its caller; one that makes no sense gets 400 and the reason.
 *
 * | Request below /__keeper | Effect |
 * |---|---|
 * | GET / | the page with these controls |
 * | POST /close-day, /reset … | see actions.ts |
 * | PATCH /settings | replaces some settings (world/settings.ts) |
 * | POST /faults, DELETE /faults/:route | makes a route misbehave, and mends it |
 * | PUT, DELETE /switches/:name | turns a switch on and off (world/switches.ts) |
 * | GET /journal | the requests that the web API has accepted, with their bodies |
 */
import { Hono, type Context } from 'hono';
import { readJson } from '../http/api';
import { Failure, malformed } from '../http/failure';
import { SWITCHES } from '../world/switches';
import { ACTIONS } from './actions';
import { controlPage } from './page';
import { fault, routeName, someSettings } from './setting-shapes';
import { Worlds } from './worlds';

const createControls = (worlds: Worlds): Hono => {
  const worldOf = (context: Context) => worlds.of(context).world;
  const controls = new Hono();

  controls.get('/', (context) => context.html(controlPage(worldOf(context))));
  controls.get('/journal', (context) => context.json(worldOf(context).journal));

  for (const [name, { apply }] of Object.entries(ACTIONS))
    controls.post(`/${name}`, (context) => {
      if (apply) apply(worldOf(context));
      else worlds.drop(context);
      return context.body(null, 204);
    });

  controls.patch('/settings', async (context) => {
    const changes = someSettings(await readJson(context), 'settings');
    return context.json(Object.assign(worldOf(context).settings, changes));
  });

  controls.post('/faults', async (context) => {
    // The first fault that fits a request applies: let that be the newest.
    worldOf(context).settings.faults.unshift(fault(await readJson(context), 'fault'));
    return context.body(null, 204);
  });
  controls.delete('/faults/:route', (context) => {
    const mended = routeName(context.req.param('route'), 'route');
    const { settings } = worldOf(context);
    settings.faults = settings.faults.filter(({ route }) => route !== mended);
    return context.body(null, 204);
  });

  controls.on(['PUT', 'DELETE'], '/switches/:name', (context) => {
    const name = context.req.param('name');
    if (!SWITCHES.has(name)) throw malformed(`"${name}" is not one of ${[...SWITCHES.keys()].join(', ')}`);
    const { switches } = worldOf(context);
    if (context.req.method === 'PUT') switches.add(name);
    else switches.delete(name);
    return context.body(null, 204);
  });

  return controls.onError((error, context) => {
    if (error instanceof Failure) return context.text(error.message, error.status);
    throw error;
  });
};

/** The controls, and behind them a keeper for each world. */
export const createControlledKeeper = (strangersPort?: number): Hono => {
  const worlds = new Worlds(strangersPort);
  return new Hono()
    .route('/__keeper', createControls(worlds))
    .all('*', (context) => worlds.of(context).keeper.fetch(context.req.raw));
};
