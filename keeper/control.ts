/**
 * Worlds and their controls, for tests and development.
 *
 * One server holds as many worlds as it is asked for, each with its own employees, tokens and faults, so tests can run
 * side by side. A request belongs to the world that its cookie "keeper-world" names (any text; the world is made when
 * it is first named), or to the common one:
 *
 *   await context.addCookies([{ name: 'keeper-world', value: testInfo.testId, url: baseURL }]);
 *   await context.request.patch('/__keeper/settings', { data: { tokenLifetime: 5 } satisfies Partial<Settings> });
 *
 * | Request | Effect on the world of the caller |
 * |---|---|
 * | POST /__keeper/reset | starts it again, as if nothing had happened |
 * | PATCH /__keeper/settings | changes some settings (world/settings.ts: maintenance, update, faults, delays …) |
 * | POST /__keeper/close-day | carries out what was asked for: payments, redemptions and transfers reach the savings |
 * | POST /__keeper/expire-tokens | every access token given so far has run out |
 * | POST /__keeper/revoke-refresh-tokens | every refresh token given so far is refused |
 * | GET /__keeper/journal | the requests that the web API has accepted, with their bodies |
 */
import { Hono, type Context } from 'hono';
import { getCookie } from 'hono/cookie';
import { createKeeper } from './app';
import type { Settings } from './world/settings';
import { World } from './world/world';

interface Running {
  world: World;
  keeper: Hono;
}

export const createWorlds = (strangersPort?: number): Hono => {
  const running = new Map<string, Running>();

  const start = (name: string): Running => {
    const world = new World({ name, strangersPort });
    const one = { world, keeper: createKeeper(world) };
    running.set(name, one);
    return one;
  };
  /** A page without cookies names its world in the address. */
  const nameOf = (context: Context): string =>
    getCookie(context, 'keeper-world') ?? context.req.query('world') ?? '';
  const of = (context: Context): Running => running.get(nameOf(context)) ?? start(nameOf(context));

  const control = new Hono()
    .post('/reset', (context) => {
      start(nameOf(context));
      return context.body(null, 204);
    })
    .patch('/settings', async (context) => {
      const { settings } = of(context).world;
      Object.assign(settings, await context.req.json<Partial<Settings>>());
      return context.json(settings);
    })
    .post('/close-day', (context) => {
      for (const { accounts } of of(context).world.people) {
        for (const { portfolio } of accounts) portfolio.closeDay();
      }
      return context.body(null, 204);
    })
    .post('/expire-tokens', (context) => {
      of(context).world.identity.expireAccessTokens();
      return context.body(null, 204);
    })
    .post('/revoke-refresh-tokens', (context) => {
      of(context).world.identity.revokeRefreshTokens();
      return context.body(null, 204);
    })
    .get('/journal', (context) => context.json(of(context).world.journal));

  const worlds = new Hono();
  worlds.route('/__keeper', control);
  worlds.all('*', (context) => of(context).keeper.fetch(context.req.raw));
  return worlds;
};
